import { type ReactNode, useEffect, useState } from 'react'
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, Picture, soundPlayer, useLayout, useReducedMotion } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { panelFace } from '../../kit/frames/Panel'
import { Confetti } from '../../kit/motion/Confetti'
import { ease, useNativeDriver } from '../../kit/motion/easing'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { useRemote } from '../../platform/remote'
import { openerOf } from '../../rules/modalProps'
import { useClassName } from '../shared/useClassName'
import { ClassBadge } from './ClassBadge'

const fromGame = props('modalProps')

/** Tells a student which class they are in from now on. */
function ClassPlacement({ modalProps }: Props<typeof fromGame>) {
  const owner = useOwner()
  const { globalVolume } = useRemote()
  const { u, responsiveHeight } = useLayout()
  const classNameOf = useClassName()
  const { classObj } = openerOf<'classPlacement'>(modalProps)
  const { name = '', class_initial, class_color, class_mascot } = classObj ?? {}
  useAtOpening(() => owner.after(600, () => soundPlayer.playFinishedExam(null, globalVolume)))

  const panel = [panelFace(u, 'night'), { padding: 2 * u }]
  return (
    <View style={styles.all}>
      <Confetti />
      <View style={[styles.half, styles.middle, { gap: 2.4 * u, paddingHorizontal: 2 * u }]}>
        <ZoomIn delay={500}>
          <Label size={7} outline align="center">
            Congratulations!
          </Label>
        </ZoomIn>
        <ZoomIn delay={1000}>
          <Label size={4.2} outline align="center">
            You have been placed in a class.
          </Label>
        </ZoomIn>
        <ZoomIn delay={2000} style={panel}>
          <Label size={3.8} weight={800} align="center">
            {'Answer questions correctly in battle to help your class win the '}
            <Label size={3.8} weight={900} color={look.gold}>
              Class Cup
            </Label>
            {'.'}
          </Label>
        </ZoomIn>
        <ZoomIn delay={2500}>
          <Label size={3.8} outline align="center">
            Your classmates are depending on you!
          </Label>
        </ZoomIn>
      </View>
      <ZoomIn delay={1500} style={[styles.half, styles.middle, { gap: 1.4 * u }]}>
        <View style={[styles.line, { gap: 2 * u }]}>
          {!!class_initial && <ClassBadge initial={class_initial} color={class_color} size={13 * u} />}
          <Label size={6} outline>
            {'Class: '}
          </Label>
          <Label size={8} outline color={look.gold} verbatim lines={1}>
            {classNameOf(name)}
          </Label>
        </View>
        {!!class_mascot && (
          <>
            {/* The light belongs to the mascot. */}
            <Picture name="ui/light/glow" size={70 * u} style={[styles.light, { bottom: -2 * u }]} />
            <StandingBeast beast={class_mascot} size={responsiveHeight(44)} reverse />
            <Label size={3.8} outline>
              Mascot
            </Label>
          </>
        )}
      </ZoomIn>
    </View>
  )
}

export default withGame(fromGame, ClassPlacement)

function ZoomIn({ delay, children, style }: { delay: number; children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const still = useReducedMotion()
  const [open] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const coming = Animated.timing(open, { toValue: 1, duration: 500, delay, easing: ease, useNativeDriver })
    coming.start()
    return () => coming.stop()
  }, [open, delay])
  return <Animated.View style={[style, { opacity: open }, !still && { transform: [{ scale: open }] }]}>{children}</Animated.View>
}

const styles = StyleSheet.create({
  all: { flex: 1, flexDirection: 'row' },
  half: { flex: 1, minWidth: 0 },
  middle: { alignItems: 'center', justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  light: { position: 'absolute', zIndex: -1 },
})
