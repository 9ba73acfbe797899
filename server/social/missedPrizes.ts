/*
 * Works out letters for prizes of past weeks and months whose winners stayed away while they could
 * have collected. For an event, the standings give the places first and a query then keeps the
 * absent ones. For classes, the absent players are found first and the competitions of their
 * classes are read afterwards. The functions return the letters and leave the sending to the
 * caller.
 */
import { getUserReward, organizeTotals } from '../../src/rules/contests/classCompetitions'
import { getPosition } from '../../src/rules/contests/places'
import type { EventRewardEntry } from '../../src/rules/contests/rankingRecords'
import { parseJson, parseList } from '../../src/rules/json'
import type { PlaceRewardRow } from '../../src/rules/rewards/rewardRecords'
import { monthlyEvent, weeklyEvent } from '../calendar/events'
import { month, nameOf, type Period, week } from '../calendar/periods'
import { classCompetitions } from '../classes/totals'
import { eventStandings } from '../events/standings'
import { keyOf } from '../players/players'
import type { Store } from '../store/store'
import type { Letter } from './rewardLetters'

/**
 * The game pays for the week and the month that ended last. These letters are for all who weren't there as long as they could have
 * collected: holidays cost nobody a prize.
 */
const isAway = (player: string, since: string): string =>
  `not exists (select 1 from games where games.player = ${player} and language = $1 and upload_date >= ${since})
   and not exists (select 1 from arena_players where arena_players.player = ${player} and language = $1 and last_login >= ${since})`

// ---------------------------------------------------------------- events

type Event = { kind: 'week' | 'month'; period: Period; next: Period; type: string; title?: string; rewards?: string; win_type: string }

/**
 * `win_type` gets `_weekly` behind the type of the event, while the month uses the bare type. So a
 * weekly win stays apart from a monthly win of the same type.
 */
export const missedInWeek = (store: Store, language: string, id: number, now: number): Promise<Letter[]> => {
  const event = weeklyEvent(week(id))
  return missedInEvent(
    store,
    language,
    { ...event, kind: 'week', period: week(id), next: week(id + 1), win_type: `${event.type}_weekly` },
    now,
  )
}
export const missedInMonth = (store: Store, language: string, id: number, now: number): Promise<Letter[]> => {
  const event = monthlyEvent(month(id))
  return missedInEvent(store, language, { ...event, kind: 'month', period: month(id), next: month(id + 1), win_type: event.type }, now)
}

/** So many places of an event are paid. */
const PAID = 50

async function missedInEvent(store: Store, language: string, event: Event, now: number): Promise<Letter[]> {
  const { kind, period, next, type, title = type, rewards, win_type } = event
  const rows = await eventStandings(store, { language, kind, period, type, now: period.end }, { top: PAID })
  // The cut comes before the filter, so nobody moves up from place 51 when a row without wins and
  // losses drops out. Ranks aren't counted anew either: the others keep the place that the
  // standings gave them.
  const best = rows.slice(0, PAID).filter(({ e_wins, e_losses }) => e_wins !== 0 || e_losses !== 0)
  // `isAway` refers to the language as $1, so the language has to stay the first parameter here.
  // The players must have been created before the next period started and not have been seen
  // since.
  const away = await store.query<{ key: string; username: string }>(
    `select key, username from players where key = any($2) and created < $3 and ${isAway('key', '$3')}`,
    [language, best.map(({ username }) => keyOf(username)), next.start],
  )
  const entries = parseList<EventRewardEntry>(rewards)
  return away.flatMap(({ key, username }): Letter[] => {
    // The `!` relies on the standings and the table of players spelling a username alike. The keys
    // have only narrowed the query; the rank is found by the name.
    const { rank = 0 } = best.find(row => row.username === username)!
    const won = entries.find(entry => entry.key === getPosition(rank))
    if (!won) return []
    const message = `The event ${title} is over. Congratulations on place ${rank}!`
    // The details are copied before they get their id, so the parsed list of rewards stays
    // unchanged for the next winner.
    const details = won.details && { ...won.details, id: now }
    // Only the first place gets the title; the others get the same kind of letter without
    // `win_type`.
    const reward = { message, type: won.reward, amount: won.amount, details, ...(rank === 1 && { win_type }) } as Letter['reward']
    return [{ to: { language, key, username }, reward }]
  })
}

// ---------------------------------------------------------------- classes

/** So many classes are read at once: nobody else waits for all of them. */
const PORTION = 20

/** The places of a week within the class, and that of the class in the Cup. */
export async function missedInClasses(store: Store, language: string, id: number): Promise<Letter[]> {
  const { end } = week(id)
  // Here too $1 must be the language for `isAway`. A player needs totals for that very week, and
  // the class is the one stored with them.
  const away = await store.query<{ key: string; username: string; class: string }>(
    `select key, username, class from class_totals join players on key = player
     where language = $1 and period = $2 and class is not null and created < $3 and ${isAway('key', '$3')} order by class, key`,
    [language, nameOf('week', week(id)), end],
  )
  const letters: Letter[] = []
  const groups = [...new Set(away.map(row => row.class))]
  // With 45 classes this makes portions of 20, 20 and 5, each awaited before the next is asked
  // for. No absent players means no classes and no round at all.
  for (let first = 0; first < groups.length; first += PORTION) {
    // As it stood when the week had ended.
    const competitions = await classCompetitions(store, language, groups.slice(first, first + PORTION), end)
    for (const [group, totals] of competitions) {
      const { name } = totals.classObj
      const { lastWeekly, lastClasses } = organizeTotals(totals)
      const rewards = parseJson(totals.classObj.rewards) as Record<'weekly' | 'class', PlaceRewardRow[]>
      for (const { key, username } of away.filter(row => row.class === group)) {
        const own = getUserReward(lastWeekly, false, username, name, false, rewards.weekly)
        const ofClass = getUserReward(lastClasses, true, username, name, false, rewards.class)
        // Both prizes go into one letter: 30 for the own place and 20 for that of the class make
        // 50. A missing prize counts as 0, and a sum of 0 sends nothing.
        const amount = (own?.amount ?? 0) + (ofClass?.amount ?? 0)
        const message = `The week of the classes is over. This is what you have won in class ${name}.`
        if (amount > 0) letters.push({ to: { language, key, username }, reward: { message, amount } })
      }
    }
  }
  return letters
}
