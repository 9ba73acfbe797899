import type { CellEntry, CellPosition, MapCells, TriggerCounts } from '../../rules/island/mapRecords'
import type { RewardItem } from '../../rules/rewards/rewardRecords'
import type { TeacherProgress } from '../../rules/school/teacherProgress'
import { gradeKeys } from '../../rules/screenKeys'

/** The cells of a map that may still do something. How often stands in its data as a text. */
export function createTriggerObject(data: MapCells): TriggerCounts {
  const limited = Object.entries(data as Record<string, CellEntry | undefined>).filter(([, entry]) => entry?.times)
  return Object.fromEntries(limited.map(([key, entry]) => [key, Number(entry?.times)]))
}

export const keyOf = ({ x, y }: CellPosition): string => `${x},${y}`

export const isSpent = (count: TriggerCounts[string] | undefined): boolean => typeof count === 'number' && count <= 0

type Used = Pick<CellEntry, 'trigger' | 'lineup' | 'selectedPositions'> & { key?: string }

/** A teacher can be met as long as there is a school. */
const isTeacher = ({ trigger, lineup }: Used) => trigger === 'institution' && !!lineup

/** Whether a cell still does something for whoever comes to it. */
export const isLive = (item: Used, counts: TriggerCounts = {}): boolean => isTeacher(item) || (!!item.trigger && !!counts[item.key ?? ''])

/** The counts after a cell was used, or none if nothing was used up. */
export function spend(item: Used, counts: TriggerCounts = {}): TriggerCounts | undefined {
  if (isTeacher(item)) return undefined
  const used = (item.selectedPositions ?? []).map(keyOf).filter(key => typeof counts[key] === 'number' && counts[key] !== 0)
  return used.length ? { ...counts, ...Object.fromEntries(used.map(key => [key, Number(counts[key]) - 1])) } : undefined
}

/** What `checkIfTeacherFinished` of the game answers. */
type AskTeachers = (key: string) => TeacherProgress | undefined

const getLevelName = (level: number): string => gradeKeys[level] ?? 'legendaryBeasts'

export const countTeachers = (level: number, ask: AskTeachers): number => ask(getLevelName(level))?.totalFinished ?? 0

/** A gate on the map stands open once all teachers of its grade are beaten. */
export function gateCounts({ institutionBlock }: MapCells, ask: AskTeachers): TriggerCounts {
  if (!institutionBlock) return {}
  const isOpen = countTeachers(institutionBlock.which, ask) >= 3
  return Object.fromEntries(institutionBlock.selectedPositions.map(cell => [keyOf(cell), isOpen ? 0 : 1]))
}

const rewardTypes = ['coins', 'traps', 'points', 'potions', 'food', 'superChests', 'chest'] as const

/** Reads a code such as "coins20". One that says nothing gives nothing. */
export function getTrigger(code: string): RewardItem | undefined {
  const word = code.replace(/[^a-z]/gi, '')
  const [digits, more] = code.match(/\d+/g) ?? []
  const type = rewardTypes.find(name => name === word)
  return type && Number(digits) > 0 && !more ? { type, amount: Number(digits) } : undefined
}
