<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="wreck_field" tilewidth="24" tileheight="24" tilecount="1900" columns="50">
 <image source="wreck_field.png" width="1200" height="912"/>
 <tile id="1850" type="block"/>
</tileset>
