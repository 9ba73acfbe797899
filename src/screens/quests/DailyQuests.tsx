import { useContext, useEffect, useRef, useState } from 'react'
import { type FlatList, View } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { alert, CornerButton, SpringWrapper, useLayout } from '../../kit'
import { FadingList } from '../../kit/frames/FadingList'
import { UpgradeAnimation } from '../../kit/motion/UpgradeAnimation'
import { useDrawn } from '../../kit/motion/useDrawn'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { DoneText, QuestButton, ROW_HEIGHT, TaskRow } from '../../kit/tables/TaskRow'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { whyFailed } from '../../requests/ask'
import { SECOND } from '../../rules/clock'
import { openerOf } from '../../rules/modalProps'
import { checkIfAchievementsPending } from '../../rules/rewards/achievementProgress'
import type { QuestRecord } from '../../rules/rewards/questRecords'
import { CLAN_BOSS, isCollectable, rewardOf, SPEECH } from '../../rules/rewards/questRules'
import { isComplete, OFFLINE, questSets, valueForSet } from '../../rules/rewards/questSets'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import type { ScreenKey } from '../../rules/screenKeys'
import { questsOfDay } from '../../state/questsOfDay'
import { pictureOfTask } from '../shared/taskPictures'
import { Gain, type Gained, type Point, Source } from './Gain'
import { getOnlineQuest, isClanSmall } from './onlineQuest'
import { QuestSetPicker } from './QuestSetPicker'
import { QuestsHead } from './QuestsHead'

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

const READING = 6
const SECONDS_TO_READ = 120
const UNTIL_SCROLL = 50
/** The window has room for so many rows. */
const SEEN = 5

/** The quests of the day in the set that the player has chosen, and the bonus for all of them. */
function DailyQuests(game: Props<typeof fromGame>) {
  const { dailyQuests, dailyQuestsCompleted, whichDailyQuest: set, useSpeechInDailyQuest, setCustom, showModal } = game
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const owner = useOwner()
  const list = useRef<FlatList>(null)
  const isDrawn = useDrawn()
  const opener = openerOf<'dailyQuests'>(game.modalProps)
  const { back } = opener
  const [online, setOnline] = useState<{ id: number; until: number; isShut: boolean }>()
  const [isSmall, setSmall] = useState(false)
  const [isPicking, setPicking] = useState(false)
  const [isLoading, setLoading] = useState(false)
  const [gained, setGained] = useState<Gained>()
  const [source, setSource] = useState<Point>()

  const { state } = useContext(GameContext)
  const { quests, addToState } = questsOfDay(state, [!!online?.isShut && online.id, isSmall && CLAN_BOSS])
  const onlineQuests = set === OFFLINE ? [] : online ? addToState.filter(({ id }) => id === online.id) : addToState
  const rows = online ? [...quests, ...onlineQuests] : quests
  // Until the server has named the online quest, one is expected.
  const needed = Math.min((questSets[set] ?? questSets[0]).needed, quests.length + Math.min(1, onlineQuests.length))
  const count = dailyQuestsCompleted ? needed : Math.min(needed, rows.filter(quest => isComplete(quest, set)).length)
  const isAllDone = count >= needed

  const askForOnlineQuest = () => {
    owner.reply(getOnlineQuest(state)).then(
      setOnline,
      // Without an answer there is no online quest today.
      () => {},
    )
  }
  useAtOpening(() => {
    const reading = dailyQuests.find(({ id }) => id === READING)
    // A course without books must not hold the day's quests back.
    if (!game.books?.length && reading && reading.completed < SECONDS_TO_READ) game.setAchievements('secondsRead', SECONDS_TO_READ)
    const first = quests.findIndex(quest => isCollectable(quest, set))
    const offset = (first * responsiveHeight(100) * ROW_HEIGHT) / 100
    if (first > 0) owner.after(UNTIL_SCROLL, () => list.current?.scrollToOffset({ offset }))
    else if (first < 0 && addToState.some(quest => isCollectable(quest, set))) owner.after(SECOND, () => list.current?.scrollToEnd())
  })
  // Each day has its own.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once a day.
  useEffect(askForOnlineQuest, [game.nextDay])
  const isOfClan = 'clan' in (questSets[set] ?? questSets[0])
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked for only by those who have chosen a set for clans.
  useEffect(() => {
    if (isOfClan) owner.reply(isClanSmall(state)).then(setSmall, () => {})
  }, [isOfClan])
  // biome-ignore lint/correctness/useExhaustiveDependencies: once a day, as soon as all are done.
  useEffect(() => {
    if (isAllDone) game.allDailyQuestsCompleted()
  }, [isAllDone])

  const change = (field: 'whichDailyQuest' | 'advanceInDailyQuest', value: number) => {
    setCustom(field, value, 'saveGame')
    if (field === 'whichDailyQuest') setPicking(false)
    if (!online) askForOnlineQuest()
  }
  const collect = (quest: QuestRecord) => {
    // It counts as collected before it is given, so that one save holds both.
    if (!game.setDailyQuests(quest.id, true)) return
    const reward = rewardOf(quest, set)
    setGained({ ...reward, id: quest.id, before: state[reward.type] ?? 0 })
    game.setRewards(reward, false, 'dailyQuests')
  }
  const collectBonus = (quest: QuestRecord) => {
    const { type, amount } = rewardOf(quest, set)
    if (type !== 'superChests') {
      collect(quest)
      game.setScreen(back === 'exploreModal' ? 'adventure' : 'mainMenu')
      return
    }
    setLoading(true)
    game
      .collectDailySuperChests(amount)
      .catch(error => alert(whyFailed(error, 'You can only collect Super Chests while connected to the internet.')))
      .finally(() => setLoading(false))
  }
  const go = (quest: QuestRecord) => {
    const target = quest.id === SPEECH && !useSpeechInDailyQuest ? quest.go1 : quest.go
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
          <TaskRow
            {...viewOf({ ...bonus, completed: count, neededToComplete: needed }, set)}
            picture="ui/home_page/quest"
            place={0}
            kind="main"
          >
            {!isAllDone ? (
              <QuestButton text="Switch" label="Switch quests" onPress={() => setPicking(!isPicking)} />
            ) : bonus.collected ? (
              <DoneText text="Completed" isMain />
            ) : (
              <QuestButton text="Collect" kind="green" label="Collect the bonus" loading={isLoading} onPress={() => collectBonus(bonus)} />
            )}
          </TaskRow>
        )}
        {bonus && isPicking && !isAllDone && <QuestSetPicker {...game} bonus={bonus} onChange={change} />}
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

/** A quest as its row shows it. */
function viewOf(quest: QuestRecord, set: number, usesSpeech = true) {
  const needed = valueForSet(quest.neededToComplete, set) ?? 0
  const done = Math.min(quest.completed, needed)
  const { type, amount } = rewardOf(quest, set)
  const title = quest.title1 && !usesSpeech ? quest.title1 : quest.title
  return {
    title: valueForSet(title, set),
    percent: Math.floor((done / needed) * 100),
    progress: `${done}/${needed}`,
    amount,
    reward: getImageSource(type),
  }
}
