<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="reef" tilewidth="24" tileheight="24" tilecount="1040" columns="8">
 <image source="reef.png" width="192" height="3120"/>
 <tile id="0" type="block"/>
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
 <tile id="128" type="overlay">
  <properties>
   <property name="high" value="4"/>
   <property name="thing" value="pillar coral"/>
   <property name="wide" value="4"/>
  </properties>
 </tile>
 <tile id="129" type="overlay"/>
 <tile id="130" type="overlay"/>
 <tile id="131" type="overlay"/>
 <tile id="132" type="overlay">
  <properties>
   <property name="high" value="3"/>
   <property name="thing" value="pillar teal"/>
   <property name="wide" value="3"/>
  </properties>
 </tile>
 <tile id="133" type="overlay"/>
 <tile id="134" type="overlay"/>
 <tile id="136" type="overlay"/>
 <tile id="137" type="overlay"/>
 <tile id="138" type="overlay"/>
 <tile id="139" type="overlay"/>
 <tile id="140" type="overlay"/>
 <tile id="141" type="overlay"/>
 <tile id="142" type="overlay"/>
 <tile id="144" type="overlay"/>
 <tile id="145" type="overlay"/>
 <tile id="146" type="overlay"/>
 <tile id="147" type="overlay"/>
 <tile id="148" type="block"/>
 <tile id="149" type="block"/>
 <tile id="150" type="block"/>
 <tile id="152" type="block"/>
 <tile id="153" type="block"/>
 <tile id="154" type="block"/>
 <tile id="155" type="block"/>
 <tile id="160" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="warm stones"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="161" type="overlay"/>
 <tile id="162" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="cold stones"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="163" type="overlay"/>
 <tile id="164" type="overlay">
  <properties>
   <property name="high" value="3"/>
   <property name="thing" value="whale ribs"/>
   <property name="wide" value="4"/>
  </properties>
 </tile>
 <tile id="165" type="overlay"/>
 <tile id="166" type="overlay"/>
 <tile id="167" type="overlay"/>
 <tile id="168" type="block"/>
 <tile id="169" type="block"/>
 <tile id="170" type="block"/>
 <tile id="171" type="block"/>
 <tile id="172" type="overlay"/>
 <tile id="173" type="overlay"/>
 <tile id="174" type="overlay"/>
 <tile id="175" type="overlay"/>
 <tile id="181" type="block"/>
 <tile id="182" type="block"/>
 <tile id="184" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="boulder"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="185" type="overlay"/>
 <tile id="186" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="boulder grey"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="187" type="overlay"/>
 <tile id="188">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="warp coral"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="190" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="terminal"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="191" type="overlay"/>
 <tile id="192" type="block"/>
 <tile id="193" type="block"/>
 <tile id="194" type="block"/>
 <tile id="195" type="block"/>
 <tile id="198" type="block"/>
 <tile id="200">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="exit"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="202" type="block">
  <properties>
   <property name="high" value="1"/>
   <property name="thing" value="chest"/>
   <property name="wide" value="1"/>
  </properties>
 </tile>
 <tile id="203" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="crates"/>
   <property name="wide" value="1"/>
  </properties>
 </tile>
 <tile id="204" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="lamp"/>
   <property name="wide" value="1"/>
  </properties>
 </tile>
 <tile id="205">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="doorway"/>
   <property name="wide" value="1"/>
  </properties>
 </tile>
 <tile id="206">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="stairs"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="211" type="block"/>
 <tile id="645" type="wall"/>
 <tile id="646" type="wall"/>
 <tile id="647" type="wall"/>
 <tile id="653" type="wall"/>
 <tile id="654" type="wall"/>
 <tile id="655" type="wall"/>
 <tile id="661" type="wall"/>
 <tile id="662" type="wall"/>
 <tile id="663" type="wall"/>
 <tile id="1024">
  <animation>
   <frame tileid="1024" duration="400"/>
   <frame tileid="1025" duration="400"/>
  </animation>
 </tile>
 <tile id="1026">
  <animation>
   <frame tileid="1026" duration="400"/>
   <frame tileid="1027" duration="400"/>
  </animation>
 </tile>
 <tile id="1032">
  <animation>
   <frame tileid="1032" duration="400"/>
   <frame tileid="1033" duration="400"/>
  </animation>
 </tile>
 <tile id="1034">
  <animation>
   <frame tileid="1034" duration="400"/>
   <frame tileid="1035" duration="400"/>
  </animation>
 </tile>
 <wangsets>
  <wangset name="washed sand" type="corner" tile="59">
   <wangcolor name="washed sand" color="#f7bf5e" tile="59" probability="1"/>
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
  <wangset name="glowing pool" type="corner" tile="63">
   <wangcolor name="glowing pool" color="#f7bf5e" tile="63" probability="1"/>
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
  <wangset name="sea moss" type="corner" tile="91">
   <wangcolor name="sea moss" color="#f7bf5e" tile="91" probability="1"/>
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
   <wangtile tileid="91" wangid="0,1,0,1,0,1,0,1"/>
  </wangset>
  <wangset name="ledge" type="corner" tile="95">
   <wangcolor name="ledge" color="#f7bf5e" tile="95" probability="1"/>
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
   <wangtile tileid="95" wangid="0,1,0,1,0,1,0,1"/>
  </wangset>
 </wangsets>
</tileset>
