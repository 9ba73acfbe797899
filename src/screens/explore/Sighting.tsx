import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Badge, Beast, useReducedMotion } from '../../kit'
import { Reveal } from '../../kit/motion/Reveal'
import { Moving } from '../../platform/moving'
import { useOwner } from '../../platform/owner'
import { soft } from '../../platform/poses'
import { Grass } from './Grass'
import type { Cell } from './grid'

/** The land lies in the sun, the grass moves, the beast comes out of it: then its window opens. */
const SEEN = 2_400
const RISES = 1_100

/** Whether the window of a beast that waits at the opening may show. One that the hero walks into shows at once. */
export function useSighting(waits: boolean, isHere: boolean): boolean {
  const owner = useOwner()
  const still = useReducedMotion()
  const [isOver, setOver] = useState(still || !waits)
  useEffect(() => (isHere && !isOver ? owner.after(SEEN, () => setOver(true)) : undefined), [owner, isHere, isOver])
  return isOver
}

/** In cells of the map. */
const BEAST = 4.4
const ASIDE = 5.7

/** A wild beast rises out of the grass beside the hero, who starts. */
export function Sighting({ beast, at, size }: { beast: string; at: Cell; size: number }) {
  const side = BEAST * size
  const rise = useMemo(() => {
    const heights = [1, -0.1, 0.03, 0]
    return { poses: soft(heights.map((low, place) => ({ at: place / 3, y: low * side }))), duration: 600, delay: RISES }
  }, [side])
  const box: ViewStyle = {
    position: 'absolute',
    left: (at.x + ASIDE) * size,
    top: (at.y + 1.4) * size - side,
    width: side,
    height: side,
    overflow: 'hidden',
    pointerEvents: 'none',
  }
  return (
    <>
      <View style={box}>
        <Moving motion={rise}>
          <Beast beast={beast} type="idle" size={side} noScale ignoreSide />
        </Moving>
        <Grass width={side} />
      </View>
      <Reveal at={RISES + 250} duration={400} style={[styles.start, { left: (at.x + 0.5) * size, top: (at.y - 1.6) * size }]}>
        <Badge size={7} style={styles.middle} />
      </Reveal>
    </>
  )
}

const styles = StyleSheet.create({
  start: { position: 'absolute', width: 0, height: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  middle: { right: 'auto', top: 'auto' },
})
