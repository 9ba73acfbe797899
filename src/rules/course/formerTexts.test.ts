/*
 * Runs `keepLearnt` on small maps and compares the maps afterwards, because it returns nothing and
 * changes its arguments in place.
 */
import { keepLearnt } from './formerTexts'
import type { StatisticsMap } from './wordStatistics'

const learnt = (lastSeen: number) => ({
  correct: 9,
  incorrect: 1,
  timesArray: [900],
  vCorrect: 0,
  vIncorrect: 0,
  vTimesArray: [],
  lastSeen,
})

// Without `until` the old entry moves, so its key disappears; with it the entry is copied and both
// keys stay. The bound is exclusive: with `until: 6`, an answer seen at 5 counts for both words,
// one at 7 for the old word alone. The `constructor` row fails if inherited properties are taken
// for entries.
it.each([
  { case: 'moves to the new text', before: { salón: learnt(5) }, former: [{ from: 'salón', to: 'sala' }], after: { sala: learnt(5) } },
  {
    case: 'stays with what was learnt under the new text',
    before: { salón: learnt(5), sala: learnt(7) },
    former: [{ from: 'salón', to: 'sala' }],
    after: { salón: learnt(5), sala: learnt(7) },
  },
  {
    case: 'counts for both words that one has become',
    before: { rosa: learnt(5) },
    former: [{ from: 'rosa', to: 'la rosa', until: 6 }],
    after: { rosa: learnt(5), 'la rosa': learnt(5) },
  },
  {
    case: 'counts for the old word alone if it was answered later',
    before: { rosa: learnt(7) },
    former: [{ from: 'rosa', to: 'la rosa', until: 6 }],
    after: { rosa: learnt(7) },
  },
  { case: 'finds nothing that every object has', before: {}, former: [{ from: 'constructor', to: 'builder' }], after: {} },
])('what was learnt $case', ({ before, former, after }) => {
  // The copy keeps the table's own row unchanged when keys are added or deleted.
  const statistics: StatisticsMap = { ...(before as StatisticsMap) }
  keepLearnt(statistics, {}, former)
  expect(statistics).toEqual(after)
})

it('counts nothing as newly mastered', () => {
  const mastered = { salón: 1 }
  keepLearnt({ salón: learnt(5) }, mastered, [{ from: 'salón', to: 'sala' }])
  // The old key stays in this map as well, so the match is partial.
  expect(mastered).toMatchObject({ sala: 1 })
})
