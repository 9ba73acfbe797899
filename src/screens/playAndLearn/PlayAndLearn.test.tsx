import { act, fireEvent, screen } from '@testing-library/react-native'
import { showGame } from '../../app/testGame'
import { HOUR, now } from '../../rules/clock'
import { countdownPrizes } from '../../rules/rewards/countdownPrizes'
import type { GradeSection } from '../../rules/school/schoolRecords'
import { gradeBattlesArray } from '../../rules/school/starBattles'
import type { State } from '../../state/state'

/** The sections of a player who has so many stars in every battle of one of them. */
function starred(stars: number, section = 0): GradeSection[] {
  const sections = structuredClone([...gradeBattlesArray])
  for (const category of ['commonWords', 'numbers', 'verbs', 'sentences', 'grammar'] as const) sections[section]?.[category]?.fill(stars)
  return sections
}

const settle = async () => {
  for (let file = 0; file < 5; file++) await act(async () => {})
}
const wait = (ms: number) => act(async () => void jest.advanceTimersByTime(ms))
const press = async (name: string | RegExp) => {
  await act(async () => fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!))
  await settle()
}

async function open(state: Partial<State> = {}) {
  const { game } = showGame({ gameScreen: 'playAndLearn', username: 'Ada', tutorialFirst: 999, showHelp: {}, ...state })
  const save = jest.fn()
  Object.assign(game, { saveGame: save })
  await settle()
  return { game, save }
}

const wonVerbs = { currentGradeIndex: 3, category: 'verbs', index: 2, stars: 0, starsToGoFor: 2 }

it('takes in the stars of a won battle once, and saves them', async () => {
  const { game, save } = await open({ grade: 3, gradeBattlesCurrentSection: 3, gameScreenProps: { item: wonVerbs, didWin: true } })
  expect(screen.getByRole('button', { name: 'Verbs 3: 2/3' })).toBeTruthy()
  expect(game.state.gradeBattlesArray[3]?.verbs).toEqual([0, 0, 2, 0, 0])
  expect(game.state.gameScreenProps).toBe(false)
  expect(save).toHaveBeenCalledTimes(1)
  // The game's own table stays as it is.
  expect(gradeBattlesArray[3]?.verbs).toEqual([0, 0, 0, 0, 0])
})

it.each([
  ['a lost battle', { item: wonVerbs, didWin: false }],
  ['a category that there is not', { item: { ...wonVerbs, category: 'constructor' }, didWin: true }],
  ['a section that there is not', { item: { ...wonVerbs, currentGradeIndex: 99 }, didWin: true }],
  ['a slot that there is not', { item: { ...wonVerbs, index: 7 }, didWin: true }],
  ['a battle without a slot', { didWin: true }],
])('gives no star for %s', async (_, gameScreenProps) => {
  const { game } = await open({ grade: 3, gameScreenProps })
  expect(game.state.gradeBattlesArray.map(({ verbs }) => verbs)).toEqual(gradeBattlesArray.map(({ verbs }) => verbs))
})

it('asks on the first visit how hard it is to be, and saves the answer', async () => {
  const { game, save } = await open({ gameScreenProps: { showHelp: true }, language: 'English-es' })
  expect(screen.getByText('¿Qué tan bien conoces el inglés?')).toBeTruthy()
  save.mockClear()
  await press('Avanzado')
  expect(game.state).toMatchObject({ minimumStarsToTry: 3, isModalVisible: false })
  expect(save).toHaveBeenCalledTimes(1)
})

it('lets the player choose how many stars to go for', async () => {
  const sections = starred(0)
  sections[0]!.commonWords = [1, 0, 0, 0]
  const { game } = await open({ gradeBattlesArray: sections })
  await press(/^Common Words 4/)
  expect(game.state.showAlert).toBe('You must defeat the previous beast to battle this one.')
  await press('OK')

  await press(/^Common Words 1/)
  expect(['Easy', 'Normal', 'Hard'].map(name => screen.queryAllByRole('button', { name }).length)).toEqual([0, 1, 1])
  await press('Hard')
  expect(game.state).toMatchObject({
    gameScreen: 'commonWords',
    difficulty: 3,
    gameScreenProps: {
      type: 'playAndLearn',
      backgroundImage: 'caves',
      item: { category: 'commonWords', index: 0, currentGradeIndex: 0, stars: 1, starsToGoFor: 3 },
    },
  })
})

it('starts the next battle by itself', async () => {
  const { game } = await open({ minimumStarsToTry: 2, tutorialFirst: 1 })
  await press('Play')
  expect(game.state).toMatchObject({
    gameScreen: 'commonWords',
    difficulty: 2,
    tutorialFirst: 2,
    gameScreenProps: { type: 'playAndLearn', backgroundImage: 'forest', item: { index: 0, starsToGoFor: 2, currentGradeIndex: 0 } },
  })
})

const waiting = { bossOne: true, bossTwo: true, bossThree: true, finishedEntrance: false }

it.each([
  {
    stars: 1,
    teachers: waiting,
    told: 'Remaining: 10 ⭐\n\nYou need 10 more stars to unlock the Institution.',
  },
  { stars: 2, teachers: { ...waiting, bossOne: false }, opens: 'entranceTwo' },
  {
    stars: 2,
    teachers: { ...waiting, bossOne: false, bossTwo: false, bossThree: false },
    told: 'You have already defeated all the teachers in this grade.',
  },
])('opens the teachers by their stars, $stars in each battle: $opens', async ({ stars, teachers, opens, told }) => {
  const { game } = await open({ gradeBattlesArray: starred(stars), entrance0: teachers })
  await press(/^Entrance/)
  if (!opens) return expect(game.state.showAlert).toBe(told)
  expect(game.state).toMatchObject({
    gameScreen: opens,
    gameScreenProps: { type: 'playAndLearn', opponentName: 'Romul', boss: 2, item: { currentGradeIndex: 0 } },
  })
})

it('offers the next teacher beside the one battle that Play would start', async () => {
  const { game } = await open({ gradeBattlesArray: starred(2), minimumStarsToTry: 2, entrance0: { ...waiting, bossOne: false } })
  await press('Play')
  expect(['Easy', 'Normal', 'Hard'].map(name => screen.queryAllByRole('button', { name }).length)).toEqual([0, 0, 1])
  expect(screen.getByText('Romul')).toBeTruthy()
  await press('Advance')
  expect(game.state).toMatchObject({ gameScreen: 'entranceTwo', gameScreenProps: { boss: 2, goBackTo: 'playAndLearn' } })
})

it('turns to the neighbours that are open, and says what the next one lacks', async () => {
  const { game } = await open({ grade: 1, gradeBattlesCurrentSection: 0 })
  await press('Previous section')
  expect(game.state.gradeBattlesCurrentSection).toBe(0)
  await press('Next section')
  expect(screen.getByRole('button', { name: /^Entrance/ })).toBeTruthy()
  await wait(400)
  expect(screen.getByRole('button', { name: 'Grade 1: 0/30' })).toBeTruthy()
  expect(game.state.gradeBattlesCurrentSection).toBe(1)
  await press('Next section')
  expect(game.state.showAlert).toBe(
    'To advance and unlock more vocabulary:\n- Gather 30 more stars.\n- Defeat the 3 teachers in the Institution.',
  )
})

it('opens at the entrance when the remembered section is not open', async () => {
  await open({ grade: 1, gradeBattlesCurrentSection: 5 })
  expect(screen.getByRole('button', { name: /^Entrance/ })).toBeTruthy()
})

it('saves the difficulty with each step', async () => {
  const { game, save } = await open({ minimumStarsToTry: 2 })
  save.mockClear()
  await press('Difficulty: more')
  await press('Difficulty: more')
  expect(game.state.minimumStarsToTry).toBe(3)
  expect(screen.getAllByText('Difficulty set to Hard')).toHaveLength(1)
  expect(save).toHaveBeenCalledTimes(1)
  await press('About the difficulty')
  expect(game.state.showAlert).toBe('Difficulty: Hard\n\nThe starting level of each battle will start at 3 stars.')
})

it('leads down Brightway Road after graduation', async () => {
  const { game } = await open({ grade: 'L8', gradeBattlesCurrentSection: 9 })
  const slots = screen
    .getAllByRole('button', { name: /^(6-10|11-15) \d/ })
    .map(({ props }) => String(props['aria-label'] ?? props.accessibilityLabel))
  expect(slots).toEqual([
    '6-10 5: 0/1, locked',
    '6-10 4: 0/1, locked',
    '6-10 3: 0/1',
    '6-10 2: 1/1',
    '6-10 1: 1/1',
    '11-15 5: 0/1, locked',
    '11-15 4: 0/1, locked',
    '11-15 3: 0/1, locked',
    '11-15 2: 0/1, locked',
    '11-15 1: 0/1, locked',
  ])
  await press(/^6-10 1/)
  expect(game.state.showAlert).toBe("Press 'Play' to play to go down Brightway Road.")
  await press('OK')
  await press('Next section')
  expect(game.state.showAlert).toBe('You must defeat more legendary beasts to advance and unlock more vocabulary.')
  await press('OK')
  await press('Play')
  expect(game.state).toMatchObject({ gameScreen: 'legendaryBeasts', gameScreenProps: { previousScreen: 'playAndLearn' } })
})

it.each([
  { gift: 'waits', collected: false, until: -1, calls: true },
  { gift: 'counts down', collected: false, until: 1, calls: false },
  { gift: 'was the last, and is collected', collected: true, until: -1, calls: false },
])('calls to the rewards while the countdown gift $gift: $calls', async ({ collected, until, calls }) => {
  const gift = { ...countdownPrizes[4]!, collected, collectionDate: now() + until * HOUR }
  await open({ grade: 3, animateStudy: false, countdownPrizesObj: { 4: gift, currentId: 4 } })
  expect(screen.queryAllByText('!')).toHaveLength(Number(calls))
})

it('names the ways to the road in Spanish', async () => {
  await open({ grade: 'L5', language: 'English-es', gradeBattlesCurrentSection: 9 })
  expect([screen.getByText('Instituto'), screen.getByText('de Habla')]).toHaveLength(2)
})
