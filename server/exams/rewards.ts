import type { ExamRewardRow } from '../../src/exams/examHelpers'
import { brackets } from '../calendar/placeRewards'

const amounts: readonly [number, ExamRewardRow['type']][] = [
  [600, 'coins'],
  [450, 'coins'],
  [300, 'coins'],
  [5, 'traps'],
  [3, 'potions'],
  [80, 'coins'],
  [1, 'potions'],
]

/** What the places of an exam bring, as JSON text. */
export const rewards = JSON.stringify(
  brackets.map((name, place): ExamRewardRow => ({ name, amount: amounts[place]![0], type: amounts[place]![1], collar: 'none' })),
)
