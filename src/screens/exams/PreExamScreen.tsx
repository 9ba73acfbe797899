import { useEffect, useState } from 'react'
import { ScrollView, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Pulse, useLayout } from '../../kit'
import { Character } from '../../kit/pictures/Character'
import { useOwner } from '../../platform/owner'
import type { LoadedExam } from '../../requests/exams'
import { now, SECOND } from '../../rules/clock'
import { rewardFor } from '../../rules/contests/exams'
import { getUserRankWithSuffix } from '../../rules/contests/places'
import { secondsToHms } from '../../rules/texts/timeTexts'
import { Collected, RewardLine, RoundClock } from '../shared/contestParts'
import { useCollecting } from '../shared/useCollecting'
import type { Tab } from '../shared/useContestTables'
import { ExamTable } from './ExamTable'
import type { Table } from './useExam'

const fromGame = props('username', 'class', 'examsRewardCollected', 'tutorialStage', 'setCustom', 'showModal')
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
  const { username, examsRewardCollected, tutorialStage, setCustom, showModal } = view
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const [isJoining, setJoining] = useState(false)
  const { isCollecting, collect } = useCollecting('exams')
  const owner = useOwner()
  const { taking, until, users, rewards } = exam
  const place = getUserRankWithSuffix(users, username).number
  const reward = rewardFor(place, rewards)

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each loaded exam.
  useEffect(() => {
    if (tutorialStage === TUTORIAL) showModal('helpExams')
    if (!taking && !reward) setCustom('animateExams', false)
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
  const box: ViewStyle = { padding: 1.8 * u, gap: 1.4 * u, borderRadius: 2.6 * u }
  const page: ViewStyle = {
    flex: 1,
    flexDirection: 'row',
    gap: responsiveWidth(1),
    paddingTop: 14 * u,
    paddingHorizontal: responsiveWidth(1.4),
    paddingBottom: responsiveHeight(1.6),
  }
  return (
    <View style={page}>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={{ width: responsiveWidth(30), flexGrow: 0, flexShrink: 0, marginTop: -12 * u }}
        contentContainerStyle={{ paddingTop: 12 * u, gap: 1.6 * u }}
      >
        <Character which="Director" style={{ position: 'absolute', top: -0.6 * u, alignSelf: 'center', width: 26 * u, height: 26 * u }} />
        <Panel kind="navy" style={[box, { alignItems: 'center' }]}>
          <Label size={4.1} weight={900} lines={1}>
            {taking ? 'Time To Finish Exam' : 'Time Until Next Exam'}
          </Label>
          <RoundClock key={until} until={until} onEnd={getExamsData} />
          {place === undefined && (
            <Pulse active={taking && !isJoining} growsTo={1.03} style={{ alignSelf: 'stretch' }}>
              <Button
                kind="green"
                size="big"
                text={isJoining ? 'Loading' : 'Start Exam'}
                locked={!taking}
                showBadge={taking && 'red'}
                sound="click"
                onPress={start}
              />
            </Pulse>
          )}
          {reward && !taking && examsRewardCollected && <Collected />}
          {reward && waits && (
            <Pulse active={!isCollecting} growsTo={1.03} style={{ alignSelf: 'stretch' }}>
              <Button
                kind="green"
                size="big"
                text={isCollecting ? 'Loading' : 'Collect Rewards'}
                textStyle={{ fontSize: 5.2 * u }}
                showBadge="red"
                sound="click"
                onPress={() => collect(reward, place)}
              />
            </Pulse>
          )}
        </Panel>
        {rewards.length > 0 && (
          <Panel kind="navy" style={[box, { gap: 0.2 * u }]}>
            <Label size={4} weight={900} color={look.gold} align="center">
              Rewards
            </Label>
            {rewards.map(row => (
              <RewardLine key={row.name} row={row} isOwn={row === reward} />
            ))}
          </Panel>
        )}
      </ScrollView>
      <ExamTable exam={exam} {...view} />
    </View>
  )
})
