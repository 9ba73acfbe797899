import { useMemo } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Panel, Picture, SpringWrapper, useLayout, useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import type { Motion } from '../../platform/poses'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import { trapAreas } from '../../rules/beasts/trapAreas'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import type { RewardItem } from '../../rules/rewards/rewardRecords'
import { brightwayRoadIndexes } from './encounters'
import { useTalk } from './useTalk'

const RISE = { appears: 200, rises: 1200, fades: 400 }

/** What was found rises in light and is gone. */
export function NewItemAnimation({ reward, distance, done }: { reward: RewardItem; distance: number; done: () => void }) {
  const { u, responsiveHeight } = useLayout()
  const owner = useOwner()
  const still = useReducedMotion()
  const duration = RISE.rises + RISE.fades
  const far = responsiveHeight(distance)
  const motion = useMemo((): Motion => {
    const seen = RISE.appears / duration
    const moves = [
      { at: 0, y: far, scaleX: 0.3, scaleY: 0.3 },
      { at: seen, y: far },
      { at: (RISE.appears + RISE.rises) / duration, y: -far },
      { at: 1, y: -far },
    ]
    const fades = [
      { at: 0, opacity: 0 },
      { at: seen, opacity: 1 },
      { at: RISE.rises / duration, opacity: 1 },
      { at: 1, opacity: 0 },
    ]
    return { poses: still ? fades : [...moves, ...fades], duration, stays: true }
  }, [far, still, duration])
  // Once, whatever else is found meanwhile.
  useAtOpening(() => owner.after(duration, done))
  return (
    <View style={styles.middle}>
      <Moving motion={motion} style={styles.row}>
        {[44, 34, 24].map(size => (
          <View key={size} style={[styles.glow, { width: size * u, height: size * u, borderRadius: size * u }]} />
        ))}
        <Label size={9} outline verbatim>{`+ ${reward.amount} `}</Label>
        <Picture name={getImageSource(reward.type)} size={11 * u} />
      </Moving>
    </View>
  )
}

const TITLE = { waits: 5000, fades: 1000, stays: 4000 }
const titleTime = TITLE.stays + 2 * TITLE.fades
const titleMotion: Motion = {
  poses: [
    { at: 0, opacity: 0 },
    { at: TITLE.fades / titleTime, opacity: 1 },
    { at: 1 - TITLE.fades / titleTime, opacity: 1 },
    { at: 1, opacity: 0 },
  ],
  delay: TITLE.waits,
  duration: titleTime,
  stays: true,
}

/** The name of the place, once the hero has looked around for a while. On the road the area of the segment stands before it. */
export function MapAreaNameAnimation({ areaName, segment, done }: { areaName: string; segment?: number; done: () => void }) {
  const { u } = useLayout()
  const owner = useOwner()
  const say = useTalk()
  useAtOpening(() => owner.after(TITLE.waits + titleTime, done))
  const area = segment === undefined ? undefined : (trapAreas[brightwayRoadIndexes[segment] ?? -1]?.title ?? 'Unknown')
  return (
    <Moving motion={titleMotion} style={[styles.title, { top: 3 * u, paddingHorizontal: 36 * u }]}>
      <Label verbatim size={8} outline align="center" lines={1}>
        {area ? `${say(area)} (${say(areaName)})` : say(areaName)}
      </Label>
    </Moving>
  )
}

/** The player's beast, which leads to the cabin. */
export function BeastInfo({ curBeast, onPress }: { curBeast: BeastRecord; onPress: () => void }) {
  const { u } = useLayout()
  const disc: ViewStyle = {
    width: 11 * u,
    height: 11 * u,
    borderRadius: 11 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
    alignItems: 'center',
    justifyContent: 'center',
  }
  const level: ViewStyle = {
    position: 'absolute',
    left: -2 * u,
    bottom: -0.6 * u,
    paddingHorizontal: 1 * u,
    borderRadius: 3 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: '#f2902e',
  }
  return (
    <SpringWrapper onPress={onPress} label="Beasts" myStyle={disc}>
      <Beast beast={curBeast.img} type="faceProfile" size={9 * u} reverse />
      <View style={level}>
        <Label size={3} outline verbatim>
          {curBeast.level}
        </Label>
      </View>
    </SpringWrapper>
  )
}

type CounterProps = {
  count: string | number
  picture: 'icons/trap' | 'icons/paw'
  /** What lies under it has to be seen. */
  isFaint?: boolean
}

/** A number with its picture, in a corner of the map. Taps go to what lies under it. */
export function Counter({ count, picture, isFaint }: CounterProps) {
  const { u } = useLayout()
  const pill: ViewStyle = {
    height: 8.4 * u,
    paddingLeft: 2 * u,
    paddingRight: 1.6 * u,
    gap: 1 * u,
    opacity: isFaint ? 0.5 : 1,
    pointerEvents: 'none',
  }
  return (
    <Panel kind="pill" style={pill}>
      <Label size={4.4} weight={900} verbatim>
        {count}
      </Label>
      <Picture name={picture} isCounted size={6 * u} />
    </Panel>
  )
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none', zIndex: 20 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  glow: { position: 'absolute', alignSelf: 'center', backgroundColor: 'rgba(255,243,190,.28)' },
  title: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none', zIndex: 5 },
})
