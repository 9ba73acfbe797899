import { renderHook } from '@testing-library/react-native'
import { CourseContext } from '../../kit/texts/useTexts'
import { useClassName } from './useClassName'

it.each([
  ['Spanish', 4, '4th'],
  ['English-es', '4', '4.ª'],
  ['English-es', 'Walkers', 'Walkers'],
  // A class may have been named after an interface text.
  ['English-es', 'Dragon', 'Dragon'],
])('calls a class in the course %s, %j, %j', (course, name, drawn) => {
  const wrapper = ({ children }: { children: React.ReactNode }) => <CourseContext value={course}>{children}</CourseContext>
  expect(renderHook(useClassName, { wrapper }).result.current(name)).toBe(drawn)
})
