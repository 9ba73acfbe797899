import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { fail, install } from './install.mjs'

install()
const { buildPage, exportFor } = await import('./build.mjs')
const { findChromium } = await import('../e2e/chromium.mjs')
const { run } = await import('./run.mjs')

/** The walks take longest, so everything else lets them go first. */
const later = { priority: 10 }

/** The server's tests run as the server does, without a bundler. */
const serverTests = () =>
  readdirSync('server', { recursive: true })
    .filter(name => name.endsWith('.test.ts'))
    .map(name => join('server', name))

const bin = name => `node_modules/${name}`
const checks = {
  types: () => run([bin('typescript/bin/tsc'), '--noEmit']),
  style: () => run([bin('@biomejs/biome/bin/biome'), 'check', '--error-on-warnings', '.']),
  walks: async () => {
    if (!findChromium())
      return { passed: false, text: 'Chromium is missing. Install it (on Debian: apt-get install chromium) or name it in CHROMIUM.' }
    const page = await buildPage()
    return page.passed ? run([bin('jest/bin/jest.js'), '--config', 'e2e/jest.config.js', '--maxWorkers=4']) : page
  },
  phones: () => exportFor('out/phones', ['ios', 'android'], later),
  units: () => run([bin('jest/bin/jest.js'), '--maxWorkers=4'], later),
  server: () => run(['--import', 'tsx', '--test', ...serverTests()], later),
}

const only = process.argv[2]
if (only && !checks[only]) fail(`There is no check "${only}". There are: ${Object.keys(checks).join(', ')}.`)
const chosen = Object.entries(checks).filter(([name]) => !only || name === only)
if (!only) console.log('This takes about four minutes on a quiet machine with 8 cores.')
const start = Date.now()
const results = await Promise.all(
  chosen.map(async ([name, check]) => {
    const { passed, text } = await check()
    console.log(`${passed ? 'passed' : 'FAILED'}: ${name} (${Math.round((Date.now() - start) / 1000)} s)`)
    if (!passed) console.log(text)
    return passed
  }),
)
process.exit(results.every(Boolean) ? 0 : 1)
