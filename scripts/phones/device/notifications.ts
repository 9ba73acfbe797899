/*
 * Stands in for the notification modules, with reminders and channels kept in memory. Permission
 * is granted at once, and planning a reminder only stores its content: nothing here ever shows it.
 * Modules without parts exist just so that they can be found and listened to.
 */
import { NativeModule } from './expo'

/** Planned reminders by their name. */
const planned = new Map<string, object>()
const channels = new Set<string>()
const granted = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' }

export const notifications = {
  ExpoNotificationPermissionsModule: new NativeModule({
    getPermissionsAsync: async () => granted,
    requestPermissionsAsync: async () => granted,
  }),
  ExpoNotificationChannelManager: new NativeModule({
    async setNotificationChannelAsync(id: string, channel: object) {
      channels.add(id)
      return { id, ...channel }
    },
  }),
  ExpoNotificationScheduler: new NativeModule({
    async scheduleNotificationAsync(id: string, content: object, trigger: { channelId?: string }) {
      // A channel has to be set up before a reminder names it. A trigger without a channel passes.
      if (trigger.channelId && !channels.has(trigger.channelId)) throw new Error(`There is no channel ${trigger.channelId}`)
      // Planning again under the same name replaces the content.
      planned.set(id, content)
      return id
    },
    // Canceling a name that isn't planned succeeds as well.
    cancelScheduledNotificationAsync: async (id: string) => void planned.delete(id),
    // Gives back the contents as they were handed in, without their triggers.
    getAllScheduledNotificationsAsync: async () => [...planned.values()],
  }),
  /** There is no push service. */
  ExpoPushTokenManager: new NativeModule({
    // Whoever asks for a token gets a rejected promise and has to cope with it.
    getDevicePushTokenAsync: () => Promise.reject(new Error('No push service')),
  }),
  ExpoNotificationsEmitter: new NativeModule({ getLastNotificationResponse: () => null }),
  ExpoNotificationsHandlerModule: new NativeModule(),
  ExpoNotificationPresenter: new NativeModule(),
  ExpoNotificationCategoriesModule: new NativeModule(),
  ExpoNotificationChannelGroupManager: new NativeModule(),
  ExpoBadgeModule: new NativeModule(),
  ExpoBackgroundNotificationTasksModule: new NativeModule(),
  NotificationsServerRegistrationModule: new NativeModule({ getRegistrationInfoAsync: async () => null }),
}
