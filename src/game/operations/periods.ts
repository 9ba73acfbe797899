import { presence } from '../../platform/presence'
import { getServerTime } from '../../requests/serverTime'
import { DAY, doubtTime, isTimeKnown, MINUTE, now, SECOND } from '../../rules/clock'
import { isPlaying } from '../../state/isPlaying'
import type { State } from '../../state/state'
import type { Game } from '../game'
import { setBrightwaySeason } from '../newSeason'
import { shortenWaits } from '../shortenWaits'

export type Period = 'day' | 'week' | 'month' | 'season'

/** When the periods end that the game has begun. Without one there is nothing to end: the main menu begins the first. */
const ends: Record<Period, (state: State) => number> = {
  // Its last millisecond still belongs to the day.
  day: ({ nextDay }) => nextDay + 1,
  week: ({ weeklyEventsReset }) => weeklyEventsReset || Infinity,
  month: ({ monthlyEventsReset }) => monthlyEventsReset || Infinity,
  season: ({ brightwaySeason }) => (brightwaySeason ? Number(brightwaySeason.end_date) : Infinity),
}
const periods = Object.keys(ends) as Period[]

/** The server's clock has reached the next one, but the game hasn't begun it yet. */
export const isPeriodOver = ({ state }: Game, period: Period): boolean => now() >= ends[period](state)

/** Begins whatever day, week, month and season the server's clock has reached. Each step knows by itself whether it is due. */
export function beginPeriods(game: Game): Promise<void> {
  game.beginning ??= begin(game).finally(() => {
    game.beginning = undefined
  })
  return game.beginning
}

const A_LOOK_AWAY = 10 * MINUTE

/** A game that was left open counts no days of its own: the player has to come back to it. */
function whenSomebodyIsThere(game: Game, run: () => void): void {
  game.stopWaitingForPlayer?.()
  if (presence.idleFor() < A_LOOK_AWAY) {
    run()
    return
  }
  const stop = game.own(
    presence.watch(() => {
      stop()
      run()
    }),
  )
  game.stopWaitingForPlayer = stop
}

/** Without the server's time a streak may begin, or grow by a day, but not end. */
function countLogin(game: Game): void {
  const { dailyLogin, dailyLoginStreak } = game.state
  const sinceLast = now() - dailyLogin
  if (isTimeKnown() || dailyLoginStreak === 0 || (sinceLast > 0 && sinceLast <= DAY)) game.setDailyLogin()
}

async function begin(game: Game): Promise<void> {
  if (!isTimeKnown()) await game.reply(getServerTime(true)).catch(() => {})
  whenSomebodyIsThere(game, () => countLogin(game))
  if (isTimeKnown()) {
    game.selectNextOffer()
    shortenWaits(game)
  }
  game.shouldSubmitMonthlyAmount()
  const month = game.fetchMonthlyEvent()
  void setBrightwaySeason(game)
  await game.resetDailies()
  await game.fetchWeeklyEvent()
  await month
  game.shouldSubmitTotalCorrect()
}

/** A page out of sight looks at its clock once a minute. */
const A_SLEEP = 5 * MINUTE

/**
 * Begins every period in its first second, whatever the player is looking at, and after hours in the background too. A battle, an exam
 * or a race ends in peace before that.
 */
export function followPeriods(game: Game): void {
  let pause = 0
  let last = now()
  game.every(SECOND, () => {
    const { state } = game
    const isOtherTime = Math.abs(now() - last) > A_SLEEP
    last = now()
    if (isOtherTime) {
      doubtTime()
      pause = 0
      game.reply(getServerTime(true)).catch(() => {})
      return
    }
    if (now() < pause || !state.username || state.gameScreen === 'blankScreen' || isPlaying(state)) return
    if (!periods.some(period => game.isPeriodOver(period))) return
    // Without a connection it is tried again.
    pause = now() + MINUTE
    game.beginPeriods()
  })
}
