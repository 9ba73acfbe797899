import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'

const stamp = 'node_modules/.quillmere-installed'

/** Installs the libraries when the list of them has changed since the last time. */
export function install() {
  const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex')
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return
  console.log('Installing the libraries …')
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
  })
  if (status !== 0) fail('The libraries could not be installed. Is this machine online?')
  mkdirSync('node_modules', { recursive: true })
  writeFileSync(stamp, wanted)
}

export function fail(message) {
  console.error(message)
  process.exit(1)
}
