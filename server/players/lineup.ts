import { isShort } from './summary'

const parts = {
  slot_1: 'slot1',
  slot_2: 'slot2',
  slot_3: 'slot3',
  slot_4: 'slot4',
  collar: 'collarSelected',
  collar_1: 'collarSelected1',
  collar_2: 'collarSelected2',
  collar_3: 'collarSelected3',
  collar_4: 'collarSelected4',
} as const

export type Lineup = { [Part in keyof typeof parts]?: string }

/** What others see of a game beside its summary: the beasts of the line-up and their collars, each as JSON text. */
export function lineupOf(game: Record<string, unknown>): Lineup {
  const shown = Object.entries(parts).map(([part, field]) => {
    const value = game[field]
    const isThere = typeof value === 'object' && value !== null && Object.keys(value).length > 0
    return [part, isThere && isShort(value) ? JSON.stringify(value) : '']
  })
  return Object.fromEntries(shown)
}
