import { type ReactNode, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Finger, Label, look, Picture, Pulse, useLayout } from '../../kit'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { DAY, now } from '../../rules/clock'
import { betOf, isGoal, prizeOf } from '../../rules/rewards/goals'
import type { GoalRecord } from '../../rules/rewards/questRecords'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import { SkillDot } from './SkillDot'
import { StudyProgressBar } from './StudyProgressBar'

const fromGame = props('goal', 'tutorialFirst', 'showModal', 'setCustom', 'setTutorial', 'collectGoal')

/** `description` is that of the area: it stands beside the first button, or over a goal. */
type Given = { description?: string }

/** The bet on so many right answers in so much time: from here it is made, followed and won. */
function GoalBet({ description, goal, tutorialFirst, collectGoal, ...game }: Given & Props<typeof fromGame>) {
  const { u } = useLayout()
  const chooseGoal = () => {
    game.setCustom('goal', {})
    game.showModal('goalModal')
    if (tutorialFirst === 12) game.setTutorial(12, 'tutorialFirst')
  }
  return (
    <View
      style={{
        alignSelf: 'stretch',
        flexDirection: isGoal(goal) ? 'column' : 'row',
        alignItems: 'center',
        justifyContent: 'center',
        gap: isGoal(goal) ? 0.6 * u : 2 * u,
      }}
    >
      <Label
        size={isGoal(goal) ? 'label' : 3.3}
        color={look.mist}
        lines={isGoal(goal) ? 1 : 2}
        align="center"
        style={!isGoal(goal) && { width: 52 * u }}
      >
        {description}
      </Label>
      {isGoal(goal) ? (
        <Goal key={goal.until} goal={goal} onCollect={collectGoal} onChoose={chooseGoal} />
      ) : (
        <Button
          text="Set a Goal"
          textStyle={{ fontSize: 4.2 * u }}
          iconFront={<Picture name="icons/target" size={6 * u} />}
          onPress={chooseGoal}
          style={{ width: 48 * u, height: 9 * u }}
        />
      )}
      {tutorialFirst === 4 && (
        // Beside the button: what lies below would cover the hand.
        <View style={{ position: 'absolute', left: '50%', marginLeft: 48 * u, top: -0.6 * u, width: 13 * u, height: 0, zIndex: 5 }}>
          <Finger type="bottomRight" />
        </View>
      )}
    </View>
  )
}

export default withGame(fromGame, GoalBet)

type GoalProps = { goal: GoalRecord; onCollect: () => void; onChoose: () => void }

function Goal({ goal, onCollect, onChoose }: GoalProps) {
  const { u } = useLayout()
  const [left] = useState(() => goal.until - now())
  // One without an end is over too.
  const [isOver, setOver] = useState(!(left > 0))
  const { amountNeeded, type } = goal
  const bet = betOf(goal)
  const completed = Math.min(goal.completed, amountNeeded)
  const coin = <Picture name={getImageSource(bet.type)} size={5 * u} />
  const counted = <Picture name={getImageSource(bet.type)} isCounted size={5 * u} />
  const wide: ViewStyle = { width: '100%', height: 8.6 * u, minHeight: 0 }
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 3 * u }}>
      <Amount title="Bet" amount={type === 'campaign' ? 0 : bet.amount} icon={counted} />
      <View style={{ width: 52 * u, alignItems: 'center', gap: 0.8 * u }}>
        {completed === amountNeeded ? (
          <Pulse style={{ width: '100%' }}>
            <Button
              kind="orange"
              text={`Collect ${prizeOf(goal)}`}
              textStyle={{ fontSize: 4 * u }}
              icon={coin}
              onPress={onCollect}
              style={wide}
            />
          </Pulse>
        ) : isOver ? (
          <Button text="Set New Goal" textStyle={{ fontSize: 4 * u }} icon={coin} onPress={onChoose} style={wide} />
        ) : (
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: u }}>
            <TimeLeft until={goal.until} withDays={left >= DAY} bare size={4.8} onEnd={() => setOver(true)} />
            <SkillDot skill={goal.skill} />
          </View>
        )}
        <StudyProgressBar amount={completed} total={amountNeeded} height={4.2} style={{ width: '100%' }} />
      </View>
      <Amount title="Prize" amount={prizeOf(goal)} icon={counted} />
    </View>
  )
}

function Amount({ title, amount, icon }: { title: string; amount: number; icon: ReactNode }) {
  const { u } = useLayout()
  return (
    <View style={{ width: 18 * u, alignItems: 'center' }}>
      <Label size="label" color={look.mist}>
        {title}
      </Label>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 0.6 * u }}>
        <Label size={4.4} weight={900} lines={1}>
          {amount}
        </Label>
        {icon}
      </View>
    </View>
  )
}
