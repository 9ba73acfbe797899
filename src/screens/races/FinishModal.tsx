import { useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Button, Frame, Label, look, Panel, Picture, PopUp, Pulse, Star, useLayout } from '../../kit'
import { Confetti } from '../../kit/motion/Confetti'
import { drawOne } from '../../rules/chance'
import type { RacePlayer } from '../../rules/contests/raceRecords'
import { lookUp } from '../../rules/lookUp'
import type { RaceFinishSummary } from './finishSummary'
import { RacePodium } from './RacePodium'

const praises = {
  '1st': [
    "Unbelievable! You're at the top!",
    'Outstanding performance, champion!',
    'Bask in the glory, winner!',
    "You've outshone everyone, first place!",
    'Master of the game, well done!',
  ],
  '2nd': [
    "A hair's breadth away from the top, well done!",
    "So close! You're amazing!",
    "Excellent effort, you're right up there!",
    "Runner-up! That's impressive!",
    "Great job! You're second to none but one!",
  ],
}
const praisesOfOthers = [
  'You fought well, proud of you!',
  'Good effort! Keep aiming higher!',
  'Well played, better luck next time!',
  "Impressive! You've finished strong!",
  'Keep up the good work, your efforts are seen!',
  "You've battled well, stay in the game!",
  "You're in the race, that's a win!",
  'Remember, every competition is a new opportunity!',
]

const medals: Readonly<Record<string, PictureName>> = {
  '1st': 'icons/medal-gold',
  '2nd': 'icons/medal-silver',
  '3rd': 'icons/medal-bronze',
}

const GREEN = 'rgb(100, 195, 89)'
const colorOf = (percentage: number) => (percentage >= 85 ? GREEN : percentage >= 70 ? 'yellow' : percentage >= 60 ? 'orange' : '#ff6a60')

type Props = {
  /** The card is open while there is one. */
  showAlert?: RaceFinishSummary
  setShowAlert: (summary: undefined) => void
  standings: readonly RacePlayer[]
  idRef: string
}

/** The player has crossed the line. */
export function FinishModal({ showAlert, setShowAlert, standings, idRef }: Props) {
  const { responsiveWidth, responsiveHeight, u } = useLayout()
  const [praise, setPraise] = useState('')
  const [summary, setSummary] = useState(showAlert)
  if (showAlert && showAlert !== summary) setSummary(showAlert)
  const isOpen = showAlert !== undefined
  const rank = String(summary?.rank)
  // biome-ignore lint/correctness/useExhaustiveDependencies: drawn once for each time that it opens.
  useEffect(() => {
    if (isOpen) setPraise(drawOne(lookUp(praises, rank) ?? praisesOfOthers))
  }, [isOpen])
  const close = () => setShowAlert(undefined)
  if (!summary) return null
  const medal = lookUp(medals, rank)
  return (
    <PopUp
      isVisible={isOpen}
      onBackdropPress={close}
      animationIn="zoomIn"
      animationOut="fadeOut"
      backdropColor="black"
      backdropOpacity={0.8}
    >
      <Frame
        title={`You finished ${rank}!`}
        subtitle={praise}
        ground={{ light: '#4b2f9e' }}
        style={{ width: responsiveWidth(88), height: responsiveHeight(86), marginTop: 4 * u }}
        contentStyle={[styles.columns, { gap: 2 * u, paddingTop: 12 * u }]}
      >
        <View style={[styles.left, { gap: 1.6 * u }]}>
          <Times {...summary} />
          <Panel style={{ paddingHorizontal: 2 * u, paddingVertical: 1.6 * u, gap: 0.6 * u }}>
            <View style={[styles.row, { gap: 3 * u }]}>
              <Label color={look.mist} style={styles.fill} lines={1}>
                Questions Correct
              </Label>
              <Label verbatim size={4.6} weight={900}>
                {summary.correctIncorrect}
              </Label>
              <Label verbatim size={4.6} weight={900} color={colorOf(summary.percentage)}>{`${summary.percentage}%`}</Label>
            </View>
            <View style={styles.row}>
              <Label color={look.mist} style={styles.fill} lines={1}>
                All Time Correct:
              </Label>
              <Label verbatim size={4.2} weight={900}>
                {summary.allTimeCorrect || 0}
              </Label>
            </View>
          </Panel>
          <Button kind="green" size="big" text="CLOSE" sound="click" onPress={close} />
        </View>
        <View style={[styles.right, { borderRadius: 2.6 * u, borderWidth: 0.55 * u }]}>
          <Picture name="arena" fit="cover" style={StyleSheet.absoluteFill} />
          <View style={[styles.row, styles.middle, { gap: 1.4 * u, paddingTop: 0.8 * u }]}>
            {medal && <Picture name={medal} size={8.6 * u} />}
            <Label size="result" outline lines={1}>
              {`${rank} Place`}
            </Label>
          </View>
          <RacePodium standings={standings} idRef={idRef} />
          <View style={[styles.row, styles.middle, { padding: 1.4 * u, gap: 2 * u, backgroundColor: look.navy }]}>
            <Label weight={800} lines={1}>
              {summary.typeName}
            </Label>
            <Label weight={800} lines={1}>{`Questions: ${summary.total}`}</Label>
            <Label weight={800} lines={1}>{`Grade: ${summary.grade}`}</Label>
          </View>
        </View>
      </Frame>
      {rank === '1st' && summary.isOfficial && <Confetti />}
    </PopUp>
  )
}

/** The time beside the best one before. */
function Times({ time, bestTime, difference }: RaceFinishSummary) {
  const { u } = useLayout()
  const gap = Number(difference)
  const isRecord = gap < 0
  const chip: ViewStyle = {
    paddingHorizontal: 1.4 * u,
    paddingVertical: 0.4 * u,
    borderRadius: 4 * u,
    backgroundColor: gap > 0 ? 'orange' : GREEN,
  }
  const band: ViewStyle = { justifyContent: 'center', gap: 1.2 * u, padding: 1.2 * u, backgroundColor: GREEN }
  return (
    <Panel kind="paper" style={[styles.fill, styles.cut]}>
      <View style={[styles.fill, styles.column, { paddingHorizontal: 2 * u }]}>
        <View style={styles.row}>
          <Label color="#5b5a84" style={styles.fill}>
            Finishing Time
          </Label>
          <Label color="#5b5a84">Best</Label>
        </View>
        <View style={[styles.row, { gap: 2 * u }]}>
          <Pulse times={isRecord ? undefined : 1} style={styles.fill}>
            <Label verbatim size={9} weight={900} color={isRecord ? '#2c9a35' : look.ink} lines={1}>
              {time}
            </Label>
          </Pulse>
          {difference !== '' && (
            <View style={chip}>
              <Label verbatim weight={900} color={look.ink}>{`${gap > 0 ? '+' : ''}${difference}`}</Label>
            </View>
          )}
          <Label verbatim size={4.6} weight={900} color={look.ink}>
            {bestTime}
          </Label>
        </View>
      </View>
      {isRecord && (
        <View style={[styles.row, band]}>
          <Star height={4.6 * u} />
          <Pulse growsTo={1.03} style={styles.shrinks}>
            <Label weight={900} outline lines={1}>
              You have broken your personal record!
            </Label>
          </Pulse>
          <Star height={4.6 * u} />
        </View>
      )}
    </Panel>
  )
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  left: { width: '46.5%' },
  right: { flex: 1, overflow: 'hidden', borderColor: look.ink, justifyContent: 'space-between' },
  row: { flexDirection: 'row', alignItems: 'center' },
  column: { justifyContent: 'center' },
  middle: { justifyContent: 'center' },
  fill: { flex: 1, minWidth: 0 },
  shrinks: { flexShrink: 1 },
  cut: { overflow: 'hidden' },
})
