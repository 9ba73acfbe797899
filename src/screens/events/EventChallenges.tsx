import { useContext } from 'react'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { FadingList } from '../../kit/frames/FadingList'
import { DoneText, QuestButton, TaskRow } from '../../kit/tables/TaskRow'
import type { EventChallenge } from '../../rules/contests/rankingRecords'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import type { ModalKey, ScreenKey } from '../../rules/screenKeys'
import { pictureOfTask } from '../shared/taskPictures'
import { challengeProgressOf } from './challengeProgress'

/** The main menu has come in by then. */
const BEFORE_MODAL = 1_500

const fromGame = props('weeklyEventsAchievementsArray', 'weeklyEventsAchievements', 'setRewards', 'setAchievementCollected', 'setScreen')

/** The tasks of the week, each with what it brings. */
export const EventChallenges = withGame(fromGame, (view: Props<typeof fromGame>) => {
  const { weeklyEventsAchievementsArray = [], weeklyEventsAchievements, setRewards, setAchievementCollected, setScreen } = view
  const game = useContext(GameContext)
  const collect = ({ title, reward, amount }: EventChallenge) => {
    // It counts as collected before it is given, so that one save holds both.
    if (setAchievementCollected(title, true)) setRewards({ type: reward, amount }, false, 'dailyQuests')
  }
  const go = ({ go, goType }: EventChallenge) => {
    if (!go) return
    if (goType === 'screen') return go === 'evenArena' ? setScreen('arena', { evenArena: true }) : setScreen(go as ScreenKey)
    setScreen('mainMenu')
    game.after(BEFORE_MODAL, () => game.showModal(go as ModalKey))
  }
  return (
    <FadingList
      data={weeklyEventsAchievementsArray}
      bounces={false}
      keyExtractor={({ title }) => title}
      renderItem={({ item, index }) => {
        const { text, percent, isComplete } = challengeProgressOf(item, weeklyEventsAchievements)
        const { title, reward, amount, collected } = item
        const isDone = isComplete && !!collected
        return (
          <TaskRow
            picture={pictureOfTask(item.go)}
            place={index}
            title={title}
            progress={text}
            percent={percent}
            amount={amount}
            reward={getImageSource(reward)}
            kind={isDone ? 'done' : undefined}
          >
            {isDone ? (
              <DoneText text="Collected" />
            ) : isComplete ? (
              <QuestButton text="Collect" kind="green" label={`Collect: ${title}`} onPress={() => collect(item)} />
            ) : (
              <QuestButton text="Go" label={`Go: ${title}`} onPress={() => go(item)} />
            )}
          </TaskRow>
        )
      }}
    />
  )
})
