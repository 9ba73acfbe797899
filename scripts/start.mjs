/*
 * Runs the server as a child process, passes stop signals on to it and ends with its exit code.
 */
import { spawn } from 'node:child_process'
import './page.mjs'

const server = spawn(process.execPath, ['server'], { stdio: 'inherit' })
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal))
server.on('exit', code => process.exit(code ?? 0))
