import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, battleSounds, Label, look, Panel, Picture, SpringWrapper, useLayout, useReducedMotion } from '../../kit'
import { useNativeDriver } from '../../kit/motion/easing'
import { PictureTile } from '../../kit/pictures/PictureTile'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { useRemote } from '../../platform/remote'
import { endOfDay, now, SECOND } from '../../rules/clock'
import { openerOf } from '../../rules/modalProps'
import { SeasonButton } from '../shared/SeasonButton'
import { AnimateNum } from './AnimateNum'
import { getColor, getPassPoints, type PassPointsRow } from './passPoints'

const fromGame = props(
  'modalProps',
  'language',
  'dailyLoginStreak',
  'dailyBrightwayPointsReward',
  'brightwayPoints',
  'brightwaySeason',
  'hideModal',
  'setBrightwayPoints',
  'setCustom',
)

/** A gift comes each second: it slides in, drops, opens, and its point flies to the total. */
const FIRST_ROW = 500
const SLIDE = 800
const UNTIL_DROP = 500
const UNTIL_AMOUNT = 1000
const FLIGHT = 600
const UNTIL_BUTTON = 1600
const BOUNCE = 150

/** Of a place that pays, in u: the fewer there are, the higher they stand. */
const heights = [20, 17, 14.6, 12.4, 12.4]

/** The season points of the day, for the player's places online and the streak of logins. */
function DailySeasonPoints({ modalProps, dailyLoginStreak, dailyBrightwayPointsReward, ...game }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const { globalVolume } = useRemote()
  const owner = useOwner()
  const ranks = openerOf<'onlineRewards'>(modalProps)
  const { rows, total } = getPassPoints(ranks, dailyLoginStreak)
  const earned = rows.filter(({ amount }) => amount > 0)
  const [opened, setOpened] = useState(0)
  const [arrived, setArrived] = useState(0)
  const [isReady, setReady] = useState(false)
  const [skipped, setSkipped] = useState(false)
  const isCollected = useRef(false)

  useAtOpening(() => {
    earned.forEach((_, place) => {
      const start = FIRST_ROW + place * SECOND
      owner.after(start + UNTIL_DROP, () => battleSounds.playDrop(undefined, globalVolume))
      owner.after(start + UNTIL_AMOUNT, () => setOpened(place + 1))
      owner.after(start + UNTIL_AMOUNT + FLIGHT, () => setArrived(place + 1))
    })
    owner.after(FIRST_ROW + earned.length * SECOND + UNTIL_BUTTON, () => {
      setReady(true)
      battleSounds.playSlam(undefined, globalVolume)
    })
  })

  const skip = () => {
    owner.drop()
    setSkipped(true)
    battleSounds.playSlam(undefined, globalVolume)
  }
  const collect = () => {
    game.hideModal()
    const isPaid = typeof dailyBrightwayPointsReward === 'number' && dailyBrightwayPointsReward >= now()
    if (isCollected.current || isPaid) return
    isCollected.current = true
    // The day counts as collected before the points come, so that one save holds both.
    game.setCustom('dailyBrightwayPointsReward', endOfDay(now()))
    game.setBrightwayPoints(total)
  }

  const counted = skipped ? total : earned.slice(0, arrived).reduce((sum, { amount }) => sum + amount, 0)
  return (
    <View style={[styles.page, { gap: 2.6 * u }]}>
      <SpringWrapper onPress={skip} sound="none" disableAnimation label="Skip" myStyle={StyleSheet.absoluteFill} />
      <View style={[styles.rows, { gap: 1.4 * u }]}>
        {rows.map(row => {
          const place = earned.indexOf(row)
          if (place < 0) return <Missed key={row.label} {...row} high={earned.length < 3 ? 12.6 : 10} />
          return (
            <SlideIn key={row.label} delay={FIRST_ROW + place * SECOND} skipped={skipped} hasArrived={skipped || opened > place}>
              <Earned
                {...row}
                order={place}
                high={heights[earned.length - 1]!}
                isOpen={skipped || opened > place}
                flies={!skipped && opened > place}
              />
            </SlideIn>
          )
        })}
      </View>
      <View style={[styles.total, { gap: 1.6 * u }]}>
        <Total total={counted}>
          <SeasonButton brightwaySeason={game.brightwaySeason} brightwayPoints={game.brightwayPoints + counted} language={game.language} />
        </Total>
        <View style={{ height: 12 * u }}>
          {(isReady || skipped) && (
            <BounceIn>
              <Button
                kind="green"
                text="Collect Rewards"
                textStyle={{ fontSize: 4.2 * u }}
                sound="point"
                onPress={collect}
                style={{ height: 12 * u }}
              />
            </BounceIn>
          )}
        </View>
      </View>
    </View>
  )
}

export default withGame(fromGame, DailySeasonPoints)

/** Without a place there is nothing to wait for: it stands there from the start, small, two to a line. */
function Missed({ icon, label, place, amount, high }: PassPointsRow & { high: number }) {
  const { u } = useLayout()
  return (
    <Panel
      kind="night"
      style={[styles.row, styles.missed, { height: high * u, paddingLeft: 1.1 * u, paddingRight: 1.6 * u, gap: 1.3 * u }]}
    >
      <PictureTile name={icon} size={0.76 * high} />
      <View style={styles.name}>
        <Label size={3.1} weight={800} color={look.mist} lines={1}>
          {label}
        </Label>
        <Label size={2.8} color="#a9b2de">
          {place}
        </Label>
      </View>
      <View style={[styles.amount, { gap: 0.4 * u, opacity: 0.7 }]}>
        <Label size={3.6} weight={900} color={look.mist}>
          {amount}
        </Label>
        <Picture name="icons/bw-point" isCounted size={4 * u} />
      </View>
    </Panel>
  )
}

type EarnedProps = PassPointsRow & { isOpen: boolean; flies: boolean; order: number; high: number }

function Earned({ icon, label, place, amount, isOpen, flies, order, high }: EarnedProps) {
  const { u } = useLayout()
  const row: ViewStyle = {
    minHeight: high * u,
    paddingLeft: 1.6 * u,
    paddingRight: 2 * u,
    gap: 1.8 * u,
    borderRadius: 2.6 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: look.paper,
    boxShadow: `inset 0 ${-0.9 * u}px 0 #d5d0e2`,
  }
  return (
    <View style={[styles.row, row]}>
      <PictureTile name={icon} place={order} size={high - 3.8} />
      <Label size={3.5} weight={900} color={look.ink} lines={1} style={styles.name}>
        {label}
      </Label>
      <Label size={4.6} weight={900} color="#6a3fc4" lines={1}>
        {place}
      </Label>
      <View style={[styles.amount, { width: 17 * u, gap: 0.4 * u }]}>
        {isOpen ? (
          <Panel kind="pill" style={{ gap: 0.6 * u, paddingHorizontal: 1.6 * u, paddingVertical: 0.3 * u }}>
            <Label size={5} weight={900} color={getColor(amount)}>
              {flies ? <AnimateNum number={amount} /> : amount}
            </Label>
            <Picture name="icons/bw-point" isCounted size={5.2 * u} />
            {flies && <FlyingPoint />}
          </Panel>
        ) : (
          <Picture name="icons/gift" size={8 * u} />
        )}
      </View>
    </View>
  )
}

/** On its way from the opened gift to the total. */
function FlyingPoint() {
  const { u } = useLayout()
  const still = useReducedMotion()
  const [way] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const flying = Animated.timing(way, { toValue: 1, duration: FLIGHT, easing: Easing.in(Easing.quad), useNativeDriver })
    flying.start()
    return () => flying.stop()
  }, [way])
  if (still) return null
  const translateX = way.interpolate({ inputRange: [0, 1], outputRange: [0, 38 * u] })
  const translateY = way.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, -5 * u, 0] })
  const opacity = way.interpolate({ inputRange: [0, 0.85, 1], outputRange: [1, 1, 0] })
  return (
    <Animated.View style={{ position: 'absolute', right: 0, opacity, transform: [{ translateX }, { translateY }] }}>
      <Picture name="icons/bw-point" size={8 * u} />
    </Animated.View>
  )
}

/** What has arrived so far, and how far it brings the player this season. */
function Total({ total, children }: { total: number; children: ReactNode }) {
  const { u } = useLayout()
  const [beat] = useState(() => new Animated.Value(1))
  useEffect(() => {
    if (total === 0) return
    beat.setValue(1.18)
    Animated.spring(beat, { toValue: 1, friction: 4, tension: 90, useNativeDriver }).start()
  }, [beat, total])
  return (
    <View style={[styles.light, { gap: 1.8 * u }]}>
      <Label size={4} outline>
        {'Total:'}
      </Label>
      <Animated.View style={[styles.sum, { width: 28 * u, height: 28 * u, transform: [{ scale: beat }] }]}>
        <Picture name="icons/bw-point" size={28 * u} style={StyleSheet.absoluteFill} />
        <Label size={total > 99 ? 9 : 10.6} outline>
          {total}
        </Label>
      </Animated.View>
      {children}
    </View>
  )
}

type SlideProps = { delay: number; skipped: boolean /** Its point may leave it. */; hasArrived: boolean; children: ReactNode }

/** Comes from the left, faster and faster, but not over the frame. Presses go through it. */
function SlideIn({ delay, skipped, hasArrived, children }: SlideProps) {
  const { width } = useLayout()
  const still = useReducedMotion()
  const [place] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (skipped) return place.setValue(1)
    const sliding = Animated.timing(place, { toValue: 1, duration: SLIDE, delay, easing: Easing.in(Easing.quad), useNativeDriver })
    sliding.start()
    return () => sliding.stop()
  }, [place, delay, skipped])
  const opacity = still ? place : place.interpolate({ inputRange: [0, 0.01, 1], outputRange: [0, 1, 1] })
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [still ? 0 : -width, 0] })
  return (
    <View style={[styles.way, !hasArrived && styles.cut]}>
      <Animated.View style={{ opacity, transform: [{ translateX }] }}>{children}</Animated.View>
    </View>
  )
}

function BounceIn({ children }: { children: ReactNode }) {
  const still = useReducedMotion()
  const [scale] = useState(() => new Animated.Value(still ? 1 : 0.3))
  useEffect(() => {
    Animated.timing(scale, { toValue: 1, duration: BOUNCE, easing: Easing.out(Easing.back(3)), useNativeDriver }).start()
  }, [scale])
  return <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row' },
  rows: { flex: 3, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'center', pointerEvents: 'none', zIndex: 1 },
  total: { flex: 2, pointerEvents: 'box-none' },
  way: { pointerEvents: 'none', width: '100%' },
  cut: { overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  missed: { flexGrow: 1, flexBasis: '45%' },
  amount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  light: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  sum: { alignItems: 'center', justifyContent: 'center' },
})
