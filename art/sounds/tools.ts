import { execFileSync, spawnSync } from 'node:child_process'
import { writeFileSync } from 'node:fs'

export const RATE = 44_100

/** Plays notes with the system's own General MIDI soundfont into `file.wav`. */
export function play(file: string, notes: Buffer): void {
  writeFileSync(`${file}.mid`, notes)
  const room = ['-o', 'synth.reverb.room-size=0.55', '-o', 'synth.reverb.level=0.6', '-o', 'synth.polyphony=512']
  const form = ['-niq', '-r', `${RATE}`, '-g', '0.5', '-C', '0', '-O', 'float', '-T', 'wav']
  execFileSync('fluidsynth', [...form, ...room, '-F', `${file}.wav`, `${file}.mid`])
}

/** Runs ffmpeg and gives what it says. */
export function ffmpeg(...options: string[]): string {
  const { stderr, status } = spawnSync('ffmpeg', ['-hide_banner', '-nostats', '-y', ...options], { encoding: 'utf8', maxBuffer: 1e9 })
  if (status !== 0) throw new Error(stderr)
  return stderr
}

/** Integrated loudness in LUFS after the given filters. */
export function loudness(file: string, filters = 'anull'): number {
  const said = ffmpeg('-i', file, '-af', `${filters},ebur128`, '-f', 'null', '-')
  return Number([...said.matchAll(/I:\s+(-?[\d.]+) LUFS/g)].at(-1)?.[1])
}
