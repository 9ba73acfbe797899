import { screen } from '@testing-library/react-native'
import { openModal, press } from '../../app/testModal'
import type { CollarRecord } from '../../rules/beasts/beastRecords'

describe('collars', () => {
  const collars = [
    { id: 0, name: 'Fur Collar', attack: 40, life: 1, info: '' },
    { id: 1, name: 'Leather Collar', attack: '5%', life: 1, info: '' },
  ] as CollarRecord[]

  it('lists the strongest first and refuses one that another beast wears', async () => {
    const game = await openModal('collars', { slot: 2 }, { collars, collarSelected1: collars[0] })
    const boxes = screen.getAllByRole('checkbox')
    expect(boxes.map(box => box.props.accessibilityLabel)).toEqual(['Leather Collar', 'Fur Collar'])
    expect(boxes[1]).toBeChecked()
    await press('Fur Collar', 'checkbox')
    expect(screen.getByText('You cannot use a collar that is being used.')).toBeTruthy()
    await press('Leather Collar', 'checkbox')
    expect(game.state).toMatchObject({ collarSelected2: { id: 1 }, isModalVisible: false })
  })

  it('leads to the store while there are none', async () => {
    const game = await openModal('collars', { slot: 0 }, { collars: [] })
    await press('click here')
    expect(game.state).toMatchObject({ whichModal: 'store', modalProps: { collars: 1 } })
  })
})
