/*
 * Serves the game's requests about arena battles: who has attacked, who leads, who has joined and
 * how past seasons ended, together with the battles of clan wars and tournaments. The handlers
 * check the body, work out which arena is meant and leave the counting to the modules behind them.
 * Fetching the defenses also writes: it stores the player's snapshot and brings in attacks before
 * it reads what is open. Battles that outsiders can ask for lose their messages on the way out.
 */
import type { MatchRecord } from '../../src/rules/battles/battleRecords'
import type { BeastRecord } from '../../src/rules/beasts/beastRecords'
import type { PlayerSnapshot } from '../../src/state/playerSnapshot'
import { battlesOf, listBattles, openDefenses, tellResults } from '../arena/battleLists'
import { bringAttacks } from '../arena/company'
import { leaderRows } from '../arena/leaders'
import { type Arena, joinArena as join, seasonOf } from '../arena/ratings'
import { bestFinishes, finishedSeasons } from '../arena/seasons'
import { arenaRow, arenaStandings, withBeasts } from '../arena/standings'
import { monthOf } from '../calendar/periods'
import { seasonNumber } from '../calendar/season'
import { simulatedRecords } from '../clans/simulatedBattles'
import { bringOwnWarAttacks } from '../clans/turning'
import { findWar, places } from '../clans/wars'
import { readBeast } from '../players/beasts'
import { keyOf, type Player } from '../players/players'
import { toJson } from '../store/store'
import { simulatedMatch } from '../tournaments/matches'
import { bringOwnMatchAttacks } from '../tournaments/turning'
import { numberOf, textOf } from '../values'
import { raceSchedule } from '../verbathlon/schedule'
import { anything, claimed, course, flag, name, number, optional } from './fields'
import { changes, reads } from './limits'
import { request } from './request'

/** What waits to be defended, the player's places and the next races. The game sends the player along as others will meet them. */
export const getArenaDefenses = request(
  'get-arena-defenses',
  {
    who: 'player',
    body: { language: course, evenArena: flag, dataToUpdate: claimed<Partial<PlayerSnapshot>>({ type: 'object' }) },
    limit: changes(1200, 100),
    more: ['currentDate', 'v2', 'isInClass', 'v3', 'version'],
  },
  async ({ body: { language, evenArena, dataToUpdate }, player, store, settings, now }) => {
    // Of all that the game claims about the player, just the beast and the experience are taken
    // on. Anything else in `dataToUpdate` is dropped here.
    const beast = readBeast(dataToUpdate.curBeast)
    const xp = numberOf(dataToUpdate.xp) || 0
    // One row stands for each player and language. On a second visit just the login time and the
    // snapshot are replaced, so other columns of the row keep their values.
    await store.query(
      `insert into arena_players (player, language, last_login, snapshot) values ($1, $2, $3, $4)
       on conflict (player, language) do update set last_login = excluded.last_login, snapshot = excluded.snapshot`,
      [player.key, language, now, toJson({ curBeast: beast, xp })],
    )
    // The three calls that bring attacks must finish before `openDefenses` reads, or what they add
    // would be missing from this answer. A beast without an image brings no arena attacks, but the
    // war and match attacks still come.
    if (beast?.img) await bringAttacks(store, { player, language, beast: beast as BeastRecord, xp }, settings.tutorialArenaOpponent, now)
    if (player.clan_key) await bringOwnWarAttacks({ store, settings }, language, player.clan_key, now)
    await bringOwnMatchAttacks({ store, settings }, language, player.key, now)
    const { defenses, evenDefenses } = await openDefenses(store, player.key, language, now)
    const leaders = await leaderRows(store, player, language, now)
    const schedule = raceSchedule(now, settings)
    // The game reads this list by position: the even defenses come second and push leaders and
    // schedule one place back, so the order must not change.
    return evenArena ? [defenses, evenDefenses, leaders, schedule] : [defenses, leaders, schedule]
  },
)

const tableFields = {
  language: course,
  username: optional(name),
  evenArena: optional(flag),
  isClass: optional(flag),
  className: optional(anything),
}
/**
 * The even arena goes first: if both flags are set, the answer is 'even'. With neither it is
 * 'global'.
 */
const arenaOf = ({ evenArena, isClass }: { evenArena?: boolean; isClass?: boolean }): Arena =>
  evenArena ? 'even' : isClass ? 'class' : 'global'

/** Only reads: nobody has shown a token. */
export const getArenaRankings = request(
  'get-arena-rankings',
  { who: 'anyone', body: tableFields, limit: reads },
  async ({ body, store, now }) => {
    const { language, username, className } = body
    const arena = arenaOf(body)
    const season = seasonOf(arena, now)
    const classKey = keyOf(className)
    // The class key becomes part of the table in the class arena alone; elsewhere the spread of
    // `false` adds nothing.
    const table = { language, arena, season, now, ...(arena === 'class' && { classKey }) }
    const standings = await arenaStandings(store, table, { classKey, player: keyOf(username ?? '') })
    const finishes = await bestFinishes(store, language, monthOf(now))
    // The number of the season follows the calendar month in each arena, while its end comes from
    // the arena's own season.
    const dates = { season: seasonNumber(monthOf(now)), season_ends: season.end }
    const seen = await withBeasts(store, standings, language, now)
    // The rows are the second entry of the answer, after a `null`. A player without an earlier
    // finish gets `undefined` as `season_finishes`.
    return [null, seen.map(standing => arenaRow(standing, arena, { ...dates, season_finishes: finishes.get(standing.username) }))]
  },
)

export const joinArena = request(
  'join-arena',
  { who: 'player', body: tableFields, limit: changes() },
  async ({ body, player, store, now }) => {
    await join(store, player.key, body.language, arenaOf(body), now)
    return true
  },
)

/**
 * Here the name is required, since the list is looked up by it; the later key replaces the
 * optional one from `tableFields`.
 */
const listFields = { ...tableFields, username: name }

/** What two players have said to each other is for them alone. */
function withOwnWords(match: MatchRecord, player?: Player): MatchRecord {
  // Names are compared by their keys, so a different spelling of the same key still counts as the
  // player's own. Without a player nothing is own, and both messages are blanked in a copy.
  const isOwn = player && [match.a_username, match.d_username].some(name => keyOf(name) === player.key)
  return isOwn ? match : { ...match, a_message: '', d_message: '' }
}

/** The game shows who asks, though nobody has to. */
export const getMatchList = request('get-match-list', { who: 'anyone', body: listFields, limit: reads }, async ({ body, player, store }) =>
  (await listBattles(store, keyOf(body.username), body.language, arenaOf(body))).map(match => withOwnWords(match, player)),
)

/** Each result is told once, so nobody else may ask for it. */
export const getUnseenAttacks = request(
  'get-unseen-attacks',
  { who: 'player', body: tableFields, limit: changes() },
  async ({ body, player, store }) => tellResults(store, player.key, body.language, arenaOf(body)),
)

export const getWarAttacksDefenses = request(
  'get-war-attacks-defenses',
  { who: 'player', body: { language: course, war_id: { anyOf: [name, number] }, war_key: name }, limit: reads },
  async ({ body: { language, war_id, war_key }, player, store, settings, now }) => {
    const battles = await battlesOf(store, language, { war_id, war_key })
    // Stored battles win over simulated ones: as soon as a single one is found, nothing is
    // simulated for this pairing.
    if (battles.length > 0) return battles.map(match => withOwnWords(match, player))
    const war = await findWar(store, language, textOf(war_id), settings)
    // Places count from 0 but their keys from 1, so `pos3_` gives place 2. A key that fits no
    // place gives `undefined`, which must be told apart from place 0; a plain truth test would
    // lose the first pairing.
    const place = places.find(place => war_key === `pos${place + 1}_`)
    return war && place !== undefined ? simulatedRecords(war, place, now).map(match => withOwnWords(match, player)) : []
  },
)

export const getTournamentAttacksDefenses = request(
  'get-tournament-attacks-defenses',
  { who: 'player', body: { language: course, tournament_key: name }, limit: reads },
  async ({ body: { language, tournament_key }, player, store, settings, now }) => {
    const battles = await battlesOf(store, language, { tournament_key })
    // The match is simulated just when no battle is stored under this key.
    const shown = battles.length > 0 ? battles : await simulatedMatch({ store, settings }, language, tournament_key, now)
    return shown.map(match => withOwnWords(match, player))
  },
)

/** Whom the player has attacked lately: the game looks for somebody new. */
export const getAttacks = request('get-attacks', { who: 'anyone', body: listFields, limit: reads }, async ({ body, store }) =>
  (await listBattles(store, keyOf(body.username), body.language, arenaOf(body)))
    .filter(({ a_username }) => keyOf(a_username) === keyOf(body.username))
    .map(match => ({ ...match, a_message: '', d_message: '' })),
)

/** The seasons that are over, the last one first. */
export const getArenaHallOfFame = request(
  'get-arena-hall-of-fame',
  { who: 'account', body: { language: course }, limit: reads },
  async ({ body, store, now }) =>
    (await finishedSeasons(store, body.language, monthOf(now))).map(({ topTen, ...season }) => ({
      ...season,
      top_ten: JSON.stringify(topTen),
    })),
)
