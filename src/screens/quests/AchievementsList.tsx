import { useContext, useState } from 'react'
import { View } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Label, look, Picture, useLayout } from '../../kit'
import { FadingList } from '../../kit/frames/FadingList'
import { DoneText, QuestButton, ROW_HEIGHT, TaskRow } from '../../kit/tables/TaskRow'
import { achievementValue, currentStep, isStepReached, sortAchievements } from '../../rules/rewards/achievementProgress'
import type { AchievementRecord } from '../../rules/rewards/questRecords'
import { checkIfDailyQuestsPending } from '../../rules/rewards/questSets'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import type { ScreenKey } from '../../rules/screenKeys'
import { changeToThousands } from '../../rules/texts/numberTexts'
import { questsOfDay } from '../../state/questsOfDay'
import { pictureOfTask } from '../shared/taskPictures'
import { QuestsHead } from './QuestsHead'
import { whyShut } from './whyShut'

const fromGame = props(
  'achievementsArray',
  'achievements',
  'mapExplored',
  'grade',
  'beastDex',
  'whichDailyQuest',
  'setScreen',
  'showModal',
  'setCustom',
  'setRewards',
  'setAchievementCollected',
)

/** A rank that nobody has reached yet. */
const NO_RANK = 999_999_999_999

/** Every achievement with the step that is next, and the rewards of those that are reached. */
function AchievementsList(game: Props<typeof fromGame>) {
  const { achievementsArray, mapExplored, grade, beastDex, achievements, showModal } = game
  const { u, responsiveHeight } = useLayout()
  // A row that is finished meanwhile keeps its place.
  const [order] = useState(() => sortAchievements(achievementsArray, mapExplored, grade, beastDex, achievements).map(({ id }) => id))
  const rows = order.flatMap(id => achievementsArray.find(row => row.id === id) ?? [])
  const viewOf = (row: AchievementRecord) => getView(row, achievementValue(row.id, game))

  // It opens at the first reward.
  const [first] = useState(() => Math.max(0, rows.findIndex(row => viewOf(row).state === 'reached') - 1))

  const collect = ({ id, reward, amount }: AchievementRecord, step: number) => {
    const type = reward[step]
    // It counts as collected before it is given, so that one save holds both.
    if (type && game.setAchievementCollected(id, false, step)) {
      game.setRewards({ type, amount: amount[step] ?? 0 }, false, 'achievements')
    }
  }
  const { state } = useContext(GameContext)
  const reasonOf = (row: AchievementRecord) => whyShut(state, row)
  const go = (row: AchievementRecord) => {
    const { go, goType, screenProps } = row
    const reason = reasonOf(row)
    if (reason) game.setCustom('showAlert', reason)
    else if (goType === 'modal') showModal(go as Parameters<typeof showModal>[0])
    else game.setScreen(go as ScreenKey, { ...screenProps })
  }

  const { quests } = questsOfDay(state)
  const height = responsiveHeight(ROW_HEIGHT)
  return (
    <>
      <QuestsHead
        text="DAILY QUESTS"
        isPending={checkIfDailyQuestsPending(quests, game.whichDailyQuest)}
        onPress={() => showModal('dailyQuests')}
      />
      <View style={{ flex: 1, marginTop: 5 * u }}>
        <FadingList
          atFoot
          data={rows}
          keyExtractor={({ id }) => id}
          getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
          initialScrollIndex={first}
          initialNumToRender={6}
          windowSize={3}
          renderItem={({ item: row, index }) => {
            const { step, title, state, total, ...view } = viewOf(row)
            const points = row.bw && <Picture name="icons/bw-point" size={5 * u} />
            return (
              <TaskRow
                {...view}
                picture={pictureOfTask(row.go)}
                place={index}
                title={title}
                sign={row.bw ? 'icons/scroll' : undefined}
                kind={state === 'finished' ? 'done' : state === 'reached' ? 'ready' : undefined}
                more={row.bw && <Total amount={total} picture={view.reward} />}
              >
                {state === 'finished' ? (
                  <DoneText text="Collected" />
                ) : state === 'reached' ? (
                  <QuestButton text="Collect" kind="green" icon={points} label={`Collect: ${title}`} onPress={() => collect(row, step)} />
                ) : (
                  <QuestButton text="Go" icon={points} label={`Go: ${title}`} locked={!!reasonOf(row)} onPress={() => go(row)} />
                )}
              </TaskRow>
            )
          }}
        />
      </View>
    </>
  )
}

export default withGame(fromGame, AchievementsList)

/** An achievement as its row shows it. */
function getView(row: AchievementRecord, value: number) {
  const step = currentStep(row)
  const needed = row.neededToComplete[step] ?? 0
  const isRanked = value !== 0 && value !== NO_RANK
  const isReached = isStepReached(row, step, value)
  const state = !isReached ? 'open' : row.collected[step] ? 'finished' : 'reached'
  const total = changeToThousands(row.amount.reduce((sum, amount) => sum + amount, 0))
  return {
    step,
    state,
    total,
    title: row.title[step] ?? '',
    percent: row.reverse ? (isReached ? 100 : 0) : Math.floor((Math.min(value, needed) / needed) * 100),
    progress: !row.reverse ? `${value}/${needed}` : isRanked ? String(value) : 'Unranked',
    amount: state === 'finished' ? total : (row.amount[step] ?? 0),
    reward: getImageSource(row.reward[step] ?? 'points'),
  } as const
}

function Total({ amount, picture }: { amount: number | string; picture: ReturnType<typeof getImageSource> }) {
  const { u } = useLayout()
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 0.4 * u }}>
      <Label size={2.6} color={look.quiet} lines={1}>{`Total: ${amount}`}</Label>
      <Picture name={picture} size={3.2 * u} />
    </View>
  )
}
