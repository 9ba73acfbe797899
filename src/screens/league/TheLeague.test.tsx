import { act, fireEvent, screen } from '@testing-library/react-native'
import { type Answers, sentTo, showGame } from '../../app/testGame'
import { HOUR, SECOND } from '../../rules/clock'
import type { LeagueBossRow, LeagueMemberRow } from '../../rules/contests/league'
import type { State } from '../../state/state'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))

const member = (username: string, ...scores: number[]): LeagueMemberRow => {
  const [attack1 = 0, attack2 = 0, attack3 = 0] = scores
  return {
    id: username.toLowerCase(),
    username,
    beast: 'Young Tiger',
    level: 14,
    attack1,
    attack2,
    attack3,
    attack4: 0,
    attack5: 0,
    attack6: 0,
    attack7: 0,
    language: 'Spanish',
    league: 'Grade 4',
    class: 'Foxes',
    date_joined: 5,
    grade: 4,
  }
}
const boss = { attack: 9, life: 90, attack_2: 2, life_2: 20, attack_5: 5, life_5: 50, attack_8: 8, life_8: 80, attack_9: 0, life_9: 0 }
const rewards = JSON.stringify([{ name: '2nd', amount: 900, type: 'coins', collar: 'none' }])
const bosses = (fighting: boolean, current_event = ''): LeagueBossRow[] =>
  ['Minotaur', 'Adult Yeti', 'Griffin', 'Bull', 'Dragon', 'Gorilla', 'Trex'].map((name, place) => ({
    name,
    ...boss,
    ...(place === 0 && { fighting, nextTime: Date.UTC(2026, 0, 1) + HOUR, rewards, current_event }),
  }))
const league = (fighting: boolean, ...members: LeagueMemberRow[]) => [members, bosses(fighting), 'Grade 4', 4]
const ann = member('Ann', 100, 100, 50)

const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms))
async function open(answers: Answers, state: Partial<State> = {}) {
  const { game } = showGame(
    { gameScreen: 'theLeague', username: 'Me', class: 'Foxes', grade: 4, coins: 0, animateTheLeague: true, ...state },
    { 'get-server-time': Date.UTC(2026, 0, 1), ...answers },
  )
  await wait(500)
  return game
}
const press = async (text: string) => {
  fireEvent.press(screen.getAllByText(text).at(-1)!)
  await wait(300)
}
const after = (attackName: string, percentage: number | string) => ({ gameScreenProps: { attackName, percentage } }) as Partial<State>

it('joins, and meets the next boss as strong as it is against the league', async () => {
  const me = member('Me')
  const game = await open({ 'get-league-data': league(true, ann), 'join-league': [[ann], bosses(true), { ...me, attack1: 100 }] })
  await press('Join League')
  expect(sentTo('join-league')).toEqual([
    expect.objectContaining({ username: 'Me', className: 'Foxes', grade: 4, attack7: 0, bossData: bosses(true), id_token: 'token' }),
  ])
  expect([game.state.animateTheLeague, screen.getByText('2nd')]).toBeTruthy()
  await press('Attack')
  expect(game.state).toMatchObject({
    gameScreen: 'theLeagueBattle',
    gameScreenProps: { attackName: 'attack2', boss: { name: 'Yeti', attack: 5, life: 50 } },
  })
})

it('posts a score once, as a list in the order of the row', async () => {
  let answer: unknown = new Response('', { status: 500 })
  await open({ 'get-league-data': league(true, ann, member('Me', 100)), 'update-league-attack': () => answer }, after('attack2', '45.5'))
  answer = true
  await press('Try again')
  expect(sentTo('update-league-attack')).toHaveLength(2)
  expect(sentTo('update-league-attack')[1]).toEqual([
    'Me',
    'Young Tiger',
    14,
    100,
    '45.5',
    0,
    0,
    0,
    0,
    0,
    'Grade 4',
    'Foxes',
    5,
    4,
    145.5,
    'me',
    'Spanish',
    'Spanish',
    'token',
  ])
  expect(screen.getAllByText('145.5').length).toBeGreaterThan(1)
  await wait(HOUR)
  await wait(5 * SECOND)
  expect(sentTo('get-league-data')).toHaveLength(2)
  expect(sentTo('update-league-attack')).toHaveLength(2)
})

it.each([
  { what: 'into the next League', members: [ann] },
  { what: 'over a score that stands', members: [ann, member('Me', 70)] },
])('posts nothing $what', async ({ members }) => {
  await open({ 'get-league-data': league(true, ...members) }, after('attack1', 100))
  expect(sentTo('update-league-attack')).toEqual([])
})

it('pays a place once, until the next attacks begin', async () => {
  let round = league(false, ann, member('Me', 50))
  const game = await open({ 'get-league-data': () => round })
  await press('Collect Rewards')
  expect(game.state).toMatchObject({
    coins: 900,
    leagueRewardCollected: true,
    animateTheLeague: false,
    achievements: { theLeagueTopRank: 2 },
  })
  expect(screen.queryByText('Collect Rewards')).toBeNull()
  await act(async () => game.setScreen('battleOnline'))
  await act(async () => game.setScreen('theLeague'))
  await wait(500)
  expect([screen.queryByText('Collect Rewards'), game.state.leagueRewardCollected]).toEqual([null, true])
  round = league(true)
  await wait(HOUR)
  await wait(5 * SECOND)
  expect([game.state.leagueRewardCollected, screen.getByText('Join League')]).toEqual([false, expect.anything()])
})

it('pays nothing to who has beaten nobody', async () => {
  const game = await open({ 'get-league-data': league(false, ann, member('Me')) })
  expect(screen.getByText('2nd')).toBeTruthy()
  expect([screen.queryByText('Collect Rewards'), game.state.animateTheLeague]).toEqual([null, false])
})

it('shows the class in groups, and lets whatever failed be tried again', async () => {
  let answer: unknown
  const now = () => answer ?? new Response('', { status: 500 })
  await open({ 'get-league-data': now, 'get-specific-league-users': now })
  answer = league(true, ann)
  await press('Try again')
  answer = undefined
  await press('Class')
  answer = [{ ...ann, grade: 9, total: 250 }, member('Me')]
  await press('Try again')
  expect(sentTo('get-specific-league-users').at(-1)).toEqual({ language: 'Spanish', grade: 'all', className: 'Foxes' })
  expect([screen.getAllByText('Graduates').length, screen.getAllByText('Grade 4').length]).toEqual([2, 2])
})

it('keeps its help for the first real visit', async () => {
  const state: Partial<State> = { gameScreen: 'banned', username: 'Me', class: '12', showHelp: { theLeague: true } }
  const { game } = showGame(state, {})
  await act(async () => game.setScreen('theLeague'))
  await wait(900)
  expect(game.state).toMatchObject({ gameScreen: 'battleOnline', showHelp: { theLeague: true } })
})
