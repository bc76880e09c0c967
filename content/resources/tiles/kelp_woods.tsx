<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="kelp_woods" tilewidth="24" tileheight="24" tilecount="1728" columns="48">
 <image source="kelp_woods.png" width="1152" height="864"/>
 <tile id="1680" type="block"/>
</tileset>
