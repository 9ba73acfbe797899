import type { ClanWarKey, MatchRecord } from '../../src/rules/battles/battleRecords'
import { parseJson } from '../../src/rules/json'
import { countDuel, type Duel, endDuel, readBattles } from '../contests/duels'
import { refuse } from '../context'
import { keyOf } from '../players/players'
import type { Settings } from '../settings'
import { simulateBattles, simulateDuel } from '../simulated/clans'
import type { Store } from '../store/store'
import { textOf } from '../values'
import { clanOf, tellClan } from './clans'
import { cycleAt, phaseOf } from './cycle'
import { findWar, pairingOf, places, simulatedPair, type War } from './wars'

/** Where all pairings of a war stand. */
export async function duelsOf(store: Store, war: War, now: number): Promise<Duel[]> {
  if (war.outcome) return war.outcome
  const ofWar = { which: "language = $1 and clan_war and record ->> 'war_id' = $2", duel: "record ->> 'war_key'" }
  const rows = war.isStored ? await readBattles(store, ofWar, [war.language, war.id]) : []
  return places.map(place => {
    const { a, b } = simulatedPair(war, place)
    if (a && b) return simulateDuel(simulateBattles(war.cycle, war.id, place, a, b), war.cycle, now)
    const pair = pairingOf(war, place)
    const battles = rows.filter(({ duel }) => duel === `pos${place + 1}_`)
    return countDuel({ a: pair.a.key, b: pair.b.key }, battles, now >= war.cycle.defend)
  })
}

/** An attack of a clan war needs a pairing in the attack phase, with attacks left. Gives the end of the war, until when it can be defended. */
export async function demandPairing(
  { store, settings }: { store: Store; settings: Settings },
  attack: { language: string; clanWar: string; attacker: string; defender: string },
  now: number,
): Promise<number> {
  const { war_id, key } = (parseJson(attack.clanWar) ?? {}) as Partial<ClanWarKey>
  const [, number, side] = /^pos(\d+)_([ab])_$/.exec(textOf(key)) ?? refuse(400)
  const place = Number(number) - 1
  const war = (await findWar(store, attack.language, textOf(war_id), settings)) ?? refuse(404)
  if (!war.isStored || !places.includes(place)) refuse(404)
  const pair = pairingOf(war, place)
  const [own, other] = side === 'a' ? [pair.a, pair.b] : [pair.b, pair.a]
  if (own.key !== attack.attacker || other.key !== keyOf(attack.defender)) refuse(403)
  const isRunning = war.cycle.id === cycleAt(now, settings).id && phaseOf(war.cycle, now).number === 1
  const duel = (await duelsOf(store, war, now))[place]!
  if (!isRunning || duel[side === 'a' ? 'a_attacks' : 'b_attacks'] === 0) refuse(409)
  return war.cycle.end
}

/** The pairing of a battle that has been won may be decided. */
export const endPairing = (store: Store, language: string, { war_id, war_key, winner }: MatchRecord): Promise<void> =>
  endDuel(
    store,
    "language = $1 and clan_war and record ->> 'war_id' = $2 and record ->> 'war_key' = $3",
    [language, String(war_id), war_key],
    winner ?? '',
  )

type Side = 'attacker' | 'defender'
type Ended = { winner: Side; loser: Side; record: MatchRecord }

/** Both clans hear how a battle of their war has ended. */
export async function tellClans(
  store: Store,
  battle: { language: string; attacker: string; defender: string },
  { winner, loser, record }: Ended,
  now: number,
): Promise<void> {
  const { language } = battle
  const names = { attacker: record.a_username, defender: record.d_username }
  const percents = { attacker: record.a_percent, defender: record.d_percent }
  const score = percents.attacker === undefined ? 'without a fight' : `${percentIn(percents[winner])} to ${percentIn(percents[loser])}`
  for (const side of [winner, loser]) {
    const clan = await clanOf(store, battle[side], language)
    if (clan) await tellClan(store, language, clan, `${names[winner]} defeated ${names[loser]} ${score} in the clan war`, now)
  }
}
const percentIn = (percent = 0) => `${Math.round(percent)}%`
