export type Weight = 700 | 800 | 900

/** Each weight is a family of its own, because phones don't pick the file by a weight. */
export const family = (weight: Weight): string => `Montserrat${weight}`

/** The game's type. The root loads it before it shows a text. */
export const gameType: readonly string[] = ([700, 800, 900] as const).map(family)
