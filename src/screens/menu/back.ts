import type { Game } from '../../game/game'
import { alert } from '../../kit/frames/alerts'
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import type { ScreenAlias, ScreenKey } from '../../rules/screenKeys'
import { screenOpenerOf, type WayTo } from '../../rules/screenProps'
import { findWayBack } from './backTable'

/** One step back, by the button on the screen or by the device's own. */
export function goBack(game: Game): void {
  const { whichPressHandler: way } = findWayBack(game.state)
  if (way === 'toggleMenu') game.toggleMenu()
  else if (way) {
    leaveScreen(game, way.to, way.props)
    way.after?.(game)
  }
}

/** Leaves the screen. An encounter on the map has its price and some screens ask first, unless that is settled: "overRide". */
function leaveScreen(game: Game, to: ScreenKey | ScreenAlias, props?: WayTo['props'], override?: 'overRide'): void {
  const { gameScreen, gameScreenProps, startedBattle, isBattleDecided } = game.state
  // It may have ended while the player was being asked.
  if (isBattleDecided) return
  const { type, item, lineup, backConfirmation } = screenOpenerOf(gameScreenProps)
  const leave = (target: ScreenKey | ScreenAlias) => leaveScreen(game, target, props, 'overRide')
  const { wasVocab } = screenOpenerOf<'meadow'>(props ?? false)
  if (!override && type === 'exploreBattle' && (startedBattle || wasVocab || gameScreen === 'allCategories')) {
    game.runAwayModal('exploreBattle', leave, 'adventure', props ?? false, false, lineup)
    return
  }
  if (!override && backConfirmation) {
    const { title, text, whereTo, onAsk } = backConfirmation
    onAsk?.()
    alert(title, text, [
      { text: 'Leave', onPress: () => leave(whereTo ?? to) },
      { text: 'Cancel', cancels: true },
    ])
    return
  }
  game.setBattleQuestions('unmount')
  game.setBattling(false)
  soundPlayer.playClick(null, game.remote.value.globalVolume)
  game.setScreen(to, type ? { ...props, type, item } : props)
}
