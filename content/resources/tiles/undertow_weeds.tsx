<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="undertow_weeds" tilewidth="24" tileheight="24" tilecount="1040" columns="8">
 <image source="undertow_weeds.png" width="192" height="3120"/>
 <tile id="24" type="overlay"/>
 <tile id="36" type="block"/>
 <tile id="37" type="block"/>
 <tile id="38" type="block"/>
 <tile id="39" type="block"/>
 <tile id="44" type="block"/>
 <tile id="45" type="block"/>
 <tile id="46" type="block"/>
 <tile id="47" type="block"/>
 <tile id="52" type="block"/>
 <tile id="53" type="block"/>
 <tile id="54" type="block"/>
 <tile id="55" type="block"/>
 <tile id="60" type="block"/>
 <tile id="61" type="block"/>
 <tile id="62" type="block"/>
 <tile id="63" type="block"/>
 <tile id="64" type="overlay"/>
 <tile id="65" type="overlay"/>
 <tile id="66" type="overlay"/>
 <tile id="67" type="overlay"/>
 <tile id="72" type="overlay"/>
 <tile id="73" type="overlay"/>
 <tile id="74" type="overlay"/>
 <tile id="75" type="overlay"/>
 <tile id="80" type="overlay"/>
 <tile id="81" type="overlay"/>
 <tile id="82" type="overlay"/>
 <tile id="83" type="overlay"/>
 <tile id="88" type="overlay"/>
 <tile id="89" type="overlay"/>
 <tile id="90" type="overlay"/>
 <tile id="645" type="wall"/>
 <tile id="646" type="wall"/>
 <tile id="647" type="wall"/>
 <tile id="653" type="wall"/>
 <tile id="654" type="wall"/>
 <tile id="655" type="wall"/>
 <tile id="661" type="wall"/>
 <tile id="662" type="wall"/>
 <tile id="663" type="wall"/>
 <tile id="1024"><animation><frame tileid="1024" duration="260"/><frame tileid="1025" duration="260"/><frame tileid="1026" duration="260"/><frame tileid="1027" duration="260"/></animation></tile>
 <tile id="1032"><animation><frame tileid="1032" duration="260"/><frame tileid="1033" duration="260"/><frame tileid="1034" duration="260"/><frame tileid="1035" duration="260"/></animation></tile>
 <wangsets>
  <wangset name="dark" type="corner" tile="24">
   <wangcolor name="dark" color="#f7bf5e" tile="24" probability="1"/>
   <wangtile tileid="64" wangid="0,0,0,0,0,0,0,0"/>
   <wangtile tileid="65" wangid="0,0,0,0,0,0,0,1"/>
   <wangtile tileid="66" wangid="0,1,0,0,0,0,0,0"/>
   <wangtile tileid="67" wangid="0,1,0,0,0,0,0,1"/>
   <wangtile tileid="72" wangid="0,0,0,0,0,1,0,0"/>
   <wangtile tileid="73" wangid="0,0,0,0,0,1,0,1"/>
   <wangtile tileid="74" wangid="0,1,0,0,0,1,0,0"/>
   <wangtile tileid="75" wangid="0,1,0,0,0,1,0,1"/>
   <wangtile tileid="80" wangid="0,0,0,1,0,0,0,0"/>
   <wangtile tileid="81" wangid="0,0,0,1,0,0,0,1"/>
   <wangtile tileid="82" wangid="0,1,0,1,0,0,0,0"/>
   <wangtile tileid="83" wangid="0,1,0,1,0,0,0,1"/>
   <wangtile tileid="88" wangid="0,0,0,1,0,1,0,0"/>
   <wangtile tileid="89" wangid="0,0,0,1,0,1,0,1"/>
   <wangtile tileid="90" wangid="0,1,0,1,0,1,0,0"/>
   <wangtile tileid="24" wangid="0,1,0,1,0,1,0,1"/>
  </wangset>
  <wangset name="growth" type="corner" tile="59">
   <wangcolor name="growth" color="#f7bf5e" tile="59" probability="1"/>
   <wangtile tileid="32" wangid="0,0,0,0,0,0,0,0"/>
   <wangtile tileid="33" wangid="0,0,0,0,0,0,0,1"/>
   <wangtile tileid="34" wangid="0,1,0,0,0,0,0,0"/>
   <wangtile tileid="35" wangid="0,1,0,0,0,0,0,1"/>
   <wangtile tileid="40" wangid="0,0,0,0,0,1,0,0"/>
   <wangtile tileid="41" wangid="0,0,0,0,0,1,0,1"/>
   <wangtile tileid="42" wangid="0,1,0,0,0,1,0,0"/>
   <wangtile tileid="43" wangid="0,1,0,0,0,1,0,1"/>
   <wangtile tileid="48" wangid="0,0,0,1,0,0,0,0"/>
   <wangtile tileid="49" wangid="0,0,0,1,0,0,0,1"/>
   <wangtile tileid="50" wangid="0,1,0,1,0,0,0,0"/>
   <wangtile tileid="51" wangid="0,1,0,1,0,0,0,1"/>
   <wangtile tileid="56" wangid="0,0,0,1,0,1,0,0"/>
   <wangtile tileid="57" wangid="0,0,0,1,0,1,0,1"/>
   <wangtile tileid="58" wangid="0,1,0,1,0,1,0,0"/>
   <wangtile tileid="59" wangid="0,1,0,1,0,1,0,1"/>
  </wangset>
  <wangset name="water" type="corner" tile="63">
   <wangcolor name="water" color="#f7bf5e" tile="63" probability="1"/>
   <wangtile tileid="36" wangid="0,0,0,0,0,0,0,0"/>
   <wangtile tileid="37" wangid="0,0,0,0,0,0,0,1"/>
   <wangtile tileid="38" wangid="0,1,0,0,0,0,0,0"/>
   <wangtile tileid="39" wangid="0,1,0,0,0,0,0,1"/>
   <wangtile tileid="44" wangid="0,0,0,0,0,1,0,0"/>
   <wangtile tileid="45" wangid="0,0,0,0,0,1,0,1"/>
   <wangtile tileid="46" wangid="0,1,0,0,0,1,0,0"/>
   <wangtile tileid="47" wangid="0,1,0,0,0,1,0,1"/>
   <wangtile tileid="52" wangid="0,0,0,1,0,0,0,0"/>
   <wangtile tileid="53" wangid="0,0,0,1,0,0,0,1"/>
   <wangtile tileid="54" wangid="0,1,0,1,0,0,0,0"/>
   <wangtile tileid="55" wangid="0,1,0,1,0,0,0,1"/>
   <wangtile tileid="60" wangid="0,0,0,1,0,1,0,0"/>
   <wangtile tileid="61" wangid="0,0,0,1,0,1,0,1"/>
   <wangtile tileid="62" wangid="0,1,0,1,0,1,0,0"/>
   <wangtile tileid="63" wangid="0,1,0,1,0,1,0,1"/>
  </wangset>
 </wangsets>
</tileset>
