import { spawn } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { createInterface } from 'node:readline'
import { buildSync } from 'esbuild'
import { forOldHermes, lettersOf } from './oldHermes'

/** Plays the game as a phone would: `play.ts SYSTEM BUNDLE SERVER`. Prints whatever went wrong, and fails then. */
const [system = '', bundle = '', server = ''] = process.argv.slice(2)

const folders: { [platform: string]: string } = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' }
const engine = spawn(`node_modules/hermes-engine-cli/${folders[process.platform]}/hermes`, ['-w', '-Xmicrotask-queue'], {
  stdio: ['pipe', 'pipe', 'inherit'],
})
/** The engine takes one line after the other, as if somebody typed them. An answer may come when the game is over. */
const say = (line: string) => engine.stdin.writable && engine.stdin.write(`${line}\n`)
/**
 * JSON puts the whole code on one input line; the indirect eval runs it in the global scope, and
 * the closing undefined keeps its value out of the echo.
 */
const load = (code: string) => say(`(0, eval)(${JSON.stringify(forOldHermes(code))}), undefined`)
const call = (name: string, ...rest: unknown[]) => say(`phone.${name}(${rest.map(part => JSON.stringify(part)).join()})`)

/** The steps of the game between two looks at how far it has come. */
const STEPS = 60
const goOn = () => say(`${'phone.step()\n'.repeat(STEPS)}phone.report()`)

type Request = { id: number; url: string; method: string; headers: [string, string][]; body: string | null }
async function ask({ id, url, body, ...rest }: Request): Promise<void> {
  // The host is replaced by the server's. Dropping the leading slash keeps the server's own path:
  // /a?b=1 on a server under /x/ becomes /x/a?b=1.
  const { pathname, search } = new URL(url)
  try {
    const answer = await fetch(new URL(pathname.slice(1) + search, server), { ...rest, body: body && Buffer.from(body, 'latin1') })
    const { status, statusText, headers } = answer
    // latin1 maps a byte to one character and back, so binary data survives the trip as JSON text.
    const bytes = Buffer.from(await answer.arrayBuffer())
    call('answer', id, { status, statusText, headers: [...headers], body: bytes.toString('latin1') })
  } catch (error) {
    call('answer', id, String(error))
  }
  // A report with isWaiting sends no further steps, so the answer, or the failure, has to set the
  // game going again.
  goOn()
}

const errors = new Set<string>()
let isOver = false
const hear = {
  request: ask,
  error: (text: string) => errors.add(text),
  report(last: { isOver: boolean; isWaiting: boolean }) {
    isOver = last.isOver
    if (isOver) engine.stdin.end()
    else if (!last.isWaiting) goOn()
  },
}
createInterface(engine.stdout).on('line', line => {
  const [echo = '', message] = line.split('\u0001')
  if (message) {
    const [kind, data] = JSON.parse(message) as [keyof typeof hear, never]
    hear[kind](data)
  } else if (!/^(>> )*(undefined)?$/.test(echo)) errors.add(echo)
})
engine.on('close', () => {
  if (!isOver) errors.add('The engine ended before the game did.')
  for (const error of errors) console.log(`${system}: ${error}\n`)
  process.exitCode = errors.size ? 1 : 0
})

const device = buildSync({
  entryPoints: ['scripts/phones/device/index.ts'],
  bundle: true,
  write: false,
  format: 'iife',
  target: 'es2021',
  define: { 'process.env': '{}' },
})
// The order counts: phone must exist before start is called, and start comes before the game's
// bundle is evaluated.
load(device.outputFiles[0]!.text)
const kinds = ['L', 'Lu', 'Ll', 'M', 'N', 'Script=Latin', 'Script=Han', 'Script=Arabic', 'Script=Cyrillic']
call('start', { system, time: Date.now(), letters: Object.fromEntries(kinds.map(kind => [kind, lettersOf(kind)])) })
load(readFileSync(bundle, 'utf8'))
call('play', `${system}${Date.now() % 1e7}`)
goOn()
