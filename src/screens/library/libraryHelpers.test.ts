import type { BookWord } from '../../rules/course/courseRecords'
import { createParagraphs, getOldImage, getReward, getTitle } from './libraryHelpers'
import { getTranslatorAddress } from './webTranslator'

it.each([
  {
    text: ['a', '~n~', '~n~', 'b'],
    paragraphs: [
      ['a', '~n~'],
      ['~n~', 'b'],
    ],
  },
  { text: ['a', '~n~', 'b'], paragraphs: [['a', '~n~', 'b']] },
  { text: ['a', '~n~', ''], paragraphs: [['a', '~n~'], ['']] },
  { text: ['a', '~n~', '~n~'], paragraphs: [['a', '~n~'], ['~n~']] },
  { text: [], paragraphs: [] },
])('parts $text into paragraphs', ({ text, paragraphs }) => {
  const words: BookWord[] = text.map(w => ({ w, t: '' }))
  expect(createParagraphs(words).map(paragraph => paragraph.map(({ w }) => w))).toEqual(paragraphs)
  expect(words.map(({ i }) => i)).toEqual(text.map((_, place) => place))
})

it('names rewards, tabs and pictures', () => {
  const rewards = [
    ['coins', 1],
    ['points', 0],
    ['', 1],
  ] as const
  expect(rewards.map(([type, amount]) => getReward({ type, amount }))).toEqual(['1 coin', '0 points', '1 '])
  expect(['verbs', 'letters', 'constructor'].map(getTitle)).toEqual(['Verbs', '', ''])
  expect(['yeti', 'phoenix'].map(getOldImage)).toEqual(['yeti', 'wolf'])
})

it.each([
  { course: 'Korean', languages: 'sl=ko&tl=en' },
  { course: 'Portuguese', languages: 'sl=pt&tl=en' },
  { course: 'English-es', languages: 'sl=en&tl=es' },
  { course: 'English-zh', languages: 'sl=en&tl=zh-CN' },
])('translates a text of the $course course into the player’s language', ({ course, languages }) => {
  const address = getTranslatorAddress('https://translator.example/', course, '¿Quién? & más')
  expect(address).toBe(`https://translator.example/?${languages}&text=%C2%BFQui%C3%A9n%3F%20%26%20m%C3%A1s&op=translate`)
})
