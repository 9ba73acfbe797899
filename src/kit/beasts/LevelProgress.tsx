import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, StyleSheet, type ViewStyle } from 'react-native'
import { useOwner } from '../../platform/owner'
import { getPointsOfFiveToAdd, TOP_LEVEL } from '../../rules/beasts/beastGrowth'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import type { ScreenLayout } from '../layout'
import { Fill, Trough } from '../progress/Bar'

/** One unit of five, in percent of the bar. */
const UNIT = 20

type Props = {
  curBeast: Pick<BeastRecord, 'level'>
  pointsOfFive: number
  /** The points gained in the battle. */
  differencePoints?: number
  /** Each change to a value other than 0 starts the animation after a battle. */
  animateBar?: number
  /** In the cabin the bar only shows where the beast stands. */
  isHome?: boolean
  width: ScreenLayout['responsiveWidth']
  height: ScreenLayout['responsiveHeight']
}

/** A beast's progress towards its next level. */
export function LevelProgress({ curBeast, pointsOfFive, differencePoints = 0, animateBar = 0, isHome, width }: Props) {
  const owner = useOwner()
  const [start] = useState(Number.isFinite(pointsOfFive) ? pointsOfFive : 0)
  const [gained] = useState(() => new Animated.Value(start * UNIT))
  const live = useRef({ level: curBeast.level, pointsOfFive, differencePoints })
  live.current = { level: curBeast.level, pointsOfFive, differencePoints }

  useEffect(() => {
    if (isHome || !animateBar) return
    const { level, pointsOfFive, differencePoints } = live.current
    const gain = differencePoints * getPointsOfFiveToAdd(level)
    const fills = pointsOfFive + gain > 4.75
    const to = (toValue: number, duration: number) =>
      Animated.timing(gained, { toValue, duration, easing: Easing.linear, useNativeDriver: false })
    to(Math.min(100, (start + gain) * UNIT), 500).start(({ finished }) => {
      if (!finished || !fills) return
      // The beast has reached its next level: the bar empties, rests and shows what is left over.
      owner.after(2500, () => {
        gained.setValue(0)
        owner.after(500, () => to(live.current.pointsOfFive * UNIT, 500).start())
      })
    })
    return () => gained.stopAnimation()
  }, [animateBar, isHome, gained, start, owner])

  const full = curBeast.level >= TOP_LEVEL
  const shown = full ? 100 : isHome ? pointsOfFive * UNIT : undefined
  const place: ViewStyle = isHome ? { width: width(14) } : styles.over
  return (
    <Trough label="Next level" height={3.4} percent={shown ?? start * UNIT} style={place}>
      <Fill value={shown ?? gained} kind="green" full={full} />
    </Trough>
  )
}

const styles = StyleSheet.create({ over: { position: 'absolute', left: '3%', right: '3%', bottom: '4%' } })
