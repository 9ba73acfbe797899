import type { AnsweredItem } from './courseLists'

/** This device: saved, but never taken from another device's copy. */
export class Device {
  muted = false
  awayMuted = false
  soundLevel = 2
  notificationToken?: string = undefined
  /** The player has read what reminders are for. */
  remindersOffered = false
  /** The course for which this device had no voice when the player wanted to hear something. */
  voiceMissedIn?: string = undefined
  /** The newest parts of the course that find no room here, as the player has read. */
  courseWithoutRoom?: string = undefined
  /** The `currentDate` of every upload that got no answer: the server may hold that copy, and it is this device's own. */
  unansweredUploads: number[] = []
  /** The server's time of the last copy that it has taken from here. */
  lastOwnUpload = 0
  /** The mark of the game that this device and the server last agreed on: see `playedMark.ts`. */
  agreed?: string = undefined
  /** The items that were answered since then. */
  unsentAnswers: readonly AnsweredItem[] = []
  /** When this game was saved. A copy that was sent by a closing page carries it, since nothing more could be noted then. */
  savedAt = 0
  /** The name of a player who may already exist on the server, since no answer came to say so. */
  unansweredPlayer?: string = undefined
  /** A screen to open after the next start. */
  reset: string | false = false
}
