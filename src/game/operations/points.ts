import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { gainXp, getXpMultiplier } from '../../rules/battles/experience'
import { TOP_LEVEL } from '../../rules/beasts/beastGrowth'
import type { Game } from '../game'

/** The navigation bar begins to blink when it sees this. */
const POINTS_EARNED = 1

/** Adds XP to the player's total. The points earned on the way go to the beast that fights, and to the player once it has grown up. */
export function addXp(game: Game, amount: number): void {
  const { xp, points, curBeast, hiddenGrade, blink } = game.state
  const isDynamic = game.remote.value.store.dynamic_xp_levels === 'true'
  const gain = gainXp(xp, amount, getXpMultiplier(isDynamic, curBeast.level, hiddenGrade))
  game.update({
    xp: gain.xp,
    points: curBeast.level >= TOP_LEVEL ? points + gain.earned : points,
    differencePoints: gain.earned,
    nextPoint: gain.nextPoint,
    previousPoint: gain.previousPoint,
    blink: gain.earned > 0 && blink === 0 ? POINTS_EARNED : blink,
  })
}

export const addXPoints = (game: Game, amount = 1): void => game.update({ points: game.state.points + amount })
export const setPotions = (game: Game, change: number): void => game.update({ potions: game.state.potions + change })
export const stopBlink = (game: Game, blink = 0): void => game.update({ blink })

export function setCoins(game: Game, amount: number): void {
  game.update({ coins: game.state.coins + amount })
  game.saveGame()
}

/** Pays the entrance to a race, or takes what was `won` there. Without enough coins nothing is paid. */
export function payCoins(game: Game, amount: number, won?: string | boolean): void {
  const { coins } = game.state
  if (!won && coins < amount) return
  game.update({ coins: won ? coins + amount : coins - amount })
  game.saveGame()
  soundPlayer.playCoins(undefined, game.remote.value.globalVolume)
}
