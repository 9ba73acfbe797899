import * as Notifications from 'expo-notifications'

export type Reminder = { id: number; title: string; body: string; time: number; channel: 'learning' | 'scheduled' }

/** The channels that a reminder names must exist before it is planned. */
const ready = prepare().catch(() => {})

async function prepare(): Promise<void> {
  for (const channel of ['learning', 'scheduled']) {
    await Notifications.setNotificationChannelAsync(channel, {
      name: 'Learning channel',
      description: 'A channel to categorise your notifications',
      importance: Notifications.AndroidImportance.HIGH,
      sound: 'default',
      enableVibrate: true,
    })
  }
}

/** What was planned in this run: an iPhone takes no reminder before the player has allowed any. */
const planned = new Map<number, Reminder>()

const plan = ({ id, title, body, time, channel }: Reminder): Promise<unknown> =>
  ready
    .then(() =>
      Notifications.scheduleNotificationAsync({
        identifier: String(id),
        content: { title, body, sound: 'default', vibrate: [0, 300] },
        trigger: { type: Notifications.SchedulableTriggerInputTypes.DATE, date: time, channelId: channel },
      }),
    )
    .catch(() => {})

/** Reminders that the device shows at their time. Nobody waits for it, and a player may have refused them. */
export const notify = {
  schedule(reminder: Reminder): void {
    planned.set(reminder.id, reminder)
    void plan(reminder)
  },
  cancel(id: number): void {
    planned.delete(id)
    ready.then(() => Notifications.cancelScheduledNotificationAsync(String(id))).catch(() => {})
  },
  /** Whether the player hasn't allowed reminders yet, and can still be asked. */
  async isUndecided(): Promise<boolean> {
    const { granted, canAskAgain } = await Notifications.getPermissionsAsync()
    return !granted && canAskAgain
  },
  /** Lets the device ask, which gives no reason. False: it asks no more, and only its settings allow reminders. */
  async ask(): Promise<boolean> {
    const before = await Notifications.getPermissionsAsync()
    if (!before.granted && !before.canAskAgain) return false
    const { granted } = await Notifications.requestPermissionsAsync()
    if (granted) await Promise.all([...planned.values()].map(plan))
    return true
  },
}
