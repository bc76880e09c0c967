<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="first_flats" tilewidth="24" tileheight="24" tilecount="2288" columns="52">
 <image source="first_flats.png" width="1248" height="1056"/>
 <tile id="1717"><animation><frame tileid="1716" duration="260"/><frame tileid="1717" duration="260"/><frame tileid="1718" duration="260"/><frame tileid="1719" duration="260"/></animation></tile>
 <tile id="1720"><animation><frame tileid="1716" duration="260"/><frame tileid="1720" duration="260"/><frame tileid="1721" duration="260"/><frame tileid="1722" duration="260"/></animation></tile>
 <tile id="1723"><animation><frame tileid="1716" duration="260"/><frame tileid="1723" duration="260"/><frame tileid="1724" duration="260"/><frame tileid="1725" duration="260"/></animation></tile>
 <tile id="1726"><animation><frame tileid="1716" duration="260"/><frame tileid="1726" duration="260"/><frame tileid="1727" duration="260"/><frame tileid="1728" duration="260"/></animation></tile>
 <tile id="1729"><animation><frame tileid="1716" duration="260"/><frame tileid="1729" duration="260"/><frame tileid="1730" duration="260"/><frame tileid="1731" duration="260"/></animation></tile>
 <tile id="1732"><animation><frame tileid="1716" duration="260"/><frame tileid="1732" duration="260"/><frame tileid="1733" duration="260"/><frame tileid="1734" duration="260"/></animation></tile>
 <tile id="1735"><animation><frame tileid="1716" duration="260"/><frame tileid="1735" duration="260"/><frame tileid="1736" duration="260"/><frame tileid="1737" duration="260"/></animation></tile>
 <tile id="1738"><animation><frame tileid="1716" duration="260"/><frame tileid="1738" duration="260"/><frame tileid="1739" duration="260"/><frame tileid="1740" duration="260"/></animation></tile>
 <tile id="1741"><animation><frame tileid="1716" duration="260"/><frame tileid="1741" duration="260"/><frame tileid="1742" duration="260"/><frame tileid="1743" duration="260"/></animation></tile>
 <tile id="1744"><animation><frame tileid="1716" duration="260"/><frame tileid="1744" duration="260"/><frame tileid="1745" duration="260"/><frame tileid="1746" duration="260"/></animation></tile>
 <tile id="1747"><animation><frame tileid="1716" duration="260"/><frame tileid="1747" duration="260"/><frame tileid="1748" duration="260"/><frame tileid="1749" duration="260"/></animation></tile>
 <tile id="1750"><animation><frame tileid="1716" duration="260"/><frame tileid="1750" duration="260"/><frame tileid="1751" duration="260"/><frame tileid="1752" duration="260"/></animation></tile>
 <tile id="1753"><animation><frame tileid="1716" duration="260"/><frame tileid="1753" duration="260"/><frame tileid="1754" duration="260"/><frame tileid="1755" duration="260"/></animation></tile>
 <tile id="1756"><animation><frame tileid="1716" duration="260"/><frame tileid="1756" duration="260"/><frame tileid="1757" duration="260"/><frame tileid="1758" duration="260"/></animation></tile>
 <tile id="1759"><animation><frame tileid="1716" duration="260"/><frame tileid="1759" duration="260"/><frame tileid="1760" duration="260"/><frame tileid="1761" duration="260"/></animation></tile>
 <tile id="1762"><animation><frame tileid="1716" duration="260"/><frame tileid="1762" duration="260"/><frame tileid="1763" duration="260"/><frame tileid="1764" duration="260"/></animation></tile>
 <tile id="1765"><animation><frame tileid="1716" duration="260"/><frame tileid="1765" duration="260"/><frame tileid="1766" duration="260"/><frame tileid="1767" duration="260"/></animation></tile>
 <tile id="1768"><animation><frame tileid="1716" duration="260"/><frame tileid="1768" duration="260"/><frame tileid="1769" duration="260"/><frame tileid="1770" duration="260"/></animation></tile>
 <tile id="1771"><animation><frame tileid="1716" duration="260"/><frame tileid="1771" duration="260"/><frame tileid="1772" duration="260"/><frame tileid="1773" duration="260"/></animation></tile>
 <tile id="1774"><animation><frame tileid="1716" duration="260"/><frame tileid="1774" duration="260"/><frame tileid="1775" duration="260"/><frame tileid="1776" duration="260"/></animation></tile>
 <tile id="1777"><animation><frame tileid="1716" duration="260"/><frame tileid="1777" duration="260"/><frame tileid="1778" duration="260"/><frame tileid="1779" duration="260"/></animation></tile>
 <tile id="1780"><animation><frame tileid="1716" duration="260"/><frame tileid="1780" duration="260"/><frame tileid="1781" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="1783"><animation><frame tileid="1716" duration="260"/><frame tileid="1783" duration="260"/><frame tileid="1784" duration="260"/><frame tileid="1785" duration="260"/></animation></tile>
 <tile id="1786"><animation><frame tileid="1716" duration="260"/><frame tileid="1786" duration="260"/><frame tileid="1787" duration="260"/><frame tileid="1788" duration="260"/></animation></tile>
 <tile id="1789"><animation><frame tileid="1716" duration="260"/><frame tileid="1789" duration="260"/><frame tileid="1790" duration="260"/><frame tileid="1791" duration="260"/></animation></tile>
 <tile id="1792"><animation><frame tileid="1716" duration="260"/><frame tileid="1792" duration="260"/><frame tileid="1793" duration="260"/><frame tileid="1794" duration="260"/></animation></tile>
 <tile id="1795"><animation><frame tileid="1716" duration="260"/><frame tileid="1795" duration="260"/><frame tileid="1796" duration="260"/><frame tileid="1797" duration="260"/></animation></tile>
 <tile id="1798"><animation><frame tileid="1716" duration="260"/><frame tileid="1798" duration="260"/><frame tileid="1799" duration="260"/><frame tileid="1800" duration="260"/></animation></tile>
 <tile id="1801"><animation><frame tileid="1716" duration="260"/><frame tileid="1801" duration="260"/><frame tileid="1802" duration="260"/><frame tileid="1803" duration="260"/></animation></tile>
 <tile id="1804"><animation><frame tileid="1716" duration="260"/><frame tileid="1804" duration="260"/><frame tileid="1805" duration="260"/><frame tileid="1806" duration="260"/></animation></tile>
 <tile id="1807"><animation><frame tileid="1716" duration="260"/><frame tileid="1807" duration="260"/><frame tileid="1808" duration="260"/><frame tileid="1809" duration="260"/></animation></tile>
 <tile id="1810"><animation><frame tileid="1716" duration="260"/><frame tileid="1810" duration="260"/><frame tileid="1811" duration="260"/><frame tileid="1812" duration="260"/></animation></tile>
 <tile id="1813"><animation><frame tileid="1716" duration="260"/><frame tileid="1813" duration="260"/><frame tileid="1814" duration="260"/><frame tileid="1815" duration="260"/></animation></tile>
 <tile id="1816"><animation><frame tileid="1716" duration="260"/><frame tileid="1816" duration="260"/><frame tileid="1817" duration="260"/><frame tileid="1818" duration="260"/></animation></tile>
 <tile id="1819"><animation><frame tileid="1716" duration="260"/><frame tileid="1819" duration="260"/><frame tileid="1820" duration="260"/><frame tileid="1821" duration="260"/></animation></tile>
 <tile id="1822"><animation><frame tileid="1716" duration="260"/><frame tileid="1822" duration="260"/><frame tileid="1823" duration="260"/><frame tileid="1822" duration="260"/></animation></tile>
 <tile id="1824"><animation><frame tileid="1716" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="1825" duration="260"/><frame tileid="1824" duration="260"/></animation></tile>
 <tile id="1826"><animation><frame tileid="1716" duration="260"/><frame tileid="1826" duration="260"/><frame tileid="1827" duration="260"/><frame tileid="1828" duration="260"/></animation></tile>
 <tile id="1829"><animation><frame tileid="1716" duration="260"/><frame tileid="1829" duration="260"/><frame tileid="1830" duration="260"/><frame tileid="1831" duration="260"/></animation></tile>
 <tile id="1832"><animation><frame tileid="1716" duration="260"/><frame tileid="1832" duration="260"/><frame tileid="1833" duration="260"/><frame tileid="1834" duration="260"/></animation></tile>
 <tile id="1835"><animation><frame tileid="1716" duration="260"/><frame tileid="1835" duration="260"/><frame tileid="1836" duration="260"/><frame tileid="1835" duration="260"/></animation></tile>
 <tile id="1837"><animation><frame tileid="1716" duration="260"/><frame tileid="1837" duration="260"/><frame tileid="1838" duration="260"/><frame tileid="1839" duration="260"/></animation></tile>
 <tile id="1840"><animation><frame tileid="1716" duration="260"/><frame tileid="1840" duration="260"/><frame tileid="1841" duration="260"/><frame tileid="1842" duration="260"/></animation></tile>
 <tile id="1843"><animation><frame tileid="1716" duration="260"/><frame tileid="1843" duration="260"/><frame tileid="1844" duration="260"/><frame tileid="1845" duration="260"/></animation></tile>
 <tile id="1846"><animation><frame tileid="1716" duration="260"/><frame tileid="1846" duration="260"/><frame tileid="1847" duration="260"/><frame tileid="1848" duration="260"/></animation></tile>
 <tile id="1849"><animation><frame tileid="1716" duration="260"/><frame tileid="1849" duration="260"/><frame tileid="1850" duration="260"/><frame tileid="1851" duration="260"/></animation></tile>
 <tile id="1852"><animation><frame tileid="1716" duration="260"/><frame tileid="1852" duration="260"/><frame tileid="1853" duration="260"/><frame tileid="1854" duration="260"/></animation></tile>
 <tile id="1855"><animation><frame tileid="1716" duration="260"/><frame tileid="1855" duration="260"/><frame tileid="1856" duration="260"/><frame tileid="1857" duration="260"/></animation></tile>
 <tile id="1858"><animation><frame tileid="1716" duration="260"/><frame tileid="1858" duration="260"/><frame tileid="1859" duration="260"/><frame tileid="1860" duration="260"/></animation></tile>
 <tile id="1861"><animation><frame tileid="1716" duration="260"/><frame tileid="1861" duration="260"/><frame tileid="1862" duration="260"/><frame tileid="1863" duration="260"/></animation></tile>
 <tile id="1864"><animation><frame tileid="1716" duration="260"/><frame tileid="1864" duration="260"/><frame tileid="1865" duration="260"/><frame tileid="1866" duration="260"/></animation></tile>
 <tile id="1867"><animation><frame tileid="1716" duration="260"/><frame tileid="1867" duration="260"/><frame tileid="1868" duration="260"/><frame tileid="1869" duration="260"/></animation></tile>
 <tile id="1870"><animation><frame tileid="1716" duration="260"/><frame tileid="1870" duration="260"/><frame tileid="1871" duration="260"/><frame tileid="1872" duration="260"/></animation></tile>
 <tile id="1873"><animation><frame tileid="1716" duration="260"/><frame tileid="1873" duration="260"/><frame tileid="1874" duration="260"/><frame tileid="1875" duration="260"/></animation></tile>
 <tile id="1876"><animation><frame tileid="1716" duration="260"/><frame tileid="1876" duration="260"/><frame tileid="1877" duration="260"/><frame tileid="1878" duration="260"/></animation></tile>
 <tile id="1879"><animation><frame tileid="1716" duration="260"/><frame tileid="1879" duration="260"/><frame tileid="1880" duration="260"/><frame tileid="1881" duration="260"/></animation></tile>
 <tile id="1882"><animation><frame tileid="1716" duration="260"/><frame tileid="1882" duration="260"/><frame tileid="1883" duration="260"/><frame tileid="1884" duration="260"/></animation></tile>
 <tile id="1885"><animation><frame tileid="1716" duration="260"/><frame tileid="1885" duration="260"/><frame tileid="1886" duration="260"/><frame tileid="1887" duration="260"/></animation></tile>
 <tile id="1888"><animation><frame tileid="1716" duration="260"/><frame tileid="1888" duration="260"/><frame tileid="1889" duration="260"/><frame tileid="1890" duration="260"/></animation></tile>
 <tile id="1891"><animation><frame tileid="1716" duration="260"/><frame tileid="1891" duration="260"/><frame tileid="1892" duration="260"/><frame tileid="1893" duration="260"/></animation></tile>
 <tile id="1894"><animation><frame tileid="1716" duration="260"/><frame tileid="1894" duration="260"/><frame tileid="1895" duration="260"/><frame tileid="1896" duration="260"/></animation></tile>
 <tile id="1897"><animation><frame tileid="1716" duration="260"/><frame tileid="1897" duration="260"/><frame tileid="1898" duration="260"/><frame tileid="1899" duration="260"/></animation></tile>
 <tile id="1900"><animation><frame tileid="1716" duration="260"/><frame tileid="1900" duration="260"/><frame tileid="1901" duration="260"/><frame tileid="1902" duration="260"/></animation></tile>
 <tile id="1903"><animation><frame tileid="1716" duration="260"/><frame tileid="1903" duration="260"/><frame tileid="1904" duration="260"/><frame tileid="1903" duration="260"/></animation></tile>
 <tile id="1905"><animation><frame tileid="1716" duration="260"/><frame tileid="1905" duration="260"/><frame tileid="1906" duration="260"/><frame tileid="1907" duration="260"/></animation></tile>
 <tile id="1908"><animation><frame tileid="1716" duration="260"/><frame tileid="1908" duration="260"/><frame tileid="1909" duration="260"/><frame tileid="1910" duration="260"/></animation></tile>
 <tile id="1911"><animation><frame tileid="1716" duration="260"/><frame tileid="1911" duration="260"/><frame tileid="1912" duration="260"/><frame tileid="1913" duration="260"/></animation></tile>
 <tile id="1914"><animation><frame tileid="1716" duration="260"/><frame tileid="1914" duration="260"/><frame tileid="1915" duration="260"/><frame tileid="1916" duration="260"/></animation></tile>
 <tile id="1917"><animation><frame tileid="1716" duration="260"/><frame tileid="1917" duration="260"/><frame tileid="1918" duration="260"/><frame tileid="1919" duration="260"/></animation></tile>
 <tile id="1920"><animation><frame tileid="1716" duration="260"/><frame tileid="1920" duration="260"/><frame tileid="1921" duration="260"/><frame tileid="1922" duration="260"/></animation></tile>
 <tile id="1923"><animation><frame tileid="1716" duration="260"/><frame tileid="1923" duration="260"/><frame tileid="1924" duration="260"/><frame tileid="1925" duration="260"/></animation></tile>
 <tile id="1926"><animation><frame tileid="1716" duration="260"/><frame tileid="1926" duration="260"/><frame tileid="1927" duration="260"/><frame tileid="1928" duration="260"/></animation></tile>
 <tile id="1929"><animation><frame tileid="1716" duration="260"/><frame tileid="1929" duration="260"/><frame tileid="1930" duration="260"/><frame tileid="1931" duration="260"/></animation></tile>
 <tile id="1932"><animation><frame tileid="1716" duration="260"/><frame tileid="1932" duration="260"/><frame tileid="1933" duration="260"/><frame tileid="1932" duration="260"/></animation></tile>
 <tile id="1934"><animation><frame tileid="1716" duration="260"/><frame tileid="1934" duration="260"/><frame tileid="1935" duration="260"/><frame tileid="1934" duration="260"/></animation></tile>
 <tile id="1936"><animation><frame tileid="1716" duration="260"/><frame tileid="1936" duration="260"/><frame tileid="1937" duration="260"/><frame tileid="1938" duration="260"/></animation></tile>
 <tile id="1939"><animation><frame tileid="1716" duration="260"/><frame tileid="1939" duration="260"/><frame tileid="1940" duration="260"/><frame tileid="1941" duration="260"/></animation></tile>
 <tile id="1942"><animation><frame tileid="1716" duration="260"/><frame tileid="1942" duration="260"/><frame tileid="1943" duration="260"/><frame tileid="1944" duration="260"/></animation></tile>
 <tile id="1945"><animation><frame tileid="1716" duration="260"/><frame tileid="1945" duration="260"/><frame tileid="1946" duration="260"/><frame tileid="1947" duration="260"/></animation></tile>
 <tile id="1948"><animation><frame tileid="1716" duration="260"/><frame tileid="1948" duration="260"/><frame tileid="1949" duration="260"/><frame tileid="1950" duration="260"/></animation></tile>
 <tile id="1951"><animation><frame tileid="1716" duration="260"/><frame tileid="1951" duration="260"/><frame tileid="1952" duration="260"/><frame tileid="1953" duration="260"/></animation></tile>
 <tile id="1954"><animation><frame tileid="1716" duration="260"/><frame tileid="1954" duration="260"/><frame tileid="1955" duration="260"/><frame tileid="1956" duration="260"/></animation></tile>
 <tile id="1957"><animation><frame tileid="1716" duration="260"/><frame tileid="1957" duration="260"/><frame tileid="1716" duration="260"/><frame tileid="1958" duration="260"/></animation></tile>
 <tile id="1959"><animation><frame tileid="1716" duration="260"/><frame tileid="1959" duration="260"/><frame tileid="1716" duration="260"/><frame tileid="1960" duration="260"/></animation></tile>
 <tile id="1961"><animation><frame tileid="1716" duration="260"/><frame tileid="1961" duration="260"/><frame tileid="1962" duration="260"/><frame tileid="1963" duration="260"/></animation></tile>
 <tile id="1964"><animation><frame tileid="1716" duration="260"/><frame tileid="1964" duration="260"/><frame tileid="1965" duration="260"/><frame tileid="1966" duration="260"/></animation></tile>
 <tile id="1967"><animation><frame tileid="1716" duration="260"/><frame tileid="1967" duration="260"/><frame tileid="1968" duration="260"/><frame tileid="1969" duration="260"/></animation></tile>
 <tile id="1970"><animation><frame tileid="1716" duration="260"/><frame tileid="1970" duration="260"/><frame tileid="1971" duration="260"/><frame tileid="1972" duration="260"/></animation></tile>
 <tile id="1973"><animation><frame tileid="1716" duration="260"/><frame tileid="1973" duration="260"/><frame tileid="1974" duration="260"/><frame tileid="1973" duration="260"/></animation></tile>
 <tile id="1975"><animation><frame tileid="1716" duration="260"/><frame tileid="1975" duration="260"/><frame tileid="1976" duration="260"/><frame tileid="1975" duration="260"/></animation></tile>
 <tile id="1977"><animation><frame tileid="1716" duration="260"/><frame tileid="1977" duration="260"/><frame tileid="1978" duration="260"/><frame tileid="1979" duration="260"/></animation></tile>
 <tile id="1980"><animation><frame tileid="1716" duration="260"/><frame tileid="1980" duration="260"/><frame tileid="1716" duration="260"/><frame tileid="1981" duration="260"/></animation></tile>
 <tile id="1982"><animation><frame tileid="1716" duration="260"/><frame tileid="1982" duration="260"/><frame tileid="1716" duration="260"/><frame tileid="1983" duration="260"/></animation></tile>
 <tile id="1984"><animation><frame tileid="1716" duration="260"/><frame tileid="1984" duration="260"/><frame tileid="1985" duration="260"/><frame tileid="1986" duration="260"/></animation></tile>
 <tile id="1987"><animation><frame tileid="1716" duration="260"/><frame tileid="1987" duration="260"/><frame tileid="1988" duration="260"/><frame tileid="1989" duration="260"/></animation></tile>
 <tile id="1990"><animation><frame tileid="1716" duration="260"/><frame tileid="1990" duration="260"/><frame tileid="1991" duration="260"/><frame tileid="1992" duration="260"/></animation></tile>
 <tile id="1993"><animation><frame tileid="1716" duration="260"/><frame tileid="1993" duration="260"/><frame tileid="1994" duration="260"/><frame tileid="1995" duration="260"/></animation></tile>
 <tile id="1996"><animation><frame tileid="1716" duration="260"/><frame tileid="1996" duration="260"/><frame tileid="1997" duration="260"/><frame tileid="1998" duration="260"/></animation></tile>
 <tile id="1999"><animation><frame tileid="1716" duration="260"/><frame tileid="1999" duration="260"/><frame tileid="2000" duration="260"/><frame tileid="2001" duration="260"/></animation></tile>
 <tile id="2002"><animation><frame tileid="1716" duration="260"/><frame tileid="2002" duration="260"/><frame tileid="1716" duration="260"/><frame tileid="2003" duration="260"/></animation></tile>
 <tile id="2004"><animation><frame tileid="1716" duration="260"/><frame tileid="2004" duration="260"/><frame tileid="2005" duration="260"/><frame tileid="2006" duration="260"/></animation></tile>
 <tile id="2007"><animation><frame tileid="1716" duration="260"/><frame tileid="2007" duration="260"/><frame tileid="2008" duration="260"/><frame tileid="2009" duration="260"/></animation></tile>
 <tile id="2010"><animation><frame tileid="1716" duration="260"/><frame tileid="2010" duration="260"/><frame tileid="2011" duration="260"/><frame tileid="2012" duration="260"/></animation></tile>
 <tile id="2013"><animation><frame tileid="1716" duration="260"/><frame tileid="2013" duration="260"/><frame tileid="2014" duration="260"/><frame tileid="2015" duration="260"/></animation></tile>
 <tile id="2016"><animation><frame tileid="1716" duration="260"/><frame tileid="2016" duration="260"/><frame tileid="2017" duration="260"/><frame tileid="2018" duration="260"/></animation></tile>
 <tile id="2019"><animation><frame tileid="1716" duration="260"/><frame tileid="2019" duration="260"/><frame tileid="2020" duration="260"/><frame tileid="2019" duration="260"/></animation></tile>
 <tile id="2021"><animation><frame tileid="1716" duration="260"/><frame tileid="2021" duration="260"/><frame tileid="2022" duration="260"/><frame tileid="2023" duration="260"/></animation></tile>
 <tile id="2024"><animation><frame tileid="1716" duration="260"/><frame tileid="2024" duration="260"/><frame tileid="2025" duration="260"/><frame tileid="2026" duration="260"/></animation></tile>
 <tile id="2027"><animation><frame tileid="1716" duration="260"/><frame tileid="2027" duration="260"/><frame tileid="2028" duration="260"/><frame tileid="2029" duration="260"/></animation></tile>
 <tile id="2030"><animation><frame tileid="1716" duration="260"/><frame tileid="2030" duration="260"/><frame tileid="2031" duration="260"/><frame tileid="2032" duration="260"/></animation></tile>
 <tile id="2033"><animation><frame tileid="1716" duration="260"/><frame tileid="2033" duration="260"/><frame tileid="2034" duration="260"/><frame tileid="2035" duration="260"/></animation></tile>
 <tile id="2036"><animation><frame tileid="1716" duration="260"/><frame tileid="2036" duration="260"/><frame tileid="2037" duration="260"/><frame tileid="2038" duration="260"/></animation></tile>
 <tile id="2039"><animation><frame tileid="1716" duration="260"/><frame tileid="2039" duration="260"/><frame tileid="2040" duration="260"/><frame tileid="2041" duration="260"/></animation></tile>
 <tile id="2042"><animation><frame tileid="1716" duration="260"/><frame tileid="2042" duration="260"/><frame tileid="2043" duration="260"/><frame tileid="2044" duration="260"/></animation></tile>
 <tile id="2045"><animation><frame tileid="1716" duration="260"/><frame tileid="2045" duration="260"/><frame tileid="2046" duration="260"/><frame tileid="2045" duration="260"/></animation></tile>
 <tile id="2047"><animation><frame tileid="1716" duration="260"/><frame tileid="2047" duration="260"/><frame tileid="2048" duration="260"/><frame tileid="2049" duration="260"/></animation></tile>
 <tile id="2050"><animation><frame tileid="1716" duration="260"/><frame tileid="2050" duration="260"/><frame tileid="2051" duration="260"/><frame tileid="2052" duration="260"/></animation></tile>
 <tile id="2053"><animation><frame tileid="1716" duration="260"/><frame tileid="2053" duration="260"/><frame tileid="2054" duration="260"/><frame tileid="2055" duration="260"/></animation></tile>
 <tile id="2056"><animation><frame tileid="1716" duration="260"/><frame tileid="2056" duration="260"/><frame tileid="2057" duration="260"/><frame tileid="2058" duration="260"/></animation></tile>
 <tile id="2059"><animation><frame tileid="1716" duration="260"/><frame tileid="2059" duration="260"/><frame tileid="2060" duration="260"/><frame tileid="2061" duration="260"/></animation></tile>
 <tile id="2062"><animation><frame tileid="1716" duration="260"/><frame tileid="2062" duration="260"/><frame tileid="2063" duration="260"/><frame tileid="2064" duration="260"/></animation></tile>
 <tile id="2065"><animation><frame tileid="1716" duration="260"/><frame tileid="2065" duration="260"/><frame tileid="2066" duration="260"/><frame tileid="2067" duration="260"/></animation></tile>
 <tile id="2068"><animation><frame tileid="1716" duration="260"/><frame tileid="2068" duration="260"/><frame tileid="2069" duration="260"/><frame tileid="2070" duration="260"/></animation></tile>
 <tile id="2071"><animation><frame tileid="1716" duration="260"/><frame tileid="2071" duration="260"/><frame tileid="2072" duration="260"/><frame tileid="2073" duration="260"/></animation></tile>
 <tile id="2074"><animation><frame tileid="1716" duration="260"/><frame tileid="2074" duration="260"/><frame tileid="2075" duration="260"/><frame tileid="2076" duration="260"/></animation></tile>
 <tile id="2077"><animation><frame tileid="1716" duration="260"/><frame tileid="2077" duration="260"/><frame tileid="2078" duration="260"/><frame tileid="2079" duration="260"/></animation></tile>
 <tile id="2080"><animation><frame tileid="1716" duration="260"/><frame tileid="2080" duration="260"/><frame tileid="2081" duration="260"/><frame tileid="2082" duration="260"/></animation></tile>
 <tile id="2083"><animation><frame tileid="1716" duration="260"/><frame tileid="2083" duration="260"/><frame tileid="2084" duration="260"/><frame tileid="2085" duration="260"/></animation></tile>
 <tile id="2086"><animation><frame tileid="1716" duration="260"/><frame tileid="2086" duration="260"/><frame tileid="2087" duration="260"/><frame tileid="2088" duration="260"/></animation></tile>
 <tile id="2089"><animation><frame tileid="1716" duration="260"/><frame tileid="2089" duration="260"/><frame tileid="2090" duration="260"/><frame tileid="2091" duration="260"/></animation></tile>
 <tile id="2092"><animation><frame tileid="1716" duration="260"/><frame tileid="2092" duration="260"/><frame tileid="2093" duration="260"/><frame tileid="2094" duration="260"/></animation></tile>
 <tile id="2095"><animation><frame tileid="1716" duration="260"/><frame tileid="2095" duration="260"/><frame tileid="2096" duration="260"/><frame tileid="2097" duration="260"/></animation></tile>
 <tile id="2098"><animation><frame tileid="1716" duration="260"/><frame tileid="2098" duration="260"/><frame tileid="2099" duration="260"/><frame tileid="2100" duration="260"/></animation></tile>
 <tile id="2101"><animation><frame tileid="1716" duration="260"/><frame tileid="2101" duration="260"/><frame tileid="2102" duration="260"/><frame tileid="2103" duration="260"/></animation></tile>
 <tile id="2104"><animation><frame tileid="1716" duration="260"/><frame tileid="2104" duration="260"/><frame tileid="2105" duration="260"/><frame tileid="2106" duration="260"/></animation></tile>
 <tile id="2107"><animation><frame tileid="1716" duration="260"/><frame tileid="2107" duration="260"/><frame tileid="2108" duration="260"/><frame tileid="2109" duration="260"/></animation></tile>
 <tile id="2110"><animation><frame tileid="1716" duration="260"/><frame tileid="2110" duration="260"/><frame tileid="2111" duration="260"/><frame tileid="2112" duration="260"/></animation></tile>
 <tile id="2113"><animation><frame tileid="1716" duration="260"/><frame tileid="2113" duration="260"/><frame tileid="2114" duration="260"/><frame tileid="2115" duration="260"/></animation></tile>
 <tile id="2116"><animation><frame tileid="1716" duration="260"/><frame tileid="2116" duration="260"/><frame tileid="2117" duration="260"/><frame tileid="2118" duration="260"/></animation></tile>
 <tile id="2119"><animation><frame tileid="1716" duration="260"/><frame tileid="2119" duration="260"/><frame tileid="2120" duration="260"/><frame tileid="2121" duration="260"/></animation></tile>
 <tile id="2122"><animation><frame tileid="1716" duration="260"/><frame tileid="2122" duration="260"/><frame tileid="2123" duration="260"/><frame tileid="2124" duration="260"/></animation></tile>
 <tile id="2125"><animation><frame tileid="1716" duration="260"/><frame tileid="2125" duration="260"/><frame tileid="2126" duration="260"/><frame tileid="2127" duration="260"/></animation></tile>
 <tile id="2128"><animation><frame tileid="1716" duration="260"/><frame tileid="2128" duration="260"/><frame tileid="2129" duration="260"/><frame tileid="2130" duration="260"/></animation></tile>
 <tile id="2131"><animation><frame tileid="1716" duration="260"/><frame tileid="2131" duration="260"/><frame tileid="2132" duration="260"/><frame tileid="2133" duration="260"/></animation></tile>
 <tile id="2134"><animation><frame tileid="1716" duration="260"/><frame tileid="2134" duration="260"/><frame tileid="2135" duration="260"/><frame tileid="2136" duration="260"/></animation></tile>
 <tile id="2137"><animation><frame tileid="1716" duration="260"/><frame tileid="2137" duration="260"/><frame tileid="2138" duration="260"/><frame tileid="2139" duration="260"/></animation></tile>
 <tile id="2140"><animation><frame tileid="1716" duration="260"/><frame tileid="2140" duration="260"/><frame tileid="2141" duration="260"/><frame tileid="2142" duration="260"/></animation></tile>
 <tile id="2143"><animation><frame tileid="1716" duration="260"/><frame tileid="2143" duration="260"/><frame tileid="1716" duration="260"/><frame tileid="2144" duration="260"/></animation></tile>
 <tile id="2145"><animation><frame tileid="1716" duration="260"/><frame tileid="2145" duration="260"/><frame tileid="1716" duration="260"/><frame tileid="2146" duration="260"/></animation></tile>
 <tile id="2147"><animation><frame tileid="1716" duration="260"/><frame tileid="2147" duration="260"/><frame tileid="2148" duration="260"/><frame tileid="2149" duration="260"/></animation></tile>
 <tile id="2150"><animation><frame tileid="1716" duration="260"/><frame tileid="2150" duration="260"/><frame tileid="2151" duration="260"/><frame tileid="2152" duration="260"/></animation></tile>
 <tile id="2153"><animation><frame tileid="1716" duration="260"/><frame tileid="2153" duration="260"/><frame tileid="2154" duration="260"/><frame tileid="2155" duration="260"/></animation></tile>
 <tile id="2156"><animation><frame tileid="1716" duration="260"/><frame tileid="2156" duration="260"/><frame tileid="2157" duration="260"/><frame tileid="2158" duration="260"/></animation></tile>
 <tile id="2159"><animation><frame tileid="1716" duration="260"/><frame tileid="2159" duration="260"/><frame tileid="2160" duration="260"/><frame tileid="2161" duration="260"/></animation></tile>
 <tile id="2162"><animation><frame tileid="1716" duration="260"/><frame tileid="2162" duration="260"/><frame tileid="2163" duration="260"/><frame tileid="2164" duration="260"/></animation></tile>
 <tile id="2165"><animation><frame tileid="1716" duration="260"/><frame tileid="2165" duration="260"/><frame tileid="2166" duration="260"/><frame tileid="2167" duration="260"/></animation></tile>
 <tile id="2168"><animation><frame tileid="1716" duration="260"/><frame tileid="2168" duration="260"/><frame tileid="2169" duration="260"/><frame tileid="2170" duration="260"/></animation></tile>
 <tile id="2171"><animation><frame tileid="1716" duration="260"/><frame tileid="2171" duration="260"/><frame tileid="1716" duration="260"/><frame tileid="2172" duration="260"/></animation></tile>
 <tile id="2173"><animation><frame tileid="1716" duration="260"/><frame tileid="2173" duration="260"/><frame tileid="2174" duration="260"/><frame tileid="2175" duration="260"/></animation></tile>
 <tile id="2176"><animation><frame tileid="1716" duration="260"/><frame tileid="2176" duration="260"/><frame tileid="2177" duration="260"/><frame tileid="2178" duration="260"/></animation></tile>
 <tile id="2179"><animation><frame tileid="1716" duration="260"/><frame tileid="2179" duration="260"/><frame tileid="2180" duration="260"/><frame tileid="2181" duration="260"/></animation></tile>
 <tile id="2182"><animation><frame tileid="1716" duration="260"/><frame tileid="2182" duration="260"/><frame tileid="2183" duration="260"/><frame tileid="2184" duration="260"/></animation></tile>
 <tile id="2185"><animation><frame tileid="1716" duration="260"/><frame tileid="2185" duration="260"/><frame tileid="2186" duration="260"/><frame tileid="2187" duration="260"/></animation></tile>
 <tile id="2188"><animation><frame tileid="1716" duration="260"/><frame tileid="2188" duration="260"/><frame tileid="2189" duration="260"/><frame tileid="2190" duration="260"/></animation></tile>
 <tile id="2191"><animation><frame tileid="1716" duration="260"/><frame tileid="2191" duration="260"/><frame tileid="2192" duration="260"/><frame tileid="2193" duration="260"/></animation></tile>
 <tile id="2194"><animation><frame tileid="1716" duration="260"/><frame tileid="2194" duration="260"/><frame tileid="2195" duration="260"/><frame tileid="2196" duration="260"/></animation></tile>
 <tile id="2197"><animation><frame tileid="1716" duration="260"/><frame tileid="2197" duration="260"/><frame tileid="2198" duration="260"/><frame tileid="2199" duration="260"/></animation></tile>
 <tile id="2200"><animation><frame tileid="1716" duration="260"/><frame tileid="2200" duration="260"/><frame tileid="2201" duration="260"/><frame tileid="2202" duration="260"/></animation></tile>
 <tile id="2203"><animation><frame tileid="1716" duration="260"/><frame tileid="2203" duration="260"/><frame tileid="2204" duration="260"/><frame tileid="2205" duration="260"/></animation></tile>
 <tile id="2206"><animation><frame tileid="1716" duration="260"/><frame tileid="2206" duration="260"/><frame tileid="2207" duration="260"/><frame tileid="2208" duration="260"/></animation></tile>
 <tile id="2209" type="block"/>
 <tile id="2210" type="overlay"/>
 <tile id="2211" type="overlay"/>
 <tile id="2212" type="overlay"/>
 <tile id="2213" type="overlay"/>
 <tile id="2214" type="overlay"/>
 <tile id="2215" type="overlay"><animation><frame tileid="2215" duration="260"/><frame tileid="2216" duration="260"/><frame tileid="2217" duration="260"/><frame tileid="2216" duration="260"/></animation></tile>
 <tile id="2218" type="overlay"><animation><frame tileid="2218" duration="260"/><frame tileid="2219" duration="260"/><frame tileid="2220" duration="260"/><frame tileid="2219" duration="260"/></animation></tile>
 <tile id="2221" type="overlay"><animation><frame tileid="2221" duration="260"/><frame tileid="2222" duration="260"/><frame tileid="2223" duration="260"/><frame tileid="2222" duration="260"/></animation></tile>
 <tile id="2224" type="overlay"/>
 <tile id="2225" type="overlay"/>
 <tile id="2226" type="overlay"/>
 <tile id="2227" type="overlay"/>
 <tile id="2228" type="overlay"/>
 <tile id="2229" type="overlay"/>
 <tile id="2230" type="overlay"/>
 <tile id="2231" type="overlay"/>
 <tile id="2232" type="overlay"/>
 <tile id="2233" type="overlay"/>
 <tile id="2234" type="overlay"/>
 <tile id="2235" type="overlay"/>
 <tile id="2236" type="overlay"/>
 <tile id="2237" type="overlay"/>
 <tile id="2238" type="overlay"/>
 <tile id="2239" type="overlay"/>
 <tile id="2240" type="overlay"/>
 <tile id="2241" type="overlay"/>
 <tile id="2242" type="overlay"/>
 <tile id="2243" type="overlay"/>
 <tile id="2244" type="overlay"/>
 <tile id="2245" type="overlay"/>
 <tile id="2246" type="overlay"/>
 <tile id="2247" type="overlay"/>
 <tile id="2248" type="overlay"/>
 <tile id="2249" type="overlay"/>
 <tile id="2250" type="overlay"/>
 <tile id="2251" type="overlay"/>
 <tile id="2252" type="overlay"/>
 <tile id="2253" type="overlay"/>
 <tile id="2254" type="overlay"/>
 <tile id="2255" type="overlay"/>
 <tile id="2256" type="overlay"/>
 <tile id="2257" type="overlay"><animation><frame tileid="2257" duration="260"/><frame tileid="2258" duration="260"/><frame tileid="2257" duration="260"/><frame tileid="2259" duration="260"/></animation></tile>
 <tile id="2260" type="overlay"><animation><frame tileid="1716" duration="260"/><frame tileid="2260" duration="260"/><frame tileid="1716" duration="260"/><frame tileid="1716" duration="260"/></animation></tile>
 <tile id="2261" type="overlay"/>
 <tile id="2262" type="overlay"/>
 <tile id="2263" type="overlay"/>
 <tile id="2264" type="overlay"><animation><frame tileid="2264" duration="260"/><frame tileid="2265" duration="260"/><frame tileid="2264" duration="260"/><frame tileid="2266" duration="260"/></animation></tile>
 <tile id="2267" type="overlay"><animation><frame tileid="2267" duration="260"/><frame tileid="2268" duration="260"/><frame tileid="2267" duration="260"/><frame tileid="2269" duration="260"/></animation></tile>
 <tile id="2270" type="overlay"><animation><frame tileid="2270" duration="260"/><frame tileid="2271" duration="260"/><frame tileid="2270" duration="260"/><frame tileid="2272" duration="260"/></animation></tile>
 <tile id="2273" type="overlay"/>
 <tile id="2274" type="overlay"/>
 <tile id="2275" type="overlay"/>
 <tile id="2276" type="overlay"><animation><frame tileid="2276" duration="260"/><frame tileid="2277" duration="260"/><frame tileid="2276" duration="260"/><frame tileid="2278" duration="260"/></animation></tile>
 <tile id="2279" type="overlay"><animation><frame tileid="2279" duration="260"/><frame tileid="2280" duration="260"/><frame tileid="2279" duration="260"/><frame tileid="2281" duration="260"/></animation></tile>
</tileset>
