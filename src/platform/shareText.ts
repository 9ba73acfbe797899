import * as Clipboard from 'expo-clipboard'
import { Linking, Platform, Share } from 'react-native'

export const copyText = (text: string): Promise<boolean> => Clipboard.setStringAsync(text)

/** Opens the device's sheet for sharing a text. Where there is none, the text is copied. */
export async function shareText(message: string, url: string): Promise<'shared' | 'copied' | 'dismissed'> {
  if (Platform.OS === 'web' && !navigator.share) {
    await copyText(message)
    return 'copied'
  }
  try {
    // A browser answers nothing at all when it was shared.
    const result: { action: string } | undefined = await Share.share({ message, url })
    return result?.action === Share.dismissedAction ? 'dismissed' : 'shared'
  } catch (error) {
    if (isDismissal(error)) return 'dismissed'
    throw error
  }
}

/** How a browser tells that the sheet was closed. */
export const isDismissal = (error: unknown): boolean => error instanceof Error && error.name === 'AbortError'

/** Opens the network's own page for sharing an address with some words. */
export async function shareToFacebook(text: string, url: string): Promise<true> {
  await Linking.openURL(`https://www.facebook.com/sharer/sharer.php?u=${encodeURIComponent(url)}&quote=${encodeURIComponent(text)}`)
  return true
}
