import { extraDelay, getStoryPlace, gradeStories } from '../../rules/school/gradeStory'
import type { GradeValue } from '../../rules/values'

export type Moment =
  | 'congratulation'
  | 'congratulationEnds'
  | 'firstLines'
  | 'skip'
  | 'clip'
  | 'secondLines'
  | 'pressable'
  | 'replay'
  | 'narrationEnds'
  | 'reward'
  | 'continue'

/** The picture is seen before the voice begins. */
export const BEFORE_CLIP = 1500

/** Milliseconds from the opening of the splash. Only the courses between Spanish and English have a narrator. */
export function splashTimes(grade: GradeValue, isNarrated: boolean): Partial<Record<Moment, number>> {
  const { duration, half } = gradeStories[getStoryPlace(grade)]!
  const gradeUp = extraDelay(grade)
  const clip = gradeUp ? 6000 : BEFORE_CLIP
  const offset = clip - BEFORE_CLIP
  return {
    ...(gradeUp && { congratulation: 600, congratulationEnds: 5000 }),
    ...(grade === 0 && { skip: clip - 300 }),
    ...(isNarrated && {
      firstLines: clip - 300,
      clip,
      secondLines: offset + half,
      pressable: duration,
      replay: offset + duration,
      narrationEnds: offset + duration + 1000,
    }),
    reward: isNarrated ? 6000 + duration + 700 : 6000,
    continue: offset + (isNarrated ? duration + (grade === 0 ? 0 : 3000) : 3000),
  }
}
