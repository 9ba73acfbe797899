/**
 * Makes every sound of the game: `npm run sounds`, or `npm run sounds win` for those whose name holds "win".
 * Needs fluidsynth, the MuseScore General soundfont, ffmpeg and pico2wave. The results are committed, so nobody needs them to play.
 */
import { mkdirSync } from 'node:fs'
import { effects } from './effects'
import { battle, boss, wander } from './loops'
import { narrations, renderNarration } from './narrations'
import { renderEffect } from './renderEffect'
import { renderLoop } from './renderLoop'

const work = 'out/sounds'
const to = 'src/assets/sounds'
const wanted = (name: string) => !process.argv[2] || name.includes(process.argv[2])

mkdirSync(work, { recursive: true })
for (const [name, piece] of Object.entries({ rpg: wander, battlesong: battle, bosses: boss })) {
  if (wanted(name)) renderLoop(name, piece, work, to)
}
for (const [name, effect] of Object.entries(effects)) if (wanted(name)) renderEffect(name, effect, work, to)
for (const narration of narrations) if (wanted(narration.name)) renderNarration(narration, work, to)
