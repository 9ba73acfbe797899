import { useEffect } from 'react'
import { alerts } from './alerts'
import { OnScreen, useRoom } from './useRoom'
import { Window, type WindowProps } from './Window'

type Props = Pick<WindowProps, 'isVisible' | 'children' | 'onBackdropPress'>

/** The window of a dialogue or a message box. No modal opens before it has been answered. */
export function MessageWindow({ isVisible: isWanted, children, onBackdropPress }: Props) {
  const { place, isVisible } = useRoom(isWanted, true)
  useEffect(() => (isWanted ? alerts.wait() : undefined), [isWanted])
  return (
    <Window isVisible={isVisible} onBackdropPress={onBackdropPress} animationIn="zoomIn" animationOut="fadeOut">
      <OnScreen place={place} />
      {children}
    </Window>
  )
}
