import type { BeastRecord } from '../../src/rules/beasts/beastRecords'
import { type AttackKey, attackKeys, type LeagueMemberRow } from '../../src/rules/contests/league'
import { GRADUATE } from '../../src/rules/course/grades'
import { companyIn, earnedPlace, entriesOf, seenBy, type Table, tableOf } from '../contests/entries'
import { type Company, findPlace, type Ladder, readLadder, type Standing, type Viewer } from '../ladder'
import { fightBosses } from '../simulated/contests'
import { beastOf, findSimulated } from '../simulated/players'
import type { Store } from '../store/store'

/** Scores count tenths of a percent. */
type Member = { score: number; reached: number; scores: number[]; joined: number; grade: number; beast?: string; level?: number }

const ladderOf = (table: Table): Ladder<Member> => ({
  ...entriesOf(table),
  columns: 'score, reached, scores, joined, grade, beast, level',
  order: { '(-score)': ({ score }) => -score, reached: ({ reached }) => reached },
})
const companyOf = (table: Table): Company<Member> => ({
  players: companyIn(table, fightBosses),
  isAhead: (one, other) => one.score > other.score || (one.score === other.score && one.reached < other.reached),
})

/** Who fights in the League, the first place first. */
export const leagueStandings = async (store: Store, table: Table, viewer?: Viewer): Promise<Standing<Member>[]> =>
  readLadder(store, ladderOf(await seenBy(store, table, viewer?.player)), companyOf(table), viewer)

/** A player's place in the League, or 0 without a point. */
export async function leaguePlace(store: Store, table: Table, player: string): Promise<number> {
  const own = await tableOf(store, table, player)
  return earnedPlace(await findPlace(store, ladderOf(own), companyOf(own), player))
}

export const leagueTitle = (grade: number): string => (grade === GRADUATE ? 'Graduates' : `Grade ${grade}`)

/** A member as the game reads it. The game posts a score by sending the row back as a list: the order of the fields is what counts. */
export function memberRow(member: Standing<Member>, { language, now }: Pick<Table, 'language' | 'now'>): LeagueMemberRow {
  const { key, username, scores, joined, grade, class: className = null } = member
  const simulated = findSimulated(key, language)
  const { beast, level } = simulated ? nameAndLevel(beastOf(simulated, now)) : member
  return {
    id: key,
    username,
    beast,
    level,
    ...(Object.fromEntries(attackKeys.map((attack, boss) => [attack, scores[boss]! / 10])) as Record<AttackKey, number>),
    language,
    league: leagueTitle(grade),
    class: className,
    date_joined: joined,
    grade,
  }
}
const nameAndLevel = ({ name, level }: BeastRecord) => ({ beast: name, level })
