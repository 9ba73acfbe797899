import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Vector } from '../../platform/vector'
import { Label, look, useLayout } from '..'

type Props = {
  children: ReactNode
  /** Stands in capitals on the upper edge, unless the name is known from elsewhere. */
  speaker?: string
  /** The colour of the name's plate. */
  color?: string
  /** The side on which the speaker stands. */
  side: 'left' | 'right'
  style?: StyleProp<ViewStyle>
}

/** What somebody says, on paper, with a tail that points to the speaker. */
export function SpeechBubble({ children, speaker, color = '#1f8a80', side, style }: Props) {
  const { u } = useLayout()
  const paper: ViewStyle = {
    flexGrow: 1,
    borderWidth: 0.7 * u,
    borderColor: look.ink,
    borderRadius: 4 * u,
    backgroundColor: look.paper,
    boxShadow: `inset 0 ${-u}px 0 #d5d0e2`,
    paddingHorizontal: 3 * u,
    paddingTop: (speaker ? 4 : 2.6) * u,
    paddingBottom: 2.6 * u,
  }
  const plate: ViewStyle = {
    position: 'absolute',
    zIndex: 1,
    left: 3 * u,
    top: -3 * u,
    paddingHorizontal: 2.2 * u,
    paddingVertical: 0.6 * u,
    borderRadius: 2 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: color,
  }
  return (
    <View style={style}>
      {/* First for a screen reader, above the paper for the eye. */}
      {!!speaker && (
        <View style={plate}>
          <Label size="text" outline>
            {speaker.toUpperCase()}
          </Label>
        </View>
      )}
      <View style={paper}>{children}</View>
      <View style={[{ position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', [side]: -4.6 * u, pointerEvents: 'none' }]}>
        <Vector
          box={[0, 0, 6, 6]}
          shapes={tail}
          width={6 * u}
          height={6 * u}
          style={{ transform: side === 'right' ? [{ scaleX: -1 }] : [] }}
        />
      </View>
    </View>
  )
}

/** It covers the bubble's edge where the two meet, in the middle of its height: also a bubble of one line is higher. */
const tail = [
  { d: 'M6 0.5L0.8 4.3L6 5.5Z', fill: look.paper },
  { d: 'M5 0.9L0.8 4.3L5 5.2', stroke: look.ink, strokeWidth: 0.7 },
]
