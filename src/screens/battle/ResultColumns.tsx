import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Panel, Picture, Point, Rays, useLayout } from '../../kit'
import { LevelBox } from '../../kit/beasts/BeastHeader'
import { LevelProgress } from '../../kit/beasts/LevelProgress'
import { useNativeDriver, useReducedMotion } from '../../kit/motion/easing'
import { Xp } from '../../kit/pictures/smallPictures'
import type { Act } from '../../platform/animation'
import { useOwner } from '../../platform/owner'
import { getCoinRewards, isTeacherBattle } from '../../rules/battles/battleRules'
import { TOP_LEVEL } from '../../rules/beasts/beastGrowth'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import type { FightState } from './fight'
import type { Results } from './results'

const GOOD = '#7df06f'
const percentColor = (percent: number) => (percent < 60 ? '#ff7a6b' : percent < 90 ? look.gold : GOOD)

type BeastProps = {
  img: string
  results: Results
  /** The beast as the player owns it: its bar follows the points that it gets. */
  owned: Pick<BeastRecord, 'level' | 'pointsOfFive'>
  level: number
  animateBar: number
  /** The quick messages of the arena take some of its room. */
  isLow?: boolean
}

/** The beast that fought, with the bar that its points fill. */
export function BeastColumn({ img, results, owned, level, animateBar, isLow }: BeastProps) {
  const { u, responsiveHeight, responsiveWidth } = useLayout()
  const isGrown = results.level >= TOP_LEVEL
  const joy = useJoy(results.winLose === 'win')
  return (
    <Panel style={{ flex: 1.25, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'flex-end' }}>
      <View style={[StyleSheet.absoluteFill, styles.rays, { borderRadius: 2.6 * u }]}>
        <Rays size={90 * u} />
      </View>
      <Beast
        beast={img}
        type="idle"
        act={joy}
        size={Math.min(responsiveHeight(isLow ? 32 : 40), 44 * u)}
        reverse
        ignoreSide
        noScale
        style={{ marginBottom: (isGrown ? 1 : 5.6) * u }}
      />
      <LevelBox level={level} style={{ position: 'absolute', left: u, top: u }} />
      {!isGrown && (
        <LevelProgress
          curBeast={owned}
          pointsOfFive={results.pointsOfFive}
          differencePoints={results.points}
          animateBar={animateBar}
          width={responsiveWidth}
          height={responsiveHeight}
        />
      )}
    </Panel>
  )
}

const LEAPS_EVERY = 3500

/** The winner leaps for joy, again and again. */
function useJoy(won: boolean): Act | undefined {
  const owner = useOwner()
  const [joy, setJoy] = useState<Act>()
  useEffect(() => {
    if (!won) return
    const leap = () => setJoy({ name: 'cheer' })
    leap()
    return owner.every(LEAPS_EVERY, leap)
  }, [won, owner])
  return joy
}

type Counts = Pick<FightState, 'correct' | 'incorrect' | 'percent'> & { average: string }

export function StatisticsColumn({ correct, incorrect, percent, average }: Counts) {
  const { u } = useLayout()
  return (
    <Column>
      <Heading text="Avg Response Time" />
      <Line>
        <Label size={6.4} outline color={GOOD}>
          {average}
        </Label>
        <Label size={3.8} outline>
          {'sec'}
        </Label>
      </Line>
      <View style={{ width: '70%', height: 0.4 * u, backgroundColor: '#3f66b8', marginVertical: 0.6 * u }} />
      <Heading text="Questions Correct" />
      <Line>
        <Label size={4.4} outline>{`${correct}/${correct + incorrect}`}</Label>
        <Label size={6.4} outline color={percentColor(percent)}>{`${percent}%`}</Label>
      </Line>
    </Column>
  )
}

type RewardsProps = { gameScreen: string; results: Results; enemyImg: string; children?: ReactNode }

export function RewardsColumn({ gameScreen, results, enemyImg, children }: RewardsProps) {
  const { u } = useLayout()
  const coins = getCoinRewards(results.rewards)
  const hasPotion = isTeacherBattle(gameScreen) && results.winLose === 'win'
  return (
    <Column>
      <Heading text="REWARDS" />
      {results.rewards === 'beastTrapped' ? (
        <Beast beast={enemyImg} type="fullImage" size={20 * u} resizeMode="contain" />
      ) : (
        <Reward amount={results.xp}>
          <Xp height={9 * u} />
        </Reward>
      )}
      {hasPotion && (
        <Reward amount={1}>
          <Picture name="icons/potion" isCounted size={9 * u} />
        </Reward>
      )}
      {!hasPotion && coins !== '' && (
        <Reward amount={coins}>
          <Picture name="icons/coins" isCounted size={9 * u} />
        </Reward>
      )}
      {children}
    </Column>
  )
}

const Reward = ({ amount, children }: { amount: number | string; children: ReactNode }) => (
  <Line>
    {children}
    <Label size={6.4} outline>
      {amount}
    </Label>
  </Line>
)

function Column({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  return (
    <Panel style={{ flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', gap: u, paddingHorizontal: u }}>
      {children}
    </Panel>
  )
}

const Heading = ({ text }: { text: string }) => (
  <Label size={3} weight={800} color={look.mist}>
    {text}
  </Label>
)

function Line({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  return <View style={{ flexDirection: 'row', alignItems: 'center', gap: 1.2 * u }}>{children}</View>
}

type FlightProps = { points: number; flies: boolean; onLanded: () => void }

const UNTIL_FLIGHT = 1000
const FLIGHT = 1800

/** The points earned: they fly over to the beast. */
export function FlyingPoints({ points, flies, onLanded }: FlightProps) {
  const { u, width } = useLayout()
  const still = useReducedMotion()
  const [way] = useState(() => new Animated.Value(0))
  const [landed, setLanded] = useState(false)
  useEffect(() => {
    if (!flies) return
    const flight = Animated.timing(way, {
      toValue: 1,
      duration: still ? 0 : FLIGHT,
      delay: UNTIL_FLIGHT,
      easing: Easing.linear,
      useNativeDriver,
    })
    flight.start(({ finished }) => {
      if (!finished) return
      setLanded(true)
      onLanded()
    })
    return () => flight.stop()
  }, [way, flies, still, onLanded])
  const translateX = way.interpolate({ inputRange: [0, 1], outputRange: [0, -width * 0.5] })
  const scale = way.interpolate({ inputRange: [0, 0.2, 0.4, 0.6, 1], outputRange: [1, 1.25, 1.4, 1.25, 1] })
  const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 1.2 * u, zIndex: 3, opacity: landed ? 0 : 1 }
  return (
    <Animated.View style={[row, { transform: [{ translateX }, { scale }] }]}>
      <Point height={8.2 * u} isCounted />
      <Label size={6.4} outline>
        {points}
      </Label>
    </Animated.View>
  )
}

const styles = StyleSheet.create({ rays: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } })
