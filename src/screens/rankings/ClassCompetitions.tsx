import { useContext, useMemo, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Button, CourseContext, Label, look, Panel, Picture, SwitchComponent, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { NoAnswer } from '../../kit/frames/NoAnswer'
import { CourseFlag } from '../../kit/pictures/CourseFlag'
import { type Competition, getUserReward } from '../../rules/contests/classCompetitions'
import type { ClassStandingRow } from '../../rules/contests/classRecords'
import { parseJson } from '../../rules/json'
import type { PlaceRewardRow } from '../../rules/rewards/rewardRecords'
import { loc } from '../../rules/texts/loc'
import { useClassName } from '../shared/useClassName'
import { ClassBadge } from './ClassBadge'
import { ContestBox } from './ContestBox'
import { type Collected, type Contest, contests } from './competitions'

type Props = Pick<GameView, 'showModal'> & {
  /** Nothing until the server has answered. */
  competition?: Competition
  /** There once the server hasn't answered. */
  tryAgain?: () => void
  userClass: string | number
  username: string
  openRow: (row: ClassStandingRow, isClass: boolean) => void
  /** The player's own class: its chat, and what it has won. */
  own?: { flags: Collected; hasNews: boolean; openChat: () => void; collect: (contest: Contest, reward: PlaceRewardRow['rewards']) => void }
  /** In the window of any class. */
  language?: string
}

type Rewards = { [list in Contest['rewards']]?: PlaceRewardRow[] }

/** The three contests of a class, side by side. */
export function ClassCompetitions({ competition, tryAgain, userClass, username, openRow, own, language, showModal }: Props) {
  const { u } = useLayout()
  const classNameOf = useClassName()
  const course = useContext(CourseContext)
  const [isCurrent, setCurrent] = useState(true)
  const text = competition?.classObj.rewards
  const rewards = useMemo(() => (parseJson(text) ?? {}) as Rewards, [text])
  const { name = userClass, class_initial, class_color, class_mascot } = competition?.classObj ?? {}
  const head: ViewStyle = {
    height: 12 * u,
    paddingHorizontal: 2.4 * u,
    gap: 2 * u,
    borderBottomWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: look.navy,
  }
  const dueIn = (contest: Contest) =>
    own &&
    competition &&
    getUserReward(
      competition.standings[contest.rows.last],
      contest.isClass,
      username,
      userClass,
      own.flags[contest.collected],
      rewards[contest.rewards],
      competition.classObj.last_places?.[contest.rewards],
    )
  return (
    <View style={styles.fill}>
      <View style={[styles.row, head]}>
        <View style={styles.fill}>
          {own ? (
            <Button
              text="Class Chat"
              icon={<Picture name="icons/chat" size={5.4 * u} />}
              showBadge={own.hasNews && 'red'}
              onPress={own.openChat}
              style={{ alignSelf: 'flex-start', width: 32 * u }}
            />
          ) : (
            <Panel kind="pill" style={[styles.course, { gap: u, paddingHorizontal: 2 * u, height: 7 * u }]}>
              {!!language && <CourseFlag course={language} height={4.4} />}
              <Label size={3.2} weight={800}>
                {language}
              </Label>
            </Panel>
          )}
        </View>
        <View style={[styles.row, { gap: 1.6 * u }]}>
          {!!class_initial && <ClassBadge initial={class_initial} color={class_color} size={8 * u} />}
          <Label size={4.4} weight={900}>
            {'Class: '}
            <Label size={4.4} weight={900} verbatim>
              {classNameOf(name)}
            </Label>
          </Label>
          {!!class_mascot && <StandingBeast beast={class_mascot} size={11 * u} reverse />}
        </View>
        <View style={[styles.fill, styles.end]}>
          <SwitchComponent
            leftTitle={loc('Last period', course)}
            rightTitle="Current"
            value={isCurrent}
            onValueChange={() => setCurrent(!isCurrent)}
          />
        </View>
      </View>
      <View style={[styles.fill, styles.boxes, { gap: 1.2 * u, padding: 1.4 * u }]}>
        {!competition && tryAgain && <NoAnswer tryAgain={tryAgain} />}
        {(competition || !tryAgain) &&
          contests.map(contest => {
            const reward = dueIn(contest)
            return (
              <ContestBox
                key={contest.title}
                contest={contest}
                competition={competition}
                isCurrent={isCurrent}
                username={username}
                userClass={userClass}
                rewards={rewards[contest.rewards]}
                reward={reward || undefined}
                collect={() => reward && own?.collect(contest, reward)}
                openRow={row => openRow(row, contest.isClass)}
                showRewards={rows =>
                  showModal('checkRewards', {
                    small: true,
                    title: `${contest.title} Rewards`,
                    rewards: rewards[contest.rewards],
                    arrayOfData: rows,
                  })
                }
              />
            )
          })}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, minWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  end: { alignItems: 'flex-end' },
  course: { alignSelf: 'flex-start' },
  boxes: { flexDirection: 'row', backgroundColor: look.sunk },
})
