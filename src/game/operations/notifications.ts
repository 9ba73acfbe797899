import { alert } from '../../kit/frames/alerts'
import { notify } from '../../platform/notify'
import { DAY, now } from '../../rules/clock'
import type { Game } from '../game'
import { CancelNotification, type ReminderKind, ScheduleNotification } from '../reminders'

/** Reminders that this device keeps: they go when their switch does. */
const reminders = {
  loginStreakNotifications: ['dailyLogin'],
  feedNotifications: ['feed'],
  weeklyEventNotifications: ['weeklyEvents'],
  verbathlonNotifications: ['verbathlon', 'verbathlon2'],
} as const satisfies Record<string, readonly ReminderKind[]>
type ReminderSwitch = keyof typeof reminders
/** Notices that the server sends: it has to know. */
type NoticeSwitch = 'attackNotifications' | 'clanWarNotifications' | 'messageNotifications'
export type NotificationSwitch = ReminderSwitch | NoticeSwitch

const isReminder = (name: NotificationSwitch): name is ReminderSwitch => Object.hasOwn(reminders, name)
/** A switch pressed by mistake is soon pressed back. */
const BEFORE_EFFECT = 1_000

async function askForReminders(): Promise<void> {
  if (!(await notify.ask())) alert('Your phone shows no reminders of Quillmere. Allow them in its settings.')
}

/** Flips a switch of the notifications. A reminder switched on comes with its next occasion. */
export function pressHandlerNotifications(game: Game, name: NotificationSwitch): void {
  const isOn = !game.state[name]
  game.setCustom({ [name]: isOn }, null, 'saveGame')
  if (isOn) askForReminders().catch(() => {})
  game.after(BEFORE_EFFECT, () => {
    if (!isReminder(name)) game.uploadNext(true).catch(() => {})
    else if (!isOn) for (const kind of reminders[name]) CancelNotification(kind)
  })
}

/** Says what the device's own question is about, when the player first does something that is worth a reminder. It is asked once. */
export async function offerReminders(game: Game): Promise<void> {
  if (game.state.remindersOffered || !(await game.reply(notify.isUndecided()).catch(() => false))) return
  game.whenFree(() => {
    if (game.state.remindersOffered) return
    game.setCustom('remindersOffered', true, 'saveGame')
    alert(
      'May Quillmere send you reminders?',
      'You will hear when your beast is hungry, and before a goal or your login streak runs out.',
      [{ text: 'Not now' }, { text: 'YES', onPress: () => void notify.ask().catch(() => {}) }],
    )
  })
}

/** Reminders for a player who stays away, counted from the last start. */
const absenceReminders = [
  { kind: 'firstInactive', days: 4 },
  { kind: 'secondInactive', days: 8 },
  { kind: 'thirdInactive', days: 14 },
  { kind: 'forthInactive', days: 29 },
  { kind: 'fifthInactive', days: 60 },
] as const

export function scheduleInactiveNotifications(game: Game): void {
  const { username, curBeast, language, xp } = game.state
  if (!username || !curBeast) return
  for (const { kind } of absenceReminders) CancelNotification(kind)
  const absence = { username, curBeast, language, xp }
  for (const { kind, days } of absenceReminders) ScheduleNotification(now() + days * DAY, kind, language, absence)
}
