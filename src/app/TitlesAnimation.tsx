import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native'
import { battleSounds, Label, look, useReducedMotion } from '../kit'
import { useNativeDriver } from '../kit/motion'
import { shownTitle, Title } from '../profile/Title'
import type { TitleRecord } from '../rules/records'
import { useOwner } from './owner'
import { useRemote } from './remote'
import { type Props, props, withGame } from './withGame'

const SLAM = 405
const GROW = 600
const STAY = 6_000
const SHRINK = 300

const fromGame = props('showTitleAnimation', 'layout')

/** A card that slams down and tells about a new title. */
export function TitlesAnimation({ showTitleAnimation: title, layout }: Props<typeof fromGame>) {
  const owner = useOwner()
  const { globalVolume } = useRemote()
  const still = useReducedMotion()
  const volume = useRef(globalVolume)
  const [shown, setShown] = useState(true)
  const [scale] = useState(() => new Animated.Value(0))

  useEffect(() => {
    const to = (toValue: number, duration: number) =>
      Animated.timing(scale, { toValue, duration, easing: Easing.in(Easing.cubic), useNativeDriver })
    const scene = Animated.sequence([to(1, GROW), Animated.delay(STAY), to(0, SHRINK)])
    owner.after(SLAM, () => battleSounds.playSlam(null, volume.current))
    scene.start(({ finished }) => finished && setShown(false))
    return () => scene.stop()
  }, [owner, scale])

  if (!shown || !title) return null
  return (
    <View style={styles.layer}>
      <Animated.View style={still ? { opacity: scale } : { transform: [{ scale }] }}>
        <Card title={title} layout={layout} />
      </Animated.View>
    </View>
  )
}

export default withGame(fromGame, TitlesAnimation)

function Card({ title, layout }: { title: TitleRecord; layout: Props<typeof fromGame>['layout'] }) {
  const { u, responsiveWidth, responsiveHeight } = layout
  const { attack, life, requirement } = shownTitle(title)
  const card: ViewStyle = {
    width: responsiveWidth(50),
    minHeight: responsiveHeight(38),
    gap: 2 * u,
    padding: 3 * u,
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 3.4 * u,
    borderWidth: 0.9 * u,
    borderColor: look.ink,
    backgroundColor: look.navy,
  }
  return (
    <View style={card}>
      <Label size="word">{'You Obtained a New Title!'}</Label>
      <View style={{ marginVertical: responsiveHeight(3) + 4 * u, transform: [{ scale: 1.8 }] }}>
        <Title title={title} layout={layout} />
      </View>
      <View style={styles.bonuses}>
        <Bonus name="Attack Bonus: " value={attack} />
        <Bonus name="Life Bonus: " value={life} />
      </View>
      <Label align="center">{requirement}</Label>
    </View>
  )
}

const Bonus = ({ name, value }: { name: string; value?: string | number }) => (
  <Label>
    {name}
    <Label weight={900} color={look.gold}>{`+${value}`}</Label>
  </Label>
)

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none', zIndex: 5 },
  bonuses: { flexDirection: 'row', justifyContent: 'space-evenly', alignSelf: 'stretch' },
})
