<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="low_country" tilewidth="24" tileheight="24" tilecount="2744" columns="56">
 <image source="low_country.png" width="1344" height="1176"/>
 <tile id="2690" type="block"/>
</tileset>
