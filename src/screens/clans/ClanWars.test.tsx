import { act, fireEvent, screen } from '@testing-library/react-native'
import { sentTo, showGame } from '../../app/testGame'
import { DAY, HOUR } from '../../rules/clock'
import type { ClanRecord, ClanWarRecord, WarPhase } from '../../rules/contests/clanRecords'
import { starterBeast } from '../../state/player'

jest.mock('../../platform/identity', () => ({ getToken: async () => 'token', heldToken: () => 'token' }))

const now = Date.UTC(2026, 0, 1)
const phase = (number: 0 | 1 | 2): WarPhase => ({ number, next_run: now + HOUR, war_size: 5, reward: 250 })
const refused = () => new Response('', { status: 409 })
const owls: ClanRecord = { name: 'Night Owls', leader: 'Ann', admins: '', count: 2, max_count: 20, rating: 1200 }
const own = (number: 0 | 1 | 2, more: object = {}) => ({ ...owls, clan: 'Night Owls', phase: phase(number), ready_for_clanwar: 1, ...more })
const curBeast = { ...starterBeast, level: 55 }

const settle = () => act(async () => void (await jest.advanceTimersByTimeAsync(1500)))
async function open(answers: object, state: object = {}) {
  const shown = showGame({ gameScreen: 'clanWars', username: 'Ann', curBeast, showHelp: {}, ...state } as never, answers as never)
  await settle()
  await settle()
  return shown
}
const press = async (text: string) => {
  fireEvent.press(screen.getAllByText(text).at(-1)!)
  await settle()
}

it('takes the price of a clan once it stands, whatever fails afterwards', async () => {
  let isFounded = false
  const { game } = await open(
    {
      'get-clan-data': () => (isFounded ? new Response('', { status: 500 }) : { noClan: true, phaseObj: phase(0) }),
      'get-clan-rankings': [owls],
      'create-clan': () => (isFounded ? true : refused()),
    },
    { coins: 10_500 },
  )
  await press('Create Clan')
  fireEvent.changeText(screen.getByLabelText('Clan Name'), 'Inkwell')
  await press('Create Clan')
  expect(screen.getByText('A clan by that name has already been created')).toBeOnTheScreen()
  await press('OK')
  expect(game.state.coins).toBe(10_500)
  isFounded = true
  await press('Create Clan')
  expect(sentTo('create-clan')).toMatchObject([{}, { username: 'Ann', clanName: 'Inkwell', id_token: 'token' }])
  expect(game.state.coins).toBe(500)
})

it('takes the mark back when a clan hasn’t heard of the request', async () => {
  await open({ 'get-clan-data': { noClan: true, phaseObj: phase(0) }, 'get-clan-rankings': [owls], 'request-to-join': refused })
  await press('Night Owls')
  await press('REQUEST TO JOIN')
  expect(sentTo('request-to-join')).toMatchObject([{ clan: 'Night Owls' }])
  expect(screen.getByText('- Request to join')).toBeOnTheScreen()
})

it('opens the next attack against the opponent of the player’s own pairing', async () => {
  const wolf = JSON.stringify({ img: 'wolf' })
  const war = {
    war_id: 'w1',
    size: 2,
    reward: 250,
    phase: 1,
    clan_a: 'Night Owls',
    clan_b: 'Ann',

    pos1_a_username: 'Cid',
    pos1_b_username: 'Dee',
    pos2_a_username: 'Ann',
    pos2_a_attacks: 1,
    pos2_b_username: 'Eve',
    pos2_b_beast: wolf,
  } as Partial<ClanWarRecord>
  const { game } = await open({
    'get-clan-data': own(1),
    'get-member-rankings': [{ username: 'Ann' }],
    'get-current-clan-war': [war],
    'submit-start-attack': true,
  })
  await press('Attack')
  expect(game.state).toMatchObject({
    gameScreen: 'arenaBattleAttack',
    gameScreenProps: {
      username: 'Eve',
      beast: wolf,
      back: 'clanWars',
      expiration: now + HOUR + DAY,
      clan_war: '{"war_id":"w1","key":"pos2_a_"}',
    },
  })
})

it('asks again for a war that didn’t come', async () => {
  const answers = [refused(), [{ war_id: 'w1', clan_a: 'Night Owls', clan_b: 'Bears', size: 0 }]]
  await open({ 'get-clan-data': own(1), 'get-member-rankings': [], 'get-current-clan-war': () => answers.shift() })
  await press('Try again')
  expect(screen.getAllByText('Bears')).toBeTruthy()
})

it('turns the switch for the next war back when the server says no', async () => {
  await open({ 'get-clan-data': own(0), 'get-member-rankings': [], 'get-last-clan-war': [], 'update-ready-for-clanwar': refused })
  await press('Participate in next war')
  expect(sentTo('update-ready-for-clanwar')).toMatchObject([{ setTo: 0 }])
  expect(screen.getByRole('switch', { name: 'Participate in next war' })).toBeChecked()
})

const member = (username: string) => ({ username, ready_for_clanwar: 1 })

it('keeps the order of a line-up while the leader turns the switch for the next war', async () => {
  const members = ['Ann', 'Ben', 'Cid', 'Dee', 'Eve'].map(member)
  await open({ 'get-clan-data': own(0), 'get-member-rankings': members, 'get-last-clan-war': [], 'update-ready-for-clanwar': true })
  const order = () => screen.getAllByText(/^\d\.\w+$/).map(({ props }) => props.children)
  fireEvent.press(screen.getAllByLabelText('Down')[0]!)
  const arranged = ['1.Ben', '2.Ann', '3.Cid', '4.Dee', '5.Eve']
  expect(order()).toEqual(arranged)
  for (const _ of ['off', 'on']) await press('Participate in next war')
  expect(order()).toEqual(arranged)
})

it('offers a promotion again that has failed', async () => {
  await open({ 'get-clan-data': own(0), 'get-member-rankings': ['Ann', 'Ben'].map(member), 'promote-member': refused })
  await press('Members')
  for (const _ of ['once', 'again']) {
    await press('Ben')
    await press('Promote Member')
    await press('PROMOTE MEMBER')
    await press('OK')
  }
  expect(sentTo('promote-member')).toHaveLength(2)
})

it.each([
  { who: 'Ann', request: 'leave-current-clan', asks: 'Leave Clan', answer: 'LEAVE CLAN' },
  { who: 'Ben', request: 'kick-member', asks: 'Kick Member', answer: 'KICK MEMBER' },
])('says that "$answer" has failed', async ({ who, request, asks, answer }) => {
  const { game } = await open({ 'get-clan-data': own(0), 'get-member-rankings': ['Ann', 'Ben'].map(member), [request]: refused })
  await press('Members')
  for (const name of [who, asks, answer]) await press(name)
  expect(screen.getByText('Server error, check your internet and try again.')).toBeTruthy()
  expect([sentTo(request).length, game.state.clan, screen.getAllByText('Ben').length > 0]).toEqual([1, 'Night Owls', true])
})

it('shows last week’s bosses to a small clan as well', async () => {
  const week = { phase: 2, timestamp: now, next_day: now + DAY, even_beasts: false, bosses: '[]' }
  await open({
    'get-clan-data': own(0),
    'get-bosses-phase-and-members': { currentWeek: week, lastWeek: { ...week, timestamp: now - 7 * DAY }, members: [] },
    'get-bosses-members': [{ username: 'Gus', total: 70 }],
  })
  await press('Bosses')
  const isSmall = () => screen.queryByText(/at least 3 members/) !== null
  expect(isSmall()).toBe(true)
  await press('Last')
  expect(isSmall()).toBe(false)
  expect(screen.getAllByText('Gus')).toBeTruthy()
})

it('counts a boss that was fought although the server hasn’t heard of it, and tells it at the next look', async () => {
  const week = { phase: 2, timestamp: now, next_day: now + DAY, even_beasts: false, bosses: '[]' }
  const members = ['Ann', 'Ben', 'Cid'].map(username => ({ username, verbs: 0 }))
  const answers: Record<string, unknown> = {
    'get-clan-data': own(0),
    'get-bosses-phase-and-members': { currentWeek: week, lastWeek: week, members },
    'update-boss-result': () => new Response('', { status: 500 }),
  }
  const { game } = await open(answers)
  const fields = { username: game.state.username, clan: 'Owls', result: '61.5', attack_key: 'verbs', timestamp_key: now }
  game.keepResult({ id: 'boss', request: 'update-boss-result', fields })
  await press('Bosses')
  expect([screen.queryByText('Attack'), game.state.unsentResults.length]).toEqual([null, 1])
  expect(sentTo('update-boss-result')).toHaveLength(1)
  answers['update-boss-result'] = true
  await press('Clans')
  await press('Bosses')
  expect(game.state.unsentResults).toEqual([])
})

it('names every clan that has won a season', async () => {
  const winners = ['Owls', 'Foxes', 'Hares', 'Newts']
  const seasons = winners.map((name, place) => ({
    season: place,
    total: 1,
    timestamp: now,
    results: JSON.stringify([{ name, rating: 1 }]),
  }))
  const { game } = await open({ 'get-clan-data': own(0), 'get-clan-war-seasons': seasons })
  await act(async () => game.showModal('clanWarsHallOfFame'))
  await settle()
  // Once among the winners, and once in the season.
  expect(winners.map(name => screen.getAllByText(name).length)).toEqual([2, 2, 2, 2])
})
