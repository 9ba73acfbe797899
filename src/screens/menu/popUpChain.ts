import { checkServerTime } from '../../game/checkServerTime'
import type { Game } from '../../game/game'
import { getLastArenaSeason, getLastMonthlyEventResults, getLastWeeklyEventResults, getRanks } from '../../requests/results'
import { MINUTE, now } from '../../rules/clock'
import type { SeasonResults } from '../../rules/contests/seasonResults'
import { parseList } from '../../rules/json'
import { getUnseen } from '../../rules/rewards/storeOffers'
import { checkForUnseenTitles } from '../../rules/rewards/titleOrder'
import { isClass } from '../../rules/social/classNames'
import { isFree } from '../../state/isFree'
import type { State } from '../../state/state'
import { waitingOpening } from '../../state/waitingOpening'

/** The results of an arena season take so long. */
const ARENA_COUNTS = 5 * MINUTE

type Step = {
  isDue: (atOpening: State, time: number) => boolean
  /** "nothing": there was nothing to show, and the next step has its turn. */
  show: (game: Game) => unknown
}

/** Meanwhile the player may have gone on, or another window may have opened. */
function ifFree(game: Game, show: () => void): void {
  if (isFree(game.state)) show()
}

const self = ({ username, class: className }: State) => ({ username, className })

/** A time that isn't one stands for a reward that was never collected. */
const isOver = (time: unknown, at: number) => !(typeof time === 'number' && time >= at)

const hasSuperChests = (state: State) => (state.superChests > 0 || waitingOpening(state) !== undefined) && !state.ignoreSuperChests

async function showRanks(game: Game): Promise<void> {
  const { state, layout } = game
  const ranks = await game.reply(getRanks(state, { ...self(state), clan: state.clan }))
  // Another visit to the menu may have asked at the same time, and the reward be collected by now.
  if (!ranks || !isOver(game.state.dailyBrightwayPointsReward, now())) return
  const { daily_is_a: dailyIsA, weekly_is_a: weeklyIsA } = ranks.classCompObject ?? {}
  if (dailyIsA !== undefined && weeklyIsA !== undefined) game.setCustom({ dailyIsA, weeklyIsA })
  // The results of the League stand at night only.
  if (ranks.theLeagueRank?.rank) game.noteRank('theLeague', ranks.theLeagueRank.rank)
  const width = { width: layout.responsiveWidth(70), marginHorizontal: '15%' } as const
  ifFree(game, () => game.showModal('onlineRewards', { ...ranks, disableClosing: true, width }))
}

function showTitle(game: Game): void {
  const viewedTitlesObject = { ...game.state.viewedTitlesObject }
  const [best] = checkForUnseenTitles(viewedTitlesObject, game.state.titles, true)
  game.setCustom({ viewedTitlesObject })
  if (best) game.playTitleAnimation(best)
}

async function showArenaResults(game: Game): Promise<void> {
  const results = await game.reply(getLastArenaSeason(game.state, self(game.state)))
  if (results) ifFree(game, () => game.showModal('arenaResults', results))
}

type EndOfEvent = 'nextWeeklyEventEnd' | 'nextMonthlyEventEnd'
/** The end of the event that the game has begun. */
const endsOfRunning = { nextWeeklyEventEnd: 'weeklyEventsReset', nextMonthlyEventEnd: 'monthlyEventsReset' } as const
const showResults =
  (key: 'weeklyEventsResults' | 'monthlyEventsResults', end: EndOfEvent, ask: typeof getLastWeeklyEventResults) => async (game: Game) => {
    const results: SeasonResults | false = await game.reply(ask(game.state, self(game.state)))
    if (!results) return
    if (parseList(results.top_ten).length > 0) {
      // Only with the event that follows does the game know that nothing of this one was collected.
      if (Number(results.next_season_end) > game.state[endsOfRunning[end]]) return 'nothing'
      return ifFree(game, () => game.showModal(key, results))
    }
    // Nobody took part. The next results come with the end of the running event.
    if (results.next_season_end) game.setCustom({ [end]: Number(results.next_season_end) }, null, 'saveGame')
    return 'nothing'
  }

function remindOfAccount(game: Game): void {
  game.showModal('backEndNotSaved')
  game.setCustom('backEndNotSaved', 0)
}

/** Asked once for each upload that failed for it. */
function askForPassword(game: Game): unknown {
  if (!game.state.sessionEnded) return 'nothing'
  game.update({ sessionEnded: false })
  game.showModal('signInAgain')
  return undefined
}

/** The first one that is due has its turn. */
const steps: readonly Step[] = [
  { isDue: ({ accountCreated }) => accountCreated, show: askForPassword },
  { isDue: ({ xp, dailyBrightwayPointsReward }, time) => xp > 300 && isOver(dailyBrightwayPointsReward, time), show: showRanks },
  { isDue: ({ grade, class: className }) => grade !== 0 && !isClass(className), show: game => game.findClass() },
  // They may have been opened since.
  { isDue: hasSuperChests, show: game => (hasSuperChests(game.state) ? game.setScreen('superChest') : 'nothing') },
  { isDue: ({ showRateApp }) => showRateApp, show: game => game.showModal('rateApp') },
  {
    isDue: ({ currentOffers }, time) => getUnseen(currentOffers, time).length > 0,
    show: game => game.showModal('showOffer', { small: true }),
  },
  {
    isDue: ({ completedFirstInviteFriend, xp }) => !completedFirstInviteFriend && xp > 200,
    show: game => game.setScreen('FirstInviteFriend'),
  },
  { isDue: ({ viewedTitlesObject, titles }) => checkForUnseenTitles(viewedTitlesObject, titles).length > 0, show: showTitle },
  { isDue: ({ nextArenaSeasonEnd }, time) => nextArenaSeasonEnd + ARENA_COUNTS < time, show: showArenaResults },
  {
    isDue: ({ nextWeeklyEventEnd }, time) => nextWeeklyEventEnd < time,
    show: showResults('weeklyEventsResults', 'nextWeeklyEventEnd', getLastWeeklyEventResults),
  },
  {
    isDue: ({ nextMonthlyEventEnd }, time) => nextMonthlyEventEnd < time,
    show: showResults('monthlyEventsResults', 'nextMonthlyEventEnd', getLastMonthlyEventResults),
  },
  {
    isDue: ({ backEndNotSaved, accountCreated }, time) => !!backEndNotSaved && backEndNotSaved < time && !accountCreated,
    show: remindOfAccount,
  },
]

/** Shows one thing that is due, or opens the way for the reminders of the arena and the chests of the road. */
export async function checkPopUp(game: Game, atOpening: State = game.state): Promise<void> {
  const isOnline = await checkServerTime(game).then(
    () => true,
    () => false,
  )
  if (!isOnline) return
  for (const { isDue, show } of steps) {
    if (!isDue(atOpening, now())) continue
    if (!isFree(game.state) || (await show(game)) !== 'nothing') return
  }
  if (!isFree(game.state)) return
  game.setCustom('modalClear', true)
  game.checkForRoadSuperChests('isMainMenu')
}
