import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { CloseButton } from '../buttons/CornerButton'
import { look } from '../colors'
import { useLayout } from '../layout'
import { Label } from '../texts/Label'
import { Ribbon } from './Ribbon'

const kinds = {
  /** Bars along an edge. */
  navy: { back: look.navy, corner: 2.6 },
  /** Counters and switches, with round ends. */
  pill: { back: look.pill, corner: 9 },
  /** Groups over a picture. */
  night: { back: look.night, corner: 2.6 },
  /** Rows and boxes inside the gold frame. */
  deepBlue: { back: look.deepBlue, corner: 2.6 },
  /** Whatever is to be read and learnt. */
  paper: { back: look.paper, corner: 2.6 },
}

type Props = { children?: ReactNode; kind?: keyof typeof kinds; style?: StyleProp<ViewStyle> }

export function Panel({ children, kind = 'deepBlue', style }: Props) {
  const { u } = useLayout()
  const { back, corner } = kinds[kind]
  const box: ViewStyle = { backgroundColor: back, borderRadius: corner * u }
  if (kind === 'deepBlue') box.boxShadow = `inset 0 ${0.5 * u}px 0 #1b3b80`
  if (kind === 'pill') {
    Object.assign(box, { borderWidth: 0.45 * u, borderColor: look.ink, flexDirection: 'row', alignItems: 'center' })
    box.boxShadow = `inset 0 ${0.35 * u}px 0 rgba(255,255,255,.16)`
  }
  if (kind === 'paper') {
    Object.assign(box, { borderWidth: 0.55 * u, borderColor: look.ink, boxShadow: `inset 0 ${-0.9 * u}px 0 #d5d0e2` })
  }
  return <View style={[box, style]}>{children}</View>
}

type FrameProps = {
  children?: ReactNode
  /** Stands on a red ribbon over the upper edge. */
  title?: string
  /** Under the title. */
  subtitle?: string
  /** Before the title. */
  icon?: ReactNode
  /** Shows the red cross. */
  onClose?: () => void
  /** Sizes and places the frame. */
  style?: StyleProp<ViewStyle>
  /** The room inside; it keeps clear of the frame by itself. */
  contentStyle?: StyleProp<ViewStyle>
}

/** The gold frame of every modal. */
export function Frame({ children, title, subtitle, icon, onClose, style, contentStyle }: FrameProps) {
  const { u } = useLayout()
  return (
    <View style={style}>
      <View style={[StyleSheet.absoluteFill, styles.still]}>
        <GoldEdge />
        <Stud style={{ left: 0.4 * u, top: 0.4 * u }} />
        {!onClose && <Stud style={{ right: 0.4 * u, top: 0.4 * u }} />}
        <Stud style={{ left: 0.4 * u, bottom: 0.4 * u }} />
        <Stud style={{ right: 0.4 * u, bottom: 0.4 * u }} />
      </View>
      <View style={[styles.content, { padding: 6 * u, paddingTop: (title ? 11 : 6) * u }, contentStyle]}>{children}</View>
      {title !== undefined && (
        <Ribbon style={{ top: -4.5 * u }} height={subtitle ? 13 : 11}>
          {icon}
          <View style={styles.titles}>
            <Label size={subtitle ? 5 : 'title'} outline lines={1} align="center">
              {title}
            </Label>
            {!!subtitle && (
              <Label size="label" outline lines={1} align="center">
                {subtitle}
              </Label>
            )}
          </View>
        </Ribbon>
      )}
      {onClose && <CloseButton onPress={onClose} style={{ position: 'absolute', right: -2.4 * u, top: -2.4 * u, zIndex: 6 }} />}
    </View>
  )
}

function GoldEdge() {
  const { u } = useLayout()
  const gold: ViewStyle = {
    flex: 1,
    backgroundColor: '#f2b23a',
    borderRadius: 6 * u,
    borderWidth: 1.1 * u,
    borderColor: look.ink,
    padding: 2.4 * u,
    boxShadow: `inset 0 ${0.6 * u}px 0 #f2b23a, inset 0 ${1.3 * u}px 0 #fff0b8, inset ${-0.7 * u}px ${-1.1 * u}px 0 #cf8a3a`,
  }
  const rim: ViewStyle = {
    flex: 1,
    backgroundColor: '#2b59ba',
    borderRadius: 3.8 * u,
    borderWidth: 0.7 * u,
    borderColor: look.ink,
    padding: 1.5 * u,
    paddingTop: 2.2 * u,
    boxShadow: `inset 0 ${2.2 * u}px 0 #1f4292`,
  }
  return (
    <View style={gold}>
      <View style={rim}>
        <View style={{ flex: 1, borderRadius: 2.3 * u, backgroundColor: look.frame }} />
      </View>
    </View>
  )
}

/** A gold stud with a red stone. It keeps its size in a frame of any size. */
function Stud({ style }: { style: ViewStyle }) {
  const { u } = useLayout()
  const round = (size: number): ViewStyle => ({ width: size * u, height: size * u, borderRadius: size * u })
  const stud: ViewStyle = {
    ...round(7),
    position: 'absolute',
    backgroundColor: '#ffcf5a',
    borderWidth: 0.8 * u,
    borderColor: look.ink,
    boxShadow: `inset ${-0.5 * u}px ${-0.7 * u}px 0 #cf9a45`,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={[stud, style]}>
      <View style={{ ...round(2.7), backgroundColor: '#e5483f' }}>
        <View style={{ ...round(0.9), margin: 0.45 * u, backgroundColor: look.white }} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  still: { pointerEvents: 'none' },
  content: { flexGrow: 1, flexShrink: 1 },
  titles: { flexShrink: 1, minWidth: 0, alignItems: 'center' },
})
