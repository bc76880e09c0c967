<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="undertow_pools" tilewidth="24" tileheight="24" tilecount="1040" columns="8">
 <image source="undertow_pools.png" width="192" height="3120"/>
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
  <wangset name="slabs" type="corner" tile="17">
   <wangcolor name="slabs" color="#f7bf5e" tile="17" probability="1"/>
   <wangtile tileid="68" wangid="0,0,0,0,0,0,0,0"/>
   <wangtile tileid="69" wangid="0,0,0,0,0,0,0,1"/>
   <wangtile tileid="70" wangid="0,1,0,0,0,0,0,0"/>
   <wangtile tileid="71" wangid="0,1,0,0,0,0,0,1"/>
   <wangtile tileid="76" wangid="0,0,0,0,0,1,0,0"/>
   <wangtile tileid="77" wangid="0,0,0,0,0,1,0,1"/>
   <wangtile tileid="78" wangid="0,1,0,0,0,1,0,0"/>
   <wangtile tileid="79" wangid="0,1,0,0,0,1,0,1"/>
   <wangtile tileid="84" wangid="0,0,0,1,0,0,0,0"/>
   <wangtile tileid="85" wangid="0,0,0,1,0,0,0,1"/>
   <wangtile tileid="86" wangid="0,1,0,1,0,0,0,0"/>
   <wangtile tileid="87" wangid="0,1,0,1,0,0,0,1"/>
   <wangtile tileid="92" wangid="0,0,0,1,0,1,0,0"/>
   <wangtile tileid="93" wangid="0,0,0,1,0,1,0,1"/>
   <wangtile tileid="94" wangid="0,1,0,1,0,1,0,0"/>
   <wangtile tileid="17" wangid="0,1,0,1,0,1,0,1"/>
  </wangset>
  <wangset name="tufts" type="corner" tile="25">
   <wangcolor name="tufts" color="#f7bf5e" tile="25" probability="1"/>
   <wangtile tileid="96" wangid="0,0,0,0,0,0,0,0"/>
   <wangtile tileid="97" wangid="0,0,0,0,0,0,0,1"/>
   <wangtile tileid="98" wangid="0,1,0,0,0,0,0,0"/>
   <wangtile tileid="99" wangid="0,1,0,0,0,0,0,1"/>
   <wangtile tileid="104" wangid="0,0,0,0,0,1,0,0"/>
   <wangtile tileid="105" wangid="0,0,0,0,0,1,0,1"/>
   <wangtile tileid="106" wangid="0,1,0,0,0,1,0,0"/>
   <wangtile tileid="107" wangid="0,1,0,0,0,1,0,1"/>
   <wangtile tileid="112" wangid="0,0,0,1,0,0,0,0"/>
   <wangtile tileid="113" wangid="0,0,0,1,0,0,0,1"/>
   <wangtile tileid="114" wangid="0,1,0,1,0,0,0,0"/>
   <wangtile tileid="115" wangid="0,1,0,1,0,0,0,1"/>
   <wangtile tileid="120" wangid="0,0,0,1,0,1,0,0"/>
   <wangtile tileid="121" wangid="0,0,0,1,0,1,0,1"/>
   <wangtile tileid="122" wangid="0,1,0,1,0,1,0,0"/>
   <wangtile tileid="25" wangid="0,1,0,1,0,1,0,1"/>
  </wangset>
  <wangset name="cobbles" type="corner" tile="18">
   <wangcolor name="cobbles" color="#f7bf5e" tile="18" probability="1"/>
   <wangtile tileid="100" wangid="0,0,0,0,0,0,0,0"/>
   <wangtile tileid="101" wangid="0,0,0,0,0,0,0,1"/>
   <wangtile tileid="102" wangid="0,1,0,0,0,0,0,0"/>
   <wangtile tileid="103" wangid="0,1,0,0,0,0,0,1"/>
   <wangtile tileid="108" wangid="0,0,0,0,0,1,0,0"/>
   <wangtile tileid="109" wangid="0,0,0,0,0,1,0,1"/>
   <wangtile tileid="110" wangid="0,1,0,0,0,1,0,0"/>
   <wangtile tileid="111" wangid="0,1,0,0,0,1,0,1"/>
   <wangtile tileid="116" wangid="0,0,0,1,0,0,0,0"/>
   <wangtile tileid="117" wangid="0,0,0,1,0,0,0,1"/>
   <wangtile tileid="118" wangid="0,1,0,1,0,0,0,0"/>
   <wangtile tileid="119" wangid="0,1,0,1,0,0,0,1"/>
   <wangtile tileid="124" wangid="0,0,0,1,0,1,0,0"/>
   <wangtile tileid="125" wangid="0,0,0,1,0,1,0,1"/>
   <wangtile tileid="126" wangid="0,1,0,1,0,1,0,0"/>
   <wangtile tileid="18" wangid="0,1,0,1,0,1,0,1"/>
  </wangset>
  <wangset name="stepping stones" type="corner" tile="26">
   <wangcolor name="stepping stones" color="#f7bf5e" tile="26" probability="1"/>
   <wangtile tileid="128" wangid="0,0,0,0,0,0,0,0"/>
   <wangtile tileid="129" wangid="0,0,0,0,0,0,0,1"/>
   <wangtile tileid="130" wangid="0,1,0,0,0,0,0,0"/>
   <wangtile tileid="131" wangid="0,1,0,0,0,0,0,1"/>
   <wangtile tileid="136" wangid="0,0,0,0,0,1,0,0"/>
   <wangtile tileid="137" wangid="0,0,0,0,0,1,0,1"/>
   <wangtile tileid="138" wangid="0,1,0,0,0,1,0,0"/>
   <wangtile tileid="139" wangid="0,1,0,0,0,1,0,1"/>
   <wangtile tileid="144" wangid="0,0,0,1,0,0,0,0"/>
   <wangtile tileid="145" wangid="0,0,0,1,0,0,0,1"/>
   <wangtile tileid="146" wangid="0,1,0,1,0,0,0,0"/>
   <wangtile tileid="147" wangid="0,1,0,1,0,0,0,1"/>
   <wangtile tileid="152" wangid="0,0,0,1,0,1,0,0"/>
   <wangtile tileid="153" wangid="0,0,0,1,0,1,0,1"/>
   <wangtile tileid="154" wangid="0,1,0,1,0,1,0,0"/>
   <wangtile tileid="26" wangid="0,1,0,1,0,1,0,1"/>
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
