import { extractRoadLevel } from '../../rules/beasts/legendaryBeasts'
import { type Chance, chance } from '../../rules/chance'
import { isOnRoad } from '../../rules/course/grades'
import type { Direction, MapAnimation, MapCells, TriggerCounts } from '../../rules/island/mapRecords'
import type { GradeValue } from '../../rules/values'
import { type CellItem, chooseKind, getProbability, getWhichItem } from './encounters'
import { type Cell, indexOf, isBlocked, type Layers } from './grid'
import { isLive } from './triggers'

/** A straight way in cells: to the left and up they count below zero. `item` is what the hero meets at its end. */
export type WalkLeg = { direction: Direction; distance: number; item?: CellItem }

/** Where the hero walks, and all that decides whom he meets. */
export type Surroundings = {
  layers: Layers
  data: MapCells
  animations: readonly MapAnimation[]
  counts?: TriggerCounts
  grade: GradeValue
  /** The segment of Brightway Road. */
  version: number
  difficulty: number
  /** The kind that the player still seeks. */
  nextBeast?: string
}

const holdsPlace = (x: number, y: number) => `${x},${y}`

/** The cells on which somebody stands. Of the road's beasts only the one of the player's level is there. */
function makeAnimationObj(animations: readonly MapAnimation[], roadLevel: number, version: number): Set<string> {
  const held = new Set<string>()
  for (const { x, y, which, index } of animations) {
    const isAway = index !== undefined && roadLevel > 0 && (index !== (roadLevel - 1) % 10 || version !== Math.floor((roadLevel - 1) / 10))
    if (!isAway) held.add(holdsPlace(x, y))
    if (which !== 'randomRoadBeast' && which !== 'waterfall') held.add(holdsPlace(x, y + 1))
  }
  return held
}

/** What is on a cell. Whether a wild beast stops the walk there depends on the number of cells passed, and on those of this leg. */
type Look = (x: number, y: number, passed: number, ofLeg: number) => { item?: CellItem; blocks: boolean }
type Axis = 'x' | 'y'
const directions: Record<Axis, readonly [back: Direction, forth: Direction]> = { x: ['left', 'right'], y: ['up', 'down'] }

/** At most two straight legs. The second one goes on from where the first was blocked, unless the hero has met something. */
function walk(start: Cell, target: Cell, axes: readonly Axis[], look: Look, endsWithItem: boolean): WalkLeg[] {
  const legs: WalkLeg[] = []
  const at = { x: start.x, y: start.y }
  let passed = 0
  for (const axis of axes) {
    const step = Math.sign(target[axis] - at[axis])
    const from = at[axis]
    let item: CellItem | undefined
    for (let ofLeg = 1; at[axis] !== target[axis]; ofLeg++) {
      const next = { ...at, [axis]: at[axis] + step }
      const seen = look(next.x, next.y, ++passed, ofLeg)
      if (!seen.blocks) at[axis] = next[axis]
      item = seen.item
      if (item || seen.blocks) break
    }
    const distance = at[axis] - from
    if (distance !== 0 || item) legs.push({ direction: directions[axis][step < 0 ? 0 : 1], distance, ...(item && { item }) })
    if (item && endsWithItem) break
  }
  return legs
}

const lengthOf = (legs: readonly WalkLeg[]) => legs.reduce((sum, { distance }) => sum + Math.abs(distance), 0)

const rowFirst: readonly Axis[] = ['x', 'y']
const columnFirst: readonly Axis[] = ['y', 'x']

/** The way to a cell, along the row first unless the other order leads further. It is empty if the hero can't get any closer. */
export function calculateAnimationPath(start: Cell, target: Cell, land: Surroundings, luck: Chance = chance): WalkLeg[] {
  const { layers, data, animations, counts, grade, version, difficulty, nextBeast } = land
  const { tiles, assets } = layers
  const itemAt = (x: number, y: number, segment?: number) =>
    getWhichItem({ data, x, y, ground: tiles[indexOf(x, y)], asset: assets[indexOf(x, y)], version: segment }, luck)

  const probe = (axes: readonly Axis[]) =>
    walk(
      start,
      target,
      axes,
      (x, y) => {
        const item = itemAt(x, y)
        return { item: item?.to || item?.lineup ? item : undefined, blocks: isBlocked(layers, x, y) }
      },
      false,
    )
  const [along, across] = [probe(rowFirst), probe(columnFirst)]
  const isAlong = lengthOf(along) >= lengthOf(across)
  const probed = isAlong ? along : across
  const isOneStep = probed.length === 1 && lengthOf(probed) === 1

  const held = makeAnimationObj(animations, isOnRoad(grade) ? extractRoadLevel(grade) : 0, version)
  const stops = (item: CellItem, passed: number, ofLeg: number): boolean =>
    isLive(item, counts) || (!!item.beast && (passed === 1 ? isOneStep : passed > 2 || ofLeg > 1)) || !!item.to || !!item.lineup
  const look: Look = (x, y, passed, ofLeg) => {
    if (held.has(holdsPlace(x, y))) {
      // The beasts wait for graduates only.
      const isBrightwayRoad = isOnRoad(grade) && data.brightwayRoadBeastLocations
      return { item: isBrightwayRoad ? { isBrightwayRoad } : undefined, blocks: true }
    }
    const found = itemAt(x, y, version)
    const item = found && chooseKind(found, nextBeast, luck)
    const isMet = item && getProbability(item, difficulty, luck) && stops(item, passed, ofLeg)
    return { item: isMet ? item : undefined, blocks: isBlocked(layers, x, y) }
  }
  return walk(start, target, isAlong ? rowFirst : columnFirst, look, true)
}
