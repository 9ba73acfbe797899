/*
 * Checks which quests a day offers for a set, grade, map and teacher setting, and when one waits
 * to be collected. The cases run on the real table, so its order and its `isDue` rules are tested
 * along with the choice: a change to a row can alter the expected ids. They come back in the order
 * of the table, not of their numbers.
 */
import type { GradeValue } from '../values'
import { dailyQuestTable, questOf } from './dailyQuests'
import { checkIfDailyQuestsPending, chooseQuests, getSuggestedWorstSlowest } from './questSets'

/**
 * Months count from 0, so 4 is May. Noon UTC keeps the date the same in nearly all time zones.
 */
const onDay = (day: number) => Date.UTC(2024, 4, day, 12)
/**
 * The first `areas` of the 36 are explored. The default of 27 below is the last count at which
 * quest 10 is still due.
 */
const explored = (areas: number) => Array.from({ length: 36 }, (_, area) => area < areas)

// The long set has nine places, filled from the top. When a quest is not due, a later one moves
// up: with 28 areas quest 10 goes and 16 comes in. The grades stand at the borders of `isDue`:
// quest 7 ends at L12, 17 begins at L22, and 12 is last there at L142.
it.each<{ why: string; set: number; grade?: GradeValue; advance?: number; day?: number; areas?: number; ids: number[] }>([
  { why: 'a full long set on an even day', set: 0, ids: [1, 2, 3, 6, 7, 8, 10, 12, 13] },
  { why: 'an odd day has no teacher', set: 0, day: 3, ids: [1, 2, 3, 6, 7, 8, 10, 13, 14] },
  { why: 'a teacher every day', set: 0, day: 3, advance: 2, ids: [1, 2, 3, 6, 7, 8, 10, 12, 13] },
  { why: 'never a teacher', set: 0, advance: 0, ids: [1, 2, 3, 6, 7, 8, 10, 13, 16] },
  { why: 'most areas explored', set: 0, areas: 28, ids: [1, 2, 3, 6, 7, 8, 12, 13, 16] },
  { why: 'offline', set: 2, ids: [1, 6, 7, 10, 12, 13] },
  { why: 'clan special', set: 3, ids: [2, 3, 13, 16, 18] },
  { why: 'clan small', set: 4, ids: [3, 8, 13, 16, 18] },
  { why: 'no points to use from stage 12', set: 0, grade: 'L12', ids: [1, 2, 3, 6, 8, 10, 12, 13, 16] },
  { why: 'speech from stage 22', set: 0, grade: 'L22', advance: 0, areas: 36, ids: [1, 2, 3, 6, 8, 13, 16, 17, 11] },
  { why: 'a teacher in place of speech', set: 0, grade: 'L142', advance: 2, areas: 36, ids: [1, 2, 3, 6, 8, 12, 13, 16, 11] },
  { why: 'no teacher after stage 142', set: 0, grade: 'L143', advance: 2, areas: 36, ids: [1, 2, 3, 6, 8, 13, 16, 17, 11] },
])('$why', ({ set, grade = 0, advance = 1, day = 2, areas = 27, ids }) => {
  const { quests, addToState } = chooseQuests(dailyQuestTable, explored(areas), grade, set, advance, onDay(day))
  expect(quests.map(({ id }) => id)).toEqual(ids)
  // The two online quests come apart from the list in every case, even for the offline set.
  expect(addToState.map(({ id }) => id)).toEqual([4, 5])
})

it('gives every quest a number of its own', () => {
  const ids = dailyQuestTable.map(({ id }) => id)
  // Finds an id that already stands further up. Two rows with one id would share a single entry in
  // the map behind `questOf`.
  expect(ids.filter((id, place) => ids.indexOf(id) < place)).toEqual([])
})

/**
 * Pairs a quest with each set it belongs to. The bonus has no entry in `questOf` and so gives no
 * pair; the online quests are left out because they aren't chosen by set.
 */
const quests = dailyQuestTable.flatMap(row => {
  const { sets = [] } = questOf(row) ?? {}
  return sets === 'online' ? [] : sets.map(set => ({ id: row.id, set }))
})
it('has days for every quest in each of its sets', () => {
  const grades: GradeValue[] = [0, 'L1', 'L40', 'L160']
  const days = grades.flatMap(grade => [1, 2, 3].flatMap(day => [0, 36].map(areas => ({ grade, day, areas }))))
  // Keeps the quest itself and those without a condition, as others may drop out and free their
  // places. With all rows, 2, 3, 13, 16 and 18 fill set 3 before quest 9 gets a turn.
  const isEverChosen = ({ id, set }: (typeof quests)[number]) => {
    // Not everybody can do what makes conditions.
    const rows = dailyQuestTable.filter(row => row.id === id || !questOf(row)?.canBeDone)
    return days.some(({ grade, day, areas }) =>
      chooseQuests(rows, explored(areas), grade, set, 1, onDay(day)).quests.some(quest => quest.id === id),
    )
  }
  // Comparing with an empty list makes a failure show the very quests and sets that have no day.
  expect(quests.filter(quest => !isEverChosen(quest))).toEqual([])
})

it('keeps what was collected today, whatever else the player has become ready for', () => {
  const rows = dailyQuestTable.map(quest => ([10, 16].includes(quest.id) ? { ...quest, completed: 1, collected: true } : quest))
  // Quest 10 is no longer due with 28 areas, but it and 16 were collected and keep their places.
  // Seven are left to fill from the top, so 13 drops out.
  expect(chooseQuests(rows, explored(28), 0, 0, 1, onDay(2)).quests.map(({ id }) => id)).toEqual([1, 2, 3, 6, 7, 8, 10, 12, 16])
})

it.each([
  [1, 15],
  [2, 16],
  [3, 14],
])('the vocabulary quest of day %i is %i', (day, id) => {
  // Three days in a row go through all three categories: 15 is Suggested, 16 Slowest and 14 Worst.
  expect(getSuggestedWorstSlowest(onDay(day))).toBe(id)
})

it.each([
  { set: 0, completed: 2, collected: false, pending: false },
  { set: 1, completed: 2, collected: false, pending: true },
  { set: 0, completed: 3, collected: false, pending: true },
  { set: 0, completed: 9, collected: true, pending: false },
  { set: 3, completed: 9, collected: false, pending: false },
])('$completed of [3, 1, 4] in set $set, collected $collected: $pending', ({ set, completed, collected, pending }) => {
  // The need depends on the set: 2 done is enough in set 1 but not in set 0. Set 3 has no entry in
  // this list, so even 9 done leaves nothing pending.
  const quest = { id: 1, title: '', neededToComplete: [3, 1, 4], completed, collected }
  expect(checkIfDailyQuestsPending([quest], set)).toBe(pending)
})
