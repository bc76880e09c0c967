<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="great_kiln" tilewidth="24" tileheight="24" tilecount="460" columns="23">
 <image source="great_kiln.png" width="552" height="480"/>
 <tile id="369"><animation><frame tileid="368" duration="260"/><frame tileid="369" duration="260"/><frame tileid="370" duration="260"/><frame tileid="371" duration="260"/></animation></tile>
 <tile id="372"><animation><frame tileid="368" duration="260"/><frame tileid="372" duration="260"/><frame tileid="368" duration="260"/><frame tileid="373" duration="260"/></animation></tile>
 <tile id="374"><animation><frame tileid="368" duration="260"/><frame tileid="374" duration="260"/><frame tileid="375" duration="260"/><frame tileid="376" duration="260"/></animation></tile>
 <tile id="377"><animation><frame tileid="368" duration="260"/><frame tileid="377" duration="260"/><frame tileid="378" duration="260"/><frame tileid="379" duration="260"/></animation></tile>
 <tile id="380"><animation><frame tileid="368" duration="260"/><frame tileid="380" duration="260"/><frame tileid="381" duration="260"/><frame tileid="382" duration="260"/></animation></tile>
 <tile id="383"><animation><frame tileid="368" duration="260"/><frame tileid="383" duration="260"/><frame tileid="384" duration="260"/><frame tileid="385" duration="260"/></animation></tile>
 <tile id="386"><animation><frame tileid="368" duration="260"/><frame tileid="386" duration="260"/><frame tileid="387" duration="260"/><frame tileid="388" duration="260"/></animation></tile>
 <tile id="389"><animation><frame tileid="368" duration="260"/><frame tileid="389" duration="260"/><frame tileid="390" duration="260"/><frame tileid="391" duration="260"/></animation></tile>
 <tile id="392" type="block"/>
 <tile id="393" type="overlay"/>
 <tile id="394" type="overlay"/>
 <tile id="395" type="overlay"/>
 <tile id="396" type="overlay"/>
 <tile id="397" type="overlay"/>
 <tile id="398" type="overlay"/>
 <tile id="399" type="overlay"/>
 <tile id="400" type="overlay"/>
 <tile id="401" type="overlay"/>
 <tile id="402" type="overlay"/>
 <tile id="403" type="overlay"/>
 <tile id="404" type="overlay"/>
 <tile id="405" type="overlay"/>
 <tile id="406" type="overlay"/>
 <tile id="407" type="overlay"/>
 <tile id="408" type="overlay"/>
 <tile id="409" type="overlay"/>
 <tile id="410" type="overlay"/>
 <tile id="411" type="overlay"/>
 <tile id="412" type="overlay"/>
 <tile id="413" type="overlay"/>
 <tile id="414" type="overlay"/>
 <tile id="415" type="overlay"/>
 <tile id="416" type="overlay"/>
 <tile id="417" type="overlay"/>
 <tile id="418" type="overlay"/>
 <tile id="419" type="overlay"/>
 <tile id="420" type="overlay"/>
 <tile id="421" type="overlay"/>
 <tile id="422" type="overlay"/>
 <tile id="423" type="overlay"/>
 <tile id="424" type="overlay"/>
 <tile id="425" type="overlay"/>
 <tile id="426" type="overlay"/>
 <tile id="427" type="overlay"/>
 <tile id="428" type="overlay"/>
 <tile id="429" type="overlay"/>
 <tile id="430" type="overlay"/>
 <tile id="431" type="overlay"/>
 <tile id="432" type="overlay"/>
 <tile id="433" type="overlay"/>
 <tile id="434" type="overlay"/>
 <tile id="435" type="overlay"/>
 <tile id="436" type="overlay"/>
 <tile id="437" type="overlay"/>
 <tile id="438" type="overlay"/>
 <tile id="439" type="overlay"/>
 <tile id="440" type="overlay"/>
 <tile id="441" type="overlay"/>
 <tile id="442" type="overlay"/>
 <tile id="443" type="overlay"/>
 <tile id="444" type="overlay"/>
 <tile id="445" type="overlay"/>
 <tile id="446" type="overlay"/>
 <tile id="447" type="overlay"/>
 <tile id="448" type="overlay"/>
 <tile id="449" type="overlay"/>
 <tile id="450" type="overlay"/>
 <tile id="451" type="overlay"/>
 <tile id="452" type="overlay"/>
 <tile id="453" type="overlay"/>
 <tile id="454" type="overlay"/>
</tileset>
