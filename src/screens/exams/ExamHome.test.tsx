import { act, fireEvent, screen } from '@testing-library/react-native'
import { sentTo, showGame } from '../../app/testGame'
import type { ExamRecord, ExamUserRow } from '../../rules/contests/exams'
import type { WordRecord } from '../../rules/course/courseRecords'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))

const word = (spanish: string, english: string): WordRecord => ({ type: 'questions', which: 'commonWords', spanish, english, grade: 0 })
const questions = [
  [word('sol', 'sun'), word('luna', 'moon')],
  [word('pan', 'bread'), word('agua', 'water')],
]
const rewards = [{ name: '2nd', amount: 450, type: 'coins', collar: 'none' }]
const exam = (taking: boolean, ...users: ExamUserRow[]): [ExamUserRow[], [ExamRecord], string] => [
  users,
  [
    {
      current_event: '',
      array_of_questions: '[]',
      current_questions: JSON.stringify(questions),
      taking: String(taking),
      rewards: JSON.stringify(rewards),
      nextTime: Date.UTC(2026, 0, 1) + 3_725_000,
    },
  ],
  '0',
]
const ann: ExamUserRow = { username: 'Ann', percentage: '100.0', time: 60 }
const me: ExamUserRow = { username: 'Me', percentage: '50.0', time: 75 }

const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms))
async function open(answers: Record<string, unknown>, state = {}) {
  const { game } = showGame(
    { gameScreen: 'exams', username: 'Me', class: 'Foxes', coins: 0, points: 0, ...state },
    { 'get-server-time': Date.UTC(2026, 0, 1), ...answers },
  )
  await wait(500)
  return game
}
const press = async (text: string) => {
  fireEvent.press(screen.getAllByText(text).at(-1)!)
  await wait(200)
}

it('joins once, asks every question, and hands in what came out', async () => {
  const game = await open({ 'get-exam-data': exam(true, ann), 'join-exam': true, 'update-exam': true })
  const start = screen.getByText('Start Exam')
  fireEvent.press(start)
  fireEvent.press(start)
  await wait(200)
  await press('sol')
  await press('agua')
  expect(screen.getByText('1 / 2')).toBeTruthy()
  await press('Submit Exam')
  expect(sentTo('join-exam')).toHaveLength(1)
  expect(sentTo('update-exam')).toEqual([['50.0', expect.any(Number), 'Me', 'Spanish', 'token']])
  expect(game.state).toMatchObject({ examStarted: false, points: 1, achievements: { examsCompleted: 1 } })
})

it('shows sentences in the results as the course writes them', async () => {
  const sentence: WordRecord = {
    type: 'sentences',
    spanish: ['sí, ', 'quiero ', 'agua.'],
    english: ['Yes, ', 'I want ', 'water.'],
    grade: 0,
  }
  const [users, [record], place] = exam(true)
  const asked = JSON.stringify([[sentence], [sentence]])
  await open({ 'get-exam-data': [users, [{ ...record, current_questions: asked }], place], 'join-exam': true })
  for (const text of ['Start Exam', 'sí', 'quiero', 'agua', 'sí', 'agua']) await press(text)
  expect(screen.getAllByText('Yes, I want water.')).toHaveLength(2)
  expect(screen.getAllByText('Sí, quiero agua.')).toHaveLength(3)
})

it('counts an answer that comes after the time-out, once', async () => {
  const late = () => new Promise(answer => setTimeout(() => answer(true), 30_000))
  const game = await open({ 'get-exam-data': exam(true), 'join-exam': new Response('', { status: 401 }), 'update-exam': late })
  await press('Start Exam')
  await press('OK')
  await press('sol')
  await press('pan')
  await press('Submit Exam')
  await wait(20_000)
  await press('OK')
  expect(game.state).toMatchObject({ examStarted: true, points: 0 })
  await press('Submit Exam')
  await wait(40_000)
  expect(game.state).toMatchObject({ examStarted: false, points: 1, achievements: { examsCompleted: 1 } })
})

it('lets go of an exam that is handed in too late', async () => {
  const answers = { 'get-exam-data': exam(true), 'join-exam': true, 'update-exam': new Response('', { status: 409 }) }
  const game = await open(answers)
  for (const name of ['Start Exam', 'sol', 'pan', 'Submit Exam']) await press(name)
  expect(screen.getByText('This exam is over. Your answers came too late to count.')).toBeTruthy()
  expect(game.state).toMatchObject({ examStarted: false, points: 0 })
})

it('pays the place of the finished exam once, until the next one has begun', async () => {
  let phase = exam(false, ann, me)
  const game = await open({ 'get-exam-data': () => phase })
  await press('Collect Rewards')
  expect(game.state).toMatchObject({ coins: 450, examsRewardCollected: true, achievements: { examsTopRank: 2 } })
  expect(screen.queryByText('Collect Rewards')).toBeNull()
  phase = exam(true)
  await wait(3_725_000)
  await wait(4_000)
  expect(game.state.examsRewardCollected).toBe(false)
})

it.each([
  { phase: 'an exam to take', exam: exam(true, ann), collected: false, calls: true },
  { phase: 'an exam that was taken', exam: exam(true, ann, me), collected: false, calls: false },
  { phase: 'a reward', exam: exam(false, ann, me), collected: false, calls: true },
  { phase: 'a reward that was collected', exam: exam(false, ann, me), collected: true, calls: false },
])('keeps its badge for $phase: $calls', async ({ exam, collected, calls }) => {
  const game = await open({ 'get-exam-data': exam }, { animateExams: true, examsRewardCollected: collected })
  expect(game.state.animateExams).toBe(calls)
})

it('pays nothing for an exam that was begun and left', async () => {
  const game = await open({ 'get-exam-data': exam(false, ann, { username: 'Me', percentage: '0.0', time: 0 }) })
  expect(screen.getByText('Did not finish exam')).toBeTruthy()
  expect([screen.queryByText('Collect Rewards'), game.state.animateExams]).toEqual([null, false])
})

it('explains itself: while there is no exam, without an answer, and to whoever is too young', async () => {
  const game = await open({ 'get-exam-data': exam(false, ann) })
  await press('Start Exam')
  expect(game.state.showAlert).toBe('Wait 1 hour, 2 minutes, 5 seconds to take the test.')
  screen.unmount()
  await open({})
  expect(screen.getByText('Try again')).toBeTruthy()
  screen.unmount()
  const young = await open({ 'get-exam-data': exam(true) }, { class: '12' })
  await wait(800)
  expect(young.state).toMatchObject({ gameScreen: 'battleOnline', showAlert: 'Requires a level 6 beast to enter.' })
})
