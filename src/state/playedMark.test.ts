import { DAY } from '../rules/clock'
import { markOf } from './playedMark'
import { initialState, type State } from './state'

const answered = (lastSeen: number) => ({ gato: { correct: 1, lastSeen } }) as unknown as State['wordData']
const before: State = { ...initialState(), wordData: answered(1), booksObj: { bookId: 0, 3: 250 } }
const { curBeast, storyFinished } = before

it.each<{ what: string; change: Partial<State>; isPlayed: boolean }>([
  { what: 'gets attacks out of a super chest', change: { arenaAttacksExtra: 3, superChests: 0, chestOpenings: {} }, isPlayed: true },
  { what: 'sets a goal that costs nothing', change: { goal: { name: 'Ten' } as State['goal'] }, isPlayed: true },
  { what: 'wins as much as on another device, at another time', change: { wordData: answered(2) }, isPlayed: true },
  { what: 'sets a password', change: { achievements: { ...before.achievements, createAccount: 1 } }, isPlayed: true },
  { what: 'pets a beast', change: { curBeast: { ...curBeast, timesPet: 1 } }, isPlayed: true },
  { what: 'reads on in a book', change: { booksObj: { bookId: 0, 3: 900 } }, isPlayed: true },
  { what: 'sees a scene of the story', change: { storyFinished: storyFinished.with(0, false) }, isPlayed: true },
  { what: 'looks into the library', change: { booksObj: { bookId: 4, 3: 250, 4: 0 } }, isPlayed: false },
  { what: 'comes the next day', change: { dailyLogin: before.dailyLogin + DAY, arenaAttacks: 3, actions: 1 }, isPlayed: false },
])('knows that who $what has played: $isPlayed', ({ change, isPlayed }) => {
  expect(markOf({ ...before, ...change }) !== markOf(before)).toBe(isPlayed)
})
