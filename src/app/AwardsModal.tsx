import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, Easing, StyleSheet, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../game/withGame'
import { Label, look, Point, soundPlayer, useLayout, useReducedMotion } from '../kit'
import { useNativeDriver } from '../kit/motion/easing'
import { Xp } from '../kit/pictures/smallPictures'
import { useTold } from '../kit/texts/useTold'
import { useOwner } from '../platform/owner'
import { useRemote } from '../platform/remote'

const FIRST_PAUSE = 1_000
const SLIDE = 500

const fromGame = props('showAwardsModal', 'pointsAwardsModal', 'gameScreen')

/** Tells for two seconds what the player just received. */
function AwardsModal({ showAwardsModal, pointsAwardsModal, gameScreen }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const { globalVolume } = useRemote()
  const owner = useOwner()
  const [ready, setReady] = useState(false)
  const volume = useRef(globalVolume)
  volume.current = globalVolume
  const quiet = gameScreen === 'preStory'
  useEffect(() => owner.after(FIRST_PAUSE, () => setReady(true)), [owner])

  const announced = useRef(pointsAwardsModal)
  useEffect(() => {
    const isNew = pointsAwardsModal !== announced.current
    announced.current = pointsAwardsModal
    if (isNew && pointsAwardsModal && !quiet) soundPlayer.playPoint(null, volume.current)
  }, [pointsAwardsModal, quiet])

  if (quiet || !showAwardsModal) return null
  const size = 5.4 * u
  return (
    <Animated.View style={[styles.strip, { top: 31, gap: u, opacity: ready ? 1 : 0 }]}>
      <Banner shown icon={iconOf(showAwardsModal, size)} text={showAwardsModal} />
      <Banner shown={!!pointsAwardsModal} icon={<Point height={size} />} text={pointsAwardsModal || ''} />
    </Animated.View>
  )
}

export default withGame(fromGame, AwardsModal)

/** XP, also from studying, has a badge of its own; everything else is points. */
function iconOf(text: string, size: number): ReactNode {
  if (text.length < 2) return null
  return /(XP|ng)$/.test(text) ? <Xp height={size} /> : <Point height={size} />
}

/** Slides in from the left, and out to the right with the text that it had. */
function Banner({ shown, icon, text }: { shown: boolean; icon: ReactNode; text: string }) {
  const { u, width } = useLayout()
  const still = useReducedMotion()
  const [place] = useState(() => new Animated.Value(-1))
  const last = useRef(text)
  if (shown) last.current = text
  const [seen, setSeen] = useState(shown)
  useTold(shown && text ? `You received ${text}` : '')
  if (shown && !seen) setSeen(true)
  useEffect(() => {
    if (shown) place.setValue(-1)
    const moving = Animated.timing(place, { toValue: shown ? 0 : 1, duration: SLIDE, easing: Easing.out(Easing.cubic), useNativeDriver })
    moving.start(({ finished }) => finished && !shown && setSeen(false))
    return () => moving.stop()
  }, [shown, place])

  if (!seen) return null
  const move = still
    ? { opacity: place.interpolate({ inputRange: [-1, 0, 1], outputRange: [0, 1, 0] }) }
    : { transform: [{ translateX: Animated.multiply(place, width) }] }
  const banner: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: u,
    paddingVertical: 0.8 * u,
    paddingHorizontal: 2.6 * u,
    borderWidth: 0.55 * u,
    borderColor: look.white,
    borderTopRightRadius: 5 * u,
    borderBottomRightRadius: 5 * u,
    backgroundColor: 'rgba(43, 89, 186, .9)',
  }
  return (
    <Animated.View style={[banner, move]}>
      {icon}
      <Label size={4} outline>{`You received ${last.current}`}</Label>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
})
