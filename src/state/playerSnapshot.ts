import { getTotalAttack, getTotalLife } from '../rules/beasts/beastBonuses'
import type { BeastRecord } from '../rules/beasts/beastRecords'
import { lineupPlaces, wornCollars } from '../rules/beasts/lineupPlaces'
import { now, SECOND } from '../rules/clock'
import type { WornCollar } from './player'
import type { State } from './state'

/** The player as the arena's requests carry it along: every beast of the line-up with the strength that it fights with. */
export function playerSnapshot(state: State, evenArena: boolean, isClass?: boolean) {
  const shown = (beast: BeastRecord, collar: WornCollar, slot: number): BeastRecord => {
    const { attack, life, loyalty, won, spirit, timesPet, id } = beast
    return {
      ...beast,
      attack: getTotalAttack(attack, collar, loyalty, won, spirit, timesPet, state.titles, slot, id),
      life: getTotalLife(life, collar, loyalty, won, spirit, timesPet, state.titles, slot, id),
    }
  }
  const slots = lineupPlaces.flatMap(({ beast: field, collar, profile }, slot) => {
    const beast = state[field]
    return slot === 0 ? [] : [[profile.beast, beast ? shown(beast, state[collar], slot) : null]]
  })
  const collars = wornCollars(state).map((collar, slot) => [`collar${slot || ''}`, collar ? JSON.stringify(collar) : null])
  const time = now()
  return {
    username: state.username,
    language: state.language,
    curBeast: shown(state.curBeast, state.collarSelected, 0),
    ...Object.fromEntries(slots),
    class_rank: state.classRank,
    arena_rank: state.arenaRank,
    global_rank: state.globalRank,
    currentDate: new Date(time).toISOString(),
    currentDateSeconds: Math.floor(time / SECOND),
    xp: state.xp,
    evenArena,
    isClass,
    className: state.class,
    ...Object.fromEntries(collars),
  }
}
export type PlayerSnapshot = ReturnType<typeof playerSnapshot>
