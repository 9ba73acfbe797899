import { memo } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { look, Picture, useLayout } from '../../kit'
import { useSafeArea } from '../../platform/safeArea'
import { type Shape, Vector } from '../../platform/vector'
import type { RacePlayer } from '../../rules/contests/raceRecords'
import { Lane } from './Lane'
import type { RaceState } from './raceState'
import { useTrack } from './trackLayout'

/** Where the rail stands in the picture of the seats, as a share of its width. */
const RAIL = 186 / 1688

/** The people on their seats, and the sand below. */
export const Seats = memo(() => {
  const { width, height } = useLayout()
  const { left, right } = useSafeArea()
  const { top } = useTrack(0)
  const full = Math.max(width + left + right, (height / 844) * 1688 * 0.6)
  const box: ViewStyle = { position: 'absolute', left: -left, width: full, height: full / 2, top: top - full * RAIL }
  return (
    <View style={[StyleSheet.absoluteFill, { left: -left, right: -right, backgroundColor: '#efcb8b', pointerEvents: 'none' }]}>
      <Picture name="arena-race" fit="fill" style={[box, { left: 0 }]} />
    </View>
  )
})

type Props = {
  race: RaceState
  isWaiting: boolean
  /** Whether pressing the lane does anything. */
  canPress: (racer: RacePlayer) => boolean
  onPress: (racer: RacePlayer) => void
}

/** The lanes. Free places are empty ones before the start. */
export function Track({ race, isWaiting, canPress, onPress }: Props) {
  const { players, currentStandings, totalSlots } = race
  const track = useTrack(Math.max(players.length, isWaiting ? Math.min(10, totalSlots) : 0))
  const { u, lanes, lane, top, height, board } = track
  const places = new Map(currentStandings.map(({ username }, place) => [username, place + 1]))
  return (
    <View style={[styles.track, { top, height }]}>
      {Array.from({ length: lanes }, (_, place) => {
        const ground: ViewStyle = {
          height: lane,
          backgroundColor: place % 2 ? '#f6daa2' : '#efcb8b',
          borderTopWidth: 0.5 * u,
          borderColor: '#fff3d6',
        }
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: lanes never change their places.
          <View key={place} style={ground}>
            <View style={{ width: board, height: '100%', backgroundColor: 'rgba(255,255,255,.42)' }} />
          </View>
        )
      })}
      <Finish {...track} />
      {players.map((racer, index) => (
        <Lane
          key={racer.id}
          racer={racer}
          race={race}
          track={track}
          top={index * lane}
          place={isWaiting ? undefined : places.get(racer.username)}
          isWaiting={isWaiting}
          onPress={canPress(racer) ? onPress : undefined}
        />
      ))}
    </View>
  )
}

const ROWS = 10
/** Leans a little, like the lanes seen from the seats. */
const checks: Shape[] = Array.from({ length: ROWS }, (_, row) =>
  [0, 1, 2].map(column => {
    const [x, y] = [column * 8.6 + row * 1.5, row * 14.3]
    return { d: `M${x} ${y}h8.6v14.3h-8.6z`, fill: (row + column) % 2 ? '#fffdf4' : '#4f4670' }
  }),
).flat()

const Finish = memo(({ u, height, width }: { u: number; height: number; width: number }) => {
  const flag = 11 * u
  return (
    <View style={{ position: 'absolute', left: width * 0.9, top: 0, pointerEvents: 'none' }}>
      <Vector box={[0, 0, 41, 143]} shapes={checks} width={(height * 41) / 143} height={height} />
      <View style={{ position: 'absolute', left: -0.6 * u, top: 0.4 * u - flag }}>
        <FinishFlag height={flag} />
      </View>
    </View>
  )
})

const squares = Array.from({ length: 12 }, (_, place) => {
  const [row, column] = [Math.floor(place / 4), place % 4]
  const wave = [0, -1.4, 0, 1.4][column]!
  return { row, d: `M${8 + column * 6} ${5 + row * 6 + wave}h6v6h-6z`, fill: (row + column) % 2 ? '#fffdf4' : '#4f4670' }
})
const flagShapes: Shape[] = [
  { d: 'M4 3V38', stroke: look.ink, strokeWidth: 5.4 },
  { d: 'M4 3V38', stroke: look.yellow, strokeWidth: 2.8 },
  ...squares.map(({ d }) => ({ d, stroke: look.ink, strokeWidth: 2.6 })),
  ...squares.map(({ d, fill }) => ({ d, fill })),
]

/** The flag that ends a race. `height` in points. */
export const FinishFlag = ({ height }: { height: number }) => (
  <Vector box={[0, 0, 36, 40]} shapes={flagShapes} width={height * 0.9} height={height} />
)

const styles = StyleSheet.create({
  track: { position: 'absolute', left: 0, right: 0 },
})
