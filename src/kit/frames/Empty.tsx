import { type ReactNode, useContext } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Beast, Button, Label, look, Picture, useLayout } from '..'
import { OwnBeastContext } from '../beasts/ownBeast'
import { StandingBeast } from '../beasts/StandingBeast'
import { SpeechBubble } from './SpeechBubble'

/** Says it in place of the player's beast, where that stands already. */
type Guest = { beast?: string }
/** One sentence: what will stand here, or why there is nothing. */
type Small = { text: string; large?: false /** In a narrow column: the whole beast below what it says. */; tall?: boolean } & Guest
type Large = Guest & {
  text: string
  /** The whole beast, where a window or a wide panel is empty. */
  large: true
  /** A second sentence below the first, or what draws it with its links. */
  more?: ReactNode
  /** Leads to the first step. */
  button?: { text: string; onPress: () => void; icon?: PictureName }
}

/** An empty place, also on paper and in a table: the player's beast says what will stand there. */
export function Empty(props: Small | Large) {
  const own = useContext(OwnBeastContext)
  const beast = props.beast ?? own
  return props.large ? (
    <Speaker {...props} beast={beast} />
  ) : props.tall ? (
    <Below text={props.text} beast={beast} />
  ) : (
    <Face text={props.text} beast={beast} />
  )
}

function Speaker({ text, more, button, beast }: Large & { beast: string }) {
  const { u } = useLayout()
  return (
    <View style={[styles.middle, { gap: 6 * u, padding: 2 * u }]}>
      <StandingBeast beast={beast} size={42 * u} reverse />
      <View style={[styles.side, { gap: 2.4 * u, maxWidth: 112 * u }]}>
        <SpeechBubble side="left" style={styles.open}>
          <Label size="word" weight={900} color={look.ink}>
            {text}
          </Label>
          {typeof more === 'string' ? (
            <Label size={3.6} color={look.soft} style={{ marginTop: 0.6 * u }}>
              {more}
            </Label>
          ) : (
            more
          )}
        </SpeechBubble>
        {button && (
          <Button
            kind="green"
            text={button.text}
            iconFront={button.icon && <Picture name={button.icon} size={6 * u} />}
            onPress={button.onPress}
            textStyle={{ fontSize: 4.6 * u }}
            style={{ alignSelf: 'flex-start', height: 11.5 * u, minWidth: 44 * u, paddingHorizontal: 3 * u }}
          />
        )}
      </View>
    </View>
  )
}

function Below({ text, beast }: { text: string; beast: string }) {
  const { u } = useLayout()
  return (
    <View style={[styles.still, { alignItems: 'center', gap: 1.6 * u, padding: 1.6 * u }]}>
      <View
        style={{
          paddingHorizontal: 2.4 * u,
          paddingVertical: 1.6 * u,
          borderRadius: 2.6 * u,
          borderWidth: 0.5 * u,
          borderColor: look.ink,
          backgroundColor: look.paper,
        }}
      >
        <Label size={3.4} weight={800} color={look.ink} align="center">
          {text}
        </Label>
        <Tail style={{ alignSelf: 'center', bottom: -1.35 * u, transform: [{ rotate: '45deg' }] }} />
      </View>
      <StandingBeast beast={beast} size={27 * u} reverse />
    </View>
  )
}

function Face({ text, beast }: { text: string; beast: string }) {
  const { u } = useLayout()
  const bubble: ViewStyle = {
    flexShrink: 1,
    paddingHorizontal: 2.2 * u,
    paddingVertical: 1.4 * u,
    borderRadius: 2.6 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: look.paper,
  }
  return (
    <View style={[styles.middle, styles.still, { gap: 1.2 * u, padding: 1.6 * u }]}>
      <Beast beast={beast} type="face" size={12 * u} reverse />
      <View style={bubble}>
        <Label size={3.8} weight={800} color={look.ink}>
          {text}
        </Label>
        <Tail style={{ left: -1.3 * u, top: '50%', marginTop: -0.6 * u, transform: [{ rotate: '135deg' }] }} />
      </View>
    </View>
  )
}

/** The corner of a small bubble that points to the beast. */
function Tail({ style }: { style: ViewStyle }) {
  const { u } = useLayout()
  const corner: ViewStyle = {
    position: 'absolute',
    width: 2.4 * u,
    height: 2.4 * u,
    borderRightWidth: 0.5 * u,
    borderBottomWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: look.paper,
  }
  return <View style={[corner, style]} />
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  side: { flexShrink: 1 },
  open: { pointerEvents: 'box-none' },
  still: { pointerEvents: 'none' },
})
