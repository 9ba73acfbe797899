import { type RefObject, useEffect, useRef } from 'react'
import type { View } from 'react-native'
import { useOwner } from '../../platform/owner'
import { offerPicture, takePicture } from '../shared/sharePicture'

/** Once the card has stood for a while, so that all its pictures are there, it is captured and shared. */
export function useShareCard(card: RefObject<View | null>, isReady: boolean, ms: number, onShared: () => void): void {
  const owner = useOwner()
  const shared = useRef(onShared)
  shared.current = onShared
  useEffect(() => {
    if (!isReady) return
    const capture = async () => {
      const picture = await owner.reply(takePicture(card))
      if (picture) await owner.reply(offerPicture(picture, () => shared.current()))
    }
    return owner.after(ms, () => void capture())
  }, [isReady, ms, owner, card])
}
