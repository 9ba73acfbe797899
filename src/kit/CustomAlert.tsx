import { View, type ViewStyle } from 'react-native'
import type { AlertRecord } from './alerts'
import { Button } from './Button'
import { CloseButton } from './CornerButton'
import { look } from './colors'
import { Label } from './Label'
import { useLayout } from './layout'
import { MyModal } from './MyModal'

type Cleared = { showAlert: ''; showAlertButton: null }
type Props = {
  showAlert?: string | AlertRecord | null
  setCustom: { (change: Cleared): void; (name: 'showModalAlert', value: ''): void }
  setScreen?: (key: never) => void
  /** This copy lies inside the modals' frame. */
  modal?: boolean
  badgeColor?: string
}

/** The game's message box: visible while there is a message. */
export function CustomAlert({ showAlert, setCustom, setScreen, modal, badgeColor = look.red }: Props) {
  const { u, width, height } = useLayout()
  const message: AlertRecord | undefined = typeof showAlert === 'string' ? { text: showAlert } : (showAlert ?? undefined)
  const close = () => (modal ? setCustom('showModalAlert', '') : setCustom({ showAlert: '', showAlertButton: null }))
  const then = (work?: () => void) => () => {
    work?.()
    close()
  }
  const box: ViewStyle = {
    width: width * 0.5,
    minHeight: height * 0.5,
    padding: 4 * u,
    gap: 3 * u,
    borderRadius: 3.4 * u,
    borderWidth: 0.9 * u,
    borderColor: look.ink,
    backgroundColor: 'rgb(43, 89, 186)',
    boxShadow: `inset 0 ${0.7 * u}px 0 #6d97ea, inset 0 ${-1.2 * u}px 0 #1f4292, 0 ${1.2 * u}px 0 rgba(30,16,48,.4)`,
  }
  const disc: ViewStyle = {
    position: 'absolute',
    left: -3 * u,
    top: -3 * u,
    width: 9 * u,
    height: 9 * u,
    borderRadius: 9 * u,
    borderWidth: 0.7 * u,
    borderColor: look.ink,
    backgroundColor: badgeColor,
    alignItems: 'center',
    justifyContent: 'center',
  }
  const second = message?.go
    ? { text: 'GO', onPress: () => setScreen?.(message.go as never) }
    : message?.buttonText
      ? { text: message.buttonText, onPress: message.onPress }
      : undefined
  const buttonWidth = ((message?.go ? undefined : message?.buttonWidth) ?? 15) * 0.01 * width
  return (
    <MyModal isVisible={!!message?.text} animationIn="zoomIn" animationOut="fadeOut" backdropOpacity={0} onBackdropPress={close}>
      <View style={box}>
        <View style={disc}>
          <Label size={6} outline>
            {'!'}
          </Label>
        </View>
        <CloseButton onPress={close} style={{ position: 'absolute', right: -3 * u, top: -3 * u }} />
        <View style={{ flexGrow: 1, justifyContent: 'center', paddingHorizontal: 3 * u, paddingTop: 2 * u }}>
          <Label size={4} align="center">
            {message?.text}
          </Label>
        </View>
        <View style={{ flexDirection: 'row', justifyContent: 'center', gap: 2.4 * u }}>
          {second ? (
            <>
              <Button text="CLOSE" onPress={close} style={{ width: buttonWidth, height: 9 * u }} />
              <Button kind="green" text={second.text} onPress={then(second.onPress)} style={{ width: buttonWidth, height: 9 * u }} />
            </>
          ) : (
            <Button kind="green" text="OK" onPress={close} style={{ width: width * 0.25, height: 9 * u }} />
          )}
        </View>
      </View>
    </MyModal>
  )
}
