import { act, fireEvent, screen } from '@testing-library/react-native'
import { alerts } from '../kit/frames/alerts'
import type { ModalKey } from '../rules/screenKeys'
import { starterBeast } from '../state/player'
import { sentTo, showGame } from './testGame'

jest.mock('../platform/identity', () => ({ getToken: async () => 'token', heldToken: () => 'token' }))

const settle = () => act(async () => void (await jest.advanceTimersByTimeAsync(1500)))
const windows: [ModalKey, object, request: string, answer: unknown][] = [
  ['arenaHallOfFame', {}, 'get-arena-hall-of-fame', []],
  ['arenaMatchList', {}, 'get-match-list', []],
  ['clanModal', { data: { name: 'Owls', leader: 'Ann', rating: 1 } }, 'get-member-rankings', []],
  ['clanWarsHallOfFame', {}, 'get-clan-war-seasons', []],
  ['warHistory', { clan: 'Owls' }, 'get-all-clan-wars', []],
  ['viewBossesClan', { clan: 'Owls' }, 'get-bosses-phase-and-members', { currentWeek: {}, lastWeek: {}, members: [] }],
  ['tournamentsResults', {}, 'get-all-tournaments', []],
  ['medalRankings', {}, 'get-medal-rankings', { finals: [] }],
  ['recentComments', {}, 'get-recent-comments', []],
]

it('says in every list that no answer came, and asks again', async () => {
  let isBack = false
  const curBeast = { ...starterBeast(), level: 55 }
  const answers = windows.map(([, , request, answer]) => [request, () => (isBack ? answer : new Response('', { status: 503 }))])
  const { game } = showGame(
    { gameScreen: 'mainMenu', username: 'Ann', curBeast, showHelp: {} },
    { 'get-server-time': Date.UTC(2026, 0, 1), ...Object.fromEntries(answers) },
  )
  await settle()
  const seen: string[] = []
  for (const [key, props, request] of windows) {
    isBack = false
    await act(async () => game.showModal(key, props as never))
    await settle()
    const told = screen.queryByText('Please check your internet connection and try again.') ? 'told' : 'silent'
    isBack = true
    if (told === 'told') fireEvent.press(screen.getByText('Try again'))
    await settle()
    seen.push(`${key}: ${told}, then ${screen.queryByText('Try again') ? 'nothing' : 'an answer'}, asked ${sentTo(request).length}`)
    // Some say it in a message too.
    const said = alerts.first()
    if (said) await act(async () => alerts.close(said.id))
    await act(async () => game.hideModal())
    await settle()
  }
  expect(seen).toEqual(windows.map(([key]) => `${key}: told, then an answer, asked 2`))
})
