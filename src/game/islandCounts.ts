import type { TriggerCounts } from '../rules/island/mapRecords'
import type { State } from '../state/state'
import type { Game } from './game'

const START = 'start'

export const mapNameOf = ({ lastLocation }: Pick<State, 'lastLocation'>): string => lastLocation.mapName ?? START

/** What the cells of the map on which the hero stands can still do. */
export const countsOf = (state: Pick<State, 'triggers' | 'lastLocation'>): TriggerCounts => state.triggers[mapNameOf(state)] ?? {}

export function keepCounts(game: Game, counts: TriggerCounts): void {
  const { triggers } = game.state
  game.setCustom('triggers', { ...triggers, [mapNameOf(game.state)]: counts }, 'saveGame')
}

/** Notes how the fight with whoever stands on this cell has ended. */
export const keepOutcome = (game: Game, coordsKey: string, winLose: 'win' | 'lose'): void =>
  keepCounts(game, { ...countsOf(game.state), [coordsKey]: winLose })
