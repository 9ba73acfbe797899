import { checkIfCanTrap, getTrapInfo } from '../beasts/trapping'
import { messages } from '../social/quickMessages'
import { createResults, getAttackDetails, setAttack } from './arenaAnswers'
import { type AnswerRecord, WRONG_ANSWER_TIME } from './battleRecords'
import {
  areTrainingRewardsAvailable,
  canCollectCoins,
  checkIsInstitution,
  getCoinRewards,
  getPlacementPercent,
  getTrainingTitle,
  isDifficultyThree,
  isGradeDivisibleBy,
  showUsername,
  useSlots,
} from './battleRules'

it.each([
  ['gradeEightThree', { teacher: true, hard: true, slots: false }],
  ['legendaryBeasts', { teacher: false, hard: true, slots: true }],
  ['speechInstitution', { teacher: false, hard: false, slots: true }],
  ['arenaBattleDefend', { teacher: false, hard: true, slots: false }],
  ['verbsFight', { teacher: false, hard: false, slots: false }],
])('knows what kind of battle %s is', (key, { teacher, hard, slots }) => {
  expect([checkIsInstitution(key), isDifficultyThree(key), useSlots(key)]).toEqual([teacher, hard, slots])
})

it.each([
  ['wolf', 1, false, 5],
  ['wolf', 3, true, 2],
  ['dragon', 2, false, 5],
  ['basilisk', 3, false, 5],
  ['goldenpegasus', 3, true, 4],
  ['phantom', 1, false, 5],
])('trapping a %s with %s stars, in sentences %s, takes %s answers', (kind, stars, inSentences, amount) => {
  expect(getTrapInfo(kind, stars, inSentences)).toEqual({ time: 16_000, amount })
})

it('traps only weak beasts that still stand', () => {
  const tries = [
    [20, 1],
    [19.9, 1],
    [0, 1],
    [10, 0],
  ] as const
  expect(tries.map(([life, traps]) => checkIfCanTrap(life, 'wolf', traps))).toEqual([false, true, false, false])
})

it('reads what a battle brought', () => {
  expect(['10 Coins and 25 XP', '1 Potion and 25 XP', '10 Coins'].map(getCoinRewards)).toEqual(['10', '', ''])
  expect((['L10', 'L100', 'L15', 10] as const).map(grade => isGradeDivisibleBy(10, grade))).toEqual([true, true, false, false])
  expect([canCollectCoins(['a', 'b'], { 0: 1 }), canCollectCoins(['a'], { 0: 1 })]).toEqual([true, false])
  expect([undefined, [], [{ collected: true }], [{ collected: false }]].map(areTrainingRewardsAvailable)).toEqual([
    false,
    false,
    false,
    true,
  ])
  expect([2, 42].map(getPlacementPercent)).toEqual([100, 0])
})

it('names the battle and the opponent', () => {
  expect(getTrainingTitle('verbsFight', undefined)).toBe('Verbs Training')
  expect(getTrainingTitle('verbsFight', { which: 'Worst' })).toBe('Worst Training')
  expect(getTrainingTitle('constructor', {})).toBe('Training')
  expect([showUsername('ann', 'arenaBattleAttack'), showUsername('', 'arenaBattleAttack'), showUsername('ann', 'verbsFight')]).toEqual([
    true,
    false,
    false,
  ])
})

it('speaks the language being learnt', () => {
  expect(messages('Korean').attack[1]).toBe('행운을 빕니다')
  const { attack, win, lose } = messages('English-es')
  expect([attack[1], win[1], lose[0]]).toEqual(['Good luck!', 'Honorable', 'Master...'])
})

describe('arena answers', () => {
  const answer = (fields: Partial<AnswerRecord>): AnswerRecord => ({ startTime: 0, attacker: 1500, sentenceMatches: [], ...fields })
  const word = (english: string) => ({ type: 'questions' as const, english, spanish: 'x', grade: 0 })

  it('pairs both sides as far as both have answered', () => {
    const attacks = [
      answer({ which: 'matching', answerArray: [word('cat'), word('dog')], attack: 20 }),
      answer({ which: 'matching' }),
      answer({ which: 'grammar', title: 'Yo ___', answer: 'soy', answerSpanish: 'soy' }),
      answer({ which: 'questions', answer: 'cat' }),
    ]
    const defences = [answer({ attacker: 900, attack: 30 }), answer({ attacker: WRONG_ANSWER_TIME }), answer({})]
    const results = createResults(attacks, defences)
    expect(results.map(row => row.answer)).toEqual(['dog, cat, ', 'Unknown', 'Yo ___'])
    expect(results[0]).toMatchObject({ a_speed: 1500, a_attack: 20, d_speed: 900, d_attack: 30 })
  })

  it('keeps the damage of the last answer', () => {
    const answers = [answer({}), answer({})]
    setAttack(answers, 12.8)
    expect(getAttackDetails(answers)).toEqual({ attackNumber: 2, attack: 12 })
    expect(answers[0]?.attack).toBeUndefined()
    expect(getAttackDetails([])).toBe(false)
  })
})
