import { type ReactNode, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { useKeyboardHeight } from '../../platform/keyboard'
import { CloseButton, look, Tabs, useLayout } from '..'
import { gradient } from '../tones'
import { Ground } from './Ground'

type Props = {
  children: ReactNode
  tabs: readonly { text: string; badge?: ReactNode }[]
  selected: number
  onSelect: (index: number) => void
  onClose: () => void
}

/** The room in which players talk and write, with its doors above. Over the keyboard the doors make way for what is being written. */
export function SocialWindow({ children, tabs, selected, onSelect, onClose }: Props) {
  const { u, width, height } = useLayout()
  const keyboard = useKeyboardHeight()
  const [room, setRoom] = useState(height)
  // Some phones make the window smaller themselves.
  const free = Math.min(room, height - keyboard)
  const isTyping = free < height * 0.8
  const side = width * 0.031
  const top = height * (isTyping ? 0.015 : 0.12)
  const panel: ViewStyle = {
    position: 'absolute',
    left: side,
    right: side,
    top,
    height: free - top - height * 0.025,
    borderRadius: 2.6 * u,
    borderTopLeftRadius: 0,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    overflow: 'hidden',
    backgroundColor: '#e2b888',
  }
  return (
    <View style={styles.screen} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}>
      <View style={panel}>
        <Ground of="cabin" />
        {children}
        {/* What scrolls goes below the edge, and isn't chopped there. */}
        <View style={[styles.shadow, { height: 3.4 * u }]} />
      </View>
      {!isTyping && (
        <Tabs
          tabs={tabs}
          selected={selected}
          onSelect={onSelect}
          tabWidth={Math.min(width * 0.113, 30 * u)}
          height={8.2}
          style={{ position: 'absolute', left: side, bottom: room - top - 0.5 * u }}
        />
      )}
      <CloseButton onPress={onClose} style={{ position: 'absolute', right: side - 2.4 * u, top: Math.max(top - 7.6 * u, 0.4 * u) }} />
    </View>
  )
}

/** Along the window's lower edge. */
export function WindowFoot({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  const foot: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.8 * u,
    height: 13 * u,
    paddingHorizontal: 2 * u,
    borderTopWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: look.navy,
  }
  return <View style={foot}>{children}</View>
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  shadow: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    pointerEvents: 'none',
    ...gradient('linear-gradient(to bottom, rgba(42,26,58,.5), rgba(42,26,58,0))'),
  },
})
