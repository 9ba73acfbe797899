import type { Effect } from './effects'
import { midi } from './midi'
import type { Player } from './score'
import { writeLayers } from './synth'
import { ffmpeg, play } from './tools'

/** Some Android phones leave out the first play of what is shorter. */
const SHORTEST = 1

/** How loud an effect reaches the player, in LUFS over 0.4 s, after the game's own volume. */
const HEARD = -32

const players: Record<string, Player> = {
  bells: { program: 8, force: 92, reverb: 60 },
  metal: { program: 9, force: 84, reverb: 60 },
  marimba: { program: 12, force: 96 },
  xylophone: { program: 13, force: 84 },
  chimes: { program: 14, force: 90 },
  pizzicato: { program: 45, force: 100 },
  harp: { program: 46, force: 96 },
  timpani: { program: 47, force: 84 },
  strings: { program: 49, force: 70, lowest: 'G4' },
  choir: { program: 52, force: 74, lowest: 'G4' },
  trumpet: { program: 56, force: 84 },
  muted: { program: 59, force: 84 },
  horns: { program: 60, force: 90 },
  bassoon: { program: 70, force: 88 },
  flute: { program: 73, force: 84 },
  triangle: { drum: 81, force: 50 },
  cymbal: { drum: 49, force: 50 },
  block: { drum: 77, force: 100 },
}

function playerOf(name: string): Player {
  const player = players[name]
  if (!player) throw new Error(`Nobody plays "${name}"`)
  return player
}

export function renderEffect(
  name: string,
  { volume, emphasis = 0, notes = {}, layers = [], loop }: Effect,
  work: string,
  to: string,
): void {
  const file = `${work}/${name}`
  const [signs = 10, ...others] = Object.values(notes).map(part => part.split(' ').length)
  if (others.some(other => other !== signs)) throw new Error(`The parts of ${name} differ in length`)
  // A bar holds the whole effect; its tempo makes each sign a tenth of a second.
  const used = Object.fromEntries(Object.keys(notes).map(player => [player, playerOf(player)]))
  play(file, midi({ tempo: 240 / (signs / 10), players: used, sections: [{ chords: 'G', parts: notes }] }))
  writeLayers(`${file}.f32`, layers)

  const inputs = ['-i', `${file}.wav`, '-f', 'f32le', '-ar', '44100', '-ac', '1', '-i', `${file}.f32`]
  const join = '[a][b]amix=2:normalize=0:duration=longest,aformat=channel_layouts=mono'
  const end = loop
    ? `apad=whole_dur=${loop},atrim=end=${loop}`
    : 'areverse,silenceremove=start_periods=1:start_threshold=-52dB,afade=d=0.06,areverse,afade=d=0.004'
  ffmpeg(...inputs, '-filter_complex', `[0]volume=5dB[a];[1]aformat=channel_layouts=stereo[b];${join},${end}`, `${file}-mix.wav`)

  const gain = HEARD + emphasis - 20 * Math.log10(volume) - loudestMoment(`${file}-mix.wav`)
  const level = `volume=${gain}dB,alimiter=limit=0.8:attack=2:release=40:level=0:latency=1${loop ? '' : `,apad=whole_dur=${SHORTEST}`}`
  ffmpeg('-i', `${file}-mix.wav`, '-af', level, '-c:a', 'libmp3lame', '-b:a', '80k', `${to}/${name}.mp3`)
}

function loudestMoment(file: string): number {
  const said = ffmpeg('-i', file, '-af', 'adelay=500:all=1,apad=pad_dur=0.5,ebur128=framelog=info', '-f', 'null', '-')
  return Math.max(...[...said.matchAll(/ M:\s*(-?[\d.]+)/g)].map(([, value]) => Number(value)))
}
