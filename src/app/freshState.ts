import type { Game } from './game'
import { Player } from './playerState'
import { Session, type State, take } from './state'

/** Belongs to this device and program, whatever game is played on it. */
const ofDevice = [
  'server',
  'server2',
  'version',
  'buildNumber',
  'width',
  'height',
  'dimensionsWidth',
  'dimensionsHeight',
  'dontChangeLayout',
  'country',
  'playing',
] as const

/** A game from its first day, on this device: nothing of the old one is left in it. */
export const freshState = (game: Game): Pick<State, keyof Player | keyof Session> => ({
  ...new Player(),
  ...new Session(),
  ...take(ofDevice, game.state),
})
