import { getNarration } from '../../kit/texts/Typewriter'
import { getAttackLength, getBackground, getPaceFactor, getStrikeInterval } from '../../rules/battles/battleKinds'
import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import { getHeroHit, getOpponentHit } from '../../rules/battles/hits'
import type { GradeValue } from '../../rules/values'
import { getEndXp, getPlacementGrade } from './outcome'
import { getPotionsUsed } from './potions'
import { type Ending, getShownPoints } from './results'
import { getResultText } from './resultTexts'
import { setUpSides } from './setUp'
import { testBeast } from './testBattle'
import { getWayBack } from './wayBack'

const half = () => 0.5

describe('an opponent strikes', () => {
  const pace = { xp: 5000, difficulty: 3, studyDifficulty: 1, voiceSwitch: false, isIos: false }
  it.each([
    { case: 'a teacher of speed 33', key: 'gradeOneOne', change: {}, own: 333.5, interval: 3334 },
    { case: 'the same, spoken', key: 'gradeOneOne', change: { voiceSwitch: true }, own: 333.5, interval: 4234.45 },
    { case: 'on the road', key: 'legendaryBeasts', change: { voiceSwitch: true }, own: 333.5, interval: 4734.7 },
    { case: 'for a beginner', key: 'numbersFight', change: {}, own: 1537.5, interval: 41_821.25 },
    { case: 'in Play and Learn', key: 'numbersFight', launch: { type: 'playAndLearn' as const }, change: {}, own: 1000, interval: 6000 },
  ])('every $interval ms: $case', ({ key, launch = {}, change, own, interval }) => {
    expect(getStrikeInterval(own, getPaceFactor(key, launch, { ...pace, ...change }))).toBeCloseTo(interval)
  })
})

it('hits harder for quick answers, and counts the kind of question and the voice', () => {
  const where = (key: string, voiceSwitch = false) => ({ key, voiceSwitch, isIos: false })
  const hit = (...[power, time, at]: [number, number, ReturnType<typeof where>]) => getHeroHit(600, power, time, at, half)
  expect(hit(1, 1500, where('numbersFight'))).toBeCloseTo((700 + 100) * 0.8)
  expect(hit(1, 5500, where('numbersFight'))).toBeCloseTo(700 * 0.8)
  expect(hit(3, 20_000, where('numbersFight'))).toBeCloseTo(2100 * 0.8)
  expect(hit(3, 20_000, where('arenaBattleAttack'))).toBeCloseTo(1750 * 0.8)
  expect(hit(1, 20_000, where('numbersFight', true))).toBeCloseTo(700 * 0.8 * 2.3)
  expect(getOpponentHit(100, where('speechInstitution', true), half)).toBe(50)
  expect(getOpponentHit(100, where('placementTest'), half)).toBe(2)
})

describe('both sides before the first question', () => {
  const player: Parameters<typeof setUpSides>[2] = {
    curBeast: { ...testBeast, level: 30 },
    slot1: false,
    slot2: { ...testBeast, id: 'c', attack: 200, level: 40 },
    slot3: false,
    slot4: false,
    titles: [],
    xp: 900,
    grade: 'L7',
    speechRoadLevel: 0,
    collarSelected: {},
    collarSelected1: {},
    collarSelected2: {},
    collarSelected3: {},
    collarSelected4: {},
  }
  const setUp = (key: string, launch: BattleLaunch = {}) => setUpSides(key, launch, player, half)

  it.each<{ key: string; launch?: BattleLaunch; hero: object; enemy: object }>([
    { key: 'numbersFight', hero: { attack: 214, life: 1000 }, enemy: { level: 30 } },
    { key: 'legendaryBeasts', hero: { attack: 100 }, enemy: { name: 'Brightway Road', level: 7, life: 20_800 } },
    { key: 'speechInstitution', launch: { boss: 1, finished: true }, hero: { attack: 1200, life: 20_000 }, enemy: { life: 100_300 } },
    { key: 'placementTest', launch: { redo: true }, hero: { life: 1000 }, enemy: { name: 'Lyss', img: 'sabertoothtiger', life: 500_000 } },
    {
      key: 'gradeTwoThree',
      launch: { opponentName: 'Sol', boss: 3, item: { currentGradeIndex: 2 } },
      hero: { attack: 25, speed: 25, life: 500 },
      enemy: { name: 'Sol', attack: 12, life: 1200 },
    },
    {
      key: 'clanBossesBattle',
      launch: { boss: { img: 'Yeti', attack: 900, life: 90_000 }, even_beasts: true },
      hero: { attack: 1000, life: 50_000 },
      enemy: { name: 'Clan Boss', img: 'yeti', level: 70, attackSpeed: 414 },
    },
    { key: 'theLeagueBattle', hero: { life: 1000 }, enemy: { name: 'Buck', life: 35 } },
    { key: 'arenaBattleAttack', launch: { username: 'Ben' }, hero: { attack: 400 }, enemy: { img: 'wolf', life: 21_800 } },
    {
      key: 'arenaBattleAttack',
      launch: { evenArena: true, beast: JSON.stringify({ ...testBeast, img: 'lion', life: 500, attack: 9 }) },
      hero: { attack: 9, life: 500, img: 'tiger' },
      enemy: { attack: 9, life: 500, img: 'lion' },
    },
  ])('of $key $launch', ({ key, launch, hero, enemy }) => expect(setUp(key, launch)).toMatchObject({ hero, enemy }))

  it("gives a trainer's beasts the averages of the player's, without touching the trainer", () => {
    const row = { name: 'Ragnar', img: 'lion', level: 5, attack: 5, speed: 5, life: 20, autoFill: 2 }
    const lineup = [row, { ...row }]
    const { enemyOrderedBeasts } = setUp('allCategories', { lineup })
    expect(enemyOrderedBeasts).toMatchObject([
      { attack: 150, level: 35, life: 1000 },
      { attack: 150, level: 36, life: 1200 },
    ])
    expect(lineup[1]).toEqual(row)
  })

  it.each([
    { potions: 5, left: 2 },
    { potions: 1, left: 1 },
    { potions: 0, left: 0 },
    { potions: 5, type: 'playAndLearn' as const, left: 1 },
  ])('allows $left potions to an owner of $potions $type', ({ potions, type, left }) =>
    expect(2 - getPotionsUsed({ type }, potions)).toBe(left),
  )
})

it.each<{ key: string; won?: boolean; launch?: BattleLaunch; xp: number }>([
  { key: 'entranceTwo', xp: 22 },
  { key: 'gradeThreeOne', xp: 52 },
  { key: 'gradeEightOne', won: false, xp: -3 },
  { key: 'gradeTwoOne', won: false, xp: -10 },
  { key: 'theLeagueBattle', won: false, xp: 10 },
  { key: 'arenaBattleDefend', won: false, xp: 6 },
  { key: 'verbsFight', xp: 26 },
  { key: 'allCategories', launch: { type: 'exploreBattle', lineup: [] }, xp: 22 },
])('$key ends with $xp XP', ({ key, won = true, launch = {}, xp }) => {
  expect(getEndXp({ key, won, launch, levelBonus: 2, beastLevel: 14, difficulty: 3 })).toBe(xp)
})

it.each<{ key: string; launch?: BattleLaunch; grade?: GradeValue; to: string; props?: object }>([
  { key: 'lettersFight', to: 'letters' },
  { key: 'handsFreeFight', to: 'handsFree' },
  {
    key: 'verbsFight',
    launch: { type: 'playAndLearn', item: { index: 2 } },
    to: 'playAndLearn',
    props: { item: { index: 2 }, didWin: true },
  },
  { key: 'gradeOneOne', launch: { type: 'exploreBattle', dialogue: 'd', coordsKey: '27,28' }, to: 'adventure', props: { winLose: 'win' } },
  { key: 'verbsFight', launch: { type: 'exploreBattle' }, to: 'adventure' },
  { key: 'gradeTwoThree', to: 'mainMenu' },
  { key: 'gradeTwoOne', grade: 2, to: 'gradeTwo' },
  { key: 'gradeTwoOne', grade: 'L3', to: 'home' },
  { key: 'gradeTwoOne', launch: { goBackTo: 'playAndLearn' }, to: 'playAndLearn' },
  { key: 'legendaryBeasts', grade: 'L26', launch: { previousScreen: 'adventure' }, to: 'mainMenu' },
  { key: 'legendaryBeasts', grade: 'L27', launch: { previousScreen: 'adventure' }, to: 'adventure' },
  { key: 'theLeagueBattle', launch: { attackName: 'attack2' }, to: 'theLeague', props: { attackName: 'attack2', percentage: 100 } },
])('$key $launch leads back to $to at $grade', ({ key, launch = {}, grade = 1, to, props }) => {
  const way = getWayBack(key, launch, { winLose: 'win', percentageForTheLeague: 100 } as Ending, grade)
  expect(way.to).toBe(to)
  if (props) expect(way.props).toMatchObject(props)
  else expect(way.props ?? {}).toEqual({})
})

it('names places, lengths and grades by the kind of battle', () => {
  const difficulties = { difficulty: 3, studyDifficulty: 1 }
  expect(getBackground('verbsFight', {}, difficulties)).toBe('meadow')
  expect(getBackground('verbsFight', { type: 'playAndLearn' }, difficulties)).toBe('cave')
  expect(getBackground('speechInstitution', {}, difficulties)).toBe('arena')
  expect(getAttackLength({ clan_war: '{}', evenArena: true }, 0)).toBe(21)
  expect([getPlacementGrade(1, 0, false), getPlacementGrade(12, 4, true), getPlacementGrade(41, 2, true)]).toEqual([0, 2, 7])
  expect([getShownPoints({ level: 14, pointsOfFive: 3 }), getShownPoints({ level: 55, pointsOfFive: 0 })]).toEqual([2, 4.5])
})

describe('the results say', () => {
  const enemy = { name: 'Ben', level: 50, img: 'griffin', eCurLife: 500, life: 1000 }
  type Say = { key: string; results?: object; state?: object; grade?: GradeValue }
  const say = ({ key, results, state, grade = 1 }: Say) => {
    const { title, message, hint } = getResultText({
      key,
      launch: {},
      results: { winLose: 'win', rewards: '', lostBecausePercent: '', ...results } as never,
      state: { hCurLife: 750, hero: { life: 1000 }, enemy, percent: 70, ...state } as never,
      game: { grade, hiddenGrade: 3, language: 'Spanish', tutorialStage: 0, answers: 10 },
    })
    return `${title} | ${message.map(piece => (typeof piece === 'string' ? piece : piece.text)).join('')}${hint ? ` | ${hint}` : ''}`
  }
  it.each<Say & { text: string }>([
    {
      key: 'lettersFight',
      results: { winLose: 'lose' },
      state: { hCurLife: 0 },
      text: 'You lost. | The level 50 Ben left you injured! | Go study vocab and try again.',
    },
    {
      key: 'verbsFight',
      results: { rewards: 'beastTrapped' },
      text: 'You caught a new beast! | You trapped a level 50 Griffin. It lost levels from taming.',
    },
    { key: 'gradeOneOne', results: { winLose: 'lose', lostBecausePercent: 'So close.' }, text: 'You lost with 70%. | So close.' },
    { key: 'arenaBattleAttack', text: 'You attacked! | You attacked Ben! They have 24 hours to defend or they will forfeit.' },
    { key: 'arenaBattleDefend', text: 'You won! | You defeated Ben! 75% to 50%. The arena crowd errupts in cheers!' },
    {
      key: 'verbsFight',
      results: { didRunAway: true, winLose: 'lose' },
      text: 'The beast ran away | The level 50 Ben got scared and ran!',
    },
    {
      key: 'verbsFight',
      state: { enemy: { ...enemy, name: 'Newborn Whitetiger' } },
      text: 'You won! | The level 50 Newborn White Tiger was defeated.',
    },
    {
      key: 'verbsFight',
      state: { enemy: { ...enemy, name: 'Black Bear' } },
      text: 'You won! | The level 50 Black Bear was defeated.',
    },
    { key: 'placementTest', text: 'You Placed in Grade 3! | You will now have all vocab up to Grade 3 unlocked.' },
  ])('$key: $text', ({ text, ...told }) => expect(say(told)).toBe(text))

  it('that a road win brings a trap at every tenth stage', () => {
    expect(say({ key: 'legendaryBeasts', grade: 'L20' })).toContain('a potion and a trap!')
    expect(say({ key: 'legendaryBeasts', grade: 'L21' })).toContain('a potion!')
  })
})

it('introduces the opponent, in Spanish where the course has it', () => {
  const wolf = { which: 'begin', enemyLevel: 3, enemyBeast: 'wolf' } as const
  expect(getNarration(wolf)).toBe('A level 3 Wolf attacked you!')
  expect(getNarration({ ...wolf, language: 'English-es' })).toBe('¡Un lobo de nivel 3 te atacó!')
  expect(getNarration({ ...wolf, enemyBeast: 'boa', language: 'English-es' })).toBe('¡Una boa de nivel 3 te atacó!')
  expect(getNarration({ which: 'beginBoss', gameScreen: 'placementTest', enemyName: 'Lyss' })).toContain('test your skill level')
  const boss = { which: 'beginBoss', gameScreen: 'clanBossesBattle', enemyName: 'Clan Boss', enemyLevel: 70 } as const
  expect(getNarration(boss)).toBe('Clan Boss wants to battle! \n They send out their level 70 beast.')
  expect(getNarration({ which: 'beginLegendary', enemyLevel: 4, enemy: {} })).toContain('legendary Phantom appears')
})
