import { Device } from './device'
import { Player } from './player'
import { Session } from './session'
import { type State, take } from './state'

/** Belongs to this device and program, whatever game is played on it. */
const ofDevice = [
  'muted',
  'awayMuted',
  'soundLevel',
  'notificationToken',
  'remindersOffered',
  'server',
  'server2',
  'version',
  'buildNumber',
  'width',
  'height',
  'horizontalPadding',
  'verticalPadding',
  'dimensionsWidth',
  'dimensionsHeight',
  'dontChangeLayout',
  'deepLink',
  'country',
  'playing',
  'lastScreenOrModal',
  'timeOnScreen',
] as const

/** A game from its first day, on this device: nothing of the old one is left in it. */
export const freshState = (old: State): State => ({ ...new Player(), ...new Device(), ...new Session(), ...take(ofDevice, old) })
