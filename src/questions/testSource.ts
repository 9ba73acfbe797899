import { loadCourse } from '../../content'
import type { QuestionSource } from './contract'

export const { vocab } = loadCourse('Spanish')!
/** A mixed battle of the Spanish course. */
export const course: QuestionSource = {
  language: 'Spanish',
  grade: 3,
  gameScreen: 'allCategories',
  studyDifficulty: 2,
  questionCount: 2,
  battleQuestions: 1,
  vocabCommonWords: vocab.commonWordsList,
  vocabNumbers: vocab.numbersList,
  vocabVerbs: vocab.verbsList,
  vocabGrammar: vocab.grammarList,
  sentences: vocab.sentencesList,
}
export const NOW = 1000

/** A new sequence of luck for each seed, the same on every run. */
export function seeded(seed: number) {
  let state = seed * 7919 + 1
  return () => {
    state = (state * 16807) % 2147483647
    return state / 2147483647
  }
}
/** Seeds enough to meet whatever luck can bring. */
export const many = Array.from({ length: 200 }, (_, seed) => seed + 1)
