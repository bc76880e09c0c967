<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="great_kiln" tilewidth="24" tileheight="24" tilecount="391" columns="23">
 <image source="great_kiln.png" width="552" height="408"/>
 <tile id="368" type="block"/>
</tileset>
