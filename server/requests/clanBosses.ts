/*
 * Tells how clans and their members do against the weekly bosses, and takes in the players'
 * results. The requests turn the timestamp that the game sends into a week first; one that names
 * no week yields an empty list, or changes nothing when a result is told. A result is stored per
 * week, clan, player and category, and the player's total is then worked out anew from these rows.
 */
import { type BossesMemberRow, bossCategories } from '../../src/rules/contests/clanRecords'
import { withBeasts } from '../arena/standings'
import { week, weekOf } from '../calendar/periods'
import { bossClans, bossMembers, weekNamed, weekRecord } from '../clans/bosses'
import { findClan } from '../clans/clans'
import { refuse } from '../context'
import { keyOf, lockPlayer } from '../players/players'
import { keepAWhile } from '../store/cache'
import type { Store } from '../store/store'
import { course, name, number, optional } from './fields'
import { changes, reads } from './limits'
import { request } from './request'

const numberOrText = { anyOf: [number, name] } as const

/**
 * An unknown clan or week gives an empty list. The beasts are looked up apart and joined to the
 * rows by player key, which is then taken out of the answer.
 */
async function membersOf(store: Store, language: string, clanName: string, timestamp: unknown, now: number) {
  const clan = await findClan(store, language, clanName)
  const period = weekNamed(timestamp, now)
  if (!clan || !period) return []
  const rows = await bossMembers(store, language, clan, period, now)
  const seen = await withBeasts(store, rows, language, now)
  const beasts = new Map(seen.map(({ key, beast }) => [key, beast]))
  return rows.map(({ key, ...row }): BossesMemberRow => ({ ...row, beast: beasts.get(key) }))
}

export const getBossesPhaseAndMembers = request(
  'get-bosses-phase-and-members',
  { who: 'player', body: { language: course, clan: optional({ ...name, nullable: true }) }, limit: reads },
  async ({ body: { language, clan }, store, now }) => {
    const running = weekOf(now)
    return {
      currentWeek: weekRecord(running, now),
      lastWeek: weekRecord(week(running.id - 1), now),
      members: clan ? await membersOf(store, language, clan, running.start, now) : [],
    }
  },
)

export const getBossesClans = request(
  'get-bosses-clans',
  { who: 'player', body: { language: course, timestamp_key: numberOrText }, limit: reads },
  async ({ body: { language, timestamp_key }, store, now }) => {
    const period = weekNamed(timestamp_key, now)
    if (!period) return []
    // The list is kept under language and week, so both must stay in the name or one language
    // would be shown the clans of another.
    const clans = await keepAWhile(store, `bosses ${language} ${period.id}`, now, () => bossClans(store, language, period, now))
    return clans.map(({ key: _, ...row }) => row)
  },
)

export const getBossesMembers = request(
  'get-bosses-members',
  { who: 'player', body: { language: course, timestamp_key: numberOrText, clan: name }, limit: reads },
  async ({ body: { language, timestamp_key, clan }, store, now }) => membersOf(store, language, clan, timestamp_key, now),
)

/** The game tells a result again and again: the highest one stays. */
export const updateBossResult = request(
  'update-boss-result',
  {
    who: 'player',
    body: { language: course, clan: name, result: numberOrText, attack_key: { enum: bossCategories }, timestamp_key: numberOrText },
    limit: changes(),
  },
  async ({ body: { language, clan, result, attack_key, timestamp_key }, player, store, now }) => {
    if (player.clan_key !== keyOf(clan)) refuse(403)
    const period = weekNamed(timestamp_key, now)
    const percent = Number(result)
    // A category counts from the phase that equals its index: in phase 1 the categories at 0 and 1
    // are taken and the one at 2 is passed over. The answer is `true` all the same.
    if (Number.isNaN(percent)) refuse(400)
    // A week that is long over changes nothing more.
    if (!period || weekRecord(period, now).phase < bossCategories.indexOf(attack_key)) return true
    return store.tx(async inner => {
      // Two results of one player must not run side by side: each would sum the rows without
      // seeing the other's, and the total could end too low.
      await lockPlayer(inner, player.key)
      // Values are held between 0 and 100, so 130 is stored as 100. If 60 is stored and 45
      // arrives, 60 stays.
      await inner.query(
        `insert into clan_boss_results values ($1, $2, $3, $4, $5, $6) on conflict (language, week, clan, player, category)
         do update set result = greatest(clan_boss_results.result, excluded.result)`,
        [language, period.id, keyOf(clan), player.key, attack_key, Math.min(100, Math.max(0, percent))],
      )
      // The total is summed over all weeks, clans and categories of the player in this language
      // rather than added to, so a result told twice doesn't count twice.
      await inner.query(
        `insert into counts select player, language, 'bosses_total', sum(result) from clan_boss_results
         where player = $1 and language = $2 group by player, language
         on conflict (player, language, key) do update set count = excluded.count`,
        [player.key, language],
      )
      return true
    })
  },
)
