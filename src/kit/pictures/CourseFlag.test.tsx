import { render, screen } from '@testing-library/react-native'
import { courseTable } from '../../rules/course/studyLanguages'
import { CourseFlag } from './CourseFlag'

const offered = Object.values(courseTable).flatMap(({ id, finished }) => (finished ? [id] : []))

it.each(offered)('draws the flag of %s, which many devices lack among their letters', async course => {
  await render(<CourseFlag course={course} />)
  expect(screen.queryByText(/./u)).toBeNull()
})
