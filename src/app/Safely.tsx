import { Component, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Game } from '../game/game'
import { withGame } from '../game/withGame'
import { Button } from '../kit'
import { logErrorEvent } from '../requests/logs'
import { loc } from '../rules/texts/loc'

const MESSAGE = 'Something went wrong. Your game is safe.'

type Props = {
  game: Game
  /** What is drawn: another place gets another try. */
  place: string
  /** Leads to what can be drawn. */
  leave?: () => void
  /** Nothing stands in its place: it only lay over the screen. */
  isOverlay?: boolean
  children: ReactNode
}

class Boundary extends Component<Props, { failed?: string }> {
  state: { failed?: string } = {}

  static getDerivedStateFromError = () => ({ failed: '' })

  componentDidCatch(error: Error) {
    const { game, place, leave } = this.props
    this.setState({ failed: place })
    logErrorEvent(game.state, `drawing ${place}`, error.stack ?? error.message, game.state.username).catch(() => {})
    game.setCustom('showAlert', loc(MESSAGE, game.state.language))
    leave?.()
  }

  componentDidUpdate() {
    const { failed } = this.state
    if (failed && failed !== this.props.place) this.setState({ failed: undefined })
  }

  render() {
    const { game, isOverlay, children } = this.props
    if (this.state.failed === undefined) return children
    if (isOverlay) return null
    const again = () => this.setState({ failed: undefined })
    return (
      <View style={styles.middle}>
        <Button kind="green" text={loc('Try Again', game.state.language)} onPress={again} />
      </View>
    )
  }
}

/** Takes away what can't be drawn, tells the player, and leads back to what can. */
export const Safely = withGame([], Boundary, game => ({ game }))

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
