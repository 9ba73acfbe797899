import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { tmpdir } from 'node:os'
import { basename, dirname, join } from 'node:path'
import { end, launch } from '../e2e/launch.mjs'
import { addShorterCopies, finishPage } from './finishPage.mjs'
import { run } from './run.mjs'

const sources = [
  'src',
  'public',
  'scripts/finishPage.mjs',
  'scripts/phonePage',
  'index.ts',
  'app.json',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
]

/** Every file below a path with its size and time: enough to see that something changed. */
function* look(path) {
  const info = statSync(path)
  if (!info.isDirectory()) return yield `${path} ${info.size} ${info.mtimeMs}`
  for (const name of readdirSync(path).sort()) yield* look(join(path, name))
}

/**
 * Builds the page into a folder, unless it is up to date there. One that only walks see needn't be small: that takes most of the time.
 */
export async function buildPage(folder = 'dist', { isSmall = true, ...more } = {}) {
  const stamp = join(folder, '.source')
  // A server may be running: browsers keep its files for good, so that none may be handed out half written.
  const unfinished = join('.expo', basename(folder))
  const settings = Object.entries({ ...process.env, ...more }).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  const state = createHash('sha256')
    .update([...sources.flatMap(path => [...look(path)]), ...settings].join('\n'))
    .digest('hex')
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === state) return { passed: true, text: '' }
  const result = await exportFor(unfinished, ['web'], isSmall ? [] : ['--no-minify'], more)
  if (!result.passed) return result
  finishPage(unfinished)
  if (isSmall) await addShorterCopies(unfinished)
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(dirname(folder), { recursive: true })
  renameSync(unfinished, folder)
  writeFileSync(stamp, state)
  return result
}

/** Bundles the game for the given platforms. */
const exportFor = (folder, platforms, options = [], settings = {}) =>
  run(
    ['node_modules/expo/bin/cli', 'export', '--output-dir', folder, ...platforms.flatMap(platform => ['--platform', platform]), ...options],
    {
      ...settings,
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      CI: '1',
    },
  )

/**
 * Bundles the game for phones, without what makes the bundles small, and plays both. Phones run Hermes, which doesn't take all that the
 * bundler lets through: it has to read one.
 */
export async function tryPhones() {
  const folder = 'out/phones'
  rmSync(folder, { recursive: true, force: true })
  const result = await exportFor(folder, ['ios', 'android'], ['--no-minify', '--no-bytecode'])
  if (!result.passed) return result
  const bundles = ['android', 'ios'].map(system => {
    const place = join(folder, '_expo/static/js', system)
    return [system, join(place, readdirSync(place)[0])]
  })
  const { buildHermesBundleAsync } = createRequire(import.meta.url)('@expo/metro-config/build/serializer/exportHermes.js')
  try {
    await buildHermesBundleAsync({ projectRoot: '.', code: readFileSync(bundles[0][1], 'utf8'), map: null, filename: 'index.js' })
  } catch (error) {
    return { passed: false, text: error.message }
  }
  const data = mkdtempSync(join(tmpdir(), 'quillmere-phones-'))
  const { server, address } = await launch({ PORT: '0', DATA: data })
  const played = await Promise.all(bundles.map(bundle => run(['--import', 'tsx', 'scripts/phones/play.ts', ...bundle, address])))
  await end(server)
  rmSync(data, { recursive: true, force: true })
  return { passed: played.every(({ passed }) => passed), text: played.map(({ text }) => text).join('') }
}
