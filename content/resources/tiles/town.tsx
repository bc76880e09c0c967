<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="town" tilewidth="24" tileheight="24" tilecount="1040" columns="8">
 <image source="town.png" width="192" height="3120"/>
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
   <property name="high" value="9"/>
   <property name="thing" value="lighthouse"/>
   <property name="wide" value="7"/>
  </properties>
 </tile>
 <tile id="129" type="overlay"/>
 <tile id="130" type="overlay"/>
 <tile id="131" type="overlay"/>
 <tile id="132" type="overlay"/>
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
 <tile id="148" type="overlay"/>
 <tile id="149" type="overlay"/>
 <tile id="150" type="overlay"/>
 <tile id="152" type="overlay"/>
 <tile id="153" type="overlay"/>
 <tile id="154" type="overlay"/>
 <tile id="155" type="overlay"/>
 <tile id="156" type="overlay"/>
 <tile id="157" type="overlay"/>
 <tile id="158" type="overlay"/>
 <tile id="160" type="overlay"/>
 <tile id="161" type="overlay"/>
 <tile id="162" type="overlay"/>
 <tile id="163" type="overlay"/>
 <tile id="164" type="overlay"/>
 <tile id="165" type="overlay"/>
 <tile id="166" type="overlay"/>
 <tile id="170" type="block"/>
 <tile id="171" type="block"/>
 <tile id="172" type="block"/>
 <tile id="178" type="block"/>
 <tile id="179" type="block"/>
 <tile id="180" type="block"/>
 <tile id="181" type="block"/>
 <tile id="184" type="block"/>
 <tile id="185" type="block"/>
 <tile id="186" type="block"/>
 <tile id="187" type="block"/>
 <tile id="188" type="block"/>
 <tile id="189" type="block"/>
 <tile id="193" type="block"/>
 <tile id="194" type="block"/>
 <tile id="195" type="block"/>
 <tile id="196" type="block"/>
 <tile id="197" type="block"/>
 <tile id="200" type="overlay">
  <properties>
   <property name="high" value="6"/>
   <property name="thing" value="kiln"/>
   <property name="wide" value="4"/>
  </properties>
 </tile>
 <tile id="201" type="overlay"/>
 <tile id="202" type="overlay"/>
 <tile id="203" type="overlay"/>
 <tile id="204" type="overlay">
  <properties>
   <property name="high" value="3"/>
   <property name="thing" value="kelp tree"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="205" type="overlay"/>
 <tile id="209" type="block"/>
 <tile id="210" type="block"/>
 <tile id="212" type="overlay"/>
 <tile id="213" type="overlay"/>
 <tile id="216" type="block"/>
 <tile id="217" type="block"/>
 <tile id="218" type="block"/>
 <tile id="221" type="block"/>
 <tile id="224" type="block"/>
 <tile id="225" type="block"/>
 <tile id="226" type="block"/>
 <tile id="227" type="block"/>
 <tile id="232" type="block"/>
 <tile id="233" type="block"/>
 <tile id="234" type="block"/>
 <tile id="235" type="block"/>
 <tile id="240" type="block"/>
 <tile id="241" type="block"/>
 <tile id="242" type="block"/>
 <tile id="243" type="block"/>
 <tile id="248" type="overlay">
  <properties>
   <property name="high" value="5"/>
   <property name="thing" value="house red"/>
   <property name="wide" value="5"/>
  </properties>
 </tile>
 <tile id="249" type="overlay"/>
 <tile id="250" type="overlay"/>
 <tile id="251" type="overlay"/>
 <tile id="252" type="overlay"/>
 <tile id="253" type="overlay">
  <properties>
   <property name="high" value="3"/>
   <property name="thing" value="well"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="254" type="overlay"/>
 <tile id="255" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="barrel"/>
   <property name="wide" value="1"/>
  </properties>
 </tile>
 <tile id="257" type="block"/>
 <tile id="258" type="block"/>
 <tile id="259" type="block"/>
 <tile id="261" type="overlay"/>
 <tile id="262" type="overlay"/>
 <tile id="263" type="block"/>
 <tile id="264" type="block"/>
 <tile id="265" type="block"/>
 <tile id="266" type="block"/>
 <tile id="267" type="block"/>
 <tile id="268" type="block"/>
 <tile id="269" type="block"/>
 <tile id="270" type="block"/>
 <tile id="272" type="block"/>
 <tile id="273" type="block"/>
 <tile id="274" type="block"/>
 <tile id="275" type="block"/>
 <tile id="276" type="block"/>
 <tile id="280" type="block"/>
 <tile id="281" type="block"/>
 <tile id="282" type="block"/>
 <tile id="283" type="block"/>
 <tile id="288" type="overlay">
  <properties>
   <property name="high" value="5"/>
   <property name="thing" value="house teal"/>
   <property name="wide" value="5"/>
  </properties>
 </tile>
 <tile id="289" type="overlay"/>
 <tile id="290" type="overlay"/>
 <tile id="291" type="overlay"/>
 <tile id="292" type="overlay"/>
 <tile id="293" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="terminal"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="294" type="overlay"/>
 <tile id="295" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="lamp"/>
   <property name="wide" value="1"/>
  </properties>
 </tile>
 <tile id="297" type="block"/>
 <tile id="298" type="block"/>
 <tile id="299" type="block"/>
 <tile id="301" type="block"/>
 <tile id="304" type="block"/>
 <tile id="305" type="block"/>
 <tile id="306" type="block"/>
 <tile id="307" type="block"/>
 <tile id="308" type="block"/>
 <tile id="312" type="block"/>
 <tile id="313" type="block"/>
 <tile id="314" type="block"/>
 <tile id="315" type="block"/>
 <tile id="316" type="block"/>
 <tile id="320" type="block"/>
 <tile id="321" type="block"/>
 <tile id="322" type="block"/>
 <tile id="323" type="block"/>
 <tile id="328" type="overlay">
  <properties>
   <property name="high" value="5"/>
   <property name="thing" value="shop"/>
   <property name="wide" value="5"/>
  </properties>
 </tile>
 <tile id="329" type="overlay"/>
 <tile id="330" type="overlay"/>
 <tile id="331" type="overlay"/>
 <tile id="332" type="overlay"/>
 <tile id="333" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="board"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="334" type="overlay"/>
 <tile id="335" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="crates"/>
   <property name="wide" value="1"/>
  </properties>
 </tile>
 <tile id="337" type="block"/>
 <tile id="338" type="block"/>
 <tile id="339" type="block"/>
 <tile id="341" type="block"/>
 <tile id="342" type="block"/>
 <tile id="343" type="block"/>
 <tile id="344" type="block"/>
 <tile id="345" type="block"/>
 <tile id="346" type="block"/>
 <tile id="347" type="block"/>
 <tile id="348" type="block"/>
 <tile id="352" type="block"/>
 <tile id="353" type="block"/>
 <tile id="354" type="block"/>
 <tile id="355" type="block"/>
 <tile id="356" type="block"/>
 <tile id="360" type="block"/>
 <tile id="361" type="block"/>
 <tile id="362" type="block"/>
 <tile id="363" type="block"/>
 <tile id="368" type="overlay">
  <properties>
   <property name="high" value="5"/>
   <property name="thing" value="inn"/>
   <property name="wide" value="5"/>
  </properties>
 </tile>
 <tile id="369" type="overlay"/>
 <tile id="370" type="overlay"/>
 <tile id="371" type="overlay"/>
 <tile id="372" type="overlay"/>
 <tile id="373" type="block">
  <properties>
   <property name="high" value="1"/>
   <property name="thing" value="sign"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="375" type="block">
  <properties>
   <property name="high" value="1"/>
   <property name="thing" value="fence"/>
   <property name="wide" value="1"/>
  </properties>
 </tile>
 <tile id="376" type="block"/>
 <tile id="377" type="block"/>
 <tile id="378" type="block"/>
 <tile id="379" type="block"/>
 <tile id="380" type="block"/>
 <tile id="384" type="block"/>
 <tile id="385" type="block"/>
 <tile id="386" type="block"/>
 <tile id="387" type="block"/>
 <tile id="388" type="block"/>
 <tile id="392" type="block"/>
 <tile id="393" type="block"/>
 <tile id="394" type="block"/>
 <tile id="395" type="block"/>
 <tile id="396" type="block"/>
 <tile id="400" type="block"/>
 <tile id="401" type="block"/>
 <tile id="402" type="block"/>
 <tile id="403" type="block"/>
 <tile id="404" type="block"/>
 <tile id="408" type="overlay">
  <properties>
   <property name="high" value="5"/>
   <property name="thing" value="workshop"/>
   <property name="wide" value="5"/>
  </properties>
 </tile>
 <tile id="409" type="overlay"/>
 <tile id="410" type="overlay"/>
 <tile id="411" type="overlay"/>
 <tile id="412" type="overlay"/>
 <tile id="413" type="overlay">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="anchor"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="414" type="overlay"/>
 <tile id="417" type="block"/>
 <tile id="418" type="block"/>
 <tile id="419" type="block"/>
 <tile id="421" type="block"/>
 <tile id="424" type="block"/>
 <tile id="425" type="block"/>
 <tile id="426" type="block"/>
 <tile id="427" type="block"/>
 <tile id="428" type="block"/>
 <tile id="432" type="block"/>
 <tile id="433" type="block"/>
 <tile id="434" type="block"/>
 <tile id="435" type="block"/>
 <tile id="436" type="block"/>
 <tile id="440" type="block"/>
 <tile id="441" type="block"/>
 <tile id="442" type="block"/>
 <tile id="443" type="block"/>
 <tile id="448" type="overlay">
  <properties>
   <property name="high" value="4"/>
   <property name="thing" value="hull house"/>
   <property name="wide" value="6"/>
  </properties>
 </tile>
 <tile id="449" type="overlay"/>
 <tile id="450" type="overlay"/>
 <tile id="451" type="overlay"/>
 <tile id="452" type="overlay"/>
 <tile id="453" type="overlay"/>
 <tile id="454">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="stairs"/>
   <property name="wide" value="2"/>
  </properties>
 </tile>
 <tile id="457" type="block"/>
 <tile id="458" type="block"/>
 <tile id="459" type="block"/>
 <tile id="460" type="block"/>
 <tile id="465" type="block"/>
 <tile id="466" type="block"/>
 <tile id="467" type="block"/>
 <tile id="468" type="block"/>
 <tile id="473" type="block"/>
 <tile id="474" type="block"/>
 <tile id="475" type="block"/>
 <tile id="476" type="block"/>
 <tile id="480">
  <properties>
   <property name="high" value="2"/>
   <property name="thing" value="doorway"/>
   <property name="wide" value="1"/>
  </properties>
 </tile>
 <tile id="532" type="block"/>
 <tile id="533" type="block"/>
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
  <wangset name="sandy path" type="corner" tile="59">
   <wangcolor name="sandy path" color="#f7bf5e" tile="59" probability="1"/>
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
  <wangset name="basin" type="corner" tile="63">
   <wangcolor name="basin" color="#f7bf5e" tile="63" probability="1"/>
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
  <wangset name="terrace" type="corner" tile="95">
   <wangcolor name="terrace" color="#f7bf5e" tile="95" probability="1"/>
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
