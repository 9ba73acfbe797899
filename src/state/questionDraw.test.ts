import type { WordRecord } from '../rules/course/courseRecords'
import { drawQuestion } from './questionDraw'
import { initialState, type State } from './state'

const highest = () => 0.999
const draw = (state: Partial<State>, luck = highest) => drawQuestion({ ...initialState(), ...state }, luck)

it.each<{ battle: Partial<State>; number: number }>([
  { battle: { gameScreen: 'verbsFight' }, number: 5 },
  { battle: { gameScreen: 'verbsFight', questionSize: 'small' }, number: 3 },
  { battle: { gameScreen: 'clanBossesBattle', gameScreenProps: { attackName: 'numbers' } }, number: 5 },
  { battle: { gameScreen: 'clanBossesBattle', gameScreenProps: { attackName: 'all' } }, number: 20 },
  { battle: { gameScreen: 'entranceOne' }, number: 20 },
  { battle: { gameScreen: 'placementTest', questionCount: 3, questionSize: 'small' }, number: 1 },
  { battle: { gameScreen: 'placementTest', questionCount: 4 }, number: 18 },
  { battle: { gameScreen: 'placementTest', questionCount: 5 }, number: 15 },
])('draws up to $number in $battle', ({ battle, number }) => {
  expect(draw(battle)).toEqual({ battleQuestions: number, battleQuestionsOverride: [], randomNumberOverride: 0 })
})

const item = (english: string, more?: Partial<WordRecord>): WordRecord => ({
  type: 'questions',
  english,
  spanish: english,
  grade: 0,
  ...more,
})
const letter = item('a', { which: 'letters' })
const [one, two] = [item('one'), item('two')]
const sentence = item('I eat', { type: 'sentences', spanish: ['Yo ', 'como'] })

it.each<{ name: string; battle: Partial<State>; place: number; others: WordRecord[]; next: number }>([
  { name: 'an item after the first', battle: { battleVocab: [one, sentence] }, place: 1, others: [sentence], next: 0 },
  { name: 'the only item', battle: { battleVocab: [sentence] }, place: 0, others: [sentence], next: 0 },
  {
    name: 'no letter to speak in Thai',
    battle: { language: 'Thai', battleVocab: [letter, one, two] },
    place: 2,
    others: [one, two],
    next: 1,
  },
  {
    name: 'never its caption',
    battle: { battleVocab: [item('All', { sectionHeader: true }), one, two] },
    place: 2,
    others: [one, two],
    next: 1,
  },
  { name: 'letters in Spanish', battle: { battleVocab: [one, letter] }, place: 1, others: [one, letter], next: 1 },
])('draws from a list of its own $name', ({ battle, place, others, next }) => {
  const drawn = draw({ gameScreen: 'speechFight', questionSize: 'small', ...battle })
  expect(drawn).toEqual({ battleQuestions: place, battleQuestionsOverride: others, randomNumberOverride: next })
})

it('avoids the item that was answered last', () => {
  const lucks = [0.9, 0.9, 0.1]
  const drawn = draw({ gameScreen: 'brightwayFight', battleVocab: [one, two], lastAnswerEnglish: 'one' }, () => lucks.shift() ?? 0.9)
  expect(drawn.randomNumberOverride).toBe(1)
})
