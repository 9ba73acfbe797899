import type { BeastRecord, LineupKey, SpiritRecord } from '../../rules/beasts/beastRecords'
import { lineupPlaces } from '../../rules/beasts/lineupPlaces'

type MaybeBeast = BeastRecord | false | null | undefined
type Lineup = Record<LineupKey, MaybeBeast>
const places: readonly LineupKey[] = lineupPlaces.map(({ beast }) => beast)

/** The beasts of a kind that a spirit can still enter, the strongest first. */
export function getBeastsWithoutSpirits(beasts: readonly MaybeBeast[], img: string): BeastRecord[] {
  const free = beasts.filter((beast): beast is BeastRecord => !!beast && beast.img === img && !beast.spirit)
  const byWins = (one: BeastRecord, other: BeastRecord) => (one.won && other.won ? other.won - one.won : 0)
  return free.sort((one, other) => other.level - one.level || other.loyalty - one.loyalty || byWins(one, other))
}

/** The place of the line-up that holds this beast. */
function checkIfBeastInLineup(id: BeastRecord['id'], ...lineup: MaybeBeast[]): LineupKey | null {
  return places.find((_, place) => (lineup[place] || undefined)?.id === id) ?? null
}

/** The collection and the line-up after the spirit has entered one beast. */
export function giveSpirit(lineup: Lineup, beasts: readonly BeastRecord[], id: BeastRecord['id'], spirit: SpiritRecord) {
  const place = checkIfBeastInLineup(id, ...places.map(key => lineup[key]))
  const enter = (beast: BeastRecord) => (beast.id === id && beast.img === spirit.beast ? { ...beast, spirit: { ...spirit } } : beast)
  const held = place && lineup[place]
  return { beasts: beasts.map(enter), ...(held && { [place]: enter(held) }) }
}

/** The collection and the line-up after the spirit has left its beast. */
export function takeSpirit(lineup: Lineup, beasts: readonly BeastRecord[], id: BeastRecord['id']) {
  const place = checkIfBeastInLineup(id, ...places.map(key => lineup[key]))
  const leave = (beast: BeastRecord) => (beast.id === id ? { ...beast, spirit: null } : beast)
  const held = place && lineup[place]
  return { beasts: beasts.map(leave), ...(held && { [place]: leave(held) }) }
}

type Move = readonly [beast: BeastRecord | false, place: number]

/**
 * What puts a beast into a place of the line-up: it changes places with the beast there. No moves where nothing can
 * move: it stands there already, or it is the main beast and would leave its place empty.
 */
export function movesToPlace(lineup: readonly (BeastRecord | false)[], beast: BeastRecord, place: number): Move[] {
  const there = lineup[place] ?? false
  const from = lineup.findIndex(held => held && held.id === beast.id)
  if (from === place || (from === 0 && !there)) return []
  return from === -1
    ? [[beast, place]]
    : [
        [beast, place],
        [there, from],
      ]
}

/** The next place with a beast, to the right or to the left. After the last one comes the main place, and before that the last. */
export function stepThrough(held: readonly boolean[], from: number, way: 1 | -1): number {
  if (way === 1) return Math.max(0, held.indexOf(true, from + 1))
  return Math.max(0, held.lastIndexOf(true, from > 0 ? from - 1 : held.length - 1))
}
