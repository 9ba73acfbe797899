import { Player } from './player'
import { playerFields, type State } from './state'

/** Who the player is and which course the game belongs to: nobody changes that from afar. */
const identity: (keyof Player)[] = ['username', 'email', 'accountCreated', 'language']
const changeable = new Set<string>(playerFields.filter(name => !identity.includes(name)))
const initial = new Player()

export const isChangeable = (name: unknown): name is keyof Player => changeable.has(String(name))

const isRoadGrade = (name: string, value: unknown): boolean => name === 'grade' && /^L\d+$/.test(String(value))

/** The value as the game can keep it: nothing for null, nor for a counter that would no longer be a number. */
function read(name: keyof Player, value: unknown): unknown {
  if (value === null || typeof initial[name] !== 'number' || isRoadGrade(name, value)) return value ?? undefined
  const number = typeof value === 'string' && value.trim() ? Number(value) : value
  return Number.isFinite(number) ? number : undefined
}

/** What a message from the operators may change in the player's game. The rest of it is left out. */
export function takeRemoteChange(values: object): Partial<State> {
  const readable = Object.entries(values).flatMap(([name, value]) => {
    const change = isChangeable(name) ? read(name, value) : undefined
    return change === undefined ? [] : [[name, change]]
  })
  return Object.fromEntries(readable)
}
