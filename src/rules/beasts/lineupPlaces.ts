import { convertGradeToNumber } from '../course/grades'
import { slotRequirements } from '../levelGates'
import type { GradeValue } from '../values'
import type { BeastRecord, LineupKey, SlotKey } from './beastRecords'

type Place = {
  beast: LineupKey
  collar: 'collarSelected' | `collarSelected${1 | 2 | 3 | 4}`
  /** What both are called in a player's profile. */
  profile: { beast: string; collar: string }
  title: string
  gradeNeeded: number
}

/** The main place and the slots, with the fields of their beast and its collar. */
export const lineupPlaces = [
  { beast: 'curBeast', collar: 'collarSelected', profile: { beast: 'beast', collar: 'collar' }, title: 'Main', gradeNeeded: 0 },
  {
    beast: 'slot1',
    collar: 'collarSelected1',
    profile: { beast: 'slot_1', collar: 'collar_1' },
    title: 'Slot 1',
    gradeNeeded: slotRequirements.slot1,
  },
  {
    beast: 'slot2',
    collar: 'collarSelected2',
    profile: { beast: 'slot_2', collar: 'collar_2' },
    title: 'Slot 2',
    gradeNeeded: slotRequirements.slot2,
  },
  {
    beast: 'slot3',
    collar: 'collarSelected3',
    profile: { beast: 'slot_3', collar: 'collar_3' },
    title: 'Slot 3',
    gradeNeeded: slotRequirements.slot3,
  },
  {
    beast: 'slot4',
    collar: 'collarSelected4',
    profile: { beast: 'slot_4', collar: 'collar_4' },
    title: 'Slot 4',
    gradeNeeded: slotRequirements.slot4,
  },
] as const satisfies readonly Place[]
type SomePlace = (typeof lineupPlaces)[number]
export type CollarField = SomePlace['collar']
export type LineupField = SomePlace['beast'] | CollarField

/** For screens that list what they receive. */
export const beastFields: readonly SomePlace['beast'][] = lineupPlaces.map(({ beast }) => beast)
export const collarFields: readonly CollarField[] = lineupPlaces.map(({ collar }) => collar)

/** The beasts of the line-up in their order. */
export const beastsOf = <Beast>(state: Readonly<Record<SomePlace['beast'], Beast>>): Beast[] => beastFields.map(field => state[field])
/** The collars that they wear. */
export const wornCollars = <Collar>(state: Readonly<Record<CollarField, Collar>>): Collar[] => collarFields.map(field => state[field])

export type ProfilePart = SomePlace['profile'][keyof SomePlace['profile']]

/** The slots and all collars as a profile holds them, each as text. The main beast goes apart. */
export const profileLineup = (state: { readonly [Field in LineupField]?: object | false | null }): { [Part in ProfilePart]?: string } =>
  Object.fromEntries(
    lineupPlaces.flatMap(({ beast, collar, profile }) => [
      ...(beast === 'curBeast' ? [] : [[profile.beast, JSON.stringify(state[beast])]]),
      [profile.collar, JSON.stringify(state[collar])],
    ]),
  )

/** The place of a number from 0; whatever else a caller passes means the last one. */
export const placeAt = (place?: number | null): SomePlace => lineupPlaces[place ?? -1] ?? lineupPlaces.at(-1)!

type Held = BeastRecord | false | null | undefined

/** The first slot that the grade has opened and no beast fills. */
export function getOpenSlot(grade: GradeValue, slots: Readonly<Record<SlotKey, Held>>): SlotKey | undefined {
  const keys = Object.keys(slotRequirements) as SlotKey[]
  return keys.find(slot => !slots[slot] && slotRequirements[slot] <= convertGradeToNumber(grade))
}

/** The strongest beast that stands in no place of the line-up; of equally strong ones the most loyal. */
export function getBestFreeBeast(beasts: readonly Held[], lineup: readonly Held[]): BeastRecord | undefined {
  const taken = new Set(lineup.map(held => (held ? held.id : undefined)))
  const isFree = (beast: Held): beast is BeastRecord => !!beast && beast.id !== undefined && !taken.has(beast.id)
  return beasts.filter(isFree).sort((one, other) => other.level - one.level || other.loyalty - one.loyalty)[0]
}

/** The highest level among the beasts, just short of the top for `capped`, otherwise with five levels of grace. */
export function getHighestLevel(beasts: readonly Held[], capped: boolean): number {
  const highest = Math.max(0, ...beasts.map(beast => (beast ? beast.level : 0)))
  return capped ? Math.min(highest, 69) : Math.max(0, highest - 5)
}
