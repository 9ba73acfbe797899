import { MINUTE } from '../../src/rules/clock'
import { endDueBattles } from '../arena/dueBattles'
import { monthOf, weekOf } from '../calendar/periods'
import { turnWars } from '../clans/turning'
import { noteWinners } from '../events/champions'
import type { Settings } from '../settings'
import { writeSeasonLetters } from '../social/seasonLetters'
import type { Store } from '../store/store'
import { turnOnce } from '../store/turns'
import { isAwaited, turnTournaments } from '../tournaments/turning'

type Place = { store: Store; settings: Settings }
type Turn = (place: Place, language: string, now: number) => Promise<void>

/** The ratings and counts of a week or a month are final when the last battles that ran out in it have ended. */
const endBattles: Turn = ({ store }, _, now) =>
  turnOnce(store, 'battles', `${weekOf(now).id} ${monthOf(now).id}`, () => endDueBattles(store, now))

/** Races pay at the finish, all others when their time is over. In this order: the letters of a season follow from its battles and wars. */
const contests: Readonly<Record<string, Turn>> = {
  battles: endBattles,
  'clan wars': turnWars,
  // Those of simulated players alone are played when somebody looks at them.
  tournaments: async (place, language, now) => {
    if (await isAwaited(place.store, language)) await turnTournaments(place, language, now)
  },
  events: ({ store }, language, now) => noteWinners(store, language, now),
  seasons: writeSeasonLetters,
}

/**
 * Ends whatever has run out in a course since somebody last played there, and pays its winners. As it comes before the answer to whoever
 * plays next, all players are still where the contest has left them. Every period begins with a full minute.
 */
export const turnContests = (place: Place, language: string, now: number): Promise<void> =>
  turnOnce(place.store, `contests ${language}`, String(Math.floor(now / MINUTE)), async () => {
    for (const [name, turn] of Object.entries(contests)) {
      // One that can't be ended holds up neither the others nor whoever asks for something else, and is tried again.
      await turn(place, language, now).catch((error: Error) => console.error(`The ${name} in ${language} can't go on: ${error.stack}`))
    }
  })
