/*
 * Ends the walks' common server, then deletes its data folder.
 */
import { rmSync } from 'node:fs'
import { end } from './launch.mjs'

export default async function stop() {
  const { server, data } = globalThis.walks
  await end(server)
  rmSync(data, { recursive: true, force: true })
}
