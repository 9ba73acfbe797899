/**
 * How the words of the answers are read, for those who have no keyboard for the language. Russian, Japanese and Korean are read letter by letter.
 */
const tables: Readonly<Record<string, string>> = {
  Arabic: `
    مرحبا marhaba أهلا ahla السلام salam سلام salam عليكم alaykum بخير bikhayr وأنت wa anta شكرا shukra الحمد alhamdu لله lillah جيد jayyid جيدة jayyida
    من min أين ayna أنت anta أنا ana كم kam عمرك umr ما ma عمري umri مع ma السلامة salama إلى ila اللقاء liqa وداعا wada أراك arak غدا ghada
    صباح sabah الخير khayr النور nur لا la شيء shay ماذا madha تفعلين tafalin تفعل tafal أيضا ayda وأنا wa ana كذلك kadhalik فستانك fustan جميل jamil جدا jidda
    رائع rai يعجبني yujibuni أجمل ajmal عفوا afwa العفو afw على ala الرحب rahb والسعة saa شكر shukr واجب wajib مساء masa سعيد said أجلك ajlik
    سعيدة saida لك lak فرحان farhan فرحانة farhana مبروك mabruk أحب uhibb اسم ism وحشك wahsh هو huwa اسمه ismuh وحشي wahshi اسمها ismuha
    يجب yajib أن an أذهب adhhab علي alay بد budd الذهاب dhahab بين bayn نص nuss بأس bas تائه taih تائهة taiha ضائع dai ضائعة daia ضللت dalalt
    الطريق tariq تهت tuht جزيلا jazila كثيرا kathira ألف alf كيف kayf حالك hal الحال hal اسمك ism اسمي ismi تشرفت tasharraft بمعرفتك bimarifat مثير muthir
    للاهتمام lilihtimam هذا hadha شيق shayyiq ممتع mumti نهارك nahar ممتاز mumtaz نعم naam تعجبني tujibuni وكم wa kam أفهم afham فهمت fahimt
    مفهوم mafhum أعرف araf أدري adri أعلم alam هادئ hadi ويومك wa yawm هادئا hadi كان kan مريح murih مريحا muriha فضلك fadlak أمشي amshi حظا hazza
    سعيدا saida موفقا muwaffaqa بالتوفيق bittawfiq حظ hazz يا ya صديقي sadiqi صديق sadiq حدث hadath حصل hasal الذي alladhi أتمنى atamanna
    الشفاء shifa العاجل ajil سلامتك salamat شفاك shafak الله allah سلامة salama`,
  Chinese: `
    你 ni 好 hao 您 nin 嗨 hai 很 hen 呢 ne 我 wo 谢 xie 还 hai 是 shi 哪 na 里 li 人 ren 从 cong 来 lai 自 zi 国 guo 的 de 儿 er 多 duo 大 da 几 ji 岁 sui 今 jin 年 nian
    少 shao 再 zai 见 jian 拜 bai 明 ming 天 tian 回 hui 头 tou 一 yi 会 hui 早 zao 上 shang 安 an 没 mei 什 shen 么 me 都 dou 不 bu 做 zuo 也 ye 事 shi 在 zai 干 gan
    忙 mang 学 xue 裙 qun 子 zi 漂 piao 亮 liang 看 kan 真 zhen 非 fei 常 chang 喜 xi 欢 huan 客 ke 气 qi 用 yong 关 guan 系 xi 晚 wan 为 wei 高 gao 兴 xing 开 kai 心 xin
    太 tai 了 le 恭 gong 灵 ling 兽 shou 叫 jiao 名 ming 字 zi 它 ta 要 yao 走 zou 得 de 该 gai 必 bi 须 xu 马 ma 虎 hu 行 xing 般 ban 可 ke 以 yi 迷 mi 路 lu 有 you 感 gan
    十 shi 分 fen 吗 ma 怎 zen 样 yang 贵 gui 姓 xing 认 ren 识 shi 意 yi 思 si 趣 qu 下 xia 午 wu 那 na 白 bai 懂 dong 理 li 解 jie 知 zhi 道 dao 轻 qing 松 song 放 fang
    悠 you 闲 xian 想 xiang 经 jing 散 san 步 bu 祝 zhu 运 yun 加 jia 油 you 朋 peng 友 you 发 fa 生 sheng 出 chu 日 ri 康 kang 复 fu 快 kuai 点 dian 起 qi 保 bao 重 zhong`,
  Thai: `
    สวัสดี sawatdi หวัดดี watdi สบาย sabai ดี di แล้ว laeo คุณ khun ล่ะ la เธอ thoe โอเค oke เป็น pen อย่างไร yangrai ยังไง yangngai บ้าง bang มา ma จาก chak
    ไหน nai ที่ thi ประเทศ prathet อะไร arai คน khon ฉัน chan ผม phom อายุ ayu เท่าไร thaorai เท่าไหร่ thaorai กี่ ki ปี pi ลาก่อน lakon เจอ choe กัน kan บ๊ายบาย baibai
    ไป pai ก่อน kon นะ na พบ phop โชค chok อรุณ arun สวัสดิ์ sawat ตอน ton เช้า chao ไม่ mai ทำไม thammai ไร rai ทำ tham ได้ dai มี mi เปล่า plao อยู่ yu เฉย choei กำลัง kamlang ก็ ko
    เหมือน muean ด้วย duai เช่น chen ชุด chut ของ khong สวย suai มาก mak จัง chang ชอบ chop น่า na รัก rak ความ khwam ยินดี yindi เย็น yen สายัณห์ sayan ค่ำ kham ใจ chai
    กับ kap เก่ง keng สัตว์ sat วิเศษ wiset ชื่อ chue ว่า wa มัน man ต้อง tong กลับ klap ขอ kho ตัว tua งั้น ngan เรื่อย rueai พอ pho ใช้ chai ค่อย khoi หลง long ทาง thang
    ห้อง hong สมุด samut ตรง trong หา ha ขอบ khop ไหม mai ทราบ sap รู้ ru จัก chak สน son สนุก sanuk บ่าย bai เข้า khao เห็น hen ผ่อนคลาย phonkhlai เอา ao ครับ khrap
    ค่ะ kha อยาก yak ดื่ม duem น้ำ nam เดิน doen เยอะ yoe บ่อย boi ทุก thuk วัน wan สู้ su เพื่อน phuean เกิด koet ขึ้น khuen หาย hai เร็ว reo ไว wai ๆ -`,
}

/**
 * A reader keeps its word map and pattern in a closure, so the table is parsed once and not for
 * each answer.
 */
type Reader = (text: string) => string

/**
 * Turns one table into a function that swaps each listed word for its reading. The table is a run
 * of pairs, a word and then its reading, spread freely over lines. Words go into the pattern
 * unescaped, so an entry must not contain characters that mean something in a regular expression.
 */
function readerOf(table: string): Reader {
  // A reading may hold several words, so it grows until the next thing after whitespace is neither
  // a small Latin letter nor a hyphen, or the table ends. For "وأنت wa anta شكرا shukra" it passes
  // "wa", sees another Latin word, and stops at "wa anta". Readings must therefore stay in a-z,
  // hyphens and spaces, on one line with their word. If a word is entered twice, the last reading
  // wins.
  const words = new Map(
    Array.from(table.matchAll(/(\S+) ([a-z -]+?)(?=\s+[^\sa-z-]|$)/g), ([, word = '', reading = '']) => [word, reading]),
  )
  // Alternation takes the first branch that fits, not the longest. In Arabic "ما" is also the
  // start of "ماذا"; if it came first, "ماذا" would be cut into "ma" and an unread rest.
  const longestFirst = [...words.keys()].sort((one, other) => other.length - one.length)
  // Nothing demands a word border, because Chinese and Thai are written without spaces between
  // words.
  const known = new RegExp(longestFirst.join('|'), 'g')
  // The added spaces keep neighbours from running together: "你好" becomes " ni  hao ", with a
  // double space inside and one at each end. Anything not in the table, punctuation included,
  // passes through unchanged.
  return text => text.replace(known, word => ` ${words.get(word)} `)
}

/** Made when somebody first writes in Latin letters. */
const readers = new Map<string, Reader>()

/** An answer in Latin letters, for a language that has a table. */
export function readAnswer(text: string, language: string): string | undefined {
  // Keys are matched exactly, so the name must be spelled as in the record in index.ts, for
  // example Thai.
  const table = tables[language]
  // Undefined means there is no table, as for French. An empty answer in a language with a table
  // gives an empty string, so callers should test for undefined rather than for a falsy value.
  if (table === undefined) return undefined
  const read = readers.get(language) ?? readerOf(table)
  readers.set(language, read)
  return read(text)
}
