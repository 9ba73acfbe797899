import { act, fireEvent, screen } from '@testing-library/react-native'
import { showGame } from '../../app/testGame'
import type { BeastRecord, CollarRecord } from '../../rules/beasts/beastRecords'
import type { ModalKey } from '../../rules/screenKeys'
import type { State } from '../../state/state'
import { placesOf } from '../rankings/PlaceRewardsList'

async function open(key: ModalKey, modalProps: Record<string, unknown>, state: Partial<State> = {}) {
  const { game } = showGame({ gameScreen: 'banned', username: 'Ada', xp: 900, ...state })
  await act(async () => {})
  await act(async () => game.showModal(key, modalProps))
  await act(async () => {})
  return game
}
/** Whatever opens next is loaded before the test goes on. */
const press = (target: Parameters<typeof fireEvent.press>[0]) => act(async () => fireEvent.press(target))
const beast = (id: number, img: string) => ({ id, img, name: img, level: 10 + id, loyalty: 0, attack: 1, speed: 1, life: 1 }) as BeastRecord

describe('placing a beast', () => {
  const [wolf, boa, bear] = [beast(0, 'wolf'), beast(1, 'boa'), beast(2, 'bear')]
  const lineup = { curBeast: wolf, slot1: boa, beasts: [wolf, boa, bear] }

  it('opens the places by grade, and moves the beast once', async () => {
    const game = await open('setBeastSlot', { beast: bear }, { ...lineup, grade: 1 })
    expect(screen.getByText('Requires Grade 4')).toBeTruthy()
    expect(screen.getAllByText('Graduates Only')).toHaveLength(2)
    await press(screen.getByRole('button', { name: 'Set as Slot 1' }))
    await press(screen.getByRole('button', { name: 'Set as Main' }))
    expect(game.state).toMatchObject({ curBeast: { img: 'wolf' }, slot1: { img: 'bear' }, isModalVisible: true })
    await act(async () => jest.advanceTimersByTime(1000))
    expect(game.state.isModalVisible).toBe(false)
  })

  it('offers the main beast no empty place, but an exchange', async () => {
    await open('setBeastSlot', { beast: wolf }, { ...lineup, grade: 'L3' })
    const places = screen.getAllByRole('button', { name: /Set as/ }).map(button => button.props.accessibilityLabel)
    expect(places).toEqual(['Set as Slot 1'])
  })
})

describe('collars', () => {
  const collars = [
    { id: 0, name: 'Fur Collar', attack: 40, life: 1, info: '' },
    { id: 1, name: 'Leather Collar', attack: '5%', life: 1, info: '' },
  ] as CollarRecord[]

  it('lists the strongest first and refuses one that another beast wears', async () => {
    const game = await open('collars', { slot: 2 }, { collars, collarSelected1: collars[0] })
    const boxes = screen.getAllByRole('checkbox')
    expect(boxes.map(box => box.props.accessibilityLabel)).toEqual(['Leather Collar', 'Fur Collar'])
    expect(boxes[1]).toBeChecked()
    await press(boxes[1]!)
    expect(screen.getByText('You cannot use a collar that is being used.')).toBeTruthy()
    await press(boxes[0]!)
    expect(game.state).toMatchObject({ collarSelected2: { id: 1 }, isModalVisible: false })
  })

  it('leads to the store while there are none', async () => {
    const game = await open('collars', { slot: 0 }, { collars: [] })
    await press(screen.getByText('click here'))
    expect(game.state).toMatchObject({ whichModal: 'store', modalProps: { collars: 1 } })
  })
})

it('gives a spirit to a beast of its kind', async () => {
  const wolf = beast(0, 'wolf')
  const updateSpirits = jest.fn()
  const spirit = { name: 'Moon', beast: 'wolf', rarity: 1, attack: 1, life: 1, timestamp_seconds: 1 }
  const game = await open('setSpirit', { img: 'wolf', spirit, updateSpirits }, { curBeast: wolf, beasts: [wolf] })
  await press(screen.getByText('ADD'))
  expect(game.state).toMatchObject({ beasts: [{ spirit }], curBeast: { spirit }, isModalVisible: false })
  expect(updateSpirits).toHaveBeenCalled()
})

it('closes before the battle upgrades its trap', async () => {
  const upgradeTrapAction = jest.fn()
  const game = await open('upgradeTrap', { small: true, upgradeTrapAction }, { traps: 100 })
  upgradeTrapAction.mockImplementation(() => expect(game.state.isModalVisible).toBe(false))
  await press(screen.getByRole('button', { name: /Legendary Trap/ }))
  expect(upgradeTrapAction).toHaveBeenCalledWith('legendary')
  expect(game.state.traps).toBe(100)
})

it('names the last of four competitors by place', () => {
  const rewards = ['1st', '2nd', '3rd', '4th - 10th', '11th'].map(name => ({ name, rewards: { amount: 1, type: 'coins' as const } }))
  const names = (rows?: number) => placesOf({ rewards, arrayOfData: rows ? Array(rows) : undefined }).map(({ name }) => name)
  expect(names(4)).toEqual(['1st', '2nd', '3rd', '4th'])
  for (const rows of [undefined, 3, 5]) expect(names(rows)).toHaveLength(5)
})
