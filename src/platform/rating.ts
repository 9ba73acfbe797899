import { Linking } from 'react-native'
import { storePage } from './addresses'

/** Leads the player to the store to rate the game. Tells whether that went well; nothing, if the game is in no store. */
export async function askForRating(): Promise<boolean | undefined> {
  if (!storePage) return undefined
  return Linking.openURL(storePage).then(
    () => true,
    () => false,
  )
}
