import { dayOf } from '../calendar/periods'
import { course, request } from '../request'

/** Who takes the exam, the exam and its grade. None is held yet: each day it is left to the League, until the next one begins. */
export const getExamData = request('anyone', { language: course }, async ({ now }) => [
  [],
  [{ current_event: '', current_questions: '[]', array_of_questions: '[]', taking: 'false', rewards: '[]', nextTime: dayOf(now).end }],
  '0',
])
