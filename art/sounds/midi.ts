import { lengthInBeats, type Piece, perform } from './score'

const TICKS = 480

/** A MIDI file that plays the piece `times` times in a row, of one player alone if asked. */
export function midi(piece: Piece, times = 1, alone?: string): Buffer {
  const events: { at: number; bytes: number[] }[] = []
  const add = (at: number, ...bytes: number[]) => events.push({ at: Math.round(at * TICKS), bytes })
  const microseconds = 60_000_000 / piece.tempo
  add(0, 0xff, 0x51, 3, microseconds >> 16, (microseconds >> 8) & 255, microseconds & 255)
  if (piece.kit) add(0, 0xc9, piece.kit)

  const channels = new Map<string, number>()
  let free = 0
  for (const [name, { drum, program = 0, bank = 0, volume = 100, pan = 64, reverb = 40 }] of Object.entries(piece.players)) {
    if (free === 9) free++
    const channel = drum ? 9 : free++
    if (channel > 15) throw new Error('More players than MIDI has channels')
    channels.set(name, channel)
    if (drum) continue // All drums share a channel: only their force tells them apart.
    add(0, 0xb0 | channel, 0, bank)
    add(0, 0xc0 | channel, program)
    for (const [control, value] of <const>[
      [7, volume],
      [10, pan],
      [91, reverb],
    ])
      add(0, 0xb0 | channel, control, value)
  }
  const whole = lengthInBeats(piece)
  for (const { player, pitch, force, start, end } of perform(piece)) {
    if (alone && player !== alone) continue
    for (let time = 0; time < times; time++) {
      add(time * whole + start, 0x90 | channels.get(player)!, pitch, force)
      add(time * whole + end, 0x80 | channels.get(player)!, pitch, 0)
      if (piece.players[player]?.sings)
        for (let part = 0; part < 1; part += 0.125) {
          const swell = end - start > 1.4 ? 18 * Math.sin(Math.PI * part) - 6 * part : 8
          add(time * whole + start + part * (end - start), 0xb0 | channels.get(player)!, 11, Math.round(109 + swell))
        }
    }
  }
  // At one moment, old notes end before new ones begin.
  events.sort((a, b) => a.at - b.at || Number(a.bytes[0]! >> 4 === 9) - Number(b.bytes[0]! >> 4 === 9))
  events.push({ at: events.at(-1)!.at + 2 * TICKS, bytes: [0xff, 0x2f, 0] })

  let last = 0
  const track = events.flatMap(({ at, bytes }) => {
    const wait = at - last
    last = at
    return [...variableLength(wait), ...bytes]
  })
  const header = Buffer.from([...Buffer.from('MThd'), 0, 0, 0, 6, 0, 0, 0, 1, TICKS >> 8, TICKS & 255, ...Buffer.from('MTrk'), 0, 0, 0, 0])
  header.writeUInt32BE(track.length, header.length - 4)
  return Buffer.concat([header, Buffer.from(track)])
}

function variableLength(value: number): number[] {
  const bytes = [value & 127]
  for (let rest = value >> 7; rest > 0; rest >>= 7) bytes.unshift((rest & 127) | 128)
  return bytes
}
