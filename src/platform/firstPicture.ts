import { hide, preventAutoHideAsync } from 'expo-splash-screen'

/** The first screen's own pictures are there by then. */
const UNTIL_DRAWN = 100

/** What the device shows of the game before the game can draw anything. */
export const firstPicture = {
  /** Whether it stays under the game, which needs to draw only what's new. */
  stays: false,
  /** Without this it would leave with the first empty frame. */
  keep: (): void => void preventAutoHideAsync().catch(() => {}),
  /** The first screen fades in over it. */
  end: (): void => void setTimeout(hide, UNTIL_DRAWN),
}
