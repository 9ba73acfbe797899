import { useState } from 'react'
import { useAtOpening } from '../../platform/opening'
import type { ModeProps, QuestionSource } from '../../questions/contract'
import { type Chance, chance } from '../../rules/chance'
import { now } from '../../rules/clock'
import { moveOn } from './reports'
import type { Afterwards } from './useAfterwards'

type Drawn = { allMastered?: boolean }

/** Long enough for a battle that finds nothing to ask not to spin. */
const UNTIL_NEXT = 500

/** Builds the question when its mode is first shown. It stays until the mode closes. */
export function useDrawnQuestion<Question extends Drawn>(
  props: ModeProps,
  build: (source: QuestionSource, now: number, luck: Chance) => Question,
  isEmpty: (question: Question) => boolean,
  afterwards: Afterwards,
): Question {
  const [question] = useState(() => build(props, now(), chance))
  // Only once: a question doesn't follow later changes.
  useAtOpening(() => {
    if (question.allMastered) props.setCustom?.('masteredVocabOnly', false)
    if (!props.question && isEmpty(question)) return afterwards.after(UNTIL_NEXT, () => moveOn(props, afterwards))
  })
  return question
}
