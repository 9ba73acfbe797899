import { Fragment, memo, type ReactNode, type RefObject, useCallback, useEffect, useRef, useState } from 'react'
import { type LayoutChangeEvent, type NativeScrollEvent, type NativeSyntheticEvent, Platform, ScrollView, View } from 'react-native'
import { useOwner } from '../../platform/owner'
import { useFades } from '../frames/useFades'
import { useDrawn } from '../motion/useDrawn'

type Props<Row> = {
  rows: readonly Row[]
  /** The captions in front stand one under the other and say how high they are. */
  captionHeights: readonly number[]
  /** Every other row is as high as this and places itself at `top`. */
  rowHeight: number
  /** Until the list `isDrawn`, a row can leave out what may come right after. */
  renderRow: (row: Row, index: number, top: number, isDrawn: boolean) => ReactNode
  /** The list begins at its top whenever this changes. */
  begin: unknown
  /** How high the list probably is, until it has been measured. */
  height: number
  /** Fades out at its edges, inside a frame or into this colour. */
  fades?: boolean | string
  /** Rows that are ready above and below the screen: fewer where they are high. */
  spare?: number
}

/**
 * A list of thousands of rows that stays quick on a slow device. As the heights are known, nothing has to be measured, and
 * scrolling draws no more than the rows that come near. The toolkit's own list goes through its whole window each time.
 */
export function RowList<Row>({ begin, height, fades: isFading, ...list }: Props<Row>) {
  const scroller = useRef<ScrollView>(null)
  const moved = useRef<(y: number) => void>(undefined)
  const [room, setRoom] = useState(height)
  const passes = usePassing(scroller)
  const { follow, fades } = useFades(typeof isFading === 'string' ? isFading : undefined)
  const scroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    passes()
    moved.current?.(event.nativeEvent.contentOffset.y)
    if (isFading) follow.onScroll(event)
  }
  const measure = (event: LayoutChangeEvent) => {
    setRoom(event.nativeEvent.layout.height)
    if (isFading) follow.onLayout(event)
  }
  const last = useRef(begin)
  useEffect(() => {
    if (last.current !== begin) scroller.current?.scrollTo({ y: 0, animated: false })
    last.current = begin
  }, [begin])
  const scrolled = (
    <ScrollView
      ref={scroller}
      {...(isFading && follow)}
      onScroll={scroll}
      scrollEventThrottle={16}
      onLayout={measure}
      keyboardShouldPersistTaps="handled"
    >
      <Rows {...list} moved={moved} room={room} />
    </ScrollView>
  )
  if (!isFading) return scrolled
  return (
    <View style={{ flex: 1, minHeight: 0 }}>
      {scrolled}
      {fades}
    </View>
  )
}

const RESTS_AFTER = 120

/** A browser tells every row that passes under the resting mouse, which takes longer than drawing them: not while they move. */
export function usePassing(scroller: RefObject<ScrollView | null>): () => void {
  const owner = useOwner()
  const rest = useRef<() => void>(undefined)
  return useCallback(() => {
    const rows: HTMLElement | undefined = Platform.OS === 'web' ? scroller.current?.getInnerViewNode() : undefined
    if (!rows) return
    rows.style.pointerEvents = 'none'
    rest.current?.()
    rest.current = owner.after(RESTS_AFTER, () => {
      rows.style.pointerEvents = ''
    })
  }, [owner, scroller])
}

type RowsProps<Row> = Omit<Props<Row>, 'begin' | 'height' | 'fades'> & {
  /** The height of the list on the screen. */
  room: number
  moved: RefObject<((y: number) => void) | undefined>
}

/** The fades over them come and go without drawing them anew. */
const Rows = memo(DrawnRows) as typeof DrawnRows

function DrawnRows<Row>({ rows, captionHeights, rowHeight, renderRow, room, moved, spare: most = 8 }: RowsProps<Row>) {
  const captions = captionHeights.length
  const above = captionHeights.reduce((sum, height) => sum + height, 0)
  const rowAt = (y: number) => Math.floor((y - above) / rowHeight) + captions
  const [first, setFirst] = useState(() => rowAt(0))
  moved.current = y => setFirst(rowAt(y))

  // What lies beyond the screen can wait until the list is there.
  const isDrawn = useDrawn()
  const spare = isDrawn ? most : 0
  const from = Math.max(captions, first - spare)
  const shown = Math.ceil(room / rowHeight) + 1
  const to = spare ? first + shown + spare : rowAt(room) + 1
  const near = rows.slice(from, Math.max(from, to))
  // A row that has left on one side is used again on the other: turning it to another item is quicker than drawing a new one.
  const slots = shown + 2 * most
  return (
    <View style={{ height: above + (rows.length - captions) * rowHeight }}>
      {rows.slice(0, captions).map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a row is where it stands.
        <Fragment key={index}>{renderRow(row, index, 0, isDrawn)}</Fragment>
      ))}
      {near.map((row, place) => {
        const index = from + place
        return <Fragment key={`row ${index % slots}`}>{renderRow(row, index, above + (index - captions) * rowHeight, isDrawn)}</Fragment>
      })}
    </View>
  )
}
