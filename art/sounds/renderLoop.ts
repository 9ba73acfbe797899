import { midi } from './midi'
import { lengthInBeats, type Piece } from './score'
import { ffmpeg, loudness, play, RATE } from './tools'

const LOUDNESS = -12

/** Renders a loop without a seam: it is played twice, and the second time is kept, which begins with what still rings from the first. */
export function renderLoop(name: string, piece: Piece, work: string, to: string): void {
  const file = `${work}/${name}`
  play(file, midi(piece, 2))
  const samples = Math.round(((lengthInBeats(piece) * 60) / piece.tempo) * RATE)
  const second = `atrim=start_sample=${samples}:end_sample=${2 * samples},asetpts=PTS-STARTPTS`
  const tone = 'highpass=f=32,acompressor=threshold=-24dB:ratio=2:attack=25:release=250:knee=6'
  const gain = LOUDNESS - loudness(`${file}.wav`, `${tone},${second}`)
  const level = `volume=${gain}dB,alimiter=limit=0.8:attack=5:release=80:level=0:latency=1`
  const plain = ['-c:a', 'pcm_s16le', '-map_metadata', '-1', '-fflags', '+bitexact']
  ffmpeg('-i', `${file}.wav`, '-af', `${tone},${level},${second}`, ...plain, `${file}-loop.wav`)
  ffmpeg('-i', `${file}-loop.wav`, '-c:a', 'libmp3lame', '-b:a', '112k', `${to}/${name}.mp3`)
}
