/*
 * Plays the daily count of season points and pays the total once a day. The rows come from
 * getPassPoints, and one chain of timers started on opening raises a counter that reveals their
 * amounts one by one, with the total last. The slides and flashes run on their own delays,
 * reckoned from the same constants, so both must change together. A press beside the button skips
 * to the end, and the button hides the window and pays.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native'
import { useOwner } from '../app/owner'
import { useRemote } from '../app/remote'
import type { Ranks } from '../app/seasonResultsApi'
import { type Props, props, withGame } from '../app/withGame'
import { AnimateNum, Button, battleSounds, Label, look, Panel, Picture, SpringWrapper, useLayout, useReducedMotion } from '../kit'
import { useNativeDriver } from '../kit/motion'
import { endOfDay, now, SECOND } from '../rules/clock'
import { getColor, getPassPoints, type PassPointsRow } from './passPoints'

const fromGame = props('modalProps', 'dailyLoginStreak', 'dailyBrightwayPointsReward', 'hideModal', 'setBrightwayPoints', 'setCustom')

/** A row comes each second: it slides in, drops, and then its amount counts up. */
const FIRST_ROW = 500
const SLIDE = 800
/**
 * This and the next two waits count from the start of their own row, whereas the one for the
 * button counts from the opening. A slide ends 800 ms after its row starts, so the drop sounds
 * while the row is still moving.
 */
const UNTIL_DROP = 500
const UNTIL_FLASH = 900
const UNTIL_AMOUNT = 1000
const UNTIL_BUTTON = 7100
const BOUNCE = 150
/** Half of one of the three flashes. */
const FLASH = 250

/** The season points of the day, for the player's places online and the streak of logins. */
export function PassRewards({ modalProps, dailyLoginStreak, dailyBrightwayPointsReward, ...game }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const { globalVolume } = useRemote()
  const owner = useOwner()
  const ranks: Ranks = modalProps || {}
  const { rows, total } = getPassPoints(ranks, dailyLoginStreak)
  const [revealed, setRevealed] = useState(0)
  const [isReady, setReady] = useState(false)
  const [skipped, setSkipped] = useState(false)
  // A ref changes at once, so a second press before the next render already finds it set.
  const isCollected = useRef(false)

  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs once, from the opening on.
  useEffect(() => {
    // One turn more than there are rows, because the total takes the last place. The third row,
    // with index 2, starts at 2500 ms, drops at 3000 and shows its amount at 3500.
    for (let row = 0; row <= rows.length; row++) {
      const start = FIRST_ROW + row * SECOND
      owner.after(start + UNTIL_DROP, () => battleSounds.playDrop(undefined, globalVolume))
      owner.after(start + UNTIL_AMOUNT, () => setRevealed(row + 1))
    }
    owner.after(UNTIL_BUTTON, () => {
      setReady(true)
      battleSounds.playSlam(undefined, globalVolume)
    })
  }, [])

  const skip = () => {
    owner.drop()
    setSkipped(true)
    battleSounds.playSlam(undefined, globalVolume)
  }
  const collect = () => {
    game.hideModal()
    // The stored value is the end of the day that was paid for, so the reward counts as paid until
    // that time has passed. Anything but a number means that nothing was collected yet. The window
    // is hidden before this check, so a repeated press still closes it.
    const isPaid = typeof dailyBrightwayPointsReward === 'number' && dailyBrightwayPointsReward >= now()
    if (isCollected.current || isPaid) return
    isCollected.current = true
    // The day counts as collected before the points come, so that one save holds both.
    game.setCustom('dailyBrightwayPointsReward', endOfDay(now()))
    game.setBrightwayPoints(total)
  }

  // The counter holds how many rows are revealed, not the last index: row 0 shows at 1, and the
  // total, at index rows.length, needs one more than the number of rows.
  const shows = (row: number) => skipped || revealed > row
  return (
    <View style={{ flex: 1, justifyContent: 'space-between' }}>
      <SpringWrapper onPress={skip} sound="none" disableAnimation label="Skip" myStyle={StyleSheet.absoluteFill} />
      {rows.map((row, place) => (
        <SlideIn key={row.label} delay={FIRST_ROW + place * SECOND} skipped={skipped}>
          <Row {...row} flashAt={skipped ? undefined : FIRST_ROW + place * SECOND + UNTIL_FLASH}>
            <Amount amount={row.amount} isRevealed={shows(place)} skipped={skipped} />
          </Row>
        </SlideIn>
      ))}
      <SlideIn delay={FIRST_ROW + rows.length * SECOND} skipped={skipped}>
        <Row icon="icons/bw-point" label="Total:">
          <Label size={5} outline>
            {shows(rows.length) ? <AnimateNum number={total} /> : 0}
          </Label>
        </Row>
      </SlideIn>
      <View style={{ height: 11 * u, alignItems: 'center', justifyContent: 'flex-end', pointerEvents: 'box-none' }}>
        {(isReady || skipped) && (
          <BounceIn>
            <Button text="Collect Rewards" color={getColor(50)} sound="point" onPress={collect} style={{ width: 50 * u, height: 10 * u }} />
          </BounceIn>
        )}
      </View>
    </View>
  )
}

export default withGame(fromGame, PassRewards)

type RowProps = Pick<PassPointsRow, 'icon' | 'label'> & { place?: string; flashAt?: number; children: ReactNode }

/**
 * A row without a place is the total: it gets the other panel colour and has neither the flashing
 * place nor the dash.
 */
function Row({ icon, label, place, flashAt, children }: RowProps) {
  const { u } = useLayout()
  const isTotal = place === undefined
  const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 1.6 * u, height: 8 * u, paddingHorizontal: 2 * u }
  return (
    <Panel kind={isTotal ? 'navy' : 'deepBlue'} style={row}>
      <Picture name={icon} size={6.6 * u} />
      <Label size={3.8} weight={900} lines={1} style={{ flex: 1 }}>
        {label}
      </Label>
      {!isTotal && (
        <Flash at={flashAt}>
          <Label size={3.8} weight={800} color={look.mist} align="right" lines={1}>
            {place}
          </Label>
        </Flash>
      )}
      {!isTotal && <Label size={3.8}>{'-'}</Label>}
      <Picture name="icons/gift" size={5.4 * u} />
      <Label size={3.8}>{':'}</Label>
      <View style={{ width: 13 * u, alignItems: 'center' }}>{children}</View>
    </Panel>
  )
}

/** Black on paper until its turn, then in the colour that says how good it is. */
function Amount({ amount, isRevealed, skipped }: { amount: number; isRevealed: boolean; skipped: boolean }) {
  const { u } = useLayout()
  // After a skip the amount stands there at once, in black and without counting up.
  const isColored = isRevealed && !skipped
  const box: ViewStyle = { alignSelf: 'stretch', alignItems: 'center', borderRadius: 1.6 * u, backgroundColor: look.paper }
  return (
    <View style={box}>
      <Label size={4.4} weight={900} color={isColored ? getColor(amount) : 'black'} outline={isColored}>
        {isColored ? <AnimateNum number={amount} /> : isRevealed ? amount : 0}
      </Label>
    </View>
  )
}

/** Comes from the left, faster and faster. Presses go through it. */
function SlideIn({ delay, skipped, children }: { delay: number; skipped: boolean; children: ReactNode }) {
  const { width } = useLayout()
  const still = useReducedMotion()
  const [place] = useState(() => new Animated.Value(0))
  useEffect(() => {
    // The cleanup of the earlier run has stopped the slide by now, so the row can jump to its
    // final place without being pulled back.
    if (skipped) return place.setValue(1)
    const sliding = Animated.timing(place, { toValue: 1, duration: SLIDE, delay, easing: Easing.in(Easing.quad), useNativeDriver })
    sliding.start()
    return () => sliding.stop()
  }, [place, delay, skipped])
  // The row is invisible while it waits, then fully opaque after the first hundredth of its way.
  // With reduced motion it stays in place and fades in over the whole duration instead.
  const opacity = still ? place : place.interpolate({ inputRange: [0, 0.01, 1], outputRange: [0, 1, 1] })
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [still ? 0 : -width, 0] })
  return <Animated.View style={{ pointerEvents: 'none', opacity, transform: [{ translateX }] }}>{children}</Animated.View>
}

function Flash({ at, children }: { at?: number; children: ReactNode }) {
  const still = useReducedMotion()
  const [opacity] = useState(() => new Animated.Value(1))
  useEffect(() => {
    // A skip takes the time away, which reruns this effect and ends in the cleanup below.
    if (at === undefined || still) return
    const to = (toValue: number) => Animated.timing(opacity, { toValue, duration: FLASH, useNativeDriver })
    // Down and up take 250 ms each, so three flashes last 1500 ms. Those of the first row run from
    // 1400 to 2900 ms after mounting.
    const flashes = Animated.loop(Animated.sequence([to(0.1), to(1)]), { iterations: 3 })
    const flashing = Animated.sequence([Animated.delay(at), flashes])
    flashing.start()
    return () => {
      flashing.stop()
      // Stopping in the middle of a flash would otherwise leave the place faint.
      opacity.setValue(1)
    }
  }, [opacity, at, still])
  return <Animated.View style={{ opacity }}>{children}</Animated.View>
}

function BounceIn({ children }: { children: ReactNode }) {
  const still = useReducedMotion()
  // With reduced motion it starts at full size, so the animation below runs from 1 to 1 and
  // nothing moves.
  const [scale] = useState(() => new Animated.Value(still ? 1 : 0.3))
  useEffect(() => {
    // The back easing shoots past 1 before it settles, which makes the bounce.
    Animated.timing(scale, { toValue: 1, duration: BOUNCE, easing: Easing.out(Easing.back(3)), useNativeDriver }).start()
  }, [scale])
  return <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>
}
