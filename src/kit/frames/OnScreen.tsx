import { useEffect } from 'react'
import { alerts } from './alerts'

/** Stands in a window and tells how long that is on the screen: a message, or a `window` with the one that it lies in. */
export function OnScreen({ window, within }: { window?: object; within?: object }) {
  useEffect(() => alerts.show({ window, within }), [window, within])
  return null
}
