import type { BeastRecord, CollarRecord } from '../../rules/beasts/beastRecords'
import { lineupPlaces } from '../../rules/beasts/lineupPlaces'
import type { PlayerRow, ProfileRecord } from '../../rules/contests/rankingRecords'
import type { OfferedCourse } from '../../rules/course/languages'
import type { StudyLanguages } from '../../rules/course/studyLanguages'
import { parseJson } from '../../rules/json'

/** What a row tells of a player, as a profile shows it while the whole record is on its way. */
export function profileOfRow(row: PlayerRow): Partial<ProfileRecord> {
  const { top_100_rank, clan_name, class_name, current_beast, ...profile } = row
  const renamed = { global_rank: top_100_rank, clan: clan_name, class: class_name, beast: current_beast }
  return { ...profile, ...Object.fromEntries(Object.entries(renamed).filter(([, value]) => value !== undefined)) }
}

/** What the player's own game knows first: the server hears of it only now and then. */
const ownProgress = [
  'grade',
  'xp',
  'login_streak',
  'beast_dex',
  'words_mastered',
  'questions_answered_correctly',
  'longest_streak',
  ...lineupPlaces.flatMap(({ profile }) => [profile.beast, profile.collar]),
] as const satisfies readonly (keyof ProfileRecord)[]

/** The player's own profile, up to date. `row` is what the game itself tells of the player. */
export function withOwnProgress(profile: ProfileRecord, row: PlayerRow): ProfileRecord {
  const own = profileOfRow(row)
  return { ...profile, ...Object.fromEntries(ownProgress.flatMap(field => (own[field] === undefined ? [] : [[field, own[field]]]))) }
}

export type Fighter = { beast: BeastRecord; collar?: CollarRecord /** 0 the main beast, 1 to 4 the others. */; slot: number }

/** From left to right: the strongest stand in the middle. */
const fromLeft = (slot: number) => (slot % 2 ? -slot : slot)
const places = lineupPlaces
  .map(({ profile }, slot) => ({ slot, ...profile }))
  .sort((one, other) => fromLeft(one.slot) - fromLeft(other.slot))

/** The beasts that a player has chosen, with their collars. Other players' games wrote them: only a beast of some kind is one. */
export const fightersOf = (profile: Partial<ProfileRecord>): Fighter[] =>
  places.flatMap(({ slot, ...fields }) => {
    const beast = parseJson(profile[fields.beast]) as BeastRecord | null | undefined
    const collar = parseJson(profile[fields.collar]) as CollarRecord | null | undefined
    return typeof beast?.img === 'string' ? [{ beast, collar: collar?.name ? collar : undefined, slot }] : []
  })

/** The kind of the player's main beast. */
export const mainKindOf = (profile: Partial<ProfileRecord>): string | undefined =>
  fightersOf(profile).find(({ slot }) => slot === 0)?.beast.img

/** In the order of their flags. */
const courses = {
  Spanish: 'spanish',
  Russian: 'russian',
  French: 'french',
  German: 'german',
  Italian: 'italian',
  Portuguese: 'portuguese',
  Thai: 'thai',
  Japanese: 'japanese',
  Korean: 'korean',
  'English-es': 'englishEs',
} satisfies Record<OfferedCourse | 'Korean', keyof StudyLanguages>

/** The courses that the player has begun. */
export const coursesOf = (profile: Partial<ProfileRecord>): string[] =>
  Object.entries(courses).flatMap(([course, key]) => (profile[key] ? [course] : []))
