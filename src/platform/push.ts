import * as Notifications from 'expo-notifications'

/** Messages from the game's server that reach the device while the game is closed. */
export const push = {
  /** Under this token the device is reached. Fails where there is no such service. */
  getToken: async (): Promise<string> => String((await Notifications.getDevicePushTokenAsync()).data),
}
