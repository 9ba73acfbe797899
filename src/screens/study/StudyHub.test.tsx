import { act, fireEvent, screen } from '@testing-library/react-native'
import { showGame } from '../../app/testGame'
import { DAY, now } from '../../rules/clock'
import type { GoalRecord } from '../../rules/rewards/questRecords'
import type { State } from '../../state/state'
import { testCourse } from '../vocab/testCourse'

const settle = async () => {
  for (let file = 0; file < 4; file++) await act(async () => {})
}

async function open(state: Partial<State> = {}) {
  const { vocabSentences, vocabGrade, vocabLetters, ...lists } = testCourse(0)
  const player = { username: 'Ada', grade: vocabGrade, xp: 500, tutorialFirst: 99, showHelp: {} }
  const { game } = showGame({ ...lists, sentences: vocabSentences, ...player, gameScreen: 'meadow', ...state })
  await settle()
  const press = async (name: string, role: 'button' | 'tab' | 'checkbox' | 'radio' = 'button') => {
    await act(async () => fireEvent.press(screen.getByRole(role, { name })))
    await settle()
  }
  const alerted = () => {
    const { showAlert } = game.state
    return typeof showAlert === 'string' ? showAlert : showAlert?.text
  }
  return { game, press, alerted }
}
const isShown = (text: string) => screen.queryByText(text) !== null

it('changes the difficulty and keeps what is selected', async () => {
  const { game, press } = await open({ difficultyFavorites: { verbs: 1 } })
  await press('CAVES, HARD', 'radio')
  expect(game.state).toMatchObject({ gameScreen: 'caves', studyDifficulty: 3 })
  expect([isShown('THE CAVES'), isShown('Verbs - Hard (Auto Favorite)')]).toEqual([true, true])
})

it('opens a category with one press, and comes back to it', async () => {
  const { game, press } = await open({ difficultyFavorites: { verbs: 1 } })
  await press('Speech (beta)')
  expect(game.state).toMatchObject({ gameScreen: 'speech', voiceSwitch: true })
  await act(async () => game.setScreen('meadow', { fromBack: true }))
  await settle()
  expect(game.state.voiceSwitch).toBe(false)
  await press('Play & Learn')
  expect(game.state.gameScreen).toBe('speech')
})

it('keeps favourites in two maps', async () => {
  const { game, press, alerted } = await open({ difficultyFavorites: { verbs: 1 } })
  await press('Favorite: Verbs', 'checkbox')
  expect(alerted()).toBe("Removed 'Verbs' from your Favorites.")
  await press('Brightway Categories', 'tab')
  await press('Favorite: Worst', 'checkbox')
  expect(alerted()).toContain("Added 'Worst' to Favorites.")
  expect(game.state).toMatchObject({ difficultyFavorites: { verbs: 0 }, bwDifficultyFavorites: { 1: 1 } })
})

it.each([
  { what: 'with its bet', early: {} },
  { what: 'of an early game', early: { bet: undefined, until: undefined } },
])('lets an unreached goal go $what, and opens the next choice', async ({ early }) => {
  const goal = {
    name: 'Ten',
    amountNeeded: 10,
    timeNeeded: DAY,
    bet: { amount: 30, type: 'coins' },
    skill: 0,
    completed: 9,
    type: 'normal',
  } as const
  const { game, press } = await open({ coins: 5, goal: { ...goal, until: now() - 1, ...early } as GoalRecord })
  await press('Set New Goal')
  expect(game.state).toMatchObject({ goal: {}, coins: 5, whichModal: 'goalModal' })
})
