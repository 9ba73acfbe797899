import { act, render, screen } from '@testing-library/react-native'
import { Screen } from '../../app/Screen'
import { testGame } from '../../app/testGame'
import { GameContext } from '../../game/withGame'
import { buildChoice } from '../../questions/choiceQuestion'
import type { WordRecord } from '../../rules/course/courseRecords'
import type { State } from '../../state/state'
import { press, words } from './testQuestions'

jest.mock('../battle/Battle', () => ({ __esModule: true, default: () => null }))

const inBattle: Partial<State> = {
  gameScreen: 'commonWordsFight',
  battling: true,
  battleQuestions: 1,
  questionCount: 2,
  attackSpeed: 900,
  playTtsAudio: false,
  vocabCommonWords: Array.from({ length: 15 }, () => ({ words: structuredClone(words) })),
}
const settle = () => act(async () => void (await Promise.resolve()))
async function play(state: Partial<State>) {
  const game = testGame({ ...inBattle, ...state })
  render(
    <GameContext value={game}>
      <Screen />
    </GameContext>,
  )
  for (let turn = 0; turn < 5; turn++) await settle()
  return game
}
const wait = async (ms: number) => {
  act(() => void jest.advanceTimersByTime(ms))
  await settle()
}
const asked = (): WordRecord => words.find(({ english }) => screen.queryByText(String(english)))!

it('asks another question of the same kind anew', async () => {
  const game = await play({})
  const first = asked()
  press(String(first.spanish))
  expect(game.state).toMatchObject({ attackNow: true, attackNowNumber: 1, curXp: 1, lastAnswerEnglish: first.english })
  expect(game.state.wordData[String(first.spanish)]).toMatchObject({ correct: 1 })
  await wait(1800)
  expect(game.state).toMatchObject({ questionCount: 3, currentStreak: 1 })
  act(() => game.attackEnemy())
  press(String(asked().spanish))
  expect(game.state).toMatchObject({ attackNow: true, curXp: 2 })
})

it('moves no other battle on', async () => {
  const game = await play({})
  press(String(asked().spanish))
  act(() => game.update({ screenCount: game.state.screenCount + 1, questionCount: 2 }))
  await wait(5000)
  expect(game.state).toMatchObject({ questionCount: 2, currentStreak: 1 })
})

it('asks what comes next in a defence only when the answered record is gone', async () => {
  const source = { language: 'Spanish', gameScreen: 'arenaBattleAttack', currentBattleVocab: [{ words }] }
  const arenaQuestions = [0, 0.3].map(luck => buildChoice(source, 0, () => luck).objectToPush!)
  const [first, second] = arenaQuestions.map(({ answer }) => answer!)
  const game = await play({ gameScreen: 'arenaBattleDefend', arenaQuestions })
  screen.getByText(first!)
  // The battle takes the record away when it hears of the wrong answer.
  game.watch(() => {
    const { incorrect, arenaQuestions: left } = game.state
    if (incorrect) setTimeout(() => game.update({ incorrect: false, arenaQuestions: left.slice(1) }), 0)
  })
  press(String(words.find(({ english }) => english !== first)!.spanish))
  await wait(2700)
  await wait(100)
  expect(screen.queryByText(first!)).toBeNull()
  screen.getByText(second!)
  expect(game.state.arenaDefenseQuestions).toHaveLength(1)
})
