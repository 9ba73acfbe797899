const FIRST_THRESHOLD = 5
const FIRST_STEP = 4
/** Steps between two points grow up to this one. */
const LAST_GROWING_STEP = 400
const LAST_POINT = 100_000

const ORDINARY = 1.99
const DYNAMIC_FROM_LEVEL = 4
/** How fast the steps grow, by the section in which the player's vocabulary began. */
const multipliers = [
  { below: 1, multiplier: 1 },
  { below: 4, multiplier: ORDINARY },
  { below: 7, multiplier: 3.29 },
  { below: 9, multiplier: 3.9 },
]

export function getXpMultiplier(isDynamic: boolean, beastLevel: number, hiddenGrade: number): number {
  if (!isDynamic || beastLevel < DYNAMIC_FROM_LEVEL) return ORDINARY
  return multipliers.find(({ below }) => hiddenGrade < below)?.multiplier ?? ORDINARY
}

type XpGain = {
  xp: number
  /** Points earned on the way. */
  earned: number
  /** The thresholds around the new total. */
  previousPoint: number
  nextPoint: number
}

/** Adds XP to a total. Each threshold that it reaches earns a point; a loss changes nothing. */
export function gainXp(xp: number, amount: number, multiplier: number): XpGain {
  const total = xp + Math.max(0, amount)
  const stepTo = (point: number) => Math.floor(FIRST_STEP + Math.min(point - 1, LAST_GROWING_STEP) * multiplier)
  let earned = 0
  let previousPoint = 0
  let nextPoint = FIRST_THRESHOLD + stepTo(1)
  for (let point = 1; nextPoint <= total && point <= LAST_POINT; point++) {
    if (nextPoint > xp) earned++
    previousPoint = nextPoint
    nextPoint += stepTo(point + 1)
  }
  return { xp: total, earned, previousPoint, nextPoint }
}

/** What reading in the library is worth. */
const readingXp = [
  { above: 500, xp: 15 },
  { above: 200, xp: 6 },
  { above: 60, xp: 2 },
]

export const getReadingXp = (seconds: number): number => readingXp.find(({ above }) => seconds > above)?.xp ?? 0
