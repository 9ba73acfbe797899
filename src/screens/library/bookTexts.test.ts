import type { BookWord } from '../../rules/course/courseRecords'
import { createParagraphs, getOldImage, getReward, getTitle } from './bookTexts'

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
