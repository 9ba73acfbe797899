import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Badge, Beast, useReducedMotion } from '../../kit'
import { Reveal } from '../../kit/motion/Reveal'
import { Moving } from '../../platform/moving'
import { useOwner } from '../../platform/owner'
import { soft } from '../../platform/poses'
import type { MapLocation } from '../../rules/island/mapRecords'
import { Grass } from './Grass'
import type { Cell } from './grid'

/** The land lies in the sun, the grass moves, the beast comes out of it: then its window opens. */
const SEEN = 2_400
const RISES = 1_100

type Waiting = MapLocation['beastShowing']

/**
 * A beast that waits when the player comes to the island is sighted before its window opens. One that the hero walks into shows its window at
 * once.
 */
export function useSighting(beast: Waiting, isHere: boolean): { sighted?: string; isWindowOpen: boolean } {
  const owner = useOwner()
  const [first] = useState(beast)
  const [isOver, setOver] = useState(false)
  useEffect(() => (isHere && first ? owner.after(SEEN, () => setOver(true)) : undefined), [owner, isHere, first])
  const sighted = beast && first && beast.beast === first.beast ? beast.beast : undefined
  return { sighted, isWindowOpen: !!beast && (!sighted || isOver) }
}

/** In cells of the map. */
const BEAST = 4.4
const ASIDE = 5.7

/** A wild beast rises out of the grass beside the hero, who starts. */
export function Sighting({ beast, at, size }: { beast: string; at: Cell; size: number }) {
  const still = useReducedMotion()
  const side = BEAST * size
  const rise = useMemo(() => {
    const heights = [1, -0.1, 0.03, 0].map((low, place) => ({ at: place / 3, y: low * side }))
    return { poses: still ? fades : soft(heights), duration: 600, delay: RISES }
  }, [still, side])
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

const fades = [
  { at: 0, opacity: 0 },
  { at: 1, opacity: 1 },
]

const styles = StyleSheet.create({
  start: { position: 'absolute', width: 0, height: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  middle: { right: 'auto', top: 'auto' },
})
