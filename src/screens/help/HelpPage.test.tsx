import { act, fireEvent, screen } from '@testing-library/react-native'
import { sentTo, showGame } from '../../app/testGame'
import { helpPages } from '../../rules/texts/helpPages'
import { helpPictures } from './helpPictures'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))

const settle = () => act(async () => void (await jest.advanceTimersByTimeAsync(600)))

async function open(language: string, answer: unknown) {
  const { game } = showGame({ gameScreen: 'banned', username: 'Ada', language }, { 'translate-help': answer })
  await act(async () => game.showModal('helpBrightway'))
  await settle()
}
const press = async () => {
  fireEvent.press(screen.getByRole('switch', { name: /Translate|Traducir/ }))
  await settle()
}
const english = () => screen.queryByText(/two rows of rewards/)
const spanish = () => screen.queryByText(/dos filas/)
const page = [{ bold: 'Temporada: ', text: 'Hay dos filas de premios.' }]

it('shows a page in English, and its translation at a press', async () => {
  await open('Spanish', page)
  expect(english()).toBeTruthy()
  expect(sentTo('translate-help')).toEqual([])

  await press()
  expect(spanish()).toBeTruthy()
  expect(english()).toBeNull()
  expect(screen.getByText('Spanish')).toBeTruthy()

  await press()
  expect(english()).toBeTruthy()
  await press()
  expect(spanish()).toBeTruthy()
  expect(sentTo('translate-help')).toHaveLength(1)
})

it('opens in the language of those who learn English', async () => {
  await open('English-es', page)
  expect(spanish()).toBeTruthy()
  expect(screen.getByText('Español')).toBeTruthy()
})

it('stays English when the translation fails, and asks again at the next press', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation()
  let isDown = true
  await open('English-es', () => (isDown ? new Response('', { status: 500 }) : page))
  expect(english()).toBeTruthy()
  expect(screen.getByRole('switch', { name: 'Traducir' })).not.toBeChecked()
  expect(log).toHaveBeenCalledWith('helpView press err', expect.anything())

  isDown = false
  await press()
  expect(spanish()).toBeTruthy()
})

it('keeps a place for every paragraph among the pictures', () => {
  const lengths = (pages: Record<string, readonly unknown[]>) =>
    Object.fromEntries(Object.entries(pages).map(([key, page]) => [key, page.length]))
  expect(lengths(helpPictures)).toEqual(lengths(helpPages))
})
