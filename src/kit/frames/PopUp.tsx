import { useEffect, useRef } from 'react'
import { AlertHost } from './AlertHost'
import { alerts } from './alerts'
import { Window, type WindowProps } from './Window'

/** A window over the screen. While it is open the dialogues of `alert()` lie in it: iPhones show no second one beside it. */
export function PopUp({ children, onModalHide, ...rest }: WindowProps) {
  const { isVisible } = rest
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
    <Window {...rest} onModalHide={hide}>
      {children}
      <AlertHost window={window} />
    </Window>
  )
}
