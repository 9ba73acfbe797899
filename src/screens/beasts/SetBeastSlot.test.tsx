import { act, screen } from '@testing-library/react-native'
import { openModal, press } from '../../app/testModal'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import { lineupPlaces } from '../../rules/beasts/lineupPlaces'
import { GRADUATE } from '../../rules/course/grades'

const beast = (id: number, img: string) => ({ id, img, name: img, level: 10 + id, loyalty: 0, attack: 1, speed: 1, life: 1 }) as BeastRecord

describe('placing a beast', () => {
  const [wolf, boa, bear] = [beast(0, 'wolf'), beast(1, 'boa'), beast(2, 'bear')]
  const lineup = { curBeast: wolf, slot1: boa, beasts: [wolf, boa, bear] }

  it('opens the places by grade, and moves the beast once', async () => {
    const game = await openModal('setBeastSlot', { beast: bear }, { ...lineup, grade: 1 })
    expect(screen.getByText('Requires Grade 4')).toBeTruthy()
    const forGraduates = lineupPlaces.filter(({ gradeNeeded }) => gradeNeeded === GRADUATE)
    expect(screen.getAllByText('Graduates Only')).toHaveLength(forGraduates.length)
    await press('Set as Slot 1')
    await press('Set as Main')
    expect(game.state).toMatchObject({ curBeast: { img: 'wolf' }, slot1: { img: 'bear' }, isModalVisible: true })
    await act(async () => jest.advanceTimersByTime(1000))
    expect(game.state.isModalVisible).toBe(false)
  })

  it('offers the main beast no empty place, but an exchange', async () => {
    await openModal('setBeastSlot', { beast: wolf }, { ...lineup, grade: 'L3' })
    const places = screen.getAllByRole('button', { name: /Set as/ }).map(button => button.props.accessibilityLabel)
    expect(places).toEqual(['Set as Slot 1'])
  })
})
