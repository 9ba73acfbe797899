import { useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { AlertHost } from './AlertHost'
import { alerts } from './alerts'
import { Window, type WindowProps } from './Window'

/**
 * A window over the screen. iPhones show no second one beside it: while it is open the dialogues of `alert()` lie in it, and it waits
 * for a message that is open already.
 */
export function PopUp({ children, isVisible: isWanted, onModalHide, ...rest }: WindowProps) {
  const areRead = useSyncExternalStore(alerts.watch, alerts.areRead)
  const areGone = useSyncExternalStore(alerts.watch, alerts.areGone)
  const [isVisible, setVisible] = useState(isWanted && areGone)
  if (isVisible !== isWanted && (areGone || !isWanted)) setVisible(isWanted)
  const window = useRef({}).current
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
      {children}
      <AlertHost window={window} />
    </Window>
  )
}
