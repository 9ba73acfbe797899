import { type ComponentType, createContext, type ReactNode, useContext, useRef, useSyncExternalStore } from 'react'
import type { State } from '../state/state'
import type { Game, Operations } from './game'

export interface GameView extends State, Operations, Pick<Game, 'setCustom' | 'layout'> {}
export const GameContext = createContext<Game>(undefined as never)

/** Names what a screen receives from the game: `props('coins', 'setScreen')`. */
export const props = <Name extends keyof GameView>(...names: Name[]) => names
export type Props<Names extends (keyof GameView)[]> = Pick<GameView, Names[number]>

/**
 * Hands a screen the named fields and operations of the game, beside the properties of its opener.
 * It redraws when one of them changes. `compute` adds values that are worked out from the game.
 */
export function withGame<Name extends keyof GameView, All extends Pick<GameView, Name> & Computed, Computed extends object = object>(
  names: Name[],
  Screen: ComponentType<All>,
  compute?: (game: Game) => Computed,
): (own: Omit<All, Name | keyof Computed>) => ReactNode {
  return own => {
    const game = useContext(GameContext)
    const last = useRef<Record<string, unknown>>({})
    const look = () => {
      const now: Record<string, unknown> = { ...compute?.(game) }
      for (const name of names) now[name] = Reflect.get(name in game.state ? game.state : game, name)
      const same = Object.keys(now).every(name => Object.hasOwn(last.current, name) && now[name] === last.current[name])
      if (!same) last.current = now
      return last.current
    }
    const received = useSyncExternalStore(game.watch, look)
    return <Screen {...({ ...own, ...received } as All)} />
  }
}
