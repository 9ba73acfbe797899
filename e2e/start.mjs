import { mkdtempSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { launch } from './launch.mjs'

/** The first exam of all lasts for two centuries: it is open on whatever day somebody walks. */
const A_LONG_EXAM = 100_000_000

/** One server for all walks, on a port and a database folder of its own. */
export default async function start() {
  const data = mkdtempSync(join(tmpdir(), 'quillmere-walks-'))
  const { server, address } = await launch({ PORT: '0', DATA: data, EXAM_MINUTES: String(A_LONG_EXAM) })
  globalThis.walks = { server, data }
  process.env.GAME_ADDRESS = address
}
