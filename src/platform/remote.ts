import { createContext, useContext, useSyncExternalStore } from 'react'

export type RemoteStore = Record<string, string | boolean>
type RemoteValue = {
  /** Texts and switches that the operators can change without a new build. */
  store: RemoteStore
  /** The first fetch has ended, well or badly. */
  updated: boolean
  /** Scales every sound effect: 0 is off. */
  globalVolume: number
  animationObj: Record<string, object>
  animationFiles: Record<string, number>
}

/** What outlives a game: it is handed from one to the next. */
export class Remote {
  value: RemoteValue = { store: {}, updated: false, globalVolume: 1, animationObj: {}, animationFiles: {} }
  private watchers = new Set<() => void>()

  update = (change: Partial<RemoteValue>): void => {
    this.value = { ...this.value, ...change }
    for (const look of this.watchers) look()
  }

  watch = (look: () => void): (() => void) => {
    this.watchers.add(look)
    return () => void this.watchers.delete(look)
  }
}

/** Outside the game's root nothing is configured, and effects sound at their own volume. */
export const RemoteContext = createContext(new Remote())

export function useRemote(): RemoteValue & { update: Remote['update'] } {
  const remote = useContext(RemoteContext)
  const value = useSyncExternalStore(remote.watch, () => remote.value)
  return { ...value, update: remote.update }
}
