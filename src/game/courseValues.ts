import type { Game } from './game'

/**
 * The course as the study screens see it, for the third argument of `withGame`. Hand on what the screen calls
 * otherwise: `game => ({ ...courseValues(game), hiddenGrade: game.getVocabGrade() })`.
 */
export const courseValues = (game: Game) => ({
  vocabCommonWords: game.getVocab('commonWords'),
  vocabNumbers: game.getVocab('numbers'),
  vocabVerbs: game.getVocab('verbs'),
  vocabSentences: game.getVocab('sentences'),
  vocabGrammar: game.getVocab('grammar'),
  /** The highest section of the course that is open. */
  vocabGrade: game.getVocabGrade(),
  /** The course has letters of its own, and the player mixes them in. */
  useLetters: !!game.state.vocabLetters && game.state.mixInLetters,
})
