import { testGame } from '../../app/testGame'
import { alerts } from '../../kit/frames/alerts'
import type { BattleKey } from '../../rules/screenKeys'
import type { State } from '../../state/state'
import { testBattle } from '../battle/testBattle'
import { goBack } from './back'

/** Presses the button of the dialogue on the screen. */
function answer(text: string) {
  const question = alerts.first()!
  alerts.close(question.id)
  question.buttons.find(button => button.text === text)?.onPress?.()
}

function play(state: Partial<State>) {
  const game = testGame({ username: 'Ada', xp: 900, ...state })
  goBack(game)
  return game
}

it('opens and closes the menu of the main menu', () => {
  const game = play({ gameScreen: 'mainMenu' })
  expect(game.state.menuOpen).toBe(true)
  goBack(game)
  expect(game.state).toMatchObject({ menuOpen: false, gameScreen: 'mainMenu' })
})

it('ends the battle and keeps what the list belongs to', () => {
  const game = play({ gameScreen: 'verbsFight', gameScreenProps: { type: 'playAndLearn', item: 7 }, battling: true, battleQuestions: 3 })
  expect(game.state).toMatchObject({ gameScreen: 'verbs', battling: false, startedBattle: false, battleQuestions: 'unmount' })
  expect(game.state.gameScreenProps).toMatchObject({ type: 'playAndLearn', item: 7 })
})

it.each([
  { props: { type: 'exploreBattle' }, price: 'Yes (1 food)', left: { food: 5, coins: 8 } },
  { props: { type: 'exploreBattle', lineup: [{}] }, price: 'Yes (5 coins)', left: { food: 6, coins: 3 } },
])('leaves an encounter on the map for "$price"', ({ props, price, left }) => {
  const game = play({ gameScreen: 'verbsFight', startedBattle: true, gameScreenProps: props, food: 6, coins: 8 })
  answer('No')
  expect(game.state.gameScreen).toBe('verbsFight')
  goBack(game)
  answer(price)
  expect(game.state).toMatchObject({ gameScreen: 'adventure', ...left })
})

it('asks where the screen wants it to, and only once', () => {
  const backConfirmation = { title: 'Leave?', text: 'You lose your place.', whereTo: 'tournaments' }
  const game = play({ gameScreen: 'verbathlon', gameScreenProps: { backConfirmation } })
  answer('Cancel')
  expect(game.state.gameScreen).toBe('verbathlon')
  goBack(game)
  answer('Leave')
  expect(game.state.gameScreen).toBe('tournaments')
  expect(alerts.first()).toBeUndefined()
})

it.each<[BattleKey, boolean]>([
  ['gradeOneOne', true],
  ['theLeagueBattle', true],
  ['commonWordsFight', false],
])('asks before %s is left after an answer: %s', async (key, asks) => {
  const fresh = await testBattle(key)
  fresh.begin()
  goBack(fresh.game)
  expect(fresh.game.state.gameScreen).not.toBe(key)

  const { fight, game, begin, wrong } = await testBattle(key)
  begin()
  await wrong()
  goBack(game)
  expect([game.state.gameScreen === key, fight.state.isPaused]).toEqual([asks, asks])
  if (asks) answer('Leave')
  expect(game.state.gameScreen).toBe(fresh.game.state.gameScreen)
})

it('keeps a win between the last blow and the results, also from a question that was still open', async () => {
  const { fight, game, begin, pass } = await testBattle('commonWordsFight', { type: 'exploreBattle' }, { state: { food: 6 } })
  begin()
  goBack(game)
  fight.update({ enemy: { ...fight.state.enemy, eCurLife: 1 } })
  game.attackEnemy(1, 900)
  await pass(100)
  answer('Yes (1 food)')
  goBack(game)
  await pass(5000)
  expect(fight.state.results?.winLose).toBe('win')
  expect(game.state).toMatchObject({ gameScreen: 'commonWordsFight', food: 6 })
})

it.each<[Partial<State>, Partial<State>]>([
  [
    { gameScreen: 'library', tutorialFirst: 10 },
    { gameScreen: 'mainMenu', tutorialFirst: 11, showWalkthrough: 'finishFirstTutorial' },
  ],
  [
    { gameScreen: 'library', tutorialFirst: 9 },
    { gameScreen: 'mainMenu', tutorialFirst: 9, showWalkthrough: false },
  ],
  [
    { gameScreen: 'libraryBook', tutorialFirst: 9 },
    { gameScreen: 'library', tutorialFirst: 10 },
  ],
  [
    { gameScreen: 'verbs', studyDifficulty: 2, tutorialStage: 6 },
    { gameScreen: 'forest', tutorialStage: 7 },
  ],
  [
    { gameScreen: 'verbs', studyDifficulty: 1, tutorialStage: 6 },
    { gameScreen: 'meadow', tutorialStage: 6 },
  ],
  [
    { gameScreen: 'town', tutorialStage: 9 },
    { gameScreen: 'mainMenu', tutorialStage: 10 },
  ],
  [
    { gameScreen: 'placementTest', questionCount: 12 },
    { gameScreen: 'selectDifficulty', questionCount: 1 },
  ],
])('from %j to %j', (before, after) => {
  expect(play(before).state).toMatchObject(after)
})
