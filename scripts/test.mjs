import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { fail, install } from './install.mjs'

install()
const { buildPage, tryPhones } = await import('./build.mjs')
const { findFirefox, hasWebKit } = await import('../e2e/browsers/find.mjs')
const { findChromium } = await import('../e2e/chromium.mjs')
const { run } = await import('./run.mjs')

/** The server's tests run as the server does, without a bundler. */
const serverTests = () =>
  readdirSync('server', { recursive: true })
    .filter(name => name.endsWith('.test.ts'))
    .map(name => join('server', name))

const bin = name => `node_modules/${name}`

const pages = {}

/** Walks through the real game, all or some, on a page that is built first. */
async function walk(names, folder, settings) {
  pages[folder] ??= buildPage(folder, settings)
  const page = await pages[folder]
  return page.passed ? run([bin('jest/bin/jest.js'), '--config', 'e2e/jest.config.js', '--maxWorkers=4', ...names], { PAGE: folder }) : page
}

/** The walks in which phones do most things otherwise than browsers. */
const phoneWalks = ['touching', 'firstRun', 'menu', 'playAndLearn', 'explore', 'race']
const otherBrowsers = 'e2e/browsers/'

const inChromium = (...options) =>
  findChromium()
    ? walk(...options)
    : { passed: false, text: 'Chromium is missing. Install it (on Debian: apt-get install chromium) or name it in CHROMIUM.' }

/** Several programs side by side are one check. */
async function runAll(...programs) {
  const failed = (await Promise.all(programs.map(options => run(options)))).filter(({ passed }) => !passed)
  return { passed: !failed.length, text: [...new Set(failed.map(({ text }) => text))].join('\n') }
}

/** Files, exports and libraries that nothing uses, and those that only tests do. */
const knip = [bin('knip/bin/knip.js'), '--no-progress', '--no-config-hints']

const checks = {
  types: () => run([bin('typescript/bin/tsc'), '--noEmit']),
  style: () =>
    runAll(
      [bin('@biomejs/biome/bin/biome'), 'check', '--error-on-warnings', '.'],
      knip,
      [...knip, '--production'],
      ['--import', 'tsx', 'scripts/unused/index.ts'],
    ),
  texts: () => run(['--import', 'tsx', 'scripts/texts/index.ts']),
  walks: () => inChromium([`--testPathIgnorePatterns=${otherBrowsers}`], 'dist'),
  phonePage: () => inChromium(phoneWalks, 'out/phonePage', { isSmall: false, EXPO_PUBLIC_PHONE_FILES: 'android' }),
  browsers: async () => {
    const all = Object.entries({ firefox: findFirefox(), webkit: hasWebKit() })
    const missing = all.filter(([, found]) => !found).map(([name]) => name)
    const walks = all.filter(([, found]) => found).map(([name]) => otherBrowsers + name)
    if (missing.length) console.log(`left out: the game in ${missing.join(' and ')}, missing here (the README tells what to install)`)
    return walks.length ? walk(walks, 'dist') : { passed: true, text: '' }
  },
  phones: tryPhones,
  units: () => run([bin('jest/bin/jest.js'), '--maxWorkers=4']),
  server: () => run(['--import', 'tsx', '--test', '--test-concurrency=4', ...serverTests()]),
}

/** Rows stand side by side, and what stands in a row comes one after the other: a crowded machine does less. */
const rows = [['walks'], ['types', 'style', 'texts', 'phones', 'phonePage'], ['units', 'server', 'browsers']]

const only = process.argv[2]
if (only && !checks[only]) fail(`There is no check "${only}". There are: ${Object.keys(checks).join(', ')}.`)
if (!only) console.log('This takes about four minutes on a quiet machine with 8 cores.')

async function check(name) {
  const start = Date.now()
  const { passed, text } = await checks[name]()
  console.log(`${passed ? 'passed' : 'FAILED'}: ${name} (${Math.round((Date.now() - start) / 1000)} s)`)
  if (!passed) {
    console.log(text)
    process.exitCode = 1
  }
}
await Promise.all(
  (only ? [[only]] : rows).map(async row => {
    for (const name of row) await check(name)
  }),
)
