import { act, fireEvent, screen } from '@testing-library/react-native'
import { showGame } from '../../app/testGame'
import { tts } from '../../platform/tts'
import { brightwayButtons } from '../../rules/course/studyCategories'
import type { ScreenKey } from '../../rules/screenKeys'
import type { State } from '../../state/state'
import { testCourse } from './testCourse'

jest.mock('../../platform/tts', () => ({ tts: { speak: jest.fn(), canInstall: true, install: jest.fn() } }))
const speak = jest.mocked(tts.speak)

// Each case draws the whole game.

const settle = async () => {
  for (let file = 0; file < 4; file++) await act(async () => {})
}

async function open(key: ScreenKey, gameScreenProps: State['gameScreenProps'] = false, state: Partial<State> = {}) {
  const { vocabSentences, vocabGrade, vocabLetters, ...lists } = testCourse(3)
  const player = { username: 'Ada', grade: vocabGrade, xp: 500, tutorialFirst: 99, showHelp: {}, clickedPercentage: true }
  const { game, unmount } = showGame({ ...lists, sentences: vocabSentences, ...player, ...state, gameScreen: key, gameScreenProps })
  await settle()
  const press = async (name: string, role: 'button' | 'tab' | 'checkbox' = 'button', place = 0) => {
    await act(async () => fireEvent.press(screen.getAllByRole(role, { name })[place]!))
    await settle()
  }
  const alerted = () => {
    const { showAlert } = game.state
    return typeof showAlert === 'string' ? showAlert : showAlert?.text
  }
  return { game, unmount, press, alerted }
}
const category = (name: string) => ({ ...brightwayButtons.find(button => button.name === name)! })
const isShown = (text: string) => screen.queryByText(text) !== null

it('opens on the newest section, and explains a locked one', async () => {
  const { press, alerted } = await open('commonWords')
  expect([isShown('commonWords3.0'), isShown('commonWords2.0')]).toEqual([true, false])
  await press('Grade 2', 'tab')
  expect([isShown('commonWords3.0'), isShown('commonWords2.0')]).toEqual([false, true])
  await press('Grade 5', 'tab')
  expect(alerted()).toContain('A level 25 beast')
  await press('Grade 5 in battle', 'checkbox')
  expect(alerted()).toBe('You must unlock this vocab to use it in battle.')
})

it('turns a row to the other language while it is held', async () => {
  await open('commonWords')
  const row = screen.getByText('commonWords3.0')
  fireEvent(row, 'pressIn')
  expect(isShown('english commonWords 3.0')).toBe(true)
  fireEvent(screen.getByText('english commonWords 3.0'), 'pressOut')
  expect(isShown('commonWords3.0')).toBe(true)
})

it('finds items, and shows the whole tab again', async () => {
  await open('commonWords')
  await act(async () => fireEvent.changeText(screen.getByLabelText('Search'), '3.1'))
  expect([isShown('commonWords3.0'), isShown('commonWords3.1')]).toEqual([false, true])
  await act(async () => fireEvent.changeText(screen.getByLabelText('Search'), '3.1 x'))
  expect([isShown('commonWords3.1'), isShown('Nothing was found.')]).toEqual([false, true])
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Clear' })))
  expect(isShown('commonWords3.0')).toBe(true)
})

it('leads into the fight with the chosen sections, for whoever opened the list', async () => {
  const fight = { type: 'playAndLearn', item: { currentGradeIndex: 2 }, backgroundImage: 'forest' }
  const { game, press } = await open('verbs', fight)
  expect(isShown('verbs2.0')).toBe(true)
  await press('Grade 1 in battle', 'checkbox')
  expect(isShown('Play with All Except: 1')).toBe(true)
  await press('Ready?')
  expect(game.state).toMatchObject({ gameScreen: 'verbsFight', gameScreenProps: fight })
  const sections = game.state.currentBattleVocab!.map(({ words }) => words[1]!.spanish)
  expect(sections).toEqual(['verbs0.0', 'verbs2.0'])
})

it('fights with the chosen tabs of a category, and finds the way back', async () => {
  const { game, press } = await open('brightwayVocab', category('Worst'))
  await press('Verbs', 'tab')
  await press('Grade 1 in battle', 'checkbox')
  await press('Ready?')
  expect(game.state).toMatchObject({ gameScreen: 'brightwayFight', gameScreenProps: { which: 'Worst' }, vocabTab: 3, totalItems: 8 })
  const [header, ...items] = game.state.battleVocab!
  expect([header?.sectionHeader, items.length, items.every(({ grade }) => grade === 1)]).toEqual([true, 10, true])
})

it('starts an asked fight once, not again on the way back', async () => {
  const { game } = await open('mainMenu')
  await act(async () => game.setScreen('worstFight', { type: 'exploreBattle', item: { beast: 'wolf' } }))
  await settle()
  expect(game.state).toMatchObject({ gameScreen: 'brightwayFight', gameScreenProps: { type: 'exploreBattle', item: { beast: 'wolf' } } })
  await act(async () => game.setScreen('brightwayVocab'))
  await settle()
  expect(game.state.gameScreen).toBe('brightwayVocab')

  // The next beast brings its own category.
  await act(async () => game.setScreen('slowestFight', { type: 'exploreBattle', item: { beast: 'bear' } }))
  await settle()
  expect(game.state.gameScreenProps).toEqual({ type: 'exploreBattle', item: { beast: 'bear' }, which: 'Slowest' })
})

it('needs enough items for a fight', async () => {
  const { game, press, alerted } = await open('brightwayVocab', category('Worst'))
  await act(async () => fireEvent.changeText(screen.getByLabelText('Search'), 'verbs1'))
  await press('Ready?')
  expect(alerted()).toBe('You need at least 5 items to battle with your search results, you have 2.')
  await press('Battle with results', 'checkbox')
  await press('Ready?')
  expect([game.state.gameScreen, game.state.battleVocab!.length]).toEqual(['brightwayFight', 41])
})

it('can not leave anything out in a wild fight', async () => {
  const { game, press, alerted } = await open('numbers', { type: 'exploreBattle', item: {} })
  await press('Grade 1 in battle', 'checkbox')
  expect([alerted(), game.state.sectionsToRemove]).toEqual(['You cannot filter vocabulary in explore mode.', []])
})

it.each([
  { voice: { playTtsAudio: true }, spoken: 'verbs3.0', text: undefined },
  { voice: { playTtsAudio: false }, spoken: undefined, text: 'You must download the correct audio pack to play this audio. (Spanish)' },
  {
    voice: { playTtsAudio: true, muteTts: true },
    spoken: undefined,
    text: "Please turn on 'Vocab Sound' in 'Options' to hear this audio.",
  },
])('reads an item aloud if it can: $voice', async ({ voice, spoken, text }) => {
  speak.mockClear()
  const { press, alerted } = await open('verbs', false, voice)
  await press('Hear it')
  expect([speak.mock.calls[0]?.[0], alerted() || undefined]).toEqual([spoken, text])
})

it('shows the figures of an item, and remembers that they were found', async () => {
  const { game, press } = await open('verbs', false, { clickedPercentage: undefined })
  await press('Statistics')
  expect(isShown('Word Battle Stats')).toBe(true)
  expect(game.state.clickedPercentage).toBe(true)
})

it.each([
  [99, 0],
  [310, 12],
])('pays for %i seconds of study %i XP', async (seconds, earned) => {
  const { game } = await open('verbs')
  const addXp = jest.spyOn(game, 'addXp')
  await act(async () => jest.advanceTimersByTime(seconds * 1_000))
  await act(async () => game.setScreen('meadow'))
  expect(addXp.mock.calls).toEqual(earned ? [[earned]] : [])
  await act(async () => jest.advanceTimersByTime(1_000))
  expect(game.state.showAwardsModal || undefined).toBe(earned ? `${earned} XP from studying` : undefined)
})

it('opens the first tab for one that is not there', async () => {
  await open('speech', { ...category('Worst'), name: 'Speech', tab: 20 }, { grade: 1 })
  expect(screen.getByRole('tab', { name: 'All', selected: true })).toBeTruthy()
  expect(screen.queryByRole('tab', { name: 'Grade 3' })).toBeNull()
})

it('holds one row after the other for a newcomer, so that all are read', async () => {
  await open('commonWords', false, { pressedPressAndHoldAnimation: false })
  const held = () => ['3.0', '3.1'].filter(item => isShown(`english commonWords ${item}`))
  const seen: string[][] = []
  for (const ms of [100, 900, 1000, 200, 800]) {
    await act(async () => jest.advanceTimersByTime(ms))
    seen.push(held())
  }
  expect(seen).toEqual([[], ['3.0'], [], [], ['3.1']])
})
