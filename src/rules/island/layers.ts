import type { MapRecord } from './mapRecords'

export const GRID_SIZE_HORIZONTAL = 30

type Layer = MapRecord['tiles']

/** A map as its file keeps it: a line for each row, "g--E*3" for three times the same code, "-" for an empty cell. */
export type StoredMap = { tiles: string[]; assets: string[]; assetsAbove: string[]; data: object; animations: object[] }

const EMPTY = '-'

export function packLayer(codes: Layer): string[] {
  const rows: string[] = []
  for (let start = 0; start < codes.length; start += GRID_SIZE_HORIZONTAL) {
    const runs: { code: string; times: number }[] = []
    for (const cell of codes.slice(start, start + GRID_SIZE_HORIZONTAL)) {
      const code = cell || EMPTY
      const last = runs.at(-1)
      if (last?.code === code) last.times++
      else runs.push({ code, times: 1 })
    }
    rows.push(runs.map(({ code, times }) => (times > 1 ? `${code}*${times}` : code)).join(' '))
  }
  return rows
}

const unpackRun = (run: string): Layer => {
  const [code = EMPTY, times = 1] = run.split('*')
  return Array<string | null>(Number(times)).fill(code === EMPTY ? null : code)
}
const unpackLayer = (rows: readonly string[]): Layer => rows.flatMap(row => row.split(' ').flatMap(unpackRun))

/** A copy that its owner may change. */
export const openMap = ({ tiles, assets, assetsAbove, data, animations }: StoredMap): MapRecord => ({
  tiles: unpackLayer(tiles),
  assets: unpackLayer(assets),
  assetsAbove: unpackLayer(assetsAbove),
  data: structuredClone(data) as MapRecord['data'],
  animations: structuredClone(animations) as MapRecord['animations'],
})
