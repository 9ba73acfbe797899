import { getTotalAttack, getTotalLife } from '../rules/beasts/beastBonuses'
import type { BeastRecord } from '../rules/beasts/beastRecords'
import { now, SECOND } from '../rules/clock'
import type { WornCollar } from './player'
import type { State } from './state'

const textOf = (collar?: WornCollar): string | null => (collar ? JSON.stringify(collar) : null)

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
  const slotBeast = (slot: 1 | 2 | 3 | 4): BeastRecord | null => {
    const beast = state[`slot${slot}`]
    return beast ? shown(beast, state[`collarSelected${slot}`], slot) : null
  }
  const time = now()
  return {
    username: state.username,
    language: state.language,
    curBeast: shown(state.curBeast, state.collarSelected, 0),
    slot_1: slotBeast(1),
    slot_2: slotBeast(2),
    slot_3: slotBeast(3),
    slot_4: slotBeast(4),
    class_rank: state.classRank,
    arena_rank: state.arenaRank,
    global_rank: state.globalRank,
    currentDate: new Date(time).toISOString(),
    currentDateSeconds: Math.floor(time / SECOND),
    xp: state.xp,
    evenArena,
    isClass,
    className: state.class,
    collar: textOf(state.collarSelected),
    collar1: textOf(state.collarSelected1),
    collar2: textOf(state.collarSelected2),
    collar3: textOf(state.collarSelected3),
    collar4: textOf(state.collarSelected4),
  }
}
export type PlayerSnapshot = ReturnType<typeof playerSnapshot>
