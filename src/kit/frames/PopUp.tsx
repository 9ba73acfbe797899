import { createContext, useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { AlertHost } from './AlertHost'
import { alerts } from './alerts'
import { OnScreen } from './OnScreen'
import { Window, type WindowProps } from './Window'

/** The window in which something lies. */
const WithinContext = createContext<object | undefined>(undefined)

/**
 * A window over the screen. iPhones show no second one beside it: while it is open the dialogues of `alert()` lie in it, and it waits
 * for a message that is open already, and for another window that is closing.
 */
export function PopUp({ children, isVisible: isWanted, onModalHide, ...rest }: WindowProps) {
  const window = useRef({}).current
  const within = useContext(WithinContext)
  const areRead = useSyncExternalStore(alerts.watch, alerts.areRead)
  const hasRoom = useSyncExternalStore(alerts.watch, () => alerts.hasRoom(window, within))
  const [isVisible, setVisible] = useState(isWanted && hasRoom)
  if (isVisible !== isWanted && (hasRoom || !isWanted)) setVisible(isWanted)
  const isNext = isVisible || (isWanted && areRead)
  useEffect(() => {
    // A message that still fades out leaves at once.
    if (isNext) alerts.opened(window)
    else alerts.closing(window)
  }, [isNext, window])
  useEffect(() => () => alerts.gone(window), [window])
  const hide = () => {
    alerts.gone(window)
    onModalHide?.()
  }
  return (
    <Window {...rest} isVisible={isVisible} onModalHide={hide}>
      <OnScreen window={window} within={within} />
      <WithinContext value={window}>{children}</WithinContext>
      <AlertHost window={window} />
    </Window>
  )
}
