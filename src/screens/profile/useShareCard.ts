import { type RefObject, useEffect, useRef } from 'react'
import type { View } from 'react-native'
import { alert } from '../../kit'
import { useOwner } from '../../platform/owner'
import { shareImage } from '../../platform/shareImage'
import { isDismissal } from '../../platform/shareText'
import { takePicture } from '../shared/takePicture'

/** Once the card has stood for a while, so that all its pictures are there, it is captured and shared. */
export function useShareCard(card: RefObject<View | null>, isReady: boolean, ms: number, onShared: () => void): void {
  const owner = useOwner()
  const shared = useRef(onShared)
  shared.current = onShared
  useEffect(() => {
    if (!isReady) return
    const capture = async () => {
      const picture = await owner.reply(takePicture(card))
      if (picture) await owner.reply(share(picture, () => shared.current()))
    }
    return owner.after(ms, () => void capture())
  }, [isReady, ms, owner, card])
}

async function share(picture: string, onShared: () => void): Promise<void> {
  try {
    if ((await shareImage(picture)) === 'copied') alert('Copied', 'The picture is in your clipboard.')
    onShared()
  } catch (error) {
    if (isDismissal(error)) return
    // Some browsers share only right after a press.
    if (error instanceof Error && error.name === 'NotAllowedError') {
      alert('Your picture is ready.', undefined, [
        { text: 'Cancel', cancels: true, kind: 'blue' },
        { text: 'Share', onPress: () => void share(picture, onShared) },
      ])
    } else alert('Unable to share.')
  }
}
