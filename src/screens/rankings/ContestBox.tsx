import { useContext, useMemo } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Button, CourseContext, Label, look, Picture, Pulse, Spinner, SpringWrapper, useLayout } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import { now } from '../../rules/clock'
import { type ClassReward, type Competition, getClassPlace } from '../../rules/contests/classCompetitions'
import type { ClassStandingRow } from '../../rules/contests/classRecords'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import type { PlaceRewardRow } from '../../rules/rewards/rewardRecords'
import { loc } from '../../rules/texts/loc'
import { makeNumberWord } from '../../rules/texts/numberTexts'
import { fromNow } from '../../rules/texts/timeTexts'
import { ContestStandings } from './ContestStandings'
import type { Contest } from './competitions'

type Props = {
  contest: Contest
  competition?: Competition
  isCurrent: boolean
  username: string
  userClass: string | number
  rewards?: PlaceRewardRow[]
  /** What the last period has brought and nobody has collected yet. */
  reward?: ClassReward
  collect: () => void
  openRow: (row: ClassStandingRow) => void
  showRewards: (rows: readonly ClassStandingRow[]) => void
}

const none: ClassStandingRow[] = []

/** One contest: who leads it, or the reward for the last one. */
export function ContestBox(props: Props) {
  const { contest, competition, isCurrent, username, userClass, rewards, reward, collect, openRow, showRewards } = props
  const { u } = useLayout()
  const course = useContext(CourseContext)
  const period = isCurrent ? 'current' : 'last'
  const rows = competition?.standings[contest.rows[period]] ?? none
  const own = useMemo(() => getClassPlace(rows, contest.isClass, username, userClass) - 1, [rows, contest.isClass, username, userClass])
  const box: ViewStyle = { ...styles.box, borderRadius: 2.6 * u, borderWidth: 0.55 * u }
  const head: ViewStyle = {
    height: 9 * u,
    paddingHorizontal: 1.4 * u,
    gap: 1.2 * u,
    backgroundColor: contest.color,
    borderBottomWidth: 0.5 * u,
    borderColor: look.ink,
    boxShadow: `inset 0 ${0.5 * u}px 0 rgba(255,255,255,.45), inset 0 ${-0.9 * u}px 0 rgba(50,20,100,.22)`,
  }
  const gold: ViewStyle = { ...buttonFace(buttonKinds.orange, u), ...styles.middle, width: 7 * u, height: 7 * u, borderRadius: 7 * u }
  return (
    <View style={box}>
      <View style={[styles.row, head]}>
        <Picture name={contest.icon} size={6.6 * u} />
        <Label size={4.6} outline lines={1} style={styles.grow}>
          {loc(contest.period[period], course)}
        </Label>
        <SpringWrapper onPress={() => rewards && showRewards(rows)} label={`${contest.title} Rewards`} myStyle={gold}>
          <Picture name="icons/gift" size={5 * u} />
          <View style={styles.tag}>
            <Label size={3} outline>
              {'R'}
            </Label>
          </View>
        </SpringWrapper>
      </View>
      <View style={[styles.row, styles.titles, { height: 5 * u, paddingHorizontal: 1.8 * u }]}>
        <Label size={3} weight={800}>
          {contest.isClass ? 'Class' : 'Username'}
        </Label>
        <Label size={3} weight={800}>
          Correct
        </Label>
      </View>
      {!competition ? (
        <View style={[styles.grow, styles.middle]}>
          <Spinner size={10} />
        </View>
      ) : reward ? (
        <RewardPanel finished={contest.finished} reward={reward} collect={collect} />
      ) : (
        <ContestStandings rows={rows} isClass={contest.isClass} own={own} open={openRow} hasPodium={contest.title === 'Weekly'} />
      )}
      {isCurrent && competition && (
        <View style={[styles.middle, styles.foot, { height: 4.8 * u }]}>
          <Label size={2.9} weight={800} color={look.mist}>
            {`Ends ${fromNow(Math.max(1, Number(competition.classObj[contest.ends]) - now()))}`}
          </Label>
        </View>
      )}
    </View>
  )
}

function RewardPanel({ finished, reward, collect }: { finished: string; reward: ClassReward; collect: () => void }) {
  const { u } = useLayout()
  return (
    <View style={[styles.grow, styles.middle, styles.reward, { gap: 1.4 * u, padding: 1.4 * u }]}>
      <PlaceMedal place={reward.rank} size={11} color={look.ink} />
      <Label size={5} weight={900} color={look.ink}>
        Congratulations!
      </Label>
      <Label size={3.4} weight={800} color={look.ink} align="center">
        {`${finished} ${makeNumberWord(reward.rank)}!`}
      </Label>
      <Pulse>
        <Button
          kind="green"
          size="big"
          text={`Collect ${reward.amount}`}
          icon={<Picture name={getImageSource(reward.type)} size={6 * u} />}
          textStyle={{ fontSize: 4.6 * u }}
          onPress={collect}
          style={{ minWidth: 44 * u }}
        />
      </Pulse>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden', borderColor: look.ink, backgroundColor: look.ground },
  row: { flexDirection: 'row', alignItems: 'center' },
  titles: { justifyContent: 'space-between' },
  grow: { flex: 1, minWidth: 0 },
  middle: { alignItems: 'center', justifyContent: 'center' },
  reward: { backgroundColor: '#fff0b8' },
  foot: {},
  tag: { position: 'absolute', right: 0, bottom: 0 },
})
