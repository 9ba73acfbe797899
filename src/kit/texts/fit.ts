const STEPS = [1, 0.9, 0.8]
/** Only a word that would be cut in two may become smaller still. */
const STEPS_OF_A_WORD = [0.7, 0.6, 0.5]
const scales = [...STEPS, ...STEPS_OF_A_WORD]
/** In points: whatever is smaller can't be read on a phone. */
export const SMALLEST_TEXT = 10

/** How small a text is drawn, and whether it ends in dots. */
export type Fit = { step: number; isCut: boolean }
export const whole: Fit = { step: 0, isCut: false }

export const scaleAt = (step: number, size: number): number => Math.max(scales[step]!, Math.min(1, SMALLEST_TEXT / size))

type Wanted = { text: string; size: number; lines: number }

/**
 * What to try next, if a text was drawn on so many lines: it shrinks to 80 %, and then it wraps. A word that is too long
 * for its line even at the smallest size ends in dots.
 */
export function nextFit({ step, isCut }: Fit, { text, size, lines }: Wanted, drawn: number, cutsWord: boolean): Fit | undefined {
  if (isCut || (drawn <= lines && !cutsWord)) return
  const next = step + 1
  const isBroken = cutsWord || drawn > text.trim().split(/[\s\u00ad]+/).length
  const last = isBroken ? scales.length : STEPS.length
  if (next < last && scaleAt(next, size) < scaleAt(step, size)) return { step: next, isCut: false }
  if (isBroken) return { step, isCut: true }
}
