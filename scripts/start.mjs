import { spawn } from 'node:child_process'
import { fail, install } from './install.mjs'

install()
const { buildPage } = await import('./build.mjs')
console.log('Building the game for the browser, if anything has changed …')
const { passed, text } = await buildPage()
if (!passed) fail(`${text}\nThe game could not be built.`)

const server = spawn(process.execPath, ['server'], { stdio: 'inherit' })
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal))
server.on('exit', code => process.exit(code ?? 0))
