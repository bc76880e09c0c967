<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="orna" tilewidth="24" tileheight="24" tilecount="2448" columns="48">
 <image source="orna.png" width="1152" height="1224"/>
 <tile id="1921"><animation><frame tileid="1920" duration="260"/><frame tileid="1921" duration="260"/><frame tileid="1922" duration="260"/><frame tileid="1923" duration="260"/></animation></tile>
 <tile id="1924"><animation><frame tileid="1920" duration="260"/><frame tileid="1924" duration="260"/><frame tileid="1925" duration="260"/><frame tileid="1926" duration="260"/></animation></tile>
 <tile id="1927"><animation><frame tileid="1920" duration="260"/><frame tileid="1927" duration="260"/><frame tileid="1928" duration="260"/><frame tileid="1929" duration="260"/></animation></tile>
 <tile id="1930"><animation><frame tileid="1920" duration="260"/><frame tileid="1930" duration="260"/><frame tileid="1931" duration="260"/><frame tileid="1932" duration="260"/></animation></tile>
 <tile id="1933"><animation><frame tileid="1920" duration="260"/><frame tileid="1933" duration="260"/><frame tileid="1934" duration="260"/><frame tileid="1935" duration="260"/></animation></tile>
 <tile id="1936"><animation><frame tileid="1920" duration="260"/><frame tileid="1936" duration="260"/><frame tileid="1937" duration="260"/><frame tileid="1937" duration="260"/></animation></tile>
 <tile id="1938"><animation><frame tileid="1920" duration="260"/><frame tileid="1938" duration="260"/><frame tileid="1939" duration="260"/><frame tileid="1940" duration="260"/></animation></tile>
 <tile id="1941"><animation><frame tileid="1920" duration="260"/><frame tileid="1941" duration="260"/><frame tileid="1942" duration="260"/><frame tileid="1920" duration="260"/></animation></tile>
 <tile id="1943"><animation><frame tileid="1920" duration="260"/><frame tileid="1920" duration="260"/><frame tileid="1943" duration="260"/><frame tileid="1920" duration="260"/></animation></tile>
 <tile id="1944"><animation><frame tileid="1920" duration="260"/><frame tileid="1944" duration="260"/><frame tileid="1945" duration="260"/><frame tileid="1946" duration="260"/></animation></tile>
 <tile id="1947"><animation><frame tileid="1920" duration="260"/><frame tileid="1947" duration="260"/><frame tileid="1948" duration="260"/><frame tileid="1920" duration="260"/></animation></tile>
 <tile id="1949"><animation><frame tileid="1920" duration="260"/><frame tileid="1949" duration="260"/><frame tileid="1950" duration="260"/><frame tileid="1951" duration="260"/></animation></tile>
 <tile id="1952"><animation><frame tileid="1920" duration="260"/><frame tileid="1952" duration="260"/><frame tileid="1953" duration="260"/><frame tileid="1954" duration="260"/></animation></tile>
 <tile id="1955"><animation><frame tileid="1920" duration="260"/><frame tileid="1955" duration="260"/><frame tileid="1956" duration="260"/><frame tileid="1957" duration="260"/></animation></tile>
 <tile id="1958"><animation><frame tileid="1920" duration="260"/><frame tileid="1958" duration="260"/><frame tileid="1959" duration="260"/><frame tileid="1960" duration="260"/></animation></tile>
 <tile id="1961"><animation><frame tileid="1920" duration="260"/><frame tileid="1961" duration="260"/><frame tileid="1962" duration="260"/><frame tileid="1920" duration="260"/></animation></tile>
 <tile id="1963"><animation><frame tileid="1920" duration="260"/><frame tileid="1963" duration="260"/><frame tileid="1964" duration="260"/><frame tileid="1965" duration="260"/></animation></tile>
 <tile id="1966"><animation><frame tileid="1920" duration="260"/><frame tileid="1966" duration="260"/><frame tileid="1967" duration="260"/><frame tileid="1968" duration="260"/></animation></tile>
 <tile id="1969"><animation><frame tileid="1920" duration="260"/><frame tileid="1969" duration="260"/><frame tileid="1970" duration="260"/><frame tileid="1971" duration="260"/></animation></tile>
 <tile id="1972"><animation><frame tileid="1920" duration="260"/><frame tileid="1972" duration="260"/><frame tileid="1973" duration="260"/><frame tileid="1974" duration="260"/></animation></tile>
 <tile id="1975"><animation><frame tileid="1920" duration="260"/><frame tileid="1975" duration="260"/><frame tileid="1976" duration="260"/><frame tileid="1977" duration="260"/></animation></tile>
 <tile id="1978"><animation><frame tileid="1920" duration="260"/><frame tileid="1978" duration="260"/><frame tileid="1979" duration="260"/><frame tileid="1980" duration="260"/></animation></tile>
 <tile id="1981"><animation><frame tileid="1920" duration="260"/><frame tileid="1981" duration="260"/><frame tileid="1982" duration="260"/><frame tileid="1983" duration="260"/></animation></tile>
 <tile id="1984"><animation><frame tileid="1920" duration="260"/><frame tileid="1984" duration="260"/><frame tileid="1985" duration="260"/><frame tileid="1986" duration="260"/></animation></tile>
 <tile id="1987"><animation><frame tileid="1920" duration="260"/><frame tileid="1987" duration="260"/><frame tileid="1988" duration="260"/><frame tileid="1989" duration="260"/></animation></tile>
 <tile id="1990"><animation><frame tileid="1920" duration="260"/><frame tileid="1990" duration="260"/><frame tileid="1991" duration="260"/><frame tileid="1992" duration="260"/></animation></tile>
 <tile id="1993"><animation><frame tileid="1920" duration="260"/><frame tileid="1993" duration="260"/><frame tileid="1994" duration="260"/><frame tileid="1995" duration="260"/></animation></tile>
 <tile id="1996"><animation><frame tileid="1920" duration="260"/><frame tileid="1996" duration="260"/><frame tileid="1997" duration="260"/><frame tileid="1998" duration="260"/></animation></tile>
 <tile id="1999"><animation><frame tileid="1920" duration="260"/><frame tileid="1999" duration="260"/><frame tileid="2000" duration="260"/><frame tileid="2001" duration="260"/></animation></tile>
 <tile id="2002"><animation><frame tileid="1920" duration="260"/><frame tileid="2002" duration="260"/><frame tileid="2003" duration="260"/><frame tileid="2004" duration="260"/></animation></tile>
 <tile id="2005"><animation><frame tileid="1920" duration="260"/><frame tileid="2005" duration="260"/><frame tileid="2006" duration="260"/><frame tileid="2007" duration="260"/></animation></tile>
 <tile id="2008"><animation><frame tileid="1920" duration="260"/><frame tileid="2008" duration="260"/><frame tileid="2009" duration="260"/><frame tileid="2010" duration="260"/></animation></tile>
 <tile id="2011"><animation><frame tileid="1920" duration="260"/><frame tileid="2011" duration="260"/><frame tileid="2012" duration="260"/><frame tileid="2013" duration="260"/></animation></tile>
 <tile id="2014"><animation><frame tileid="1920" duration="260"/><frame tileid="2014" duration="260"/><frame tileid="2015" duration="260"/><frame tileid="2016" duration="260"/></animation></tile>
 <tile id="2017"><animation><frame tileid="1920" duration="260"/><frame tileid="2017" duration="260"/><frame tileid="2018" duration="260"/><frame tileid="2019" duration="260"/></animation></tile>
 <tile id="2020"><animation><frame tileid="1920" duration="260"/><frame tileid="2020" duration="260"/><frame tileid="2021" duration="260"/><frame tileid="2022" duration="260"/></animation></tile>
 <tile id="2023"><animation><frame tileid="1920" duration="260"/><frame tileid="2023" duration="260"/><frame tileid="2024" duration="260"/><frame tileid="2025" duration="260"/></animation></tile>
 <tile id="2026"><animation><frame tileid="1920" duration="260"/><frame tileid="2026" duration="260"/><frame tileid="2027" duration="260"/><frame tileid="2028" duration="260"/></animation></tile>
 <tile id="2029"><animation><frame tileid="1920" duration="260"/><frame tileid="2029" duration="260"/><frame tileid="2030" duration="260"/><frame tileid="2031" duration="260"/></animation></tile>
 <tile id="2032"><animation><frame tileid="1920" duration="260"/><frame tileid="2032" duration="260"/><frame tileid="2033" duration="260"/><frame tileid="2034" duration="260"/></animation></tile>
 <tile id="2035" type="block"/>
 <tile id="2036" type="overlay"/>
 <tile id="2037" type="overlay"/>
 <tile id="2038" type="overlay"/>
 <tile id="2039" type="overlay"/>
 <tile id="2040" type="overlay"/>
 <tile id="2041" type="overlay"><animation><frame tileid="2041" duration="260"/><frame tileid="2041" duration="260"/><frame tileid="2042" duration="260"/><frame tileid="2041" duration="260"/></animation></tile>
 <tile id="2043" type="overlay"/>
 <tile id="2044" type="overlay"/>
 <tile id="2045" type="overlay"/>
 <tile id="2046" type="overlay"/>
 <tile id="2047" type="overlay"/>
 <tile id="2048" type="overlay"/>
 <tile id="2049" type="overlay"/>
 <tile id="2050" type="overlay"/>
 <tile id="2051" type="overlay"/>
 <tile id="2052" type="overlay"/>
 <tile id="2053" type="overlay"/>
 <tile id="2054" type="overlay"/>
 <tile id="2055" type="overlay"/>
 <tile id="2056" type="overlay"/>
 <tile id="2057" type="overlay"/>
 <tile id="2058" type="overlay"/>
 <tile id="2059" type="overlay"/>
 <tile id="2060" type="overlay"/>
 <tile id="2061" type="overlay"/>
 <tile id="2062" type="overlay"/>
 <tile id="2063" type="overlay"/>
 <tile id="2064" type="overlay"/>
 <tile id="2065" type="overlay"/>
 <tile id="2066" type="overlay"/>
 <tile id="2067" type="overlay"/>
 <tile id="2068" type="overlay"/>
 <tile id="2069" type="overlay"/>
 <tile id="2070" type="overlay"/>
 <tile id="2071" type="overlay"/>
 <tile id="2072" type="overlay"/>
 <tile id="2073" type="overlay"/>
 <tile id="2074" type="overlay"/>
 <tile id="2075" type="overlay"/>
 <tile id="2076" type="overlay"/>
 <tile id="2077" type="overlay"/>
 <tile id="2078" type="overlay"/>
 <tile id="2079" type="overlay"/>
 <tile id="2080" type="overlay"/>
 <tile id="2081" type="overlay"/>
 <tile id="2082" type="overlay"/>
 <tile id="2083" type="overlay"/>
 <tile id="2084" type="overlay"/>
 <tile id="2085" type="overlay"/>
 <tile id="2086" type="overlay"/>
 <tile id="2087" type="overlay"/>
 <tile id="2088" type="overlay"/>
 <tile id="2089" type="overlay"/>
 <tile id="2090" type="overlay"/>
 <tile id="2091" type="overlay"/>
 <tile id="2092" type="overlay"/>
 <tile id="2093" type="overlay"/>
 <tile id="2094" type="overlay"/>
 <tile id="2095" type="overlay"/>
 <tile id="2096" type="overlay"/>
 <tile id="2097" type="overlay"/>
 <tile id="2098" type="overlay"><animation><frame tileid="2098" duration="260"/><frame tileid="2099" duration="260"/><frame tileid="2098" duration="260"/><frame tileid="2100" duration="260"/></animation></tile>
 <tile id="2101" type="overlay"><animation><frame tileid="2101" duration="260"/><frame tileid="2102" duration="260"/><frame tileid="2101" duration="260"/><frame tileid="2103" duration="260"/></animation></tile>
 <tile id="2104" type="overlay"><animation><frame tileid="2104" duration="260"/><frame tileid="2105" duration="260"/><frame tileid="2104" duration="260"/><frame tileid="2104" duration="260"/></animation></tile>
 <tile id="2106" type="overlay"/>
 <tile id="2107" type="overlay"/>
 <tile id="2108" type="overlay"/>
 <tile id="2109" type="overlay"/>
 <tile id="2110" type="overlay"><animation><frame tileid="2110" duration="260"/><frame tileid="2111" duration="260"/><frame tileid="2110" duration="260"/><frame tileid="2112" duration="260"/></animation></tile>
 <tile id="2113" type="overlay"><animation><frame tileid="2113" duration="260"/><frame tileid="2114" duration="260"/><frame tileid="2113" duration="260"/><frame tileid="2115" duration="260"/></animation></tile>
 <tile id="2116" type="overlay"><animation><frame tileid="2116" duration="260"/><frame tileid="2117" duration="260"/><frame tileid="2116" duration="260"/><frame tileid="2118" duration="260"/></animation></tile>
 <tile id="2119" type="overlay"><animation><frame tileid="2119" duration="260"/><frame tileid="1920" duration="260"/><frame tileid="2119" duration="260"/><frame tileid="2120" duration="260"/></animation></tile>
 <tile id="2121" type="overlay"><animation><frame tileid="2121" duration="260"/><frame tileid="2122" duration="260"/><frame tileid="2121" duration="260"/><frame tileid="2123" duration="260"/></animation></tile>
 <tile id="2124" type="overlay"/>
 <tile id="2125" type="overlay"/>
 <tile id="2126" type="overlay"/>
 <tile id="2127" type="overlay"><animation><frame tileid="2127" duration="260"/><frame tileid="2128" duration="260"/><frame tileid="2127" duration="260"/><frame tileid="2129" duration="260"/></animation></tile>
 <tile id="2130" type="overlay"><animation><frame tileid="2130" duration="260"/><frame tileid="2131" duration="260"/><frame tileid="2130" duration="260"/><frame tileid="2132" duration="260"/></animation></tile>
 <tile id="2133" type="overlay"><animation><frame tileid="2133" duration="260"/><frame tileid="2134" duration="260"/><frame tileid="2133" duration="260"/><frame tileid="2135" duration="260"/></animation></tile>
 <tile id="2136" type="overlay"/>
 <tile id="2137" type="overlay"><animation><frame tileid="2137" duration="260"/><frame tileid="2138" duration="260"/><frame tileid="2137" duration="260"/><frame tileid="2139" duration="260"/></animation></tile>
 <tile id="2140" type="overlay"><animation><frame tileid="2140" duration="260"/><frame tileid="2141" duration="260"/><frame tileid="2140" duration="260"/><frame tileid="2142" duration="260"/></animation></tile>
 <tile id="2143" type="overlay"><animation><frame tileid="2143" duration="260"/><frame tileid="2144" duration="260"/><frame tileid="2143" duration="260"/><frame tileid="2145" duration="260"/></animation></tile>
 <tile id="2146" type="overlay"><animation><frame tileid="1920" duration="260"/><frame tileid="1920" duration="260"/><frame tileid="2146" duration="260"/><frame tileid="1920" duration="260"/></animation></tile>
 <tile id="2147" type="overlay"><animation><frame tileid="2147" duration="260"/><frame tileid="2148" duration="260"/><frame tileid="2147" duration="260"/><frame tileid="2149" duration="260"/></animation></tile>
 <tile id="2150" type="overlay"><animation><frame tileid="2150" duration="260"/><frame tileid="2151" duration="260"/><frame tileid="2150" duration="260"/><frame tileid="2152" duration="260"/></animation></tile>
 <tile id="2153" type="overlay"/>
 <tile id="2154" type="overlay"/>
 <tile id="2155" type="overlay"/>
 <tile id="2156" type="overlay"/>
 <tile id="2157" type="overlay"/>
 <tile id="2158" type="overlay"/>
 <tile id="2159" type="overlay"/>
 <tile id="2160" type="overlay"/>
 <tile id="2161" type="overlay"/>
 <tile id="2162" type="overlay"/>
 <tile id="2163" type="overlay"/>
 <tile id="2164" type="overlay"/>
 <tile id="2165" type="overlay"/>
 <tile id="2166" type="overlay"/>
 <tile id="2167" type="overlay"/>
 <tile id="2168" type="overlay"/>
 <tile id="2169" type="overlay"/>
 <tile id="2170" type="overlay"><animation><frame tileid="2170" duration="260"/><frame tileid="2171" duration="260"/><frame tileid="2170" duration="260"/><frame tileid="2172" duration="260"/></animation></tile>
 <tile id="2173" type="overlay"><animation><frame tileid="2173" duration="260"/><frame tileid="2174" duration="260"/><frame tileid="2173" duration="260"/><frame tileid="2175" duration="260"/></animation></tile>
 <tile id="2176" type="overlay"><animation><frame tileid="2176" duration="260"/><frame tileid="2177" duration="260"/><frame tileid="2176" duration="260"/><frame tileid="2178" duration="260"/></animation></tile>
 <tile id="2179" type="overlay"><animation><frame tileid="2179" duration="260"/><frame tileid="2180" duration="260"/><frame tileid="2181" duration="260"/><frame tileid="2182" duration="260"/></animation></tile>
 <tile id="2183" type="overlay"><animation><frame tileid="2183" duration="260"/><frame tileid="2184" duration="260"/><frame tileid="2185" duration="260"/><frame tileid="2186" duration="260"/></animation></tile>
 <tile id="2187" type="overlay"><animation><frame tileid="2187" duration="260"/><frame tileid="2188" duration="260"/><frame tileid="2187" duration="260"/><frame tileid="2189" duration="260"/></animation></tile>
 <tile id="2190" type="overlay"><animation><frame tileid="2190" duration="260"/><frame tileid="2191" duration="260"/><frame tileid="2190" duration="260"/><frame tileid="2192" duration="260"/></animation></tile>
 <tile id="2193" type="overlay"><animation><frame tileid="2193" duration="260"/><frame tileid="2194" duration="260"/><frame tileid="2193" duration="260"/><frame tileid="2195" duration="260"/></animation></tile>
 <tile id="2196" type="overlay"/>
 <tile id="2197" type="overlay"/>
 <tile id="2198" type="overlay"/>
 <tile id="2199" type="overlay"/>
 <tile id="2200" type="overlay"/>
 <tile id="2201" type="overlay"/>
 <tile id="2202" type="overlay"/>
 <tile id="2203" type="overlay"/>
 <tile id="2204" type="overlay"/>
 <tile id="2205" type="overlay"/>
 <tile id="2206" type="overlay"/>
 <tile id="2207" type="overlay"/>
 <tile id="2208" type="overlay"/>
 <tile id="2209" type="overlay"/>
 <tile id="2210" type="overlay"/>
 <tile id="2211" type="overlay"/>
 <tile id="2212" type="overlay"/>
 <tile id="2213" type="overlay"/>
 <tile id="2214" type="overlay"><animation><frame tileid="2214" duration="260"/><frame tileid="2215" duration="260"/><frame tileid="2216" duration="260"/><frame tileid="2217" duration="260"/></animation></tile>
 <tile id="2218" type="overlay"/>
 <tile id="2219" type="overlay"/>
 <tile id="2220" type="overlay"/>
 <tile id="2221" type="overlay"/>
 <tile id="2222" type="overlay"/>
 <tile id="2223" type="overlay"/>
 <tile id="2224" type="overlay"/>
 <tile id="2225" type="overlay"/>
 <tile id="2226" type="overlay"/>
 <tile id="2227" type="overlay"/>
 <tile id="2228" type="overlay"/>
 <tile id="2229" type="overlay"><animation><frame tileid="2229" duration="260"/><frame tileid="2230" duration="260"/><frame tileid="2229" duration="260"/><frame tileid="2231" duration="260"/></animation></tile>
 <tile id="2232" type="overlay"><animation><frame tileid="2232" duration="260"/><frame tileid="2233" duration="260"/><frame tileid="2232" duration="260"/><frame tileid="2234" duration="260"/></animation></tile>
 <tile id="2235" type="overlay"><animation><frame tileid="2235" duration="260"/><frame tileid="2236" duration="260"/><frame tileid="2235" duration="260"/><frame tileid="1920" duration="260"/></animation></tile>
 <tile id="2237" type="overlay"/>
 <tile id="2238" type="overlay"/>
 <tile id="2239" type="overlay"/>
 <tile id="2240" type="overlay"><animation><frame tileid="2240" duration="260"/><frame tileid="2241" duration="260"/><frame tileid="2240" duration="260"/><frame tileid="2242" duration="260"/></animation></tile>
 <tile id="2243" type="overlay"><animation><frame tileid="2243" duration="260"/><frame tileid="2244" duration="260"/><frame tileid="2243" duration="260"/><frame tileid="2245" duration="260"/></animation></tile>
 <tile id="2246" type="overlay"><animation><frame tileid="2246" duration="260"/><frame tileid="2247" duration="260"/><frame tileid="2246" duration="260"/><frame tileid="2248" duration="260"/></animation></tile>
 <tile id="2249" type="overlay"><animation><frame tileid="2249" duration="260"/><frame tileid="2250" duration="260"/><frame tileid="2249" duration="260"/><frame tileid="2251" duration="260"/></animation></tile>
 <tile id="2252" type="overlay"><animation><frame tileid="2252" duration="260"/><frame tileid="2253" duration="260"/><frame tileid="2252" duration="260"/><frame tileid="2254" duration="260"/></animation></tile>
 <tile id="2255" type="overlay"><animation><frame tileid="2255" duration="260"/><frame tileid="2256" duration="260"/><frame tileid="2255" duration="260"/><frame tileid="2257" duration="260"/></animation></tile>
 <tile id="2258" type="overlay"><animation><frame tileid="2258" duration="260"/><frame tileid="2259" duration="260"/><frame tileid="2258" duration="260"/><frame tileid="2260" duration="260"/></animation></tile>
 <tile id="2261" type="overlay"><animation><frame tileid="2261" duration="260"/><frame tileid="2262" duration="260"/><frame tileid="2261" duration="260"/><frame tileid="2263" duration="260"/></animation></tile>
 <tile id="2264" type="overlay"><animation><frame tileid="2264" duration="260"/><frame tileid="2265" duration="260"/><frame tileid="2264" duration="260"/><frame tileid="2266" duration="260"/></animation></tile>
 <tile id="2267" type="overlay"/>
 <tile id="2268" type="overlay"/>
 <tile id="2269" type="overlay"/>
 <tile id="2270" type="overlay"/>
 <tile id="2271" type="overlay"/>
 <tile id="2272" type="overlay"><animation><frame tileid="2272" duration="260"/><frame tileid="2273" duration="260"/><frame tileid="2272" duration="260"/><frame tileid="2274" duration="260"/></animation></tile>
 <tile id="2275" type="overlay"><animation><frame tileid="2275" duration="260"/><frame tileid="2276" duration="260"/><frame tileid="2275" duration="260"/><frame tileid="2277" duration="260"/></animation></tile>
 <tile id="2278" type="overlay"><animation><frame tileid="2278" duration="260"/><frame tileid="2279" duration="260"/><frame tileid="2278" duration="260"/><frame tileid="2280" duration="260"/></animation></tile>
 <tile id="2281" type="overlay"><animation><frame tileid="2281" duration="260"/><frame tileid="2282" duration="260"/><frame tileid="2281" duration="260"/><frame tileid="2283" duration="260"/></animation></tile>
 <tile id="2284" type="overlay"><animation><frame tileid="2284" duration="260"/><frame tileid="2285" duration="260"/><frame tileid="2284" duration="260"/><frame tileid="2286" duration="260"/></animation></tile>
 <tile id="2287" type="overlay"><animation><frame tileid="2287" duration="260"/><frame tileid="2288" duration="260"/><frame tileid="2287" duration="260"/><frame tileid="2289" duration="260"/></animation></tile>
 <tile id="2290" type="overlay"><animation><frame tileid="2290" duration="260"/><frame tileid="2291" duration="260"/><frame tileid="2290" duration="260"/><frame tileid="2292" duration="260"/></animation></tile>
 <tile id="2293" type="overlay"><animation><frame tileid="2293" duration="260"/><frame tileid="2294" duration="260"/><frame tileid="2293" duration="260"/><frame tileid="2295" duration="260"/></animation></tile>
 <tile id="2296" type="overlay"/>
 <tile id="2297" type="overlay"/>
 <tile id="2298" type="overlay"/>
 <tile id="2299" type="overlay"/>
 <tile id="2300" type="overlay"/>
 <tile id="2301" type="overlay"/>
 <tile id="2302" type="overlay"/>
 <tile id="2303" type="overlay"/>
 <tile id="2304" type="overlay"/>
 <tile id="2305" type="overlay"/>
 <tile id="2306" type="overlay"/>
 <tile id="2307" type="overlay"/>
 <tile id="2308" type="overlay"/>
 <tile id="2309" type="overlay"/>
 <tile id="2310" type="overlay"/>
 <tile id="2311" type="overlay"/>
 <tile id="2312" type="overlay"/>
 <tile id="2313" type="overlay"/>
 <tile id="2314" type="overlay"/>
 <tile id="2315" type="overlay"/>
 <tile id="2316" type="overlay"/>
 <tile id="2317" type="overlay"/>
 <tile id="2318" type="overlay"/>
 <tile id="2319" type="overlay"/>
 <tile id="2320" type="overlay"/>
 <tile id="2321" type="overlay"/>
 <tile id="2322" type="overlay"/>
 <tile id="2323" type="overlay"/>
 <tile id="2324" type="overlay"/>
 <tile id="2325" type="overlay"/>
 <tile id="2326" type="overlay"/>
 <tile id="2327" type="overlay"/>
 <tile id="2328" type="overlay"/>
 <tile id="2329" type="overlay"/>
 <tile id="2330" type="overlay"/>
 <tile id="2331" type="overlay"/>
 <tile id="2332" type="overlay"/>
 <tile id="2333" type="overlay"/>
 <tile id="2334" type="overlay"/>
 <tile id="2335" type="overlay"/>
 <tile id="2336" type="overlay"/>
 <tile id="2337" type="overlay"/>
 <tile id="2338" type="overlay"/>
 <tile id="2339" type="overlay"/>
 <tile id="2340" type="overlay"/>
 <tile id="2341" type="overlay"/>
 <tile id="2342" type="overlay"/>
 <tile id="2343" type="overlay"/>
 <tile id="2344" type="overlay"/>
 <tile id="2345" type="overlay"/>
 <tile id="2346" type="overlay"/>
 <tile id="2347" type="overlay"/>
 <tile id="2348" type="overlay"/>
 <tile id="2349" type="overlay"/>
 <tile id="2350" type="overlay"/>
 <tile id="2351" type="overlay"/>
 <tile id="2352" type="overlay"/>
 <tile id="2353" type="overlay"/>
 <tile id="2354" type="overlay"/>
 <tile id="2355" type="overlay"/>
 <tile id="2356" type="overlay"/>
 <tile id="2357" type="overlay"/>
 <tile id="2358" type="overlay"/>
 <tile id="2359" type="overlay"/>
 <tile id="2360" type="overlay"/>
 <tile id="2361" type="overlay"/>
 <tile id="2362" type="overlay"/>
 <tile id="2363" type="overlay"/>
 <tile id="2364" type="overlay"/>
 <tile id="2365" type="overlay"/>
 <tile id="2366" type="overlay"/>
 <tile id="2367" type="overlay"/>
 <tile id="2368" type="overlay"/>
 <tile id="2369" type="overlay"/>
 <tile id="2370" type="overlay"/>
 <tile id="2371" type="overlay"/>
 <tile id="2372" type="overlay"/>
 <tile id="2373" type="overlay"/>
 <tile id="2374" type="overlay"/>
 <tile id="2375" type="overlay"/>
 <tile id="2376" type="overlay"/>
 <tile id="2377" type="overlay"/>
 <tile id="2378" type="overlay"/>
 <tile id="2379" type="overlay"/>
 <tile id="2380" type="overlay"/>
 <tile id="2381" type="overlay"/>
 <tile id="2382" type="overlay"/>
 <tile id="2383" type="overlay"/>
 <tile id="2384" type="overlay"/>
 <tile id="2385" type="overlay"/>
 <tile id="2386" type="overlay"/>
 <tile id="2387" type="overlay"/>
 <tile id="2388" type="overlay"/>
 <tile id="2389" type="overlay"/>
 <tile id="2390" type="overlay"/>
 <tile id="2391" type="overlay"/>
 <tile id="2392" type="overlay"/>
 <tile id="2393" type="overlay"/>
 <tile id="2394" type="overlay"/>
 <tile id="2395" type="overlay"/>
 <tile id="2396" type="overlay"/>
 <tile id="2397" type="overlay"/>
 <tile id="2398" type="overlay"/>
 <tile id="2399" type="overlay"/>
 <tile id="2400" type="overlay"/>
 <tile id="2401" type="overlay"/>
 <tile id="2402" type="overlay"/>
 <tile id="2403" type="overlay"/>
 <tile id="2404" type="overlay"/>
 <tile id="2405" type="overlay"/>
 <tile id="2406" type="overlay"/>
 <tile id="2407" type="overlay"/>
 <tile id="2408" type="overlay"/>
 <tile id="2409" type="overlay"/>
 <tile id="2410" type="overlay"/>
 <tile id="2411" type="overlay"/>
</tileset>
