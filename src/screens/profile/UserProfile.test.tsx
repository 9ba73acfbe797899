import { act, fireEvent, screen } from '@testing-library/react-native'
import { type Answers, sentTo, showGame } from '../../app/testGame'
import { alerts } from '../../kit/frames/alerts'
import type { ProfileRecord } from '../../rules/contests/rankingRecords'
import type { State } from '../../state/state'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))

const settle = async () => {
  for (let reply = 0; reply < 6; reply++) await act(async () => {})
}
const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0
const beast = JSON.stringify({ img: 'dragon', level: 52, attack: 9, life: 90, speed: 4, loyalty: 0 })
const luna: ProfileRecord = { username: 'Luna', class: 12, clan: 'Owls', beast, beast_dex: 54, spanish: true, french: true }

async function open(props: object, answer: unknown = luna, state: Partial<State> = {}, answers: Answers = {}) {
  const { game } = showGame(
    { username: 'Ada', gameScreen: 'banned', showHelp: {}, language: 'Spanish', ...state },
    { 'get-user-profile': answer, 'submit-start-attack': true, ...answers },
  )
  await act(async () => game.showModal('userProfile', { username: 'Luna', ...props }))
  await settle()
  const press = async (name: string) => {
    const named = screen.queryAllByLabelText(name)[0]
    await act(async () => fireEvent.press(named ?? screen.getAllByText(name).at(-1)!))
    await settle()
  }
  return { game, press }
}

it('shows a row at once, and the whole profile when it is there', async () => {
  let answer = (_: ProfileRecord) => {}
  const reply = new Promise<ProfileRecord>(resolve => {
    answer = resolve
  })
  await open({ item: { username: 'Luna', clan_name: 'Foxes', current_beast: beast } }, () => reply)
  expect([isShown('Foxes'), isShown('Dragon'), isShown('54')]).toEqual([true, true, false])
  answer(luna)
  await settle()
  expect([isShown('Owls'), isShown('12th'), isShown('54')]).toEqual([true, true, true])
})

it('asks again for a player who didn’t come', async () => {
  const answers = [new Response('', { status: 500 }), luna]
  const { press } = await open({}, () => answers.shift())
  await press('Try again')
  expect(isShown('Owls')).toBe(true)
})

it('reads each course once, and drops an answer that comes too late', async () => {
  const late: (() => void)[] = []
  const answer = ({ language }: { language?: string }) =>
    new Promise(resolve => late.push(() => resolve({ ...luna, clan: `${language} Owls` })))
  const { press } = await open({ item: luna }, answer)
  const arrive = async () => {
    late.shift()!()
    await settle()
  }
  await press('French')
  await arrive()
  expect(isShown('Spanish Owls')).toBe(false)
  await arrive()
  expect(isShown('French Owls')).toBe(true)
  await press('Spanish')
  await arrive()
  for (const course of ['French', 'Spanish']) {
    await press(course)
    expect(isShown(`${course} Owls`)).toBe(true)
  }
  expect(sentTo('get-user-profile').map(({ language }) => language)).toEqual(['Spanish', 'French', 'Spanish'])
})

it('finds other players by their names', async () => {
  const { game, press } = await open({ back: 'achievements' }, ({ username }: { username?: string }) =>
    username === 'nobody' ? null : username === 'Luna' ? luna : { ...luna, username: 'Bob', clan: 'Bats' },
  )
  const search = async (name: string) => {
    const field = screen.getAllByLabelText('Search by Username').at(-1)!
    await act(async () => fireEvent.changeText(field, name))
    await act(async () => fireEvent(field, 'submitEditing'))
    await settle()
  }
  await press('Search by Username')
  await search('nobody')
  expect([isShown('Username not found in this language. (Spanish)'), isShown('Owls')]).toEqual([true, true])
  await press('OK')
  await search('bob')
  expect([isShown('Bats'), isShown('bob'), isShown('Search by Username')]).toEqual([true, true, false])
  expect(game.state.modalProps).toMatchObject({ username: 'bob', img: 'dragon', back: 'achievements' })
})

it('takes counters over from the player’s own profile alone', async () => {
  const counted = { likes: 5, cw_wins: 2 }
  const { game } = await open({ username: 'ada' }, { ...luna, ...counted, username: 'Ada' })
  expect(game.state.achievements).toMatchObject({ likes: 5, cw_wins: 2, examEventsWon: 0 })
  await act(async () => game.showModal('userProfile', { username: 'Luna', languageSelected: 'French' }))
  await settle()
  expect(game.state.achievements).toMatchObject(counted)
})

it('shows the player’s own beast as it is, though the server has an older one', async () => {
  await open({ username: 'Ada' }, { ...luna, username: 'Ada' }, { curBeast: { ...JSON.parse(beast), img: 'tiger' } })
  expect([isShown('Owls'), isShown('Tiger'), isShown('Dragon')]).toEqual([true, true, false])
})

it('offers a challenge for each room that both players share', async () => {
  const { game, press } = await open({}, luna, { class: '12', clan: 'OWLS' })
  await press('Challenge!')
  await press('Even Beasts')
  expect(['GLOBAL', 'CLASS', 'CLAN'].map(isShown)).toEqual([true, true, true])
  await press('CLAN')
  expect(game.state).toMatchObject({
    gameScreen: 'arenaBattleAttack',
    gameScreenProps: { username: 'Luna', evenArena: true, practice: true, challenge: 'clan', challenge_name: 'OWLS' },
  })
})

it('starts no battle over another one', async () => {
  const { game, press } = await open({}, luna, { gameScreen: 'theLeagueBattle' })
  for (const name of ['Challenge!', 'Practice Battle']) await press(name)
  expect(alerts.first()).toBeUndefined()
  expect(game.state.gameScreen).toBe('theLeagueBattle')
})

it('practises only in the player’s own course', async () => {
  const { game, press } = await open({ languageSelected: 'French' })
  await press('Practice Battle')
  expect(isShown('You can only battle users in your current language (Spanish).')).toBe(true)
  await press('OK')
  await act(async () => game.showModal('userProfile', { username: 'Luna' }))
  await settle()
  await press('Practice Battle')
  await press('Current Beasts')
  expect(game.state.gameScreenProps).toMatchObject({ evenArena: false, challenge_name: 'global' })
  expect(game.state.gameScreenProps).not.toHaveProperty('challenge')
})

it('blocks a player, and lets them speak again', async () => {
  const { game, press } = await open({})
  for (const [name, isBlocked] of [
    ['Block User', true],
    ['Unblock User', false],
  ] as const) {
    await press(name)
    await act(async () => fireEvent.press(screen.getAllByText(name).at(-1)!))
    expect(game.state.blockedUsers).toEqual({ luna: isBlocked })
  }
})
