/*
 * Checks how a marked course text turns into what is compared, drawn and spoken. Drawing and
 * speaking look up marks in state that the module keeps for all callers, so the word list and the
 * open section are set anew before each test. Plain forms and spoken examples depend on their
 * argument alone.
 */
import { bringWriting, lettersOf, openCharacters, plainOf, sentenceText, spokenExample, spokenWord, written } from './written'

/**
 * The place in this list is the section: opening section 1 takes entries 0 and 1, so 食 is known
 * while 物 and 山 stay in kana.
 */
const kanji = ['', '食', '物山']
beforeEach(() => {
  const items = [
    { spanish: 'mesa', shown: '(la) mesa' },
    { spanish: 'dîner' },
    { spanish: 'dîner', shown: '(le) dîner' },
    { spanish: 'たべる', shown: '食《た》べる' },
  ]
  bringWriting(items, kanji)
  openCharacters(1)
})

// Blanks or 。 make a text a sentence, where each word is judged by itself: 食 is drawn although 山
// is still closed. A single word needs all its characters open.
it.each([
  { text: 'mesa', plain: 'mesa', drawn: 'la mesa', said: 'la mesa' },
  { text: "(l')eau (f.)", plain: 'eau', drawn: "l'eau (f.)", said: "l'eau" },
  { text: 'dîner', plain: 'dîner', drawn: 'dîner', said: 'dîner' },
  { text: 'я ви́дел(а)', plain: 'я видел', drawn: 'я ви́дел(а)', said: 'я видел' },
  { text: 'говори́ть / сказа́ть', plain: 'говорить', drawn: 'говори́ть / сказа́ть', said: 'говорить' },
  { text: 'หมา (ตัว)', plain: 'หมา', drawn: 'หมา (ตัว)', said: 'หมา' },
  { text: '食《た》べる', plain: 'たべる', drawn: '食べる', said: '食べる' },
  // Its second character comes in a later section.
  { text: '食《た》べ物《もの》', plain: 'たべもの', drawn: 'たべもの', said: '食べ物' },
  { text: '山《やま》で 食《た》べます。', plain: 'やまで たべます。', drawn: 'やまで 食べます。', said: '山で 食べます。' },
])('$text is kept as $plain, drawn as $drawn and said as $said', ({ text, plain, drawn, said }) => {
  expect([plainOf(text), lettersOf(written(text)), spokenWord(text)]).toEqual([plain, drawn, said])
})

it.each([
  ['สวัสดี ค่ะ ฉัน ชื่อ แอนนา', 'สวัสดีค่ะฉันชื่อแอนนา'],
  ['来《き》ます か。 はい、 ケーキ です。', '来《き》ますか。はい、ケーキです。'],
  ['Hola, soy Ana.', 'Hola, soy Ana.'],
])('the example "%s" is said as "%s"', (text, said) => expect(spokenExample(text)).toBe(said))

// The section number outlives an empty character list, and bringWriting applies it again once the
// characters arrive.
it('shows the characters of a course that comes after its player', () => {
  bringWriting([])
  openCharacters(1)
  bringWriting([{ spanish: 'たべる', shown: '食《た》べる' }], kanji)
  expect(lettersOf(written('たべる'))).toBe('食べる')
})

it('parts what is drawn small or with kana above, and leaves the partner out of an answer', () => {
  expect(written("(l')eau (f.)")).toEqual([{ text: "l'", isSmall: true }, { text: 'eau' }, { text: ' (f.)', isSmall: true }])
  expect(written('たべる')).toEqual([{ text: '食', above: 'た' }, { text: 'べる' }])
  expect(written('たべる', { isBare: true })).toEqual([{ text: '食べる' }])
  expect(written('говори́ть / сказа́ть', { isBrief: true })).toEqual([{ text: 'говори́ть' }])
})

it.each([
  [['Siebzehn ', 'Katzen? ', 'Nein, ', 'danke!'], ['siebzehn', 'Katzen?', 'nein,', 'danke!'], 'Siebzehn Katzen? Nein, danke!'],
  [['¿Eres ', 'tú?'], undefined, '¿Eres tú?'],
  [['わたしは', 'たべます。'], ['わたしは', '食《た》べます。'], 'わたしは食《た》べます。'],
  [['たべもの', 'を', 'たべます。'], ['食《た》べ物《もの》', 'を', '食《た》べます。'], 'たべものを食《た》べます。'],
])('%j begins with small tiles, but has its capitals in a text', (spanish, shown, text) =>
  expect(sentenceText({ spanish, shown })).toBe(text),
)
