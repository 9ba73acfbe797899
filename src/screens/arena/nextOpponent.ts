import type { MatchRecord } from '../../rules/battles/battleRecords'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import { beastIn } from '../../rules/beasts/beastTexts'
import { type Chance, chance, drawOne } from '../../rules/chance'
import { DAY, now, SECOND } from '../../rules/clock'
import type { ArenaRow } from '../../rules/contests/rankingRecords'
import type { State } from '../../state/state'

const SEEN_WITHIN = (2 * DAY) / SECOND
/** Beginners meet beginners. */
const EXPERIENCED = 700
/** Ratings say little until they have spread out. */
const SETTLED_RATING = 1350
/** Places above and below the player. */
const REACH = 5
const FURTHEST_LEVEL = 70

type Own = Partial<ArenaRow>
type Attacks = readonly Pick<MatchRecord, 'd_username'>[]

/** The place of the row whose beast is nearest in level to the player's; the first one where no level says anything. */
export function getIndexOfNearestBeast(rows: readonly ArenaRow[], { level }: Pick<BeastRecord, 'level'>): number {
  let nearest = { place: 0, difference: FURTHEST_LEVEL }
  for (const [place, { beast }] of rows.entries()) {
    const theirs = beastIn(beast).level
    const difference = theirs && level ? Math.abs(theirs - level) : FURTHEST_LEVEL
    if (difference < nearest.difference) nearest = { place, difference }
  }
  return nearest.place
}

/** Whom the player attacks next: somebody about as good, not attacked lately, with a beast of about the same level. */
export function getNextOpponent(
  own: Own,
  rankings: State['arenaRankings'],
  attacks: Attacks | undefined,
  classRankings: readonly ArenaRow[] | undefined,
  isClass: boolean,
  curBeast: Pick<BeastRecord, 'level'>,
  luck: Chance = chance,
): ArenaRow | undefined {
  // Those without a place are shown among classmates only.
  const rows = ((isClass ? classRankings : rankings) ?? []).filter((row): row is ArenaRow => !!row && !!row.rank)
  if (rows.length < 2) return undefined
  const recent = rows.filter(({ last_login_seconds = 0 }) => last_login_seconds > Math.floor(now() / SECOND) - SEEN_WITHIN)
  const neighbours = findNeighbours(own, isClass ? recent : withLikeExperience(recent, own))
  if (neighbours.length === 0) {
    const others = recent.filter(({ username }) => username !== own.username)
    return others.length > 0 ? drawOne(others, luck) : undefined
  }
  const attacked = [...new Set((attacks ?? []).map(({ d_username }) => d_username))]
  const fresh = neighbours.filter(({ username }) => !attacked.includes(username))
  if (fresh.length > 0) return fresh[getIndexOfNearestBeast(fresh, curBeast)]
  // The attacks come newest first, so the last name was met longest ago.
  const longestAgo = attacked.findLast(name => neighbours.some(({ username }) => username === name))
  return rows.find(({ username }) => username === longestAgo) ?? neighbours[0]
}

function withLikeExperience(rows: ArenaRow[], { xp = 0 }: Own): ArenaRow[] {
  const alike = rows.filter(row => (row.xp ?? 0) < EXPERIENCED === xp < EXPERIENCED)
  return alike.length > 0 ? alike : rows
}

/** Those next to the player in the order of strength, the nearest in the table first. */
function findNeighbours(own: Own, rows: readonly ArenaRow[]): ArenaRow[] {
  const key = strengthIn(rows, own)
  let ordered = orderBy(rows, key)
  let place = ordered.findIndex(({ username }) => username.toLowerCase() === own.username?.toLowerCase())
  if (place < 0 && own.username) {
    ordered = orderBy([...rows, own as ArenaRow], 'mmr')
    place = ordered.findIndex(({ username }) => username === own.username)
  }
  const distance = ({ rank = 0 }: ArenaRow) => Math.abs(rank - (own.rank ?? 0))
  return ordered
    .slice(Math.max(0, place - REACH), place + REACH + 1)
    .filter(row => row !== ordered[place])
    .sort((one, other) => distance(one) - distance(other))
}

type Strength = 'rating' | 'e_rating' | 'c_rating' | 'mmr'

/** Only the rows of the even and the classroom arena carry their ratings. */
function strengthIn(rows: readonly ArenaRow[], { rating = 0 }: Own): Strength {
  if (rows.some(row => row.e_rating)) return 'e_rating'
  if (rows.some(row => row.c_rating)) return 'c_rating'
  return rating > SETTLED_RATING ? 'rating' : 'mmr'
}

const orderBy = (rows: readonly ArenaRow[], key: Strength): ArenaRow[] =>
  [...rows].sort((one, other) => (other[key] ?? 0) - (one[key] ?? 0))
