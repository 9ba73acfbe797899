import { Suspense, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { AlertHost, LayoutContext } from '../kit'
import { BlankScreen } from './BlankScreen'
import type { Game } from './game'
import ModalViews from './ModalViews'
import { Screen } from './Screen'
import { GameContext, type Props, props, withGame } from './withGame'

/** The game on the screen. It mounts when the game does and ends with it. */
export function App({ game }: { game: Game }) {
  useEffect(() => {
    game.mount()
    return () => game.end()
  }, [game])
  return (
    <GameContext value={game}>
      <LayoutContext value={game.layout}>
        <View style={styles.root}>
          <Tree />
          <AlertHost />
        </View>
      </LayoutContext>
    </GameContext>
  )
}

const shown = props('gameScreen', 'loadingPercentage')
const Tree = withGame(shown, ({ gameScreen, loadingPercentage }: Props<typeof shown>) =>
  gameScreen === 'blankScreen' ? (
    <BlankScreen loadingPercentage={loadingPercentage} />
  ) : (
    <>
      <Suspense>
        <Screen />
      </Suspense>
      <ModalViews />
    </>
  ),
)

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: '#ffffff' } })
