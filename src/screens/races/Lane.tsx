import { memo, useEffect, useMemo, useRef, useState } from 'react'
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Picture, Sign, SpringWrapper, useReducedMotion } from '../../kit'
import { useNativeDriver } from '../../kit/motion/easing'
import { Flag } from '../../kit/pictures/CourseFlag'
import { PlaceDisc } from '../../kit/tables/PlaceDisc'
import { halves } from '../../kit/tones'
import { Moving } from '../../platform/moving'
import { endless, type Motion, soft } from '../../platform/poses'
import type { RacePlayer } from '../../rules/contests/raceRecords'
import type { RaceState } from './raceState'
import type { TrackLayout } from './trackLayout'

const RUN = 1000
const WATCHED = 'rgb(120, 178, 255)'
const GONE = 'rgb(198, 198, 198)'

type Props = {
  racer: RacePlayer
  race: Pick<RaceState, 'idRef' | 'positionToWin' | 'showFlags' | 'admin' | 'observingPlayer' | 'disconnected'>
  track: TrackLayout
  top: number
  place?: number
  isWaiting: boolean
  onPress?: (racer: RacePlayer) => void
}

/** One racer: a board with the name, and the beast before a bar that grows behind it. */
export function Lane({ racer, race, track, top, place, isWaiting, onPress }: Props) {
  const { u, lane, board, way, beast, isCrowded, width } = track
  const isOwn = racer.id === race.idRef
  const share = Math.min(1, racer.position / (race.positionToWin || 8))
  const x = useRun(Math.round(share * way))
  const size = beast * (isOwn ? 1.1 : 1)
  const bar: ViewStyle = {
    position: 'absolute',
    left: board + size / 2 - width,
    width,
    top: lane * (isOwn ? 0.03 : 0.2),
    height: lane * (isOwn ? 0.97 : 0.6),
    borderTopRightRadius: 2 * u,
    borderBottomRightRadius: 2 * u,
    ...(isOwn ? halves('#ffd863', '#ffc12e', 52) : { backgroundColor: 'rgba(255,255,255,.38)' }),
  }
  return (
    <View style={[styles.lane, { top, height: lane }]}>
      <View style={[StyleSheet.absoluteFill, styles.still, styles.cut]}>
        <Animated.View style={{ transform: [{ translateX: x }], height: '100%' }}>
          <View style={bar} />
        </Animated.View>
      </View>
      <SpringWrapper
        onPress={() => onPress?.(racer)}
        disabled={!onPress}
        exact
        toValue={0.98}
        label={racer.nickname || racer.username}
        verbatim
        myStyle={{ width: '100%', height: lane }}
      >
        <Board racer={racer} race={race} isOwn={isOwn} place={place} isWaiting={isWaiting} track={track} />
      </SpringWrapper>
      <Animated.View style={[styles.beast, { left: board + 0.6 * u, bottom: lane * 0.14, transform: [{ translateX: x }] }]}>
        <Runner kind={racer.icon} size={size} steps={racer.correct + racer.incorrect} isHead={isCrowded} isWaiting={isWaiting} />
      </Animated.View>
    </View>
  )
}

/** Follows the position, a second for each step. */
function useRun(to: number): Animated.Value {
  const [x] = useState(() => new Animated.Value(to))
  const last = useRef(to)
  useEffect(() => {
    if (last.current === to) return
    last.current = to
    Animated.timing(x, { toValue: to, duration: RUN, easing: Easing.inOut(Easing.quad), useNativeDriver }).start()
  }, [x, to])
  return x
}

type BoardProps = Pick<Props, 'racer' | 'race' | 'place' | 'isWaiting' | 'track'> & { isOwn: boolean }

function Board({ racer, race, place, isWaiting, isOwn, track }: BoardProps) {
  const { u, lane } = track
  const isWatched = race.observingPlayer.toLowerCase() === racer.username.toLowerCase()
  const isGone = racer.disconnected || race.disconnected
  const color = isGone ? (isOwn ? '#8a6a2c' : GONE) : isWatched ? WATCHED : isOwn ? look.ink : look.white
  const size = Math.min(3.5, (lane / u) * 0.68)
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 0.9 * u,
    width: track.board,
    height: '100%',
    paddingHorizontal: 1.2 * u,
    backgroundColor: isOwn ? look.yellow : look.navy,
    borderRightWidth: 0.3 * u,
    borderColor: look.ink,
  }
  const isHost = isWaiting && racer.username.toLowerCase() === race.admin.toLowerCase()
  return (
    <View style={row}>
      {place !== undefined && <PlaceDisc place={place} size={Math.min(5.4, (lane / u) * 0.84)} />}
      <Label verbatim size={size} weight={isOwn ? 900 : 800} color={color} lines={1}>
        {racer.nickname || racer.username}
      </Label>
      {isHost && <Picture name="icons/crown" size={Math.min(4.2 * u, lane)} label="Host" />}
      {!!racer.points && <Label size={size} color={color}>{`(${racer.points})`}</Label>}
      {race.showFlags && !!racer.flag && <Flag icon={racer.flag} height={Math.min(2.6, (lane / u) * 0.55)} />}
      {isWatched && <Sign name="eye" size={3.4} color="#ff5c50" />}
    </View>
  )
}

const trot = (size: number): Motion => ({
  poses: soft([
    { at: 0, y: 0, turn: 0 },
    { at: 0.25, y: -size * 0.05, turn: -2 },
    { at: 0.5, y: 0, turn: 0 },
    { at: 0.75, y: -size * 0.05, turn: 2 },
    { at: 1, y: 0, turn: 0 },
  ]),
  duration: 620,
  times: endless,
  isTireless: true,
})
const leap = (size: number): Motion => ({
  poses: soft([
    { at: 0, y: 0, turn: 0 },
    { at: 0.3, y: -size * 0.34, turn: -9 },
    { at: 0.6, y: 0, turn: 4 },
    { at: 0.8, y: -size * 0.1, turn: -3 },
    { at: 1, y: 0, turn: 0 },
  ]),
  duration: 900,
})
const fades: Motion = {
  poses: [
    { at: 0, opacity: 0 },
    { at: 0.15, opacity: 0.95 },
    { at: 1, opacity: 0 },
  ],
  duration: 900,
  stays: true,
}

type RunnerProps = { kind: string; size: number; steps: number; isHead: boolean; isWaiting: boolean }

/** Trots on the spot, and leaps with each answer. */
const Runner = memo(({ kind, size, steps, isHead, isWaiting }: RunnerProps) => {
  const still = useReducedMotion()
  const trotting = useMemo(() => trot(size), [size])
  // A new motion for each answer.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above.
  const leaping = useMemo(() => leap(size), [size, steps])
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above.
  const fading = useMemo(() => ({ ...fades }), [steps])
  const moves = !still && steps > 0
  const shadow: ViewStyle = {
    position: 'absolute',
    left: size * 0.08,
    bottom: -size * 0.03,
    width: size * 0.84,
    height: size * 0.14,
    borderRadius: size,
    backgroundColor: 'rgba(90,50,20,.3)',
  }
  return (
    <View style={{ width: size, height: size }}>
      <View style={shadow} />
      {moves && (
        <Moving motion={fading} style={{ position: 'absolute', left: -size * 0.16, bottom: -size * 0.02, opacity: 0 }}>
          <Dust size={size} />
        </Moving>
      )}
      <Moving motion={moves ? leaping : undefined}>
        <Moving motion={still || isWaiting ? undefined : trotting}>
          <Beast beast={kind} type={isHead ? 'faceProfile' : 'fullImage'} size={size} reverse={!isHead} resizeMode="contain" />
        </Moving>
      </Moving>
    </View>
  )
})

const puffs = [
  [0, 0.2],
  [0.14, 0.26],
  [0.32, 0.16],
] as const

const Dust = ({ size }: { size: number }) =>
  puffs.map(([left, wide]) => (
    <View
      key={left}
      style={{
        position: 'absolute',
        left: left * size,
        bottom: 0,
        width: wide * size,
        height: wide * size * 0.8,
        borderRadius: size,
        backgroundColor: look.paper,
      }}
    />
  ))

const styles = StyleSheet.create({
  lane: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
  cut: { overflow: 'hidden' },
  still: { pointerEvents: 'none' },
  beast: { position: 'absolute', pointerEvents: 'none' },
})
