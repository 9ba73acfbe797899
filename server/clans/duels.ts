import type { ClanWarKey, MatchRecord } from '../../src/rules/battles/battleRecords'
import { parseJson } from '../../src/rules/json'
import { countDuel, type Duel, endDuel, readBattles, WINS } from '../contests/duels'
import { refuse } from '../context'
import { keyOf } from '../players/players'
import { sendActions } from '../players/remoteActions'
import type { Settings } from '../settings'
import { simulateBattles, simulateDuel } from '../simulated/clans'
import { type Store, toJson } from '../store/store'
import { textOf } from '../values'
import { clanOf, tellClan } from './clans'
import { cycleAt, PURSE, phaseOf } from './cycle'
import { findWar, pairingOf, places, type Side, simulatedPair, type War } from './wars'

/** Where all pairings of a war stand. */
export async function duelsOf(store: Store, war: War, now: number): Promise<Duel[]> {
  if (war.outcome) return war.outcome
  const battles = war.isStored ? await battlesOf(store, war) : []
  return places.map(place => {
    const { a, b } = simulatedPair(war, place)
    if (a && b) return simulateDuel(simulateBattles(war.cycle, war.id, place, a, b), war.cycle, now)
    return countPairing(war, place, battles, now >= war.cycle.defend)
  })
}

const battlesOf = (store: Store, { language, id }: Pick<War, 'language' | 'id'>) =>
  readBattles(store, { which: "language = $1 and clan_war and record ->> 'war_id' = $2", duel: "record ->> 'war_key'" }, [language, id])

function countPairing(war: Pick<War, 'sides'>, place: number, battles: Awaited<ReturnType<typeof battlesOf>>, isClosed: boolean): Duel {
  const { a, b } = pairingOf(war, place)
  const own = battles.filter(({ duel }) => duel === `pos${place + 1}_`)
  return a.decided ?? b.decided ?? countDuel({ a: a.key, b: b.key }, own, isClosed)
}

/**
 * Whoever leaves the game leaves an empty place in the clan's wars: no fight and no purse there waits for the next player of that name.
 * A pairing that is decided stays so, for both clans.
 */
export async function leaveWars(store: Store, player: string): Promise<void> {
  const wars = await store.query<Pick<War, 'language' | 'id' | 'sides' | 'outcome'>>(
    `select language, id, sides, outcome from clan_wars where ${foughtBy('$1')} for update`,
    [player],
  )
  for (const war of wars) {
    const { language, id, sides, outcome } = war
    const battles = outcome ? [] : await battlesOf(store, war)
    const without = (side: Side): Side => ({
      ...side,
      fighters: side.fighters.map((fighter, place) => {
        if (fighter.key !== player) return fighter
        const duel = countPairing(war, place, battles, true)
        return { key: '', username: '', ...(isWon(duel) && { decided: duel }) }
      }),
    })
    const left = toJson({ a: without(sides.a), b: without(sides.b) })
    await store.query('update clan_wars set sides = $3 where language = $1 and id = $2', [language, id, left])
  }
}
const isWon = ({ a_wins, b_wins }: Duel): boolean => Math.max(a_wins, b_wins) >= WINS

// ---------------------------------------------------------------- purses

type Purse = { language: string; war: string; place: number; player: string }

/** Pays the winner of a pairing once. As a gift of this name it waits until the game has taken it. Says whether it was still there. */
export async function payPurse(store: Store, { language, war, place, player }: Purse, now: number, gift?: string): Promise<boolean> {
  const paid = await store.query('insert into clan_purses values ($1, $2, $3) on conflict do nothing returning position', [
    ...[language, war, place + 1],
  ])
  if (paid.length === 0) return false
  const comment = 'You have won a duel in a clan war.'
  const purse = { action: 'add', type: 'coins', amount: PURSE, counts: 'pursesCollected', comment } as const
  if (gift) await sendActions(store, player, language, [purse], now, gift)
  return true
}

/** Only members see the wars of a clan: whoever has left it is brought what he has won there. */
export async function bringPurses(store: Store, language: string, player: string, now: number): Promise<void> {
  const wars = await store.query<Pick<War, 'id' | 'sides'> & { outcome: Duel[] }>(
    `select id, sides, outcome from clan_wars where language = $2 and outcome is not null and ${foughtBy('$1')}
       and exists (select 1 from players where key = $1)`,
    [player, language],
  )
  for (const { id, sides, outcome } of wars) {
    for (const place of places) {
      const won = (['a', 'b'] as const).some(side => sides[side].fighters[place]!.key === player && outcome[place]![`${side}_wins`] >= WINS)
      if (won) await payPurse(store, { language, war: id, place, player }, now, `purse ${id} ${place + 1}`)
    }
  }
}

/** A condition on a war. */
const foughtBy = (player: string): string => {
  const isIn = (side: string) =>
    `sides @> jsonb_build_object('${side}', jsonb_build_object('fighters', jsonb_build_array(jsonb_build_object('key', ${player}::text))))`
  return `(${isIn('a')} or ${isIn('b')})`
}

// ---------------------------------------------------------------- battles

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

type BattleSide = 'attacker' | 'defender'
type Ended = { winner: BattleSide; loser: BattleSide; record: MatchRecord }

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
