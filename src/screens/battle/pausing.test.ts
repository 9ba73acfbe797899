import { tutorialArenaOpponent } from '../../game/remoteDefaults'
import { alert, alerts } from '../../kit/frames/alerts'
import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import type { BattleKey } from '../../rules/screenKeys'
import { waitForWindows } from './pausing'
import { testBattle, testBeast } from './testBattle'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))

const word = { finalArray: [{ spanish: 'perro', english: 'dog' }], answer: 'dog', answerSpanish: 'perro' }
const attack = { which: 'questions', attacker: 2000, attack: 500, sentenceMatches: [], ...word }
const rival = { username: 'Ben', rating: 1200, mmr: 900, beast: JSON.stringify({ ...testBeast, img: 'lion' }) }
const boss = { name: 'Wolf', attack: 100, life: 5000 }
const lineup = [{ name: 'Ragnar', level: 9, img: 'lion', won: 20, attack: 5, speed: 5, life: 150 }]

const battles: { key: BattleKey; launch?: BattleLaunch; isStruck: boolean }[] = [
  { key: 'commonWordsFight', isStruck: true },
  { key: 'allCategories', launch: { type: 'exploreBattle', lineup }, isStruck: true },
  { key: 'gradeOneOne', isStruck: true },
  { key: 'legendaryBeasts', isStruck: true },
  { key: 'speechInstitution', isStruck: true },
  { key: 'theLeagueBattle', launch: { attackName: 'attack1', boss }, isStruck: true },
  { key: 'clanBossesBattle', launch: { attackName: 'verbs', boss }, isStruck: true },
  { key: 'arenaBattleAttack', launch: rival, isStruck: false },
  {
    key: 'arenaBattleDefend',
    launch: { a_username: 'Ben', a_life: 9000, beast: '{}', questions: JSON.stringify([attack]) },
    isStruck: false,
  },
]

it.each(battles)('a window with a question over it changes nothing in $key', async ({ key, launch, isStruck }) => {
  const play = async (isCovered: boolean) => {
    const answers = { 'submit-start-attack': true, 'submit-start-defense': true }
    const { fight, game, begin, pass } = await testBattle(key, launch, { answers })
    waitForWindows(fight)
    begin()
    await pass(1000)
    if (isCovered) {
      game.showModal('userProfile', { username: 'Ben' })
      alert('Challenge Ben')
      await pass(60_000)
      alerts.close(alerts.first()!.id)
      game.hideModal()
    }
    await pass(25_000)
    const { hCurLife, phase, isPaused } = fight.state
    const seen = { hCurLife, phase, isPaused, pause: game.state.pause, struck: hCurLife < fight.state.hero.life }
    game.setScreen('mainMenu')
    return seen
  }
  const undisturbed = await play(false)
  expect(undisturbed.struck).toBe(isStruck)
  expect(await play(true)).toEqual(undisturbed)
})

it('a mistake in the first defence can be looked at below its tip, which the next question waits for', async () => {
  const launch = { a_username: tutorialArenaOpponent, a_life: 9000, beast: '{}', questions: JSON.stringify([attack, attack]) }
  const { fight, game, begin, pass } = await testBattle('arenaBattleDefend', launch, { answers: { 'submit-start-defense': true } })
  waitForWindows(fight)
  await pass(700)
  game.setShowWalkthrough(false)
  begin()
  game.confuseHero(true, 'perro', 'dog', 'gato', 'questions')
  await pass(100)
  expect(game.state).toMatchObject({ showWalkthrough: 'arenaDefenseIncorrect', pause: false })
  game.setBattleQuestions('unmount', 'incorrect')
  game.setBattleQuestions()
  await pass(0)
  expect(game.state.pause).toBe(true)
  game.setShowWalkthrough(false)
  expect(game.state.pause).toBe(false)
})

it('the time of an arena question waits for a tip that lies over it, and for nothing that the player opens', async () => {
  const { fight, game, begin, right } = await testBattle('arenaBattleAttack', rival, { answers: { 'submit-start-attack': true } })
  waitForWindows(fight)
  begin()
  await right()
  expect(game.state).toMatchObject({ showWalkthrough: 'arenaAttackFirst', pause: true })
  game.setShowWalkthrough(false)
  expect(game.state.pause).toBe(false)
  game.showModal('userProfile', { username: 'Ben' })
  expect(game.state.pause).toBe(false)
})
