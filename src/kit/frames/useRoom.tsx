import { createContext, useContext, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { alerts, type Place } from './alerts'

/** The modal in which something lies. */
export const WithinContext = createContext<object | undefined>(undefined)

/** Shows a window as soon as there is room for it. `place` stands for it, and `OnScreen` tells how long it is there. */
export function useRoom(isWanted: boolean, isMessage?: boolean): { place: Place; isVisible: boolean } {
  const within = useContext(WithinContext)
  const [place] = useState<Place>({ within, isMessage })
  const hasRoom = useSyncExternalStore(alerts.watch, () => alerts.hasRoom(place))
  const [isVisible, setVisible] = useState(false)
  // One that is still on its way out turns round before it is drawn again: it would show what it held with what is asked for now.
  const returns = isWanted && hasRoom && alerts.isShown(place)
  if (isVisible ? !isWanted : returns) setVisible(isWanted)
  useLayoutEffect(() => {
    if (!isWanted) alerts.giveUpRoom(place)
    else if (!isVisible && alerts.takeRoom(place)) setVisible(true)
  })
  useLayoutEffect(() => () => alerts.giveUpRoom(place), [place])
  return { place, isVisible }
}

export function OnScreen({ place }: { place: Place }) {
  useLayoutEffect(() => alerts.show(place), [place])
  return null
}
