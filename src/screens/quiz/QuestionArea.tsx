import { type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { look, useLayout } from '../../kit'
import { goOnIn } from '../../platform/focus'
import { useSafeArea } from '../../platform/safeArea'

type Props = {
  children?: ReactNode
  /** An exam or a race gives the room; a battle leaves the lower half of the screen. */
  isGiven?: boolean
  /** Nobody reads on while the battle is paused. */
  hidden?: boolean
  /** Closer together, where much is to be shown. */
  isTight?: boolean
}

/** The room in which a question is asked. */
export function QuestionArea({ children, isGiven, hidden, isTight }: Props) {
  const { u } = useLayout()
  const area = useRef<View>(null)
  useEffect(() => goOnIn(area.current), [])
  const gap = (isTight ? 1 : 1.8) * u
  const content: ViewStyle = { flex: 1, paddingTop: gap + 0.4 * u, paddingBottom: gap + 0.6 * u, paddingHorizontal: '1.6%', gap }
  return (
    <View ref={area} testID="question" style={isGiven ? styles.given : styles.lowerHalf}>
      {!isGiven && <QuestionGround />}
      <View
        style={[content, hidden && styles.hidden]}
        aria-hidden={hidden}
        importantForAccessibility={hidden ? 'no-hide-descendants' : 'auto'}
      >
        {children}
      </View>
    </View>
  )
}

/** The ground of the question goes to the edges of the window, also where no control may stand. */
export function QuestionGround() {
  const { u } = useLayout()
  const { left, right, bottom } = useSafeArea()
  const ground: ViewStyle = {
    position: 'absolute',
    left: -left,
    right: -right,
    top: 0,
    bottom: -bottom,
    backgroundColor: look.navy,
    borderTopWidth: 0.55 * u,
    borderColor: look.ink,
    boxShadow: `inset 0 ${0.8 * u}px 0 #3d4aa5`,
    pointerEvents: 'none',
  }
  return <View style={ground} />
}

const styles = StyleSheet.create({
  given: { flex: 1, alignSelf: 'stretch' },
  lowerHalf: { position: 'absolute', left: 0, right: 0, top: '52%', bottom: 0 },
  hidden: { opacity: 0, pointerEvents: 'none' },
})
