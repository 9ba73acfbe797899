import { useState } from 'react'
import type { Act } from '../../platform/animation'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'

/** For a beast that leaps for joy: at each of these times, in ms from its opening. */
export function useLeaps(...times: readonly number[]): Act | undefined {
  const owner = useOwner()
  const [joy, setJoy] = useState<Act>()
  useAtOpening(() => {
    for (const time of times) owner.after(time, () => setJoy({ name: 'cheer' }))
  })
  return joy
}
