import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { look, useLayout } from '../kit'

type Props = {
  children?: ReactNode
  /** An exam or a race gives the room; a battle leaves the lower half of the screen. */
  isGiven?: boolean
  /** Nobody reads on while the battle is paused. */
  hidden?: boolean
  /** Takes no touches any more. */
  still?: boolean
}

/** The room in which a question is asked. */
export function QuestionArea({ children, isGiven, hidden, still }: Props) {
  const { u } = useLayout()
  const band: ViewStyle = {
    ...{ position: 'absolute', left: 0, right: 0, top: '52%', bottom: 0 },
    backgroundColor: look.navy,
    borderTopWidth: 0.55 * u,
    borderColor: look.ink,
    boxShadow: `inset 0 ${0.8 * u}px 0 #3d4aa5`,
  }
  const content: ViewStyle = { flex: 1, paddingTop: 1.8 * u, paddingBottom: 2.4 * u, paddingHorizontal: '1.6%', gap: 1.8 * u }
  return (
    <View style={isGiven ? styles.given : band}>
      <View
        style={[content, hidden && styles.hidden, (still || hidden) && styles.still]}
        aria-hidden={hidden}
        importantForAccessibility={hidden ? 'no-hide-descendants' : 'auto'}
      >
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  given: { flex: 1, alignSelf: 'stretch' },
  hidden: { opacity: 0 },
  still: { pointerEvents: 'none' },
})
