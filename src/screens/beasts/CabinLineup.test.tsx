import { fireEvent, render, screen } from '@testing-library/react-native'
import type { GradeValue } from '../../rules/values'
import { CabinLineup } from './CabinLineup'

const wolf = { img: 'wolf' }
const places = [
  { title: 'Main', key: 'curBeast', gradeNeeded: 0, beast: wolf },
  { title: 'Slot 1', key: 'slot1', gradeNeeded: 1 },
  { title: 'Slot 2', key: 'slot2', gradeNeeded: 4, beast: wolf },
  { title: 'Slot 3', key: 'slot3', gradeNeeded: 9 },
]

it.each<[GradeValue, string, unknown[]]>([
  [4, 'Slot 1', ['screen', 'allBeasts', { previousScreen: 'home' }]],
  [4, 'Slot 2', ['index', 2]],
  [4, 'Slot 3', ['alert', 'showAlert', 'You must graduate from The Institution to unlock this slot.']],
  [0, 'Slot 1', ['alert', 'showAlert', 'You must advance to grade 1 to unlock this slot.']],
  ['L3', 'Slot 3', ['screen', 'allBeasts', { previousScreen: 'home' }]],
])('at grade %s a press on %s: %j', (grade, slot, expected) => {
  const told: unknown[] = []
  const tell =
    (what: string) =>
    (...rest: unknown[]) =>
      void told.push(what, ...rest)
  const operations = { setIndex: tell('index'), setScreen: tell('screen'), setCustom: tell('alert') }
  render(<CabinLineup orderedBeasts={places} grade={grade} indexSelected={0} {...operations} />)
  fireEvent.press(screen.getByRole('button', { name: slot }))
  expect(told).toEqual(expected)
})
