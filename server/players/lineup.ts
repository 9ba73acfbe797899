import { lineupPlaces, type ProfilePart } from '../../src/rules/beasts/lineupPlaces'
import { readBeast, readCollar } from './beasts'

export type Lineup = { [Part in Exclude<ProfilePart, 'beast'>]?: string }

/** What others see of a game beside its summary, which holds the main beast: the other beasts and all collars, each as JSON text. */
export function lineupOf(game: Record<string, unknown>): Lineup {
  const shown = (part: object | undefined) => (part && Object.keys(part).length > 0 ? JSON.stringify(part) : '')
  return Object.fromEntries(
    lineupPlaces.flatMap(({ beast, collar, profile }) => [
      ...(beast === 'curBeast' ? [] : [[profile.beast, shown(readBeast(game[beast]))]]),
      [profile.collar, shown(readCollar(game[collar]))],
    ]),
  )
}
