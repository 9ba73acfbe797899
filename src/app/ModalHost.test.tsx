import { act, fireEvent, screen } from '@testing-library/react-native'
import { ScrollView, StyleSheet } from 'react-native'
import type { ModalKey } from '../rules/screenKeys'
import type { State } from '../state/state'
import { showGame } from './testGame'

jest.mock('../platform/identity', () => ({ ...jest.requireActual('../platform/identity'), getToken: async () => 'token' }))

async function open(key: ModalKey, modalProps?: Record<string, unknown>, state: Partial<State> = {}) {
  const { game } = showGame({ gameScreen: 'banned', username: 'Ada', xp: 900, ...state }, { 'get-user-profile': null })
  const settle = () => act(async () => jest.advanceTimersByTime(600))
  const show = async (key: ModalKey, modalProps?: Record<string, unknown>) => {
    await act(async () => game.showModal(key, modalProps))
    await settle()
  }
  await show(key, modalProps)
  return { game, settle, show }
}
const close = () => screen.queryByRole('button', { name: 'Close' })

it('closes by the cross, and keeps its content on the way out', async () => {
  const { game, settle } = await open('helpArena')
  expect(screen.getByText('The Arena')).toBeTruthy()
  fireEvent.press(close()!)
  expect(game.state.isModalVisible).toBe(false)
  expect(screen.getByText('The Arena')).toBeTruthy()
  await settle()
  expect(screen.queryByText('The Arena')).toBeNull()
})

it('stays until its own buttons close it where the opener asks so', async () => {
  await open('helpArena', { disableClosing: true })
  expect(screen.getByText('The Arena')).toBeTruthy()
  expect(close()).toBeNull()
})

it('draws the small frame without title and cross', async () => {
  await open('upgradeTrap', { small: true }, { traps: 10 })
  expect(close()).toBeNull()
  expect(screen.getByRole('button', { name: /Rare Trap/ })).toBeEnabled()
  expect(screen.getByRole('button', { name: /Legendary Trap/ })).toBeDisabled()
})

it('takes titles from what it is opened with', async () => {
  const weeklyEvent = { type: 'totalCorrect', date_cron_ends: 0, challenges: '[]' }
  const { show } = await open('clanModal', undefined, { weeklyEvent })
  expect(screen.getByText('Clan Info')).toBeTruthy()
  const titles: [ModalKey, Record<string, unknown> | undefined, string][] = [
    ['clanModal', { data: { name: 'Foxes' } }, 'Foxes Info'],
    ['userProfile', undefined, 'User Profile'],
    ['userProfile', { username: 'Bo' }, 'Bo'],
    ['helpWeeklyEvents', undefined, 'Correct Cup'],
    ['clanWarMemberSettings', { item: { username: 'Cy' } }, 'Cy'],
  ]
  for (const [key, modalProps, title] of titles) {
    await show(key, modalProps)
    expect(screen.getByText(title)).toBeTruthy()
  }
  // Without a member there is nothing to show: the frame is empty, and can be closed.
  await show('clanWarMemberSettings')
  expect(screen.queryByText('Cy')).toBeNull()
  expect(close()).toBeTruthy()
})

it.each(['showAlert', 'showModalAlert'] as const)('shows the message in %s within the open modal, once', async name => {
  const { game } = await open('helpArena')
  await act(async () => game.update({ [name]: 'Saved.' }))
  expect(screen.getAllByText('Saved.')).toHaveLength(1)
  fireEvent.press(screen.getByRole('button', { name: 'OK' }))
  expect(game.state).toMatchObject({ [name]: '', isModalVisible: true })
})

it.each([
  ['collars', { collars: [{ id: 1, name: 'Leather Collar', attack: '3%', life: '5%' }] }],
  ['arenaUnseenAttacks', { unseenAttacks: [{ a_username: 'Bo', d_username: 'Ada', a_img: 'wolf', d_img: 'bear' }] }],
] as const)('lets the list of a window that is as high as it have its height on phones: %s', async (key, state) => {
  await open(key, undefined, state as object)
  const styles = []
  for (let box = screen.UNSAFE_getAllByType(ScrollView).at(-1)!.parent; box; box = box.parent) {
    const style = StyleSheet.flatten(box.props.style)
    styles.push(style ?? {})
    if (style?.maxHeight) break
  }
  expect(styles.at(-1)).toHaveProperty('maxHeight')
  expect(styles.filter(({ flex }) => flex)).toEqual([])
})
