import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { getNFTRewards } from '../../requests/superChests'
import { createRewards } from '../../rules/battles/arenaRewards'
import { getRandomInt } from '../../rules/chance'
import { DAY, endOfDay, HOUR, now, SECOND } from '../../rules/clock'
import { isOnRoad } from '../../rules/course/grades'
import { lookUp } from '../../rules/lookUp'
import { achievementEffects } from '../../rules/rewards/achievementEffects'
import { checkIfAchievementsPending, getAmount } from '../../rules/rewards/achievementProgress'
import type { Counter } from '../../rules/rewards/counters'
import { advancedBy, dailyQuestTable, seasonQuestTable } from '../../rules/rewards/dailyQuests'
import type { QuestRecord } from '../../rules/rewards/questRecords'
import { checkIfDailyQuestsPending, isComplete } from '../../rules/rewards/questSets'
import { extractNumber } from '../../rules/texts/numberTexts'
import { isFree } from '../../state/isFree'
import { questsOfDay } from '../../state/questsOfDay'
import { checkServerTime } from '../checkServerTime'
import type { Game } from '../game'
import { CancelNotification, ScheduleNotification } from '../reminders'

const SAVE_AFTER_COUNTING = 500
/** Eight hours before a login streak ends. */
const REMINDER_OF_STREAK = 16 * HOUR
const STREAK_WORTH_A_REMINDER = 3
const LAST_TRAP_AREA = 35

/** Counts the days on which the player has come, one after another. */
export function setDailyLogin(game: Game): void {
  const { dailyLogin, dailyLoginStreak, loginStreakNotifications } = game.state
  const time = now()
  const today = endOfDay(time)
  // A clock that was ahead has counted a day that is still to come.
  const lastDay = dailyLogin > today ? today - DAY : dailyLogin
  if (time <= lastDay) return
  const isNextDay = time <= lastDay + DAY
  const streak = isNextDay ? dailyLoginStreak + 1 : 1
  // The reminder of the day before would come although the player has.
  CancelNotification('dailyLogin')
  if (loginStreakNotifications && (!isNextDay || dailyLoginStreak >= STREAK_WORTH_A_REMINDER)) {
    ScheduleNotification(today + REMINDER_OF_STREAK, 'dailyLogin', game.state.language, streak)
  }
  game.update({ dailyLogin: today, dailyLoginStreak: streak })
  game.saveGame()
}

/** Begins a new day of quests and rewards once the server's day has ended, and once only. */
export async function resetDailies(game: Game): Promise<void> {
  if (now() <= game.state.nextDay) return
  // What was answered last still belongs to the day that has ended.
  await game.shouldSubmitTotalCorrect()
  const time = await checkServerTime(game).catch(() => undefined)
  if (time === undefined || time <= game.state.nextDay) return
  game.update({
    nextDay: endOfDay(time),
    dailyQuests: structuredClone(dailyQuestTable),
    brightwayQuests: structuredClone(seasonQuestTable),
    dailyQuestsCompleted: false,
    leagueRewardCollected: false,
    arenaRewardCollected: false,
    classDailyCollected: false,
    usedBossesTry: false,
    dailyStoreRewardCollected: false,
    dailyExtraRewardCollected: false,
    dailyPointsRewardCollected: false,
    dailyCoinsRewardCollected: false,
    arenaRewards: createRewards(),
    dailyCoinsSent: 0,
    animateQuests: true,
    animateExams: true,
    animateStore: true,
    animateTheLeague: true,
    animateClanWars: true,
    animateWeeklyEvents: true,
    animateLegendaryBeasts: true,
    animateRankings: true,
    animateTournaments: game.state.isInTournament,
    phoenixTrapIndex: getRandomInt(0, LAST_TRAP_AREA),
  })
}

/**
 * Counts what the player has done, wherever the game keeps count of it: achievements, quests and events. With `set` the
 * counter takes the amount, as a rank does. "weekly" counts for the weekly event alone, "normal" for all but that.
 */
export function setAchievements(game: Game, key: Counter, amount = 1, set = false, scope?: 'normal' | 'weekly'): void {
  const { passQuest, monthly } = lookUp(achievementEffects, key) ?? {}
  if (passQuest !== undefined) game.setBrightwayQuest(passQuest)
  if (scope !== 'normal') game.setWeeklyAchievement(key, amount, set)
  if (scope === 'weekly') return
  for (const { id, steps } of advancedBy(key, amount, game.state)) game.setDailyQuests(id, false, steps)
  if (monthly) game.setMonthlyEventAmount(monthly, amount)
  countFurther(game, key, amount)
  addToAchievement(game, key, amount, set)
  game.after(SAVE_AFTER_COUNTING, () => game.saveGame())
}

function addToAchievement(game: Game, key: Counter, amount: number, set = false): void {
  const { achievements } = game.state
  game.write({ achievements: { ...achievements, [key]: set ? amount : getAmount(achievements, key) + amount } })
}

/** What some deeds count for depends on how the player plays. */
function countFurther(game: Game, key: Counter, amount: number): void {
  const { grade, explores, isTraining } = game.state
  switch (key) {
    case 'teachersDefeated':
      if (!isOnRoad(grade) || extractNumber(grade) % 10 === 0) game.update({ explores: explores + 1 })
      break
    case 'worstVocabBattlesWon':
    case 'suggestedVocabBattlesWon':
    case 'slowestVocabBattlesWon':
      addToAchievement(game, 'studyAndBattleWon', 1)
      break
    case 'questionsAnsweredCorrectly':
      if (!isTraining) break
      game.setMonthlyEventAmount('trainingModeCorrect', amount)
      game.setAchievements('trainingModeCorrect', amount)
  }
}

/** Advances a quest of the day, or with `collect` marks it as collected. Tells whether anything changed: a reward is paid once. */
export function setDailyQuests(game: Game, id: number, collect = false, amount = 1): boolean {
  const { dailyQuests } = game.state
  const quest = dailyQuests.find(row => row.id === id)
  if (!quest || (collect && quest.collected)) return false
  const change = (next: QuestRecord) => game.update({ dailyQuests: dailyQuests.map(row => (row === quest ? next : row)) })
  const changed = collect ? { ...quest, collected: true } : { ...quest, completed: quest.completed + amount }
  change(changed)
  const isDone = !collect && !quest.kept && isComplete(changed, game.state.whichDailyQuest)
  if (isDone && questsOfDay(game.state).quests.includes(changed)) change({ ...changed, kept: true })
  return true
}

/** All quests of the day are done. */
export function allDailyQuestsCompleted(game: Game): void {
  if (game.state.dailyQuestsCompleted) return
  game.update({ dailyQuestsCompleted: true })
  soundPlayer.playPoint(undefined, game.remote.value.globalVolume)
  game.setAchievements('dailyQuestsFinished')
}

/**
 * Fetches the bonus for all quests of the day and leads to it, even if the quests have been closed meanwhile, but not away from
 * anything else: the main menu offers the chests again.
 */
export async function collectDailySuperChests(game: Game, amount: number): Promise<void> {
  const { username, grade, gameScreen, nextDay: day } = game.state
  const granted = await game.reply(getNFTRewards(game.state, username, 'daily', amount, grade, day))
  // The next day may have begun meanwhile, with a bonus of its own.
  if (game.state.nextDay === day && !game.setDailyQuests(0, true)) return
  game.takeGift(`quests ${day}`, () => game.setRewards({ type: 'superChests', amount: granted }, false, 'dailyQuests'))
  if (game.state.whichModal === 'dailyQuests') game.hideModal()
  game.setCustom('ignoreSuperChests', false)
  game.after(SECOND, () => isFree(game.state, gameScreen) && game.setScreen('superChest'))
}

/**
 * Marks the next step of an achievement as collected, or with `weekly` the week's challenge of that title. `step` is the
 * one that is being paid. Tells whether it was still to be collected: a reward is paid once.
 */
export function setAchievementCollected(game: Game, id: string, weekly = false, step?: number): boolean {
  const { achievementsArray, weeklyEventsAchievementsArray = [] } = game.state
  if (weekly) {
    const challenge = weeklyEventsAchievementsArray.find(({ title }) => title === id)
    if (!challenge || challenge.collected || game.isPeriodOver('week')) return false
    game.update({
      weeklyEventsAchievementsArray: weeklyEventsAchievementsArray.map(row => (row === challenge ? { ...row, collected: true } : row)),
    })
    return true
  }
  const achievement = achievementsArray.find(row => row.id === id)
  const next = achievement?.collected.indexOf(false) ?? -1
  if (!achievement || next === -1 || (step !== undefined && step !== next)) return false
  const collected = achievement.collected.map((mark, place) => mark || place === next)
  game.update({ achievementsArray: achievementsArray.map(row => (row === achievement ? { ...row, collected } : row)) })
  return true
}

/** Tells whether a quest or an achievement waits to be collected, or the new quests to be seen. */
export function questsPending(game: Game): boolean {
  const { state } = game
  const { quests } = questsOfDay(state)
  return (
    state.animateQuests ||
    checkIfDailyQuestsPending(quests, state.whichDailyQuest) ||
    checkIfAchievementsPending(state.achievementsArray, state.achievements, state.grade, state.mapExplored)
  )
}
