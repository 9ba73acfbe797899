import * as Linking from 'expo-linking'
import { Platform } from 'react-native'

/** The link that opened the game, if one did. In the browser the page's own plain address is none. */
export async function getInitialLink(): Promise<string | undefined> {
  const link = await Linking.getInitialURL().catch(() => null)
  if (!link || (Platform.OS === 'web' && !link.includes('?'))) return undefined
  return link
}
