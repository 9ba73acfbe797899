/** What is given back for an interruption: finding the place again takes a moment. */
const AFTER_PAUSE = 100

/** The milliseconds from the question to its answer, without its pauses. */
export const answerTime = (startTime: number, now: number, paused = 0): number =>
  Math.max(0, now - startTime - paused + (paused ? AFTER_PAUSE : 0))
