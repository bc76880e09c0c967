<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="ferry" tilewidth="24" tileheight="24" tilecount="960" columns="40">
 <image source="ferry.png" width="960" height="576"/>
 <tile id="920" type="block"/>
</tileset>
