import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ModalKey } from '../rules/screenKeys'
import type { State } from '../state/state'
import { type Answers, showGame } from './testGame'

/** Lets what was asked for arrive: files of the game, and answers of the server. */
export const settle = async () => {
  for (let turn = 0; turn < 6; turn++) await act(async () => {})
}

/** A modal over an empty screen, for a player who has come to know the game but owns nothing yet. */
export async function openModal(key: ModalKey, props: Record<string, unknown> = {}, state: Partial<State> = {}, answers?: Answers) {
  const { game } = showGame({ gameScreen: 'banned', username: 'Ada', xp: 900, ...state }, answers)
  await act(async () => game.showModal(key, props))
  await settle()
  return game
}

type Role = 'button' | 'switch' | 'checkbox'
/** The control that was drawn last: an alert lies over the modal. */
const find = (name: string | RegExp, role: Role) => screen.getAllByRole(role, { name }).at(-1)!

export async function press(name: string | RegExp, role: Role = 'button') {
  await act(async () => fireEvent.press(find(name, role)))
  await settle()
}

/** Faster than the screen is drawn anew. */
export async function pressTwice(name: string | RegExp) {
  const button = find(name, 'button')
  await act(async () => {
    fireEvent.press(button)
    fireEvent.press(button)
  })
  await settle()
}

export const write = (label: string, text: string) => act(async () => fireEvent.changeText(screen.getByLabelText(label), text))

/** An alert says this, and is closed. */
export async function hear(text: string | RegExp) {
  expect(screen.getByText(text)).toBeTruthy()
  await press('OK')
}
