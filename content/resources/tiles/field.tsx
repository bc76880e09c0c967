<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="field" tilewidth="24" tileheight="24" tilecount="1040" columns="8">
 <image source="field.png" width="192" height="3120"/>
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
 <tile id="128">
  <properties>
   <property name="high" value="4"/>
   <property name="thing" value="wreck"/>
   <property name="wide" value="7"/>
  </properties>
 </tile>
 <tile id="129" type="block"/>
 <tile id="137" type="block"/>
 <tile id="138" type="block"/>
 <tile id="139" type="block"/>
 <tile id="140" type="block"/>
 <tile id="141" type="block"/>
 <tile id="144" type="block"/>
 <tile id="145" type="block"/>
 <tile id="146" type="block"/>
 <tile id="147" type="block"/>
 <tile id="148" type="block"/>
 <tile id="149" type="block"/>
 <tile id="153" type="block"/>
 <tile id="154" type="block"/>
 <tile id="155" type="block"/>
 <tile id="156" type="block"/>
 <tile id="157" type="block"/>
 <tile id="160" type="overlay">
  <properties>
   <property name="high" value="4"/>
   <property name="thing" value="whale ribs"/>
   <property name="wide" value="5"/>
  </properties>
 </tile>
 <tile id="161" type="overlay"/>
 <tile id="162" type="overlay"/>
 <tile id="163" type="overlay"/>
 <tile id="164" type="overlay"/>
 <tile id="168" type="overlay"/>
 <tile id="169" type="overlay"/>
 <tile id="170" type="overlay"/>
 <tile id="171" type="overlay"/>
 <tile id="172" type="overlay"/>
 <tile id="176" type="overlay"/>
 <tile id="177" type="overlay"/>
 <tile id="178" type="overlay"/>
 <tile id="179" type="overlay"/>
 <tile id="180" type="overlay"/>
 <tile id="185" type="block"/>
 <tile id="186" type="block"/>
 <tile id="192" type="overlay">
  <properties>
   <property name="high" value="4"/>
   <property name="thing" value="coral tower"/>
   <property name="wide" value="4"/>
  </properties>
 </tile>
 <tile id="193" type="overlay"/>
 <tile id="194" type="overlay"/>
 <tile id="195" type="overlay"/>
 <tile id="196" type="overlay">
  <properties>
   <property name="high" value="3"/>
   <property name="thing" value="coral teal"/>
   <property name="wide" value="3"/>
  </properties>
 </tile>
 <tile id="197" type="overlay"/>
 <tile id="198" type="overlay"/>
 <tile id="200" type="overlay"/>
 <tile id="201" type="overlay"/>
 <tile id="202" type="overlay"/>
 <tile id="203" type="overlay"/>
 <tile id="204" type="overlay"/>
 <tile id="205" type="overlay"/>
 <tile id="206" type="overlay"/>
 <tile id="208" type="overlay"/>
 <tile id="209" type="overlay"/>
 <tile id="210" type="overlay"/>
 <tile id="211" type="overlay"/>
 <tile id="212" type="block"/>
 <tile id="213" type="block"/>
 <tile id="214" type="block"/>
 <tile id="216" type="block"/>
 <tile id="217" type="block"/>
 <tile id="218" type="block"/>
 <tile id="219" type="block"/>
 <tile id="224" type="overlay">
  <properties>
   <property name="high" value="3"/>
   <property name="thing" value="kelp tree"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="225" type="overlay"/>
 <tile id="226" type="overlay">
  <properties>
   <property name="high" value="4"/>
   <property name="thing" value="kelp tree tall"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="227" type="overlay"/>
 <tile id="228" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="boulder"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="229" type="overlay"/>
 <tile id="230" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="boulder grey"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="231" type="overlay"/>
 <tile id="232" type="overlay"/>
 <tile id="233" type="overlay"/>
 <tile id="234" type="overlay"/>
 <tile id="235" type="overlay"/>
 <tile id="236" type="block"/>
 <tile id="237" type="block"/>
 <tile id="238" type="block"/>
 <tile id="239" type="block"/>
 <tile id="241" type="block"/>
 <tile id="242" type="overlay"/>
 <tile id="243" type="overlay"/>
 <tile id="256" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="anchor"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="257" type="overlay"/>
 <tile id="258" type="block">
  <properties>
   <property name="high" value="1"/>
   <property name="thing" value="sign"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="260">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="warp coral"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="262" type="block">
  <properties>
   <property name="high" value="1"/>
   <property name="thing" value="camp fire"/>
   <property name="wide" value="1"/>
  </properties>
 </tile>
 <tile id="264" type="block"/>
 <tile id="272" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="terminal"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="273" type="overlay"/>
 <tile id="274" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="beached buoy"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="275" type="overlay"/>
 <tile id="276">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="cave mouth"/>
   <property name="wide" value="1"/>
  </properties>
 </tile>
 <tile id="277">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="stairs"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="280" type="block"/>
 <tile id="282" type="block"/>
 <tile id="283" type="block"/>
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
  <wangset name="trodden path" type="corner" tile="59">
   <wangcolor name="trodden path" color="#f7bf5e" tile="59" probability="1"/>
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
  <wangset name="tide pool" type="corner" tile="63">
   <wangcolor name="tide pool" color="#f7bf5e" tile="63" probability="1"/>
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
  <wangset name="salt grass" type="corner" tile="91">
   <wangcolor name="salt grass" color="#f7bf5e" tile="91" probability="1"/>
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
  <wangset name="dune" type="corner" tile="95">
   <wangcolor name="dune" color="#f7bf5e" tile="95" probability="1"/>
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
  <wangset name="coral ground" type="corner" tile="123">
   <wangcolor name="coral ground" color="#f7bf5e" tile="123" probability="1"/>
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
   <wangtile tileid="123" wangid="0,1,0,1,0,1,0,1"/>
  </wangset>
  <wangset name="boardwalk" type="corner" tile="127">
   <wangcolor name="boardwalk" color="#f7bf5e" tile="127" probability="1"/>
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
   <wangtile tileid="127" wangid="0,1,0,1,0,1,0,1"/>
  </wangset>
 </wangsets>
</tileset>
