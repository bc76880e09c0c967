<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="lighthouse" tilewidth="24" tileheight="24" tilecount="700" columns="28">
 <image source="lighthouse.png" width="672" height="600"/>
 <tile id="672" type="block"/>
</tileset>
