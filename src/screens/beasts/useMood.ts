import { useCallback, useEffect, useRef, useState } from 'react'
import { useOwner } from '../../platform/owner'
import { getEmotion } from '../../rules/beasts/beastMood'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import type { Emoji } from '../../rules/beasts/emojis'

const SIZE = 6.5
const THINKS_AFTER = 100

/** What the beast has in mind: drawn anew for each beast, and whenever it was fed or petted. */
export function useMood(beast: BeastRecord) {
  const owner = useOwner()
  const [mood, setMood] = useState<Emoji | null>(null)
  const live = useRef(beast)
  live.current = beast
  const think = useCallback(
    (fed?: boolean, petted?: boolean) => {
      setMood(null)
      return owner.after(THINKS_AFTER, () => setMood(getEmotion(live.current, SIZE, fed, petted)))
    },
    [owner],
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: another beast has other thoughts.
  useEffect(() => think(), [beast.id, think])
  return { mood, think }
}
