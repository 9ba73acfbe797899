import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Vector } from '../../platform/vector'
import { Beast, look, Picture, SpringWrapper, useLayout } from '..'

type Props = {
  children: ReactNode
  /** The kind of the writer's beast: it says the words. */
  beast?: string
  author: string
  /** Written by the player. */
  isOwn?: boolean
  /** Written by an administrator, for whom the game's own sign speaks. */
  isAdmin?: boolean
  /** Lies over the beast's face. */
  badges?: ReactNode
  /** An answer: smaller and further to the right. */
  isReply?: boolean
  /** The beast was pressed. */
  onPress: () => void
  /** The words lead to the same place. */
  isPressable?: boolean
}

/** What a player has written, said by their beast. */
export function BeastBubble({ children, beast = 'wolf', author, isOwn, isAdmin, isReply, badges, onPress, isPressable }: Props) {
  const { u } = useLayout()
  const color = isAdmin ? '#dcf7d6' : isOwn ? '#d9e8ff' : look.paper
  const size = (isReply ? 9 : 11.4) * u
  const paper: ViewStyle = {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 2 * u,
    paddingTop: u,
    paddingBottom: 1.6 * u,
    borderRadius: 2.6 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: color,
    boxShadow: `inset 0 ${-0.7 * u}px 0 rgba(59,29,110,.16)`,
  }
  return (
    <View style={{ flexDirection: 'row', gap: 3.4 * u, paddingLeft: isReply ? 14 * u : 0.4 * u }}>
      <SpringWrapper onPress={onPress} label={author} myStyle={{ alignItems: 'center' }}>
        {isAdmin ? <Picture name="logo" size={size} /> : <Beast beast={beast} type="faceProfile" size={size} />}
        {badges}
      </SpringWrapper>
      {isPressable ? (
        <SpringWrapper onPress={onPress} echoes toValue={0.98} myStyle={paper}>
          {children}
        </SpringWrapper>
      ) : (
        <View style={paper}>{children}</View>
      )}
      <Vector
        box={[0, 0, 6, 9]}
        shapes={[
          { d: 'M6 0L.5 4.5L6 7.4z', fill: color },
          { d: 'M5 .8L.5 4.5L5 6.9', stroke: look.ink, strokeWidth: 0.8 },
        ]}
        width={2.9 * u}
        height={4.2 * u}
        style={{ position: 'absolute', top: 2.6 * u, left: (isReply ? 24 : 12.8) * u }}
      />
    </View>
  )
}
