/*
 * Draws a place name in the Spanish course and waits until the fetched text replaces it.
 */
import { act, render, screen } from '@testing-library/react-native'
import { CourseContext, Label } from '../../kit'
import { useTalk } from './useTalk'

const PLACE = 'A Mysterious Land (East Peak)'
const Place = () => <Label verbatim>{useTalk()(PLACE)}</Label>
const inCourse = (course: string) => (
  <CourseContext value={course}>
    <Place />
  </CourseContext>
)

it('turns a place that is drawn already to Spanish as soon as that has come', async () => {
  render(inCourse('English-es'))
  await act(async () => {})
  expect(await screen.findByText('Una tierra misteriosa (El Pico del Este)')).toBeTruthy()
  // The Spanish texts stay loaded, but in another course the name must appear as it was given.
  screen.rerender(inCourse('Spanish'))
  expect(screen.getByText(PLACE)).toBeTruthy()
})
