/*
 * Shows the lobby between and before exams: a clock, the button that fits the player's situation,
 * the rewards and the table of places. The loaded exam drives it all: its phase and end time feed
 * the clock, and its users and rewards give the player's place and prize. When the clock runs out
 * it asks the parent for the exam data, and a new end time starts a new clock. One busy flag is
 * shared by joining and collecting.
 */
import { useEffect, useState } from 'react'
import { ScrollView, View, type ViewStyle } from 'react-native'
import { getServerTime } from '../app/classTimeApi'
import { useOwner } from '../app/owner'
import { type Props, props, withGame } from '../app/withGame'
import { secondsToHms } from '../arena/arenaHelpers'
import { Button, Label, look, Panel, Picture, Pulse, Spinner, useLayout } from '../kit'
import { getTypeSources } from '../quests/seasonLevel'
import { useSecondsLeft } from '../races/Countdown'
import { now, SECOND } from '../rules/clock'
import { TimeLeft } from '../study/CountdownToGift'
import { CharacterAnimation } from '../town/CharacterAnimation'
import { ExamTable } from './ExamTable'
import { addS, type ExamRewardRow, placeOf, removeS, rewardFor } from './examHelpers'
import type { LoadedExam } from './examsApi'
import type { Tab, Table } from './useExam'

const fromGame = props(
  ...(['username', 'class', 'examsRewardCollected', 'tutorialStage'] as const),
  ...(['setRewards', 'setCustom', 'showModal'] as const),
)
/**
 * Handed down by the parent. The table may be missing or 'failed', and both cases are passed on to
 * ExamTable unchanged.
 */
type Given = {
  exam: LoadedExam
  tab: Tab
  table?: Table | 'failed'
  getExamsData: () => void
  tabPressHandler: (tab: Tab) => void
  joinExam: () => Promise<void>
}

const TUTORIAL = 19
/** The server needs a moment for the next phase. */
const UNTIL_LOAD = 3 * SECOND

/** While no exam is being taken: how long it lasts or how long until the next one, what the places bring, and who stands where. */
export const PreExamScreen = withGame(fromGame, ({ exam, getExamsData, joinExam, ...view }: Props<typeof fromGame> & Given) => {
  // The rest object also holds the tab, the table and the tab handler, which are not used here but
  // reach ExamTable through the spread.
  const { username, examsRewardCollected, tutorialStage, setRewards, setCustom, showModal } = view
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const [isBusy, setBusy] = useState(false)
  const owner = useOwner()
  const { taking, until, users, rewards } = exam
  // Undefined while the player is not among the users, and that is what makes the start button
  // appear.
  const place = placeOf(users, username)
  // The prize list marks the player's bracket by comparing objects, so this has to be the very row
  // from `rewards`, not a copy.
  const reward = rewardFor(place, rewards)

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each loaded exam.
  useEffect(() => {
    // Runs again for each newly loaded exam object. Between exams, with nothing to collect, it
    // also turns off the game's animateExams flag.
    if (tutorialStage === TUTORIAL) showModal('helpExams')
    if (!taking && !reward) setCustom('animateExams', false)
  }, [exam])

  // Outside the exam phase this only tells how long to wait: an end 90,000 ms away becomes 90
  // seconds before it is formatted. During the phase it joins, and stays busy until the reply has
  // come.
  const start = () => {
    if (!taking) {
      const wait = secondsToHms(Math.round((until - now()) / SECOND))
      return setCustom('showAlert', `Wait ${wait} to take the test.`)
    }
    setBusy(true)
    owner.reply(joinExam()).then(() => setBusy(false))
  }
  // Reached only from the button shown while `waits` holds, so there is a reward to hand over.
  const collect = async () => {
    setCustom('animateExams', false)
    setBusy(true)
    try {
      // The server's time is awaited before the reward: if that request fails, the catch is
      // entered and setRewards is not called.
      await owner.reply(getServerTime())
      await setRewards(reward, true, 'exams', place)
    } catch {
      // The player has been told, and can try again.
    }
    // Stands after the catch, so the button is released after a failure as well as after a
    // success.
    setBusy(false)
  }

  // All three must hold: the exam is over, the player's place brings something, and it has not
  // been collected yet.
  const waits = !taking && reward !== undefined && !examsRewardCollected
  const box: ViewStyle = { padding: 1.8 * u, gap: 1.4 * u, borderRadius: 2.6 * u }
  // The top padding of 14 works together with the scroll view, which moves up by 12 and pads its
  // content by 12. The content still starts at 14, but can scroll through the space above instead
  // of being cut off there.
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
        <CharacterAnimation
          which="Director"
          style={{ position: 'absolute', top: -0.6 * u, alignSelf: 'center', width: 26 * u, height: 26 * u }}
        />
        <Panel kind="navy" style={[box, { alignItems: 'center' }]}>
          <Label size={4.1} weight={900} lines={1}>
            {taking ? 'Time To Finish Exam' : 'Time Until Next Exam'}
          </Label>
          <Clock key={until} until={until} onEnd={getExamsData} />
          {place === undefined && (
            <Pulse active={taking && !isBusy} growsTo={1.03} style={{ alignSelf: 'stretch' }}>
              <Button
                kind="green"
                size="big"
                text={isBusy ? 'Loading' : 'Start Exam'}
                locked={!taking}
                showBadge={taking && 'red'}
                sound="click"
                onPress={start}
              />
            </Pulse>
          )}
          {waits && (
            <Pulse active={!isBusy} growsTo={1.03} style={{ alignSelf: 'stretch' }}>
              <Button
                kind="green"
                size="big"
                text={isBusy ? 'Loading' : 'Collect Rewards'}
                textStyle={{ fontSize: 5.2 * u }}
                showBadge="red"
                sound="click"
                onPress={collect}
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

/** Counts down to the next phase, and then asks for it. */
function Clock({ until, onEnd }: { until: number; onEnd: () => void }) {
  const { u } = useLayout()
  const owner = useOwner()
  // Worked out once for each clock; the parent uses `until` as the key, so a new end time mounts a
  // new one. The minimum of 1 covers an end already past: with 5 seconds overdue it still counts
  // one second down and then loads.
  const [seconds] = useState(() => Math.max(1, Math.round((until - now()) / SECOND)))
  // Turning true swaps the time for a spinner and starts the delay of UNTIL_LOAD before onEnd. The
  // effect returns what owner.after gives back, so React calls it as the cleanup.
  const isOver = useSecondsLeft(seconds) === 0
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, at the end.
  useEffect(() => (isOver ? owner.after(UNTIL_LOAD, onEnd) : undefined), [isOver])
  return (
    <View style={{ height: 10.4 * u, justifyContent: 'center' }}>
      {isOver ? <Spinner size={6} /> : <TimeLeft until={until} size={4.6} />}
    </View>
  )
}

/** What a bracket of places brings; the player's own is marked. */
function RewardLine({ row, isOwn }: { row: ExamRewardRow; isOwn: boolean }) {
  const { u } = useLayout()
  const { name, amount, type, collar } = row
  // Both a missing collar and the word 'none' count as no collar, so the line falls back to naming
  // the type.
  const worn = collar && collar !== 'none' ? collar : undefined
  // Other lines keep a transparent border of the same width, so that marking the player's own does
  // not shift its text.
  const line: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 0.8 * u,
    height: 5.4 * u,
    paddingHorizontal: 1.2 * u,
    borderRadius: 1.6 * u,
    borderWidth: 0.35 * u,
    borderColor: isOwn ? '#ffcf5a' : 'transparent',
    backgroundColor: isOwn ? '#3b7be6' : 'transparent',
  }
  // A collar is called by its own name whatever the amount. Otherwise the type is adjusted to the
  // number: an amount of 1 goes through removeS, and 2 or more through addS.
  return (
    <View style={line}>
      <Label size={3.3} weight={800} lines={1} style={{ flex: 1 }}>
        {`${name}:`}
      </Label>
      <Label size={3.3} weight={800} lines={1}>
        {`${amount} ${worn ? worn.name : amount > 1 ? addS(type) : removeS(type)}`}
      </Label>
      <Picture name={getTypeSources(type, worn)} size={4.4 * u} />
    </View>
  )
}
