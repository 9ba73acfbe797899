/*
 * Turns each map into a grid of free and solid cells and floods it from the places where the hero
 * arrives. `placesOf` lists what a map holds, `solidity` makes the test for a blocked cell, and
 * `walk` spreads over the cells that pass it. The tests per map check one grid by itself, while
 * the later ones follow doors and gates from map to map. Most checks collect the offenders and
 * expect an empty list, so that a failure names them.
 */
import { characters } from '../school/characters'
import { opponentTable } from '../school/opponents'
import { changingCells } from './changingCells'
import { GRID_SIZE_HORIZONTAL as WIDTH } from './layers'
import type { MapRecord } from './mapRecords'
import { getMap, mapNames } from './maps'
import { assetObjects, tileObjects } from './tileRegistry'

// Walks all maps as the game lets the hero walk, and finds what a player would stumble over.

type Spot = { x: number; y: number }
type Place = Spot & { name: string; entry: NonNullable<MapRecord['data'][`${number},${number}`]> }

/**
 * These are left out of the tests per map and needn't be reachable from the start, but their doors
 * and trainers are still checked.
 */
const TEMPLATES = ['base', 'baseHouse']
const maps = Object.fromEntries(mapNames.map(name => [name, getMap(name)])) as Record<string, MapRecord>
const mapOf = (name: string) => maps[name] as MapRecord

/**
 * The row comes first, as in the keys of the map data: x 3, y 7 gives "7,3".
 */
const keyOf = ({ x, y }: Spot) => `${y},${x}`
const gateOf = ({ data }: MapRecord) => data.institutionBlock?.selectedPositions.map(({ x, y }) => `${x},${y}`) ?? []
const blocks = (code?: string | null) => !!code?.endsWith('S')

/** Every place of a map that holds something. */
const placesOf = ({ data }: MapRecord): Place[] =>
  (Object.entries(data) as [string, Place['entry']][]).flatMap(([name, entry]) => {
    // These two carry their position inside the entry. A missing coordinate becomes -1, which lies
    // outside the grid and so counts as solid.
    if (name === 'entrance' || name === 'exit') return [{ name, x: entry.x ?? -1, y: entry.y ?? -1, entry }]
    const [y, x] = name.split(',').map(Number)
    // Keys that aren't a pair of numbers are dropped: "institutionBlock" has no comma, so x is
    // undefined.
    return x === undefined || y === undefined ? [] : [{ name, x, y, entry }]
  })

const isTrainer = ({ entry }: Place) => !!entry.lineup && entry.trigger !== 'institution'

/** Whether a cell keeps the hero out, with the map's gate open or shut. Who doesn't want to fight gets past every trainer. */
function solidity(map: MapRecord, isOpen: boolean) {
  // A figure fills its own cell and the one below: at x 4, y 6 it closes "6,4" and "7,4". The two
  // kinds named here close a single cell.
  const held = map.animations.flatMap(({ which, x, y }) =>
    which === 'waterfall' || which === 'randomRoadBeast' ? [`${y},${x}`] : [`${y},${x}`, `${y + 1},${x}`],
  )
  const closed = new Set([...held, ...placesOf(map).filter(isTrainer).map(keyOf)])
  const open = new Set(isOpen ? gateOf(map) : [])
  return (spot: Spot) => {
    const { x, y } = spot
    const i = y * WIDTH + x
    // The closed cells are asked before the open ones, so a figure or trainer in a gate still
    // blocks when the gate is open.
    if (x < 0 || y < 0 || x >= WIDTH || i >= map.tiles.length || closed.has(keyOf(spot))) return true
    if (open.has(keyOf(spot))) return false
    // Solid ground counts only where no asset lies on it: "wtlS" alone blocks, but with "tn000"
    // over it the cell is free.
    return blocks(map.assetsAbove[i]) || blocks(map.assets[i]) || (blocks(map.tiles[i]) && !map.assets[i])
  }
}

const besides = ({ x, y }: Spot): Spot[] => [
  { x: x + 1, y },
  { x: x - 1, y },
  { x, y: y + 1 },
  { x, y: y - 1 },
]

/** All cells that the hero gets to from these. */
function walk(isSolid: (spot: Spot) => boolean, starts: readonly Spot[]): Set<string> {
  const seen = new Set(starts.map(keyOf))
  const todo = [...starts]
  // The loop also visits the spots pushed while it runs, which makes the array a queue. Cells are
  // marked as they are queued, so none enters twice, and the walk ends because `isSolid` refuses
  // everything outside the grid.
  for (const spot of todo)
    for (const next of besides(spot))
      if (!seen.has(keyOf(next)) && !isSolid(next)) {
        seen.add(keyOf(next))
        todo.push(next)
      }
  return seen
}

/** The entrance, and the back doors of houses. */
function arrivalsOf({ data }: MapRecord, name: string): Spot[] {
  // Looks through the exits of all maps for those that lead here, and keeps the ones whose target
  // on this map has `looking` set.
  const backDoors = mapNames.map(house => mapOf(house).data.exit?.to).filter(to => to?.map === name && data[to.which as 'exit']?.looking)
  return [data.entrance, ...backDoors.map(to => data[to?.which as 'exit'] as Spot)]
}

/** A door is stood on, and so is a beast's hiding place; a sign or a chest on a table is reached from beside it. */
const isReached = (seen: Set<string>, isSolid: (spot: Spot) => boolean, place: Place) =>
  seen.has(keyOf(place)) ||
  (!place.entry.looking && !place.entry.beast && isSolid(place) && besides(place).some(spot => seen.has(keyOf(spot))))

/** Corners that are meant to stay shut: the left half of the halls behind the second teacher, gaps between firs. */
const lostCells: Record<string, number> = { whisperInstitute: 2 }
/**
 * "gradeFourInner" may lose 69 cells, "whisperInstitute" 2 and "town" none.
 */
const lostIn = (name: string) => lostCells[name] ?? (/^grade|^entranceInner/.test(name) && name.endsWith('Inner') ? 69 : 0)

describe.each(mapNames.filter(name => !TEMPLATES.includes(name)))('%s', name => {
  const map = mapOf(name)
  const entrance = map.data.entrance

  it('lets the hero reach whatever it holds, and everything that looks free', () => {
    const isSolid = solidity(map, true)
    // `walk` takes its starting cells unchecked, so a blocked entrance has to be caught here.
    expect(isSolid(entrance)).toBe(false)
    const seen = walk(isSolid, arrivalsOf(map, name))
    expect(placesOf(map).filter(place => !isReached(seen, isSolid, place))).toEqual([])
    const free = map.tiles.flatMap((_, i) => {
      const spot = { x: i % WIDTH, y: Math.floor(i / WIDTH) }
      return isSolid(spot) || seen.has(keyOf(spot)) ? [] : [keyOf(spot)]
    })
    // Up to the allowance nothing is reported; with 69 allowed, a 70th cell brings up the whole
    // list.
    expect(free.length <= lostIn(name) ? [] : free).toEqual([])
  })

  it('has layers of one size, and only codes with a meaning', () => {
    const { tiles, assets, assetsAbove } = map
    expect([assets.length, assetsAbove.length]).toEqual([tiles.length, tiles.length])
    expect([30 * 35, 30 * 16]).toContain(tiles.length)
    const known = { ...tileObjects, ...assetObjects }
    const unknown = [...tiles, ...assets, ...assetsAbove].filter(code => code && !Object.hasOwn(known, code))
    // Empty cells were dropped above, so 'null' here is the word stored as text.
    expect([...new Set(unknown)].filter(code => !['clearS', 'null', 'in154S'].includes(`${code}`))).toEqual([])
  })
})

it.each(mapNames.filter(name => gateOf(mapOf(name)).length))('the gate of %s keeps somebody out until it opens', name => {
  const map = mapOf(name)
  const [open, shut] = [true, false].map(isOpen => walk(solidity(map, isOpen), [map.data.entrance]).size) as [number, number]
  // The gate's own cells aren't enough: if 100 cells are reached through an open gate of 2, a shut
  // one must leave at most 97, so that something behind it is cut off.
  expect(shut).toBeLessThan(open - gateOf(map).length)
  expect(changingCells(map).filter(({ key }) => gateOf(map).includes(key)).length).toBeGreaterThan(0)
})

it('pairs every door with one that leads back', () => {
  const faults = Object.entries(maps).flatMap(([name, map]) =>
    placesOf(map).flatMap(({ name: door, entry }) => {
      const { to } = entry
      if (!to || to.isAuto) return []
      const partner = maps[to.map]?.data[to.which as 'exit']
      if (partner?.x === undefined) return [`${name} ${door}: ${to.map} has no ${to.which}`]
      // The road leads back by itself.
      if (partner.to?.isAuto) return []
      // Compares the entry objects themselves, so the partner has to name this very door and not
      // another one on the same map.
      const back = partner.to?.map === name && map.data[partner.to.which as 'exit'] === entry
      return back ? [] : [`${name} ${door}: the way back from ${to.map} doesn't lead here`]
    }),
  )
  expect(faults).toEqual([])
})

it('leads a new player everywhere, each gate opening only after its teachers', () => {
  const arrivals = new Map<string, Spot[]>([['start', [mapOf('start').data.entrance]]])
  const opened = new Set<string>()
  // Arrival spots and opened gates are only ever added, so an unchanged sum means that a whole
  // round found nothing new.
  const progress = () => [...arrivals.values()].flat().length + opened.size
  for (let before = 0; before !== progress(); ) {
    before = progress()
    // Runs over a copy: spots found during a round are walked from in the next one.
    for (const [name, spots] of [...arrivals]) {
      const map = mapOf(name)
      const isSolid = solidity(map, opened.has(name))
      const seen = walk(isSolid, spots)
      for (const { to } of placesOf(map).flatMap(place => (seen.has(keyOf(place)) ? [place.entry] : []))) {
        const target = to && mapOf(to.map).data[to.which as 'exit']
        if (!to || !target) continue
        const known = arrivals.get(to.map) ?? []
        // Without this check a known door would be added again each round and the loop would never
        // end.
        if (!known.some(spot => keyOf(spot) === keyOf(target))) arrivals.set(to.map, [...known, target])
      }
      const teachers = placesOf(map).filter(({ entry }) => entry.trigger === 'institution')
      // A map opens gates only if it has exactly three teachers and all can be reached with the
      // gates opened so far.
      if (teachers.length === 3 && teachers.every(place => isReached(seen, isSolid, place)))
        for (const [other, { data }] of Object.entries(maps))
          if (data.institutionBlock?.which === map.data.institutionLevel) opened.add(other)
    }
  }
  expect(mapNames.filter(name => !arrivals.has(name) && !TEMPLATES.includes(name))).toEqual([])
  expect([...opened].sort()).toEqual(['entrance', 'gradeFourInner', 'town'])
})

it('has every trainer on a map, who looks like the portrait', () => {
  const met = Object.values(maps).flatMap(map =>
    placesOf(map)
      .filter(isTrainer)
      .map(place => {
        // The lower cell of the figure has to be beside the trainer's place: for x 5, y 8 a figure
        // at x 4, y 7 fits, as it stands on x 4, y 8.
        const figure = map.animations.find(({ x, y }) => besides(place).some(spot => spot.x === x && spot.y === y + 1))
        return { lineup: place.entry.lineup as string, figure: figure?.which }
      }),
  )
  const trainers = Object.keys(opponentTable).filter(key => opponentTable[key]?.autoFill)
  // Both lists are sorted and keep duplicates, so a trainer met on two maps fails just as a
  // missing one does.
  expect(met.map(({ lineup }) => lineup).sort()).toEqual(trainers.sort())
  const strangers = met.filter(({ lineup, figure = '' }) => {
    const own = opponentTable[lineup]?.character ?? ''
    // The figure must be a known character. It has to match the portrait only if the trainer's own
    // character is known too.
    return !characters[figure] || (characters[own] && own !== figure)
  })
  expect(strangers).toEqual([])
})
