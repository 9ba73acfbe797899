/*
 * Builds a tiny web app with one button that counts its presses, and serves it as the baseline
 * that the game's times are compared with. Its sources are kept as strings, written into a folder
 * and exported there by a separate program. That takes a while, so a stamp beside the result lets
 * later calls skip it. `serveEmptyApp` builds first and then listens; its caller has to close the
 * server.
 */
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import Fastify from 'fastify'
import { run } from '../../scripts/run.mjs'
import { addPage } from '../../server/page'

const FOLDER = 'out/empty'

/** An app that does next to nothing: what it takes, the toolkit and the browser take by themselves. */
const files = {
  'app.json': '{ "expo": { "name": "Empty", "slug": "empty", "platforms": ["web"], "web": { "bundler": "metro", "output": "single" } } }',
  'package.json': '{ "name": "empty", "main": "index.js" }',
  'metro.config.js': `
const { getDefaultConfig } = require('expo/metro-config')
const { resolve } = require('node:path')
module.exports = { ...getDefaultConfig(__dirname), watchFolders: [resolve(__dirname, '../../node_modules')] }
`,
  'index.js': `
import { registerRootComponent } from 'expo'
import { useState } from 'react'
import { Pressable, Text, View } from 'react-native'

registerRootComponent(() => {
  const [presses, setPresses] = useState(0)
  // The stopwatch asks what is shown as it asks the game.
  globalThis.game = { state: { gameScreen: 'after ' + presses } }
  return (
    <View testID="screen" style={{ flex: 1 }}>
      <Pressable role="button" onPress={() => setPresses(presses + 1)}><Text>{'Presses: ' + presses}</Text></Pressable>
    </View>
  )
})
`,
}

/** Builds it, unless that was done with the same libraries. */
async function build(): Promise<void> {
  // The stamp holds the sources and the whole lock file, so that a change to either, even one
  // library's new version, leads to a new build.
  const stamp = join(FOLDER, 'dist', '.source')
  const state = JSON.stringify(files) + readFileSync('package-lock.json', 'utf8')
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === state) return
  console.log('Building an empty app, this once …')
  mkdirSync(FOLDER, { recursive: true })
  for (const [name, content] of Object.entries(files)) writeFileSync(join(FOLDER, name), content)
  const settings = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' }
  const program = resolve('node_modules/expo/bin/cli')
  const { passed, text } = await run([program, 'export', '--output-dir', 'dist', '--platform', 'web'], settings, FOLDER)
  if (!passed) throw new Error(`The empty app could not be built.\n${text}`)
  // Written last: a failed export throws before this, so the next call with the same sources
  // builds again.
  writeFileSync(stamp, state)
}

/** Serves the empty app as the game's own server would. */
export async function serveEmptyApp(): Promise<{ address: string; close: () => Promise<unknown> }> {
  await build()
  const app = Fastify()
  addPage(app, join(FOLDER, 'dist'))
  // Port 0 lets the system choose a free one, which is why the address is known only from here.
  const address = await app.listen({ port: 0 })
  return { address: `${address}/`, close: () => app.close() }
}
