import { useContext, useEffect, useRef, useState } from 'react'
import { type FlatList, View } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { CornerButton, SpringWrapper, useLayout } from '../../kit'
import { FadingList } from '../../kit/frames/FadingList'
import { UpgradeAnimation } from '../../kit/motion/UpgradeAnimation'
import { useDrawn } from '../../kit/motion/useDrawn'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { DoneText, QuestButton, ROW_HEIGHT, TaskRow } from '../../kit/tables/TaskRow'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { SECOND } from '../../rules/clock'
import { openerOf } from '../../rules/modalProps'
import { checkIfAchievementsPending } from '../../rules/rewards/achievementProgress'
import { READING } from '../../rules/rewards/questNumbers'
import type { QuestRecord } from '../../rules/rewards/questRecords'
import { isCollectable, rewardOf } from '../../rules/rewards/questRules'
import { isComplete } from '../../rules/rewards/questSets'
import type { ScreenKey } from '../../rules/screenKeys'
import { pictureOfTask } from '../shared/taskPictures'
import { BonusRow } from './BonusRow'
import { Gain, type Gained, type Point, Source } from './Gain'
import { QuestsHead } from './QuestsHead'
import { viewOf } from './questView'
import { useQuestsToday } from './useQuestsToday'

const fromGame = props(
  'dailyQuests',
  'nextDay',
  'dailyQuestsCompleted',
  'whichDailyQuest',
  'advanceInDailyQuest',
  'useSpeechInDailyQuest',
  'mapExplored',
  'grade',
  'clan',
  'books',
  'achievementsArray',
  'achievements',
  'language',
  'server',
  'modalProps',
  'setCustom',
  'setScreen',
  'showModal',
  'setRewards',
  'setDailyQuests',
  'allDailyQuestsCompleted',
  'setAchievements',
  'collectDailySuperChests',
)

const SECONDS_TO_READ = 120
const UNTIL_SCROLL = 50
/** The window has room for so many rows. */
const SEEN = 5

/** The quests of the day in the set that the player has chosen, and the bonus for all of them. */
function DailyQuests(game: Props<typeof fromGame>) {
  const { dailyQuests, whichDailyQuest: set, useSpeechInDailyQuest, showModal } = game
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const owner = useOwner()
  const list = useRef<FlatList>(null)
  const isDrawn = useDrawn()
  const opener = openerOf<'dailyQuests'>(game.modalProps)
  const { back } = opener
  const [gained, setGained] = useState<Gained>()
  const [source, setSource] = useState<Point>()

  const { state } = useContext(GameContext)
  const { quests, addToState, rows, needed, count, online, askForOnlineQuest } = useQuestsToday()
  const isAllDone = count >= needed

  useAtOpening(() => {
    const reading = dailyQuests.find(({ id }) => id === READING)
    // A course without books must not hold the day's quests back.
    if (!game.books?.length && reading && reading.completed < SECONDS_TO_READ) game.setAchievements('secondsRead', SECONDS_TO_READ)
    const first = quests.findIndex(quest => isCollectable(quest, set))
    const offset = (first * responsiveHeight(100) * ROW_HEIGHT) / 100
    if (first > 0) owner.after(UNTIL_SCROLL, () => list.current?.scrollToOffset({ offset }))
    else if (first < 0 && addToState.some(quest => isCollectable(quest, set))) owner.after(SECOND, () => list.current?.scrollToEnd())
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: once a day, as soon as all are done.
  useEffect(() => {
    if (isAllDone) game.allDailyQuestsCompleted()
  }, [isAllDone])

  const collect = (quest: QuestRecord) => {
    // It counts as collected before it is given, so that one save holds both.
    if (!game.setDailyQuests(quest.id, true)) return
    const reward = rewardOf(quest, set)
    setGained({ ...reward, id: quest.id, before: state[reward.type] ?? 0 })
    game.setRewards(reward, false, 'dailyQuests')
  }
  const collectBonus = (quest: QuestRecord) => {
    collect(quest)
    game.setScreen(back === 'exploreModal' ? 'adventure' : 'mainMenu')
  }
  const go = (quest: QuestRecord) => {
    const target = (!useSpeechInDailyQuest && quest.go1) || quest.go
    if (target && quest.goType === 'modal') showModal(target as Parameters<typeof showModal>[0])
    else if (target) game.setScreen(target as ScreenKey)
  }

  const bonus = dailyQuests.find(({ id }) => id === 0)
  const pending = checkIfAchievementsPending(game.achievementsArray, game.achievements, game.grade, game.mapExplored)
  return (
    <>
      <QuestsHead text="ACHIEVEMENTS" isPending={pending} onPress={() => showModal('achievements')}>
        {/* The sum of what was gained takes its place for a moment. */}
        {!!online?.until && (
          <SpringWrapper
            onPress={() => showModal('achievements')}
            myStyle={{ marginLeft: back ? responsiveWidth(6) : 0, opacity: gained ? 0 : 1 }}
          >
            <TimeLeft key={online.until} until={online.until} size={4} onEnd={askForOnlineQuest} />
          </SpringWrapper>
        )}
      </QuestsHead>
      {back && (
        <CornerButton sign="back" onPress={() => showModal(back, { ...opener, small: false })} style={{ left: 5 * u, top: 5.4 * u }} />
      )}
      <View style={{ flex: 1, marginTop: 5 * u }}>
        {bonus && (
          <BonusRow
            {...game}
            bonus={bonus}
            count={count}
            needed={needed}
            collect={() => collectBonus(bonus)}
            onSwitch={() => !online && askForOnlineQuest()}
          />
        )}
        <FadingList
          atFoot
          ref={list}
          data={isDrawn ? rows : rows.slice(0, SEEN)}
          keyExtractor={({ id }) => String(id)}
          initialNumToRender={rows.length}
          renderItem={({ item: quest, index }) => {
            const view = viewOf(quest, set, useSpeechInDailyQuest)
            const isDone = isComplete(quest, set)
            return (
              <TaskRow
                {...view}
                picture={pictureOfTask(quest.go)}
                place={index + 1}
                kind={!isDone ? undefined : quest.collected ? 'done' : 'ready'}
              >
                {!isDone ? (
                  <QuestButton text="Go" label={`Go: ${view.title}`} onPress={() => go(quest)} />
                ) : (
                  <Source tell={setSource}>
                    {quest.collected ? (
                      <DoneText text="Completed" />
                    ) : (
                      <QuestButton text="Collect" kind="green" label={`Collect: ${view.title}`} onPress={() => collect(quest)} />
                    )}
                    {quest.id === gained?.id && <UpgradeAnimation text={{ text: `+${view.amount}`, img: view.reward }} distance={6} />}
                  </Source>
                )}
              </TaskRow>
            )
          }}
        />
      </View>
      {gained && <Gain key={gained.id} {...gained} source={source} onEnd={() => setGained(undefined)} />}
    </>
  )
}

export default withGame(fromGame, DailyQuests)
