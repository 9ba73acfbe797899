import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import type { PictureName } from '../assets/pictures'
import { type Props, props, withGame } from '../game/withGame'
import { battleSounds, Frame, Label, Light, look, Panel, Picture, useLayout, useReducedMotion } from '../kit'
import { Confetti } from '../kit/motion/Confetti'
import { useNativeDriver } from '../kit/motion/easing'
import { PlayerTitle, shownTitle } from '../kit/pictures/PlayerTitle'
import { useTold } from '../kit/texts/useTold'
import { useOwner } from '../platform/owner'
import { useRemote } from '../platform/remote'
import { useWindowPlace } from '../platform/safeArea'
import type { TitleRecord } from '../rules/rewards/questRecords'

const SLAM = 405
const GROW = 600
const STAY = 6_000
const SHRINK = 300

const fromGame = props('showTitleAnimation', 'layout', 'gameScreen', 'setCustom')

/** A card that slams down and tells about a new title. It stays behind with the screen on which it came. */
function TitlesAnimation({ showTitleAnimation: title, layout, gameScreen, setCustom }: Props<typeof fromGame>) {
  const owner = useOwner()
  const window = useWindowPlace()
  const { globalVolume } = useRemote()
  const still = useReducedMotion()
  const volume = useRef(globalVolume)
  const [shown, setShown] = useState(true)
  const [cameOn] = useState(gameScreen)
  const isLeft = gameScreen !== cameOn
  const [scale] = useState(() => new Animated.Value(0))

  useEffect(() => {
    const to = (toValue: number, duration: number) =>
      Animated.timing(scale, { toValue, duration, easing: Easing.in(Easing.cubic), useNativeDriver })
    const scene = Animated.sequence([to(1, GROW), Animated.delay(STAY), to(0, SHRINK)])
    owner.after(SLAM, () => battleSounds.playSlam(null, volume.current))
    scene.start(({ finished }) => finished && setShown(false))
    return () => scene.stop()
  }, [owner, scale])

  useEffect(() => {
    if (isLeft) setCustom('showTitleAnimation', undefined)
  }, [isLeft, setCustom])

  if (!shown || !title || isLeft) return null
  return (
    <View style={styles.layer}>
      <Animated.View style={[window, styles.dim, { opacity: scale }]} />
      <Light size={layout.responsiveWidth(120)} opacity={0.12} glow={layout.responsiveWidth(80)} />
      <Animated.View style={still ? { opacity: scale } : { transform: [{ scale }] }}>
        <Card title={title} layout={layout} />
      </Animated.View>
      <Confetti />
    </View>
  )
}

export default withGame(fromGame, TitlesAnimation)

function Card({ title, layout }: { title: TitleRecord; layout: Props<typeof fromGame>['layout'] }) {
  const { u, responsiveWidth, responsiveHeight } = layout
  const { name, attack, life, requirement } = shownTitle(title)
  useTold('You Obtained a New Title!')
  useTold(String(name))
  return (
    <Frame
      ground={{ light: '#4b2f9e' }}
      style={{ width: responsiveWidth(50), minHeight: responsiveHeight(38) }}
      contentStyle={{ alignItems: 'center', gap: 1.8 * u, paddingHorizontal: 6 * u, paddingVertical: 6.4 * u }}
    >
      <Label size={4.8} outline align="center" lines={1}>
        {'You Obtained a New Title!'}
      </Label>
      <View style={{ marginVertical: responsiveHeight(3) + 2 * u, transform: [{ scale: 1.8 }] }}>
        <PlayerTitle title={title} layout={layout} />
      </View>
      <View style={[styles.bonuses, { gap: 1.6 * u }]}>
        <Bonus icon="icons/sword" name="Attack Bonus: " value={attack} />
        <Bonus icon="icons/heart" name="Life Bonus: " value={life} />
      </View>
      <Label size={3.6} align="center" lines={2}>
        {requirement}
      </Label>
    </Frame>
  )
}

function Bonus({ icon, name, value }: { icon: PictureName; name: string; value?: string | number }) {
  const { u } = useLayout()
  return (
    <Panel kind="pill" style={{ gap: 0.8 * u, paddingVertical: 0.8 * u, paddingLeft: 1.2 * u, paddingRight: 2.4 * u }}>
      <Picture name={icon} size={5.4 * u} />
      <Label size={3.4} weight={800}>
        {name}
        <Label size={3.4} weight={900} color={look.gold}>{`+${value}`}</Label>
      </Label>
    </Panel>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none', zIndex: 5 },
  dim: { backgroundColor: 'rgba(32,22,88,.82)' },
  bonuses: { flexDirection: 'row', justifyContent: 'center' },
})
