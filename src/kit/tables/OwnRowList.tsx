import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react'
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native'
import { useOwner } from '../../platform/owner'
import { look, useLayout } from '..'
import { useFades } from '../frames/useFades'
import { CARD_GAP } from './cards'

/** `height` in points. */
export type Caption = { name: string; height: number; content: ReactNode /** Never scrolls away. */; stays?: boolean }

type Props<Row> = {
  /** What stands above the rows and scrolls with them. */
  captions?: readonly Caption[]
  rows: readonly Row[]
  rowHeight: number
  renderRow: (row: Row, index: number) => ReactNode
  /** Where the player stands; -1 for nowhere. */
  own: number
  /** Begins at the player's row. */
  startAtOwn?: boolean
}

const UNTIL_SCROLL = 200
/** Scrolling stops at whole points. */
const ABOUT = 1
const none: readonly Caption[] = []
const sum = (captions: readonly Caption[]) => captions.reduce((height, caption) => height + caption.height, 0)

/** A table in which the player's own row never leaves the screen: it holds on to the edge that it would scroll away from. */
export function OwnRowList<Row>({ captions = none, rows, rowHeight, renderRow, own, startAtOwn }: Props<Row>) {
  const { u } = useLayout()
  const owner = useOwner()
  const list = useRef<FlatList<Row | Caption>>(null)
  const [room, setRoom] = useState(0)
  const shown = useRef(room)
  shown.current = room
  const [edge, setEdge] = useState<'top' | 'bottom'>()
  const offset = useRef(0)

  const above = sum(captions)
  const held = sum(captions.filter(({ stays }) => stays))
  const gap = CARD_GAP * u
  // The others fade out where the player's row begins.
  const { fades, measure } = useFades(look.ground, {
    under: held + (edge === 'top' ? rowHeight : 0),
    over: edge === 'bottom' ? gap + rowHeight : 0,
  })
  const items = useMemo(() => [...captions, ...rows], [captions, rows])

  const holdOn = () => {
    const from = above + own * rowHeight - offset.current
    const isShown = own >= 0 && room > 0
    setEdge(!isShown ? undefined : from < held - ABOUT ? 'top' : from + rowHeight > room + ABOUT ? 'bottom' : undefined)
    // Once it has reached the top, only the rows after it disappear there.
    measure({ hidden: isShown && from <= held + ABOUT ? held - from : offset.current })
  }
  const scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y
    measure({ offset: offset.current })
    holdOn()
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: it looks again whenever the rows or their room change.
  useEffect(holdOn, [rows, room, own, rowHeight, above])
  useEffect(() => measure({ room, length: above + rows.length * rowHeight }), [measure, room, above, rows, rowHeight])
  useEffect(() => {
    if (!startAtOwn || rows.length === 0) return
    return owner.after(UNTIL_SCROLL, () => {
      // Near the end of the list a whole row still stands at the top.
      const most = Math.floor((above + rows.length * rowHeight - shown.current) / rowHeight)
      list.current?.scrollToOffset({ offset: Math.floor(Math.max(0, Math.min(own, most)) * rowHeight), animated: true })
    })
  }, [startAtOwn, rows, own, rowHeight, above, owner])

  const row = rows[own]
  return (
    <View style={styles.fill} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}>
      <FlatList
        ref={list}
        data={items}
        keyExtractor={(_, index) => captions[index]?.name ?? String(index - captions.length)}
        getItemLayout={(_, index) => ({
          length: captions[index]?.height ?? rowHeight,
          offset: sum(captions.slice(0, index)) + rowHeight * Math.max(0, index - captions.length),
          index,
        })}
        stickyHeaderIndices={captions.flatMap(({ stays }, index) => (stays ? [index] : []))}
        initialNumToRender={14}
        windowSize={5}
        bounces={false}
        onScroll={scrolled}
        scrollEventThrottle={16}
        renderItem={({ item, index }) => {
          const { height, content } = captions[index] ?? { content: renderRow(item as Row, index - captions.length) }
          return <View style={{ height }}>{content}</View>
        }}
      />
      {fades}
      {edge && row !== undefined && (
        <View style={[styles.held, edge === 'top' ? { top: held } : { bottom: 0, paddingTop: gap }]}>{renderRow(row, own)}</View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  held: { position: 'absolute', left: 0, right: 0, backgroundColor: look.ground },
})
