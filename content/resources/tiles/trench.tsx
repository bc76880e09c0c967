<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="trench" tilewidth="24" tileheight="24" tilecount="1836" columns="54">
 <image source="trench.png" width="1296" height="816"/>
 <tile id="1782" type="block"/>
</tileset>
