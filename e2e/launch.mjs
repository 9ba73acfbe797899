import { spawn } from 'node:child_process'
import { once } from 'node:events'

/** A busy machine takes its time. */
const START_LIMIT = 180_000

/** Starts the game's server as a program of its own, and gives it with its address. */
export async function launch(settings) {
  const server = spawn(process.execPath, ['server'], {
    env: { ...process.env, ...settings },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  process.once('exit', () => server.kill())
  const address = await new Promise((resolve, reject) => {
    let text = ''
    const limit = setTimeout(() => reject(new Error(`The server did not start: ${text}`)), START_LIMIT)
    server.stdout.on('data', piece => {
      text += piece
      const found = text.match(/http:\/\/\S+/)?.[0]
      if (!found) return
      clearTimeout(limit)
      resolve(found.endsWith('/') ? found : `${found}/`)
    })
    server.on('exit', code => {
      clearTimeout(limit)
      reject(new Error(`The server ended with ${code}: ${text}`))
    })
  })
  return { server, address }
}

export async function end(server, signal = 'SIGTERM') {
  server.removeAllListeners('exit')
  const isOver = once(server, 'exit')
  if (server.kill(signal)) await isOver
}
