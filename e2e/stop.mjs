import { once } from 'node:events'
import { rmSync } from 'node:fs'

export default async function stop() {
  const { server, data } = globalThis.walks
  server.removeAllListeners('exit')
  server.kill()
  if (server.exitCode === null) await once(server, 'exit')
  rmSync(data, { recursive: true, force: true })
}
