/*
 * Starts Firefox or WebKit with a fresh home folder and puts both behind the same small set of
 * commands. Firefox is spoken to over a socket in its own message format, WebKit over HTTP through
 * its driver, which draws on a virtual screen. Whatever is started or created registers how to end
 * it in one shared list, which closeBrowsers empties.
 */
import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { connect, createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { findFirefox } from './find.mjs'

/** What both are told, in the words of WebDriver: first those of WebKit's driver, then those that Firefox itself understands. */
const commands = {
  open: ['url', 'Navigate'],
  reload: ['refresh', 'Refresh'],
  back: ['back', 'Back'],
  run: ['execute/async', 'ExecuteAsyncScript'],
  act: ['actions', 'PerformActions'],
} as const

export type Driver = { tell: (command: keyof typeof commands, fields?: object) => Promise<unknown> }
type Window = { isPrivate: boolean }

const PATIENCE = 60_000
/**
 * Any error counts as "not yet". The time is looked at only after a failed attempt, so there is at
 * least one, and the last error is the one thrown.
 */
async function soon<Result>(attempt: () => Result | Promise<Result>): Promise<Result> {
  const end = Date.now() + PATIENCE
  for (;;) {
    try {
      return await attempt()
    } catch (error) {
      if (Date.now() > end) throw error
      await pause(100)
    }
  }
}

/**
 * Works as a stack: the newest goes first, so the socket closes before its browser ends, and the
 * home folder goes last.
 */
const ends: (() => unknown)[] = []

/** Ends whatever was started here, also if it never got as far as a window. */
export async function closeBrowsers(): Promise<void> {
  while (ends.length) await ends.pop()?.()
}

/** A folder of the browser's own. */
function makeHome(): string {
  const home = mkdtempSync(join(tmpdir(), 'quillmere-browser-'))
  // Its other processes may still write there.
  ends.push(() => soon(() => rmSync(home, { recursive: true, force: true })))
  return home
}

function start(program: string, options: string[], env: Record<string, string>): ChildProcess {
  // The fourth entry opens a pipe as descriptor 3, where Xvfb reports its display.
  const child = spawn(program, options, { stdio: ['ignore', 'ignore', 'ignore', 'pipe'], env: { ...process.env, ...env } })
  // Waiting for the exit keeps the folder from being removed under a running process. One that has
  // already exited is skipped, as its event would never come again.
  ends.push(() => child.exitCode === null && child.kill() && once(child, 'exit'))
  return child
}

export async function openFirefox({ isPrivate }: Window): Promise<Driver> {
  const home = makeHome()
  const settings = {
    'marionette.port': 0,
    'ui.prefersReducedMotion': 1,
    'browser.privatebrowsing.autostart': isPrivate,
    'datareporting.policy.dataSubmissionEnabled': false,
  }
  // Values go in without quotes, which suits numbers and booleans; a string would need its own.
  const lines = Object.entries(settings).map(([name, value]) => `user_pref("${name}", ${value});\n`)
  writeFileSync(join(home, 'user.js'), lines.join(''))
  const env = { HOME: home, MOZ_HEADLESS_WIDTH: '844', MOZ_HEADLESS_HEIGHT: '390' }
  start(findFirefox()!, ['--marionette', '--headless', '--kiosk', '--no-remote', '--profile', home], env)
  // Port 0 lets Firefox choose, and it writes its choice to this file. Reading fails until the
  // file exists, hence the repeats.
  const port = await soon(() => Number(readFileSync(join(home, 'MarionetteActivePort'), 'utf8')))
  const socket = connect(port, '127.0.0.1')
  ends.push(() => socket.destroy())

  // Each message has its length before it: `12:[1,2,null,{}]`.
  let heard = Buffer.alloc(0)
  const waiting = new Map<number, (answer: { error: { message: string } | null; result: unknown }) => void>()
  socket.on('data', piece => {
    heard = Buffer.concat([heard, piece])
    // A piece may hold half a message or several. For `14:[1,12,null,{}]` the colon is at 2 and
    // the length 17; with fewer bytes the rest is awaited.
    for (let colon = heard.indexOf(':'); colon > 0; colon = heard.indexOf(':')) {
      const length = colon + 1 + Number(heard.subarray(0, colon))
      if (heard.length < length) return
      const message = JSON.parse(String(heard.subarray(colon + 1, length)))
      heard = heard.subarray(length)
      // The greeting on connecting is an object and answers no command.
      if (!Array.isArray(message)) continue
      const [, id, error, result] = message
      waiting.get(id)?.({ error, result })
    }
  })
  let last = 0
  const send = async (command: string, fields: object = {}): Promise<unknown> => {
    const id = ++last
    const text = JSON.stringify([0, id, `WebDriver:${command}`, fields])
    // The length counts bytes, not characters: "é" is two.
    socket.write(`${Buffer.byteLength(text)}:${text}`)
    const { error, result } = await new Promise<{ error: { message: string } | null; result: unknown }>(answer => waiting.set(id, answer))
    if (error) throw new Error(error.message)
    return (result as { value?: unknown } | null)?.value
  }
  await send('NewSession')
  return { tell: (command, fields) => send(commands[command][1], fields) }
}

/**
 * Port 0 makes the system pick one. It must be fully closed again before the driver can listen
 * there.
 */
async function freePort(): Promise<number> {
  const server = createServer().listen(0)
  await once(server, 'listening')
  const { port } = server.address() as { port: number }
  server.close()
  await once(server, 'close')
  return port
}

export async function openWebKit({ isPrivate }: Window): Promise<Driver> {
  const home = makeHome()
  const screen = start('Xvfb', ['-displayfd', '3', '-screen', '0', '1024x768x24'], { HOME: home })
  // The number arrives with a line break: "99\n" becomes ":99".
  const [display] = await once(screen.stdio[3]!, 'data', { signal: AbortSignal.timeout(PATIENCE) })
  const port = await freePort()
  const env = { HOME: home, DISPLAY: `:${String(display).trim()}`, ...(isPrivate && { PRIVATE: '1' }) }
  start('WebKitWebDriver', [`--port=${port}`], env)
  const send = async (path: string, fields: object = {}): Promise<unknown> => {
    const response = await fetch(`http://127.0.0.1:${port}/session${path}`, { method: 'POST', body: JSON.stringify(fields) })
    const { value } = (await response.json()) as { value: { message?: string } | null }
    if (!response.ok) throw new Error(value?.message)
    return value
  }
  const options = { binary: resolve('e2e/browsers/window.py'), args: [] }
  const wanted = { alwaysMatch: { browserName: 'Quillmere', 'webkitgtk:browserOptions': options } }
  // The driver may not be listening yet. An empty path creates the session, whose id then leads
  // every command's path.
  const { sessionId } = (await soon(() => send('', { capabilities: wanted }))) as { sessionId: string }
  return { tell: (command, fields) => send(`/${sessionId}/${commands[command][0]}`, fields) }
}
