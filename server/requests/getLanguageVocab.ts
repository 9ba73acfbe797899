/*
 * Compares the two dates that a device sends with those of the loaded course. What is newer goes
 * out zipped, and the zipped answer stays in memory for later requests.
 */
import { loadCourse } from '../../content'
import { refuse } from '../context'
import { course, number, request } from '../request'
import { Zipped } from '../zipped'

type Body = { language: string; dateUpdatedVocab: number; dateUpdatedBooks: number }

const answers = new Map<string, Zipped>()

function newerParts({ language, dateUpdatedVocab, dateUpdatedBooks }: Body): Zipped | false {
  const course = loadCourse(language) ?? refuse(404)
  const vocab = course.vocab.dateUpdated > dateUpdatedVocab ? course.vocab : undefined
  const books = course.books.dateUpdated > dateUpdatedBooks ? course.books : undefined
  if (!vocab && !books) return false
  // A part that is left out goes into the key as undefined: "Spanish undefined 7" is an answer
  // with books alone, kept apart from "Spanish 5 7", which has both.
  const key = `${language} ${vocab?.dateUpdated} ${books?.dateUpdated}`
  const answer = answers.get(key) ?? new Zipped(JSON.stringify({ vocab, books }))
  answers.set(key, answer)
  return answer
}

/** The parts of a course that are newer than the device's; false when none is. */
export const getLanguageVocab = request<Body>(
  'account',
  { language: course, dateUpdatedVocab: number, dateUpdatedBooks: number },
  async ({ body }) => newerParts(body),
)
