/**
 * The codes of all tiles. What a cell does to the hero is the last letter's business: S blocks, I is an item, all others let him pass.
 * Saved maps name these codes, so they stay as they are.
 */

/** Code and picture of each piece of ground, by folder. */
export const groundCodes = {
  'green-grass-path': `
    gtlE top-left  gtrE top-right  gblE bottom-left  gbrE bottom-right  gt-E top  gtpE top-patch  gtsE top-patch-small  gl-E left
    glpE left-patch  glsE left-patch-small  gb-E bottom  gbpE bottom-patch  gbsE bottom-patch-small  gr-E right  grpE right-patch
    grsE right-patch-small  g--E grass  grf-E grass-ruffled  gp-E grass-patch  p--E path  ptlE path-top-left  ptrE path-top-right
    pblE path-bottom-left  pbrE path-bottom-right  pc-E path-crater  pgpE path-green-patch`,
  'dark-green-grass': `
    dg-E dark-grass  dgiE dark-green-grass-indents  dglE dark-green-grass-leaves  dtlE light-dark-grass-top-left
    dl-E light-dark-grass-left  dblE light-dark-grass-bottom-left  db-E light-dark-grass-bottom  dbrE light-dark-grass-bottom-right
    dr-E light-dark-grass-right  dtrE light-dark-grass-top-right  dt-E light-dark-grass-top  GtlE grass-green-top-left
    GblE grass-green-bottom-left  GbrE grass-green-bottom-right  GtrE grass-green-top-right`,
  water: `
    w--S water  wRi-S water-ripple  wS-S water-shadow  wR-S water-rock  wRsS water-rocks  wprS water-path-rocks  wlpS water-lily-pads
    wliS water-little-island  wtlS water-grass-top-left  wl-S water-grass-left  wlRS water-grass-left-rough
    wblS water-grass-bottom-left  wb-S water-grass-bottom  wbRS water-grass-bottom-rough  wbrS water-grass-bottom-right
    wr-S water-grass-right  wrRS water-grass-right-rough  wtrS water-grass-top-right  wt-S water-grass-top  wtRS water-grass-top-rough
    vtlS grass-water-top-left  vtrS grass-water-top-right  vblS grass-water-bottom-left  vbrS grass-water-bottom-right
    WtlS water-path-top-left  Wl-S water-path-left  WlRS water-path-left-rocks  WblS water-path-bottom-left  Wb-S water-path-bottom
    WbRS water-path-bottom-rocks  WbrS water-path-bottom-right  Wr-S water-path-right  WrRS water-path-right-rocks
    WtrS water-path-top-right  Wt-S water-path-top  WtRS water-path-top-rocks  VtlS path-water-top-left  VtrS path-water-top-right
    VblS path-water-bottom-left  VbrS path-water-bottom-right`,
  cliffs: `
    catlS cliffall-top-left  camlS cliffall-middle-left  camlpS cliffall-middle-leftpatch  cablS cliffall-bottom-left
    cabmS cliffall-bottom-middle  cabmpS cliffall-bottom-middlepatch  cabrS cliffall-bottom-right  camrS cliffall-middle-right
    camrpS cliffall-middle-rightpatch  catrS cliffall-top-right  catmS cliffall-top-middle  catmpS cliffall-top-middlepatch
    citlS cliffinner-top-left  cimlS cliffinner-middle-left  cimlpS cliffinner-middle-leftpatch  ciblS cliffinner-bottom-left
    cibmS cliffinner-bottom-middle  cibmpS cliffinner-bottom-middlepatch  cibrS cliffinner-bottom-right  cimrS cliffinner-middle-right
    cimrpS cliffinner-middle-rightpatch  citrS cliffinner-top-right  citmS cliffinner-middle-top  citmpS cliffinner-top-middlepatch`,
}

/** Code and picture of the pieces that have a name of their own. */
export const namedCodes = `
  b--E board  brbS big-rock-bottom  brtE big-rock-top  st-A sign-top  sb-S sign-bottom  ps-S post-small  fl-E cliffs/flowers-large
  fs-E cliffs/flowers-small  lr-S cliffs/large-rock  bl-S cliffs/bush-large  flbA water/flower-lily-bottom
  fltA water/flower-lily-top  gnl-E water/green-leaves  of-E water/orange-flowers  shlE water/shells  sf-E water/star-fish
  pt-A post-top  pm-A post-middle  pb-S post-bottom  btlE bridge-top-left  bblE bridge-bottom-left  btmE bridge-top-mid
  bbmE bridge-bottom-mid  btrE bridge-top-right  bbrE bridge-bottom-right  bv-1 bridge-vertical1  bv-2 bridge-vertical2
  bv-3 bridge-vertical3  bv-4 bridge-vertical4  bv-5 bridge-vertical5  bv-6 bridge-vertical6  ptlS post-top-left
  plmS post-middle-left  pblS post-bottom-left  pbmS post-bottom-middle  pbrS post-bottom-right  pmrS post-right-middle
  ptrS post-top-right  ptmS post-top-middle  ctlS cliffs/cliff-top-left  cml1S cliffs/cliff-middle-left1
  cml2S cliffs/cliff-middle-left2  cml3S cliffs/cliff-middle-left3  cml4S cliffs/cliff-middle-left4  cblS cliffs/cliff-bottom-left
  cbm1S cliffs/cliff-bottom-middle1  cbm2S cliffs/cliff-bottom-middle2  cbm3S cliffs/cliff-bottom-middle3
  cbm4S cliffs/cliff-bottom-middle4  cbrS cliffs/cliff-bottom-right  cmr1S cliffs/cliff-middle-right1
  cmr2S cliffs/cliff-middle-right2  cmr3S cliffs/cliff-middle-right3  cmr4S cliffs/cliff-middle-right4  ctrS cliffs/cliff-top-right
  ctm1S cliffs/cliff-top-middle1  ctm2S cliffs/cliff-top-middle2  ctm3S cliffs/cliff-top-middle3  ctm4S cliffs/cliff-top-middle4
  cftlS cliffs/clifffull-top-left  cfblS cliffs/cliffull-bottom-left  cfbrS cliffs/clifffull-bottom-right
  cftrS cliffs/clifffull-top-right  stlS cliffs/stairs-top-left  sblS cliffs/stairs-bottom-left  stmE cliffs/stairs-top-middle
  sbmE cliffs/stairs-bottom-middle  strS cliffs/stairs-top-right  sbrS cliffs/stairs-bottom-right  e1-S water/entrance1
  e2-S water/entrance2  e3-S water/entrance3  e4-E water/entrance4  e5-S water/entrance5  e6-S water/entrance6
  le1S water/left-entrance1  le2S water/left-entrance2  le3S water/left-entrance3  le4S water/left-entrance4
  le5E water/left-entrance5  le6S water/left-entrance6  re1S water/right-entrance1  re2E water/right-entrance2
  re3S water/right-entrance3  re4S water/right-entrance4  re5S water/right-entrance5  re6S water/right-entrance6
  ue1S water/upsidedown-entrance1  ue2S water/upsidedown-entrance2  ue3E water/upsidedown-entrance3  ue4S water/upsidedown-entrance4
  ue5S water/upsidedown-entrance5  ue6S water/upsidedown-entrance6`

/**
 * The numbered sheets, sixteen pictures a line. A point before a code: the piece belongs to the ground.
 * Codes that begin with "clr" stand where a sheet has no picture.
 */
export const sheetCodes = {
  trees: `
    tt174 tt175
    tt176 tt177 tt178 tt179 tt180 tt181 tt182 clr-201 clr-206 clr-207 tt186S tt187S tt188S tt189S tt190S tt191S
    tt192 tt193 tt194 tt195 tt196 tt197 tt198 tt199S tt200S tt201S tt202S tt203S tt204S tt205S tt206S tt207S
    tt208 tt209 tt210 tt211 tt212 tt213 tt214 tt215S tt216S tt217S clr-202 tt219S tt220S clr-203 tt222 tt223 clr-208
    tt225S tt226S tt227S clr-211 tt229S tt230S tt231S tt232S tt233 tt234S tt235S tt236 tt237S tt238S tt239S clr-209
    tt241S tt242S tt243S clr-210 tt245S tt246S tt247S tt248S tt249 tt250S tt251S tt252 tt253S clr-204 clr-205`,
  grassland2: `
    g2000 g2001 g2002 g2003 g2004 g2005 g2006 g2007 g2008 .g2009 .g2010 .g2011S .g2012S .g2013S .g2014 .g2015
    g2016 .g2017 .g2018 .g2019 g2020 .g2021 .g2022 .g2023 g2024 .g2025 .g2026 .g2027S .g2028S .g2029S .g2030 .g2031
    .g2032 .g2033S .g2034S .g2035S g2036S .g2037S .g2038S .g2039S g2040 g2041S .g2042S .g2043S .g2044S .g2045S .g2046S g2047S
    .g2048 .g2049S .g2050S .g2051S .g2052S .g2053S .g2054S .g2055S .g2056 g2057S .g2058S .g2059S .g2060S .g2061S .g2062S g2063S
    .g2064 .g2065S .g2066S .g2067S .g2068S .g2069S .g2070S .g2071S .g2072 .g2073 .g2074 .g2075S .g2076S .g2077S .g2078 .g2079
    .g2080S .g2081S .g2082S .g2083S .g2084S .g2085S .g2086S .g2087S .g2088S .g2089 .g2090 g2091S g2092S .g2093S .g2094 g2095
    g2096S .g2097S .g2098S .g2099S .g2100S .g2101S .g2102S g2103S g2104S g2105S g2106 g2107S g2108S g2109S g2110S g2111S clr-33
    g2113S .g2114S .g2115 .g2116S .g2117S .g2118S g2119S clr-34 g2121S g2122E g2123S g2124S g2125S g2126S g2127 clr-35 clr-999
    g2129S g2130S .g2131S .g2132S g2133S g2134S g2135S g2136S g2137S g2138S g2139S g2140S g2141S g2142S g2143S
    g2144S g2145S g2146S g2147S g2148S g2149S g2150S g2151S g2152E g2153E g2154E g2155E g2156S g2157S g2158S g2159S
    g2160S g2161S g2162S g2163S g2164S g2165S g2166S g2167S g2168S g2169S g2170S g2171S clr-36 clr-37 g2174 g2175S
    g2176S g2177S g2178S g2179S g2180E g2181E g2182E clr-38 clr-39 clr-40 clr-41 clr-42 clr-43 clr-44 g2190S g2191S
    g2192S g2193S g2194S g2195S g2196E`,
  extras: `
    ex000 ex001 ex002 ex003 ex004 ex005 ex006 ex007 ex008 ex009 ex010 ex011 ex012 ex013 ex014 ex015
    ex016S ex017S ex018S ex019S ex020S ex021 ex022S ex023S ex024S ex025S ex026S ex027S ex028S ex029S ex030S ex031S
    ex032 ex033 ex034 ex035 ex036 ex037 ex038 ex039 ex040S ex041 ex042S ex043S ex044S ex045S ex046S ex047S
    ex048S ex049 ex050S ex051S ex052 ex053 ex054S ex055S ex056S ex057 ex058S ex059S ex060S ex061S ex062S ex063S
    ex064 ex065 ex066 ex067 ex068 ex069 ex070 ex071 ex072 ex073 ex074S ex075S ex076S ex077S ex078S ex079S
    ex080S ex081S ex082 ex083 ex084S ex085 ex086 ex087 ex088 ex089 ex090 ex091S ex092S ex093S ex094S ex095S
    ex096S ex097S ex098 ex099 ex100 ex101 ex102 ex103S ex104 ex105S ex106S ex107S ex108S ex109S ex110S ex111S
    ex112 ex113 ex114S ex115 ex116S ex117 ex118S ex119S ex120S ex121 ex122S ex123 ex124S ex125S ex126S ex127S
    ex128S ex129S ex130 ex131S ex132S ex133S ex134S ex135S ex136S ex137 ex138 ex139 ex140 ex141 ex142S ex143S
    ex144 ex145 ex146S ex147 ex148 ex149 ex150 ex151 ex152 ex153S ex154S ex155S ex156S ex157S ex158S ex159S
    ex160S ex161S ex162S ex163S ex164S ex165S ex166S ex167S ex168S ex169S ex170 ex171 ex172 ex173 ex174S ex175
    ex176 ex177 ex178 ex179 ex180 ex181 ex182 ex183 ex184S ex185 ex186S ex187S ex188S ex189S ex190S ex191S
    ex192 ex193 ex194 ex195 ex196 ex197 ex198 ex199 ex200S ex201 ex202 ex203 ex204S ex205S ex206S ex207
    ex208 ex209 ex210 ex211 ex212 ex213 ex214 ex215 ex216S ex217S ex218S ex219S ex220S ex221S ex222S ex223S
    ex224 ex225 ex226 ex227 ex228 ex229S ex230S ex231S ex232 ex233 ex234 ex235 ex236 ex237S ex238S ex239S
    ex240S ex241S ex242 ex243S ex244 ex245S ex246S ex247S ex248S ex249S ex250S ex251S ex252S ex253S ex254S ex255S`,
  town: `
    tn000 tn001S tn002 tn003 tn004 tn006 tn007 tn008 tn009S tn010S tn011S tn012 tn014 tn015
    tn016S tn017 tn018 tn019 tn020 tn021 tn022S tn023 tn024S tn025S tn026S tn027 tn028 tn029 tn030 tn031
    tn032 tn033 tn034 tn035 tn036 tn037 tn038 tn039 tn040S tn041S tn042S tn043 tn044 tn045S tn046S tn047S
    tn048 tn049S tn050S tn051S tn052S tn053S tn054 tn055 tn056S tn057S tn058S tn059S tn060 tn061 tn062 tn063
    tn064S tn065S tn066S tn067S tn068S tn069S tn070S tn071 tn072S tn073S tn074S tn075S tn076 tn077S tn078S tn079S
    tn080S tn081S tn082S tn083S tn084S tn085S tn086 tn087 tn088S tn089S tn090S tn091S .tn092 tn093S .tn094 .tn095
    tn096 tn097S tn098S tn099S tn100S tn101S tn102 tn103 tn104 tn105 tn106 tn107 tn108 .tn109 .tn110 .tn111
    tn112 tn113S tn114S tn115S tn116S tn117S tn118 tn119 tn120S tn121S tn122 tn123 tn124 .tn125 .tn126 .tn127
    tn128S tn129S tn130S tn131 tn132S tn133S tn134 tn135 tn136S tn137S tn138 tn139 tn140 .tn141 .tn142 .tn143
    tn144S tn145S tn146S tn147S tn148S tn149 tn150 tn151 .tn152 .tn153 .tn154 .tn155 .tn156 .tn157 .tn158 .tn159
    tn160S tn161S tn162S tn163S tn164S tn165S tn166S tn167S .tn168 .tn169 .tn170 .tn171 .tn172 .tn173 .tn174 .tn175
    tn176S tn177S tn178S tn179S tn180S tn181 tn182 tn183S .tn184 .tn185 .tn186 .tn187 .tn188 .tn189 .tn190 .tn191
    tn192S tn193S tn194S tn195S tn196S tn197S tn198S tn199 tn200S tn201S tn202S tn203S tn204S tn205S tn206S tn207S
    .tn208S .tn209S tn210S tn211S tn212S tn213S tn214S tn215S tn216 tn217 tn218 tn219S tn220S tn221S tn222S tn223S
    tn224S tn225S tn226S .tn227S tn228S tn229S tn230S tn231 tn232S tn233S tn234S tn235 tn236S tn237S tn238S tn239S
    tn240S tn241S tn242S tn243S tn244S tn245S tn246S tn247S tn248S tn249S tn250S tn251S tn252S tn253S tn254S tn255S`,
  town2: `
    clr-1 clr-2 tn2002 tn2003 tn2004 clr-3 clr-4 tn2007 tn2008 tn2009S tn2010S tn2011S tn2012 clr-5 tn2014 clr-6 clr-7
    tn2017 tn2018 tn2019 tn2020 tn2021 clr-8 tn2023 tn2024S tn2025S tn2026S tn2027 tn2028 tn2029 tn2030 tn2031
    tn2032 tn2033 tn2034 tn2035 tn2036 tn2037 tn2038 tn2039 tn2040S tn2041S tn2042S tn2043 tn2044 tn2045S tn2046S tn2047S clr-9
    tn2049S tn2050S tn2051S tn2052S tn2053S clr-10 tn2055 tn2056S tn2057S clr-11 tn2059S tn2060 tn2061 tn2062 tn2063 clr-12
    tn2065S tn2066S tn2067S tn2068S tn2069S clr-13 tn2071 tn2072S tn2073S tn2074S tn2075S tn2076 tn2077S tn2078S clr-14
    tn2080 tn2081S tn2082S tn2083S tn2084S tn2085S tn2086 clr-15 tn2088S tn2089S tn2090S tn2091S clr-16 tn2093 tn2094 clr-17 clr-18
    tn2097S tn2098S tn2099S tn2100S tn2101S clr-19 tn2103 tn2104 tn2105 tn2106 tn2107 clr-20 tn2109 tn2110 tn2111 clr-21
    tn2113S tn2114S tn2115 tn2116S tn2117S tn2118 tn2119 tn2120 tn2121 tn2122 tn2123 tn2124 tn2125 tn2126 tn2127
    tn2128S tn2129S tn2130S tn2131S tn2132S clr-22 tn2134 tn2135S tn2136S tn2137S tn2138S tn2139S tn2140 tn2141S tn2142S tn2143S
    tn2144S tn2145S tn2146S tn2147S tn2148S clr-23 tn2150 tn2151S tn2152S tn2153S tn2154S tn2155S tn2156 tn2157S tn2158S tn2159S
    tn2160S tn2161S tn2162S tn2163S tn2164S clr-24 tn2166 tn2167S tn2168S tn2169S tn2170S tn2171S tn2172 tn2173 clr-25 tn2175
    tn2176S tn2177S tn2178S clr-26 tn2180S clr-27 clr-28 tn2183S tn2184S tn2185S tn2186S tn2187S .tn2188 .tn2189 tn2190S tn2191S
    tn2192S tn2193S tn2194S tn2195S tn2196S clr-29 clr-30 tn2199S tn2200S tn2201 tn2202S tn2203S .tn2204 .tn2205 tn2206S tn2207S
    tn2208S tn2209S tn2210S tn2211S tn2212S tn2213 tn2214 tn2215 tn2216 tn2217 .tn2218 .tn2219 .tn2220 .tn2221 tn2222S tn2223S
    tn2224S tn2225S tn2226S tn2227S tn2228S tn2229 tn2230 tn2231 tn2232S tn2233S .tn2234 .tn2235 .tn2236 .tn2237 tn2238S tn2239S
    tn2240S tn2241S tn2242S tn2243S tn2244S tn2245S tn2246S tn2247S tn2248 tn2249 .tn2250 .tn2251 .tn2252 .tn2253`,
  inner: `
    .in000 .in001 .in002 .in003 .in004 .in005 .in006 .in007 .in008 in009S in010S in011 in012 in013 in014 in015
    .in016S .in017S .in018S .in019S .in020S .in021S .in022S .in023S .in024S .in025S .in026S in027 in028 in029 in030 in031
    .in032S .in033S .in034S .in035S .in036S .in037S .in038S .in039S .in040S in041S .in042S .in043S in044 in045 in046 in047
    .in048S .in049S .in050S .in051S .in052S .in053S .in054S .in055S .in056S .in057S .in058S .in059S .in060S in061 in062 in063
    .in064S .in065S .in066S .in067S .in068S .in069S .in070S .in071S .in072S .in073S .in074S .in075S .in076S in077 in078 in079
    .in080S .in081S .in082S .in083S .in084S .in085S .in086S .in087S .in088S .in089S in090 .in091S .in092S in093 in094 in095
    .in096S .in097S .in098S .in099S .in100S .in101S .in102S .in103S in104S .in105S .in106 .in107S .in108S .in109S .in110S .in111S
    .in112S .in113S .in114S .in115S .in116S .in117S .in118S .in119S in120 .in121S .in122 .in123S .in124 .in125 .in126 .in127
    .in128S .in129S .in130S .in131S .in132S .in133S .in134S .in135S in136S .in137S .in138 .in139S .in140S .in141S .in142S .in143S
    in144S in145S in146S in147 in148S in149S in150S in151S in152 .in153S .in154 .in155S in156 in157 in158 in159
    in160S in161 in162S in163 in164S in165S in166 in167 in168S in169S in170S in171 in172S in173S in174S in175S
    in176S in177S in178S in179S in180S in181S in182S in183S in184S in185S in186S in187S in188S in189S in190 in191S
    in192S in193S in194S in195S in196 in197 in198S in199S in200S in201S in202S in203 in204S in205S in206S in207S
    in208S in209 in210S in211S in212S in213S in214 in215 in216 in217 in218 in219S in220S in221 in222 in223
    in224S in225S in226S in227S in228S in229S in230S in231S in232S in233S in234S in235S in236S in237S in238S in239S
    in240S in241S in242S in243S in244S in245S in246S in247S in248S in249S in250S in251S in252S in253S in254S in255S`,
  inner2: `
    in2000S in2001S in2002S in2003S in2004S in2005S in2006S in2007S .in2008 .in2009 in2010 in2011S clr-445 in2013 in2014 in2015
    in2016 in2017 in2018 in2019 in2020 in2021 in2022 clr-436 .in2024 clr-437 in2026S clr-438 clr-439 in2029S in2030S in2031S
    in2032S in2033S in2034S in2035S in2036S in2037S in2038S in2039S in2040S in2041S in2042S in2043S clr-440 in2045S in2046S in2047
    in2048S in2049S in2050S in2051S in2052S in2053S in2054S in2055S in2056S in2057S in2058S in2059S clr-441 in2061S in2062S in2063S
    in2064 in2065 in2066S in2067S in2068S in2069S in2071S in2072S in2073S in2074S in2075S clr-443 clr-444 in2079S
    in2080S in2081S clr-446 clr-447 in2084S in2085S in2086S in2087S in2088S in2089S in2090S clr-448 clr-449 clr-450 clr-451 clr-452 clr-453
    in2097S clr-454 clr-455 in2100S clr-456 clr-457 clr-458 clr-459 in2105S in2106S clr-460 clr-461 clr-462 clr-463 clr-464
    in2112S in2113S in2114S in2115S in2116S in2117S in2118S in2119S in2120S clr-465 clr-466 clr-467 clr-468 clr-469 clr-470
    in2128S in2129S in2130S clr-471 in2132S in2133S in2134S in2135S in2136S clr-472 clr-473 clr-474 clr-475 clr-476 clr-477 clr-478 clr-479
    in2145S clr-480 in2147S clr-481 in2149S in2150S in2151S in2152S in2153S in2154S clr-482 clr-483 clr-484 clr-485 clr-486
    in2160S in2161S in2162S in2163S in2164S clr-487 clr-488 in2167S in2168S in2169S in2170S clr-489 clr-490 clr-491 clr-492 clr-493
    in2176S in2177S in2178S in2179S in2180S in2181S in2182S in2183S in2184S in2185S in2186S clr-494 clr-495 clr-496 clr-497 clr-498
    in2192S in2193S in2194S in2195S in2196S in2197S in2198S in2199S in2200S in2201S in2202S clr-499 clr-4100 clr-4101 clr-4102 clr-4103
    in2208S in2209S in2210S in2211S in2212S in2213S in2214S in2215S in2216S in2217S in2218S clr-4104 clr-4105 clr-4106 clr-4107 clr-4108
    in2224S in2225S in2226S in2227S in2228S in2229S in2230S in2231S in2232S in2233S in2234S clr-4109 clr-4110 clr-4111 clr-4112 clr-4113 clr-4114 clr-4115 clr-4116 clr-4117 clr-4118 clr-4119 clr-4120
    in2247S in2248S`,
  snow: `
    .sn000 .sn001 .sn002 .sn003 .sn004 .sn005 .sn006 .sn007 .sn008 .sn009 .sn010S .sn011S .sn012S .sn013S .sn014S .sn015S
    .sn016 .sn017 .sn018 .sn019 .sn020 .sn021 .sn022 .sn023 .sn024 .sn025 .sn026S .sn027S .sn028S .sn029S .sn030S .sn031S
    .sn032 sn033S sn034S .sn035 .sn036 .sn037 .sn038 .sn039 .sn040 .sn041 .sn042S .sn043S .sn044S .sn045S sn046S sn047S
    .sn048 .sn049 .sn050 .sn051 .sn052 .sn053 .sn054 sn055S .sn056S sn057 .sn058S .sn059S .sn060S .sn061S sn062S sn063S
    .sn064 .sn065 .sn066 .sn067 .sn068 .sn069 .sn070 sn071S .sn072S sn073S sn074S sn075S sn076S sn077S sn078 sn079S
    sn080S sn081S sn082S sn083S sn084S sn085S sn086S sn087S sn088S sn089S sn090S sn091S sn092 sn093S sn094S sn095S
    sn096S .sn097S .sn098S .sn099S .sn100S sn101S sn102S sn103S sn104S sn105S sn106S sn107S sn108S sn109S sn110S sn111S
    sn112S .sn113S sn114S sn115S .sn116S sn117S .sn118S .sn119S .sn120S .sn121S .sn122 .sn123 .sn124 .sn125 .sn126 .sn127
    sn128S .sn129S sn130 sn131 .sn132S sn133S .sn134S .sn135S .sn136S .sn137S .sn138 .sn139S .sn140 .sn141 .sn142 .sn143
    sn144S .sn145S .sn146S .sn147S .sn148S sn149S .sn150S .sn151S .sn152S .sn153S .sn154 .sn155 .sn156 .sn157 sn158S sn159S
    sn160S sn161S sn162S sn163S sn164S sn165S .sn166S .sn167S .sn168S .sn169S .sn170 .sn171 .sn172 .sn173 sn174S sn175
    sn176 sn177 sn178 sn179 sn180 sn181 sn182 sn183 sn184S sn185S sn186S sn187 sn188 sn189 sn190S sn191S
    sn192 sn193 sn194 sn195 sn196 sn197 sn198 sn199 sn200S sn201 sn202S sn203S sn204 sn205 sn206S sn207S
    sn208 sn209 sn210 sn211 sn212 sn213 sn214 sn215 sn216S sn217S sn218S sn219S sn220 sn221 sn222 sn223S
    sn224 sn225S sn226S sn227S sn228S sn229S sn230S sn231S sn232S sn233 sn234S sn235S sn236S sn237S sn238S sn239S
    sn240 sn241S sn242S sn243S sn244S sn245S sn246S sn247S sn248S sn249S sn250S sn251S sn252 sn253S sn254S sn255S`,
  mine: `
    .mn000 .mn001 .mn002 .mn003 .mn004 .mn005 mn006 .mn007S .mn008S .mn009S .mn010S .mn011 .mn012 .mn013 .mn014 .mn015
    .mn016S .mn017S .mn018S .mn019S .mn020S .mn021S .mn022S .mn023S .mn024S .mn025S .mn026S .mn027 .mn028 .mn029 .mn030 .mn031
    .mn032S .mn033S .mn034S .mn035S .mn036S .mn037S .mn038S .mn039S .mn040S .mn041S .mn042S .mn043S .mn044S .mn045 .mn046 .mn047
    .mn048S .mn049S mn050S mn051S mn052S .mn053S .mn054S .mn055S .mn056S .mn057S .mn058S .mn059S .mn060S mn061 mn062 mn063
    .mn064S .mn065S mn066S mn067S mn068S .mn069S .mn070S .mn071S .mn072S .mn073S .mn074S .mn075S .mn076S mn077 mn078 mn079
    .mn080S .mn081S mn082S mn083S mn084S .mn085S .mn086S .mn087S .mn088S .mn089S .mn090S .mn091S .mn092S mn093 mn094 mn095
    .mn096S .mn097S .mn098S .mn099S .mn100S .mn101S .mn102S .mn103S .mn104S .mn105S .mn106S .mn107S .mn108S .mn109S .mn110S .mn111S
    .mn112S .mn113S .mn114S .mn115S .mn116S .mn117S .mn118S .mn119S .mn120S .mn121S .mn122S .mn123S .mn124S .mn125S .mn126S .mn127S
    mn128 mn129 mn130 mn131 mn132 mn133 mn134 .mn135S .mn136S mn137 mn138 mn139 mn140 .mn141S .mn142S .mn143S
    mn144 mn145S mn146S mn147S mn148S mn149S mn150S .mn151S .mn152S .mn153S .mn154 .mn155S mn156 mn157S mn158 mn159S
    mn160 mn161S mn162S mn163S mn164 mn165S mn166S mn167 mn168 mn169S mn170 mn171S mn172S mn173S mn174 mn175S
    mn176 mn177S mn178S mn179S mn180 mn181 mn182 mn183S mn184S mn185S mn186 mn187S mn188S mn189S mn190 mn191S
    mn192S mn193S mn194 mn195 mn196S .mn197S .mn198S mn199 mn200 mn201S mn202 mn203S mn204S mn205S mn206 mn207S
    mn208S mn209S mn210 mn211 mn212S .mn213S .mn214S mn215 mn216S mn217S mn218S mn219S mn220S mn221S mn222S mn223S
    mn224S mn225S mn226 mn227 mn228S mn229 mn230S mn231 mn232 mn233 mn234 mn235 mn236 mn237 mn238 mn239
    mn240S mn241S mn242 mn243 mn244S mn245 mn246S mn247 mn248S mn249S mn250S mn251S mn252S mn253S mn254S mn255S`,
}
