<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="last_shore" tilewidth="24" tileheight="24" tilecount="1216" columns="32">
 <image source="last_shore.png" width="768" height="912"/>
 <tile id="897"><animation><frame tileid="896" duration="260"/><frame tileid="897" duration="260"/><frame tileid="898" duration="260"/><frame tileid="899" duration="260"/></animation></tile>
 <tile id="900"><animation><frame tileid="896" duration="260"/><frame tileid="900" duration="260"/><frame tileid="901" duration="260"/><frame tileid="902" duration="260"/></animation></tile>
 <tile id="903"><animation><frame tileid="896" duration="260"/><frame tileid="903" duration="260"/><frame tileid="904" duration="260"/><frame tileid="896" duration="260"/></animation></tile>
 <tile id="905"><animation><frame tileid="896" duration="260"/><frame tileid="905" duration="260"/><frame tileid="906" duration="260"/><frame tileid="907" duration="260"/></animation></tile>
 <tile id="908"><animation><frame tileid="896" duration="260"/><frame tileid="908" duration="260"/><frame tileid="909" duration="260"/><frame tileid="910" duration="260"/></animation></tile>
 <tile id="911"><animation><frame tileid="896" duration="260"/><frame tileid="911" duration="260"/><frame tileid="912" duration="260"/><frame tileid="913" duration="260"/></animation></tile>
 <tile id="914"><animation><frame tileid="896" duration="260"/><frame tileid="914" duration="260"/><frame tileid="915" duration="260"/><frame tileid="916" duration="260"/></animation></tile>
 <tile id="917"><animation><frame tileid="896" duration="260"/><frame tileid="917" duration="260"/><frame tileid="918" duration="260"/><frame tileid="919" duration="260"/></animation></tile>
 <tile id="920"><animation><frame tileid="896" duration="260"/><frame tileid="920" duration="260"/><frame tileid="921" duration="260"/><frame tileid="922" duration="260"/></animation></tile>
 <tile id="923"><animation><frame tileid="896" duration="260"/><frame tileid="923" duration="260"/><frame tileid="924" duration="260"/><frame tileid="925" duration="260"/></animation></tile>
 <tile id="926"><animation><frame tileid="896" duration="260"/><frame tileid="926" duration="260"/><frame tileid="927" duration="260"/><frame tileid="928" duration="260"/></animation></tile>
 <tile id="929"><animation><frame tileid="896" duration="260"/><frame tileid="929" duration="260"/><frame tileid="930" duration="260"/><frame tileid="931" duration="260"/></animation></tile>
 <tile id="932"><animation><frame tileid="896" duration="260"/><frame tileid="932" duration="260"/><frame tileid="933" duration="260"/><frame tileid="934" duration="260"/></animation></tile>
 <tile id="935"><animation><frame tileid="896" duration="260"/><frame tileid="935" duration="260"/><frame tileid="936" duration="260"/><frame tileid="937" duration="260"/></animation></tile>
 <tile id="938"><animation><frame tileid="896" duration="260"/><frame tileid="938" duration="260"/><frame tileid="939" duration="260"/><frame tileid="940" duration="260"/></animation></tile>
 <tile id="941"><animation><frame tileid="896" duration="260"/><frame tileid="941" duration="260"/><frame tileid="942" duration="260"/><frame tileid="943" duration="260"/></animation></tile>
 <tile id="944"><animation><frame tileid="896" duration="260"/><frame tileid="944" duration="260"/><frame tileid="945" duration="260"/><frame tileid="946" duration="260"/></animation></tile>
 <tile id="947"><animation><frame tileid="896" duration="260"/><frame tileid="947" duration="260"/><frame tileid="948" duration="260"/><frame tileid="949" duration="260"/></animation></tile>
 <tile id="950"><animation><frame tileid="896" duration="260"/><frame tileid="950" duration="260"/><frame tileid="951" duration="260"/><frame tileid="952" duration="260"/></animation></tile>
 <tile id="953"><animation><frame tileid="896" duration="260"/><frame tileid="953" duration="260"/><frame tileid="954" duration="260"/><frame tileid="955" duration="260"/></animation></tile>
 <tile id="956"><animation><frame tileid="896" duration="260"/><frame tileid="956" duration="260"/><frame tileid="957" duration="260"/><frame tileid="958" duration="260"/></animation></tile>
 <tile id="959"><animation><frame tileid="896" duration="260"/><frame tileid="959" duration="260"/><frame tileid="960" duration="260"/><frame tileid="961" duration="260"/></animation></tile>
 <tile id="962"><animation><frame tileid="896" duration="260"/><frame tileid="962" duration="260"/><frame tileid="963" duration="260"/><frame tileid="964" duration="260"/></animation></tile>
 <tile id="965"><animation><frame tileid="896" duration="260"/><frame tileid="965" duration="260"/><frame tileid="966" duration="260"/><frame tileid="965" duration="260"/></animation></tile>
 <tile id="967"><animation><frame tileid="896" duration="260"/><frame tileid="967" duration="260"/><frame tileid="968" duration="260"/><frame tileid="967" duration="260"/></animation></tile>
 <tile id="969"><animation><frame tileid="896" duration="260"/><frame tileid="969" duration="260"/><frame tileid="970" duration="260"/><frame tileid="971" duration="260"/></animation></tile>
 <tile id="972"><animation><frame tileid="896" duration="260"/><frame tileid="972" duration="260"/><frame tileid="973" duration="260"/><frame tileid="974" duration="260"/></animation></tile>
 <tile id="975"><animation><frame tileid="896" duration="260"/><frame tileid="975" duration="260"/><frame tileid="976" duration="260"/><frame tileid="977" duration="260"/></animation></tile>
 <tile id="978"><animation><frame tileid="896" duration="260"/><frame tileid="978" duration="260"/><frame tileid="979" duration="260"/><frame tileid="980" duration="260"/></animation></tile>
 <tile id="981"><animation><frame tileid="896" duration="260"/><frame tileid="981" duration="260"/><frame tileid="982" duration="260"/><frame tileid="983" duration="260"/></animation></tile>
 <tile id="984"><animation><frame tileid="896" duration="260"/><frame tileid="984" duration="260"/><frame tileid="985" duration="260"/><frame tileid="986" duration="260"/></animation></tile>
 <tile id="987"><animation><frame tileid="896" duration="260"/><frame tileid="987" duration="260"/><frame tileid="988" duration="260"/><frame tileid="989" duration="260"/></animation></tile>
 <tile id="990"><animation><frame tileid="896" duration="260"/><frame tileid="990" duration="260"/><frame tileid="991" duration="260"/><frame tileid="992" duration="260"/></animation></tile>
 <tile id="993"><animation><frame tileid="896" duration="260"/><frame tileid="993" duration="260"/><frame tileid="994" duration="260"/><frame tileid="995" duration="260"/></animation></tile>
 <tile id="996"><animation><frame tileid="896" duration="260"/><frame tileid="996" duration="260"/><frame tileid="997" duration="260"/><frame tileid="998" duration="260"/></animation></tile>
 <tile id="999"><animation><frame tileid="896" duration="260"/><frame tileid="999" duration="260"/><frame tileid="1000" duration="260"/><frame tileid="999" duration="260"/></animation></tile>
 <tile id="1001"><animation><frame tileid="896" duration="260"/><frame tileid="1001" duration="260"/><frame tileid="1002" duration="260"/><frame tileid="1003" duration="260"/></animation></tile>
 <tile id="1004"><animation><frame tileid="896" duration="260"/><frame tileid="1004" duration="260"/><frame tileid="1004" duration="260"/><frame tileid="1004" duration="260"/></animation></tile>
 <tile id="1005"><animation><frame tileid="896" duration="260"/><frame tileid="1005" duration="260"/><frame tileid="1006" duration="260"/><frame tileid="1007" duration="260"/></animation></tile>
 <tile id="1008"><animation><frame tileid="896" duration="260"/><frame tileid="1008" duration="260"/><frame tileid="1009" duration="260"/><frame tileid="1010" duration="260"/></animation></tile>
 <tile id="1011"><animation><frame tileid="896" duration="260"/><frame tileid="1011" duration="260"/><frame tileid="1012" duration="260"/><frame tileid="1013" duration="260"/></animation></tile>
 <tile id="1014"><animation><frame tileid="896" duration="260"/><frame tileid="1014" duration="260"/><frame tileid="1015" duration="260"/><frame tileid="1016" duration="260"/></animation></tile>
 <tile id="1017"><animation><frame tileid="896" duration="260"/><frame tileid="1017" duration="260"/><frame tileid="1018" duration="260"/><frame tileid="1019" duration="260"/></animation></tile>
 <tile id="1020"><animation><frame tileid="896" duration="260"/><frame tileid="1020" duration="260"/><frame tileid="1021" duration="260"/><frame tileid="1022" duration="260"/></animation></tile>
 <tile id="1023"><animation><frame tileid="896" duration="260"/><frame tileid="1023" duration="260"/><frame tileid="896" duration="260"/><frame tileid="1024" duration="260"/></animation></tile>
 <tile id="1025"><animation><frame tileid="896" duration="260"/><frame tileid="1025" duration="260"/><frame tileid="1026" duration="260"/><frame tileid="1027" duration="260"/></animation></tile>
 <tile id="1028"><animation><frame tileid="896" duration="260"/><frame tileid="1028" duration="260"/><frame tileid="1029" duration="260"/><frame tileid="1030" duration="260"/></animation></tile>
 <tile id="1031"><animation><frame tileid="896" duration="260"/><frame tileid="1031" duration="260"/><frame tileid="1032" duration="260"/><frame tileid="1033" duration="260"/></animation></tile>
 <tile id="1034"><animation><frame tileid="896" duration="260"/><frame tileid="1034" duration="260"/><frame tileid="1035" duration="260"/><frame tileid="1036" duration="260"/></animation></tile>
 <tile id="1037"><animation><frame tileid="896" duration="260"/><frame tileid="1037" duration="260"/><frame tileid="1038" duration="260"/><frame tileid="1039" duration="260"/></animation></tile>
 <tile id="1040"><animation><frame tileid="896" duration="260"/><frame tileid="1040" duration="260"/><frame tileid="1041" duration="260"/><frame tileid="1042" duration="260"/></animation></tile>
 <tile id="1043"><animation><frame tileid="896" duration="260"/><frame tileid="1043" duration="260"/><frame tileid="1044" duration="260"/><frame tileid="1045" duration="260"/></animation></tile>
 <tile id="1046"><animation><frame tileid="896" duration="260"/><frame tileid="1046" duration="260"/><frame tileid="896" duration="260"/><frame tileid="1047" duration="260"/></animation></tile>
 <tile id="1048"><animation><frame tileid="896" duration="260"/><frame tileid="1048" duration="260"/><frame tileid="1049" duration="260"/><frame tileid="1050" duration="260"/></animation></tile>
 <tile id="1051"><animation><frame tileid="896" duration="260"/><frame tileid="1051" duration="260"/><frame tileid="1052" duration="260"/><frame tileid="1053" duration="260"/></animation></tile>
 <tile id="1054"><animation><frame tileid="896" duration="260"/><frame tileid="1054" duration="260"/><frame tileid="1055" duration="260"/><frame tileid="1056" duration="260"/></animation></tile>
 <tile id="1057"><animation><frame tileid="896" duration="260"/><frame tileid="1057" duration="260"/><frame tileid="1058" duration="260"/><frame tileid="1057" duration="260"/></animation></tile>
 <tile id="1059"><animation><frame tileid="896" duration="260"/><frame tileid="1059" duration="260"/><frame tileid="1060" duration="260"/><frame tileid="1061" duration="260"/></animation></tile>
 <tile id="1062"><animation><frame tileid="896" duration="260"/><frame tileid="1062" duration="260"/><frame tileid="1063" duration="260"/><frame tileid="1064" duration="260"/></animation></tile>
 <tile id="1065"><animation><frame tileid="896" duration="260"/><frame tileid="1065" duration="260"/><frame tileid="1066" duration="260"/><frame tileid="1067" duration="260"/></animation></tile>
 <tile id="1068"><animation><frame tileid="896" duration="260"/><frame tileid="1068" duration="260"/><frame tileid="1069" duration="260"/><frame tileid="1070" duration="260"/></animation></tile>
 <tile id="1071"><animation><frame tileid="896" duration="260"/><frame tileid="1071" duration="260"/><frame tileid="1072" duration="260"/><frame tileid="1071" duration="260"/></animation></tile>
 <tile id="1073"><animation><frame tileid="896" duration="260"/><frame tileid="1073" duration="260"/><frame tileid="1074" duration="260"/><frame tileid="1075" duration="260"/></animation></tile>
 <tile id="1076"><animation><frame tileid="896" duration="260"/><frame tileid="1076" duration="260"/><frame tileid="1077" duration="260"/><frame tileid="1078" duration="260"/></animation></tile>
 <tile id="1079"><animation><frame tileid="896" duration="260"/><frame tileid="1079" duration="260"/><frame tileid="1080" duration="260"/><frame tileid="1081" duration="260"/></animation></tile>
 <tile id="1082"><animation><frame tileid="896" duration="260"/><frame tileid="1082" duration="260"/><frame tileid="1083" duration="260"/><frame tileid="1084" duration="260"/></animation></tile>
 <tile id="1085"><animation><frame tileid="896" duration="260"/><frame tileid="1085" duration="260"/><frame tileid="1086" duration="260"/><frame tileid="1085" duration="260"/></animation></tile>
 <tile id="1087"><animation><frame tileid="896" duration="260"/><frame tileid="1087" duration="260"/><frame tileid="1088" duration="260"/><frame tileid="1089" duration="260"/></animation></tile>
 <tile id="1090"><animation><frame tileid="896" duration="260"/><frame tileid="1090" duration="260"/><frame tileid="1091" duration="260"/><frame tileid="1092" duration="260"/></animation></tile>
 <tile id="1093"><animation><frame tileid="896" duration="260"/><frame tileid="1093" duration="260"/><frame tileid="1094" duration="260"/><frame tileid="1095" duration="260"/></animation></tile>
 <tile id="1096"><animation><frame tileid="896" duration="260"/><frame tileid="1096" duration="260"/><frame tileid="1097" duration="260"/><frame tileid="1098" duration="260"/></animation></tile>
 <tile id="1099"><animation><frame tileid="896" duration="260"/><frame tileid="1099" duration="260"/><frame tileid="1100" duration="260"/><frame tileid="1099" duration="260"/></animation></tile>
 <tile id="1101"><animation><frame tileid="896" duration="260"/><frame tileid="1101" duration="260"/><frame tileid="1102" duration="260"/><frame tileid="1103" duration="260"/></animation></tile>
 <tile id="1104"><animation><frame tileid="896" duration="260"/><frame tileid="1104" duration="260"/><frame tileid="1105" duration="260"/><frame tileid="1106" duration="260"/></animation></tile>
 <tile id="1107"><animation><frame tileid="896" duration="260"/><frame tileid="1107" duration="260"/><frame tileid="896" duration="260"/><frame tileid="1108" duration="260"/></animation></tile>
 <tile id="1109"><animation><frame tileid="896" duration="260"/><frame tileid="1109" duration="260"/><frame tileid="1110" duration="260"/><frame tileid="1111" duration="260"/></animation></tile>
 <tile id="1112"><animation><frame tileid="896" duration="260"/><frame tileid="1112" duration="260"/><frame tileid="1113" duration="260"/><frame tileid="1114" duration="260"/></animation></tile>
 <tile id="1115"><animation><frame tileid="896" duration="260"/><frame tileid="1115" duration="260"/><frame tileid="1116" duration="260"/><frame tileid="1117" duration="260"/></animation></tile>
 <tile id="1118"><animation><frame tileid="896" duration="260"/><frame tileid="1118" duration="260"/><frame tileid="1119" duration="260"/><frame tileid="1120" duration="260"/></animation></tile>
 <tile id="1121"><animation><frame tileid="896" duration="260"/><frame tileid="1121" duration="260"/><frame tileid="1122" duration="260"/><frame tileid="1123" duration="260"/></animation></tile>
 <tile id="1124"><animation><frame tileid="896" duration="260"/><frame tileid="1124" duration="260"/><frame tileid="1125" duration="260"/><frame tileid="1126" duration="260"/></animation></tile>
 <tile id="1127"><animation><frame tileid="896" duration="260"/><frame tileid="1127" duration="260"/><frame tileid="896" duration="260"/><frame tileid="1128" duration="260"/></animation></tile>
 <tile id="1129"><animation><frame tileid="896" duration="260"/><frame tileid="1129" duration="260"/><frame tileid="896" duration="260"/><frame tileid="1130" duration="260"/></animation></tile>
 <tile id="1131"><animation><frame tileid="896" duration="260"/><frame tileid="1131" duration="260"/><frame tileid="1132" duration="260"/><frame tileid="1133" duration="260"/></animation></tile>
 <tile id="1134"><animation><frame tileid="896" duration="260"/><frame tileid="1134" duration="260"/><frame tileid="1135" duration="260"/><frame tileid="1136" duration="260"/></animation></tile>
 <tile id="1137"><animation><frame tileid="896" duration="260"/><frame tileid="1137" duration="260"/><frame tileid="1138" duration="260"/><frame tileid="1139" duration="260"/></animation></tile>
 <tile id="1140"><animation><frame tileid="896" duration="260"/><frame tileid="1140" duration="260"/><frame tileid="1141" duration="260"/><frame tileid="1142" duration="260"/></animation></tile>
 <tile id="1143"><animation><frame tileid="896" duration="260"/><frame tileid="1143" duration="260"/><frame tileid="1144" duration="260"/><frame tileid="1145" duration="260"/></animation></tile>
 <tile id="1146"><animation><frame tileid="896" duration="260"/><frame tileid="1146" duration="260"/><frame tileid="1147" duration="260"/><frame tileid="1148" duration="260"/></animation></tile>
 <tile id="1149"><animation><frame tileid="896" duration="260"/><frame tileid="1149" duration="260"/><frame tileid="1150" duration="260"/><frame tileid="1151" duration="260"/></animation></tile>
 <tile id="1152"><animation><frame tileid="896" duration="260"/><frame tileid="1152" duration="260"/><frame tileid="1153" duration="260"/><frame tileid="1154" duration="260"/></animation></tile>
 <tile id="1155"><animation><frame tileid="896" duration="260"/><frame tileid="1155" duration="260"/><frame tileid="1156" duration="260"/><frame tileid="1157" duration="260"/></animation></tile>
 <tile id="1158"><animation><frame tileid="896" duration="260"/><frame tileid="1158" duration="260"/><frame tileid="1159" duration="260"/><frame tileid="1158" duration="260"/></animation></tile>
 <tile id="1160"><animation><frame tileid="896" duration="260"/><frame tileid="1160" duration="260"/><frame tileid="1161" duration="260"/><frame tileid="1162" duration="260"/></animation></tile>
 <tile id="1163"><animation><frame tileid="896" duration="260"/><frame tileid="1163" duration="260"/><frame tileid="1164" duration="260"/><frame tileid="1165" duration="260"/></animation></tile>
 <tile id="1166"><animation><frame tileid="896" duration="260"/><frame tileid="1166" duration="260"/><frame tileid="1167" duration="260"/><frame tileid="1168" duration="260"/></animation></tile>
 <tile id="1169"><animation><frame tileid="896" duration="260"/><frame tileid="1169" duration="260"/><frame tileid="1170" duration="260"/><frame tileid="1171" duration="260"/></animation></tile>
 <tile id="1172"><animation><frame tileid="896" duration="260"/><frame tileid="1172" duration="260"/><frame tileid="1173" duration="260"/><frame tileid="1174" duration="260"/></animation></tile>
 <tile id="1175" type="block"/>
 <tile id="1176" type="overlay"/>
 <tile id="1177" type="overlay"/>
 <tile id="1178" type="overlay"/>
 <tile id="1179" type="overlay"/>
 <tile id="1180" type="overlay"/>
 <tile id="1181" type="overlay"/>
 <tile id="1182" type="overlay"><animation><frame tileid="1182" duration="260"/><frame tileid="1183" duration="260"/><frame tileid="1182" duration="260"/><frame tileid="1184" duration="260"/></animation></tile>
 <tile id="1185" type="overlay"><animation><frame tileid="1185" duration="260"/><frame tileid="1186" duration="260"/><frame tileid="1187" duration="260"/><frame tileid="1186" duration="260"/></animation></tile>
 <tile id="1188" type="overlay"/>
 <tile id="1189" type="overlay"/>
 <tile id="1190" type="overlay"/>
 <tile id="1191" type="overlay"/>
 <tile id="1192" type="overlay"/>
 <tile id="1193" type="overlay"/>
</tileset>
