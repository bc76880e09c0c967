<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="wreck_field" tilewidth="24" tileheight="24" tilecount="2050" columns="50">
 <image source="wreck_field.png" width="1200" height="984"/>
 <tile id="1851"><animation><frame tileid="1850" duration="260"/><frame tileid="1851" duration="260"/><frame tileid="1852" duration="260"/><frame tileid="1853" duration="260"/></animation></tile>
 <tile id="1854"><animation><frame tileid="1850" duration="260"/><frame tileid="1854" duration="260"/><frame tileid="1855" duration="260"/><frame tileid="1856" duration="260"/></animation></tile>
 <tile id="1857"><animation><frame tileid="1850" duration="260"/><frame tileid="1857" duration="260"/><frame tileid="1850" duration="260"/><frame tileid="1850" duration="260"/></animation></tile>
 <tile id="1858"><animation><frame tileid="1850" duration="260"/><frame tileid="1858" duration="260"/><frame tileid="1859" duration="260"/><frame tileid="1859" duration="260"/></animation></tile>
 <tile id="1860"><animation><frame tileid="1850" duration="260"/><frame tileid="1860" duration="260"/><frame tileid="1861" duration="260"/><frame tileid="1861" duration="260"/></animation></tile>
 <tile id="1862"><animation><frame tileid="1850" duration="260"/><frame tileid="1862" duration="260"/><frame tileid="1863" duration="260"/><frame tileid="1862" duration="260"/></animation></tile>
 <tile id="1864"><animation><frame tileid="1850" duration="260"/><frame tileid="1864" duration="260"/><frame tileid="1865" duration="260"/><frame tileid="1864" duration="260"/></animation></tile>
 <tile id="1866"><animation><frame tileid="1850" duration="260"/><frame tileid="1866" duration="260"/><frame tileid="1867" duration="260"/><frame tileid="1866" duration="260"/></animation></tile>
 <tile id="1868"><animation><frame tileid="1850" duration="260"/><frame tileid="1868" duration="260"/><frame tileid="1868" duration="260"/><frame tileid="1868" duration="260"/></animation></tile>
 <tile id="1869"><animation><frame tileid="1850" duration="260"/><frame tileid="1869" duration="260"/><frame tileid="1870" duration="260"/><frame tileid="1871" duration="260"/></animation></tile>
 <tile id="1872"><animation><frame tileid="1850" duration="260"/><frame tileid="1872" duration="260"/><frame tileid="1873" duration="260"/><frame tileid="1874" duration="260"/></animation></tile>
 <tile id="1875"><animation><frame tileid="1850" duration="260"/><frame tileid="1875" duration="260"/><frame tileid="1876" duration="260"/><frame tileid="1877" duration="260"/></animation></tile>
 <tile id="1878"><animation><frame tileid="1850" duration="260"/><frame tileid="1878" duration="260"/><frame tileid="1879" duration="260"/><frame tileid="1880" duration="260"/></animation></tile>
 <tile id="1881"><animation><frame tileid="1850" duration="260"/><frame tileid="1881" duration="260"/><frame tileid="1882" duration="260"/><frame tileid="1883" duration="260"/></animation></tile>
 <tile id="1884"><animation><frame tileid="1850" duration="260"/><frame tileid="1850" duration="260"/><frame tileid="1884" duration="260"/><frame tileid="1884" duration="260"/></animation></tile>
 <tile id="1885"><animation><frame tileid="1850" duration="260"/><frame tileid="1885" duration="260"/><frame tileid="1886" duration="260"/><frame tileid="1887" duration="260"/></animation></tile>
 <tile id="1888"><animation><frame tileid="1850" duration="260"/><frame tileid="1888" duration="260"/><frame tileid="1889" duration="260"/><frame tileid="1890" duration="260"/></animation></tile>
 <tile id="1891"><animation><frame tileid="1850" duration="260"/><frame tileid="1891" duration="260"/><frame tileid="1892" duration="260"/><frame tileid="1892" duration="260"/></animation></tile>
 <tile id="1893"><animation><frame tileid="1850" duration="260"/><frame tileid="1893" duration="260"/><frame tileid="1894" duration="260"/><frame tileid="1894" duration="260"/></animation></tile>
 <tile id="1895"><animation><frame tileid="1850" duration="260"/><frame tileid="1895" duration="260"/><frame tileid="1850" duration="260"/><frame tileid="1896" duration="260"/></animation></tile>
 <tile id="1897"><animation><frame tileid="1850" duration="260"/><frame tileid="1897" duration="260"/><frame tileid="1898" duration="260"/><frame tileid="1899" duration="260"/></animation></tile>
 <tile id="1900"><animation><frame tileid="1850" duration="260"/><frame tileid="1900" duration="260"/><frame tileid="1901" duration="260"/><frame tileid="1902" duration="260"/></animation></tile>
 <tile id="1903"><animation><frame tileid="1850" duration="260"/><frame tileid="1903" duration="260"/><frame tileid="1904" duration="260"/><frame tileid="1905" duration="260"/></animation></tile>
 <tile id="1906"><animation><frame tileid="1850" duration="260"/><frame tileid="1906" duration="260"/><frame tileid="1907" duration="260"/><frame tileid="1908" duration="260"/></animation></tile>
 <tile id="1909"><animation><frame tileid="1850" duration="260"/><frame tileid="1909" duration="260"/><frame tileid="1850" duration="260"/><frame tileid="1910" duration="260"/></animation></tile>
 <tile id="1911"><animation><frame tileid="1850" duration="260"/><frame tileid="1911" duration="260"/><frame tileid="1850" duration="260"/><frame tileid="1912" duration="260"/></animation></tile>
 <tile id="1913"><animation><frame tileid="1850" duration="260"/><frame tileid="1913" duration="260"/><frame tileid="1850" duration="260"/><frame tileid="1914" duration="260"/></animation></tile>
 <tile id="1915"><animation><frame tileid="1850" duration="260"/><frame tileid="1915" duration="260"/><frame tileid="1916" duration="260"/><frame tileid="1917" duration="260"/></animation></tile>
 <tile id="1918"><animation><frame tileid="1850" duration="260"/><frame tileid="1918" duration="260"/><frame tileid="1919" duration="260"/><frame tileid="1920" duration="260"/></animation></tile>
 <tile id="1921"><animation><frame tileid="1850" duration="260"/><frame tileid="1921" duration="260"/><frame tileid="1922" duration="260"/><frame tileid="1923" duration="260"/></animation></tile>
 <tile id="1924"><animation><frame tileid="1850" duration="260"/><frame tileid="1924" duration="260"/><frame tileid="1925" duration="260"/><frame tileid="1926" duration="260"/></animation></tile>
 <tile id="1927"><animation><frame tileid="1850" duration="260"/><frame tileid="1927" duration="260"/><frame tileid="1928" duration="260"/><frame tileid="1929" duration="260"/></animation></tile>
 <tile id="1930"><animation><frame tileid="1850" duration="260"/><frame tileid="1930" duration="260"/><frame tileid="1931" duration="260"/><frame tileid="1932" duration="260"/></animation></tile>
 <tile id="1933"><animation><frame tileid="1850" duration="260"/><frame tileid="1933" duration="260"/><frame tileid="1934" duration="260"/><frame tileid="1935" duration="260"/></animation></tile>
 <tile id="1936"><animation><frame tileid="1850" duration="260"/><frame tileid="1936" duration="260"/><frame tileid="1937" duration="260"/><frame tileid="1938" duration="260"/></animation></tile>
 <tile id="1939"><animation><frame tileid="1850" duration="260"/><frame tileid="1939" duration="260"/><frame tileid="1940" duration="260"/><frame tileid="1941" duration="260"/></animation></tile>
 <tile id="1942"><animation><frame tileid="1850" duration="260"/><frame tileid="1942" duration="260"/><frame tileid="1943" duration="260"/><frame tileid="1944" duration="260"/></animation></tile>
 <tile id="1945" type="block"/>
 <tile id="1946" type="overlay"/>
 <tile id="1947" type="overlay"/>
 <tile id="1948" type="overlay"/>
 <tile id="1949" type="overlay"/>
 <tile id="1950" type="overlay"/>
 <tile id="1951" type="overlay"/>
 <tile id="1952" type="overlay"/>
 <tile id="1953" type="overlay"/>
 <tile id="1954" type="overlay"/>
 <tile id="1955" type="overlay"/>
 <tile id="1956" type="overlay"/>
 <tile id="1957" type="overlay"/>
 <tile id="1958" type="overlay"/>
 <tile id="1959" type="overlay"/>
 <tile id="1960" type="overlay"/>
 <tile id="1961" type="overlay"/>
 <tile id="1962" type="overlay"/>
 <tile id="1963" type="overlay"/>
 <tile id="1964" type="overlay"/>
 <tile id="1965" type="overlay"/>
 <tile id="1966" type="overlay"/>
 <tile id="1967" type="overlay"/>
 <tile id="1968" type="overlay"/>
 <tile id="1969" type="overlay"><animation><frame tileid="1969" duration="260"/><frame tileid="1970" duration="260"/><frame tileid="1971" duration="260"/><frame tileid="1972" duration="260"/></animation></tile>
 <tile id="1973" type="overlay"><animation><frame tileid="1850" duration="260"/><frame tileid="1973" duration="260"/><frame tileid="1974" duration="260"/><frame tileid="1975" duration="260"/></animation></tile>
 <tile id="1976" type="overlay"/>
 <tile id="1977" type="overlay"/>
 <tile id="1978" type="overlay"/>
 <tile id="1979" type="overlay"/>
 <tile id="1980" type="overlay"/>
 <tile id="1981" type="overlay"><animation><frame tileid="1981" duration="260"/><frame tileid="1982" duration="260"/><frame tileid="1983" duration="260"/><frame tileid="1984" duration="260"/></animation></tile>
 <tile id="1985" type="overlay"><animation><frame tileid="1985" duration="260"/><frame tileid="1986" duration="260"/><frame tileid="1987" duration="260"/><frame tileid="1988" duration="260"/></animation></tile>
 <tile id="1989" type="overlay"><animation><frame tileid="1850" duration="260"/><frame tileid="1989" duration="260"/><frame tileid="1850" duration="260"/><frame tileid="1850" duration="260"/></animation></tile>
 <tile id="1990" type="overlay"/>
 <tile id="1991" type="overlay"/>
 <tile id="1992" type="overlay"/>
 <tile id="1993" type="overlay"/>
 <tile id="1994" type="overlay"/>
 <tile id="1995" type="overlay"/>
 <tile id="1996" type="overlay"/>
 <tile id="1997" type="overlay"/>
 <tile id="1998" type="overlay"/>
 <tile id="1999" type="overlay"/>
 <tile id="2000" type="overlay"/>
 <tile id="2001" type="overlay"/>
 <tile id="2002" type="overlay"/>
 <tile id="2003" type="overlay"/>
 <tile id="2004" type="overlay"/>
 <tile id="2005" type="overlay"/>
 <tile id="2006" type="overlay"/>
 <tile id="2007" type="overlay"/>
 <tile id="2008" type="overlay"/>
 <tile id="2009" type="overlay"/>
 <tile id="2010" type="overlay"/>
 <tile id="2011" type="overlay"/>
 <tile id="2012" type="overlay"/>
 <tile id="2013" type="overlay"/>
 <tile id="2014" type="overlay"/>
 <tile id="2015" type="overlay"/>
 <tile id="2016" type="overlay"/>
 <tile id="2017" type="overlay"/>
 <tile id="2018" type="overlay"/>
 <tile id="2019" type="overlay"/>
 <tile id="2020" type="overlay"/>
 <tile id="2021" type="overlay"/>
 <tile id="2022" type="overlay"/>
 <tile id="2023" type="overlay"/>
 <tile id="2024" type="overlay"/>
</tileset>
