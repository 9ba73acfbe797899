import { useEffect } from 'react'
import { alerts } from './alerts'
import { Window, type WindowProps } from './Window'

/** The window of a dialogue or a message box. No modal opens until it has gone. */
export const MessageWindow = ({ children, ...rest }: Pick<WindowProps, 'isVisible' | 'children' | 'onBackdropPress'>) => (
  <Window {...rest} animationIn="zoomIn" animationOut="fadeOut">
    <OnScreen />
    {children}
  </Window>
)

function OnScreen() {
  useEffect(alerts.reading, [])
  return null
}
