/*
 * Plays a ceremony for the beasts waiting in `arrivedBeasts`, one at a time. A clock of named
 * moments brings the silhouette, the light, the name and the button in turn, and a tap on the
 * scene shows the end state at once. Continue takes the first beast off the list in the game's
 * state, which brings up the next one or, with none left, nothing.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, BeastHeader, Button, battleSounds, Light, Scenery, SpringWrapper, soundPlayer, useLayout } from '../../kit'
import { BeastRarityLabel } from '../../kit/beasts/BeastRarityLabel'
import { OnGround, StandingBeast } from '../../kit/beasts/StandingBeast'
import { NextStep } from '../../kit/frames/titleId'
import { Confetti } from '../../kit/motion/Confetti'
import { DropIn } from '../../kit/motion/DropIn'
import { useNativeDriver } from '../../kit/motion/easing'
import { PopIn } from '../../kit/motion/PopIn'
import { useMoments } from '../../kit/motion/useMoments'
import { useTold } from '../../kit/texts/useTold'
import { useRemote } from '../../platform/remote'
import { edge, useWindowPlace } from '../../platform/safeArea'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import { loc } from '../../rules/texts/loc'

/**
 * Counted from the start of the ceremony, not from one moment to the next: the shape stands in the
 * dark for 2000 - 450 = 1550 before the light goes on.
 */
const times = { shape: 450, light: 2000, name: 2500, continue: 3900 }

type ArrivalProps = { beast: Pick<BeastRecord, 'img' | 'level'>; language: string; onContinue: () => void }

/** A rare beast comes: first its shape in the moonlight, then the light goes on. A tap shows it at once. */
function BeastArrival({ beast, language, onContinue }: ArrivalProps) {
  const layout = useLayout()
  const { u, height, width, responsiveWidth } = layout
  const { globalVolume } = useRemote()
  const window = useWindowPlace()
  const [isSeen, setSeen] = useState(false)
  // The moments can still come in after a tap has shown everything, so the check keeps their
  // sounds from playing late.
  const come = useMoments(times, moment => {
    if (isSeen) return
    if (moment === 'shape') battleSounds.playDrop(null, globalVolume)
    if (moment === 'light') soundPlayer.playGradeup(0.6, globalVolume)
  })
  // A tap counts as if each moment had come, so the light, the name and the button appear
  // together.
  const has = (moment: keyof typeof times) => isSeen || come.has(moment)
  // Swaps the silhouette for the living beast and mounts the flash and the confetti, which
  // therefore begin at this moment and not with the screen.
  const isLit = has('light')
  // The name is passed on only when it is also shown, so that it isn't given away while the beast
  // is a mere shape.
  useTold(has('name') ? getBeastInfo('name', beast.img) : '')
  // Limited by both sides of the screen: at 800 by 400 the height allows 264 and the width 336, so
  // the beast gets 264.
  const size = Math.min(height * 0.66, width * 0.42)
  // A flat ellipse under the feet. For a size of 264 it is about 343 wide and 53 high and reaches
  // 24 below the stand, so its middle lies almost on the beast's lower edge.
  const ground: ViewStyle = {
    position: 'absolute',
    bottom: -0.09 * size,
    width: 1.3 * size,
    height: 0.2 * size,
    borderRadius: '50%',
    backgroundColor: '#f9e3ac',
    opacity: isLit ? 1 : 0.45,
  }
  // The order of the layers matters. The surface for skipping lies over the scenery, and the beast
  // above it lets touches through, so a tap on the beast skips too. The button is drawn last and
  // so gets its own taps.
  return (
    <View style={styles.screen}>
      <Scenery name="forest" />
      <View style={[window, styles.night]} />
      <Light size={width * 1.5} color="#d9c4ff" opacity={isLit ? 0.34 : 0} glow={size * 1.7} style={isLit ? undefined : styles.moonlight} />
      <SpringWrapper onPress={() => setSeen(true)} disableAnimation sound="none" label="Skip" myStyle={styles.cover} />
      <View style={[styles.cover, styles.middle, { paddingBottom: 9 * u }]}>
        <View style={styles.stand}>
          <View style={ground} />
          {isLit ? (
            <StandingBeast beast={beast.img} size={size} reverse />
          ) : (
            come.has('shape') && (
              <DropIn>
                <OnGround size={size}>
                  <Beast beast={beast.img} type="silhouette" size={size} reverse />
                </OnGround>
              </DropIn>
            )
          )}
        </View>
      </View>
      {isLit && (
        <>
          <Flash />
          <Confetti />
        </>
      )}
      {has('name') && (
        <PopIn style={{ position: 'absolute', left: responsiveWidth(2.4), top: height * 0.3 }}>
          <View style={[styles.name, { gap: 3 * u }]}>
            <BeastRarityLabel img={beast.img} />
            <BeastHeader curBeast={beast} points={0} layout={layout} rarityIcon textStyle={{ fontSize: 4.2 * u }} />
          </View>
        </PopIn>
      )}
      {has('continue') && (
        <PopIn origin="center" style={{ position: 'absolute', bottom: 2.4 * u, alignSelf: 'center' }}>
          <NextStep>
            <Button kind="green" size="big" text={loc('Continue', language)} onPress={onContinue} style={{ width: responsiveWidth(27) }} />
          </NextStep>
        </PopIn>
      )}
    </View>
  )
}

const fromGame = props('arrivedBeasts', 'language', 'setCustom')

/** Those who wait for their ceremony, one after the other. */
export default withGame(fromGame, ({ arrivedBeasts, language, setCustom }: Props<typeof fromGame>) => {
  const [beast, ...others] = arrivedBeasts
  const next = () => setCustom('arrivedBeasts', others)
  // The number of those still waiting is the key: with three beasts it goes 2, 1, 0. Each ceremony
  // thus starts in the dark again, even when the same kind of beast comes twice in a row.
  return beast ? <BeastArrival key={others.length} beast={beast} language={language} onContinue={next} /> : null
})

/** The moment at which the light goes on. */
function Flash() {
  // Made once by the initializer, so a new render doesn't start the flash again from 0.9.
  const [opacity] = useState(() => new Animated.Value(0.9))
  useEffect(() => {
    const fading = Animated.timing(opacity, { toValue: 0, duration: 700, easing: Easing.out(Easing.quad), useNativeDriver })
    fading.start()
    // Stops the fading if the ceremony is left within its 700 ms.
    return () => fading.stop()
  }, [opacity])
  return <Animated.View style={[useWindowPlace(), styles.flash, { opacity }]} />
}

/**
 * The layers for night, flash and beast take no touches, or they would keep taps from the surface
 * beneath them. The name is scaled from its upper left corner, so it grows to the right and down
 * and keeps its distance from the edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, ...edge, backgroundColor: '#443a7c' },
  cover: { position: 'absolute', inset: 0 },
  night: { backgroundColor: 'rgba(70,46,140,.88)', pointerEvents: 'none' },
  moonlight: { opacity: 0.6 },
  middle: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  stand: { alignItems: 'center' },
  name: { alignItems: 'flex-start', transformOrigin: 'left top', transform: [{ scale: 1.2 }] },
  flash: { backgroundColor: '#fff8dc', pointerEvents: 'none' },
})
