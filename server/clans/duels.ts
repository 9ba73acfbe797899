import type { ClanWarKey, MatchRecord } from '../../src/rules/battles/battleRecords'
import { parseJson } from '../../src/rules/json'
import { refuse } from '../context'
import { keyOf } from '../players/players'
import type { Settings } from '../settings'
import { simulateBattles, simulateDuel } from '../simulated/clans'
import type { Store } from '../store/store'
import { textOf } from '../values'
import { clanOf, tellClan } from './clans'
import { ATTACKS, cycleAt, phaseOf } from './cycle'
import { type Duel, findWar, pairingOf, places, simulatedPair, type War } from './wars'

type BattleRow = { attacker: string; winner: string | null; war_key: string }

/** Where all pairings of a war stand. They follow from their battles, so no counter can go wrong. */
export async function duelsOf(store: Store, war: War, now: number): Promise<Duel[]> {
  if (war.outcome) return war.outcome
  const rows = war.isStored ? await readBattles(store, war) : []
  return places.map(place => {
    const { a, b } = simulatedPair(war, place)
    if (a && b) return simulateDuel(simulateBattles(war.cycle, war.id, place, a, b), war.cycle, now)
    return countDuel(
      rows.filter(({ war_key }) => war_key === `pos${place + 1}_`),
      war,
      place,
      now,
    )
  })
}

/** Attacks count as soon as they have been submitted. */
const readBattles = (store: Store, { language, id }: War) =>
  store.query<BattleRow>(
    `select attacker, record ->> 'winner' as winner, record ->> 'war_key' as war_key from arena_battles
     where language = $1 and clan_war and record ->> 'war_id' = $2 and status <> 'pending'
     order by (record ->> 'updated')::float8, created`,
    [language, id],
  )

/** The first side with two wins has won the pairing: then no attack is left, and no later win counts. */
function countDuel(battles: BattleRow[], war: War, place: number, now: number): Duel {
  const { a, b } = pairingOf(war, place)
  // An opponent who has left the game leaves the win.
  if (!a.key || !b.key) return { a_wins: a.key ? ATTACKS : 0, b_wins: b.key ? ATTACKS : 0, a_attacks: 0, b_attacks: 0 }
  const wins = { a: 0, b: 0 }
  for (const { winner } of battles) {
    if (winner && Math.max(wins.a, wins.b) < ATTACKS) wins[keyOf(winner) === a.key ? 'a' : 'b']++
  }
  const isOver = now >= war.cycle.defend || Math.max(wins.a, wins.b) === ATTACKS
  const left = (side: { key: string }) =>
    isOver ? 0 : Math.max(0, ATTACKS - battles.filter(({ attacker }) => attacker === side.key).length)
  return { a_wins: wins.a, b_wins: wins.b, a_attacks: left(a), b_attacks: left(b) }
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

/** At a side's second win the pairing is decided, and nobody has to answer what is still open. Who is fighting already may finish. */
export async function endPairing(store: Store, language: string, { war_id, war_key, winner }: MatchRecord): Promise<void> {
  const ofPairing = "language = $1 and clan_war and record ->> 'war_id' = $2 and record ->> 'war_key' = $3"
  const values = [language, String(war_id), war_key]
  const won = await store.query(`select id from arena_battles where ${ofPairing} and record ->> 'winner' = $4`, [...values, winner])
  if (won.length < ATTACKS) return
  await store.query(
    `update arena_battles set status = 'rejected', due = null where ${ofPairing} and status in ('pending', 'attacked')`,
    values,
  )
}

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
