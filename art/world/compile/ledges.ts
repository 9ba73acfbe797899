import { cragFeet, cragTops } from '../ground/snow'
import type { Put } from './grid'

/** A cell whose ground follows rules of its own. `letter` gives the letter of a cell near it, `luck` is the cell's own. */
type Spot = { x: number; y: number; letter: (right: number, down: number) => string; put: Put; luck: number }
/** Names the ground; what stands on it is put there. */
export type Rule = (spot: Spot) => string

const GRASS = 'g--E'
const oneOf = (codes: readonly string[], luck: number) => codes[Math.floor(luck * codes.length)] ?? GRASS

/** Letters beside which a ledge goes on: itself, stairs, its corner, a wall, a fall, a house. */
const GOES_ON = '^HJ!W_'

/** `slopes`: the ledge runs out into the meadow at its ends; without, it just ends. `feet`: which pieces its lower row is built of. */
type LedgeLook = { slopes?: boolean; tops?: readonly string[]; feet?: readonly number[] }

/** A ledge of two rows. At a J it turns into a wall that runs north. */
export const ledge =
  ({ slopes = true, tops = ['citmS', 'citmpS', 'catmpS'], feet = [2, 3, 4] }: LedgeLook = {}): Rule =>
  ({ x, y, letter, put, luck }) => {
    const own = letter(0, 0)
    const isTop = letter(0, -1) !== own
    const endsLeft = !GOES_ON.includes(letter(-1, 0))
    const endsRight = !GOES_ON.includes(letter(1, 0))
    const stand = (code: string) => {
      put('assets', x, y, code)
      return GRASS
    }
    if (own === '_') return isTop ? 'catmS' : 'cabmS'
    if (own === 'J') return stand(isTop ? 'cmr2S' : 'cmr4S')
    if (letter(1, 0) === 'J' && !isTop && slopes) return 'cibmpS'
    if (endsLeft && slopes) return isTop ? 'catlS' : 'cablS'
    if (endsLeft || endsRight) return stand(`c${isTop ? 't' : 'b'}${endsLeft ? 'l' : 'r'}S`)
    return isTop ? oneOf(tops, luck) : stand(`cbm${oneOf(feet.map(String), luck)}S`)
  }

/** A sunken yard. */
export const yard =
  (tops: readonly string[], feet: readonly number[]): Rule =>
  ({ x, y, letter, put, luck }) => {
    const isYard = (right: number, down: number) => 'VH'.includes(letter(right, down))
    const [left, right] = [isYard(-1, 0), isYard(1, 0)]
    const stand = (code: string) => {
      put('assets', x, y, code)
      return GRASS
    }
    const isFirst = !isYard(0, -1)
    if (isFirst && (left || right) && isYard(0, 1)) return !left ? 'citlS' : !right ? stand('cmr2S') : oneOf(tops, luck)
    if (!isFirst && !isYard(0, -2) && (left || right))
      return stand(!left ? 'cml1S' : !right ? 'cmr4S' : `cbm${oneOf(feet.map(String), luck)}S`)
    if (!isYard(0, 1)) return right && left ? 'cibmS' : right ? 'ciblS' : 'cibrS'
    return x < 15.5 ? 'cimlS' : 'camlpS'
  }

/** A wall from north to south, two cells wide, the high ground in the east. */
export const wallSouth: Rule = ({ letter, luck }) => (letter(-1, 0) === letter(0, 0) ? 'camlS' : luck < 0.5 ? 'cimrS' : 'cimrpS')

/** Blue rock under snow. */
export const crag: Rule = ({ letter, luck }) => oneOf(letter(0, -1) === '^' ? cragFeet : cragTops, luck)
