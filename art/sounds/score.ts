import { type Chord, chord, note, voicing } from './notes'

/** One instrument. `program` counts from 0 as in General MIDI; a `drum` is a key of the drum kit. */
export type Player = {
  program?: number
  bank?: number
  drum?: number
  /** How hard it plays (1 to 127), and its place in the mix: volume, pan and reverb (0 to 127). */
  force: number
  volume?: number
  pan?: number
  reverb?: number
  /** Where its chords lie, and how much of a written note sounds. */
  lowest?: string
  length?: number
  /** Its long notes swell and fade, as with breath or a bow. */
  sings?: boolean
}

/**
 * Chords and parts are written bar by bar, parted by "|". A part shorter than its section starts again.
 * A bar is divided evenly by the signs in it:
 *   G4 a note, 0 1 2 … a voice of the chord from below, c the whole chord, p the chord where it changes,
 *   r f o the root, fifth and octave for a bass, a the step below the next root, x X a drum (X is louder),
 *   - hold on, . silence
 */
type Section = { chords: string; force?: number; parts: Record<string, string> }
export type Piece = { tempo: number; kit?: number; players: Record<string, Player>; sections: Section[] }
type Sounding = { player: string; pitch: number; force: number; start: number; end: number }

const BEATS = 4
const bars = (text: string) => text.split('|').map(bar => bar.trim())
const signs = (bar: string) => (bar.includes(' ') ? bar.split(/\s+/) : [...bar])

/** Always the same "chance", so that a piece sounds the same each time it is rendered. */
function dice(seed: number) {
  let last = seed
  return () => {
    last = (last * 48271) % 2147483647
    return last / 2147483647
  }
}

export const lengthInBeats = (piece: Piece) => piece.sections.reduce((sum, { chords }) => sum + bars(chords).length * BEATS, 0)

/** Everything that sounds in the piece, in beats from its start. */
export const perform = (piece: Piece): Sounding[] =>
  Object.entries(piece.players).flatMap(([name, player], index) => performPart(piece, name, player, dice(index + 7)))

/** A sign of a part where it stands: its chord, the one after it, and how long it sounds. */
type Place = { sign: string; now: Chord; next: Chord; bar: number; beat: number; size: number; start: number; force: number }

function performPart(piece: Piece, name: string, player: Player, chance: () => number): Sounding[] {
  const lowest = note(player.lowest ?? (player.program! < 32 || player.program! > 39 ? 'G3' : 'E2'))
  const played: Sounding[] = []
  let held: Sounding[] = []
  let before: number[] | undefined
  let beforeName = ''
  for (const { sign, now, next, bar, beat, size, start, force } of places(piece, name)) {
    if (bar + beat === 0) held = []
    if (sign === '-' || (sign === 'p' && held.length > 0 && now.name === beforeName)) {
      for (const sounding of held) sounding.end = start + size
      continue
    }
    held = []
    if (sign === '.') continue
    if (now.name !== beforeName || !before) before = voicing(now, lowest, before)
    beforeName = now.name
    const strength = player.force + force + emphasis(bar, beat) + (sign === 'X' ? 16 : 0)
    for (const pitch of pitches(sign, player, now, next, before, lowest)) {
      const late = (chance() * 0.008 * piece.tempo) / 60
      const touch = Math.round(Math.min(127, Math.max(12, strength + 8 * chance() - 4)))
      held.push({ player: name, pitch, start: start + late, end: start + size, force: touch })
    }
    played.push(...held)
  }
  const { length = 0.95 } = player
  return played.map(sounding => ({ ...sounding, end: sounding.start + (sounding.end - sounding.start) * length }))
}

/** The first beat is the strongest, and four bars swell and fade together. */
const emphasis = (bar: number, beat: number) =>
  (beat === 0 ? 6 : beat === 2 ? 3 : Number.isInteger(beat) ? 0 : -5) + 7 * Math.sin((Math.PI * ((bar % 4) + beat / BEATS)) / 4)

function* places(piece: Piece, name: string): Generator<Place> {
  let sectionStart = 0
  for (const [index, { chords: written, parts, force = 0 }] of piece.sections.entries()) {
    const chords = bars(written).map(bar => bar.split(/\s+/).map(chord))
    const part = parts[name] === undefined ? [] : bars(parts[name]).map(signs)
    const after = chord(piece.sections[(index + 1) % piece.sections.length]!.chords.trim().split(/\s+/)[0]!)
    for (const [bar, inBar] of chords.entries()) {
      const all = part[bar % part.length] ?? []
      const size = BEATS / all.length
      for (const [place, sign] of all.entries()) {
        const turn = Math.floor((place / all.length) * inBar.length)
        const next = inBar[turn + 1] ?? chords[bar + 1]?.[0] ?? after
        const beat = place * size
        yield { sign, now: inBar[turn]!, next, bar, beat, size, start: sectionStart + bar * BEATS + beat, force }
      }
    }
    sectionStart += chords.length * BEATS
  }
}

function pitches(sign: string, player: Player, now: Chord, next: Chord, voices: number[], lowest: number): number[] {
  const above = (tone: number) => lowest + ((((tone - lowest) % 12) + 12) % 12)
  if (player.drum) return [player.drum]
  if (/^[A-G]/.test(sign)) return [note(sign)]
  if (/\d/.test(sign)) return [voices[Number(sign) % voices.length]! + 12 * Math.floor(Number(sign) / voices.length)]
  if (sign === 'c' || sign === 'p') return voices
  if (sign === 'r') return [above(now.bass)]
  if (sign === 'o') return [above(now.bass) + 12]
  if (sign === 'f') return [above(now.tones.find(tone => (tone - now.tones[0]! + 12) % 12 === 7) ?? now.bass)]
  if (sign === 'a') return [above(next.bass) - 1]
  throw new Error(`"${sign}" is no sign of a part`)
}
