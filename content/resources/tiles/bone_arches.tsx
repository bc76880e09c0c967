<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="bone_arches" tilewidth="24" tileheight="24" tilecount="1862" columns="38">
 <image source="bone_arches.png" width="912" height="1176"/>
 <tile id="1824" type="block"/>
</tileset>
