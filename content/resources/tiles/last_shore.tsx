<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="last_shore" tilewidth="24" tileheight="24" tilecount="928" columns="32">
 <image source="last_shore.png" width="768" height="696"/>
 <tile id="896" type="block"/>
</tileset>
