import { questionsProgress, xpProgress } from './MenuProgressBar'

it.each([
  { xp: 0, text: '0/4 XP', percent: 0 },
  { xp: 6, text: '2/4 XP', percent: 50 },
  { xp: 9, text: '5/4 XP', percent: 100 },
])('$xp XP on the way to 4: $text', ({ xp, ...expected }) => {
  expect(xpProgress({ xp, previousPoint: 0, nextPoint: 4 })).toEqual(expected)
})

it.each([
  { questions: undefined, text: '0/1', percent: 0 },
  { questions: { fox: [{ completed: true }, { grade: 2 }, { grade: 5 }] }, text: '1/2', percent: 50 },
  { questions: { fox: [{ completed: true }] }, text: 'Completed', percent: 100 },
])('book questions: $text', ({ questions, ...expected }) => {
  const bookQuestions = questions as Parameters<typeof questionsProgress>[0]['bookQuestions']
  expect(questionsProgress({ bookQuestions, bookGrade: 2 })).toEqual(expected)
})
