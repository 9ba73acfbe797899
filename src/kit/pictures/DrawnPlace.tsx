import { type ReactNode, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Moving } from '../../platform/moving'
import { endless, soft } from '../../platform/poses'
import { useWindowPlace } from '../../platform/safeArea'
import { Picture, useLayout, useReducedMotion } from '..'

/** On which all backgrounds are drawn. */
const GRID = { width: 1688, height: 844 }

/** The whole window, also where no control may stand. */
function useWindow() {
  const { width, height } = useLayout()
  const place = useWindowPlace()
  return { place, width: width - place.left - place.right, height: height - place.top - place.bottom }
}

/** A background with somebody in it: told how many points one step of its grid takes, they stand where they were drawn. */
export function DrawnPlace({ name, children }: { name: PictureName; children?: (scale: number) => ReactNode }) {
  const { place, width, height } = useWindow()
  const scale = Math.max(width / GRID.width, height / GRID.height)
  const [wide, high] = [GRID.width * scale, GRID.height * scale]
  return (
    <View style={[place, styles.still]}>
      <View style={{ position: 'absolute', left: (width - wide) / 2, top: (height - high) / 2, width: wide, height: high }}>
        <Picture name={name} fit="fill" style={StyleSheet.absoluteFill} />
        {children?.(scale)}
      </View>
    </View>
  )
}

const DRIFT = 36_000
/** Width and height of the drawn clouds. */
const SHAPE = 1688 / 316

/** Clouds along the lower edge, before everything else. They drift to and fro. */
export function NearClouds() {
  const { place, width, height } = useWindow()
  const still = useReducedMotion()
  const drifting = useMemo(() => {
    const far = width * 0.03
    const poses = [
      { at: 0, x: 0 },
      { at: 0.25, x: far },
      { at: 0.75, x: -far },
      { at: 1, x: 0 },
    ]
    return { poses: soft(poses), duration: DRIFT, times: endless }
  }, [width])
  const wide = Math.max(width * 1.12, height * 0.45 * SHAPE)
  const clouds = { position: 'absolute', left: (width - wide) / 2, top: height * 0.72, width: wide, height: wide / SHAPE } as const
  return (
    <View style={[place, styles.still]}>
      <Moving motion={still ? undefined : drifting} style={clouds}>
        <Picture name="story/near-clouds" fit="fill" style={StyleSheet.absoluteFill} />
      </Moving>
    </View>
  )
}

const styles = StyleSheet.create({
  still: { pointerEvents: 'none', overflow: 'hidden' },
})
