<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="first_flats" tilewidth="24" tileheight="24" tilecount="1768" columns="52">
 <image source="first_flats.png" width="1248" height="816"/>
 <tile id="1716" type="block"/>
</tileset>
