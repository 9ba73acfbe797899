/** Notes are MIDI numbers: "C4" is 60. */
const steps: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 }

/** How far "F#" or "Bb" lies above C, 0 to 11. */
const pitchClass = (name: string) =>
  (steps[name.charAt(0)]! + (name.includes('#') ? 1 : 0) - (name.slice(1).includes('b') ? 1 : 0) + 12) % 12

export const note = (name: string) => pitchClass(name) + 12 * (Number(name.at(-1)) + 1)

const chordTones: Record<string, number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  7: [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  sus4: [0, 5, 7],
  add9: [0, 2, 4, 7],
  m6: [0, 3, 7, 9],
  m7b5: [0, 3, 6, 10],
  5: [0, 7],
}

export type Chord = { name: string; tones: number[]; bass: number }

/** Reads "Am7" or "D/F#". */
export function chord(name: string): Chord {
  const [, root = '', kind = '', bass] = name.match(/^([A-G][#b]?)([^/]*)(?:\/(.+))?$/) ?? []
  const tones = chordTones[kind]!.map(step => (pitchClass(root) + step) % 12)
  return { name, tones, bass: pitchClass(bass ?? root) }
}

/** The close position of a chord whose voices move least from the chord before. */
export function voicing({ tones }: Chord, lowest: number, before?: number[]): number[] {
  const positions = tones.flatMap((_, turn) =>
    [0, 12].map(octave => {
      const order = [...tones.slice(turn), ...tones.slice(0, turn)]
      let last = lowest - 1 + octave / 2
      return order.map(tone => {
        last += ((((tone - last - 1) % 12) + 12) % 12) + 1
        return last
      })
    }),
  )
  const middle = (notes: number[]) => notes.reduce((sum, n) => sum + n, 0) / notes.length
  const movement = (notes: number[]) =>
    (before ? notes.reduce((sum, n) => sum + Math.min(...before.map(b => Math.abs(b - n))), 0) : 0) +
    0.5 * Math.abs(middle(notes) - lowest - 7)
  return positions.sort((a, b) => movement(a) - movement(b))[0]!
}
