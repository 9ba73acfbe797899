import { alert } from '../../kit'
import { captureView, shareImage } from '../../platform/shareImage'
import { isDismissal } from '../../platform/shareText'

/** Takes the picture that is to be shared. If the device can't, the player hears of it, and there is none. */
export const takePicture = (view: Parameters<typeof captureView>[0]): Promise<string | undefined> =>
  captureView(view).catch(error => {
    console.log(error)
    alert('Unable to share.')
    return undefined
  })

/** Takes and shares it, and says so. Whatever goes wrong ends silently. */
export async function sharePicture(view: Parameters<typeof captureView>[0]): Promise<void> {
  const picture = await takePicture(view)
  if (!picture) return
  const way = await shareImage(picture).catch(error => console.log(error))
  if (way) alert(way === 'copied' ? 'Copied' : 'Shared', way === 'copied' ? 'The picture is in your clipboard.' : undefined)
}

/** Hands a picture to whatever the player shares it with, or copies it. Whoever closes the sheet has changed their mind. */
export async function offerPicture(picture: string, onShared: (way: 'shared' | 'copied') => void): Promise<void> {
  try {
    const way = await shareImage(picture)
    if (way === 'copied') alert('Copied', 'The picture is in your clipboard.')
    onShared(way)
  } catch (error) {
    if (isDismissal(error)) return
    // Some browsers share only right after a press.
    if (error instanceof Error && error.name === 'NotAllowedError') {
      alert('Your picture is ready.', undefined, [
        { text: 'Cancel', cancels: true, kind: 'blue' },
        { text: 'Share', onPress: () => void offerPicture(picture, onShared) },
      ])
    } else alert('Unable to share.')
  }
}
