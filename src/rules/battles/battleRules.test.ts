/*
 * Feeds battle keys, reward texts and grades to the helpers of battleRules and compares whole
 * arrays of results, so that ordinary input stands beside its edge cases. The tests share no
 * state.
 */
import {
  areTrainingRewardsAvailable,
  canCollectCoins,
  fightsWithLineup,
  getCoinRewards,
  getPlacementPercent,
  getTrainingTitle,
  isGradeDivisibleBy,
  isHardBattle,
  isTeacherBattle,
  showUsername,
} from './battleRules'

it.each([
  ['gradeEightThree', { teacher: true, hard: true, slots: false }],
  ['legendaryBeasts', { teacher: false, hard: true, slots: true }],
  ['speechInstitution', { teacher: false, hard: false, slots: true }],
  ['arenaBattleDefend', { teacher: false, hard: true, slots: false }],
  ['verbsFight', { teacher: false, hard: false, slots: false }],
])('knows what kind of battle %s is', (key, { teacher, hard, slots }) => {
  // An arena defence is hard through isArenaBattle, without being in the list of hard battles.
  expect([isTeacherBattle(key), isHardBattle(key), fightsWithLineup(key)]).toEqual([teacher, hard, slots])
})

it('reads what a battle brought', () => {
  expect(['10 Coins and 25 XP', '1 Potion and 25 XP', '10 Coins'].map(getCoinRewards)).toEqual(['10', '', ''])
  // A grade counts only as text, so the number 10 fails although 10 divides it.
  expect((['L10', 'L100', 'L15', 10] as const).map(grade => isGradeDivisibleBy(10, grade))).toEqual([true, true, false, false])
  expect([canCollectCoins(['a', 'b'], { 0: 1 }), canCollectCoins(['a'], { 0: 1 })]).toEqual([true, false])
  expect([undefined, [], [{ collected: true }], [{ collected: false }]].map(areTrainingRewardsAvailable)).toEqual([
    false,
    false,
    false,
    true,
  ])
  // (40 - 2 + 2) / 40 is the full 100 percent, and 42 questions bring it to 0.
  expect([2, 42].map(getPlacementPercent)).toEqual([100, 0])
})

it('names the battle and the opponent', () => {
  expect(getTrainingTitle('verbsFight', undefined)).toBe('Verbs Training')
  expect(getTrainingTitle('verbsFight', { which: 'Worst' })).toBe('Worst Training')
  // Plain objects inherit a constructor property, so the lookup must ignore inherited names to
  // reach the fallback.
  expect(getTrainingTitle('constructor', {})).toBe('Training')
  expect([showUsername('ann', 'arenaBattleAttack'), showUsername('', 'arenaBattleAttack'), showUsername('ann', 'verbsFight')]).toEqual([
    true,
    false,
    false,
  ])
})
