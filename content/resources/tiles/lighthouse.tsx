<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="lighthouse" tilewidth="24" tileheight="24" tilecount="868" columns="28">
 <image source="lighthouse.png" width="672" height="744"/>
 <tile id="673"><animation><frame tileid="672" duration="260"/><frame tileid="673" duration="260"/><frame tileid="674" duration="260"/><frame tileid="675" duration="260"/></animation></tile>
 <tile id="676"><animation><frame tileid="672" duration="260"/><frame tileid="676" duration="260"/><frame tileid="672" duration="260"/><frame tileid="672" duration="260"/></animation></tile>
 <tile id="677"><animation><frame tileid="672" duration="260"/><frame tileid="677" duration="260"/><frame tileid="678" duration="260"/><frame tileid="679" duration="260"/></animation></tile>
 <tile id="680"><animation><frame tileid="672" duration="260"/><frame tileid="680" duration="260"/><frame tileid="681" duration="260"/><frame tileid="682" duration="260"/></animation></tile>
 <tile id="683"><animation><frame tileid="672" duration="260"/><frame tileid="683" duration="260"/><frame tileid="672" duration="260"/><frame tileid="672" duration="260"/></animation></tile>
 <tile id="684"><animation><frame tileid="672" duration="260"/><frame tileid="684" duration="260"/><frame tileid="685" duration="260"/><frame tileid="686" duration="260"/></animation></tile>
 <tile id="687"><animation><frame tileid="672" duration="260"/><frame tileid="687" duration="260"/><frame tileid="688" duration="260"/><frame tileid="689" duration="260"/></animation></tile>
 <tile id="690"><animation><frame tileid="672" duration="260"/><frame tileid="690" duration="260"/><frame tileid="691" duration="260"/><frame tileid="692" duration="260"/></animation></tile>
 <tile id="693"><animation><frame tileid="672" duration="260"/><frame tileid="693" duration="260"/><frame tileid="694" duration="260"/><frame tileid="695" duration="260"/></animation></tile>
 <tile id="696"><animation><frame tileid="672" duration="260"/><frame tileid="696" duration="260"/><frame tileid="697" duration="260"/><frame tileid="698" duration="260"/></animation></tile>
 <tile id="699"><animation><frame tileid="672" duration="260"/><frame tileid="699" duration="260"/><frame tileid="700" duration="260"/><frame tileid="701" duration="260"/></animation></tile>
 <tile id="702"><animation><frame tileid="672" duration="260"/><frame tileid="702" duration="260"/><frame tileid="703" duration="260"/><frame tileid="704" duration="260"/></animation></tile>
 <tile id="705"><animation><frame tileid="672" duration="260"/><frame tileid="705" duration="260"/><frame tileid="706" duration="260"/><frame tileid="707" duration="260"/></animation></tile>
 <tile id="708"><animation><frame tileid="672" duration="260"/><frame tileid="708" duration="260"/><frame tileid="709" duration="260"/><frame tileid="710" duration="260"/></animation></tile>
 <tile id="711"><animation><frame tileid="672" duration="260"/><frame tileid="711" duration="260"/><frame tileid="712" duration="260"/><frame tileid="713" duration="260"/></animation></tile>
 <tile id="714"><animation><frame tileid="672" duration="260"/><frame tileid="714" duration="260"/><frame tileid="715" duration="260"/><frame tileid="716" duration="260"/></animation></tile>
 <tile id="717"><animation><frame tileid="672" duration="260"/><frame tileid="717" duration="260"/><frame tileid="718" duration="260"/><frame tileid="719" duration="260"/></animation></tile>
 <tile id="720"><animation><frame tileid="672" duration="260"/><frame tileid="720" duration="260"/><frame tileid="721" duration="260"/><frame tileid="722" duration="260"/></animation></tile>
 <tile id="723"><animation><frame tileid="672" duration="260"/><frame tileid="723" duration="260"/><frame tileid="724" duration="260"/><frame tileid="725" duration="260"/></animation></tile>
 <tile id="726"><animation><frame tileid="672" duration="260"/><frame tileid="726" duration="260"/><frame tileid="727" duration="260"/><frame tileid="728" duration="260"/></animation></tile>
 <tile id="729"><animation><frame tileid="672" duration="260"/><frame tileid="729" duration="260"/><frame tileid="730" duration="260"/><frame tileid="731" duration="260"/></animation></tile>
 <tile id="732"><animation><frame tileid="672" duration="260"/><frame tileid="732" duration="260"/><frame tileid="733" duration="260"/><frame tileid="734" duration="260"/></animation></tile>
 <tile id="735"><animation><frame tileid="672" duration="260"/><frame tileid="735" duration="260"/><frame tileid="736" duration="260"/><frame tileid="737" duration="260"/></animation></tile>
 <tile id="738"><animation><frame tileid="672" duration="260"/><frame tileid="738" duration="260"/><frame tileid="739" duration="260"/><frame tileid="740" duration="260"/></animation></tile>
 <tile id="741"><animation><frame tileid="672" duration="260"/><frame tileid="741" duration="260"/><frame tileid="742" duration="260"/><frame tileid="743" duration="260"/></animation></tile>
 <tile id="744"><animation><frame tileid="672" duration="260"/><frame tileid="744" duration="260"/><frame tileid="745" duration="260"/><frame tileid="746" duration="260"/></animation></tile>
 <tile id="747"><animation><frame tileid="672" duration="260"/><frame tileid="747" duration="260"/><frame tileid="748" duration="260"/><frame tileid="749" duration="260"/></animation></tile>
 <tile id="750"><animation><frame tileid="672" duration="260"/><frame tileid="750" duration="260"/><frame tileid="751" duration="260"/><frame tileid="752" duration="260"/></animation></tile>
 <tile id="753"><animation><frame tileid="672" duration="260"/><frame tileid="753" duration="260"/><frame tileid="754" duration="260"/><frame tileid="755" duration="260"/></animation></tile>
 <tile id="756"><animation><frame tileid="672" duration="260"/><frame tileid="756" duration="260"/><frame tileid="757" duration="260"/><frame tileid="758" duration="260"/></animation></tile>
 <tile id="759"><animation><frame tileid="672" duration="260"/><frame tileid="759" duration="260"/><frame tileid="760" duration="260"/><frame tileid="761" duration="260"/></animation></tile>
 <tile id="762"><animation><frame tileid="672" duration="260"/><frame tileid="762" duration="260"/><frame tileid="763" duration="260"/><frame tileid="764" duration="260"/></animation></tile>
 <tile id="765"><animation><frame tileid="672" duration="260"/><frame tileid="765" duration="260"/><frame tileid="766" duration="260"/><frame tileid="767" duration="260"/></animation></tile>
 <tile id="768"><animation><frame tileid="672" duration="260"/><frame tileid="768" duration="260"/><frame tileid="769" duration="260"/><frame tileid="770" duration="260"/></animation></tile>
 <tile id="771"><animation><frame tileid="672" duration="260"/><frame tileid="771" duration="260"/><frame tileid="772" duration="260"/><frame tileid="773" duration="260"/></animation></tile>
 <tile id="774"><animation><frame tileid="672" duration="260"/><frame tileid="774" duration="260"/><frame tileid="775" duration="260"/><frame tileid="776" duration="260"/></animation></tile>
 <tile id="777"><animation><frame tileid="672" duration="260"/><frame tileid="777" duration="260"/><frame tileid="778" duration="260"/><frame tileid="779" duration="260"/></animation></tile>
 <tile id="780" type="block"/>
 <tile id="781" type="overlay"/>
 <tile id="782" type="overlay"/>
 <tile id="783" type="overlay"/>
 <tile id="784" type="overlay"/>
 <tile id="785" type="overlay"/>
 <tile id="786" type="overlay"/>
 <tile id="787" type="overlay"/>
 <tile id="788" type="overlay"/>
 <tile id="789" type="overlay"/>
 <tile id="790" type="overlay"><animation><frame tileid="790" duration="260"/><frame tileid="791" duration="260"/><frame tileid="790" duration="260"/><frame tileid="792" duration="260"/></animation></tile>
 <tile id="793" type="overlay"/>
 <tile id="794" type="overlay"/>
 <tile id="795" type="overlay"><animation><frame tileid="795" duration="260"/><frame tileid="796" duration="260"/><frame tileid="795" duration="260"/><frame tileid="797" duration="260"/></animation></tile>
 <tile id="798" type="overlay"><animation><frame tileid="798" duration="260"/><frame tileid="799" duration="260"/><frame tileid="798" duration="260"/><frame tileid="800" duration="260"/></animation></tile>
 <tile id="801" type="overlay"><animation><frame tileid="801" duration="260"/><frame tileid="802" duration="260"/><frame tileid="801" duration="260"/><frame tileid="803" duration="260"/></animation></tile>
 <tile id="804" type="overlay"/>
 <tile id="805" type="overlay"><animation><frame tileid="805" duration="260"/><frame tileid="806" duration="260"/><frame tileid="805" duration="260"/><frame tileid="807" duration="260"/></animation></tile>
 <tile id="808" type="overlay"><animation><frame tileid="808" duration="260"/><frame tileid="809" duration="260"/><frame tileid="808" duration="260"/><frame tileid="810" duration="260"/></animation></tile>
 <tile id="811" type="overlay"><animation><frame tileid="811" duration="260"/><frame tileid="812" duration="260"/><frame tileid="811" duration="260"/><frame tileid="813" duration="260"/></animation></tile>
 <tile id="814" type="overlay"><animation><frame tileid="814" duration="260"/><frame tileid="815" duration="260"/><frame tileid="814" duration="260"/><frame tileid="816" duration="260"/></animation></tile>
 <tile id="817" type="overlay"><animation><frame tileid="817" duration="260"/><frame tileid="818" duration="260"/><frame tileid="817" duration="260"/><frame tileid="819" duration="260"/></animation></tile>
 <tile id="820" type="overlay"/>
 <tile id="821" type="overlay"/>
 <tile id="822" type="overlay"><animation><frame tileid="822" duration="260"/><frame tileid="823" duration="260"/><frame tileid="822" duration="260"/><frame tileid="824" duration="260"/></animation></tile>
 <tile id="825" type="overlay"><animation><frame tileid="825" duration="260"/><frame tileid="826" duration="260"/><frame tileid="825" duration="260"/><frame tileid="827" duration="260"/></animation></tile>
 <tile id="828" type="overlay"><animation><frame tileid="828" duration="260"/><frame tileid="829" duration="260"/><frame tileid="828" duration="260"/><frame tileid="830" duration="260"/></animation></tile>
 <tile id="831" type="overlay"/>
 <tile id="832" type="overlay"/>
 <tile id="833" type="overlay"/>
 <tile id="834" type="overlay"/>
 <tile id="835" type="overlay"/>
 <tile id="836" type="overlay"/>
 <tile id="837" type="overlay"/>
 <tile id="838" type="overlay"/>
 <tile id="839" type="overlay"/>
 <tile id="840" type="overlay"/>
 <tile id="841" type="overlay"/>
 <tile id="842" type="overlay"/>
 <tile id="843" type="overlay"/>
 <tile id="844" type="overlay"/>
 <tile id="845" type="overlay"/>
 <tile id="846" type="overlay"/>
</tileset>
