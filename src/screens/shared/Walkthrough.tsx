import { useEffect, useRef, useState } from 'react'
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, Picture, SpringWrapper, useLayout } from '../../kit'
import { SpeechBubble } from '../../kit/frames/SpeechBubble'
import { PopIn } from '../../kit/motion/PopIn'
import { leadTo } from '../../platform/focus'
import { Moving } from '../../platform/moving'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { useRemote } from '../../platform/remote'
import { edge } from '../../platform/safeArea'
import { lookUp } from '../../rules/lookUp'
import { Spotlight } from './Spotlight'
import { type WalkthroughStep, walkthroughSteps } from './walkthroughSteps'

const fromGame = props('showWalkthrough', 'setShowWalkthrough')

type Own = { /** Something lies below the tip that wants to be read first. */ waits?: boolean }
/** The tip of the moment, over whatever screen shows: Lyss says what to do next. */
export function Walkthrough({ showWalkthrough, waits, setShowWalkthrough }: Own & Props<typeof fromGame>) {
  const step = showWalkthrough && !waits ? lookUp(walkthroughSteps, showWalkthrough) : undefined
  return step ? <Tip key={String(showWalkthrough)} step={step} onClose={() => setShowWalkthrough(false)} /> : null
}

export default withGame(fromGame, Walkthrough, ({ state }) => ({ waits: state.menuOpen }))

function Tip({ step, onClose }: { step: WalkthroughStep; onClose: () => void }) {
  const { responsiveWidth, responsiveHeight, height, u } = useLayout()
  const owner = useOwner()
  const { store } = useRemote()
  const [tall, setTall] = useState(0)
  const [comes] = useState(() => step.comesAfter && { ...fadesIn, delay: step.comesAfter })
  // The time runs from the tip's opening.
  useAtOpening(() => {
    if (step.closesAfter) return owner.after(step.closesAfter, onClose)
  })
  const bubble = useRef<View>(null)
  useEffect(() => owner.after(step.comesAfter ?? 0, () => leadTo(bubble.current)), [owner, step])
  const text = String(store[step.text] ?? '').replaceAll('\\n', '\n')
  const place: ViewStyle = {
    position: 'absolute',
    left: responsiveWidth(step.left),
    // A flat screen has less room below than the tip would take.
    top: Math.max(0, Math.min(responsiveWidth(step.top), height - tall - 2 * u)),
    width: responsiveWidth(50),
    minHeight: responsiveHeight(36),
  }
  // What the light invites to press works at once.
  const opens = step.touch === 'block' && !!step.lights
  const byKeys = Platform.OS === 'web' && { onKeyUp: ({ key }: KeyboardEvent) => key === 'Escape' && onClose() }
  const plain = { disableAnimation: true, sound: 'none' } as const
  return (
    <Moving motion={comes || undefined} style={layers[opens ? 'own' : step.touch]}>
      {step.veil && !opens && (
        <SpringWrapper {...plain} onPress={onClose} label="Close the tip" myStyle={[styles.veil, veilPlace(step.veil, responsiveWidth)]}>
          {!step.lights && <Darkness veil={step.veil} />}
        </SpringWrapper>
      )}
      {step.veil && step.lights && (
        <Spotlight
          on={step.lights}
          opacity={0.7}
          otherwise={<View style={[styles.veil, styles.dark]} />}
          onPress={opens ? onClose : undefined}
        />
      )}
      <PopIn style={place}>
        <View ref={bubble} {...byKeys}>
          <SpringWrapper {...plain} onPress={onClose} myStyle={styles.row}>
            <View style={styles.row} onLayout={event => setTall(event.nativeEvent.layout.height)}>
              <SpeechBubble speaker="Lyss" side="right" style={[styles.bubble, { minHeight: 22 * u }]}>
                <Label size={3.5} color={look.ink}>
                  {text}
                </Label>
              </SpeechBubble>
              <View style={styles.lyss}>
                <Picture name="ui/library/lys" flip style={{ width: '100%', height: responsiveHeight(36) }} />
              </View>
            </View>
          </SpringWrapper>
        </View>
      </PopIn>
    </Moving>
  )
}

const fadesIn = {
  poses: [
    { at: 0, opacity: 0 },
    { at: 1, opacity: 1 },
  ],
  duration: 350,
}

// In the browser "box-none" works from a style sheet only.
const touches = StyleSheet.create({ pass: { pointerEvents: 'none' }, own: { pointerEvents: 'box-none' }, block: { pointerEvents: 'auto' } })

type Veil = NonNullable<WalkthroughStep['veil']>

const veilPlace = ({ top, bottom, left, right }: Veil, share: (percent: number) => number): ViewStyle => ({
  top: share(top),
  bottom: share(bottom),
  left: share(left),
  right: share(right),
})

/** More than any notch takes: the darkness reaches to the edge of the window. */
const BESIDE = 200

/** Dark all around, half a screen's width from each side: what is left in the middle stays bright. */
function Darkness({ veil }: { veil: Veil }) {
  const { responsiveWidth, width, height } = useLayout()
  const band = responsiveWidth(50)
  const across = width - responsiveWidth(veil.left + veil.right)
  const down = height - responsiveWidth(veil.top + veil.bottom)
  const dark = { position: 'absolute', backgroundColor: `rgba(32,22,88,${veil.opacity})` } as const
  if (across <= 2 * band || down <= 2 * band) return <View style={[dark, { inset: -BESIDE }]} />
  return (
    <>
      <View style={[dark, { top: -BESIDE, left: -BESIDE, right: -BESIDE, height: band + BESIDE }]} />
      <View style={[dark, { bottom: -BESIDE, left: -BESIDE, right: -BESIDE, height: band + BESIDE }]} />
      <View style={[dark, { top: band, bottom: band, left: -BESIDE, width: band + BESIDE }]} />
      <View style={[dark, { top: band, bottom: band, right: -BESIDE, width: band + BESIDE }]} />
    </>
  )
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, ...edge },
  veil: { position: 'absolute' },
  dark: { inset: -BESIDE, backgroundColor: 'rgba(32,22,88,.7)' },
  row: { flexDirection: 'row', alignItems: 'flex-end', width: '100%' },
  bubble: { flex: 2, alignSelf: 'center' },
  lyss: { flex: 1 },
})
const layers = { pass: [styles.layer, touches.pass], own: [styles.layer, touches.own], block: [styles.layer, touches.block] }
