import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Button, type ButtonKind, Label, look, Panel, Picture, Sign, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { Pointer } from '../../kit/buttons/Pointer'
import { FadingScroll } from '../../kit/frames/FadingScroll'
import { cardRow } from '../../kit/tables/cards'
import { TableGround } from '../../kit/tables/PaperTable'
import { useRemote } from '../../platform/remote'
import { campaignGoals, goals, prizeOf } from '../../rules/rewards/goals'
import type { GoalRecord, GoalTemplate } from '../../rules/rewards/questRecords'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import { numberWithCommas } from '../../rules/texts/numberTexts'
import { SkillDot } from './SkillDot'

const fromGame = props('goalHistory', 'xp', 'tutorialFirst', 'coins', 'curBeast', 'setGoal', 'setTutorial', 'hideModal')

/** Whoever has more XP needs no first steps. */
const CAMPAIGN_UNTIL = 20_000

const halves = [
  [
    { title: 'Weekly Goals', list: goals[0]! },
    { title: '4 Hour Goals', list: goals[2]! },
  ],
  [
    { title: 'Daily Goals', list: goals[1]! },
    { title: '1 Hour Goals', list: goals[3]! },
  ],
]

/** The goals on which coins can be bet; new players begin with four that cost nothing. */
function Goals({ goalHistory, xp, tutorialFirst, coins, curBeast, setGoal, setTutorial, hideModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const { campaign } = goalHistory
  const choose = (goal: GoalTemplate, type: GoalRecord['type']) => {
    if (!setGoal(goal, type)) {
      alert(`You must have ${goal.bet.amount} coins to bet on this goal, but you only have ${coins}.`)
      return
    }
    if (type === 'campaign') setTutorial(4, 'tutorialFirst')
    hideModal()
  }
  return (
    <FadingScroll contentStyle={{ gap: 1.6 * u }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2 * u }}>
        <StandingBeast beast={curBeast.img} size={17 * u} reverse style={{ marginTop: -2 * u }} />
        <Panel kind="navy" style={{ flex: 1, flexDirection: 'row', paddingVertical: 1.4 * u }}>
          <Total title="Completed" icon="icons/flag">
            {goalHistory.finished}
          </Total>
          <Total title="Correct" icon="icons/check">
            {numberWithCommas(goalHistory.totalCorrect)}
          </Total>
          <Total title="Prizes" icon="icons/coins" isWon>
            {numberWithCommas(goalHistory.totalCoins)}
          </Total>
        </Panel>
        <Picture name="icons/chest" size={16 * u} style={{ marginVertical: -u }} />
      </View>
      {campaign !== undefined && campaign < campaignGoals.length && xp < CAMPAIGN_UNTIL ? (
        <Campaign done={campaign} isPointed={tutorialFirst === 4} onChoose={goal => choose(goal, 'campaign')} />
      ) : (
        <View style={{ flexDirection: 'row', gap: 2 * u }}>
          {halves.map(half => (
            <View key={half[0]!.title} style={{ flex: 1, gap: 2 * u }}>
              {half.map(({ title, list }) => (
                <Section key={title} title={title}>
                  {list.map(goal => (
                    <Row key={goal.name} goal={goal} stake={goal.bet.amount}>
                      <SetButton goal={goal} onPress={() => choose(goal, 'normal')} />
                    </Row>
                  ))}
                </Section>
              ))}
            </View>
          ))}
        </View>
      )}
    </FadingScroll>
  )
}

export default withGame(fromGame, Goals)

type CampaignProps = { done: number; isPointed: boolean; onChoose: (goal: GoalTemplate) => void }

function Campaign({ done, isPointed, onChoose }: CampaignProps) {
  const { responsiveWidth } = useLayout()
  const allOpen = useRemote().store.alternate_goal === 'true'
  const explain = () => alert("Can't set this goal yet", 'You need to complete the previous goal first.', [{ text: 'Close' }])
  return (
    <View style={{ alignSelf: 'center', width: responsiveWidth(60) }}>
      <Section title={`Correct Goals - (${done}/${campaignGoals.length})`}>
        {campaignGoals.map((goal, place) => {
          const isOpen = allOpen || place <= done
          const isNext = isPointed && place === 0
          return (
            <Row key={goal.name} goal={goal} stake={0} isClosed={!isOpen} isPointed={isNext}>
              {place < done && !allOpen ? (
                <Sign name="check" size={6.6} color="rgb(153, 252, 66)" />
              ) : (
                <SetButton
                  goal={goal}
                  kind={place === done ? 'green' : isOpen ? 'blue' : 'grey'}
                  finger={isNext && <Pointer right={-12} bottom={4} />}
                  onPress={() => (isOpen ? onChoose(goal) : explain())}
                />
              )}
            </Row>
          )
        })}
      </Section>
    </View>
  )
}

function Total({ title, icon, isWon, children }: { title: string; icon: PictureName; isWon?: boolean; children: ReactNode }) {
  const { u } = useLayout()
  return (
    <View style={{ flex: 1, alignItems: 'center' }}>
      <Label size={3} color={look.mist}>
        {title}
      </Label>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 0.8 * u }}>
        <Label size={5.4} weight={900} color={isWon ? look.gold : look.white}>
          {children}
        </Label>
        <Picture name={icon} size={5.4 * u} />
      </View>
    </View>
  )
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  const { u } = useLayout()
  return (
    // The hand of the first steps reaches beyond it.
    <TableGround style={{ overflow: 'visible' }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 1.2 * u, height: 8 * u }}>
        <Picture name="icons/target" size={5.4 * u} />
        <Label size={4.2} weight={900}>
          {title}
        </Label>
      </View>
      {children}
    </TableGround>
  )
}

type RowProps = {
  goal: GoalTemplate
  stake: number
  isClosed?: boolean /** The hand reaches over the next row. */
  isPointed?: boolean
  children: ReactNode
}

function Row({ goal, stake, isClosed, isPointed, children }: RowProps) {
  const { u } = useLayout()
  const quiet = isClosed ? look.nothing : undefined
  const coin = getImageSource(goal.bet.type)
  const line: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 0.6 * u }
  const row: ViewStyle = { ...line, ...cardRow(u), gap: 1.2 * u, minHeight: 10.8 * u, zIndex: isPointed ? 1 : undefined }
  return (
    <View style={row}>
      <View style={{ flex: 1, minWidth: 0 }}>
        <View style={{ ...line, gap: 1.2 * u }}>
          <SkillDot skill={goal.skill} />
          <Label size={3.4} weight={800} color={quiet ?? look.ink} lines={1}>
            {goal.name}
          </Label>
        </View>
        <View style={{ ...line, paddingLeft: 4.2 * u }}>
          <Label size="label" color={quiet ?? look.soft}>
            {'You bet: '}
          </Label>
          <Label size={3} weight={900} color={quiet ?? look.ink}>
            {stake}
          </Label>
          <Picture name={coin} size={3.4 * u} />
          <Label size="label" color={quiet ?? look.soft} style={{ marginLeft: 1.4 * u }}>
            {'Prize: '}
          </Label>
          <Label size={3.6} weight={900} color={quiet ?? look.won}>
            {prizeOf(goal)}
          </Label>
          <Picture name={coin} size={4.2 * u} />
        </View>
      </View>
      {children}
    </View>
  )
}

type SetProps = { goal: GoalTemplate; kind?: ButtonKind; finger?: ReactNode; onPress: () => void }

function SetButton({ goal, kind, finger, onPress }: SetProps) {
  const { u } = useLayout()
  return (
    <Button
      text="SET"
      label={`Set: ${goal.name}`}
      kind={kind}
      finger={finger}
      onPress={onPress}
      style={{ width: 17 * u, minHeight: 9 * u }}
    />
  )
}
