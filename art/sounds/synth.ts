/* The few sounds that no instrument of the soundfont makes. Shapes run over a sound's own time, 0 to 1. */
import { writeFileSync } from 'node:fs'
import { RATE } from './tools'

type Shape = (part: number) => number
export type Layer = { at: number; length: number; make: (samples: number) => number[] }

/** Quick in, slowly out. */
export const struck =
  (decay = 5): Shape =>
  part =>
    Math.min(1, part * 40) * Math.exp(-decay * part) * Math.min(1, (1 - part) * 20)
/** Swells and goes. */
export const breath: Shape = part => Math.sin(Math.PI * part) ** 2
export const glide =
  (from: number, to: number): Shape =>
  part =>
    from * (to / from) ** part

/** A tone with its overtones' strengths. */
export const tone = (at: number, length: number, pitch: Shape, loud: Shape, overtones = [1]): Layer => ({
  at,
  length,
  make: samples => {
    let turn = 0
    return Array.from({ length: samples }, (_, i) => {
      turn += (2 * Math.PI * pitch(i / samples)) / RATE
      return loud(i / samples) * overtones.reduce((sum, strength, k) => sum + strength * Math.sin((k + 1) * turn), 0)
    })
  },
})

/** Noise around a moving pitch: air, wood, sand. */
export const noise = (at: number, length: number, pitch: Shape, loud: Shape, width = 0.5): Layer => ({
  at,
  length,
  make: samples => {
    let [low, band, seed] = [0, 0, 4711]
    return Array.from({ length: samples }, (_, i) => {
      seed = (seed * 48271) % 2147483647
      const step = 2 * Math.sin((Math.PI * Math.min(7000, pitch(i / samples))) / RATE)
      low += step * band
      band += step * (seed / 1073741824 - 1 - low - width * band)
      return loud(i / samples) * band
    })
  },
})

/** A bright voice: overtones near the two formants of a vowel are strong. */
export const voice = (at: number, length: number, pitch: Shape, loud: Shape, formants = [650, 2300]): Layer => ({
  at,
  length,
  make: samples =>
    tone(
      at,
      length,
      pitch,
      loud,
      Array.from({ length: 9 }, (_, k) =>
        formants.reduce((sum, f, j) => sum + Math.exp(-((((k + 1) * pitch(0.3) - f) / 350) ** 2)) / (1 + j), 0.02),
      ),
    ).make(samples),
})

export function writeLayers(file: string, layers: Layer[]) {
  const sum = new Float32Array(Math.ceil(RATE * Math.max(0.1, ...layers.map(({ at, length }) => at + length))))
  for (const { at, length, make } of layers)
    make(Math.round(length * RATE)).forEach((value, i) => {
      const k = Math.round(at * RATE) + i
      if (k < sum.length) sum[k]! += value / 4
    })
  writeFileSync(file, Buffer.from(sum.buffer))
}
