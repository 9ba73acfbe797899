import { execFileSync } from 'node:child_process'
import { gradeStories } from '../../src/rules/school/gradeStory'
import { ffmpeg } from './tools'

/** The splash shows its first line after this pause, and the clip starts with it. */
const PAUSE = 1.5

/** The lines of each grade's splash, spoken in Spanish: the second one begins when its text shows. */
export const narrations = gradeStories.map(({ key, spanish_1, spanish_2, half, duration }) => ({
  name: key.replace('L', 'l'),
  lines: [spanish_1, spanish_2] as const,
  second: half / 1000 - PAUSE,
  length: duration / 1000 - PAUSE,
}))

const secondsOf = (file: string) =>
  Number(execFileSync('ffprobe', ['-v', 'error', '-show_entries', 'format=duration', '-of', 'csv=p=0', file], { encoding: 'utf8' }))

/** Speaks a line and takes the silence off both ends. Gives its length in seconds. */
function speak(line: string, file: string): number {
  const spoken = `${file}-raw.wav`
  execFileSync('pico2wave', ['-l', 'es-ES', '-w', spoken, `<pitch level="94"><speed level="96">${line}</speed></pitch>`])
  const trim = 'silenceremove=start_periods=1:start_threshold=-50dB,areverse'
  ffmpeg('-i', spoken, '-af', `${trim},${trim}`, `${file}.wav`)
  return secondsOf(`${file}.wav`)
}

export function renderNarration({ name, lines, second, length }: (typeof narrations)[number], work: string, to: string): void {
  const [first, last] = lines.map((line, place) => speak(line, `${work}/${name}-${place}`)) as [number, number]
  if (first > second || second + last > length)
    console.warn(`${name} is too long: ${first} of ${second} s, ${second + last} of ${length} s`)
  // Warmer, with a little air around it, and as loud as the voices of a phone.
  const colour = 'highpass=f=90,equalizer=f=220:t=q:w=1:g=2,equalizer=f=3200:t=q:w=1.5:g=-2,aecho=0.9:0.5:23|41:0.12|0.08'
  const level = 'acompressor=threshold=-22dB:ratio=3:attack=5:release=120,loudnorm=I=-18:TP=-2:LRA=7,aresample=24000'
  const mix = `[1]adelay=${second * 1000}[b];[0][b]amix=2:normalize=0:duration=longest,${colour},${level}`
  const inputs = ['-i', `${work}/${name}-0.wav`, '-i', `${work}/${name}-1.wav`]
  ffmpeg(...inputs, '-filter_complex', mix, '-ac', '1', '-c:a', 'libmp3lame', '-b:a', '48k', `${to}/${name}.mp3`)
}
