import { createContext, useContext, useEffect, useState, useSyncExternalStore } from 'react'
import { alerts, type Place } from './alerts'

/** The modal in which something lies. */
export const WithinContext = createContext<object | undefined>(undefined)

/** Shows a window as soon as there is room for it. `place` stands for it, and `OnScreen` tells how long it is there. */
export function useRoom(isWanted: boolean, isMessage?: boolean): { place: Place; isVisible: boolean } {
  const within = useContext(WithinContext)
  const [place] = useState<Place>({ within, isMessage })
  const hasRoom = useSyncExternalStore(alerts.watch, () => alerts.hasRoom(place))
  const [isVisible, setVisible] = useState(isWanted && hasRoom)
  if (isVisible !== isWanted && (hasRoom || !isWanted)) setVisible(isWanted)
  return { place, isVisible }
}

export function OnScreen({ place }: { place: Place }) {
  useEffect(() => alerts.show(place), [place])
  return null
}
