import type { Game } from '../../game/game'
import { getMasteredWordsByType } from '../../rules/course/mastery'
import { spliceVocab } from '../../rules/course/vocabLists'
import type { MasteryCounts } from './categories'

/** How much of the open vocabulary the player has mastered. */
export function countMastered(game: Game): MasteryCounts {
  const last = game.getVocabGrade()
  const open = (category: string) => spliceVocab(game.getVocab(category), last)
  const { vocabLetters } = game.state
  return getMasteredWordsByType(
    open('commonWords'),
    open('numbers'),
    open('verbs'),
    open('sentences'),
    open('grammar'),
    spliceVocab(vocabLetters ?? undefined, 0),
  )
}
