import { act, fireEvent, screen } from '@testing-library/react-native'
import { type Answers, sentTo, showGame } from '../../app/testGame'
import { storage } from '../../platform/storage'
import type { RankingRow } from '../../rules/contests/rankingRecords'
import { openerOf } from '../../rules/modalProps'
import type { State } from '../../state/state'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))

const settle = async () => {
  for (let reply = 0; reply < 8; reply++) await act(async () => {})
}
const isShown = (text: string) => screen.queryAllByText(text).length > 0
const press = async (name: string) => {
  await act(async () => fireEvent.press(screen.queryAllByLabelText(name).at(-1) ?? screen.getAllByText(name).at(-1)!))
  await settle()
}
const write = (label: string, text: string) => act(async () => fireEvent.changeText(screen.getByLabelText(label), text))
const tables = () =>
  jest
    .mocked(fetch)
    .mock.calls.map(([address]) => String(address))
    .filter(address => address.includes('get-users'))
    .map(address => address.split('get-users/')[1])

const students: RankingRow[] = [
  { username: 'Bob', grade: 'L4', xp: 9, questions_answered_correctly: 700, class: 'Owls', current_beast: 'Grown Whitetiger', likes: 3 },
  { username: 'Cy', grade: '2', xp: 9, questions_answered_correctly: 900, class: 'Owls', season_finishes: '{"rank":1};', likes: 8 },
]
const reward = (amount: number) => [{ name: '2nd', rewards: { type: 'coins', amount } }]
const totals = {
  classObj: {
    name: 'Owls',
    daily_is_a: true,
    weekly_is_a: false,
    daily_finish: Date.UTC(2026, 0, 2),
    weekly_finish: Date.UTC(2026, 0, 5),
    rewards: JSON.stringify({ daily: reward(45), weekly: reward(90), class: [] }),
    class_initial: 'O',
    class_color: 'green',
    class_mascot: 'griffin',
  },
  dailyWeekly: [
    { username: 'Ada', daily_class_total_a: 2, daily_class_total_b: 5, weekly_class_total_b: 1234 },
    { username: 'Bob', daily_class_total_a: 8, daily_class_total_b: 6, weekly_class_total_b: 20 },
  ],
  classRoyale: [{ name: '12', weekly_class_total_b: 70, class_initial: 'A' }],
}

async function visit(state: Partial<State> = {}, answers: Answers = {}, props: object | false = false) {
  const { game } = showGame(
    { username: 'Ada', language: 'Spanish', gameScreen: 'banned', showHelp: {}, class: 'Owls', coins: 10, ...state },
    { Spanish: students, 'get-class-competition-totals': totals, 'get-user-profile': null, ...answers },
  )
  await act(async () => game.setScreen('rankings', props as false))
  await settle()
  return game
}
beforeEach(() => storage.clear())

it('pays for yesterday’s place once, and then shows today', async () => {
  const game = await visit()
  expect([isShown('Yesterday you finished 2nd!'), isShown('Collect 45'), isShown('1,234'), isShown('12th')]).toEqual([
    true,
    true,
    true,
    true,
  ])
  expect(tables()).toEqual([])
  await press('Collect 45')
  expect(game.state).toMatchObject({ coins: 55, classDailyCollected: true })
  expect([isShown('Collect 45'), isShown('8')]).toEqual([false, true])
})

it('welcomes a student to the class on the first visit alone', async () => {
  const game = await visit({ showHelp: { rankings: true } }, { 'post-class-milestone': true })
  expect(game.state).toMatchObject({ whichModal: 'classPlacement', isModalVisible: true })
  await act(async () => jest.advanceTimersByTime(3000))
  expect([isShown('Class Sorting'), isShown('Mascot')]).toEqual([true, true])
  expect(sentTo('post-class-milestone')).toMatchObject([{ which: 'entrance', className: 'Owls' }])
})

it('shows whoever has no class the best students at once', async () => {
  const game = await visit({ class: '' })
  expect([isShown('Bob'), isShown('L4'), isShown('1st')]).toEqual([true, true, true])
  await press('Your Class')
  expect(isShown('You must get accepted into the Institution to get a class.')).toBe(true)
  await press('OK')
  await press('More columns')
  await press('More columns')
  await press('Likes')
  expect(screen.getAllByText(/^(Bob|Cy)$/).map(({ props }) => props.children)).toEqual(['Cy', 'Bob'])
  await press('Cy')
  expect(game.state).toMatchObject({ whichModal: 'userProfile', modalProps: { username: 'Cy', item: { grade: '2' } } })
})

it('asks for each table once in some minutes, but never shows that of another class', async () => {
  const game = await visit({ xp: 0 })
  await press('Your Class')
  expect(tables().sort()).toEqual(['Owls/Spanish', 'all/Spanish'])
  expect(game.state).toMatchObject({ classRank: 3 })
  await act(async () => game.setScreen('rankings'))
  await settle()
  await press('Top 100 Students')
  expect([isShown('Cy'), tables().length]).toEqual([true, 2])
  await act(async () => game.setClass('Foxes'))
  await act(async () => game.setScreen('rankings'))
  await settle()
  await press('Your Class')
  expect(tables().slice(2)).toEqual(['Foxes/Spanish'])
})

it.each([
  { what: 'an empty table', answer: [], alert: true },
  { what: 'a record', answer: {}, alert: true },
  { what: 'something unreadable', answer: new Response('<html>'), alert: false },
])('keeps its table after $what', async ({ answer, alert }) => {
  await visit({ class: '' }, { Spanish: answer })
  expect(isShown('Error getting users.')).toBe(alert)
  if (alert) await press('OK')
})

it('tells the members of a deleted class, and finds them a new one', async () => {
  const lists = [students, []]
  const answers = { Spanish: () => lists.shift(), 'get-user-class': ['', 'Spanish'], 'place-in-class': '3' }
  const game = await visit({ grade: 2 }, answers)
  await press('Your Class')
  await settle()
  expect([isShown('Your class Owls no longer exists.'), isShown('You are in class 3 now.')]).toEqual([true, true])
  expect([game.state.class, isShown('Error getting users.')]).toEqual(['3', false])
  await press('OK')
})

it('takes the class of whoever has deleted theirs for none', async () => {
  await visit({ class: '007' })
  expect([isShown('Bob'), sentTo('get-class-competition-totals').length]).toEqual([true, 0])
})

const openForm = async (answers: Answers, state: Partial<State> = {}) => {
  const game = await visit({ class: '', ...state }, answers)
  await act(async () => game.showModal('createClass'))
  await settle()
  return game
}

it('makes a class once everything is right', async () => {
  let answer: unknown = false
  const game = await openForm({ 'create-class': () => (answer instanceof Error ? Promise.reject(answer) : answer) })
  await press('Create Class')
  const steps = [
    { name: '12 34', password: 'aullido', repeated: 'aullido', alert: /^Class name must be/ },
    { name: 'LosLobos', password: 'abc', repeated: 'abc', alert: 'Password must be 4-16 characters' },
    { name: 'LosLobos', password: 'aullido', repeated: 'ladrido', alert: 'Passwords do not match' },
    { name: 'Los Lobos!', password: 'aullido', repeated: 'aullido', alert: 'Class name already exists.' },
    { name: 'LosLobos', password: 'aullido', repeated: 'aullido', offline: true, alert: /^Please check your internet/ },
  ]
  for (const { name, password, repeated, offline, alert } of steps) {
    answer = offline ? new TypeError('offline') : false
    await write('Class Name', name)
    await write('Set Password', password)
    await write('Re-enter password', repeated)
    await press('Create Class')
    expect(screen.getAllByText(alert).length).toBeGreaterThan(0)
    await press('OK')
  }
  answer = true
  await press('Create Class')
  await act(async () => jest.advanceTimersByTime(1000))
  expect(game.state).toMatchObject({
    class: 'LosLobos',
    gameScreen: 'rankings',
    gameScreenProps: { classBought: true },
    isModalVisible: false,
  })
  expect(sentTo('create-class').at(-1)).toMatchObject({ name: 'LosLobos', type: 'basic', students_max: 100, username: 'Ada' })
})

it('joins a class within three tries', async () => {
  let answer: unknown = () => new Response('', { status: 401 })
  const game = await openForm({ 'join-class': (sent: object) => (typeof answer === 'function' ? answer(sent) : answer) })
  await write('Class Name', 'LosLobos')
  await write('Class Password', 'nope')
  for (const _ of [1, 2, 3]) {
    await press('Join Class')
    expect(isShown('Incorrect login details.')).toBe(true)
    await press('OK')
  }
  await press('Join Class')
  expect(isShown('Too many login attempts, try again in 30 seconds')).toBe(true)
  await press('OK')
  expect(sentTo('join-class')).toHaveLength(3)
  await act(async () => jest.advanceTimersByTime(31_000))
  answer = true
  await press('Join Class')
  expect(sentTo('join-class').at(-1)).toMatchObject({ className: 'loslobos', oldClass: '' })
  expect(game.state).toMatchObject({ class: 'LosLobos', gameScreen: 'rankings', isModalVisible: false })
})

it('lets its maker alone close a class', async () => {
  const game = await openForm({ 'get-admin-username': 'isAdmin', 'delete-class': true }, { class: 'Owls' })
  expect(isShown('Active')).toBe(true)
  await press('Delete Class')
  await press('OK')
  expect(game.state.class).toBe('007')
  expect([isShown('Join Class'), isShown('007')]).toEqual([true, true])
})

it('leads from class to class, and back from a profile without asking again', async () => {
  const game = await visit()
  await press('12th')
  expect(game.state).toMatchObject({ whichModal: 'classCompetition', modalProps: { class: '12' } })
  await press('Bob')
  const { back, ...props } = openerOf<'classCompetition'>(game.state.modalProps)
  expect(back).toBe('classCompetition')
  await act(async () => game.showModal('classCompetition', props))
  await settle()
  expect(sentTo('get-class-competition-totals').map(({ className }) => className)).toEqual(['Owls', '12'])
  expect([isShown('Class Competition'), isShown('Collect 45')]).toEqual([true, true])
})

it('takes a place of past arena seasons for an achievement, and for no task of the week', async () => {
  const game = await visit({ username: 'Cy' })
  await press('Your Class')
  expect([game.state.achievements.arenaTopRank, game.state.weeklyEventsAchievements.arenaTopRank]).toEqual([1, 0])
})
