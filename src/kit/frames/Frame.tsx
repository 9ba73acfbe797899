import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { CloseButton } from '../buttons/CornerButton'
import { look } from '../colors'
import { useLayout } from '../layout'
import { Label } from '../texts/Label'
import { Ground, type GroundLook } from './Ground'
import { Ribbon } from './Ribbon'

type Props = {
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
  /** Where it stands, in place of the plain blue. */
  ground?: GroundLook
  /** The room inside; it keeps clear of the frame by itself. */
  contentStyle?: StyleProp<ViewStyle>
}

/** The gold frame of every modal. */
export function Frame({ children, title, subtitle, icon, onClose, ground, style, contentStyle }: Props) {
  const { u } = useLayout()
  return (
    <View style={style}>
      <View style={[StyleSheet.absoluteFill, styles.still]}>
        <GoldEdge ground={ground} />
      </View>
      <View style={[styles.content, { padding: 6 * u, paddingTop: (title ? 11 : 6) * u }, contentStyle]}>{children}</View>
      <View style={[StyleSheet.absoluteFill, styles.still]}>
        <Stud style={{ left: 0.4 * u, top: 0.4 * u }} />
        {!onClose && <Stud style={{ right: 0.4 * u, top: 0.4 * u }} />}
        <Stud style={{ left: 0.4 * u, bottom: 0.4 * u }} />
        <Stud style={{ right: 0.4 * u, bottom: 0.4 * u }} />
      </View>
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

function GoldEdge({ ground }: Pick<Props, 'ground'>) {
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
    ...(!ground && { padding: 1.5 * u, paddingTop: 2.2 * u, boxShadow: `inset 0 ${2.2 * u}px 0 #1f4292` }),
  }
  return (
    <View style={gold}>
      <View style={rim}>
        <View style={{ flex: 1, borderRadius: (ground ? 3.1 : 2.3) * u, backgroundColor: look.frame, overflow: 'hidden' }}>
          {ground && <Ground {...ground} />}
          {ground && (
            <View style={{ position: 'absolute', left: 0, right: 0, top: 0, height: 1.6 * u, backgroundColor: 'rgba(42,26,58,.3)' }} />
          )}
        </View>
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
