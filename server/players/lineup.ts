import { readBeast, readCollar } from './beasts'

const beasts = {
  slot_1: 'slot1',
  slot_2: 'slot2',
  slot_3: 'slot3',
  slot_4: 'slot4',
} as const
const collars = {
  collar: 'collarSelected',
  collar_1: 'collarSelected1',
  collar_2: 'collarSelected2',
  collar_3: 'collarSelected3',
  collar_4: 'collarSelected4',
} as const

export type Lineup = { [Part in keyof typeof beasts | keyof typeof collars]?: string }

/** What others see of a game beside its summary: the beasts of the line-up and their collars, each as JSON text. */
export function lineupOf(game: Record<string, unknown>): Lineup {
  const show = (parts: object, read: (value: unknown) => object | undefined) =>
    Object.entries(parts).map(([part, field]) => {
      const shown = read(game[field]) ?? {}
      return [part, Object.keys(shown).length > 0 ? JSON.stringify(shown) : '']
    })
  return Object.fromEntries([...show(beasts, readBeast), ...show(collars, readCollar)])
}
