import { useMemo } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Picture, useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { endless, type Motion, type Pose, standing } from '../../platform/poses'

type Props = {
  /** All steps in one picture, which has this many columns and rows. */
  sheet: PictureName
  columns: number
  rows: number
  /** The steps to play, counted row by row. They stand in one row unless there are more than it holds. */
  first?: number
  steps: number
  perSecond: number
  /** Of one step, in points. */
  width: number
  height: number
  flip?: boolean
  /** It plays even for players who asked for less motion. */
  isVital?: boolean
  style?: ViewStyle
}

/** Plays some steps of a sheet again and again, without the script's help. */
export function Sprite({ sheet, columns, rows, first = 0, steps, perSecond, width, height, flip, isVital, style }: Props) {
  const still = useReducedMotion() && !isVital
  const motion = useMemo((): Motion => {
    const poses = Array.from({ length: steps }, (_, step): Pose[] => {
      const place = { x: -((first + step) % columns) * width, y: -Math.floor((first + step) / columns) * height }
      return [
        { at: step / steps, ...place },
        { at: (step + 1) / steps, ...place },
      ]
    })
    return { poses: poses.flat(), duration: (steps / perSecond) * 1000, times: endless }
  }, [columns, first, steps, perSecond, width, height])
  return (
    <View style={[{ width, height, overflow: 'hidden' }, flip && { transform: [{ scaleX: -1 }] }, style]}>
      <Moving motion={still ? undefined : motion} style={[{ width: width * columns, height: height * rows }, standing(motion.poses)]}>
        <Picture name={sheet} fit="fill" style={{ width: width * columns, height: height * rows }} />
      </Moving>
    </View>
  )
}
