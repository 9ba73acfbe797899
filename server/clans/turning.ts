/*
 * Carries the stored clan wars through their cycle. A turn closes the wars of earlier cycles and,
 * once the attacks have begun, pairs the clans by rating and stores the new wars with their
 * fighters and beasts. In between, the attacks of simulated players on real ones are recorded when
 * their time has come, and once more before a war is closed. The database keeps work from being
 * done twice: one row for each cycle marks the draw, and an outcome is written only where none
 * stands yet.
 */
import { raiseToFloor } from '../../src/rules/battles/evenBeasts'
import type { BeastRecord } from '../../src/rules/beasts/beastRecords'
import { parseJson } from '../../src/rules/json'
import { recordAttack, sectionAt, sectionOf } from '../arena/company'
import { endDueBattles } from '../arena/dueBattles'
import { withBeasts } from '../arena/standings'
import { ATTACKS } from '../contests/duels'
import { findPlayer } from '../players/players'
import type { Settings } from '../settings'
import { playAttack } from '../simulated/attack'
import { attackTime, clanCompany, isSimulatedClan } from '../simulated/clans'
import { beastOf, careerOf, findSimulated, type SimulatedPlayer } from '../simulated/players'
import { type Store, toJson } from '../store/store'
import { turnOnce } from '../store/turns'
import { type Clan, hasRealMembers, readClans } from './clans'
import { type Cycle, cycleAt, WAR_SIZE } from './cycle'
import { bringPurses, duelsOf, leaveWars } from './duels'
import { seasonAt, seasonTable, standingIn } from './seasons'
import { chooseFighters, type Fighter, findWar, places, type Side, simulatedPair, type War, warId } from './wars'

type Place = { store: Store; settings: Settings }

/** Catches up with the clans' wars: ends those that are over, and draws the pairings when the attacks begin. */
export function turnWars(place: Place, language: string, now: number): Promise<void> {
  const cycle = cycleAt(now, place.settings)
  const isDrawn = now >= cycle.attack
  // The key changes twice in a cycle, for example from "7 false" to "7 true" when the attacks
  // begin. A first call that comes only after that moment does both steps at once.
  return turnOnce(place.store, `clan wars ${language}`, `${cycle.id} ${isDrawn}`, async () => {
    // Ending comes before drawing: the draw reads ratings from the season table, and seasonTable
    // doesn't keep a table in which a stored war still lacks its outcome.
    await endWars(place, language, cycle, now)
    if (isDrawn) await drawPairings(place, language, cycle, now)
  })
}

async function endWars({ store, settings }: Place, language: string, cycle: Cycle, now: number): Promise<void> {
  const ended = await store.query<{ id: string }>(
    'select id from clan_wars where language = $1 and cycle < $2 and outcome is null order by cycle',
    [language, cycle.id],
  )
  for (const { id } of ended) {
    const war = (await findWar(store, language, id, settings))!
    // Attacks that nobody has called up yet must be recorded before the due battles end. They are
    // due at the end of the cycle, so the next step closes them too and they count in the outcome.
    await bringWarAttacks(store, war, now)
    // Whoever hasn't defended by now has lost.
    await endDueBattles(store, now)
    // Counted as of the war's end, not as of now: this may run long after it.
    const duels = await duelsOf(store, war, war.cycle.end)
    // The outcome and the purses of those who left are written together or not at all. If two
    // requests end the same war, the condition on the null outcome keeps the first one's result.
    await store.tx(async inner => {
      await inner.query('update clan_wars set outcome = $3 where language = $1 and id = $2 and outcome is null', [
        language,
        id,
        toJson(duels),
      ])
      for (const key of await fightersWhoLeft(inner, war)) await bringPurses(inner, language, key, now)
    })
  }
}

/** Real players who are no longer in the clan that they fought for. */
async function fightersWhoLeft(store: Store, { language, sides }: War): Promise<string[]> {
  const left: string[] = []
  // Each side is asked about its own clan, so a fighter who has changed to another clan counts as
  // having left.
  for (const { key, fighters } of [sides.a, sides.b]) {
    const rows = await store.query<{ key: string }>(
      `select key from players where key = any($1)
         and not exists (select 1 from clan_members where player = key and language = $2 and clan = $3)`,
      [fighters.map(({ key }) => key), language, key],
    )
    left.push(...rows.map(({ key }) => key))
  }
  return left
}

// ---------------------------------------------------------------- pairings

async function drawPairings(place: Place, language: string, cycle: Cycle, now: number): Promise<void> {
  const { store, settings } = place
  // This only saves the work of reading all clans again. What decides who draws is the insert into
  // the same table further down.
  const drawn = await store.query('select cycle from clan_war_cycles where language = $1 and cycle = $2', [language, cycle.id])
  if (drawn.length > 0) return
  const season = await seasonTable(place, language, seasonAt(now, settings), now)
  const ratingOf = (side: Pick<Side, 'key' | 'name'>) => standingIn(season, side).rating
  const { sides, busy } = await readSides(store, language, cycle, now)
  // With the strongest first, neighbours in the list meet: ratings of 1300, 1250 and 1200 give one
  // war between the first two, and the third needs a simulated opponent.
  sides.sort((one, other) => ratingOf(other) - ratingOf(one))
  const last = sides.length % 2 === 1 ? sides.at(-1) : undefined
  const opponent = last && findOpponent(language, cycle, busy, side => Math.abs(ratingOf(side) - ratingOf(last)))
  if (opponent) sides.push(opponent)
  // If no opponent was found for an odd clan, rounding down leaves it out: 3 sides make 1 war,
  // from places 0 and 1.
  const wars = Array.from({ length: Math.floor(sides.length / 2) }, (_, number) => {
    const [a, b] = [sides[2 * number]!, sides[2 * number + 1]!]
    return { id: warId(cycle, a), sides: { a, b } }
  })
  await store.tx(async inner => {
    // Of two servers, or two requests at once, one draws.
    const first = await inner.query('insert into clan_war_cycles values ($1, $2) on conflict do nothing returning cycle', [
      language,
      cycle.id,
    ])
    // No returned row means that the cycle was already marked, so the wars prepared here are
    // dropped.
    if (first.length === 0) return
    // The outcome is left null, which is how endWars finds these wars once their cycle has passed.
    await inner.query(
      "insert into clan_wars (language, id, cycle, sides) select $1, war ->> 'id', $2, war -> 'sides' from jsonb_array_elements($3) as war",
      [language, cycle.id, toJson(wars)],
    )
    // Who has left the game in the meantime leaves an empty place.
    const fighters = sides.flatMap(({ fighters }) => fighters).filter(({ key }) => !findSimulated(key, language))
    const gone = await inner.query<{ key: string }>(
      'select fighter as key from unnest($1::text[]) as fighter where not exists (select 1 from players where players.key = fighter)',
      [fighters.map(({ key }) => key)],
    )
    // This has to use the inner store: the wars just inserted can't be seen outside the
    // transaction before it is committed.
    for (const { key } of gone) await leaveWars(inner, key)
  })
}

/** So many clans are read at once: nobody else waits for all of them. */
const PORTION = 100

/** The clans that take part, and the keys of all others that were asked: those with real members fight no simulated war. */
async function readSides(store: Store, language: string, cycle: Cycle, now: number): Promise<{ sides: Side[]; busy: Set<string> }> {
  const ready = await store.query<{ key: string }>('select key from clans where language = $1 and lineup_cycle = $2', [language, cycle.id])
  const keys = [...clanCompany(language).clans, ...ready].map(({ key }) => key)
  const sides: Side[] = []
  const busy = new Set<string>()
  for (let first = 0; first < keys.length; first += PORTION) {
    const clans = (await readClans(store, language, keys.slice(first, first + PORTION))).filter(hasRealMembers)
    // Marked before the line-ups are looked at, so a clan with real members that sends nobody
    // can't be picked as a simulated opponent either.
    for (const { key } of clans) busy.add(key)
    const lined = clans.flatMap(clan => {
      const fighters = lineupOf(clan, cycle)
      return fighters ? [{ key: clan.key, name: clan.name, fighters }] : []
    })
    sides.push(...(await withOwnBeasts(store, lined, language, now)))
  }
  return { sides, busy }
}

/** Whom a clan sends into a war: its line-up, with others in place of those who have left. Nothing for a clan that takes no part. */
export function lineupOf(clan: Clan, cycle: Pick<Cycle, 'id' | 'attack'>): Fighter[] | undefined {
  // The pairings may be drawn some time after the attacks have begun.
  const ready = clan.members.filter(({ ready, joined }) => ready && joined < cycle.attack)
  // A simulated clan takes part without having handed in a line-up. Any other needs one for
  // exactly this cycle; one from an earlier cycle doesn't count.
  const isLed = isSimulatedClan(clan.key)
  if (!isLed && clan.lineup_cycle !== cycle.id) return undefined
  // The order of the line-up is kept. A key whose member has left, isn't ready or joined too late
  // finds no match and drops out, and its place is filled from the others.
  const lineup = clan.lineup ?? []
  const real = ready.filter(({ simulated }) => !simulated)
  // A simulated leader sends real players first.
  const chosen = isLed ? real : lineup.flatMap(key => ready.filter(member => member.key === key))
  const others = isLed
    ? chooseFighters(
        ready.flatMap(({ simulated }) => simulated ?? []),
        cycle,
      )
    : ready
  // Nobody may fight twice: whoever is already chosen is skipped among the others. If fewer than
  // WAR_SIZE remain in the end, the clan sends nobody at all.
  const keys = new Set(chosen.map(({ key }) => key))
  const fighters = [...chosen, ...others.filter(({ key }) => !keys.has(key))].slice(0, WAR_SIZE)
  return fighters.length === WAR_SIZE ? fighters.map(({ key, username }) => ({ key, username })) : undefined
}

/** The simulated clan that has come about as far. */
function findOpponent(language: string, cycle: Cycle, busy: ReadonlySet<string>, distance: (side: Side) => number): Side | undefined {
  // Clans too small to fill every place are left out first, then the smallest distance in rating
  // wins. If none remains, the result is undefined.
  const [nearest] = clanCompany(language)
    .clans.filter(({ key, members }) => members.length >= WAR_SIZE && !busy.has(key))
    .map(({ key, name, members }) => ({ key, name, fighters: chooseFighters(members, cycle) }))
    .sort((one, other) => distance(one) - distance(other))
  return nearest
}

/** Real players fight the whole war with the beast that they have now. */
async function withOwnBeasts(store: Store, sides: Side[], language: string, now: number): Promise<Side[]> {
  const rows = await withBeasts(
    store,
    sides.flatMap(({ fighters }) => fighters),
    language,
    now,
  )
  // All fighters are read in one go and handed back to their sides by key. Each of them must come
  // back with a row, or a side would get an undefined fighter.
  const seen = new Map(rows.map(({ key, username, beast }) => [key, { key, username, beast }]))
  return sides.map(side => ({ ...side, fighters: side.fighters.map(({ key }) => seen.get(key)!) }))
}

// ---------------------------------------------------------------- attacks

/** The attacks that simulated players have made on real ones so far. */
export async function bringWarAttacks(store: Store, war: War, now: number): Promise<void> {
  // Wars that aren't stored, already have an outcome or haven't reached their attacks get nothing
  // recorded.
  if (!war.isStored || war.outcome || now < war.cycle.attack) return
  const duels = await duelsOf(store, war, Math.min(now, war.cycle.defend - 1))
  for (const place of places) {
    const { a, b } = simulatedPair(war, place)
    const attacker = a ?? b
    // Exactly one of the two has to be simulated. Two simulated players are left to
    // simulatedRecords, and real ones attack for themselves.
    if (!attacker || (a && b)) continue
    const side = a ? 'a' : 'b'
    // What is recorded stands for the first attacks.
    const made = ATTACKS - duels[place]![`${side}_attacks`]
    for (let count = made; count < ATTACKS; count++) await bringWarAttack(store, war, { place, side, attacker, count }, now)
  }
}

type Attack = { place: number; side: 'a' | 'b'; attacker: SimulatedPlayer; count: number }

async function bringWarAttack(store: Store, { id, language, cycle, sides }: War, { place, side, attacker, count }: Attack, now: number) {
  // Sorted, so that count stands for the order in time. Otherwise the number of recorded attacks
  // wouldn't tell which ones are still to come.
  const times = Array.from({ length: ATTACKS }, (_, count) => attackTime(cycle, id, place, side, count)).sort((one, other) => one - other)
  const time = times[count]!
  const defender = sides[side === 'a' ? 'b' : 'a'].fighters[place]!
  // An attack that lies ahead is left for a later call, and a defender who can't be found any more
  // isn't attacked.
  if (time > now || !(await findPlayer(store, defender.username))) return
  const beast = raiseToFloor(beastOf(attacker, time))
  // The lower of the two sections is taken, the defender's own or the one for the attacker's grade
  // at that time.
  const section = Math.min(await sectionOf(store, defender, language), sectionAt(careerOf(attacker, time).gradeNumber))
  const questions = playAttack(attacker, { length: 21, section, attack: beast.attack, start: time, seed: [id, place, count] })
  // For place 0 and attacker a, war_key becomes pos1_ and the key within clan_war pos1_a_, the
  // same beginnings that tellAll gives its fields.
  const key = `pos${place + 1}_`
  // The defender fights with the beast stored in the war, not with a newer one. If none is stored
  // there, the attacker's beast stands in.
  await recordAttack(
    store,
    { player: defender, language, beast: (parseJson(defender.beast) as BeastRecord | undefined) ?? beast },
    {
      attacker,
      arena: 'global',
      beast,
      questions,
      time,
      due: cycle.end,
      meeting: { clan_war: JSON.stringify({ war_id: id, key: `${key}${side}_` }), war_id: id, war_key: key, end: cycle.end },
    },
  )
}

/** What waits for a player in the running war. */
export async function bringOwnWarAttacks(place: Place, language: string, clan: string, now: number): Promise<void> {
  const war = await currentWar(place, language, clan, now)
  if (war) await bringWarAttacks(place.store, war, now)
}

export async function currentWar({ store, settings }: Place, language: string, clan: string, now: number): Promise<War | undefined> {
  const { id } = cycleAt(now, settings)
  // The clan may stand on either side. Before the pairings of the running cycle are drawn there is
  // no row, and the result is undefined.
  const [row] = await store.query<{ id: string }>(
    "select id from clan_wars where language = $1 and cycle = $2 and (sides #>> '{a,key}' = $3 or sides #>> '{b,key}' = $3)",
    [language, id, clan],
  )
  return row && findWar(store, language, row.id, settings)
}
