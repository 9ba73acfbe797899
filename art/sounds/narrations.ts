import { execFileSync } from 'node:child_process'
import { gradeStories } from '../../src/rules/school/gradeStory'
import { ffmpeg, loudness } from './tools'

/** The splash shows its first line after this pause, and the clip starts with it. */
const PAUSE = 1.5
/** In percent: beginners listen. */
const PACE = 82
/** In LUFS, of each line by itself: what is measured as a whole turns up after the pause. */
const LOUDNESS = -18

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
  execFileSync('pico2wave', ['-l', 'es-ES', '-w', spoken, `<pitch level="94"><speed level="${PACE}">${line}</speed></pitch>`])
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
  const tone = `${colour},acompressor=threshold=-22dB:ratio=3:attack=5:release=120`
  const files = lines.map((_, place) => `${work}/${name}-${place}.wav`)
  const [one, two] = files.map(file => `${tone},volume=${LOUDNESS - loudness(file, tone)}dB`)
  const end = 'alimiter=limit=0.6:attack=5:release=80:level=0:latency=1,aresample=24000'
  const mix = `[0]${one}[a];[1]${two},adelay=${second * 1000}[b];[a][b]amix=2:normalize=0:duration=longest,${end}`
  const inputs = files.flatMap(file => ['-i', file])
  ffmpeg(...inputs, '-filter_complex', mix, '-ac', '1', '-c:a', 'libmp3lame', '-b:a', '48k', `${to}/${name}.mp3`)
}
