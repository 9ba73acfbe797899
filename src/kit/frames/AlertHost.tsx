import { type ComponentType, createContext, useContext, useSyncExternalStore } from 'react'
import { View } from 'react-native'
import { Button } from '../buttons/Button'
import { look } from '../colors'
import { useLayout } from '../layout'
import { Burst } from '../motion/Burst'
import { PopIn } from '../motion/PopIn'
import { Picture } from '../pictures/Picture'
import { Label } from '../texts/Label'
import { alerts, type Question } from './alerts'
import { Frame } from './Frame'
import { MessageWindow } from './MessageWindow'
import { Panel } from './Panel'
import { Named } from './titleId'

/** The game's message box. It opens where a dialogue would, and after the dialogues that wait. */
export const MessageContext = createContext<ComponentType | undefined>(undefined)

/** Shows what `alert()` asks. The root draws it once, after everything else, and each modal has one of its own. */
export function AlertHost({ window }: { window?: object }) {
  const isHere = useSyncExternalStore(alerts.watch, () => alerts.isIn(window))
  const question = useSyncExternalStore(alerts.watch, alerts.first)
  const MessageBox = useContext(MessageContext)
  if (!isHere) return null
  // A new dialogue for each question, so that the next one is seen to open.
  if (question) return <Dialogue key={question.id} {...question} />
  return MessageBox ? <MessageBox /> : null
}

/** So many letters fit. */
const RIBBON = 24

function Dialogue({ id, title, message, buttons, picture }: Question) {
  const { u, width } = useLayout()
  const answer = (onPress?: () => void) => {
    if (alerts.close(id)) onPress?.()
  }
  // A tap beside the dialogue does nothing where a choice must be made.
  const beside = buttons.length === 1 ? buttons[0] : buttons.find(({ cancels }) => cancels)
  const dismiss = () => beside && answer(beside.onPress)
  // A title that is a whole sentence, or all there is to say, is read like a message.
  const onRibbon = message !== undefined && title.length <= RIBBON
  const isWon = !!picture && buttons.length === 1
  return (
    <MessageWindow isVisible onBackdropPress={dismiss}>
      <Frame
        title={onRibbon ? title : undefined}
        ground={isWon ? { light: '#4b2f9e' } : undefined}
        style={{ width: Math.min(width * 0.9, 110 * u), minHeight: 46 * u }}
        contentStyle={{ gap: 3 * u }}
      >
        {picture && (
          <View style={{ alignItems: 'center', marginBottom: -6 * u, zIndex: 1 }}>
            {isWon && <Burst size={70 * u} />}
            <PopIn origin="center">
              <Picture name={picture} size={(isWon ? 26 : 17) * u} />
            </PopIn>
          </View>
        )}
        <Panel
          kind="paper"
          style={{ flexGrow: 1, justifyContent: 'center', gap: 2 * u, padding: 3 * u, paddingTop: (picture ? 7 : 3) * u }}
        >
          {!onRibbon && (
            <Named>
              <Label size={message ? 'word' : 4.2} weight={message ? 900 : 800} color={look.ink} align="center">
                {title}
              </Label>
            </Named>
          )}
          {message !== undefined && (
            <Label size={3.8} color={look.ink} align="center">
              {message}
            </Label>
          )}
        </Panel>
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 2.4 * u }}>
          {buttons.map(({ text, onPress, kind }, index) => (
            <Button
              key={text}
              text={text}
              kind={kind ?? (index === buttons.length - 1 ? 'green' : 'blue')}
              onPress={() => answer(onPress)}
              style={{ minWidth: 26 * u, height: 10.5 * u }}
            />
          ))}
        </View>
      </Frame>
    </MessageWindow>
  )
}
