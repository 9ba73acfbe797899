import { type AttackKey, attackKeys } from '../../src/rules/contests/league'
import { joinedGrade, noteWin, type Table } from '../contests/entries'
import { contestGrade, grade, listedFields, whoIsListed } from '../contests/requestFields'
import { isRoundOpen, leagueAt } from '../contests/rounds'
import { refuse } from '../context'
import { countForEvents } from '../events/scores'
import { bossesOf } from '../league/bosses'
import { leaguePlace, leagueStandings, leagueTitle, memberRow } from '../league/standings'
import { keyOf } from '../players/players'
import type { Store } from '../store/store'
import { anything, count, course, name, number } from './fields'
import { changes, reads } from './limits'
import { request } from './request'

const fighter = { language: course, grade, beast: name, level: count }

/** The rows of a league. Those who stand far from the best bring their place with them, but for the viewer's own. */
async function readMembers(store: Store, table: Table, player: string) {
  const ofAll = { ...table, grade: table.round.isWeekly ? undefined : table.grade }
  const standings = await leagueStandings(store, ofAll, { player })
  return standings.map((member, place) => ({
    ...memberRow(member, table),
    ...(member.rank !== place + 1 && member.key !== player && { rank: member.rank }),
  }))
}

/** A league with its bosses, its title and its grade. Whoever looks in with another beast is seen with that one. */
export const getLeagueData = request(
  'get-league-data',
  { who: 'anyone', body: { ...fighter, username: name }, limit: changes(), more: ['league'] },
  async ({ body: { language, username, ...own }, player, store, settings, now }) => {
    const round = leagueAt(now, settings)
    const asked = keyOf(username)
    if (player?.key === asked) {
      await store.query(
        'update league_members set beast = $4, level = $5 where player = $1 and language = $2 and round = $3 and (beast, level) <> ($4, $5)',
        [asked, language, round.start, own.beast, own.level],
      )
    }
    const league = (await joinedGrade(store, language, round, asked)) ?? contestGrade(own.grade)
    const members = await readMembers(store, { language, round, grade: league, now }, asked)
    await noteWin(store, { language, player: asked, now, current: round, roundAt: time => leagueAt(time, settings) }, leaguePlace)
    return [members, bossesOf(round, now), leagueTitle(league), league]
  },
)

/** The new member comes apart from the others. Who has joined before is told the same again. */
export const joinLeague = request(
  'join-league',
  {
    who: 'player',
    body: fighter,
    // The game sends everybody along whom it has seen there.
    limit: changes(1200, 400),
    strangers: 403,
    more: ['className', 'date_joined', 'league', 'leagueData', 'bossData', ...attackKeys],
  },
  async ({ body, player, store, settings, now }) => {
    const round = leagueAt(now, settings)
    if (!isRoundOpen(round, now)) refuse(409)
    const { language, beast, level } = body
    await store.query(
      `insert into league_members (player, language, round, grade, reached, beast, level, joined) values ($1, $2, $3, $4, $5, $6, $7, $5)
     on conflict do nothing`,
      [player.key, language, round.start, contestGrade(body.grade), now, beast, level],
    )
    const league = await joinedGrade(store, language, round, player.key)
    const members = await readMembers(store, { language, round, grade: league, now }, player.key)
    const isOwn = ({ id }: { id?: unknown }) => id === player.key
    return [members.filter(member => !isOwn(member)), bossesOf(round, now), members.find(isOwn)]
  },
)

const percent = {
  anyOf: [
    { type: 'number', minimum: 0, maximum: 100 },
    { type: 'string', pattern: '^(100(\\.0)?|\\d{1,2}(\\.\\d)?)$' },
  ],
} as const

/** So many tenths of a percent are worth a point of an event: two for a boss that was beaten. */
const POINT = 500
const pointsOf = (score: number) => Math.floor(score / POINT)

/**
 * Takes the score of an attack. The game sends its member row as a list, with the first field at the end, the course twice, and the
 * total. The time of joining tells the round that the score is for.
 */
export const updateLeagueAttack = request(
  'update-league-attack',
  {
    who: 'player',
    body: {
      username: name,
      beast: anything,
      level: anything,
      ...(Object.fromEntries(attackKeys.map(attack => [attack, percent])) as Record<AttackKey, typeof percent>),
      league: anything,
      class: anything,
      date_joined: number,
      grade: anything,
      total: anything,
      id: anything,
      course: anything,
      language: course,
    },
    limit: changes(),
    isList: true,
    strangers: 403,
  },
  async ({ body, player, store, settings, now }) => {
    if (keyOf(body.username) !== player.key) refuse(403)
    const round = leagueAt(now, settings)
    const own = [player.key, body.language, round.start]
    const posted = attackKeys.map(attack => Math.round(10 * Number(body[attack])))
    return store.tx(async inner => {
      const [stands] = await inner.query<{ scores: number[]; score: number; joined: number }>(
        'select scores, score, joined from league_members where player = $1 and language = $2 and round = $3 for update',
        own,
      )
      if (!stands || stands.joined !== body.date_joined) return refuse(409)
      // An attack that has scored stands. The row may be older than the last scores, but it can't change them.
      const scores = stands.scores.map((score, boss) => score || posted[boss]!)
      if (scores.some((score, boss) => posted[boss] && posted[boss] !== score)) refuse(409)
      const score = scores.reduce((sum, each) => sum + each, 0)
      if (score === stands.score) return true
      if (now >= round.final) refuse(409)
      await inner.query(
        'update league_members set scores = $4, score = $5, reached = $6 where player = $1 and language = $2 and round = $3',
        [...own, scores, score, now],
      )
      const deed = { player: player.key, language: body.language, type: round.contest, amount: pointsOf(score) - pointsOf(stands.score) }
      // A late score belongs to the week of its round.
      await countForEvents(inner, deed, Math.min(now, round.closes - 1))
      return true
    })
  },
)

/** Who fights in the running leagues: a class, or the graduates. */
export const getSpecificLeagueUsers = request(
  'get-specific-league-users',
  { who: 'anyone', body: listedFields, limit: reads },
  async ({ body, store, settings, now }) => {
    const listed = whoIsListed(body)
    if (!listed) return []
    const table = { language: body.language, round: leagueAt(now, settings), now, ...listed }
    const standings = await leagueStandings(store, table)
    return standings.map(member => ({ ...memberRow(member, table), total: member.score / 10 }))
  },
)
