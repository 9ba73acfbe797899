import { spawn } from 'node:child_process'

/** Runs a program of Node to its end, and keeps what it prints, so that programs side by side don't mix their words. */
export function run(options, env = {}, cwd = '.') {
  return new Promise(resolve => {
    const child = spawn(process.execPath, options, { stdio: ['ignore', 'pipe', 'pipe'], env: { ...process.env, ...env }, cwd })
    let text = ''
    for (const stream of [child.stdout, child.stderr]) stream.on('data', piece => (text += piece))
    child.on('close', code => resolve({ passed: code === 0, text }))
  })
}
