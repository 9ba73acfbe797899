import { summarize, withRecord } from './finishSummary'

const race = { type: 'verbs', positionToWin: 20, raceGrade: 3 }
it.each([
  { time: 48.312, best: 49.87, shown: { time: '48.312s', bestTime: '49.870s', difference: '-1.558' }, kept: 48.312 },
  { time: 65.44, best: 49.87, shown: { time: '1:05.4s', difference: '15.570' }, kept: 49.87 },
  { time: 30, best: undefined, shown: { time: '30.000s', bestTime: '-', difference: '' }, kept: 30 },
  { time: 9999, best: undefined, shown: { time: 'N/A', difference: '' }, kept: undefined },
])('a finish after $time s against $best s', ({ time, best, shown, kept }) => {
  const placing = { rank: 2, time, correct: 20, incorrect: 1, isOfficial: false }
  expect(summarize(race, placing, best, 1284)).toMatchObject({ rank: '2nd', allTimeCorrect: '1,284', correctIncorrect: '20/21', ...shown })
  expect(withRecord(best ? { key: best } : {}, 'key', time).key).toBe(kept)
})
