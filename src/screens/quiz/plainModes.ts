import type { QuestionValues } from '../../game/battleValues'
import type { LoadWith } from '../../kit/componentOf'
import type { QuestionMode } from '../../state/router'

/** The ways to ask something new. */
export const plainModes: Record<Exclude<QuestionMode, 'ArenaQuestions'>, LoadWith<QuestionValues>> = {
  Questions: () => import('./Questions'),
  Matching: () => import('./Matching'),
  Sentences: () => import('./Sentences'),
  Grammar: () => import('./Grammar'),
}
