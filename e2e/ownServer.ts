import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { end, launch } from './launch.mjs'

/** A server with a database of its own, for walks that end it and start it again. It keeps its address. */
export function ownServer() {
  const data = mkdtempSync(join(tmpdir(), 'quillmere-walk-'))
  let running: Awaited<ReturnType<typeof launch>> | undefined
  let port = '0'

  async function stop(signal?: 'SIGKILL'): Promise<void> {
    if (running) await end(running.server, signal)
    running = undefined
  }
  async function start(settings: Record<string, string> = {}): Promise<string> {
    await stop()
    running = await launch({ DATA: data, PORT: port, ...settings })
    port = new URL(running.address).port
    return running.address
  }
  afterAll(async () => {
    await stop()
    rmSync(data, { recursive: true, force: true })
  })
  return { start, stop }
}
