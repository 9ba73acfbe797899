import { useEffect, useState } from 'react'
import { afterPicture } from '../../platform/afterPicture'

/** False in the first picture of a component: what can wait comes right after it. */
export function useDrawn(): boolean {
  const [isDrawn, setDrawn] = useState(false)
  useEffect(() => afterPicture(() => setDrawn(true)), [])
  return isDrawn
}
