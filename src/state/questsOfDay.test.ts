import { testGame } from '../app/testGame'
import { questsOfDay } from './questsOfDay'
import type { State } from './state'

// An even day: a teacher may be asked for, and the vocabulary quest is the sixteenth.
const TODAY = Date.UTC(2024, 4, 2, 12)

const idsOf = (change: Partial<State> = {}, level = 1) => {
  const game = testGame()
  game.update({ ...change, curBeast: { ...game.state.curBeast, level } })
  jest.setSystemTime(TODAY)
  const { quests, addToState } = questsOfDay(game.state)
  return [quests.map(({ id }) => id), addToState.map(({ id }) => id)]
}

it.each<{ who: string; state?: Partial<State>; level?: number; ids: number[]; online: number[] }>([
  { who: 'a newcomer', ids: [1, 3, 6, 7, 10, 13, 16], online: [] },
  { who: 'whoever may enter the arena and the Institution', level: 5, ids: [1, 2, 3, 6, 7, 10, 12, 13, 16], online: [] },
  { who: 'whoever may take exams', level: 6, ids: [1, 2, 3, 6, 7, 10, 12, 13, 16], online: [4] },
  {
    who: 'who has traps and a shop, and nothing to explore',
    state: {
      traps: 1,
      explores: 0,
      mapExplored: [true],
      currentShop: { name: 'a', perHour: 1, maxHours: 1, price: 1, level: 1, timeStarted: 0 },
    },
    ids: [1, 3, 6, 7, 8, 13, 16, 9],
    online: [],
  },
])('gives $who only quests that can be done', ({ state, level, ids, online }) => {
  expect(idsOf(state, level)).toEqual([ids, online])
})

it('keeps a quest that is done, though it could not be done again', () => {
  const { dailyQuests } = testGame().state
  const explored = dailyQuests.map(quest => (quest.id === 10 ? { ...quest, completed: 1 } : quest))
  expect(idsOf({ dailyQuests: explored })[0]).toContain(10)
})
