import { alert } from '../kit/frames/alerts'
import type { MapRecord } from '../rules/island/mapRecords'
import type { State } from '../state/state'
import { ask } from './ask'

type Where = Pick<State, 'server'>

/** Keeps a map on the server, under its name. */
export async function saveMap({ server }: Where, mapName: string, username: string, map: MapRecord): Promise<void> {
  const { tiles, assets, assetsAbove, data, animations } = map
  try {
    await ask({ server }, 'save-map', { mapName, username, tiles, assets, assetsAbove, data, animations }, { token: true })
    alert('success!')
  } catch {
    alert('failure')
  }
}

/** A map that was kept, or null if there is none of this name. Without an answer it gives nothing. */
export async function loadMap({ server }: Where, mapName: string, username: string): Promise<MapRecord | null | undefined> {
  try {
    const map = await ask({ server }, 'load-map', { mapName, username }, { token: true })
    if (map !== null && !isMap(map)) throw new Error('No map')
    alert('Successfully retrieved map.')
    return map
  } catch {
    alert('Failed to retrieve map.')
    return undefined
  }
}

const isMap = ({ tiles, assets, assetsAbove, data, animations }: Partial<MapRecord>): boolean =>
  [tiles, assets, assetsAbove, animations].every(Array.isArray) && !!data
