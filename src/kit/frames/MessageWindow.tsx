import { useEffect } from 'react'
import { alerts } from './alerts'
import { OnScreen } from './OnScreen'
import { Window, type WindowProps } from './Window'

type Props = Pick<WindowProps, 'isVisible' | 'children' | 'onBackdropPress'>

/** The window of a dialogue or a message box. No modal opens before it has been answered. */
export function MessageWindow({ isVisible, children, onBackdropPress }: Props) {
  useEffect(() => (isVisible ? alerts.wait() : undefined), [isVisible])
  return (
    <Window isVisible={isVisible} onBackdropPress={onBackdropPress} animationIn="zoomIn" animationOut="fadeOut">
      <OnScreen />
      {children}
    </Window>
  )
}
