/**
 * Values that the records of many subjects share. Times are milliseconds since the epoch unless a name says otherwise.
 */

/** An Institution grade from 0 (the entrance) to 8, or a stage of Brightway Road: "L12". */
export type GradeValue = number | `L${number}`

/** How a bonus counts (flat or in percent, "13%") depends on who gives it: see `beastBonuses.ts`. */
export type BonusValue = number | string

/** Milliseconds since the epoch; the server also sends them as a text of digits. */
export type ServerTime = number | string

export type Attributes = { attack: number; speed: number; life: number }
