import { screen } from '@testing-library/react-native'
import { hear, openModal, press } from '../../app/testModal'
import { courseTable } from '../../rules/course/studyLanguages'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual<object>('../../platform/identity'), getToken: async () => 'token' }))

it('lists the courses by what was learnt there, and begins none without an account', async () => {
  const accounts = { spanish: 1, spanish_questions_answered_correctly: 120_000, spanish_grade: 'L3', french: 1, korean: 1 }
  const game = await openModal('languages', {}, { language: 'French' }, { 'get-languages': accounts })
  expect(screen.getByText('120,000')).toBeTruthy()
  expect(screen.getAllByText(/^(Spanish|French|German)$/).map(({ props }) => props.children)).toEqual(['Spanish', 'French', 'German'])
  const offered = Object.values(courseTable).filter(({ finished }) => finished)
  expect(screen.getAllByRole('button', { name: /^(Start|Continue)$/ })).toHaveLength(offered.length - 1)
  expect(game.state.achievements).toMatchObject({ '100k_questions': 1, '500k_questions': 0 })
  await press('Continue')
  await hear('You must create an account before starting a new language.')
  expect(game.state).toMatchObject({ whichModal: 'createAccount', language: 'French' })
})

it('asks again for the courses that didn’t come', async () => {
  const answers = [new Response('', { status: 500 }), { french: 1 }]
  await openModal('languages', {}, { language: 'French' }, { 'get-languages': () => answers.shift() })
  await press('Try again')
  expect(screen.getByText('French')).toBeTruthy()
})
