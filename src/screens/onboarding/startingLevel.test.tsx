import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { testGame } from '../../app/testGame'
import { settle } from '../../app/testModal'
import { GameContext } from '../../game/withGame'
import { Remote, RemoteContext } from '../../platform/remote'
import SelectDifficulty from './SelectDifficulty'
import SetVocabDifficulty from './SetVocabDifficulty'

async function open(Screen: typeof SetVocabDifficulty, language = 'French', store = {}) {
  const game = testGame({ username: 'Ada', language, allVocabActive: true, hiddenGrade: 0 })
  const setScreen = jest.spyOn(game, 'setScreen').mockImplementation()
  const remote = new Remote()
  remote.update({ store })
  render(
    <RemoteContext value={remote}>
      <GameContext value={game}>
        <Screen />
      </GameContext>
    </RemoteContext>,
  )
  await settle()
  return { game, setScreen }
}
const choose = (name: RegExp) => fireEvent.press(screen.getByRole('radio', { name }))
const goOn = () => fireEvent.press(screen.getByText(/^Continu/))

it.each([
  { chosen: [], hiddenGrade: 0, bookId: 0, again: false },
  { chosen: [/Intermediate/], hiddenGrade: 3, bookId: 10, again: true },
  { chosen: [/Advanced/, /Fluent/], hiddenGrade: 6, bookId: 10, again: false },
])('opens vocabulary up to grade $hiddenGrade', async ({ chosen, hiddenGrade, bookId, again }) => {
  const { game, setScreen } = await open(SetVocabDifficulty)
  for (const name of chosen) choose(name)
  goOn()
  expect(game.state).toMatchObject({ hiddenGrade, allVocabActive: false, booksObj: { bookId } })
  expect(setScreen).toHaveBeenCalledWith('mainMenu')
  game.update({ whichModal: '' })
  await act(async () => jest.advanceTimersByTime(200))
  expect(game.state.whichModal).toBe(again ? 'allVocabPopup' : '')
})

it('offers no fluent level where the operators took it away', async () => {
  await open(SetVocabDifficulty, 'French', { difficultyTests: 'noFluent' })
  expect(screen.getAllByRole('radio')).toHaveLength(3)
})

it('wants a choice, and leads where it says', async () => {
  const { game, setScreen } = await open(SelectDifficulty, 'English-es')
  expect(screen.getByText('¿Qué tan bien conoces el inglés?')).toBeTruthy()
  goOn()
  expect(game.state.showAlert).toBe('You must select one to continue.')
  expect(setScreen).not.toHaveBeenCalled()
  choose(/Prueba de nivel/)
  goOn()
  expect(setScreen).toHaveBeenCalledWith('placementTest')
  expect(game.state.onboardingStage).toBe(5)
})
