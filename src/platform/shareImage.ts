import * as Clipboard from 'expo-clipboard'
import * as Sharing from 'expo-sharing'
import { Platform } from 'react-native'
import type { captureRef } from 'react-native-view-shot'

const isWeb = Platform.OS === 'web'

/** Takes a picture of a `Captured` view. */
export async function captureView(view: Parameters<typeof captureRef>[0]): Promise<string> {
  const { captureRef } = await import('react-native-view-shot')
  return captureRef(view, { format: 'png', quality: 0.9, result: isWeb ? 'data-uri' : 'tmpfile' })
}

/** Opens the device's sheet for sharing a picture. Where there is none, the picture is copied. */
export async function shareImage(uri: string): Promise<'shared' | 'copied'> {
  if (!isWeb && (await Sharing.isAvailableAsync())) {
    await Sharing.shareAsync(uri, { mimeType: 'image/png' })
    return 'shared'
  }
  if (isWeb && (await shareFromPage(uri))) return 'shared'
  await Clipboard.setImageAsync(uri.slice(uri.indexOf(',') + 1))
  return 'copied'
}

async function shareFromPage(uri: string): Promise<boolean> {
  const blob = await (await fetch(uri)).blob()
  const data = { files: [new File([blob], 'quillmere.png', { type: 'image/png' })] }
  if (!navigator.canShare?.(data)) return false
  await navigator.share(data)
  return true
}
