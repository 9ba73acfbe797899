import { View, type ViewStyle } from 'react-native'
import { Button } from '../buttons/Button'
import { look } from '../colors'
import { useLayout } from '../layout'
import { Label } from '../texts/Label'
import { darker } from '../tones'
import type { AlertRecord } from './alerts'
import { Frame } from './Frame'
import { MessageWindow } from './MessageWindow'
import { Panel } from './Panel'
import { Named } from './titleId'

type Cleared = { showAlert: ''; showAlertButton: null }
type Props = {
  showAlert?: string | AlertRecord | null
  setCustom: { (change: Cleared): void; (name: 'showModalAlert', value: ''): void }
  setScreen?: (key: never) => void
  /** The message is `showModalAlert`, and that is cleared. */
  modal?: boolean
  badgeColor?: string
}

/** The game's message box: visible while there is a message. */
export function CustomAlert({ showAlert, setCustom, setScreen, modal, badgeColor = look.yellow }: Props) {
  const { u, width } = useLayout()
  const message: AlertRecord | undefined = typeof showAlert === 'string' ? { text: showAlert } : (showAlert ?? undefined)
  const close = () => (modal ? setCustom('showModalAlert', '') : setCustom({ showAlert: '', showAlertButton: null }))
  const then = (work?: () => void) => () => {
    work?.()
    close()
  }
  const disc: ViewStyle = {
    position: 'absolute',
    left: -2.4 * u,
    top: -2.4 * u,
    width: 12 * u,
    height: 12 * u,
    borderRadius: 12 * u,
    borderWidth: 0.9 * u,
    borderColor: look.ink,
    backgroundColor: badgeColor,
    boxShadow: `inset ${-0.6 * u}px ${-0.9 * u}px 0 ${darker(badgeColor, 0.24)}`,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  }
  const second = message?.go
    ? { text: 'GO', onPress: () => setScreen?.(message.go as never) }
    : message?.buttonText
      ? { text: message.buttonText, onPress: message.onPress }
      : undefined
  const buttonWidth = ((message?.go ? undefined : message?.buttonWidth) ?? 15) * 0.01 * width
  const button: ViewStyle = { minWidth: buttonWidth, flexGrow: 1, height: 10.5 * u }
  return (
    <MessageWindow isVisible={!!message?.text} onBackdropPress={close}>
      <Frame
        onClose={close}
        style={{ width: Math.max(width * 0.5, 100 * u) }}
        contentStyle={{ padding: 6.6 * u, paddingTop: 9 * u, gap: 4 * u }}
      >
        <Named>
          <Panel kind="paper" style={{ padding: 3 * u }}>
            <Label size={4.3} weight={800} color={look.ink} align="center">
              {message?.text}
            </Label>
          </Panel>
        </Named>
        <View style={{ flexDirection: 'row', justifyContent: 'center', gap: 2.4 * u }}>
          {second ? (
            <>
              <Button text="CLOSE" onPress={close} style={button} />
              <Button kind="green" text={second.text} onPress={then(second.onPress)} style={button} />
            </>
          ) : (
            <Button kind="green" text="OK" onPress={close} style={{ width: width * 0.25, height: 10.5 * u }} />
          )}
        </View>
        <View style={disc}>
          <Label size={8} outline>
            {'!'}
          </Label>
        </View>
      </Frame>
    </MessageWindow>
  )
}
