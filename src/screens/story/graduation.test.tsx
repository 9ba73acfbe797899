import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { testGame } from '../../app/testGame'
import type { Game } from '../../game/game'
import { GameContext } from '../../game/withGame'
import { getCurrentBeast } from '../../rules/beasts/beastGrowth'
import { INSTITUTION } from '../../rules/levelGates'
import { getBrightwayGrade } from '../../rules/school/institutionGrades'
import { leaveResults } from '../battle/leaving'
import { battleOf } from '../battle/testBattle'
import { institutionNodes, lookAt } from '../institution/institutionNodes'
import { startChain } from '../menu/startChain'
import PreStory from './PreStory'
import Story from './Story'
import { splashTimes } from './splashTimes'

const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }))

function onMap({ state }: Game, grade: number) {
  const teachers = { ...state, entrance: state.entrance0 }
  return lookAt(institutionNodes[grade]!, { ...state, teachers, beastLevel: state.curBeast.level, road: getBrightwayGrade(state.grade) })
}

const train = (game: Game, level: number, kind = game.state.curBeast.img) =>
  game.update({ curBeast: getCurrentBeast({ ...game.state.curBeast, img: kind, level }) })

/** Fights with a right answer every 1.5 seconds, and leaves the results. Whoever loses trains and comes back. */
async function beat(game: Game): Promise<void> {
  const { gameScreen, gameScreenProps, curBeast } = game.state
  const { fight, begin, right, pass } = await battleOf(game)
  begin()
  while (fight.state.phase === 'fighting') await right()
  await pass(3000)
  const { results } = fight.state
  await leaveResults(fight, 0)
  await pass(600)
  if (results?.winLose !== 'lose') return
  if (curBeast.level === 70) throw new Error(`Nobody can win ${gameScreen}`)
  train(game, curBeast.level + 4)
  game.setScreen(gameScreen, gameScreenProps)
  await beat(game)
}

/** Whatever is told now: a splash, which may ask for a rating first, and a scene. */
async function readStory(game: Game): Promise<string[]> {
  const seen: string[] = []
  const show = async (Screen: typeof PreStory, ms: number) => {
    const view = render(
      <GameContext value={game}>
        <Screen />
      </GameContext>,
    )
    await wait(ms)
    return view
  }
  if (game.state.gameScreen === 'preStory') {
    const { unmount } = await show(PreStory, 1000)
    seen.push(screen.queryByText(/^You (passed|were accepted|graduated)/)?.props.children ?? 'splash')
    await wait(splashTimes(game.state.grade, true).pressable!)
    press(game.state.grade === 0 ? 'Enter' : 'Continue')
    if (game.state.isModalVisible) {
      seen.push(game.state.whichModal)
      game.hideModal()
      press('Continue')
    }
    unmount()
    await wait(1000)
  }
  if (game.state.gameScreen === 'story') {
    const { unmount } = await show(Story, 1500)
    seen.push(screen.getByText(/^(LYSS|LIAM|DIRECTOR)$/).props.children)
    while (game.state.gameScreen === 'story') {
      fireEvent.press(screen.getAllByRole('button').at(-1)!)
      await wait(1000)
    }
    unmount()
  }
  return [...seen, game.state.gameScreen]
}

it('leads from the first welcome through the Institution, and down the road to the Director', async () => {
  const game = testGame({ username: 'Ada', language: 'Spanish' })
  game.playStory(0)
  expect(await readStory(game)).toEqual(['splash', 'LYSS', 'mainMenu'])
  expect(game.state.curBeast.img).toBe('grizzlybear')

  const story: string[][] = []
  for (const [key, level] of Object.entries(INSTITUTION)) {
    const grade = Number(key)
    train(game, level - 1)
    expect(onMap(game, grade)).toMatchObject({ levelNeeded: level, opens: undefined })
    train(game, level)
    for (const beaten of [0, 1, 2]) {
      const { stars, opens } = onMap(game, grade)
      expect(stars?.filter(Boolean)).toHaveLength(beaten)
      game.setScreen(...opens!)
      await beat(game)
    }
    story.push(await readStory(game))
  }
  expect(story).toEqual([
    ['You were accepted into the Institution!', 'rateApp', 'LYSS', 'playAndLearn'],
    ['You passed grade 1!', 'LYSS', 'playAndLearn'],
    ['You passed grade 2!', 'LYSS', 'playAndLearn'],
    ['You passed grade 3!', 'rateApp', 'LYSS', 'playAndLearn'],
    ['You passed grade 4!', 'LIAM', 'playAndLearn'],
    ['You passed grade 5!', 'LYSS', 'playAndLearn'],
    ['You passed grade 6!', 'LYSS', 'playAndLearn'],
    ['You passed grade 7!', 'LYSS', 'playAndLearn'],
    ['You graduated from The Institution!', 'rateApp', 'LYSS', 'mainMenu'],
  ])
  // A trap for each grade and four for the graduation; the first two teachers of a grade each bring a super chest.
  expect(game.state).toMatchObject({ grade: 'L1', traps: 12, coins: 2000 })
  expect(game.state.savedSuperChestChecks).toEqual(Array.from({ length: 18 }, (_, check) => check))

  train(game, 70, 'skyphoenix')
  const { curBeast } = game.state
  const others = [1, 2, 3, 4].map(slot => [`slot${slot}`, { ...curBeast, id: slot }])
  game.update(Object.fromEntries(others))
  const road: string[][] = []
  for (const grade of ['L1', 'L10', 'L25', 'L50', 'L75', 'L99', 'L100'] as const) {
    game.update({ grade })
    game.setScreen('legendaryBeasts', { isDirect: true })
    if (grade === 'L100') expect(await readStory(game)).toEqual(['DIRECTOR', 'legendaryBeasts'])
    await beat(game)
    game.setScreen('mainMenu')
    void startChain(game)
    road.push([String(game.state.grade), ...(await readStory(game))])
  }
  expect(road).toEqual([
    ['L2', 'mainMenu'],
    ['L11', 'LIAM', 'mainMenu'],
    ['L26', 'LYSS', 'mainMenu'],
    ['L51', 'splash', 'LIAM', 'mainMenu'],
    ['L76', 'LIAM', 'mainMenu'],
    ['L100', 'mainMenu'],
    ['L101', 'splash', 'DIRECTOR', 'mainMenu'],
  ])
})
