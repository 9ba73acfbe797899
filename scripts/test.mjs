import { spawn } from 'node:child_process'
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { fail, install } from './install.mjs'

install()
const { buildPage, exportFor } = await import('./build.mjs')
const { findChromium } = await import('../e2e/chromium.mjs')

const only = process.argv[2]

/** Runs a command and gives what it printed, so that checks side by side don't mix their words. */
function run(command, ...options) {
  return new Promise(resolve => {
    const child = spawn(process.execPath, [command, ...options], { stdio: ['ignore', 'pipe', 'pipe'] })
    let text = ''
    for (const stream of [child.stdout, child.stderr]) stream.on('data', piece => (text += piece))
    child.on('exit', code => resolve({ passed: code === 0, text }))
  })
}

/** The server's tests run as the server does, without a bundler. */
const findTests = folder =>
  readdirSync(folder, { recursive: true })
    .filter(name => name.endsWith('.test.ts'))
    .map(name => join(folder, name))

const bin = name => `node_modules/${name}`
const checks = {
  types: () => run(bin('typescript/bin/tsc'), '--noEmit'),
  style: () => run(bin('@biomejs/biome/bin/biome'), 'check', '--error-on-warnings', '.'),
  phones: async () => ({ passed: exportFor('out/phones', 'ios', 'android'), text: '' }),
  units: () => run(bin('jest/bin/jest.js'), '--maxWorkers=4'),
  server: () => run('--import', 'tsx', '--test', ...findTests('server')),
  walks: async () => {
    if (!findChromium())
      return { passed: false, text: 'Chromium is missing. Install it (on Debian: apt-get install chromium) or name it in CHROMIUM.' }
    if (!buildPage()) return { passed: false, text: 'The page could not be built.' }
    return run(bin('jest/bin/jest.js'), '--config', 'e2e/jest.config.js', '--maxWorkers=3')
  },
}

if (only && !checks[only]) fail(`There is no check "${only}". There are: ${Object.keys(checks).join(', ')}.`)
let failed = 0
let passed = 0
for (const [name, check] of Object.entries(checks)) {
  if (only && name !== only) continue
  const start = Date.now()
  const result = await check()
  console.log(`${result.passed ? 'passed' : 'FAILED'}: ${name} (${Math.round((Date.now() - start) / 1000)} s)`)
  if (result.text && (!result.passed || ['units', 'server', 'walks'].includes(name))) console.log(result.text)
  if (result.passed) passed++
  else failed++
}
console.log(`${passed} passed, ${failed} failed`)
process.exit(failed ? 1 : 0)
