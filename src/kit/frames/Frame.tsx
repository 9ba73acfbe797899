import { createContext, type ReactNode, useContext, useMemo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { CloseButton } from '../buttons/CornerButton'
import { look } from '../colors'
import { useLayout } from '../layout'
import { Label } from '../texts/Label'
import { Ground, type GroundLook, plainGround } from './Ground'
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
  /** Where it stands, in place of the plain blue. It reaches the gold: white text on it needs an outline or a panel. */
  ground?: GroundLook
  /** The room inside; it keeps clear of the frame by itself. */
  contentStyle?: StyleProp<ViewStyle>
}

/** Ink, gold, and a part of the inner ink, below which no gap can be seen. In u. */
const EDGE = 3.9

/** How far below and beside its contents the gold begins, in points, and whether the ground is plain. */
const ReachContext = createContext({ below: 0, beside: 0, isPlain: true })

/** For what scrolls in a frame: it runs on to the gold, instead of being cut before it, and comes to rest clear of that. */
export function useReach() {
  const { below, beside, isPlain } = useContext(ReachContext)
  return {
    aside: { style: { marginHorizontal: -beside }, contentStyle: { paddingHorizontal: beside } },
    isPlain,
    beside,
    below,
  }
}

/** The gold frame of every modal. */
export function Frame({ children, title, subtitle, icon, onClose, ground = plainGround, style, contentStyle }: Props) {
  const { u } = useLayout()
  const inside: ViewStyle = StyleSheet.flatten([{ padding: 6 * u, paddingTop: (title ? 11 : 6) * u }, contentStyle])
  const below = Number(inside.paddingBottom ?? inside.padding) - EDGE * u
  const beside = Number(inside.paddingHorizontal ?? inside.padding) - EDGE * u
  const isPlain = ground === plainGround
  const reach = useMemo(() => ({ below, beside, isPlain }), [below, beside, isPlain])
  return (
    <View style={style}>
      <View style={[StyleSheet.absoluteFill, styles.still]}>
        <GoldEdge ground={ground} />
        <Stud style={{ left: 0.4 * u, top: 0.4 * u }} />
        {!onClose && <Stud style={{ right: 0.4 * u, top: 0.4 * u }} />}
      </View>
      {/* First for a screen reader, above all others for the eye. */}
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
      <View style={[styles.content, inside]}>
        <ReachContext value={reach}>{children}</ReachContext>
      </View>
      {/* Lists run on below these. What hangs at the upper corners lies over theirs. */}
      <View style={[StyleSheet.absoluteFill, styles.still]}>
        <Stud style={{ left: 0.4 * u, bottom: 0.4 * u }} />
        <Stud style={{ right: 0.4 * u, bottom: 0.4 * u }} />
      </View>
      {onClose && <CloseButton onPress={onClose} style={{ position: 'absolute', right: -2.4 * u, top: -2.4 * u, zIndex: 6 }} />}
    </View>
  )
}

function GoldEdge({ ground }: { ground: GroundLook }) {
  const { u } = useLayout()
  // Not borders: browsers draw those in whole points, and a light line would stay between the gold and what runs up to it.
  const ring = (color: string, width: number, corner: number): ViewStyle => ({
    flex: 1,
    backgroundColor: color,
    padding: width * u,
    borderRadius: corner * u,
  })
  const boxShadow = `inset 0 ${0.6 * u}px 0 #f2b23a, inset 0 ${1.3 * u}px 0 #fff0b8, inset ${-0.7 * u}px ${-1.1 * u}px 0 #cf8a3a`
  return (
    <View style={ring(look.ink, 1.1, 6)}>
      <View style={[ring('#f2b23a', 2.4, 4.9), { boxShadow }]}>
        <View style={ring(look.ink, 0.7, 3.8)}>
          <View style={[ring(look.frame, 0, 3.1), styles.cut]}>
            <Ground of={ground} />
          </View>
        </View>
      </View>
    </View>
  )
}

const round = (size: number): ViewStyle => ({ width: size, height: size, borderRadius: size })

/** Gold on the gold of the frame. `size` in u. */
export const studFace = (size: number, u: number): ViewStyle => ({
  ...round(size * u),
  position: 'absolute',
  backgroundColor: '#ffcf5a',
  borderWidth: 0.8 * u,
  borderColor: look.ink,
  boxShadow: `inset ${-0.5 * u}px ${-0.7 * u}px 0 #cf9a45`,
  alignItems: 'center',
  justifyContent: 'center',
})

/** A gold stud with a red stone. It keeps its size in a frame of any size. */
function Stud({ style }: { style: ViewStyle }) {
  const { u } = useLayout()
  return (
    <View style={[studFace(7, u), style]}>
      <View style={{ ...round(2.7 * u), backgroundColor: '#e5483f' }}>
        <View style={{ ...round(0.9 * u), margin: 0.45 * u, backgroundColor: look.white }} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  still: { pointerEvents: 'none' },
  cut: { overflow: 'hidden' },
  content: { flexGrow: 1, flexShrink: 1 },
  titles: { flexShrink: 1, minWidth: 0, alignItems: 'center' },
})
