import { Platform } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import type { ButtonKind } from '../buttons/buttonLook'

/** What the game's own message box shows. A text alone gets an "OK". */
export type AlertRecord = {
  text: string
  /** A screen that the second button leads to. */
  go?: string
  /** The second button's caption, with what it does. */
  buttonText?: string
  onPress?: () => void
  /** In percent of the screen's width. */
  buttonWidth?: number
}

type AlertButton = {
  text: string
  onPress?: () => void
  /** The main button is green and the others blue, unless they say otherwise. */
  kind?: ButtonKind
  /** A tap beside the dialogue counts as this button. */
  cancels?: true
}
export type Question = {
  id: number
  title: string
  message?: string
  buttons: AlertButton[]
  /** What it is about. With a single button it has just been won or bought, and is celebrated. */
  picture?: PictureName
}

let questions: readonly Question[] = []
/** The modals on the screen, the last one on top. Over one that is closing nothing opens. */
let windows: readonly { window: object; closing?: true }[] = []
/** How many dialogues and message boxes wait for an answer. */
let unread = 0
/** A modal or a message, with the modal that it lies in. */
export type Place = { within?: object; isMessage?: boolean }
/** What is on the screen, also while it fades out. */
let shown: readonly Place[] = []
/** What opens in this moment: whoever else is wanted in it finds no room any more. */
let opening: readonly Place[] = []
let lastId = 0
const watchers = new Set<() => void>()

function tell() {
  for (const look of watchers) look()
}

function put(next: readonly Question[]) {
  questions = next
  tell()
}

const textsOf = ({ title, message, buttons }: Omit<Question, 'id'>) => [title, message, ...buttons.map(({ text }) => text)].join('\n')

/**
 * Shows a dialogue over everything, in place of the system's alert. Several wait for each other; one that waits already isn't
 * put again. The last button is the main one. A press closes the dialogue and then does what the button says.
 */
export function alert(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }], picture?: PictureName): void {
  const texts = textsOf({ title, message, buttons })
  if (questions.some(question => textsOf(question) === texts)) return
  put([...questions, { id: ++lastId, title, message, buttons, picture }])
}

export const alerts = {
  first: (): Question | undefined => questions[0],
  /** Tells whether it was still open: a question is answered once. */
  close(id: number): boolean {
    const isOpen = questions.some(question => question.id === id)
    if (isOpen) put(questions.filter(question => question.id !== id))
    return isOpen
  },
  /** Whether the dialogue lies in this modal, or without one at the root. */
  isIn(window?: object): boolean {
    const top = windows.at(-1)
    return top?.window === window && !top?.closing
  },
  areRead: (): boolean => unread === 0,
  /**
   * Whether a window can open: a modal when no message is left, and on iPhones each of them when the one beside it has gone. These show
   * no second window there, only within the first.
   */
  hasRoom: (one: Place): boolean =>
    ![...shown, ...opening].some(
      other => other !== one && ((other.isMessage && !one.isMessage) || (Platform.OS === 'ios' && other.within === one.within)),
    ),
  isShown: (one: Place): boolean => shown.includes(one),
  /** The same for whoever opens now, if there is room. It is shown next, or gives the room up. */
  takeRoom(one: Place): boolean {
    if (!alerts.hasRoom(one)) return false
    opening = [...opening, one]
    return true
  },
  giveUpRoom(one: Place): void {
    if (!opening.includes(one)) return
    opening = opening.filter(other => other !== one)
    tell()
  },
  /** One more message to be answered, until the returned function is called. */
  wait(): () => void {
    unread++
    tell()
    return () => {
      unread--
      tell()
    }
  },
  /** On the screen, until the returned function is called. */
  show(one: Place): () => void {
    opening = opening.filter(other => other !== one)
    shown = [...shown, one]
    tell()
    return () => {
      shown = shown.filter(other => other !== one)
      tell()
    }
  },
  opened(window: object): void {
    windows = [...windows.filter(other => other.window !== window), { window }]
    tell()
  },
  closing(window: object): void {
    windows = windows.map(other => (other.window === window ? { window, closing: true } : other))
    tell()
  },
  gone(window: object): void {
    windows = windows.filter(other => other.window !== window)
    tell()
  },
  watch(look: () => void): () => void {
    watchers.add(look)
    return () => void watchers.delete(look)
  },
}
