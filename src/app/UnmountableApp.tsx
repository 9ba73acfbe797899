import { useEffect, useState, useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Game, type Root } from '../game/game'
import { askForStoredGame } from '../game/storedGame'
import { gameType } from '../kit/texts/fonts'
import { lookAgain } from '../platform/identity'
import { Remote, RemoteContext } from '../platform/remote'
import { soleTab } from '../platform/soleTab'
import { useTypeface } from '../platform/typeface'
import type { State } from '../state/state'
import { App } from './App'
import { Notice } from './Notice'
import RemoteConfigComponent from './RemoteConfigComponent'

const PAUSE = 100
const REMOUNT = 500

/** Outlives every game: it ends one and starts the next from what is saved. */
export class GameRoot implements Root {
  remote = new Remote()
  dataToTransfer: Partial<State> = {}
  game?: Game
  /** The game is being played in another tab. */
  isElsewhere = false
  private watchers = new Set<() => void>()

  open = async (): Promise<void> => {
    if (await soleTab.claim(this.leave)) this.start()
    else this.stop(true)
  }

  takeOver = async (): Promise<void> => {
    this.stop()
    await soleTab.takeOver(this.leave)
    lookAgain()
    this.start()
  }

  private leave = async (inPeace: boolean): Promise<void> => {
    if (inPeace) await this.game?.saveAtOnce()
    this.stop(true)
  }

  start(): void {
    if (!this.game) {
      askForStoredGame()
      this.game = new Game(undefined, this)
      this.game.loadGame()
    }
    for (const look of this.watchers) look()
  }

  private stop(isElsewhere = false): void {
    this.game?.end()
    this.game = undefined
    this.isElsewhere = isElsewhere
    for (const look of this.watchers) look()
  }

  unmountApp = async (): Promise<void> => {
    this.stop()
    await pause(PAUSE)
    if (!this.isElsewhere) this.start()
    await pause(REMOUNT)
  }

  watch = (look: () => void): (() => void) => {
    this.watchers.add(look)
    return () => void this.watchers.delete(look)
  }
}

// The root lives as long as the program, so its pauses need no owner.
const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

/** Finds the animations that were downloaded in an earlier run. */
async function findAnimations({ update }: Remote): Promise<void> {
  try {
    const { loadAnimations } = await import('../platform/animationFileStore')
    update({ animationFiles: await loadAnimations() })
  } catch (error) {
    console.log('setAnimations err', error)
  }
}

/** Begins before anything is drawn. */
function openRoot(): GameRoot {
  const root = new GameRoot()
  void root.open()
  return root
}

export function UnmountableApp() {
  const [root] = useState(openRoot)
  const game = useSyncExternalStore(root.watch, () => root.game)
  const isElsewhere = useSyncExternalStore(root.watch, () => root.isElsewhere)
  useEffect(() => {
    void findAnimations(root.remote)
    const listener = AppState.addEventListener('change', state => root.game?._handleAppStateChange(state))
    return () => listener.remove()
  }, [root])
  const hasType = useTypeface(gameType)
  return (
    <SafeAreaProvider>
      <RemoteContext value={root.remote}>
        {game && hasType && <App game={game} />}
        {isElsewhere && hasType && (
          <Notice title="Quillmere" beast="wolf" text="Your game is open in another tab." button="Play here" onPress={root.takeOver} />
        )}
        {game && <RemoteConfigComponent />}
      </RemoteContext>
    </SafeAreaProvider>
  )
}
