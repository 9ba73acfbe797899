import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

const stamp = 'dist/.source'
/** A server may be running: browsers keep its files for good, so that none may be handed out half written. */
const unfinished = '.expo/page'
const sources = ['src', 'public', 'index.ts', 'app.json', 'babel.config.js', 'metro.config.js', 'package-lock.json']

/** Every file below a path with its size and time: enough to see that something changed. */
function* look(path) {
  const info = statSync(path)
  if (!info.isDirectory()) return yield `${path} ${info.size} ${info.mtimeMs}`
  for (const name of readdirSync(path).sort()) yield* look(join(path, name))
}

/** Builds the page into `dist/`, unless it is up to date. Gives false if the build fails. */
export function buildPage() {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  const state = createHash('sha256')
    .update([...sources.flatMap(path => [...look(path)]), ...settings].join('\n'))
    .digest('hex')
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === state) return true
  console.log('Building the game for the browser …')
  if (!exportFor(unfinished, 'web')) return false
  rmSync('dist', { recursive: true, force: true })
  renameSync(unfinished, 'dist')
  writeFileSync(stamp, state)
  return true
}

/** Bundles the game for the given platforms. What the bundler says is shown only when it fails. */
export function exportFor(folder, ...platforms) {
  const { status, stdout, stderr } = spawnSync(
    'npx',
    ['expo', 'export', '--output-dir', folder, ...platforms.flatMap(platform => ['--platform', platform])],
    {
      env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
      shell: process.platform === 'win32',
      encoding: 'utf8',
      maxBuffer: 1e8,
    },
  )
  if (status !== 0) console.error(stdout, stderr)
  return status === 0
}
