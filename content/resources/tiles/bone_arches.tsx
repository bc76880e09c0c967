<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="bone_arches" tilewidth="24" tileheight="24" tilecount="2698" columns="38">
 <image source="bone_arches.png" width="912" height="1704"/>
 <tile id="1825"><animation><frame tileid="1824" duration="260"/><frame tileid="1825" duration="260"/><frame tileid="1826" duration="260"/><frame tileid="1827" duration="260"/></animation></tile>
 <tile id="1828"><animation><frame tileid="1824" duration="260"/><frame tileid="1828" duration="260"/><frame tileid="1829" duration="260"/><frame tileid="1830" duration="260"/></animation></tile>
 <tile id="1831"><animation><frame tileid="1824" duration="260"/><frame tileid="1831" duration="260"/><frame tileid="1832" duration="260"/><frame tileid="1833" duration="260"/></animation></tile>
 <tile id="1834"><animation><frame tileid="1824" duration="260"/><frame tileid="1834" duration="260"/><frame tileid="1835" duration="260"/><frame tileid="1836" duration="260"/></animation></tile>
 <tile id="1837"><animation><frame tileid="1824" duration="260"/><frame tileid="1837" duration="260"/><frame tileid="1838" duration="260"/><frame tileid="1839" duration="260"/></animation></tile>
 <tile id="1840"><animation><frame tileid="1824" duration="260"/><frame tileid="1840" duration="260"/><frame tileid="1841" duration="260"/><frame tileid="1842" duration="260"/></animation></tile>
 <tile id="1843"><animation><frame tileid="1824" duration="260"/><frame tileid="1843" duration="260"/><frame tileid="1844" duration="260"/><frame tileid="1845" duration="260"/></animation></tile>
 <tile id="1846"><animation><frame tileid="1824" duration="260"/><frame tileid="1846" duration="260"/><frame tileid="1847" duration="260"/><frame tileid="1848" duration="260"/></animation></tile>
 <tile id="1849"><animation><frame tileid="1824" duration="260"/><frame tileid="1849" duration="260"/><frame tileid="1850" duration="260"/><frame tileid="1851" duration="260"/></animation></tile>
 <tile id="1852"><animation><frame tileid="1824" duration="260"/><frame tileid="1852" duration="260"/><frame tileid="1853" duration="260"/><frame tileid="1854" duration="260"/></animation></tile>
 <tile id="1855"><animation><frame tileid="1824" duration="260"/><frame tileid="1855" duration="260"/><frame tileid="1856" duration="260"/><frame tileid="1857" duration="260"/></animation></tile>
 <tile id="1858"><animation><frame tileid="1824" duration="260"/><frame tileid="1858" duration="260"/><frame tileid="1859" duration="260"/><frame tileid="1860" duration="260"/></animation></tile>
 <tile id="1861"><animation><frame tileid="1824" duration="260"/><frame tileid="1861" duration="260"/><frame tileid="1862" duration="260"/><frame tileid="1863" duration="260"/></animation></tile>
 <tile id="1864"><animation><frame tileid="1824" duration="260"/><frame tileid="1864" duration="260"/><frame tileid="1865" duration="260"/><frame tileid="1866" duration="260"/></animation></tile>
 <tile id="1867"><animation><frame tileid="1824" duration="260"/><frame tileid="1867" duration="260"/><frame tileid="1868" duration="260"/><frame tileid="1869" duration="260"/></animation></tile>
 <tile id="1870"><animation><frame tileid="1824" duration="260"/><frame tileid="1870" duration="260"/><frame tileid="1871" duration="260"/><frame tileid="1872" duration="260"/></animation></tile>
 <tile id="1873"><animation><frame tileid="1824" duration="260"/><frame tileid="1873" duration="260"/><frame tileid="1874" duration="260"/><frame tileid="1875" duration="260"/></animation></tile>
 <tile id="1876"><animation><frame tileid="1824" duration="260"/><frame tileid="1876" duration="260"/><frame tileid="1877" duration="260"/><frame tileid="1878" duration="260"/></animation></tile>
 <tile id="1879"><animation><frame tileid="1824" duration="260"/><frame tileid="1879" duration="260"/><frame tileid="1880" duration="260"/><frame tileid="1881" duration="260"/></animation></tile>
 <tile id="1882"><animation><frame tileid="1824" duration="260"/><frame tileid="1882" duration="260"/><frame tileid="1883" duration="260"/><frame tileid="1884" duration="260"/></animation></tile>
 <tile id="1885"><animation><frame tileid="1824" duration="260"/><frame tileid="1885" duration="260"/><frame tileid="1886" duration="260"/><frame tileid="1887" duration="260"/></animation></tile>
 <tile id="1888"><animation><frame tileid="1824" duration="260"/><frame tileid="1888" duration="260"/><frame tileid="1889" duration="260"/><frame tileid="1890" duration="260"/></animation></tile>
 <tile id="1891"><animation><frame tileid="1824" duration="260"/><frame tileid="1891" duration="260"/><frame tileid="1892" duration="260"/><frame tileid="1893" duration="260"/></animation></tile>
 <tile id="1894"><animation><frame tileid="1824" duration="260"/><frame tileid="1894" duration="260"/><frame tileid="1895" duration="260"/><frame tileid="1896" duration="260"/></animation></tile>
 <tile id="1897"><animation><frame tileid="1824" duration="260"/><frame tileid="1897" duration="260"/><frame tileid="1898" duration="260"/><frame tileid="1899" duration="260"/></animation></tile>
 <tile id="1900"><animation><frame tileid="1824" duration="260"/><frame tileid="1900" duration="260"/><frame tileid="1901" duration="260"/><frame tileid="1902" duration="260"/></animation></tile>
 <tile id="1903"><animation><frame tileid="1824" duration="260"/><frame tileid="1903" duration="260"/><frame tileid="1904" duration="260"/><frame tileid="1905" duration="260"/></animation></tile>
 <tile id="1906"><animation><frame tileid="1824" duration="260"/><frame tileid="1906" duration="260"/><frame tileid="1907" duration="260"/><frame tileid="1908" duration="260"/></animation></tile>
 <tile id="1909"><animation><frame tileid="1824" duration="260"/><frame tileid="1909" duration="260"/><frame tileid="1910" duration="260"/><frame tileid="1911" duration="260"/></animation></tile>
 <tile id="1912"><animation><frame tileid="1824" duration="260"/><frame tileid="1912" duration="260"/><frame tileid="1913" duration="260"/><frame tileid="1914" duration="260"/></animation></tile>
 <tile id="1915"><animation><frame tileid="1824" duration="260"/><frame tileid="1915" duration="260"/><frame tileid="1916" duration="260"/><frame tileid="1917" duration="260"/></animation></tile>
 <tile id="1918"><animation><frame tileid="1824" duration="260"/><frame tileid="1918" duration="260"/><frame tileid="1919" duration="260"/><frame tileid="1920" duration="260"/></animation></tile>
 <tile id="1921"><animation><frame tileid="1824" duration="260"/><frame tileid="1921" duration="260"/><frame tileid="1922" duration="260"/><frame tileid="1923" duration="260"/></animation></tile>
 <tile id="1924"><animation><frame tileid="1824" duration="260"/><frame tileid="1924" duration="260"/><frame tileid="1925" duration="260"/><frame tileid="1926" duration="260"/></animation></tile>
 <tile id="1927"><animation><frame tileid="1824" duration="260"/><frame tileid="1927" duration="260"/><frame tileid="1928" duration="260"/><frame tileid="1929" duration="260"/></animation></tile>
 <tile id="1930"><animation><frame tileid="1824" duration="260"/><frame tileid="1930" duration="260"/><frame tileid="1931" duration="260"/><frame tileid="1932" duration="260"/></animation></tile>
 <tile id="1933"><animation><frame tileid="1824" duration="260"/><frame tileid="1933" duration="260"/><frame tileid="1934" duration="260"/><frame tileid="1935" duration="260"/></animation></tile>
 <tile id="1936"><animation><frame tileid="1824" duration="260"/><frame tileid="1936" duration="260"/><frame tileid="1937" duration="260"/><frame tileid="1938" duration="260"/></animation></tile>
 <tile id="1939"><animation><frame tileid="1824" duration="260"/><frame tileid="1939" duration="260"/><frame tileid="1940" duration="260"/><frame tileid="1941" duration="260"/></animation></tile>
 <tile id="1942"><animation><frame tileid="1824" duration="260"/><frame tileid="1942" duration="260"/><frame tileid="1943" duration="260"/><frame tileid="1944" duration="260"/></animation></tile>
 <tile id="1945"><animation><frame tileid="1824" duration="260"/><frame tileid="1945" duration="260"/><frame tileid="1946" duration="260"/><frame tileid="1947" duration="260"/></animation></tile>
 <tile id="1948"><animation><frame tileid="1824" duration="260"/><frame tileid="1948" duration="260"/><frame tileid="1949" duration="260"/><frame tileid="1950" duration="260"/></animation></tile>
 <tile id="1951"><animation><frame tileid="1824" duration="260"/><frame tileid="1951" duration="260"/><frame tileid="1952" duration="260"/><frame tileid="1953" duration="260"/></animation></tile>
 <tile id="1954"><animation><frame tileid="1824" duration="260"/><frame tileid="1954" duration="260"/><frame tileid="1955" duration="260"/><frame tileid="1956" duration="260"/></animation></tile>
 <tile id="1957"><animation><frame tileid="1824" duration="260"/><frame tileid="1957" duration="260"/><frame tileid="1958" duration="260"/><frame tileid="1959" duration="260"/></animation></tile>
 <tile id="1960"><animation><frame tileid="1824" duration="260"/><frame tileid="1960" duration="260"/><frame tileid="1961" duration="260"/><frame tileid="1962" duration="260"/></animation></tile>
 <tile id="1963"><animation><frame tileid="1824" duration="260"/><frame tileid="1963" duration="260"/><frame tileid="1964" duration="260"/><frame tileid="1965" duration="260"/></animation></tile>
 <tile id="1966"><animation><frame tileid="1824" duration="260"/><frame tileid="1966" duration="260"/><frame tileid="1967" duration="260"/><frame tileid="1968" duration="260"/></animation></tile>
 <tile id="1969"><animation><frame tileid="1824" duration="260"/><frame tileid="1969" duration="260"/><frame tileid="1970" duration="260"/><frame tileid="1971" duration="260"/></animation></tile>
 <tile id="1972"><animation><frame tileid="1824" duration="260"/><frame tileid="1972" duration="260"/><frame tileid="1973" duration="260"/><frame tileid="1974" duration="260"/></animation></tile>
 <tile id="1975"><animation><frame tileid="1824" duration="260"/><frame tileid="1975" duration="260"/><frame tileid="1976" duration="260"/><frame tileid="1977" duration="260"/></animation></tile>
 <tile id="1978"><animation><frame tileid="1824" duration="260"/><frame tileid="1978" duration="260"/><frame tileid="1979" duration="260"/><frame tileid="1980" duration="260"/></animation></tile>
 <tile id="1981"><animation><frame tileid="1824" duration="260"/><frame tileid="1981" duration="260"/><frame tileid="1982" duration="260"/><frame tileid="1983" duration="260"/></animation></tile>
 <tile id="1984"><animation><frame tileid="1824" duration="260"/><frame tileid="1984" duration="260"/><frame tileid="1985" duration="260"/><frame tileid="1986" duration="260"/></animation></tile>
 <tile id="1987"><animation><frame tileid="1824" duration="260"/><frame tileid="1987" duration="260"/><frame tileid="1988" duration="260"/><frame tileid="1989" duration="260"/></animation></tile>
 <tile id="1990"><animation><frame tileid="1824" duration="260"/><frame tileid="1990" duration="260"/><frame tileid="1991" duration="260"/><frame tileid="1992" duration="260"/></animation></tile>
 <tile id="1993"><animation><frame tileid="1824" duration="260"/><frame tileid="1993" duration="260"/><frame tileid="1994" duration="260"/><frame tileid="1995" duration="260"/></animation></tile>
 <tile id="1996"><animation><frame tileid="1824" duration="260"/><frame tileid="1996" duration="260"/><frame tileid="1997" duration="260"/><frame tileid="1998" duration="260"/></animation></tile>
 <tile id="1999"><animation><frame tileid="1824" duration="260"/><frame tileid="1999" duration="260"/><frame tileid="2000" duration="260"/><frame tileid="2001" duration="260"/></animation></tile>
 <tile id="2002"><animation><frame tileid="1824" duration="260"/><frame tileid="2002" duration="260"/><frame tileid="2003" duration="260"/><frame tileid="2004" duration="260"/></animation></tile>
 <tile id="2005"><animation><frame tileid="1824" duration="260"/><frame tileid="2005" duration="260"/><frame tileid="2006" duration="260"/><frame tileid="2007" duration="260"/></animation></tile>
 <tile id="2008"><animation><frame tileid="1824" duration="260"/><frame tileid="2008" duration="260"/><frame tileid="2009" duration="260"/><frame tileid="2010" duration="260"/></animation></tile>
 <tile id="2011"><animation><frame tileid="1824" duration="260"/><frame tileid="2011" duration="260"/><frame tileid="2012" duration="260"/><frame tileid="2011" duration="260"/></animation></tile>
 <tile id="2013"><animation><frame tileid="1824" duration="260"/><frame tileid="2013" duration="260"/><frame tileid="2014" duration="260"/><frame tileid="2013" duration="260"/></animation></tile>
 <tile id="2015"><animation><frame tileid="1824" duration="260"/><frame tileid="2015" duration="260"/><frame tileid="2016" duration="260"/><frame tileid="2017" duration="260"/></animation></tile>
 <tile id="2018"><animation><frame tileid="1824" duration="260"/><frame tileid="2018" duration="260"/><frame tileid="2019" duration="260"/><frame tileid="2020" duration="260"/></animation></tile>
 <tile id="2021"><animation><frame tileid="1824" duration="260"/><frame tileid="2021" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2022" duration="260"/></animation></tile>
 <tile id="2023"><animation><frame tileid="1824" duration="260"/><frame tileid="2023" duration="260"/><frame tileid="2024" duration="260"/><frame tileid="2025" duration="260"/></animation></tile>
 <tile id="2026"><animation><frame tileid="1824" duration="260"/><frame tileid="2026" duration="260"/><frame tileid="2027" duration="260"/><frame tileid="2028" duration="260"/></animation></tile>
 <tile id="2029"><animation><frame tileid="1824" duration="260"/><frame tileid="2029" duration="260"/><frame tileid="2030" duration="260"/><frame tileid="2031" duration="260"/></animation></tile>
 <tile id="2032"><animation><frame tileid="1824" duration="260"/><frame tileid="2032" duration="260"/><frame tileid="2033" duration="260"/><frame tileid="2034" duration="260"/></animation></tile>
 <tile id="2035"><animation><frame tileid="1824" duration="260"/><frame tileid="2035" duration="260"/><frame tileid="2036" duration="260"/><frame tileid="2037" duration="260"/></animation></tile>
 <tile id="2038"><animation><frame tileid="1824" duration="260"/><frame tileid="2038" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2039" duration="260"/></animation></tile>
 <tile id="2040"><animation><frame tileid="1824" duration="260"/><frame tileid="2040" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2041" duration="260"/></animation></tile>
 <tile id="2042"><animation><frame tileid="1824" duration="260"/><frame tileid="2042" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2043" duration="260"/></animation></tile>
 <tile id="2044"><animation><frame tileid="1824" duration="260"/><frame tileid="2044" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2045" duration="260"/></animation></tile>
 <tile id="2046"><animation><frame tileid="1824" duration="260"/><frame tileid="2046" duration="260"/><frame tileid="2047" duration="260"/><frame tileid="2048" duration="260"/></animation></tile>
 <tile id="2049"><animation><frame tileid="1824" duration="260"/><frame tileid="2049" duration="260"/><frame tileid="2050" duration="260"/><frame tileid="2051" duration="260"/></animation></tile>
 <tile id="2052"><animation><frame tileid="1824" duration="260"/><frame tileid="2052" duration="260"/><frame tileid="2053" duration="260"/><frame tileid="2054" duration="260"/></animation></tile>
 <tile id="2055"><animation><frame tileid="1824" duration="260"/><frame tileid="2055" duration="260"/><frame tileid="2056" duration="260"/><frame tileid="2057" duration="260"/></animation></tile>
 <tile id="2058"><animation><frame tileid="1824" duration="260"/><frame tileid="2058" duration="260"/><frame tileid="2059" duration="260"/><frame tileid="2060" duration="260"/></animation></tile>
 <tile id="2061"><animation><frame tileid="1824" duration="260"/><frame tileid="2061" duration="260"/><frame tileid="2062" duration="260"/><frame tileid="2063" duration="260"/></animation></tile>
 <tile id="2064"><animation><frame tileid="1824" duration="260"/><frame tileid="2064" duration="260"/><frame tileid="2065" duration="260"/><frame tileid="2066" duration="260"/></animation></tile>
 <tile id="2067"><animation><frame tileid="1824" duration="260"/><frame tileid="2067" duration="260"/><frame tileid="2068" duration="260"/><frame tileid="2069" duration="260"/></animation></tile>
 <tile id="2070"><animation><frame tileid="1824" duration="260"/><frame tileid="2070" duration="260"/><frame tileid="2071" duration="260"/><frame tileid="2072" duration="260"/></animation></tile>
 <tile id="2073"><animation><frame tileid="1824" duration="260"/><frame tileid="2073" duration="260"/><frame tileid="2074" duration="260"/><frame tileid="2075" duration="260"/></animation></tile>
 <tile id="2076"><animation><frame tileid="1824" duration="260"/><frame tileid="2076" duration="260"/><frame tileid="2077" duration="260"/><frame tileid="2078" duration="260"/></animation></tile>
 <tile id="2079"><animation><frame tileid="1824" duration="260"/><frame tileid="2079" duration="260"/><frame tileid="2080" duration="260"/><frame tileid="2081" duration="260"/></animation></tile>
 <tile id="2082"><animation><frame tileid="1824" duration="260"/><frame tileid="2082" duration="260"/><frame tileid="2083" duration="260"/><frame tileid="2084" duration="260"/></animation></tile>
 <tile id="2085"><animation><frame tileid="1824" duration="260"/><frame tileid="2085" duration="260"/><frame tileid="2086" duration="260"/><frame tileid="2087" duration="260"/></animation></tile>
 <tile id="2088"><animation><frame tileid="1824" duration="260"/><frame tileid="2088" duration="260"/><frame tileid="2089" duration="260"/><frame tileid="2090" duration="260"/></animation></tile>
 <tile id="2091"><animation><frame tileid="1824" duration="260"/><frame tileid="2091" duration="260"/><frame tileid="2092" duration="260"/><frame tileid="2093" duration="260"/></animation></tile>
 <tile id="2094"><animation><frame tileid="1824" duration="260"/><frame tileid="2094" duration="260"/><frame tileid="2095" duration="260"/><frame tileid="2096" duration="260"/></animation></tile>
 <tile id="2097"><animation><frame tileid="1824" duration="260"/><frame tileid="2097" duration="260"/><frame tileid="2098" duration="260"/><frame tileid="2099" duration="260"/></animation></tile>
 <tile id="2100"><animation><frame tileid="1824" duration="260"/><frame tileid="2100" duration="260"/><frame tileid="2101" duration="260"/><frame tileid="2102" duration="260"/></animation></tile>
 <tile id="2103"><animation><frame tileid="1824" duration="260"/><frame tileid="2103" duration="260"/><frame tileid="2104" duration="260"/><frame tileid="2105" duration="260"/></animation></tile>
 <tile id="2106"><animation><frame tileid="1824" duration="260"/><frame tileid="2106" duration="260"/><frame tileid="2107" duration="260"/><frame tileid="2108" duration="260"/></animation></tile>
 <tile id="2109"><animation><frame tileid="1824" duration="260"/><frame tileid="2109" duration="260"/><frame tileid="2110" duration="260"/><frame tileid="2111" duration="260"/></animation></tile>
 <tile id="2112"><animation><frame tileid="1824" duration="260"/><frame tileid="2112" duration="260"/><frame tileid="2113" duration="260"/><frame tileid="2114" duration="260"/></animation></tile>
 <tile id="2115"><animation><frame tileid="1824" duration="260"/><frame tileid="2115" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2116" duration="260"/></animation></tile>
 <tile id="2117"><animation><frame tileid="1824" duration="260"/><frame tileid="2117" duration="260"/><frame tileid="2118" duration="260"/><frame tileid="2119" duration="260"/></animation></tile>
 <tile id="2120"><animation><frame tileid="1824" duration="260"/><frame tileid="2120" duration="260"/><frame tileid="2121" duration="260"/><frame tileid="2122" duration="260"/></animation></tile>
 <tile id="2123"><animation><frame tileid="1824" duration="260"/><frame tileid="2123" duration="260"/><frame tileid="2124" duration="260"/><frame tileid="2125" duration="260"/></animation></tile>
 <tile id="2126"><animation><frame tileid="1824" duration="260"/><frame tileid="2126" duration="260"/><frame tileid="2127" duration="260"/><frame tileid="2128" duration="260"/></animation></tile>
 <tile id="2129"><animation><frame tileid="1824" duration="260"/><frame tileid="2129" duration="260"/><frame tileid="2130" duration="260"/><frame tileid="2131" duration="260"/></animation></tile>
 <tile id="2132"><animation><frame tileid="1824" duration="260"/><frame tileid="2132" duration="260"/><frame tileid="2133" duration="260"/><frame tileid="2134" duration="260"/></animation></tile>
 <tile id="2135"><animation><frame tileid="1824" duration="260"/><frame tileid="2135" duration="260"/><frame tileid="2136" duration="260"/><frame tileid="2135" duration="260"/></animation></tile>
 <tile id="2137"><animation><frame tileid="1824" duration="260"/><frame tileid="2137" duration="260"/><frame tileid="2138" duration="260"/><frame tileid="2137" duration="260"/></animation></tile>
 <tile id="2139"><animation><frame tileid="1824" duration="260"/><frame tileid="2139" duration="260"/><frame tileid="2140" duration="260"/><frame tileid="2141" duration="260"/></animation></tile>
 <tile id="2142"><animation><frame tileid="1824" duration="260"/><frame tileid="2142" duration="260"/><frame tileid="2143" duration="260"/><frame tileid="2144" duration="260"/></animation></tile>
 <tile id="2145"><animation><frame tileid="1824" duration="260"/><frame tileid="2145" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2146" duration="260"/></animation></tile>
 <tile id="2147"><animation><frame tileid="1824" duration="260"/><frame tileid="2147" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2148" duration="260"/></animation></tile>
 <tile id="2149"><animation><frame tileid="1824" duration="260"/><frame tileid="2149" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2150" duration="260"/></animation></tile>
 <tile id="2151"><animation><frame tileid="1824" duration="260"/><frame tileid="2151" duration="260"/><frame tileid="2152" duration="260"/><frame tileid="2153" duration="260"/></animation></tile>
 <tile id="2154"><animation><frame tileid="1824" duration="260"/><frame tileid="2154" duration="260"/><frame tileid="2155" duration="260"/><frame tileid="2156" duration="260"/></animation></tile>
 <tile id="2157"><animation><frame tileid="1824" duration="260"/><frame tileid="2157" duration="260"/><frame tileid="2158" duration="260"/><frame tileid="2159" duration="260"/></animation></tile>
 <tile id="2160"><animation><frame tileid="1824" duration="260"/><frame tileid="2160" duration="260"/><frame tileid="2161" duration="260"/><frame tileid="2162" duration="260"/></animation></tile>
 <tile id="2163"><animation><frame tileid="1824" duration="260"/><frame tileid="2163" duration="260"/><frame tileid="2164" duration="260"/><frame tileid="2165" duration="260"/></animation></tile>
 <tile id="2166"><animation><frame tileid="1824" duration="260"/><frame tileid="2166" duration="260"/><frame tileid="2167" duration="260"/><frame tileid="2168" duration="260"/></animation></tile>
 <tile id="2169"><animation><frame tileid="1824" duration="260"/><frame tileid="2169" duration="260"/><frame tileid="2170" duration="260"/><frame tileid="2171" duration="260"/></animation></tile>
 <tile id="2172"><animation><frame tileid="1824" duration="260"/><frame tileid="2172" duration="260"/><frame tileid="2173" duration="260"/><frame tileid="2174" duration="260"/></animation></tile>
 <tile id="2175"><animation><frame tileid="1824" duration="260"/><frame tileid="2175" duration="260"/><frame tileid="2176" duration="260"/><frame tileid="2177" duration="260"/></animation></tile>
 <tile id="2178"><animation><frame tileid="1824" duration="260"/><frame tileid="2178" duration="260"/><frame tileid="2179" duration="260"/><frame tileid="2180" duration="260"/></animation></tile>
 <tile id="2181"><animation><frame tileid="1824" duration="260"/><frame tileid="2181" duration="260"/><frame tileid="2182" duration="260"/><frame tileid="2183" duration="260"/></animation></tile>
 <tile id="2184"><animation><frame tileid="1824" duration="260"/><frame tileid="2184" duration="260"/><frame tileid="2185" duration="260"/><frame tileid="2186" duration="260"/></animation></tile>
 <tile id="2187"><animation><frame tileid="1824" duration="260"/><frame tileid="2187" duration="260"/><frame tileid="2188" duration="260"/><frame tileid="2189" duration="260"/></animation></tile>
 <tile id="2190"><animation><frame tileid="1824" duration="260"/><frame tileid="2190" duration="260"/><frame tileid="2191" duration="260"/><frame tileid="2192" duration="260"/></animation></tile>
 <tile id="2193"><animation><frame tileid="1824" duration="260"/><frame tileid="2193" duration="260"/><frame tileid="2194" duration="260"/><frame tileid="2195" duration="260"/></animation></tile>
 <tile id="2196"><animation><frame tileid="1824" duration="260"/><frame tileid="2196" duration="260"/><frame tileid="2197" duration="260"/><frame tileid="2198" duration="260"/></animation></tile>
 <tile id="2199"><animation><frame tileid="1824" duration="260"/><frame tileid="2199" duration="260"/><frame tileid="2200" duration="260"/><frame tileid="2201" duration="260"/></animation></tile>
 <tile id="2202"><animation><frame tileid="1824" duration="260"/><frame tileid="2202" duration="260"/><frame tileid="2203" duration="260"/><frame tileid="2204" duration="260"/></animation></tile>
 <tile id="2205"><animation><frame tileid="1824" duration="260"/><frame tileid="2205" duration="260"/><frame tileid="2206" duration="260"/><frame tileid="2207" duration="260"/></animation></tile>
 <tile id="2208"><animation><frame tileid="1824" duration="260"/><frame tileid="2208" duration="260"/><frame tileid="2209" duration="260"/><frame tileid="2210" duration="260"/></animation></tile>
 <tile id="2211"><animation><frame tileid="1824" duration="260"/><frame tileid="2211" duration="260"/><frame tileid="2212" duration="260"/><frame tileid="2213" duration="260"/></animation></tile>
 <tile id="2214"><animation><frame tileid="1824" duration="260"/><frame tileid="2214" duration="260"/><frame tileid="2215" duration="260"/><frame tileid="2216" duration="260"/></animation></tile>
 <tile id="2217"><animation><frame tileid="1824" duration="260"/><frame tileid="2217" duration="260"/><frame tileid="2218" duration="260"/><frame tileid="2219" duration="260"/></animation></tile>
 <tile id="2220"><animation><frame tileid="1824" duration="260"/><frame tileid="2220" duration="260"/><frame tileid="2221" duration="260"/><frame tileid="2222" duration="260"/></animation></tile>
 <tile id="2223"><animation><frame tileid="1824" duration="260"/><frame tileid="2223" duration="260"/><frame tileid="2224" duration="260"/><frame tileid="2225" duration="260"/></animation></tile>
 <tile id="2226"><animation><frame tileid="1824" duration="260"/><frame tileid="2226" duration="260"/><frame tileid="2227" duration="260"/><frame tileid="2228" duration="260"/></animation></tile>
 <tile id="2229"><animation><frame tileid="1824" duration="260"/><frame tileid="2229" duration="260"/><frame tileid="2230" duration="260"/><frame tileid="2231" duration="260"/></animation></tile>
 <tile id="2232"><animation><frame tileid="1824" duration="260"/><frame tileid="2232" duration="260"/><frame tileid="2233" duration="260"/><frame tileid="2234" duration="260"/></animation></tile>
 <tile id="2235"><animation><frame tileid="1824" duration="260"/><frame tileid="2235" duration="260"/><frame tileid="2236" duration="260"/><frame tileid="2237" duration="260"/></animation></tile>
 <tile id="2238"><animation><frame tileid="1824" duration="260"/><frame tileid="2238" duration="260"/><frame tileid="2239" duration="260"/><frame tileid="2240" duration="260"/></animation></tile>
 <tile id="2241"><animation><frame tileid="1824" duration="260"/><frame tileid="2241" duration="260"/><frame tileid="2242" duration="260"/><frame tileid="2243" duration="260"/></animation></tile>
 <tile id="2244"><animation><frame tileid="1824" duration="260"/><frame tileid="2244" duration="260"/><frame tileid="2245" duration="260"/><frame tileid="2246" duration="260"/></animation></tile>
 <tile id="2247"><animation><frame tileid="1824" duration="260"/><frame tileid="2247" duration="260"/><frame tileid="2248" duration="260"/><frame tileid="2249" duration="260"/></animation></tile>
 <tile id="2250"><animation><frame tileid="1824" duration="260"/><frame tileid="2250" duration="260"/><frame tileid="2251" duration="260"/><frame tileid="2252" duration="260"/></animation></tile>
 <tile id="2253"><animation><frame tileid="1824" duration="260"/><frame tileid="2253" duration="260"/><frame tileid="2254" duration="260"/><frame tileid="2255" duration="260"/></animation></tile>
 <tile id="2256"><animation><frame tileid="1824" duration="260"/><frame tileid="2256" duration="260"/><frame tileid="2257" duration="260"/><frame tileid="2258" duration="260"/></animation></tile>
 <tile id="2259"><animation><frame tileid="1824" duration="260"/><frame tileid="2259" duration="260"/><frame tileid="2260" duration="260"/><frame tileid="2261" duration="260"/></animation></tile>
 <tile id="2262"><animation><frame tileid="1824" duration="260"/><frame tileid="2262" duration="260"/><frame tileid="2263" duration="260"/><frame tileid="2264" duration="260"/></animation></tile>
 <tile id="2265"><animation><frame tileid="1824" duration="260"/><frame tileid="2265" duration="260"/><frame tileid="2266" duration="260"/><frame tileid="2267" duration="260"/></animation></tile>
 <tile id="2268"><animation><frame tileid="1824" duration="260"/><frame tileid="2268" duration="260"/><frame tileid="2269" duration="260"/><frame tileid="2270" duration="260"/></animation></tile>
 <tile id="2271"><animation><frame tileid="1824" duration="260"/><frame tileid="2271" duration="260"/><frame tileid="2272" duration="260"/><frame tileid="2273" duration="260"/></animation></tile>
 <tile id="2274"><animation><frame tileid="1824" duration="260"/><frame tileid="2274" duration="260"/><frame tileid="2275" duration="260"/><frame tileid="2276" duration="260"/></animation></tile>
 <tile id="2277"><animation><frame tileid="1824" duration="260"/><frame tileid="2277" duration="260"/><frame tileid="2278" duration="260"/><frame tileid="2277" duration="260"/></animation></tile>
 <tile id="2279"><animation><frame tileid="1824" duration="260"/><frame tileid="2279" duration="260"/><frame tileid="2280" duration="260"/><frame tileid="2281" duration="260"/></animation></tile>
 <tile id="2282"><animation><frame tileid="1824" duration="260"/><frame tileid="2282" duration="260"/><frame tileid="2283" duration="260"/><frame tileid="2284" duration="260"/></animation></tile>
 <tile id="2285"><animation><frame tileid="1824" duration="260"/><frame tileid="2285" duration="260"/><frame tileid="2286" duration="260"/><frame tileid="2287" duration="260"/></animation></tile>
 <tile id="2288"><animation><frame tileid="1824" duration="260"/><frame tileid="2288" duration="260"/><frame tileid="2289" duration="260"/><frame tileid="2290" duration="260"/></animation></tile>
 <tile id="2291"><animation><frame tileid="1824" duration="260"/><frame tileid="2291" duration="260"/><frame tileid="2292" duration="260"/><frame tileid="2293" duration="260"/></animation></tile>
 <tile id="2294"><animation><frame tileid="1824" duration="260"/><frame tileid="2294" duration="260"/><frame tileid="2295" duration="260"/><frame tileid="2296" duration="260"/></animation></tile>
 <tile id="2297"><animation><frame tileid="1824" duration="260"/><frame tileid="2297" duration="260"/><frame tileid="2298" duration="260"/><frame tileid="2299" duration="260"/></animation></tile>
 <tile id="2300"><animation><frame tileid="1824" duration="260"/><frame tileid="2300" duration="260"/><frame tileid="2301" duration="260"/><frame tileid="2302" duration="260"/></animation></tile>
 <tile id="2303"><animation><frame tileid="1824" duration="260"/><frame tileid="2303" duration="260"/><frame tileid="2304" duration="260"/><frame tileid="2305" duration="260"/></animation></tile>
 <tile id="2306"><animation><frame tileid="1824" duration="260"/><frame tileid="2306" duration="260"/><frame tileid="2307" duration="260"/><frame tileid="2308" duration="260"/></animation></tile>
 <tile id="2309"><animation><frame tileid="1824" duration="260"/><frame tileid="2309" duration="260"/><frame tileid="2310" duration="260"/><frame tileid="2311" duration="260"/></animation></tile>
 <tile id="2312"><animation><frame tileid="1824" duration="260"/><frame tileid="2312" duration="260"/><frame tileid="2313" duration="260"/><frame tileid="2314" duration="260"/></animation></tile>
 <tile id="2315"><animation><frame tileid="1824" duration="260"/><frame tileid="2315" duration="260"/><frame tileid="2316" duration="260"/><frame tileid="2317" duration="260"/></animation></tile>
 <tile id="2318"><animation><frame tileid="1824" duration="260"/><frame tileid="2318" duration="260"/><frame tileid="2319" duration="260"/><frame tileid="2318" duration="260"/></animation></tile>
 <tile id="2320"><animation><frame tileid="1824" duration="260"/><frame tileid="2320" duration="260"/><frame tileid="2321" duration="260"/><frame tileid="2322" duration="260"/></animation></tile>
 <tile id="2323"><animation><frame tileid="1824" duration="260"/><frame tileid="2323" duration="260"/><frame tileid="2324" duration="260"/><frame tileid="2325" duration="260"/></animation></tile>
 <tile id="2326"><animation><frame tileid="1824" duration="260"/><frame tileid="2326" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2327" duration="260"/></animation></tile>
 <tile id="2328"><animation><frame tileid="1824" duration="260"/><frame tileid="2328" duration="260"/><frame tileid="2329" duration="260"/><frame tileid="2330" duration="260"/></animation></tile>
 <tile id="2331"><animation><frame tileid="1824" duration="260"/><frame tileid="2331" duration="260"/><frame tileid="2332" duration="260"/><frame tileid="2333" duration="260"/></animation></tile>
 <tile id="2334"><animation><frame tileid="1824" duration="260"/><frame tileid="2334" duration="260"/><frame tileid="2335" duration="260"/><frame tileid="2336" duration="260"/></animation></tile>
 <tile id="2337"><animation><frame tileid="1824" duration="260"/><frame tileid="2337" duration="260"/><frame tileid="2338" duration="260"/><frame tileid="2339" duration="260"/></animation></tile>
 <tile id="2340"><animation><frame tileid="1824" duration="260"/><frame tileid="2340" duration="260"/><frame tileid="2341" duration="260"/><frame tileid="2342" duration="260"/></animation></tile>
 <tile id="2343"><animation><frame tileid="1824" duration="260"/><frame tileid="2343" duration="260"/><frame tileid="2344" duration="260"/><frame tileid="2345" duration="260"/></animation></tile>
 <tile id="2346"><animation><frame tileid="1824" duration="260"/><frame tileid="2346" duration="260"/><frame tileid="2347" duration="260"/><frame tileid="2348" duration="260"/></animation></tile>
 <tile id="2349"><animation><frame tileid="1824" duration="260"/><frame tileid="2349" duration="260"/><frame tileid="2350" duration="260"/><frame tileid="2351" duration="260"/></animation></tile>
 <tile id="2352"><animation><frame tileid="1824" duration="260"/><frame tileid="2352" duration="260"/><frame tileid="2353" duration="260"/><frame tileid="2354" duration="260"/></animation></tile>
 <tile id="2355"><animation><frame tileid="1824" duration="260"/><frame tileid="2355" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2356" duration="260"/></animation></tile>
 <tile id="2357"><animation><frame tileid="1824" duration="260"/><frame tileid="2357" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2358" duration="260"/></animation></tile>
 <tile id="2359"><animation><frame tileid="1824" duration="260"/><frame tileid="2359" duration="260"/><frame tileid="2360" duration="260"/><frame tileid="2361" duration="260"/></animation></tile>
 <tile id="2362"><animation><frame tileid="1824" duration="260"/><frame tileid="2362" duration="260"/><frame tileid="2363" duration="260"/><frame tileid="2364" duration="260"/></animation></tile>
 <tile id="2365"><animation><frame tileid="1824" duration="260"/><frame tileid="2365" duration="260"/><frame tileid="2366" duration="260"/><frame tileid="2367" duration="260"/></animation></tile>
 <tile id="2368"><animation><frame tileid="1824" duration="260"/><frame tileid="2368" duration="260"/><frame tileid="2369" duration="260"/><frame tileid="2370" duration="260"/></animation></tile>
 <tile id="2371"><animation><frame tileid="1824" duration="260"/><frame tileid="2371" duration="260"/><frame tileid="2372" duration="260"/><frame tileid="2373" duration="260"/></animation></tile>
 <tile id="2374"><animation><frame tileid="1824" duration="260"/><frame tileid="2374" duration="260"/><frame tileid="2375" duration="260"/><frame tileid="2376" duration="260"/></animation></tile>
 <tile id="2377"><animation><frame tileid="1824" duration="260"/><frame tileid="2377" duration="260"/><frame tileid="2378" duration="260"/><frame tileid="2379" duration="260"/></animation></tile>
 <tile id="2380"><animation><frame tileid="1824" duration="260"/><frame tileid="2380" duration="260"/><frame tileid="2381" duration="260"/><frame tileid="2382" duration="260"/></animation></tile>
 <tile id="2383"><animation><frame tileid="1824" duration="260"/><frame tileid="2383" duration="260"/><frame tileid="2384" duration="260"/><frame tileid="2385" duration="260"/></animation></tile>
 <tile id="2386"><animation><frame tileid="1824" duration="260"/><frame tileid="2386" duration="260"/><frame tileid="2387" duration="260"/><frame tileid="2388" duration="260"/></animation></tile>
 <tile id="2389"><animation><frame tileid="1824" duration="260"/><frame tileid="2389" duration="260"/><frame tileid="2390" duration="260"/><frame tileid="2391" duration="260"/></animation></tile>
 <tile id="2392"><animation><frame tileid="1824" duration="260"/><frame tileid="2392" duration="260"/><frame tileid="2393" duration="260"/><frame tileid="2394" duration="260"/></animation></tile>
 <tile id="2395"><animation><frame tileid="1824" duration="260"/><frame tileid="2395" duration="260"/><frame tileid="2396" duration="260"/><frame tileid="2397" duration="260"/></animation></tile>
 <tile id="2398"><animation><frame tileid="1824" duration="260"/><frame tileid="2398" duration="260"/><frame tileid="2399" duration="260"/><frame tileid="2400" duration="260"/></animation></tile>
 <tile id="2401"><animation><frame tileid="1824" duration="260"/><frame tileid="2401" duration="260"/><frame tileid="2402" duration="260"/><frame tileid="2403" duration="260"/></animation></tile>
 <tile id="2404"><animation><frame tileid="1824" duration="260"/><frame tileid="2404" duration="260"/><frame tileid="2405" duration="260"/><frame tileid="2406" duration="260"/></animation></tile>
 <tile id="2407"><animation><frame tileid="1824" duration="260"/><frame tileid="2407" duration="260"/><frame tileid="2408" duration="260"/><frame tileid="2409" duration="260"/></animation></tile>
 <tile id="2410"><animation><frame tileid="1824" duration="260"/><frame tileid="2410" duration="260"/><frame tileid="2411" duration="260"/><frame tileid="2412" duration="260"/></animation></tile>
 <tile id="2413"><animation><frame tileid="1824" duration="260"/><frame tileid="2413" duration="260"/><frame tileid="2414" duration="260"/><frame tileid="2415" duration="260"/></animation></tile>
 <tile id="2416"><animation><frame tileid="1824" duration="260"/><frame tileid="2416" duration="260"/><frame tileid="2417" duration="260"/><frame tileid="2418" duration="260"/></animation></tile>
 <tile id="2419"><animation><frame tileid="1824" duration="260"/><frame tileid="2419" duration="260"/><frame tileid="2420" duration="260"/><frame tileid="2421" duration="260"/></animation></tile>
 <tile id="2422"><animation><frame tileid="1824" duration="260"/><frame tileid="2422" duration="260"/><frame tileid="2423" duration="260"/><frame tileid="2424" duration="260"/></animation></tile>
 <tile id="2425"><animation><frame tileid="1824" duration="260"/><frame tileid="2425" duration="260"/><frame tileid="2426" duration="260"/><frame tileid="2427" duration="260"/></animation></tile>
 <tile id="2428"><animation><frame tileid="1824" duration="260"/><frame tileid="2428" duration="260"/><frame tileid="2429" duration="260"/><frame tileid="2430" duration="260"/></animation></tile>
 <tile id="2431"><animation><frame tileid="1824" duration="260"/><frame tileid="2431" duration="260"/><frame tileid="2432" duration="260"/><frame tileid="2433" duration="260"/></animation></tile>
 <tile id="2434"><animation><frame tileid="1824" duration="260"/><frame tileid="2434" duration="260"/><frame tileid="2435" duration="260"/><frame tileid="2436" duration="260"/></animation></tile>
 <tile id="2437"><animation><frame tileid="1824" duration="260"/><frame tileid="2437" duration="260"/><frame tileid="2438" duration="260"/><frame tileid="2439" duration="260"/></animation></tile>
 <tile id="2440"><animation><frame tileid="1824" duration="260"/><frame tileid="2440" duration="260"/><frame tileid="2441" duration="260"/><frame tileid="2442" duration="260"/></animation></tile>
 <tile id="2443"><animation><frame tileid="1824" duration="260"/><frame tileid="2443" duration="260"/><frame tileid="2444" duration="260"/><frame tileid="2445" duration="260"/></animation></tile>
 <tile id="2446"><animation><frame tileid="1824" duration="260"/><frame tileid="2446" duration="260"/><frame tileid="2447" duration="260"/><frame tileid="2448" duration="260"/></animation></tile>
 <tile id="2449"><animation><frame tileid="1824" duration="260"/><frame tileid="2449" duration="260"/><frame tileid="2450" duration="260"/><frame tileid="2451" duration="260"/></animation></tile>
 <tile id="2452"><animation><frame tileid="1824" duration="260"/><frame tileid="2452" duration="260"/><frame tileid="2453" duration="260"/><frame tileid="2454" duration="260"/></animation></tile>
 <tile id="2455"><animation><frame tileid="1824" duration="260"/><frame tileid="2455" duration="260"/><frame tileid="2456" duration="260"/><frame tileid="2457" duration="260"/></animation></tile>
 <tile id="2458"><animation><frame tileid="1824" duration="260"/><frame tileid="2458" duration="260"/><frame tileid="2459" duration="260"/><frame tileid="2460" duration="260"/></animation></tile>
 <tile id="2461"><animation><frame tileid="1824" duration="260"/><frame tileid="2461" duration="260"/><frame tileid="2462" duration="260"/><frame tileid="2463" duration="260"/></animation></tile>
 <tile id="2464"><animation><frame tileid="1824" duration="260"/><frame tileid="2464" duration="260"/><frame tileid="2465" duration="260"/><frame tileid="2466" duration="260"/></animation></tile>
 <tile id="2467"><animation><frame tileid="1824" duration="260"/><frame tileid="2467" duration="260"/><frame tileid="2468" duration="260"/><frame tileid="2469" duration="260"/></animation></tile>
 <tile id="2470"><animation><frame tileid="1824" duration="260"/><frame tileid="2470" duration="260"/><frame tileid="2471" duration="260"/><frame tileid="2472" duration="260"/></animation></tile>
 <tile id="2473"><animation><frame tileid="1824" duration="260"/><frame tileid="2473" duration="260"/><frame tileid="2474" duration="260"/><frame tileid="2475" duration="260"/></animation></tile>
 <tile id="2476"><animation><frame tileid="1824" duration="260"/><frame tileid="2476" duration="260"/><frame tileid="2477" duration="260"/><frame tileid="2478" duration="260"/></animation></tile>
 <tile id="2479"><animation><frame tileid="1824" duration="260"/><frame tileid="2479" duration="260"/><frame tileid="2480" duration="260"/><frame tileid="2481" duration="260"/></animation></tile>
 <tile id="2482"><animation><frame tileid="1824" duration="260"/><frame tileid="2482" duration="260"/><frame tileid="2483" duration="260"/><frame tileid="2484" duration="260"/></animation></tile>
 <tile id="2485"><animation><frame tileid="1824" duration="260"/><frame tileid="2485" duration="260"/><frame tileid="2486" duration="260"/><frame tileid="2487" duration="260"/></animation></tile>
 <tile id="2488"><animation><frame tileid="1824" duration="260"/><frame tileid="2488" duration="260"/><frame tileid="2489" duration="260"/><frame tileid="2490" duration="260"/></animation></tile>
 <tile id="2491"><animation><frame tileid="1824" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2491" duration="260"/><frame tileid="1824" duration="260"/></animation></tile>
 <tile id="2492"><animation><frame tileid="1824" duration="260"/><frame tileid="2492" duration="260"/><frame tileid="2493" duration="260"/><frame tileid="2492" duration="260"/></animation></tile>
 <tile id="2494"><animation><frame tileid="1824" duration="260"/><frame tileid="2494" duration="260"/><frame tileid="2495" duration="260"/><frame tileid="2496" duration="260"/></animation></tile>
 <tile id="2497"><animation><frame tileid="1824" duration="260"/><frame tileid="2497" duration="260"/><frame tileid="2498" duration="260"/><frame tileid="2499" duration="260"/></animation></tile>
 <tile id="2500"><animation><frame tileid="1824" duration="260"/><frame tileid="2500" duration="260"/><frame tileid="2501" duration="260"/><frame tileid="2502" duration="260"/></animation></tile>
 <tile id="2503"><animation><frame tileid="1824" duration="260"/><frame tileid="2503" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="1824" duration="260"/></animation></tile>
 <tile id="2504"><animation><frame tileid="1824" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2504" duration="260"/><frame tileid="1824" duration="260"/></animation></tile>
 <tile id="2505"><animation><frame tileid="1824" duration="260"/><frame tileid="2505" duration="260"/><frame tileid="2506" duration="260"/><frame tileid="2505" duration="260"/></animation></tile>
 <tile id="2507"><animation><frame tileid="1824" duration="260"/><frame tileid="2507" duration="260"/><frame tileid="2508" duration="260"/><frame tileid="2507" duration="260"/></animation></tile>
 <tile id="2509"><animation><frame tileid="1824" duration="260"/><frame tileid="2509" duration="260"/><frame tileid="2510" duration="260"/><frame tileid="2511" duration="260"/></animation></tile>
 <tile id="2512"><animation><frame tileid="1824" duration="260"/><frame tileid="2512" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2513" duration="260"/></animation></tile>
 <tile id="2514"><animation><frame tileid="1824" duration="260"/><frame tileid="2514" duration="260"/><frame tileid="2515" duration="260"/><frame tileid="2516" duration="260"/></animation></tile>
 <tile id="2517"><animation><frame tileid="1824" duration="260"/><frame tileid="2517" duration="260"/><frame tileid="2518" duration="260"/><frame tileid="2519" duration="260"/></animation></tile>
 <tile id="2520"><animation><frame tileid="1824" duration="260"/><frame tileid="2520" duration="260"/><frame tileid="2521" duration="260"/><frame tileid="2522" duration="260"/></animation></tile>
 <tile id="2523"><animation><frame tileid="1824" duration="260"/><frame tileid="2523" duration="260"/><frame tileid="2524" duration="260"/><frame tileid="2525" duration="260"/></animation></tile>
 <tile id="2526"><animation><frame tileid="1824" duration="260"/><frame tileid="2526" duration="260"/><frame tileid="2527" duration="260"/><frame tileid="2528" duration="260"/></animation></tile>
 <tile id="2529"><animation><frame tileid="1824" duration="260"/><frame tileid="2529" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2530" duration="260"/></animation></tile>
 <tile id="2531"><animation><frame tileid="1824" duration="260"/><frame tileid="2531" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2532" duration="260"/></animation></tile>
 <tile id="2533"><animation><frame tileid="1824" duration="260"/><frame tileid="2533" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="2534" duration="260"/></animation></tile>
 <tile id="2535"><animation><frame tileid="1824" duration="260"/><frame tileid="2535" duration="260"/><frame tileid="2536" duration="260"/><frame tileid="2537" duration="260"/></animation></tile>
 <tile id="2538"><animation><frame tileid="1824" duration="260"/><frame tileid="2538" duration="260"/><frame tileid="2539" duration="260"/><frame tileid="2540" duration="260"/></animation></tile>
 <tile id="2541"><animation><frame tileid="1824" duration="260"/><frame tileid="2541" duration="260"/><frame tileid="2542" duration="260"/><frame tileid="2543" duration="260"/></animation></tile>
 <tile id="2544" type="block"/>
 <tile id="2545" type="overlay"/>
 <tile id="2546" type="overlay"/>
 <tile id="2547" type="overlay"/>
 <tile id="2548" type="overlay"><animation><frame tileid="2548" duration="260"/><frame tileid="2549" duration="260"/><frame tileid="2550" duration="260"/><frame tileid="2551" duration="260"/></animation></tile>
 <tile id="2552" type="overlay"/>
 <tile id="2553" type="overlay"/>
 <tile id="2554" type="overlay"/>
 <tile id="2555" type="overlay"/>
 <tile id="2556" type="overlay"/>
 <tile id="2557" type="overlay"/>
 <tile id="2558" type="overlay"><animation><frame tileid="2558" duration="260"/><frame tileid="2559" duration="260"/><frame tileid="2560" duration="260"/><frame tileid="2561" duration="260"/></animation></tile>
 <tile id="2562" type="overlay"/>
 <tile id="2563" type="overlay"/>
 <tile id="2564" type="overlay"/>
 <tile id="2565" type="overlay"/>
 <tile id="2566" type="overlay"/>
 <tile id="2567" type="overlay"/>
 <tile id="2568" type="overlay"/>
 <tile id="2569" type="overlay"/>
 <tile id="2570" type="overlay"/>
 <tile id="2571" type="overlay"/>
 <tile id="2572" type="overlay"/>
 <tile id="2573" type="overlay"/>
 <tile id="2574" type="overlay"/>
 <tile id="2575" type="overlay"/>
 <tile id="2576" type="overlay"/>
 <tile id="2577" type="overlay"/>
 <tile id="2578" type="overlay"/>
 <tile id="2579" type="overlay"/>
 <tile id="2580" type="overlay"/>
 <tile id="2581" type="overlay"/>
 <tile id="2582" type="overlay"/>
 <tile id="2583" type="overlay"/>
 <tile id="2584" type="overlay"/>
 <tile id="2585" type="overlay"><animation><frame tileid="2585" duration="260"/><frame tileid="2586" duration="260"/><frame tileid="2587" duration="260"/><frame tileid="2588" duration="260"/></animation></tile>
 <tile id="2589" type="overlay"><animation><frame tileid="2589" duration="260"/><frame tileid="2590" duration="260"/><frame tileid="2591" duration="260"/><frame tileid="2592" duration="260"/></animation></tile>
 <tile id="2593" type="overlay"/>
 <tile id="2594" type="overlay"/>
 <tile id="2595" type="overlay"/>
 <tile id="2596" type="overlay"/>
 <tile id="2597" type="overlay"/>
 <tile id="2598" type="overlay"/>
 <tile id="2599" type="overlay"/>
 <tile id="2600" type="overlay"/>
 <tile id="2601" type="overlay"/>
 <tile id="2602" type="overlay"/>
 <tile id="2603" type="overlay"/>
 <tile id="2604" type="overlay"/>
 <tile id="2605" type="overlay"/>
 <tile id="2606" type="overlay"/>
 <tile id="2607" type="overlay"/>
 <tile id="2608" type="overlay"/>
 <tile id="2609" type="overlay"/>
 <tile id="2610" type="overlay"/>
 <tile id="2611" type="overlay"/>
 <tile id="2612" type="overlay"/>
 <tile id="2613" type="overlay"/>
 <tile id="2614" type="overlay"/>
 <tile id="2615" type="overlay"/>
 <tile id="2616" type="overlay"/>
 <tile id="2617" type="overlay"/>
 <tile id="2618" type="overlay"/>
 <tile id="2619" type="overlay"/>
 <tile id="2620" type="overlay"/>
 <tile id="2621" type="overlay"/>
 <tile id="2622" type="overlay"/>
 <tile id="2623" type="overlay"/>
 <tile id="2624" type="overlay"/>
 <tile id="2625" type="overlay"/>
 <tile id="2626" type="overlay"/>
 <tile id="2627" type="overlay"/>
 <tile id="2628" type="overlay"/>
 <tile id="2629" type="overlay"/>
 <tile id="2630" type="overlay"/>
 <tile id="2631" type="overlay"/>
 <tile id="2632" type="overlay"/>
 <tile id="2633" type="overlay"/>
 <tile id="2634" type="overlay"/>
 <tile id="2635" type="overlay"/>
 <tile id="2636" type="overlay"/>
 <tile id="2637" type="overlay"/>
 <tile id="2638" type="overlay"/>
 <tile id="2639" type="overlay"/>
 <tile id="2640" type="overlay"/>
 <tile id="2641" type="overlay"/>
 <tile id="2642" type="overlay"/>
 <tile id="2643" type="overlay"/>
 <tile id="2644" type="overlay"/>
 <tile id="2645" type="overlay"/>
 <tile id="2646" type="overlay"/>
 <tile id="2647" type="overlay"/>
 <tile id="2648" type="overlay"/>
 <tile id="2649" type="overlay"><animation><frame tileid="2649" duration="260"/><frame tileid="2650" duration="260"/><frame tileid="2651" duration="260"/><frame tileid="2650" duration="260"/></animation></tile>
 <tile id="2652" type="overlay"><animation><frame tileid="2652" duration="260"/><frame tileid="2653" duration="260"/><frame tileid="2654" duration="260"/><frame tileid="2655" duration="260"/></animation></tile>
 <tile id="2656" type="overlay"><animation><frame tileid="2656" duration="260"/><frame tileid="2657" duration="260"/><frame tileid="2658" duration="260"/><frame tileid="2659" duration="260"/></animation></tile>
 <tile id="2660" type="overlay"><animation><frame tileid="2660" duration="260"/><frame tileid="2661" duration="260"/><frame tileid="2662" duration="260"/><frame tileid="2663" duration="260"/></animation></tile>
 <tile id="2664" type="overlay"><animation><frame tileid="2664" duration="260"/><frame tileid="2665" duration="260"/><frame tileid="2666" duration="260"/><frame tileid="2667" duration="260"/></animation></tile>
</tileset>
