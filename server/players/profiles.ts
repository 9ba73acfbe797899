/*
 * Puts together the public profile of a player in one course. A game that was uploaded comes
 * first; only without one are the simulated players searched. Both ways lead to the same kind of
 * record, to which the places, awards and clan are added last, as they need the username and class
 * found before.
 */
import type { ProfileRecord } from '../../src/rules/contests/rankingRecords'
import { courseKey } from '../../src/rules/course/studyLanguages'
import { standingOf } from '../arena/ratings'
import { bestFinishes } from '../arena/seasons'
import { arenaPlace } from '../arena/standings'
import { monthOf } from '../calendar/periods'
import { clanNameOf } from '../clans/clans'
import { classNameOf, classOf } from '../classes/members'
import { beastOf, FIRST_DAY, findMentioned, findSimulated, type SimulatedPlayer } from '../simulated/players'
import type { Store } from '../store/store'
import { awardsOf } from './awards'
import { readBeast } from './beasts'
import type { Lineup } from './lineup'
import { findPlayer, keyOf, type Player } from './players'
import { progressIn, progressOf, type Summary as Uploaded } from './progress'
import { classRank, globalRank } from './students'

type Summary = Uploaded & { lineup?: Lineup }
type GameRow = { language: string; summary: Summary; upload_date: number }

/** What anybody may see of a player in a course. Nothing when the player has no game there. */
export async function profileOf(store: Store, name: string, language: string, now: number): Promise<ProfileRecord | undefined> {
  const key = keyOf(name)
  const uploaded = await uploadedProfile(store, name, language)
  // Somebody registered but without a game in this course also gets here. Findings by exact name
  // go before those by a mention.
  const simulated = uploaded ? undefined : (findSimulated(key, language) ?? findMentioned(key, language))
  const profile = simulated ? simulatedProfile(simulated, now) : uploaded
  // The places are spread last, so they replace equal fields of the profile. Without a profile
  // none of their queries run.
  return profile && { ...profile, ...(await placesIn(store, profile, language, now)) }
}

/**
 * Stands in for an upload: the last login is the moment of asking, and only the player's one
 * course is marked.
 */
const simulatedProfile = (player: SimulatedPlayer, now: number): ProfileRecord => ({
  ...progressOf(player, now),
  username: player.username,
  class: player.className,
  date_created: FIRST_DAY,
  last_login_all: now,
  beast: JSON.stringify(beastOf(player, now)),
  titles: '[]',
  [courseKey(player.language)]: true,
})

async function uploadedProfile(store: Store, name: string, language: string): Promise<ProfileRecord | undefined> {
  const player = await findPlayer(store, name)
  if (!player) return undefined
  // Games of all courses are read, not just the one asked for: the last login and the course marks
  // below need them all.
  const games = await store.query<GameRow>('select language, summary, upload_date from games where player = $1', [player.key])
  const game = games.find(game => game.language === language)
  if (!game) return undefined
  const classKey = await classOf(store, player.key, language)
  // Later spreads win: the lineup may replace what the career holds, but not the class, the last
  // login or the course marks. With no upload later than the creation, the creation counts as the
  // last login.
  return {
    ...career(player, game.summary),
    ...game.summary.lineup,
    class: classKey && (await classNameOf(store, classKey)),
    last_login_all: Math.max(player.created, ...games.map(({ upload_date }) => upload_date)),
    ...Object.fromEntries(games.map(({ language }) => [courseKey(language), true])),
  }
}

/**
 * Fields are picked one by one, so that private ones in the summary, such as the email, stay out.
 * Titles that aren't a text become an empty list.
 */
const career = ({ username, created }: Player, summary: Summary): ProfileRecord => ({
  ...progressIn(summary),
  username,
  date_created: created,
  beast: summary.curBeast ? JSON.stringify(readBeast(summary.curBeast)) : '',
  titles: typeof summary.titles === 'string' ? summary.titles : '[]',
})

async function placesIn(
  store: Store,
  { username, class: className }: ProfileRecord,
  language: string,
  now: number,
): Promise<Partial<ProfileRecord>> {
  // A profile carries the name as it is shown, while the queries below look for the key.
  const key = keyOf(username)
  const season = monthOf(now)
  const arena = await arenaPlace(store, { language, arena: 'global', season, now }, key)
  const { mmr } = await standingOf(store, key, language, 'global', now)
  const awards = await awardsOf(store, language, [key], now)
  // Without a place in the arena, its five fields are left out altogether, `mmr` too. The class is
  // turned into its key for the rank, but finishes are looked up by the shown username.
  return {
    ...awards(key),
    ...(arena && { rating: arena.rating, wins: arena.wins, losses: arena.losses, mmr, arena_rank: arena.rank }),
    global_rank: await globalRank(store, language, key, now),
    class_rank: className ? await classRank(store, language, keyOf(className), key, now) : undefined,
    clan: await clanNameOf(store, key, language),
    season_finishes: (await bestFinishes(store, language, season)).get(username) ?? '',
  }
}
