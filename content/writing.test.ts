/*
 * Checks what the written forms of a course look like: characters over kana, capitals on sentence
 * tiles, Russian accents. Only addKana is called directly; the other tests load a whole course and
 * look up one of its rows by its English, so they depend on the course's own sentences as well as
 * on the rules.
 */
import { lettersOf, openCharacters, sentenceText, writtenItem } from '../src/questions/written'
import type { WordRecord } from '../src/rules/course/courseRecords'
import { loadCourse } from './index'
import { addKana } from './writing'

const sentence = (id: string, english: string): WordRecord | undefined =>
  loadCourse(id)
    ?.vocab.sentencesList.flatMap(({ words }) => words)
    .find(row => [row.english].flat().join('') === english)

// テレビを見る splits into テレビを, 見 and る. The first and last must match the kana, read as hiragana,
// which leaves み for 見. おにいさん has five kana where one character may have four, so 兄 gets none.
it.each([
  ['たべる', '食べる', '食《た》べる'],
  ['テレビをみる', 'テレビを見る', 'テレビを見《み》る'],
  // Another word, and a foreign one.
  ['おにいさん', '兄', undefined],
  ['キャンディー', '飴', undefined],
])('%s, spelt %s, is written %s', (kana, spelt, written) => expect(addKana(kana, spelt)).toBe(written))

it('keeps the capitals of tiles, but for a first word that has none elsewhere', () => {
  expect(sentence('German', 'My friend lives here.')?.shown).toEqual(['mein', 'Freund', 'wohnt', 'hier.'])
  expect(sentence('English-es', 'Tengo un perro y un gato.')?.shown?.[0]).toBe('I')
})

// The first pronoun in the English decides about strangers: "She says: ask your father." yields
// "She", so "sie" stays small although "your" follows.
it.each([
  ['German', 'Your bicycle is behind you.', 'Ihr'],
  ['German', 'You should stay in bed all day.', 'Sie'],
  ['German', 'She says: ask your father.', 'sie'],
  ['German', 'Carrots are good for your eyes.', 'Karotten'],
  ['Italian', 'What would you like?', 'Lei'],
  ['Italian', 'Is she your sister?', undefined],
  ['Russian', 'Luna wants to play.', 'Луна́'],
  ['Russian', 'The moon never sleeps.', 'луна́'],
])('writes strangers, names and German nouns with a capital: in %s "%s" begins with the tile "%s"', (course, english, tile) =>
  expect(sentence(course, english)?.shown?.[0]).toBe(tile),
)

it('puts the accent of "не было" on its first word', () =>
  expect(sentence('Russian', 'There was no sugar.')?.shown).toEqual(['не́', 'было', 'са́хара.']))

it('begins each sentence of an example with a capital', () => {
  const { sentencesMatches } = loadCourse('German')!.vocab
  const examples = Object.values({ ...sentencesMatches?.commonWordsMatches, ...sentencesMatches?.verbsMatches }).flat()
  // Comparing with an empty list makes a failure show the offending rows.
  expect(examples.filter(({ spanish }) => /[!?] \p{Ll}/u.test(String(spanish)))).toEqual([])
})

it('writes Japanese sentences with the characters that are open, and keeps their plain text', () => {
  const cat = sentence('Japanese', 'I have a cat.')!
  expect([cat.spanish].flat().join('')).toBe('わたしはねこをかっています。')
  openCharacters(0)
  expect(lettersOf(writtenItem(cat))).toBe('わたしはねこをかっています。')
  expect(sentenceText(cat)).toContain('猫《ねこ》')
})
