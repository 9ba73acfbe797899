import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Button, type ButtonKind, Label, look, Panel, Picture, Sign, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { Pointer } from '../../kit/buttons/Pointer'
import { FadingScroll } from '../../kit/frames/FadingScroll'
import { CARD_GAP, cardRow } from '../../kit/tables/cards'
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

/** Each length has a picture and a colour of its own, so that the eye finds it again. */
const halves: { title: string; list: (typeof goals)[number]; picture: PictureName; color: string }[][] = [
  [
    { title: 'Weekly Goals', list: goals[0]!, picture: 'icons/calendar', color: '#6a46d8' },
    { title: '4 Hour Goals', list: goals[2]!, picture: 'icons/clock', color: '#1d7f86' },
  ],
  [
    { title: 'Daily Goals', list: goals[1]!, picture: 'icons/target', color: '#b5303f' },
    { title: '1 Hour Goals', list: goals[3]!, picture: 'icons/hourglass', color: '#a85a12' },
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
        <StandingBeast beast={curBeast.img} size={11 * u} reverse />
        <Panel kind="night" style={{ flex: 1, flexDirection: 'row', alignItems: 'center', height: 7.4 * u }}>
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
        <Picture name="icons/chest" size={11 * u} />
      </View>
      {campaign !== undefined && campaign < campaignGoals.length && xp < CAMPAIGN_UNTIL ? (
        <Campaign done={campaign} isPointed={tutorialFirst === 4} onChoose={goal => choose(goal, 'campaign')} />
      ) : (
        <View style={{ flexDirection: 'row', gap: 2 * u }}>
          {halves.map(half => (
            <View key={half[0]!.title} style={{ flex: 1, gap: 2 * u }}>
              {half.map(({ title, list, ...head }) => (
                <Section key={title} title={title} {...head}>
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
    <View style={{ ...band, flex: 1, gap: u }}>
      <Picture name={icon} size={4.6 * u} />
      <Label size={2.9} color={look.mist} lines={1}>
        {title}
      </Label>
      <Label size={4.4} weight={900} color={isWon ? look.gold : look.white}>
        {children}
      </Label>
    </View>
  )
}

type SectionProps = { title: string; picture?: PictureName; color?: string; children: ReactNode }

function Section({ title, picture = 'icons/target', color = look.pill, children }: SectionProps) {
  const { u } = useLayout()
  return (
    // The hand of the first steps reaches beyond it.
    <TableGround style={{ overflow: 'visible' }}>
      <View style={{ ...band, gap: 1.2 * u, height: 7.4 * u, marginBottom: CARD_GAP * u, borderRadius: 2 * u, backgroundColor: color }}>
        <Picture name={picture} size={5.4 * u} />
        <Label size={4.2} weight={900}>
          {title}
        </Label>
      </View>
      {children}
    </TableGround>
  )
}

const band: ViewStyle = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' }

type RowProps = {
  goal: GoalTemplate
  stake: number
  isClosed?: boolean /** The hand reaches over the next row. */
  isPointed?: boolean
  children: ReactNode
}

/** Windows that are less wide than so many u have no room for the longest name in its full size: then all are smaller. */
const NARROW = 205

function Row({ goal, stake, isClosed, isPointed, children }: RowProps) {
  const { u, width } = useLayout()
  const quiet = isClosed ? look.nothing : undefined
  const coin = getImageSource(goal.bet.type)
  const line: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 0.6 * u }
  const row: ViewStyle = { ...line, ...cardRow(u), gap: 1.2 * u, minHeight: 10.8 * u, zIndex: isPointed ? 1 : undefined }
  return (
    <View style={row}>
      <View style={{ flex: 1, minWidth: 0 }}>
        <View style={{ ...line, gap: 1.2 * u }}>
          <SkillDot skill={goal.skill} />
          <Label size={width < NARROW * u ? 3 : 3.2} weight={900} color={quiet ?? look.ink} lines={1}>
            {goal.name}
          </Label>
        </View>
        <View style={{ ...line, paddingLeft: 4.2 * u }}>
          <Label size="label" color={quiet ?? look.soft}>
            {'You bet: '}
          </Label>
          <Label size="label" weight={800} color={quiet ?? look.soft}>
            {numberWithCommas(stake)}
          </Label>
          <Picture name={coin} isCounted size={3.4 * u} />
        </View>
      </View>
      {/* What it is worth, below each other like the buttons beside it. */}
      <View style={{ alignItems: 'flex-end' }}>
        <Label size={2.6} color={quiet ?? look.soft}>
          {'Prize: '}
        </Label>
        <View style={line}>
          <Label size={4.6} weight={900} color={quiet ?? look.won}>
            {numberWithCommas(prizeOf(goal))}
          </Label>
          <Picture name={coin} isCounted size={4.8 * u} />
        </View>
      </View>
      {children}
    </View>
  )
}

type SetProps = { goal: GoalTemplate; kind?: ButtonKind; finger?: ReactNode; onPress: () => void }

/** Ten of them stand side by side. */
function SetButton({ goal, kind = 'deepBlue', finger, onPress }: SetProps) {
  const { u } = useLayout()
  return (
    <Button
      text="SET"
      label={`Set: ${goal.name}`}
      kind={kind}
      finger={finger}
      onPress={onPress}
      style={{ width: 14 * u, minHeight: 7.8 * u, paddingHorizontal: u }}
    />
  )
}
