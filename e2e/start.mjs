import { spawn } from 'node:child_process'
import { mkdtempSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

const START_LIMIT = 60_000

/** One server for all walks, on a port and a database folder of its own. */
export default async function start() {
  const data = mkdtempSync(join(tmpdir(), 'quillmere-walks-'))
  const server = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], {
    env: { ...process.env, PORT: '0', DATA: data },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  globalThis.walks = { server, data }
  process.env.GAME_ADDRESS = await new Promise((resolve, reject) => {
    let text = ''
    const limit = setTimeout(() => reject(new Error(`The server did not start: ${text}`)), START_LIMIT)
    server.stdout.on('data', piece => {
      text += piece
      const address = text.match(/http:\/\/\S+/)?.[0]
      if (!address) return
      clearTimeout(limit)
      resolve(address.endsWith('/') ? address : `${address}/`)
    })
    server.on('exit', code => reject(new Error(`The server ended with ${code}: ${text}`)))
  })
}
