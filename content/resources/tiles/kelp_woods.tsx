<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="kelp_woods" tilewidth="24" tileheight="24" tilecount="2400" columns="48">
 <image source="kelp_woods.png" width="1152" height="1200"/>
 <tile id="1681"><animation><frame tileid="1680" duration="260"/><frame tileid="1681" duration="260"/><frame tileid="1682" duration="260"/><frame tileid="1681" duration="260"/></animation></tile>
 <tile id="1683"><animation><frame tileid="1680" duration="260"/><frame tileid="1683" duration="260"/><frame tileid="1684" duration="260"/><frame tileid="1683" duration="260"/></animation></tile>
 <tile id="1685"><animation><frame tileid="1680" duration="260"/><frame tileid="1685" duration="260"/><frame tileid="1686" duration="260"/><frame tileid="1685" duration="260"/></animation></tile>
 <tile id="1687"><animation><frame tileid="1680" duration="260"/><frame tileid="1687" duration="260"/><frame tileid="1688" duration="260"/><frame tileid="1687" duration="260"/></animation></tile>
 <tile id="1689"><animation><frame tileid="1680" duration="260"/><frame tileid="1689" duration="260"/><frame tileid="1690" duration="260"/><frame tileid="1689" duration="260"/></animation></tile>
 <tile id="1691"><animation><frame tileid="1680" duration="260"/><frame tileid="1691" duration="260"/><frame tileid="1692" duration="260"/><frame tileid="1691" duration="260"/></animation></tile>
 <tile id="1693"><animation><frame tileid="1680" duration="260"/><frame tileid="1693" duration="260"/><frame tileid="1694" duration="260"/><frame tileid="1693" duration="260"/></animation></tile>
 <tile id="1695"><animation><frame tileid="1680" duration="260"/><frame tileid="1695" duration="260"/><frame tileid="1696" duration="260"/><frame tileid="1695" duration="260"/></animation></tile>
 <tile id="1697"><animation><frame tileid="1680" duration="260"/><frame tileid="1697" duration="260"/><frame tileid="1698" duration="260"/><frame tileid="1697" duration="260"/></animation></tile>
 <tile id="1699"><animation><frame tileid="1680" duration="260"/><frame tileid="1699" duration="260"/><frame tileid="1700" duration="260"/><frame tileid="1699" duration="260"/></animation></tile>
 <tile id="1701"><animation><frame tileid="1680" duration="260"/><frame tileid="1701" duration="260"/><frame tileid="1702" duration="260"/><frame tileid="1701" duration="260"/></animation></tile>
 <tile id="1703"><animation><frame tileid="1680" duration="260"/><frame tileid="1703" duration="260"/><frame tileid="1704" duration="260"/><frame tileid="1703" duration="260"/></animation></tile>
 <tile id="1705"><animation><frame tileid="1680" duration="260"/><frame tileid="1705" duration="260"/><frame tileid="1706" duration="260"/><frame tileid="1705" duration="260"/></animation></tile>
 <tile id="1707"><animation><frame tileid="1680" duration="260"/><frame tileid="1707" duration="260"/><frame tileid="1708" duration="260"/><frame tileid="1707" duration="260"/></animation></tile>
 <tile id="1709"><animation><frame tileid="1680" duration="260"/><frame tileid="1709" duration="260"/><frame tileid="1710" duration="260"/><frame tileid="1709" duration="260"/></animation></tile>
 <tile id="1711"><animation><frame tileid="1680" duration="260"/><frame tileid="1711" duration="260"/><frame tileid="1712" duration="260"/><frame tileid="1713" duration="260"/></animation></tile>
 <tile id="1714"><animation><frame tileid="1680" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1714" duration="260"/></animation></tile>
 <tile id="1715"><animation><frame tileid="1680" duration="260"/><frame tileid="1715" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1680" duration="260"/></animation></tile>
 <tile id="1716"><animation><frame tileid="1680" duration="260"/><frame tileid="1716" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1717" duration="260"/></animation></tile>
 <tile id="1718"><animation><frame tileid="1680" duration="260"/><frame tileid="1718" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1719" duration="260"/></animation></tile>
 <tile id="1720"><animation><frame tileid="1680" duration="260"/><frame tileid="1720" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1721" duration="260"/></animation></tile>
 <tile id="1722"><animation><frame tileid="1680" duration="260"/><frame tileid="1722" duration="260"/><frame tileid="1723" duration="260"/><frame tileid="1724" duration="260"/></animation></tile>
 <tile id="1725"><animation><frame tileid="1680" duration="260"/><frame tileid="1725" duration="260"/><frame tileid="1726" duration="260"/><frame tileid="1727" duration="260"/></animation></tile>
 <tile id="1728"><animation><frame tileid="1680" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1728" duration="260"/></animation></tile>
 <tile id="1729"><animation><frame tileid="1680" duration="260"/><frame tileid="1729" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1730" duration="260"/></animation></tile>
 <tile id="1731"><animation><frame tileid="1680" duration="260"/><frame tileid="1731" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1732" duration="260"/></animation></tile>
 <tile id="1733"><animation><frame tileid="1680" duration="260"/><frame tileid="1733" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1734" duration="260"/></animation></tile>
 <tile id="1735"><animation><frame tileid="1680" duration="260"/><frame tileid="1735" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1736" duration="260"/></animation></tile>
 <tile id="1737"><animation><frame tileid="1680" duration="260"/><frame tileid="1737" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1738" duration="260"/></animation></tile>
 <tile id="1739"><animation><frame tileid="1680" duration="260"/><frame tileid="1739" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1740" duration="260"/></animation></tile>
 <tile id="1741"><animation><frame tileid="1680" duration="260"/><frame tileid="1741" duration="260"/><frame tileid="1742" duration="260"/><frame tileid="1743" duration="260"/></animation></tile>
 <tile id="1744"><animation><frame tileid="1680" duration="260"/><frame tileid="1744" duration="260"/><frame tileid="1745" duration="260"/><frame tileid="1746" duration="260"/></animation></tile>
 <tile id="1747"><animation><frame tileid="1680" duration="260"/><frame tileid="1747" duration="260"/><frame tileid="1748" duration="260"/><frame tileid="1749" duration="260"/></animation></tile>
 <tile id="1750"><animation><frame tileid="1680" duration="260"/><frame tileid="1750" duration="260"/><frame tileid="1751" duration="260"/><frame tileid="1752" duration="260"/></animation></tile>
 <tile id="1753"><animation><frame tileid="1680" duration="260"/><frame tileid="1753" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1754" duration="260"/></animation></tile>
 <tile id="1755"><animation><frame tileid="1680" duration="260"/><frame tileid="1755" duration="260"/><frame tileid="1756" duration="260"/><frame tileid="1755" duration="260"/></animation></tile>
 <tile id="1757"><animation><frame tileid="1680" duration="260"/><frame tileid="1757" duration="260"/><frame tileid="1758" duration="260"/><frame tileid="1757" duration="260"/></animation></tile>
 <tile id="1759"><animation><frame tileid="1680" duration="260"/><frame tileid="1759" duration="260"/><frame tileid="1760" duration="260"/><frame tileid="1759" duration="260"/></animation></tile>
 <tile id="1761"><animation><frame tileid="1680" duration="260"/><frame tileid="1761" duration="260"/><frame tileid="1762" duration="260"/><frame tileid="1761" duration="260"/></animation></tile>
 <tile id="1763"><animation><frame tileid="1680" duration="260"/><frame tileid="1763" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1764" duration="260"/></animation></tile>
 <tile id="1765"><animation><frame tileid="1680" duration="260"/><frame tileid="1765" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1766" duration="260"/></animation></tile>
 <tile id="1767"><animation><frame tileid="1680" duration="260"/><frame tileid="1767" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1768" duration="260"/></animation></tile>
 <tile id="1769"><animation><frame tileid="1680" duration="260"/><frame tileid="1769" duration="260"/><frame tileid="1770" duration="260"/><frame tileid="1769" duration="260"/></animation></tile>
 <tile id="1771"><animation><frame tileid="1680" duration="260"/><frame tileid="1771" duration="260"/><frame tileid="1772" duration="260"/><frame tileid="1771" duration="260"/></animation></tile>
 <tile id="1773"><animation><frame tileid="1680" duration="260"/><frame tileid="1773" duration="260"/><frame tileid="1774" duration="260"/><frame tileid="1773" duration="260"/></animation></tile>
 <tile id="1775"><animation><frame tileid="1680" duration="260"/><frame tileid="1775" duration="260"/><frame tileid="1776" duration="260"/><frame tileid="1775" duration="260"/></animation></tile>
 <tile id="1777"><animation><frame tileid="1680" duration="260"/><frame tileid="1777" duration="260"/><frame tileid="1778" duration="260"/><frame tileid="1777" duration="260"/></animation></tile>
 <tile id="1779"><animation><frame tileid="1680" duration="260"/><frame tileid="1779" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1780" duration="260"/></animation></tile>
 <tile id="1781"><animation><frame tileid="1680" duration="260"/><frame tileid="1781" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1782" duration="260"/></animation></tile>
 <tile id="1783"><animation><frame tileid="1680" duration="260"/><frame tileid="1783" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1784" duration="260"/></animation></tile>
 <tile id="1785"><animation><frame tileid="1680" duration="260"/><frame tileid="1785" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1786" duration="260"/></animation></tile>
 <tile id="1787"><animation><frame tileid="1680" duration="260"/><frame tileid="1787" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1788" duration="260"/></animation></tile>
 <tile id="1789"><animation><frame tileid="1680" duration="260"/><frame tileid="1789" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1790" duration="260"/></animation></tile>
 <tile id="1791"><animation><frame tileid="1680" duration="260"/><frame tileid="1791" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1792" duration="260"/></animation></tile>
 <tile id="1793"><animation><frame tileid="1680" duration="260"/><frame tileid="1793" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1794" duration="260"/></animation></tile>
 <tile id="1795"><animation><frame tileid="1680" duration="260"/><frame tileid="1795" duration="260"/><frame tileid="1796" duration="260"/><frame tileid="1795" duration="260"/></animation></tile>
 <tile id="1797"><animation><frame tileid="1680" duration="260"/><frame tileid="1797" duration="260"/><frame tileid="1798" duration="260"/><frame tileid="1797" duration="260"/></animation></tile>
 <tile id="1799"><animation><frame tileid="1680" duration="260"/><frame tileid="1799" duration="260"/><frame tileid="1800" duration="260"/><frame tileid="1799" duration="260"/></animation></tile>
 <tile id="1801"><animation><frame tileid="1680" duration="260"/><frame tileid="1801" duration="260"/><frame tileid="1802" duration="260"/><frame tileid="1801" duration="260"/></animation></tile>
 <tile id="1803"><animation><frame tileid="1680" duration="260"/><frame tileid="1803" duration="260"/><frame tileid="1804" duration="260"/><frame tileid="1803" duration="260"/></animation></tile>
 <tile id="1805"><animation><frame tileid="1680" duration="260"/><frame tileid="1805" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1806" duration="260"/></animation></tile>
 <tile id="1807"><animation><frame tileid="1680" duration="260"/><frame tileid="1807" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1808" duration="260"/></animation></tile>
 <tile id="1809"><animation><frame tileid="1680" duration="260"/><frame tileid="1809" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1810" duration="260"/></animation></tile>
 <tile id="1811"><animation><frame tileid="1680" duration="260"/><frame tileid="1811" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1812" duration="260"/></animation></tile>
 <tile id="1813"><animation><frame tileid="1680" duration="260"/><frame tileid="1813" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1814" duration="260"/></animation></tile>
 <tile id="1815"><animation><frame tileid="1680" duration="260"/><frame tileid="1815" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1816" duration="260"/></animation></tile>
 <tile id="1817"><animation><frame tileid="1680" duration="260"/><frame tileid="1817" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1818" duration="260"/></animation></tile>
 <tile id="1819"><animation><frame tileid="1680" duration="260"/><frame tileid="1819" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1820" duration="260"/></animation></tile>
 <tile id="1821"><animation><frame tileid="1680" duration="260"/><frame tileid="1821" duration="260"/><frame tileid="1822" duration="260"/><frame tileid="1821" duration="260"/></animation></tile>
 <tile id="1823"><animation><frame tileid="1680" duration="260"/><frame tileid="1823" duration="260"/><frame tileid="1824" duration="260"/><frame tileid="1823" duration="260"/></animation></tile>
 <tile id="1825"><animation><frame tileid="1680" duration="260"/><frame tileid="1825" duration="260"/><frame tileid="1826" duration="260"/><frame tileid="1825" duration="260"/></animation></tile>
 <tile id="1827"><animation><frame tileid="1680" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1827" duration="260"/><frame tileid="1680" duration="260"/></animation></tile>
 <tile id="1828"><animation><frame tileid="1680" duration="260"/><frame tileid="1828" duration="260"/><frame tileid="1829" duration="260"/><frame tileid="1830" duration="260"/></animation></tile>
 <tile id="1831"><animation><frame tileid="1680" duration="260"/><frame tileid="1831" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1832" duration="260"/></animation></tile>
 <tile id="1833"><animation><frame tileid="1680" duration="260"/><frame tileid="1833" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1834" duration="260"/></animation></tile>
 <tile id="1835"><animation><frame tileid="1680" duration="260"/><frame tileid="1835" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1836" duration="260"/></animation></tile>
 <tile id="1837"><animation><frame tileid="1680" duration="260"/><frame tileid="1837" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1838" duration="260"/></animation></tile>
 <tile id="1839"><animation><frame tileid="1680" duration="260"/><frame tileid="1839" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1840" duration="260"/></animation></tile>
 <tile id="1841"><animation><frame tileid="1680" duration="260"/><frame tileid="1841" duration="260"/><frame tileid="1842" duration="260"/><frame tileid="1841" duration="260"/></animation></tile>
 <tile id="1843"><animation><frame tileid="1680" duration="260"/><frame tileid="1843" duration="260"/><frame tileid="1844" duration="260"/><frame tileid="1843" duration="260"/></animation></tile>
 <tile id="1845"><animation><frame tileid="1680" duration="260"/><frame tileid="1845" duration="260"/><frame tileid="1846" duration="260"/><frame tileid="1845" duration="260"/></animation></tile>
 <tile id="1847"><animation><frame tileid="1680" duration="260"/><frame tileid="1847" duration="260"/><frame tileid="1848" duration="260"/><frame tileid="1847" duration="260"/></animation></tile>
 <tile id="1849"><animation><frame tileid="1680" duration="260"/><frame tileid="1849" duration="260"/><frame tileid="1850" duration="260"/><frame tileid="1849" duration="260"/></animation></tile>
 <tile id="1851"><animation><frame tileid="1680" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1851" duration="260"/><frame tileid="1680" duration="260"/></animation></tile>
 <tile id="1852"><animation><frame tileid="1680" duration="260"/><frame tileid="1852" duration="260"/><frame tileid="1853" duration="260"/><frame tileid="1852" duration="260"/></animation></tile>
 <tile id="1854"><animation><frame tileid="1680" duration="260"/><frame tileid="1854" duration="260"/><frame tileid="1855" duration="260"/><frame tileid="1854" duration="260"/></animation></tile>
 <tile id="1856"><animation><frame tileid="1680" duration="260"/><frame tileid="1856" duration="260"/><frame tileid="1857" duration="260"/><frame tileid="1856" duration="260"/></animation></tile>
 <tile id="1858"><animation><frame tileid="1680" duration="260"/><frame tileid="1858" duration="260"/><frame tileid="1858" duration="260"/><frame tileid="1858" duration="260"/></animation></tile>
 <tile id="1859"><animation><frame tileid="1680" duration="260"/><frame tileid="1859" duration="260"/><frame tileid="1860" duration="260"/><frame tileid="1859" duration="260"/></animation></tile>
 <tile id="1861"><animation><frame tileid="1680" duration="260"/><frame tileid="1861" duration="260"/><frame tileid="1862" duration="260"/><frame tileid="1861" duration="260"/></animation></tile>
 <tile id="1863"><animation><frame tileid="1680" duration="260"/><frame tileid="1863" duration="260"/><frame tileid="1864" duration="260"/><frame tileid="1863" duration="260"/></animation></tile>
 <tile id="1865"><animation><frame tileid="1680" duration="260"/><frame tileid="1865" duration="260"/><frame tileid="1866" duration="260"/><frame tileid="1865" duration="260"/></animation></tile>
 <tile id="1867"><animation><frame tileid="1680" duration="260"/><frame tileid="1867" duration="260"/><frame tileid="1868" duration="260"/><frame tileid="1867" duration="260"/></animation></tile>
 <tile id="1869"><animation><frame tileid="1680" duration="260"/><frame tileid="1869" duration="260"/><frame tileid="1870" duration="260"/><frame tileid="1869" duration="260"/></animation></tile>
 <tile id="1871"><animation><frame tileid="1680" duration="260"/><frame tileid="1871" duration="260"/><frame tileid="1872" duration="260"/><frame tileid="1873" duration="260"/></animation></tile>
 <tile id="1874"><animation><frame tileid="1680" duration="260"/><frame tileid="1874" duration="260"/><frame tileid="1875" duration="260"/><frame tileid="1874" duration="260"/></animation></tile>
 <tile id="1876"><animation><frame tileid="1680" duration="260"/><frame tileid="1876" duration="260"/><frame tileid="1877" duration="260"/><frame tileid="1876" duration="260"/></animation></tile>
 <tile id="1878"><animation><frame tileid="1680" duration="260"/><frame tileid="1878" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1879" duration="260"/></animation></tile>
 <tile id="1880"><animation><frame tileid="1680" duration="260"/><frame tileid="1880" duration="260"/><frame tileid="1881" duration="260"/><frame tileid="1882" duration="260"/></animation></tile>
 <tile id="1883"><animation><frame tileid="1680" duration="260"/><frame tileid="1883" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1884" duration="260"/></animation></tile>
 <tile id="1885" type="block"/>
 <tile id="1886" type="overlay"/>
 <tile id="1887" type="overlay"/>
 <tile id="1888" type="overlay"/>
 <tile id="1889" type="overlay"/>
 <tile id="1890" type="overlay"><animation><frame tileid="1890" duration="260"/><frame tileid="1891" duration="260"/><frame tileid="1892" duration="260"/><frame tileid="1891" duration="260"/></animation></tile>
 <tile id="1893" type="overlay"/>
 <tile id="1894" type="overlay"/>
 <tile id="1895" type="overlay"/>
 <tile id="1896" type="overlay"/>
 <tile id="1897" type="overlay"><animation><frame tileid="1897" duration="260"/><frame tileid="1898" duration="260"/><frame tileid="1899" duration="260"/><frame tileid="1898" duration="260"/></animation></tile>
 <tile id="1900" type="overlay"/>
 <tile id="1901" type="overlay"/>
 <tile id="1902" type="overlay"/>
 <tile id="1903" type="overlay"/>
 <tile id="1904" type="overlay"/>
 <tile id="1905" type="overlay"/>
 <tile id="1906" type="overlay"/>
 <tile id="1907" type="overlay"/>
 <tile id="1908" type="overlay"/>
 <tile id="1909" type="overlay"/>
 <tile id="1910" type="overlay"/>
 <tile id="1911" type="overlay"><animation><frame tileid="1911" duration="260"/><frame tileid="1912" duration="260"/><frame tileid="1913" duration="260"/><frame tileid="1912" duration="260"/></animation></tile>
 <tile id="1914" type="overlay"/>
 <tile id="1915" type="overlay"/>
 <tile id="1916" type="overlay"/>
 <tile id="1917" type="overlay"/>
 <tile id="1918" type="overlay"/>
 <tile id="1919" type="overlay"/>
 <tile id="1920" type="overlay"/>
 <tile id="1921" type="overlay"/>
 <tile id="1922" type="overlay"/>
 <tile id="1923" type="overlay"/>
 <tile id="1924" type="overlay"/>
 <tile id="1925" type="overlay"/>
 <tile id="1926" type="overlay"/>
 <tile id="1927" type="overlay"/>
 <tile id="1928" type="overlay"/>
 <tile id="1929" type="overlay"/>
 <tile id="1930" type="overlay"/>
 <tile id="1931" type="overlay"/>
 <tile id="1932" type="overlay"/>
 <tile id="1933" type="overlay"/>
 <tile id="1934" type="overlay"/>
 <tile id="1935" type="overlay"/>
 <tile id="1936" type="overlay"/>
 <tile id="1937" type="overlay"/>
 <tile id="1938" type="overlay"/>
 <tile id="1939" type="overlay"/>
 <tile id="1940" type="overlay"/>
 <tile id="1941" type="overlay"/>
 <tile id="1942" type="overlay"/>
 <tile id="1943" type="overlay"/>
 <tile id="1944" type="overlay"/>
 <tile id="1945" type="overlay"/>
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
 <tile id="1969" type="overlay"/>
 <tile id="1970" type="overlay"><animation><frame tileid="1970" duration="260"/><frame tileid="1971" duration="260"/><frame tileid="1970" duration="260"/><frame tileid="1972" duration="260"/></animation></tile>
 <tile id="1973" type="overlay"><animation><frame tileid="1973" duration="260"/><frame tileid="1974" duration="260"/><frame tileid="1973" duration="260"/><frame tileid="1975" duration="260"/></animation></tile>
 <tile id="1976" type="overlay"><animation><frame tileid="1976" duration="260"/><frame tileid="1977" duration="260"/><frame tileid="1976" duration="260"/><frame tileid="1978" duration="260"/></animation></tile>
 <tile id="1979" type="overlay"><animation><frame tileid="1979" duration="260"/><frame tileid="1980" duration="260"/><frame tileid="1979" duration="260"/><frame tileid="1981" duration="260"/></animation></tile>
 <tile id="1982" type="overlay"><animation><frame tileid="1982" duration="260"/><frame tileid="1983" duration="260"/><frame tileid="1982" duration="260"/><frame tileid="1984" duration="260"/></animation></tile>
 <tile id="1985" type="overlay"><animation><frame tileid="1985" duration="260"/><frame tileid="1986" duration="260"/><frame tileid="1985" duration="260"/><frame tileid="1987" duration="260"/></animation></tile>
 <tile id="1988" type="overlay"/>
 <tile id="1989" type="overlay"/>
 <tile id="1990" type="overlay"/>
 <tile id="1991" type="overlay"/>
 <tile id="1992" type="overlay"/>
 <tile id="1993" type="overlay"/>
 <tile id="1994" type="overlay"/>
 <tile id="1995" type="overlay"/>
 <tile id="1996" type="overlay"/>
 <tile id="1997" type="overlay"/>
 <tile id="1998" type="overlay"/>
 <tile id="1999" type="overlay"><animation><frame tileid="1999" duration="260"/><frame tileid="2000" duration="260"/><frame tileid="1999" duration="260"/><frame tileid="2001" duration="260"/></animation></tile>
 <tile id="2002" type="overlay"><animation><frame tileid="2002" duration="260"/><frame tileid="2003" duration="260"/><frame tileid="2002" duration="260"/><frame tileid="2004" duration="260"/></animation></tile>
 <tile id="2005" type="overlay"><animation><frame tileid="2005" duration="260"/><frame tileid="2006" duration="260"/><frame tileid="2005" duration="260"/><frame tileid="2007" duration="260"/></animation></tile>
 <tile id="2008" type="overlay"><animation><frame tileid="2008" duration="260"/><frame tileid="2009" duration="260"/><frame tileid="2008" duration="260"/><frame tileid="2010" duration="260"/></animation></tile>
 <tile id="2011" type="overlay"><animation><frame tileid="2011" duration="260"/><frame tileid="2012" duration="260"/><frame tileid="2011" duration="260"/><frame tileid="2013" duration="260"/></animation></tile>
 <tile id="2014" type="overlay"><animation><frame tileid="2014" duration="260"/><frame tileid="2015" duration="260"/><frame tileid="2014" duration="260"/><frame tileid="2016" duration="260"/></animation></tile>
 <tile id="2017" type="overlay"><animation><frame tileid="2017" duration="260"/><frame tileid="2018" duration="260"/><frame tileid="2017" duration="260"/><frame tileid="2019" duration="260"/></animation></tile>
 <tile id="2020" type="overlay"><animation><frame tileid="2020" duration="260"/><frame tileid="2021" duration="260"/><frame tileid="2020" duration="260"/><frame tileid="2022" duration="260"/></animation></tile>
 <tile id="2023" type="overlay"><animation><frame tileid="2023" duration="260"/><frame tileid="2024" duration="260"/><frame tileid="2023" duration="260"/><frame tileid="2025" duration="260"/></animation></tile>
 <tile id="2026" type="overlay"/>
 <tile id="2027" type="overlay"/>
 <tile id="2028" type="overlay"/>
 <tile id="2029" type="overlay"/>
 <tile id="2030" type="overlay"/>
 <tile id="2031" type="overlay"/>
 <tile id="2032" type="overlay"><animation><frame tileid="2032" duration="260"/><frame tileid="2033" duration="260"/><frame tileid="2032" duration="260"/><frame tileid="2034" duration="260"/></animation></tile>
 <tile id="2035" type="overlay"><animation><frame tileid="2035" duration="260"/><frame tileid="2036" duration="260"/><frame tileid="2035" duration="260"/><frame tileid="2037" duration="260"/></animation></tile>
 <tile id="2038" type="overlay"><animation><frame tileid="2038" duration="260"/><frame tileid="2039" duration="260"/><frame tileid="2038" duration="260"/><frame tileid="2040" duration="260"/></animation></tile>
 <tile id="2041" type="overlay"><animation><frame tileid="2041" duration="260"/><frame tileid="2042" duration="260"/><frame tileid="2041" duration="260"/><frame tileid="2043" duration="260"/></animation></tile>
 <tile id="2044" type="overlay"><animation><frame tileid="2044" duration="260"/><frame tileid="2045" duration="260"/><frame tileid="2044" duration="260"/><frame tileid="2046" duration="260"/></animation></tile>
 <tile id="2047" type="overlay"><animation><frame tileid="2047" duration="260"/><frame tileid="2048" duration="260"/><frame tileid="2047" duration="260"/><frame tileid="2049" duration="260"/></animation></tile>
 <tile id="2050" type="overlay"><animation><frame tileid="2050" duration="260"/><frame tileid="2051" duration="260"/><frame tileid="2050" duration="260"/><frame tileid="2052" duration="260"/></animation></tile>
 <tile id="2053" type="overlay"><animation><frame tileid="2053" duration="260"/><frame tileid="2054" duration="260"/><frame tileid="2053" duration="260"/><frame tileid="2055" duration="260"/></animation></tile>
 <tile id="2056" type="overlay"><animation><frame tileid="2056" duration="260"/><frame tileid="2057" duration="260"/><frame tileid="2056" duration="260"/><frame tileid="2058" duration="260"/></animation></tile>
 <tile id="2059" type="overlay"><animation><frame tileid="2059" duration="260"/><frame tileid="2060" duration="260"/><frame tileid="2059" duration="260"/><frame tileid="2061" duration="260"/></animation></tile>
 <tile id="2062" type="overlay"><animation><frame tileid="2062" duration="260"/><frame tileid="2063" duration="260"/><frame tileid="2062" duration="260"/><frame tileid="2064" duration="260"/></animation></tile>
 <tile id="2065" type="overlay"/>
 <tile id="2066" type="overlay"/>
 <tile id="2067" type="overlay"/>
 <tile id="2068" type="overlay"/>
 <tile id="2069" type="overlay"/>
 <tile id="2070" type="overlay"><animation><frame tileid="2070" duration="260"/><frame tileid="2071" duration="260"/><frame tileid="2070" duration="260"/><frame tileid="2072" duration="260"/></animation></tile>
 <tile id="2073" type="overlay"><animation><frame tileid="2073" duration="260"/><frame tileid="2074" duration="260"/><frame tileid="2073" duration="260"/><frame tileid="2075" duration="260"/></animation></tile>
 <tile id="2076" type="overlay"><animation><frame tileid="2076" duration="260"/><frame tileid="2077" duration="260"/><frame tileid="2076" duration="260"/><frame tileid="2078" duration="260"/></animation></tile>
 <tile id="2079" type="overlay"><animation><frame tileid="2079" duration="260"/><frame tileid="2080" duration="260"/><frame tileid="2079" duration="260"/><frame tileid="2081" duration="260"/></animation></tile>
 <tile id="2082" type="overlay"><animation><frame tileid="2082" duration="260"/><frame tileid="2083" duration="260"/><frame tileid="2082" duration="260"/><frame tileid="2084" duration="260"/></animation></tile>
 <tile id="2085" type="overlay"><animation><frame tileid="2085" duration="260"/><frame tileid="2086" duration="260"/><frame tileid="2085" duration="260"/><frame tileid="2087" duration="260"/></animation></tile>
 <tile id="2088" type="overlay"><animation><frame tileid="2088" duration="260"/><frame tileid="2089" duration="260"/><frame tileid="2088" duration="260"/><frame tileid="2090" duration="260"/></animation></tile>
 <tile id="2091" type="overlay"><animation><frame tileid="2091" duration="260"/><frame tileid="2092" duration="260"/><frame tileid="2091" duration="260"/><frame tileid="2093" duration="260"/></animation></tile>
 <tile id="2094" type="overlay"><animation><frame tileid="2094" duration="260"/><frame tileid="2095" duration="260"/><frame tileid="2094" duration="260"/><frame tileid="2096" duration="260"/></animation></tile>
 <tile id="2097" type="overlay"><animation><frame tileid="2097" duration="260"/><frame tileid="2098" duration="260"/><frame tileid="2097" duration="260"/><frame tileid="2099" duration="260"/></animation></tile>
 <tile id="2100" type="overlay"><animation><frame tileid="2100" duration="260"/><frame tileid="2101" duration="260"/><frame tileid="2100" duration="260"/><frame tileid="2102" duration="260"/></animation></tile>
 <tile id="2103" type="overlay"/>
 <tile id="2104" type="overlay"/>
 <tile id="2105" type="overlay"/>
 <tile id="2106" type="overlay"/>
 <tile id="2107" type="overlay"/>
 <tile id="2108" type="overlay"/>
 <tile id="2109" type="overlay"><animation><frame tileid="2109" duration="260"/><frame tileid="2110" duration="260"/><frame tileid="2109" duration="260"/><frame tileid="2111" duration="260"/></animation></tile>
 <tile id="2112" type="overlay"><animation><frame tileid="2112" duration="260"/><frame tileid="2113" duration="260"/><frame tileid="2112" duration="260"/><frame tileid="2114" duration="260"/></animation></tile>
 <tile id="2115" type="overlay"><animation><frame tileid="2115" duration="260"/><frame tileid="2116" duration="260"/><frame tileid="2115" duration="260"/><frame tileid="2117" duration="260"/></animation></tile>
 <tile id="2118" type="overlay"><animation><frame tileid="2118" duration="260"/><frame tileid="2119" duration="260"/><frame tileid="2118" duration="260"/><frame tileid="2120" duration="260"/></animation></tile>
 <tile id="2121" type="overlay"><animation><frame tileid="2121" duration="260"/><frame tileid="2122" duration="260"/><frame tileid="2121" duration="260"/><frame tileid="2123" duration="260"/></animation></tile>
 <tile id="2124" type="overlay"><animation><frame tileid="2124" duration="260"/><frame tileid="2125" duration="260"/><frame tileid="2124" duration="260"/><frame tileid="2126" duration="260"/></animation></tile>
 <tile id="2127" type="overlay"><animation><frame tileid="2127" duration="260"/><frame tileid="2128" duration="260"/><frame tileid="2127" duration="260"/><frame tileid="2129" duration="260"/></animation></tile>
 <tile id="2130" type="overlay"><animation><frame tileid="2130" duration="260"/><frame tileid="2131" duration="260"/><frame tileid="2130" duration="260"/><frame tileid="2132" duration="260"/></animation></tile>
 <tile id="2133" type="overlay"><animation><frame tileid="2133" duration="260"/><frame tileid="2134" duration="260"/><frame tileid="2133" duration="260"/><frame tileid="2135" duration="260"/></animation></tile>
 <tile id="2136" type="overlay"><animation><frame tileid="2136" duration="260"/><frame tileid="2137" duration="260"/><frame tileid="2136" duration="260"/><frame tileid="2138" duration="260"/></animation></tile>
 <tile id="2139" type="overlay"><animation><frame tileid="2139" duration="260"/><frame tileid="2140" duration="260"/><frame tileid="2139" duration="260"/><frame tileid="2141" duration="260"/></animation></tile>
 <tile id="2142" type="overlay"/>
 <tile id="2143" type="overlay"/>
 <tile id="2144" type="overlay"/>
 <tile id="2145" type="overlay"/>
 <tile id="2146" type="overlay"/>
 <tile id="2147" type="overlay"/>
 <tile id="2148" type="overlay"/>
 <tile id="2149" type="overlay"/>
 <tile id="2150" type="overlay"/>
 <tile id="2151" type="overlay"/>
 <tile id="2152" type="overlay"/>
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
 <tile id="2170" type="overlay"/>
 <tile id="2171" type="overlay"/>
 <tile id="2172" type="overlay"/>
 <tile id="2173" type="overlay"/>
 <tile id="2174" type="overlay"/>
 <tile id="2175" type="overlay"/>
 <tile id="2176" type="overlay"/>
 <tile id="2177" type="overlay"/>
 <tile id="2178" type="overlay"/>
 <tile id="2179" type="overlay"/>
 <tile id="2180" type="overlay"/>
 <tile id="2181" type="overlay"/>
 <tile id="2182" type="overlay"/>
 <tile id="2183" type="overlay"/>
 <tile id="2184" type="overlay"><animation><frame tileid="2184" duration="260"/><frame tileid="2185" duration="260"/><frame tileid="2184" duration="260"/><frame tileid="2186" duration="260"/></animation></tile>
 <tile id="2187" type="overlay"/>
 <tile id="2188" type="overlay"><animation><frame tileid="2188" duration="260"/><frame tileid="2189" duration="260"/><frame tileid="2188" duration="260"/><frame tileid="2190" duration="260"/></animation></tile>
 <tile id="2191" type="overlay"><animation><frame tileid="2191" duration="260"/><frame tileid="2192" duration="260"/><frame tileid="2191" duration="260"/><frame tileid="2193" duration="260"/></animation></tile>
 <tile id="2194" type="overlay"/>
 <tile id="2195" type="overlay"/>
 <tile id="2196" type="overlay"><animation><frame tileid="2196" duration="260"/><frame tileid="2197" duration="260"/><frame tileid="2196" duration="260"/><frame tileid="2198" duration="260"/></animation></tile>
 <tile id="2199" type="overlay"><animation><frame tileid="2199" duration="260"/><frame tileid="2200" duration="260"/><frame tileid="2199" duration="260"/><frame tileid="2201" duration="260"/></animation></tile>
 <tile id="2202" type="overlay"><animation><frame tileid="2202" duration="260"/><frame tileid="2203" duration="260"/><frame tileid="2202" duration="260"/><frame tileid="2204" duration="260"/></animation></tile>
 <tile id="2205" type="overlay"/>
 <tile id="2206" type="overlay"/>
 <tile id="2207" type="overlay"/>
 <tile id="2208" type="overlay"/>
 <tile id="2209" type="overlay"/>
 <tile id="2210" type="overlay"><animation><frame tileid="2210" duration="260"/><frame tileid="2211" duration="260"/><frame tileid="2210" duration="260"/><frame tileid="2212" duration="260"/></animation></tile>
 <tile id="2213" type="overlay"><animation><frame tileid="2213" duration="260"/><frame tileid="2214" duration="260"/><frame tileid="2213" duration="260"/><frame tileid="2215" duration="260"/></animation></tile>
 <tile id="2216" type="overlay"><animation><frame tileid="2216" duration="260"/><frame tileid="2217" duration="260"/><frame tileid="2216" duration="260"/><frame tileid="2218" duration="260"/></animation></tile>
 <tile id="2219" type="overlay"><animation><frame tileid="1680" duration="260"/><frame tileid="2219" duration="260"/><frame tileid="1680" duration="260"/><frame tileid="1680" duration="260"/></animation></tile>
 <tile id="2220" type="overlay"/>
 <tile id="2221" type="overlay"/>
 <tile id="2222" type="overlay"/>
 <tile id="2223" type="overlay"><animation><frame tileid="2223" duration="260"/><frame tileid="2224" duration="260"/><frame tileid="2225" duration="260"/><frame tileid="2224" duration="260"/></animation></tile>
 <tile id="2226" type="overlay"/>
 <tile id="2227" type="overlay"/>
 <tile id="2228" type="overlay"><animation><frame tileid="2228" duration="260"/><frame tileid="2229" duration="260"/><frame tileid="2228" duration="260"/><frame tileid="2230" duration="260"/></animation></tile>
 <tile id="2231" type="overlay"><animation><frame tileid="2231" duration="260"/><frame tileid="2232" duration="260"/><frame tileid="2231" duration="260"/><frame tileid="2233" duration="260"/></animation></tile>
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
 <tile id="2244" type="overlay"><animation><frame tileid="2244" duration="260"/><frame tileid="2245" duration="260"/><frame tileid="2244" duration="260"/><frame tileid="2246" duration="260"/></animation></tile>
 <tile id="2247" type="overlay"><animation><frame tileid="2247" duration="260"/><frame tileid="2248" duration="260"/><frame tileid="2247" duration="260"/><frame tileid="2249" duration="260"/></animation></tile>
 <tile id="2250" type="overlay"><animation><frame tileid="2250" duration="260"/><frame tileid="2251" duration="260"/><frame tileid="2250" duration="260"/><frame tileid="2252" duration="260"/></animation></tile>
 <tile id="2253" type="overlay"><animation><frame tileid="2253" duration="260"/><frame tileid="2254" duration="260"/><frame tileid="2253" duration="260"/><frame tileid="2255" duration="260"/></animation></tile>
 <tile id="2256" type="overlay"/>
 <tile id="2257" type="overlay"/>
 <tile id="2258" type="overlay"/>
 <tile id="2259" type="overlay"/>
 <tile id="2260" type="overlay"/>
 <tile id="2261" type="overlay"/>
 <tile id="2262" type="overlay"><animation><frame tileid="2262" duration="260"/><frame tileid="2263" duration="260"/><frame tileid="2262" duration="260"/><frame tileid="2262" duration="260"/></animation></tile>
 <tile id="2264" type="overlay"><animation><frame tileid="2264" duration="260"/><frame tileid="2265" duration="260"/><frame tileid="2264" duration="260"/><frame tileid="2266" duration="260"/></animation></tile>
 <tile id="2267" type="overlay"/>
 <tile id="2268" type="overlay"/>
 <tile id="2269" type="overlay"/>
 <tile id="2270" type="overlay"/>
 <tile id="2271" type="overlay"/>
 <tile id="2272" type="overlay"/>
 <tile id="2273" type="overlay"/>
 <tile id="2274" type="overlay"/>
 <tile id="2275" type="overlay"/>
 <tile id="2276" type="overlay"/>
 <tile id="2277" type="overlay"/>
 <tile id="2278" type="overlay"/>
 <tile id="2279" type="overlay"/>
 <tile id="2280" type="overlay"/>
 <tile id="2281" type="overlay"/>
 <tile id="2282" type="overlay"/>
 <tile id="2283" type="overlay"/>
 <tile id="2284" type="overlay"/>
 <tile id="2285" type="overlay"/>
 <tile id="2286" type="overlay"/>
 <tile id="2287" type="overlay"/>
 <tile id="2288" type="overlay"/>
 <tile id="2289" type="overlay"/>
 <tile id="2290" type="overlay"/>
 <tile id="2291" type="overlay"/>
 <tile id="2292" type="overlay"/>
 <tile id="2293" type="overlay"/>
 <tile id="2294" type="overlay"/>
 <tile id="2295" type="overlay"/>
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
</tileset>
