/*
 * Runs the clan wars as the game sees them: line-ups before the attacks, the running war, wars
 * gone by, season tables and the purses for won pairings. The time is turned into a cycle, which
 * decides whether a line-up may still change and whether wars are running yet. Wars are found by
 * language and clan key or by their id, and other modules turn them into records. Most answers are
 * lists, which are empty when there is no war to show.
 */
import type { ClanWarRecord, ClanWarSeason } from '../../src/rules/contests/clanRecords'
import { type Clan, findClan, runsClan } from '../clans/clans'
import { cycleAt, phaseOf, WAR_SIZE } from '../clans/cycle'
import { duelsOf, payPurse } from '../clans/duels'
import { listClans } from '../clans/lists'
import { clanRecord, runningSeason, tellAll, tellPast, tellScore } from '../clans/records'
import { firstSeason, type PastWar, pastSeasons } from '../clans/seasons'
import { bringWarAttacks, currentWar } from '../clans/turning'
import { findWar, pairingOf, type War, warsBetween } from '../clans/wars'
import { type Context, refuse } from '../context'
import { keyOf } from '../players/players'
import { isWaiting } from '../players/remoteActions'
import { keepAWhile } from '../store/cache'
import { toJson } from '../store/store'
import { course, name, optional } from './fields'
import { changes, reads } from './limits'
import { request } from './request'

const ofClan = { language: course, clan: name }
type Place = Pick<Context, 'store' | 'settings'>

/** The order in which the clan fights the next war. It may be changed until the attacks begin. */
export const submitLineup = request(
  'submit-lineup',
  {
    who: 'player',
    body: {
      ...ofClan,
      lineup: {
        type: 'array',
        minItems: WAR_SIZE,
        maxItems: WAR_SIZE,
        items: { type: 'object', properties: { username: name }, required: ['username'] },
      },
    },
    limit: changes(1200, 200),
  },
  async ({ body: { language, clan, lineup }, player, store, settings, now }) => {
    const cycle = cycleAt(now, settings)
    // Line-ups are taken in phase 0 alone; later ones get a 409 before the clan is even looked up.
    if (phaseOf(cycle, now).number !== 0) refuse(409)
    const found: Clan = (await findClan(store, language, clan)) ?? refuse(404)
    if (!runsClan(found, player.key)) refuse(403)
    const keys = lineup.map(({ username }) => keyOf(username))
    const isReady = (key: string) => found.members.some(member => member.key === key && member.ready)
    // The body already fixes the number of entries, so a smaller set means that somebody is named
    // twice, perhaps in two spellings of one key. Everybody must also be a member who is ready.
    if (new Set(keys).size !== WAR_SIZE || !keys.every(isReady)) refuse(409)
    // The cycle is stored beside the line-up, so it can be told for which war the order was given.
    await store.query('update clans set lineup = $3, lineup_cycle = $4 where language = $1 and key = $2', [
      language,
      found.key,
      toJson(keys),
      cycle.id,
    ])
    return true
  },
)

/** Where a war stands by now, with what simulated players have done in it. */
async function tellNow(place: Place, war: War, now: number) {
  // The attacks have to be brought in first, or the record would be told without them.
  await bringWarAttacks(place.store, war, now)
  return tellAll(place, war, now)
}

export const getCurrentClanWar = request(
  'get-current-clan-war',
  { who: 'player', body: ofClan, limit: reads },
  async ({ body: { language, clan }, store, settings, now }) => {
    const place = { store, settings }
    const war = await currentWar(place, language, keyOf(clan), now)
    return war ? [await tellNow(place, war, now)] : []
  },
)

/** The clan's wars that are over, the last one first. */
async function pastWars(place: Place, language: string, name: string, now: number): Promise<PastWar[]> {
  const key = keyOf(name)
  const clan = await findClan(place.store, language, key)
  const seasons = [...(await pastSeasons(place, language, now)), await runningSeason(place, language, now)]
  // A war that ended before the clan was created belongs to an earlier clan with the same key and
  // is left out. If the clan no longer exists, 0 stands in for its creation and its wars are all
  // kept.
  const isOwn = ({ a, b, war }: PastWar) => [a.key, b.key].includes(key) && war.cycle.end > (clan?.created ?? 0)
  // Seasons and wars run from the oldest on, with the running season at the end, so turning the
  // whole list round puts the latest war first. `getLastClanWar` relies on this and takes the
  // first entry.
  return seasons.flatMap(({ wars }) => wars.filter(isOwn)).reverse()
}

export const getLastClanWar = request(
  'get-last-clan-war',
  { who: 'player', body: ofClan, limit: reads },
  async ({ body: { language, clan }, store, settings, now }) => {
    const [last] = await pastWars({ store, settings }, language, clan, now)
    return last ? [await tellAll({ store, settings }, last.war, now)] : []
  },
)

export const getAllClanWars = request(
  'get-all-clan-wars',
  { who: 'player', body: ofClan, limit: reads },
  async ({ body: { language, clan }, store, settings, now }) => {
    const place = { store, settings }
    const past = (await pastWars(place, language, clan, now)).map(war => tellPast(war, now))
    const running = (await runningWars(place, language, now)).find(({ sides }) => [sides.a.key, sides.b.key].includes(keyOf(clan)))
    // The running war goes before the past ones, which keeps the list in order from new to old.
    return running ? [await tellScore(place, running, now), ...past] : past
  },
)

export const getSpecificClanWar = request(
  'get-specific-clan-war',
  { who: 'player', body: { language: course, war_id: name }, limit: reads },
  async ({ body: { language, war_id }, store, settings, now }) => {
    const war = await findWar(store, language, war_id, settings)
    return war ? [await tellNow({ store, settings }, war, now)] : []
  },
)

async function runningWars({ store, settings }: Place, language: string, now: number): Promise<War[]> {
  const cycle = cycleAt(now, settings)
  // Before the attacks begin no war counts as running. After that the same cycle is both the first
  // and the last one asked for.
  return now < cycle.attack ? [] : warsBetween(store, language, cycle.id, cycle.id, settings)
}

export const getCurrentWars = request(
  'get-current-wars',
  { who: 'player', body: { language: course, clan: optional({ ...name, nullable: true }) }, limit: reads, more: ['phase'] },
  async ({ body: { language }, store, settings, now }) => {
    const place = { store, settings }
    // The kept list holds all wars of the language, so the clan in the body has no influence on
    // it. If it ever should, the clan would have to be part of the name.
    return keepAWhile(store, `wars ${language}`, now, async () => {
      const wars: ClanWarRecord[] = []
      for (const war of await runningWars(place, language, now)) wars.push(await tellScore(place, war, now))
      return wars
    })
  },
)

/** Pays a purse once, to the winner of the pairing. As a `gift` of this name it waits until the game has taken it. */
export const setWarRewardCollected = request(
  'set-war-reward-collected',
  {
    who: 'player',
    body: { language: course, war_id: name, position: { type: 'string', pattern: `^pos[1-${WAR_SIZE}]_$` }, gift: optional(name) },
    limit: changes(),
  },
  async ({ body: { language, war_id, position, gift }, player, store, settings, now }) => {
    const war = (await findWar(store, language, war_id, settings)) ?? refuse(404)
    // `pos3_` is cut to `3` and becomes place 2. The pattern in the body lets through a single
    // digit from 1 to `WAR_SIZE`, so the place lies within the pairings as long as `WAR_SIZE`
    // itself has one digit.
    const place = Number(position.slice(3, -1)) - 1
    const pair = pairingOf(war, place)
    const duel = (await duelsOf(store, war, now))[place]!
    const side = pair.a.key === player.key ? 'a' : pair.b.key === player.key ? 'b' : refuse(403)
    // A purse needs at least two wins in the duel, and whoever is on neither side has already been
    // refused.
    if (duel[`${side}_wins`] < 2) refuse(403)
    return store.tx(async inner => {
      const isPaid = await payPurse(inner, { language, war: war.id, place, player: player.key }, now, gift)
      // A repeated request pays nothing more, but still answers 1 while the gift is waiting, so a
      // game that missed the first answer learns that its purse is there. Without a gift name the
      // repeat gets 0.
      return { changedRows: isPaid || (gift && (await isWaiting(inner, player.key, language, gift))) ? 1 : 0 }
    })
  },
)

/** The seasons that are over, the first one first. */
export const getClanWarSeasons = request(
  'get-clan-war-seasons',
  { who: 'player', body: { language: course }, limit: reads },
  async ({ body: { language }, store, settings, now }) => {
    const place = { store, settings }
    return keepAWhile(store, `clan seasons ${language}`, now, async () => {
      const clans = new Map((await listClans(store, language)).map(clan => [clan.key, clan]))
      const first = firstSeason(settings)
      return (await pastSeasons(place, language, now)).map((season): ClanWarSeason => {
        // The higher rating comes first and wins decide between equals: at 1200 each, a clan with
        // 5 wins stands before one with 3.
        const standings = [...season.clans.values()].sort((one, other) => other.rating - one.rating || other.wins - one.wins)
        const results = standings.map(standing => {
          const clan = clans.get(standing.key)
          const { name, wins, losses, ties, rating } = standing
          // The season's own figures come after the spread and so replace any of the same name in
          // the clan's record. A clan that is gone still appears, with these figures but no
          // `created`.
          return { ...(clan && clanRecord(clan, standing)), name, wins, losses, ties, rating, created: clan?.created }
        })
        const end = season.wars.at(-1)?.war.cycle.end ?? now
        // Seasons are numbered from 1: if the first id is 10, id 12 is season 3. The timestamp
        // lies just before the end of the last war's cycle, or just before now if the season had
        // no wars.
        return { season: season.id - first + 1, timestamp: end - 1, total: standings.length, results: JSON.stringify(results) }
      })
    })
  },
)
