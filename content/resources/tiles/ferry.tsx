<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="ferry" tilewidth="24" tileheight="24" tilecount="1160" columns="40">
 <image source="ferry.png" width="960" height="696"/>
 <tile id="921"><animation><frame tileid="920" duration="260"/><frame tileid="920" duration="260"/><frame tileid="921" duration="260"/><frame tileid="922" duration="260"/></animation></tile>
 <tile id="923"><animation><frame tileid="920" duration="260"/><frame tileid="920" duration="260"/><frame tileid="920" duration="260"/><frame tileid="923" duration="260"/></animation></tile>
 <tile id="924"><animation><frame tileid="920" duration="260"/><frame tileid="924" duration="260"/><frame tileid="925" duration="260"/><frame tileid="926" duration="260"/></animation></tile>
 <tile id="927"><animation><frame tileid="920" duration="260"/><frame tileid="927" duration="260"/><frame tileid="928" duration="260"/><frame tileid="929" duration="260"/></animation></tile>
 <tile id="930"><animation><frame tileid="920" duration="260"/><frame tileid="920" duration="260"/><frame tileid="930" duration="260"/><frame tileid="931" duration="260"/></animation></tile>
 <tile id="932"><animation><frame tileid="920" duration="260"/><frame tileid="932" duration="260"/><frame tileid="933" duration="260"/><frame tileid="934" duration="260"/></animation></tile>
 <tile id="935"><animation><frame tileid="920" duration="260"/><frame tileid="935" duration="260"/><frame tileid="936" duration="260"/><frame tileid="937" duration="260"/></animation></tile>
 <tile id="938"><animation><frame tileid="920" duration="260"/><frame tileid="938" duration="260"/><frame tileid="939" duration="260"/><frame tileid="940" duration="260"/></animation></tile>
 <tile id="941"><animation><frame tileid="920" duration="260"/><frame tileid="941" duration="260"/><frame tileid="942" duration="260"/><frame tileid="943" duration="260"/></animation></tile>
 <tile id="944"><animation><frame tileid="920" duration="260"/><frame tileid="944" duration="260"/><frame tileid="945" duration="260"/><frame tileid="946" duration="260"/></animation></tile>
 <tile id="947"><animation><frame tileid="920" duration="260"/><frame tileid="947" duration="260"/><frame tileid="948" duration="260"/><frame tileid="949" duration="260"/></animation></tile>
 <tile id="950"><animation><frame tileid="920" duration="260"/><frame tileid="950" duration="260"/><frame tileid="951" duration="260"/><frame tileid="952" duration="260"/></animation></tile>
 <tile id="953"><animation><frame tileid="920" duration="260"/><frame tileid="953" duration="260"/><frame tileid="954" duration="260"/><frame tileid="955" duration="260"/></animation></tile>
 <tile id="956"><animation><frame tileid="920" duration="260"/><frame tileid="956" duration="260"/><frame tileid="957" duration="260"/><frame tileid="958" duration="260"/></animation></tile>
 <tile id="959"><animation><frame tileid="920" duration="260"/><frame tileid="959" duration="260"/><frame tileid="960" duration="260"/><frame tileid="961" duration="260"/></animation></tile>
 <tile id="962"><animation><frame tileid="920" duration="260"/><frame tileid="962" duration="260"/><frame tileid="963" duration="260"/><frame tileid="964" duration="260"/></animation></tile>
 <tile id="965"><animation><frame tileid="920" duration="260"/><frame tileid="965" duration="260"/><frame tileid="966" duration="260"/><frame tileid="967" duration="260"/></animation></tile>
 <tile id="968"><animation><frame tileid="920" duration="260"/><frame tileid="968" duration="260"/><frame tileid="969" duration="260"/><frame tileid="970" duration="260"/></animation></tile>
 <tile id="971"><animation><frame tileid="920" duration="260"/><frame tileid="971" duration="260"/><frame tileid="972" duration="260"/><frame tileid="973" duration="260"/></animation></tile>
 <tile id="974"><animation><frame tileid="920" duration="260"/><frame tileid="974" duration="260"/><frame tileid="975" duration="260"/><frame tileid="976" duration="260"/></animation></tile>
 <tile id="977"><animation><frame tileid="920" duration="260"/><frame tileid="977" duration="260"/><frame tileid="978" duration="260"/><frame tileid="979" duration="260"/></animation></tile>
 <tile id="980"><animation><frame tileid="920" duration="260"/><frame tileid="980" duration="260"/><frame tileid="981" duration="260"/><frame tileid="982" duration="260"/></animation></tile>
 <tile id="983"><animation><frame tileid="920" duration="260"/><frame tileid="983" duration="260"/><frame tileid="984" duration="260"/><frame tileid="985" duration="260"/></animation></tile>
 <tile id="986"><animation><frame tileid="920" duration="260"/><frame tileid="986" duration="260"/><frame tileid="987" duration="260"/><frame tileid="988" duration="260"/></animation></tile>
 <tile id="989"><animation><frame tileid="920" duration="260"/><frame tileid="989" duration="260"/><frame tileid="990" duration="260"/><frame tileid="991" duration="260"/></animation></tile>
 <tile id="992"><animation><frame tileid="920" duration="260"/><frame tileid="992" duration="260"/><frame tileid="993" duration="260"/><frame tileid="994" duration="260"/></animation></tile>
 <tile id="995"><animation><frame tileid="920" duration="260"/><frame tileid="995" duration="260"/><frame tileid="996" duration="260"/><frame tileid="997" duration="260"/></animation></tile>
 <tile id="998"><animation><frame tileid="920" duration="260"/><frame tileid="998" duration="260"/><frame tileid="999" duration="260"/><frame tileid="1000" duration="260"/></animation></tile>
 <tile id="1001"><animation><frame tileid="920" duration="260"/><frame tileid="1001" duration="260"/><frame tileid="1002" duration="260"/><frame tileid="1003" duration="260"/></animation></tile>
 <tile id="1004"><animation><frame tileid="920" duration="260"/><frame tileid="1004" duration="260"/><frame tileid="1005" duration="260"/><frame tileid="1006" duration="260"/></animation></tile>
 <tile id="1007"><animation><frame tileid="920" duration="260"/><frame tileid="1007" duration="260"/><frame tileid="1008" duration="260"/><frame tileid="1009" duration="260"/></animation></tile>
 <tile id="1010"><animation><frame tileid="920" duration="260"/><frame tileid="1010" duration="260"/><frame tileid="1011" duration="260"/><frame tileid="1012" duration="260"/></animation></tile>
 <tile id="1013"><animation><frame tileid="920" duration="260"/><frame tileid="1013" duration="260"/><frame tileid="1014" duration="260"/><frame tileid="1015" duration="260"/></animation></tile>
 <tile id="1016"><animation><frame tileid="920" duration="260"/><frame tileid="1016" duration="260"/><frame tileid="1017" duration="260"/><frame tileid="1018" duration="260"/></animation></tile>
 <tile id="1019"><animation><frame tileid="920" duration="260"/><frame tileid="1019" duration="260"/><frame tileid="1020" duration="260"/><frame tileid="1021" duration="260"/></animation></tile>
 <tile id="1022"><animation><frame tileid="920" duration="260"/><frame tileid="1022" duration="260"/><frame tileid="1023" duration="260"/><frame tileid="1024" duration="260"/></animation></tile>
 <tile id="1025"><animation><frame tileid="920" duration="260"/><frame tileid="1025" duration="260"/><frame tileid="1026" duration="260"/><frame tileid="1027" duration="260"/></animation></tile>
 <tile id="1028"><animation><frame tileid="920" duration="260"/><frame tileid="1028" duration="260"/><frame tileid="1029" duration="260"/><frame tileid="1030" duration="260"/></animation></tile>
 <tile id="1031"><animation><frame tileid="920" duration="260"/><frame tileid="1031" duration="260"/><frame tileid="1032" duration="260"/><frame tileid="1033" duration="260"/></animation></tile>
 <tile id="1034"><animation><frame tileid="920" duration="260"/><frame tileid="1034" duration="260"/><frame tileid="1035" duration="260"/><frame tileid="1036" duration="260"/></animation></tile>
 <tile id="1037"><animation><frame tileid="920" duration="260"/><frame tileid="1037" duration="260"/><frame tileid="1038" duration="260"/><frame tileid="1039" duration="260"/></animation></tile>
 <tile id="1040"><animation><frame tileid="920" duration="260"/><frame tileid="1040" duration="260"/><frame tileid="1041" duration="260"/><frame tileid="1042" duration="260"/></animation></tile>
 <tile id="1043"><animation><frame tileid="920" duration="260"/><frame tileid="1043" duration="260"/><frame tileid="1044" duration="260"/><frame tileid="1045" duration="260"/></animation></tile>
 <tile id="1046"><animation><frame tileid="920" duration="260"/><frame tileid="1046" duration="260"/><frame tileid="1047" duration="260"/><frame tileid="1048" duration="260"/></animation></tile>
 <tile id="1049"><animation><frame tileid="920" duration="260"/><frame tileid="1049" duration="260"/><frame tileid="1050" duration="260"/><frame tileid="1051" duration="260"/></animation></tile>
 <tile id="1052"><animation><frame tileid="920" duration="260"/><frame tileid="1052" duration="260"/><frame tileid="1053" duration="260"/><frame tileid="1054" duration="260"/></animation></tile>
 <tile id="1055"><animation><frame tileid="920" duration="260"/><frame tileid="1055" duration="260"/><frame tileid="1056" duration="260"/><frame tileid="1057" duration="260"/></animation></tile>
 <tile id="1058"><animation><frame tileid="920" duration="260"/><frame tileid="1058" duration="260"/><frame tileid="1059" duration="260"/><frame tileid="1060" duration="260"/></animation></tile>
 <tile id="1061"><animation><frame tileid="920" duration="260"/><frame tileid="1061" duration="260"/><frame tileid="1062" duration="260"/><frame tileid="1063" duration="260"/></animation></tile>
 <tile id="1064"><animation><frame tileid="920" duration="260"/><frame tileid="1064" duration="260"/><frame tileid="1065" duration="260"/><frame tileid="1066" duration="260"/></animation></tile>
 <tile id="1067"><animation><frame tileid="920" duration="260"/><frame tileid="1067" duration="260"/><frame tileid="1068" duration="260"/><frame tileid="1069" duration="260"/></animation></tile>
 <tile id="1070"><animation><frame tileid="920" duration="260"/><frame tileid="1070" duration="260"/><frame tileid="1071" duration="260"/><frame tileid="1072" duration="260"/></animation></tile>
 <tile id="1073" type="block"/>
 <tile id="1074" type="overlay"/>
 <tile id="1075" type="overlay"/>
 <tile id="1076" type="overlay"/>
 <tile id="1077" type="overlay"/>
 <tile id="1078" type="overlay"/>
 <tile id="1079" type="overlay"/>
 <tile id="1080" type="overlay"/>
 <tile id="1081" type="overlay"/>
 <tile id="1082" type="overlay"/>
 <tile id="1083" type="overlay"/>
 <tile id="1084" type="overlay"/>
 <tile id="1085" type="overlay"/>
 <tile id="1086" type="overlay"/>
 <tile id="1087" type="overlay"/>
 <tile id="1088" type="overlay"/>
 <tile id="1089" type="overlay"/>
 <tile id="1090" type="overlay"/>
 <tile id="1091" type="overlay"/>
 <tile id="1092" type="overlay"/>
 <tile id="1093" type="overlay"/>
 <tile id="1094" type="overlay"/>
 <tile id="1095" type="overlay"/>
 <tile id="1096" type="overlay"/>
 <tile id="1097" type="overlay"/>
 <tile id="1098" type="overlay"/>
 <tile id="1099" type="overlay"/>
 <tile id="1100" type="overlay"/>
 <tile id="1101" type="overlay"/>
 <tile id="1102" type="overlay"/>
 <tile id="1103" type="overlay"/>
 <tile id="1104" type="overlay"/>
 <tile id="1105" type="overlay"/>
 <tile id="1106" type="overlay"/>
 <tile id="1107" type="overlay"/>
 <tile id="1108" type="overlay"/>
 <tile id="1109" type="overlay"/>
 <tile id="1110" type="overlay"/>
 <tile id="1111" type="overlay"/>
 <tile id="1112" type="overlay"/>
 <tile id="1113" type="overlay"/>
 <tile id="1114" type="overlay"/>
 <tile id="1115" type="overlay"/>
 <tile id="1116" type="overlay"/>
 <tile id="1117" type="overlay"/>
 <tile id="1118" type="overlay"/>
 <tile id="1119" type="overlay"/>
 <tile id="1120" type="overlay"/>
 <tile id="1121" type="overlay"/>
</tileset>
