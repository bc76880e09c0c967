<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="orna" tilewidth="24" tileheight="24" tilecount="1968" columns="48">
 <image source="orna.png" width="1152" height="984"/>
 <tile id="1920" type="block"/>
</tileset>
