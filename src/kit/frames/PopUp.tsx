import { useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { AlertHost } from './AlertHost'
import { alerts } from './alerts'
import { Window, type WindowProps } from './Window'

/**
 * A window over the screen. While it is open the dialogues of `alert()` lie in it: iPhones show no second one beside it. For the same
 * reason it opens only when no message is left.
 */
export function PopUp({ children, isVisible: isWanted, onModalHide, ...rest }: WindowProps) {
  const areRead = useSyncExternalStore(alerts.watch, alerts.areRead)
  const [isVisible, setVisible] = useState(isWanted && areRead)
  if (isVisible !== isWanted && (areRead || !isWanted)) setVisible(isWanted)
  const window = useRef({}).current
  useEffect(() => {
    if (isVisible) alerts.opened(window)
    else alerts.closing(window)
  }, [isVisible, window])
  useEffect(() => () => alerts.gone(window), [window])
  const hide = () => {
    alerts.gone(window)
    onModalHide?.()
  }
  return (
    <Window {...rest} isVisible={isVisible} onModalHide={hide}>
      {children}
      <AlertHost window={window} />
    </Window>
  )
}
