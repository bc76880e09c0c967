<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="trench" tilewidth="24" tileheight="24" tilecount="2214" columns="54">
 <image source="trench.png" width="1296" height="984"/>
 <tile id="1783"><animation><frame tileid="1782" duration="260"/><frame tileid="1783" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="1784"><animation><frame tileid="1782" duration="260"/><frame tileid="1784" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1785" duration="260"/></animation></tile>
 <tile id="1786"><animation><frame tileid="1782" duration="260"/><frame tileid="1786" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1787" duration="260"/></animation></tile>
 <tile id="1788"><animation><frame tileid="1782" duration="260"/><frame tileid="1788" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1789" duration="260"/></animation></tile>
 <tile id="1790"><animation><frame tileid="1782" duration="260"/><frame tileid="1790" duration="260"/><frame tileid="1791" duration="260"/><frame tileid="1792" duration="260"/></animation></tile>
 <tile id="1793"><animation><frame tileid="1782" duration="260"/><frame tileid="1793" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1794" duration="260"/></animation></tile>
 <tile id="1795"><animation><frame tileid="1782" duration="260"/><frame tileid="1795" duration="260"/><frame tileid="1796" duration="260"/><frame tileid="1797" duration="260"/></animation></tile>
 <tile id="1798"><animation><frame tileid="1782" duration="260"/><frame tileid="1798" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1799" duration="260"/></animation></tile>
 <tile id="1800"><animation><frame tileid="1782" duration="260"/><frame tileid="1800" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1801" duration="260"/></animation></tile>
 <tile id="1802"><animation><frame tileid="1782" duration="260"/><frame tileid="1802" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="1803"><animation><frame tileid="1782" duration="260"/><frame tileid="1803" duration="260"/><frame tileid="1804" duration="260"/><frame tileid="1805" duration="260"/></animation></tile>
 <tile id="1806"><animation><frame tileid="1782" duration="260"/><frame tileid="1806" duration="260"/><frame tileid="1807" duration="260"/><frame tileid="1808" duration="260"/></animation></tile>
 <tile id="1809"><animation><frame tileid="1782" duration="260"/><frame tileid="1809" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1810" duration="260"/></animation></tile>
 <tile id="1811"><animation><frame tileid="1782" duration="260"/><frame tileid="1811" duration="260"/><frame tileid="1812" duration="260"/><frame tileid="1813" duration="260"/></animation></tile>
 <tile id="1814"><animation><frame tileid="1782" duration="260"/><frame tileid="1814" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1815" duration="260"/></animation></tile>
 <tile id="1816"><animation><frame tileid="1782" duration="260"/><frame tileid="1816" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1817" duration="260"/></animation></tile>
 <tile id="1818"><animation><frame tileid="1782" duration="260"/><frame tileid="1818" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1819" duration="260"/></animation></tile>
 <tile id="1820"><animation><frame tileid="1782" duration="260"/><frame tileid="1820" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1821" duration="260"/></animation></tile>
 <tile id="1822"><animation><frame tileid="1782" duration="260"/><frame tileid="1822" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1823" duration="260"/></animation></tile>
 <tile id="1824"><animation><frame tileid="1782" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="1825" duration="260"/><frame tileid="1824" duration="260"/></animation></tile>
 <tile id="1826"><animation><frame tileid="1782" duration="260"/><frame tileid="1826" duration="260"/><frame tileid="1827" duration="260"/><frame tileid="1826" duration="260"/></animation></tile>
 <tile id="1828"><animation><frame tileid="1782" duration="260"/><frame tileid="1828" duration="260"/><frame tileid="1829" duration="260"/><frame tileid="1830" duration="260"/></animation></tile>
 <tile id="1831"><animation><frame tileid="1782" duration="260"/><frame tileid="1831" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1832" duration="260"/></animation></tile>
 <tile id="1833"><animation><frame tileid="1782" duration="260"/><frame tileid="1833" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1834" duration="260"/></animation></tile>
 <tile id="1835"><animation><frame tileid="1782" duration="260"/><frame tileid="1835" duration="260"/><frame tileid="1836" duration="260"/><frame tileid="1837" duration="260"/></animation></tile>
 <tile id="1838"><animation><frame tileid="1782" duration="260"/><frame tileid="1838" duration="260"/><frame tileid="1839" duration="260"/><frame tileid="1838" duration="260"/></animation></tile>
 <tile id="1840"><animation><frame tileid="1782" duration="260"/><frame tileid="1840" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1841" duration="260"/></animation></tile>
 <tile id="1842"><animation><frame tileid="1782" duration="260"/><frame tileid="1842" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1843" duration="260"/></animation></tile>
 <tile id="1844"><animation><frame tileid="1782" duration="260"/><frame tileid="1844" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1845" duration="260"/></animation></tile>
 <tile id="1846"><animation><frame tileid="1782" duration="260"/><frame tileid="1846" duration="260"/><frame tileid="1847" duration="260"/><frame tileid="1848" duration="260"/></animation></tile>
 <tile id="1849"><animation><frame tileid="1782" duration="260"/><frame tileid="1849" duration="260"/><frame tileid="1850" duration="260"/><frame tileid="1849" duration="260"/></animation></tile>
 <tile id="1851"><animation><frame tileid="1782" duration="260"/><frame tileid="1851" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1852" duration="260"/></animation></tile>
 <tile id="1853"><animation><frame tileid="1782" duration="260"/><frame tileid="1853" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1854" duration="260"/></animation></tile>
 <tile id="1855"><animation><frame tileid="1782" duration="260"/><frame tileid="1855" duration="260"/><frame tileid="1856" duration="260"/><frame tileid="1857" duration="260"/></animation></tile>
 <tile id="1858"><animation><frame tileid="1782" duration="260"/><frame tileid="1858" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1859" duration="260"/></animation></tile>
 <tile id="1860"><animation><frame tileid="1782" duration="260"/><frame tileid="1860" duration="260"/><frame tileid="1861" duration="260"/><frame tileid="1860" duration="260"/></animation></tile>
 <tile id="1862"><animation><frame tileid="1782" duration="260"/><frame tileid="1862" duration="260"/><frame tileid="1863" duration="260"/><frame tileid="1862" duration="260"/></animation></tile>
 <tile id="1864"><animation><frame tileid="1782" duration="260"/><frame tileid="1864" duration="260"/><frame tileid="1865" duration="260"/><frame tileid="1864" duration="260"/></animation></tile>
 <tile id="1866"><animation><frame tileid="1782" duration="260"/><frame tileid="1866" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1867" duration="260"/></animation></tile>
 <tile id="1868"><animation><frame tileid="1782" duration="260"/><frame tileid="1868" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1869" duration="260"/></animation></tile>
 <tile id="1870"><animation><frame tileid="1782" duration="260"/><frame tileid="1870" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1871" duration="260"/></animation></tile>
 <tile id="1872"><animation><frame tileid="1782" duration="260"/><frame tileid="1872" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1873" duration="260"/></animation></tile>
 <tile id="1874"><animation><frame tileid="1782" duration="260"/><frame tileid="1874" duration="260"/><frame tileid="1875" duration="260"/><frame tileid="1876" duration="260"/></animation></tile>
 <tile id="1877"><animation><frame tileid="1782" duration="260"/><frame tileid="1877" duration="260"/><frame tileid="1878" duration="260"/><frame tileid="1879" duration="260"/></animation></tile>
 <tile id="1880"><animation><frame tileid="1782" duration="260"/><frame tileid="1880" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="1881"><animation><frame tileid="1782" duration="260"/><frame tileid="1881" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1882" duration="260"/></animation></tile>
 <tile id="1883"><animation><frame tileid="1782" duration="260"/><frame tileid="1883" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="1884"><animation><frame tileid="1782" duration="260"/><frame tileid="1884" duration="260"/><frame tileid="1885" duration="260"/><frame tileid="1886" duration="260"/></animation></tile>
 <tile id="1887"><animation><frame tileid="1782" duration="260"/><frame tileid="1887" duration="260"/><frame tileid="1888" duration="260"/><frame tileid="1889" duration="260"/></animation></tile>
 <tile id="1890"><animation><frame tileid="1782" duration="260"/><frame tileid="1890" duration="260"/><frame tileid="1891" duration="260"/><frame tileid="1892" duration="260"/></animation></tile>
 <tile id="1893"><animation><frame tileid="1782" duration="260"/><frame tileid="1893" duration="260"/><frame tileid="1894" duration="260"/><frame tileid="1895" duration="260"/></animation></tile>
 <tile id="1896"><animation><frame tileid="1782" duration="260"/><frame tileid="1896" duration="260"/><frame tileid="1897" duration="260"/><frame tileid="1898" duration="260"/></animation></tile>
 <tile id="1899"><animation><frame tileid="1782" duration="260"/><frame tileid="1899" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1900" duration="260"/></animation></tile>
 <tile id="1901"><animation><frame tileid="1782" duration="260"/><frame tileid="1901" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1902" duration="260"/></animation></tile>
 <tile id="1903"><animation><frame tileid="1782" duration="260"/><frame tileid="1903" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1904" duration="260"/></animation></tile>
 <tile id="1905"><animation><frame tileid="1782" duration="260"/><frame tileid="1905" duration="260"/><frame tileid="1906" duration="260"/><frame tileid="1907" duration="260"/></animation></tile>
 <tile id="1908"><animation><frame tileid="1782" duration="260"/><frame tileid="1908" duration="260"/><frame tileid="1909" duration="260"/><frame tileid="1910" duration="260"/></animation></tile>
 <tile id="1911"><animation><frame tileid="1782" duration="260"/><frame tileid="1911" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="1912"><animation><frame tileid="1782" duration="260"/><frame tileid="1912" duration="260"/><frame tileid="1913" duration="260"/><frame tileid="1914" duration="260"/></animation></tile>
 <tile id="1915"><animation><frame tileid="1782" duration="260"/><frame tileid="1915" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="1916"><animation><frame tileid="1782" duration="260"/><frame tileid="1916" duration="260"/><frame tileid="1917" duration="260"/><frame tileid="1918" duration="260"/></animation></tile>
 <tile id="1919"><animation><frame tileid="1782" duration="260"/><frame tileid="1919" duration="260"/><frame tileid="1920" duration="260"/><frame tileid="1921" duration="260"/></animation></tile>
 <tile id="1922"><animation><frame tileid="1782" duration="260"/><frame tileid="1922" duration="260"/><frame tileid="1923" duration="260"/><frame tileid="1924" duration="260"/></animation></tile>
 <tile id="1925"><animation><frame tileid="1782" duration="260"/><frame tileid="1925" duration="260"/><frame tileid="1926" duration="260"/><frame tileid="1927" duration="260"/></animation></tile>
 <tile id="1928"><animation><frame tileid="1782" duration="260"/><frame tileid="1928" duration="260"/><frame tileid="1929" duration="260"/><frame tileid="1930" duration="260"/></animation></tile>
 <tile id="1931"><animation><frame tileid="1782" duration="260"/><frame tileid="1931" duration="260"/><frame tileid="1932" duration="260"/><frame tileid="1933" duration="260"/></animation></tile>
 <tile id="1934"><animation><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1934" duration="260"/></animation></tile>
 <tile id="1935"><animation><frame tileid="1782" duration="260"/><frame tileid="1935" duration="260"/><frame tileid="1936" duration="260"/><frame tileid="1937" duration="260"/></animation></tile>
 <tile id="1938"><animation><frame tileid="1782" duration="260"/><frame tileid="1938" duration="260"/><frame tileid="1939" duration="260"/><frame tileid="1940" duration="260"/></animation></tile>
 <tile id="1941"><animation><frame tileid="1782" duration="260"/><frame tileid="1941" duration="260"/><frame tileid="1942" duration="260"/><frame tileid="1943" duration="260"/></animation></tile>
 <tile id="1944"><animation><frame tileid="1782" duration="260"/><frame tileid="1944" duration="260"/><frame tileid="1945" duration="260"/><frame tileid="1946" duration="260"/></animation></tile>
 <tile id="1947"><animation><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1947" duration="260"/></animation></tile>
 <tile id="1948"><animation><frame tileid="1782" duration="260"/><frame tileid="1948" duration="260"/><frame tileid="1949" duration="260"/><frame tileid="1950" duration="260"/></animation></tile>
 <tile id="1951"><animation><frame tileid="1782" duration="260"/><frame tileid="1951" duration="260"/><frame tileid="1952" duration="260"/><frame tileid="1951" duration="260"/></animation></tile>
 <tile id="1953"><animation><frame tileid="1782" duration="260"/><frame tileid="1953" duration="260"/><frame tileid="1953" duration="260"/><frame tileid="1953" duration="260"/></animation></tile>
 <tile id="1954"><animation><frame tileid="1782" duration="260"/><frame tileid="1954" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1955" duration="260"/></animation></tile>
 <tile id="1956"><animation><frame tileid="1782" duration="260"/><frame tileid="1956" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1957" duration="260"/></animation></tile>
 <tile id="1958"><animation><frame tileid="1782" duration="260"/><frame tileid="1958" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1959" duration="260"/></animation></tile>
 <tile id="1960"><animation><frame tileid="1782" duration="260"/><frame tileid="1960" duration="260"/><frame tileid="1961" duration="260"/><frame tileid="1960" duration="260"/></animation></tile>
 <tile id="1962"><animation><frame tileid="1782" duration="260"/><frame tileid="1962" duration="260"/><frame tileid="1963" duration="260"/><frame tileid="1962" duration="260"/></animation></tile>
 <tile id="1964"><animation><frame tileid="1782" duration="260"/><frame tileid="1964" duration="260"/><frame tileid="1965" duration="260"/><frame tileid="1966" duration="260"/></animation></tile>
 <tile id="1967"><animation><frame tileid="1782" duration="260"/><frame tileid="1967" duration="260"/><frame tileid="1968" duration="260"/><frame tileid="1969" duration="260"/></animation></tile>
 <tile id="1970"><animation><frame tileid="1782" duration="260"/><frame tileid="1970" duration="260"/><frame tileid="1971" duration="260"/><frame tileid="1972" duration="260"/></animation></tile>
 <tile id="1973"><animation><frame tileid="1782" duration="260"/><frame tileid="1973" duration="260"/><frame tileid="1974" duration="260"/><frame tileid="1973" duration="260"/></animation></tile>
 <tile id="1975"><animation><frame tileid="1782" duration="260"/><frame tileid="1975" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1976" duration="260"/></animation></tile>
 <tile id="1977"><animation><frame tileid="1782" duration="260"/><frame tileid="1977" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1978" duration="260"/></animation></tile>
 <tile id="1979"><animation><frame tileid="1782" duration="260"/><frame tileid="1979" duration="260"/><frame tileid="1980" duration="260"/><frame tileid="1981" duration="260"/></animation></tile>
 <tile id="1982"><animation><frame tileid="1782" duration="260"/><frame tileid="1982" duration="260"/><frame tileid="1983" duration="260"/><frame tileid="1984" duration="260"/></animation></tile>
 <tile id="1985"><animation><frame tileid="1782" duration="260"/><frame tileid="1985" duration="260"/><frame tileid="1986" duration="260"/><frame tileid="1985" duration="260"/></animation></tile>
 <tile id="1987"><animation><frame tileid="1782" duration="260"/><frame tileid="1987" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1988" duration="260"/></animation></tile>
 <tile id="1989"><animation><frame tileid="1782" duration="260"/><frame tileid="1989" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1990" duration="260"/></animation></tile>
 <tile id="1991"><animation><frame tileid="1782" duration="260"/><frame tileid="1991" duration="260"/><frame tileid="1992" duration="260"/><frame tileid="1993" duration="260"/></animation></tile>
 <tile id="1994"><animation><frame tileid="1782" duration="260"/><frame tileid="1994" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1995" duration="260"/></animation></tile>
 <tile id="1996"><animation><frame tileid="1782" duration="260"/><frame tileid="1996" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1997" duration="260"/></animation></tile>
 <tile id="1998"><animation><frame tileid="1782" duration="260"/><frame tileid="1998" duration="260"/><frame tileid="1999" duration="260"/><frame tileid="2000" duration="260"/></animation></tile>
 <tile id="2001"><animation><frame tileid="1782" duration="260"/><frame tileid="2001" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2002" duration="260"/></animation></tile>
 <tile id="2003"><animation><frame tileid="1782" duration="260"/><frame tileid="2003" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2004" duration="260"/></animation></tile>
 <tile id="2005"><animation><frame tileid="1782" duration="260"/><frame tileid="2005" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2006" duration="260"/></animation></tile>
 <tile id="2007"><animation><frame tileid="1782" duration="260"/><frame tileid="2007" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2008" duration="260"/></animation></tile>
 <tile id="2009"><animation><frame tileid="1782" duration="260"/><frame tileid="2009" duration="260"/><frame tileid="2010" duration="260"/><frame tileid="2011" duration="260"/></animation></tile>
 <tile id="2012"><animation><frame tileid="1782" duration="260"/><frame tileid="2012" duration="260"/><frame tileid="2013" duration="260"/><frame tileid="2014" duration="260"/></animation></tile>
 <tile id="2015"><animation><frame tileid="1782" duration="260"/><frame tileid="2015" duration="260"/><frame tileid="2016" duration="260"/><frame tileid="2017" duration="260"/></animation></tile>
 <tile id="2018"><animation><frame tileid="1782" duration="260"/><frame tileid="2018" duration="260"/><frame tileid="2019" duration="260"/><frame tileid="2020" duration="260"/></animation></tile>
 <tile id="2021"><animation><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2021" duration="260"/></animation></tile>
 <tile id="2022"><animation><frame tileid="1782" duration="260"/><frame tileid="2022" duration="260"/><frame tileid="2023" duration="260"/><frame tileid="2024" duration="260"/></animation></tile>
 <tile id="2025"><animation><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2025" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2026"><animation><frame tileid="1782" duration="260"/><frame tileid="2026" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2027"><animation><frame tileid="1782" duration="260"/><frame tileid="2027" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2028" duration="260"/></animation></tile>
 <tile id="2029"><animation><frame tileid="1782" duration="260"/><frame tileid="2029" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2030"><animation><frame tileid="1782" duration="260"/><frame tileid="2030" duration="260"/><frame tileid="2031" duration="260"/><frame tileid="2032" duration="260"/></animation></tile>
 <tile id="2033"><animation><frame tileid="1782" duration="260"/><frame tileid="2033" duration="260"/><frame tileid="2034" duration="260"/><frame tileid="2033" duration="260"/></animation></tile>
 <tile id="2035"><animation><frame tileid="1782" duration="260"/><frame tileid="2035" duration="260"/><frame tileid="2036" duration="260"/><frame tileid="2035" duration="260"/></animation></tile>
 <tile id="2037"><animation><frame tileid="1782" duration="260"/><frame tileid="2037" duration="260"/><frame tileid="2038" duration="260"/><frame tileid="2039" duration="260"/></animation></tile>
 <tile id="2040"><animation><frame tileid="1782" duration="260"/><frame tileid="2040" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2041"><animation><frame tileid="1782" duration="260"/><frame tileid="2041" duration="260"/><frame tileid="2042" duration="260"/><frame tileid="2043" duration="260"/></animation></tile>
 <tile id="2044"><animation><frame tileid="1782" duration="260"/><frame tileid="2044" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2045"><animation><frame tileid="1782" duration="260"/><frame tileid="2045" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2046" duration="260"/></animation></tile>
 <tile id="2047"><animation><frame tileid="1782" duration="260"/><frame tileid="2047" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2048" duration="260"/></animation></tile>
 <tile id="2049"><animation><frame tileid="1782" duration="260"/><frame tileid="2049" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2050" duration="260"/></animation></tile>
 <tile id="2051"><animation><frame tileid="1782" duration="260"/><frame tileid="2051" duration="260"/><frame tileid="2052" duration="260"/><frame tileid="2053" duration="260"/></animation></tile>
 <tile id="2054"><animation><frame tileid="1782" duration="260"/><frame tileid="2054" duration="260"/><frame tileid="2055" duration="260"/><frame tileid="2054" duration="260"/></animation></tile>
 <tile id="2056"><animation><frame tileid="1782" duration="260"/><frame tileid="2056" duration="260"/><frame tileid="2057" duration="260"/><frame tileid="2058" duration="260"/></animation></tile>
 <tile id="2059"><animation><frame tileid="1782" duration="260"/><frame tileid="2059" duration="260"/><frame tileid="2060" duration="260"/><frame tileid="2061" duration="260"/></animation></tile>
 <tile id="2062"><animation><frame tileid="1782" duration="260"/><frame tileid="2062" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2063"><animation><frame tileid="1782" duration="260"/><frame tileid="2063" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2064" duration="260"/></animation></tile>
 <tile id="2065"><animation><frame tileid="1782" duration="260"/><frame tileid="2065" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2066"><animation><frame tileid="1782" duration="260"/><frame tileid="2066" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2067"><animation><frame tileid="1782" duration="260"/><frame tileid="2067" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2068" duration="260"/></animation></tile>
 <tile id="2069"><animation><frame tileid="1782" duration="260"/><frame tileid="2069" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2070"><animation><frame tileid="1782" duration="260"/><frame tileid="2070" duration="260"/><frame tileid="2071" duration="260"/><frame tileid="2072" duration="260"/></animation></tile>
 <tile id="2073"><animation><frame tileid="1782" duration="260"/><frame tileid="2073" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2074"><animation><frame tileid="1782" duration="260"/><frame tileid="2074" duration="260"/><frame tileid="2075" duration="260"/><frame tileid="2076" duration="260"/></animation></tile>
 <tile id="2077"><animation><frame tileid="1782" duration="260"/><frame tileid="2077" duration="260"/><frame tileid="2078" duration="260"/><frame tileid="2079" duration="260"/></animation></tile>
 <tile id="2080"><animation><frame tileid="1782" duration="260"/><frame tileid="2080" duration="260"/><frame tileid="2081" duration="260"/><frame tileid="2082" duration="260"/></animation></tile>
 <tile id="2083"><animation><frame tileid="1782" duration="260"/><frame tileid="2083" duration="260"/><frame tileid="2084" duration="260"/><frame tileid="2085" duration="260"/></animation></tile>
 <tile id="2086" type="block"/>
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
 <tile id="2098" type="overlay"/>
 <tile id="2099" type="overlay"/>
 <tile id="2100" type="overlay"><animation><frame tileid="1782" duration="260"/><frame tileid="2100" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2101" type="overlay"><animation><frame tileid="2101" duration="260"/><frame tileid="2102" duration="260"/><frame tileid="2103" duration="260"/><frame tileid="2104" duration="260"/></animation></tile>
 <tile id="2105" type="overlay"><animation><frame tileid="1782" duration="260"/><frame tileid="2105" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2106" type="overlay"/>
 <tile id="2107" type="overlay"/>
 <tile id="2108" type="overlay"><animation><frame tileid="2108" duration="260"/><frame tileid="2109" duration="260"/><frame tileid="2110" duration="260"/><frame tileid="2111" duration="260"/></animation></tile>
 <tile id="2112" type="overlay"/>
 <tile id="2113" type="overlay"/>
 <tile id="2114" type="overlay"/>
 <tile id="2115" type="overlay"><animation><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2115" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2116" type="overlay"><animation><frame tileid="2116" duration="260"/><frame tileid="2117" duration="260"/><frame tileid="2118" duration="260"/><frame tileid="2119" duration="260"/></animation></tile>
 <tile id="2120" type="overlay"><animation><frame tileid="1782" duration="260"/><frame tileid="2120" duration="260"/><frame tileid="2121" duration="260"/><frame tileid="2122" duration="260"/></animation></tile>
 <tile id="2123" type="overlay"><animation><frame tileid="2123" duration="260"/><frame tileid="2124" duration="260"/><frame tileid="2123" duration="260"/><frame tileid="2125" duration="260"/></animation></tile>
 <tile id="2126" type="overlay"><animation><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2126" duration="260"/><frame tileid="2127" duration="260"/></animation></tile>
 <tile id="2128" type="overlay"><animation><frame tileid="2128" duration="260"/><frame tileid="2129" duration="260"/><frame tileid="2130" duration="260"/><frame tileid="2131" duration="260"/></animation></tile>
 <tile id="2132" type="overlay"><animation><frame tileid="2132" duration="260"/><frame tileid="2133" duration="260"/><frame tileid="2134" duration="260"/><frame tileid="2135" duration="260"/></animation></tile>
 <tile id="2136" type="overlay"><animation><frame tileid="2136" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2137" duration="260"/></animation></tile>
 <tile id="2138" type="overlay"><animation><frame tileid="2138" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2138" duration="260"/><frame tileid="2139" duration="260"/></animation></tile>
 <tile id="2140" type="overlay"><animation><frame tileid="2140" duration="260"/><frame tileid="2141" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2142" duration="260"/></animation></tile>
 <tile id="2143" type="overlay"><animation><frame tileid="2143" duration="260"/><frame tileid="2144" duration="260"/><frame tileid="2145" duration="260"/><frame tileid="2146" duration="260"/></animation></tile>
 <tile id="2147" type="overlay"><animation><frame tileid="2147" duration="260"/><frame tileid="2148" duration="260"/><frame tileid="2149" duration="260"/><frame tileid="2150" duration="260"/></animation></tile>
 <tile id="2151" type="overlay"><animation><frame tileid="2151" duration="260"/><frame tileid="2152" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="2153" duration="260"/></animation></tile>
 <tile id="2154" type="overlay"/>
 <tile id="2155" type="overlay"><animation><frame tileid="1782" duration="260"/><frame tileid="2155" duration="260"/><frame tileid="1782" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="2156" type="overlay"><animation><frame tileid="2156" duration="260"/><frame tileid="2157" duration="260"/><frame tileid="2158" duration="260"/><frame tileid="2159" duration="260"/></animation></tile>
 <tile id="2160" type="overlay"><animation><frame tileid="2160" duration="260"/><frame tileid="2161" duration="260"/><frame tileid="2162" duration="260"/><frame tileid="2163" duration="260"/></animation></tile>
 <tile id="2164" type="overlay"/>
 <tile id="2165" type="overlay"/>
 <tile id="2166" type="overlay"/>
 <tile id="2167" type="overlay"/>
 <tile id="2168" type="overlay"/>
 <tile id="2169" type="overlay"/>
 <tile id="2170" type="overlay"/>
 <tile id="2171" type="overlay"/>
 <tile id="2172" type="overlay"/>
</tileset>
