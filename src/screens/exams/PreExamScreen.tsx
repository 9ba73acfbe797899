import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Pulse, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { Character } from '../../kit/pictures/Character'
import { useOwner } from '../../platform/owner'
import type { LoadedExam } from '../../requests/exams'
import { now, SECOND } from '../../rules/clock'
import { hasResult, rewardFor } from '../../rules/contests/exams'
import { getUserRankWithSuffix } from '../../rules/contests/places'
import { secondsToHms } from '../../rules/texts/timeTexts'
import { Collected, RoundClock } from '../shared/contestParts'
import { OtherPrizes, PrizeSteps, prizesOf } from '../shared/PrizePodium'
import { useCollecting } from '../shared/useCollecting'
import type { Tab } from '../shared/useContestTables'
import { ExamTable } from './ExamTable'
import type { Table } from './useExam'

const fromGame = props('username', 'curBeast', 'class', 'examsRewardCollected', 'tutorialStage', 'setCustom', 'showModal')
type Given = {
  exam: LoadedExam
  tab: Tab
  table?: Table | 'failed'
  getExamsData: () => void
  tabPressHandler: (tab: Tab) => void
  joinExam: () => Promise<void>
}

const TUTORIAL = 19

/** While no exam is being taken: how long it lasts or how long until the next one, what the places bring, and who stands where. */
export const PreExamScreen = withGame(fromGame, ({ exam, getExamsData, joinExam, ...view }: Props<typeof fromGame> & Given) => {
  const { username, curBeast, examsRewardCollected, tutorialStage, setCustom, showModal } = view
  const { u, height, responsiveWidth, responsiveHeight } = useLayout()
  const [isJoining, setJoining] = useState(false)
  const { isCollecting, collect } = useCollecting('exams')
  const owner = useOwner()
  const { taking, until, users, rewards } = exam
  const place = getUserRankWithSuffix(users, username).number
  const isFinished = users.some(row => row.username === username && hasResult(row))
  const reward = isFinished ? rewardFor(place, rewards) : undefined

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each loaded exam.
  useEffect(() => {
    if (tutorialStage === TUTORIAL) showModal('helpExams')
    const isDone = taking ? place !== undefined : !reward || examsRewardCollected
    if (isDone) setCustom('animateExams', false)
  }, [exam])

  const start = () => {
    if (!taking) {
      const wait = secondsToHms(Math.round((until - now()) / SECOND))
      return setCustom('showAlert', `Wait ${wait} to take the test.`)
    }
    setJoining(true)
    void owner.reply(joinExam()).then(() => setJoining(false))
  }
  const waits = !taking && !examsRewardCollected
  const main = place === undefined || (reward && !taking)
  const prizes = prizesOf(rewards)
  // On a tablet the clock hangs over those who meet here.
  const isTall = height > 120 * u
  const director = (isTall ? 56 : 38) * u
  // Otherwise it has the room that the two leave between them.
  const digits = isTall ? 6.4 : Math.min(5.8, (responsiveWidth(41) / u - 53) / 6.2)
  const clock = (
    <Panel kind="navy" style={[styles.clock, { marginBottom: (isTall ? 0 : 4) * u, padding: 1.2 * u }]}>
      <Label size={2.8} weight={900} align="center" lines={2}>
        {taking ? 'Time To Finish Exam' : 'Time Until Next Exam'}
      </Label>
      <RoundClock key={until} until={until} size={digits} onEnd={getExamsData} />
    </Panel>
  )
  const page: ViewStyle = {
    flex: 1,
    flexDirection: 'row',
    gap: responsiveWidth(1.4),
    paddingTop: 13.6 * u,
    paddingHorizontal: responsiveWidth(1.4),
    paddingBottom: responsiveHeight(1.6),
  }
  return (
    <View style={page}>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={{ width: responsiveWidth(41) + 2.4 * u, flexGrow: 0, flexShrink: 0, marginHorizontal: -1.2 * u }}
        contentContainerStyle={{ flexGrow: 1, gap: 1.8 * u, paddingHorizontal: 1.2 * u }}
      >
        <View style={styles.grow} />
        {isTall && clock}
        <View style={styles.scene}>
          <StandingBeast beast={curBeast.img} size={(isTall ? 38 : 25) * u} reverse />
          {!isTall && clock}
          <View style={{ width: 0.65 * director, height: 0.75 * director, overflow: 'hidden' }}>
            <Character which="Director" style={{ width: director, height: director, marginLeft: -0.175 * director }} />
          </View>
        </View>
        {main && (
          <View style={{ marginTop: -2.2 * u }}>
            {place === undefined && (
              <Pulse active={taking && !isJoining} growsTo={1.03}>
                <Button
                  kind="green"
                  size="big"
                  text={isJoining ? 'Loading' : 'Start Exam'}
                  locked={!taking}
                  style={!taking && { minHeight: 9.6 * u }}
                  showBadge={taking && 'red'}
                  sound="click"
                  onPress={start}
                />
              </Pulse>
            )}
            {reward && !taking && examsRewardCollected && (
              <Panel kind="navy" style={{ alignItems: 'center', padding: 2 * u }}>
                <Collected />
              </Panel>
            )}
            {reward && waits && (
              <Pulse active={!isCollecting} growsTo={1.03}>
                <Button
                  kind="green"
                  size="big"
                  text={isCollecting ? 'Loading' : 'Collect Rewards'}
                  showBadge="red"
                  sound="click"
                  onPress={() => collect(reward, place)}
                />
              </Pulse>
            )}
          </View>
        )}
        {rewards.length > 0 && (
          <Panel kind="navy" style={[styles.prizes, { padding: 1.6 * u, paddingTop: 1.2 * u }]}>
            <Label size={3.8} weight={900} color={look.gold}>
              Rewards
            </Label>
            <PrizeSteps prizes={prizes} own={reward?.name} style={{ marginTop: -2.6 * u }} />
            <View style={{ height: 0.8 * u }} />
            <OtherPrizes prizes={prizes} own={reward?.name} />
          </Panel>
        )}
      </ScrollView>
      <ExamTable exam={exam} {...view} />
    </View>
  )
})

const styles = StyleSheet.create({
  grow: { flexGrow: 1, marginBottom: -10 },
  scene: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center' },
  clock: { flexShrink: 1, alignItems: 'center', alignSelf: 'center' },
  prizes: { overflow: 'hidden' },
})
