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
  await Notifications.requestPermissionsAsync()
}

/** Reminders that the device shows at their time. Nobody waits for it, and a player may have refused them. */
export const notify = {
  schedule({ id, title, body, time, channel }: Reminder): void {
    ready
      .then(() =>
        Notifications.scheduleNotificationAsync({
          identifier: String(id),
          content: { title, body, sound: 'default', vibrate: [0, 300] },
          trigger: { type: Notifications.SchedulableTriggerInputTypes.DATE, date: time, channelId: channel },
        }),
      )
      .catch(() => {})
  },
  cancel(id: number): void {
    ready.then(() => Notifications.cancelScheduledNotificationAsync(String(id))).catch(() => {})
  },
}
