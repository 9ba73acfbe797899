import type { Game } from '../../game/game'
import { countsOf, mapNameOf } from '../../game/islandCounts'
import { isOnRoad } from '../../rules/course/grades'
import type {
  ArrivalPoint,
  CellEntry,
  CellPosition,
  Direction,
  MapCells,
  MapLocation,
  MapRecord,
  TriggerCounts,
} from '../../rules/island/mapRecords'
import { getMap } from '../../rules/island/maps'
import { lookUp } from '../../rules/lookUp'
import { isTester } from '../../rules/social/userNames'
import type { State } from '../../state/state'
import { describe } from './editor/editing'
import type { Cell, Layers } from './grid'
import { createTriggerObject, gateCounts } from './triggers'

/** The fields that keep the map on which the hero stands. */
const kept = ({ tiles, assets, assetsAbove, data, animations }: MapRecord) => ({
  currentMap: tiles,
  currentAssetMap: assets,
  currentAssetMapAbove: assetsAbove,
  currentMapObject: data,
  animationsArray: animations,
})

/** Opens the saved map. Only a developer's may differ from the built-in one: everybody else's follows when the game changes it. */
export function openMap(game: Game): void {
  const { currentMap, currentMapObject, grade, lastLocation, triggers, username } = game.state
  const name = mapNameOf(game.state)
  if (lastLocation.mapName && Object.keys(currentMapObject).length === 0) {
    setNewMap(game, name, 'entrance')
    return
  }
  const isOwn = isTester(username) && currentMap.length > 0
  // Early versions let everybody onto the road, which now lies behind a gate.
  if (!isOwn && getMap(name).data.brightwayRoadBeastLocations && !isOnRoad(grade)) {
    setNewMap(game, 'town', 'entrance')
    return
  }
  game.update(isOwn ? {} : kept(getMap(name)))
  game.update({ triggers: { ...triggers, [name]: countsFor(game, game.state.currentMapObject, triggers[name]) } })
}

/** What the cells of a map can do that is shown now. Those that are new on it have no count yet, and its gate may have been earned. */
const countsFor = (game: Game, data: MapCells, counts?: TriggerCounts): TriggerCounts => ({
  ...createTriggerObject(data),
  ...counts,
  ...gateCounts(data, game.checkIfTeacherFinished),
})

type Doors = Readonly<Record<string, Partial<ArrivalPoint>>>

export type NewMap = {
  /** In place of the built-in one. */
  record?: MapRecord | null
  /** What the map is called from now on. */
  newName?: string
  /** The hero goes on or back by a segment of the road. Any other way leads off it. */
  road?: 'plus' | 'minus'
  /** Whoever leaves the game for a map of the editor finds the way back. */
  editor?: 'enter' | 'leave'
}

/** Leads to another map. The place, the map and what its cells can still do are saved together. Tells where the hero looks. */
export function setNewMap(game: Game, mapName: string, door: string | Cell, change: NewMap = {}): Direction | undefined {
  const { newName, road, editor } = change
  const { lastLocation, triggers } = game.state
  const { version = 0, normalPosition = editor && placeOf(game.state), ...rest } = lastLocation
  const target = road === 'minus' && door === 'exit' && version === 0 ? 'town' : mapName
  const name = newName || target
  const record = change.record ?? getMap(target)
  const point: Partial<ArrivalPoint> = typeof door === 'string' ? (lookUp(record.data as Doors, door) ?? {}) : door
  const segment = (editor === 'leave' && normalPosition?.version) || 0
  game.update({
    ...kept(record),
    triggers: { ...triggers, [name]: countsFor(game, record.data, triggers[name]) },
    lastLocation: {
      ...rest,
      mapName: name,
      x: point.x ?? 0,
      y: point.y ?? 0,
      version: road === 'plus' ? version + 1 : road === 'minus' ? Math.max(0, version - 1) : segment,
      ...(editor !== 'leave' && normalPosition && { normalPosition }),
    },
  })
  game.saveGame()
  return point.looking
}

const placeOf = ({ lastLocation }: State) => {
  const { x, y, version = 0 } = lastLocation
  return { mapName: mapNameOf({ lastLocation }), x, y, version }
}

/** Puts the hero at the entrance of the map. */
export function startAtBeginning(game: Game): Direction | undefined {
  const { x = 0, y = 0, looking } = game.state.currentMapObject.entrance ?? {}
  keepPlace(game, { x, y })
  return looking
}

/** Keeps what has changed about the place where the hero stands. */
export function keepPlace(game: Game, change: Partial<MapLocation>): void {
  const { lastLocation } = game.state
  game.setCustom('lastLocation', { ...lastLocation, mapName: mapNameOf(game.state), ...change }, 'saveGame')
}

export const layersOf = ({ currentMap, currentAssetMap, currentAssetMapAbove }: MapFields): Layers => ({
  tiles: currentMap,
  assets: currentAssetMap,
  assetsAbove: currentAssetMapAbove,
})
type MapFields = Pick<State, 'currentMap' | 'currentAssetMap' | 'currentAssetMapAbove'>

export const mapOf = (state: State): MapRecord => {
  const { currentMapObject: data, animationsArray: animations } = state
  return { ...layersOf(state), data: { ...data, entrance: data.entrance ?? { x: 0, y: 0, looking: 'down' } }, animations }
}

/** Writes to cells of the map what they hold from now on. They can do it at once, whatever was used up there before. */
export function describeCells(game: Game, cells: readonly CellPosition[], entry: CellEntry): void {
  const { currentMapObject, triggers } = game.state
  const fresh = createTriggerObject(describe({}, cells, entry))
  game.update({
    currentMapObject: describe(currentMapObject, cells, entry),
    triggers: { ...triggers, [mapNameOf(game.state)]: { ...countsOf(game.state), ...fresh } },
  })
  game.saveGame()
}
