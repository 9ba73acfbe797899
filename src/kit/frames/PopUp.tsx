import { useEffect, useSyncExternalStore } from 'react'
import { AlertHost } from './AlertHost'
import { alerts } from './alerts'
import { OnScreen, useRoom, WithinContext } from './useRoom'
import { Window, type WindowProps } from './Window'

/** A window over the screen. While it is open the dialogues of `alert()` lie in it, and it waits for a message that is open already. */
export function PopUp({ children, isVisible: isWanted, onModalHide, ...rest }: WindowProps) {
  const areRead = useSyncExternalStore(alerts.watch, alerts.areRead)
  const { place: window, isVisible } = useRoom(isWanted)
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
      <OnScreen place={window} />
      <WithinContext value={window}>
        {children}
        <AlertHost window={window} />
      </WithinContext>
    </Window>
  )
}
