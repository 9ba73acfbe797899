import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Beast, Label, look, SpringWrapper, useLayout, useReducedMotion } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { useNativeDriver } from '../../kit/motion/easing'
import { Flag } from '../../kit/pictures/CourseFlag'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import { type RacePlayer, UNFINISHED } from '../../rules/contests/raceRecords'
import { calculatePercentage } from '../../rules/contests/races'
import { secondsToFullTime } from '../../rules/texts/timeTexts'

const GONE = 'rgb(198, 198, 198)'
const ROW = 8

type Props = {
  currentStandings: readonly RacePlayer[]
  idRef: string
  showFlags: boolean
  showModal: GameView['showModal']
}

/** The race as it stands. Rows slide to their new places. */
export function RaceStandings({ currentStandings, idRef, showFlags, showModal }: Props) {
  const { u } = useLayout()
  if (currentStandings.length === 0) return <Empty text="No users have finished the race." />
  return (
    <ScrollView style={styles.list} bounces={false}>
      <View style={{ height: currentStandings.length * ROW * u }}>
        {currentStandings.map((racer, place) => (
          <Row
            key={racer.id}
            racer={racer}
            place={place}
            isOwn={racer.id === idRef}
            showFlags={showFlags}
            onPress={() => showModal('userProfile', { username: racer.username, img: racer.icon })}
          />
        ))}
      </View>
    </ScrollView>
  )
}

type RowProps = { racer: RacePlayer; place: number; isOwn: boolean; showFlags: boolean; onPress: () => void }

function Row({ racer, place, isOwn, showFlags, onPress }: RowProps) {
  const { u } = useLayout()
  const { time, correct, incorrect, position, points, flag, icon, disconnected } = racer
  const color = disconnected ? GONE : isOwn ? look.gold : look.white
  const y = useSlide(place * ROW * u)
  const box: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: u,
    height: (ROW - 0.8) * u,
    paddingHorizontal: 1.4 * u,
    borderRadius: 2 * u,
    backgroundColor: isOwn ? look.pill : look.deepBlue,
    ...(isOwn ? { borderWidth: 0.4 * u, borderColor: look.yellow } : { boxShadow: `inset 0 ${0.4 * u}px 0 rgba(255,255,255,.14)` }),
  }
  return (
    <Animated.View style={[styles.row, { transform: [{ translateY: y }] }]}>
      <SpringWrapper onPress={onPress} toValue={0.98} exact myStyle={box}>
        <PlaceMedal place={place + 1} size={5.8} />
        {!!time && <Beast beast={icon} type="faceProfile" size={6 * u} />}
        <View style={styles.name}>
          <Label verbatim size={3.4} weight={time ? 900 : 800} color={color} lines={1}>
            {racer.nickname || racer.username}
          </Label>
          {!!points && <Label size={3.2} color={color}>{`(${points})`}</Label>}
          {showFlags && !!flag && <Flag icon={flag} height={2.6} />}
        </View>
        {time ? (
          <>
            <Label verbatim size={3.4} weight={900}>
              {time === UNFINISHED ? 'N/A' : `${secondsToFullTime(time, 1)}s`}
            </Label>
            <Label verbatim size={3} color={look.mist} align="right" style={{ minWidth: 8 * u }}>
              {`${correct}/${correct + incorrect}`}
            </Label>
            <Label verbatim size={3} color={look.mist} align="right" style={{ minWidth: 7.4 * u }}>
              {`${calculatePercentage(correct, incorrect)}%`}
            </Label>
          </>
        ) : (
          <Label verbatim size={3.4} weight={900} style={{ paddingHorizontal: u }}>
            {position}
          </Label>
        )}
      </SpringWrapper>
    </Animated.View>
  )
}

/** To a new place within a second. */
function useSlide(to: number): Animated.Value {
  const still = useReducedMotion()
  const [y] = useState(() => new Animated.Value(to))
  const last = useRef(to)
  useEffect(() => {
    if (last.current === to) return
    last.current = to
    Animated.timing(y, { toValue: to, duration: still ? 0 : 1000, easing: Easing.inOut(Easing.ease), useNativeDriver }).start()
  }, [y, to, still])
  return y
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: { position: 'absolute', left: 0, right: 0 },
  name: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 5 },
})
