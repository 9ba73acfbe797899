import type { MapRecord } from '../../src/rules/island/mapRecords'
import { refuse } from '../context'
import type { Player } from '../players/players'
import type { Settings } from '../settings'
import { toJson } from '../store/store'
import { name } from './fields'
import { changes, reads } from './limits'
import { request } from './request'

const COLUMNS = 30
/** Three times the highest map of the game. */
const MOST_CELLS = 105 * COLUMNS

const layer = { type: 'array', items: { type: ['string', 'null'], maxLength: 20 }, minItems: COLUMNS, maxItems: MOST_CELLS } as const

/** Only the developers whom the settings name may keep maps. */
function demandDeveloper({ developers }: Settings, { key }: Player): void {
  if (!developers.includes(key)) refuse(403)
}

/** Keeps a map that a developer has made, in place of the one of the same name. */
export const saveMap = request(
  'save-map',
  {
    who: 'player',
    body: {
      mapName: name,
      tiles: layer,
      assets: layer,
      assetsAbove: layer,
      data: { type: 'object' },
      animations: { type: 'array', items: { type: 'object' }, maxItems: 500 },
    },
    limit: changes(600, 1000),
  },
  async ({ body, player, store, settings, now }) => {
    demandDeveloper(settings, player)
    const { mapName, tiles, assets, assetsAbove, data, animations } = body
    const isWhole = tiles.length % COLUMNS === 0 && [assets, assetsAbove].every(({ length }) => length === tiles.length)
    if (!isWhole) refuse(400)
    await store.query(
      `insert into maps (player, name, map, saved) values ($1, $2, $3, $4)
       on conflict (player, name) do update set map = excluded.map, saved = excluded.saved`,
      [player.key, mapName, toJson({ tiles, assets, assetsAbove, data, animations }), now],
    )
    return true
  },
)

/** One of the asker's own maps, or null. */
export const loadMap = request(
  'load-map',
  { who: 'player', body: { mapName: name }, limit: reads },
  async ({ body, player, store, settings }) => {
    demandDeveloper(settings, player)
    const [kept] = await store.query<{ map: MapRecord }>('select map from maps where player = $1 and name = $2', [player.key, body.mapName])
    return kept?.map ?? null
  },
)
