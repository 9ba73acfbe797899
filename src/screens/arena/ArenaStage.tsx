import { useMemo } from 'react'
import { View, type ViewStyle } from 'react-native'
import { useLayout, useReducedMotion } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { DropIn } from '../../kit/motion/DropIn'
import { Moving } from '../../platform/moving'
import { soft } from '../../platform/poses'
import { Vector } from '../../platform/vector'

const SEARCH = 1000
/** A beam of light that widens downwards, 100 wide. */
const beam = (length: number) => [{ d: `M42 0H58L96 ${length}H4z`, fill: '#fff3c4', opacity: 0.2 }]

/** The player's beast in the spotlight: two beams look for it, and it drops into them. `size` in points. */
export function ArenaStage({ beast, size, style }: { beast: string; size: number; style?: ViewStyle }) {
  const { height } = useLayout()
  const light: ViewStyle = {
    position: 'absolute',
    left: -0.08 * size,
    right: -0.08 * size,
    bottom: -0.07 * size,
    height: 0.2 * size,
    borderRadius: '50%',
    backgroundColor: 'rgba(255,236,170,.55)',
  }
  return (
    <View style={[{ width: size, height: size, pointerEvents: 'none' }, style]}>
      <Beam size={size} length={height} from={-34} stands={-7} />
      <Beam size={size} length={height} from={38} stands={9} />
      <View style={light} />
      <DropIn delay={SEARCH / 2}>
        <StandingBeast beast={beast} size={size} reverse />
      </DropIn>
    </View>
  )
}

/** Swings over the sand once, from one angle to where it stays. */
function Beam({ size, length, from, stands }: { size: number; length: number; from: number; stands: number }) {
  const still = useReducedMotion()
  const searching = useMemo(
    () => ({
      poses: soft([
        { at: 0, turn: from },
        { at: 0.6, turn: -from / 2 },
        { at: 1, turn: stands },
      ]),
      duration: SEARCH,
      stays: true,
    }),
    [from, stands],
  )
  const long = (100 * length) / size
  const shapes = useMemo(() => beam(long), [long])
  const place: ViewStyle = { position: 'absolute', left: 0, bottom: 0.02 * size, transformOrigin: 'top' }
  return (
    <Moving motion={still ? undefined : searching} style={[place, still && { transform: [{ rotate: `${stands}deg` }] }]}>
      <Vector box={[0, 0, 100, long]} shapes={shapes} width={size} height={length} />
    </Moving>
  )
}
