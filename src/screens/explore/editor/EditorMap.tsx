import { memo, type ReactNode, useRef } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Label, useLayout } from '../../../kit'
import { useAtOpening } from '../../../platform/opening'
import { GRID_SIZE_HORIZONTAL } from '../../../rules/island/layers'
import type { CellEntry, CellPosition, MapCells } from '../../../rules/island/mapRecords'
import type { Cell } from '../grid'
import { TouchLayer } from '../TouchLayer'
import { keyOf } from '../triggers'

export type EditorProps = {
  selected: readonly CellPosition[]
  showData: boolean
  isSelecting: boolean
  press: (cell: CellPosition) => void
  hold: (cell: CellPosition) => void
  release: (cell: CellPosition) => void
}

type Props = EditorProps & {
  data: MapCells
  size: number
  rows: number
  /** Where the camera was. */
  from: number
  style: ViewStyle
  children: ReactNode
}

/** The map, scrolled by hand. Over it lie the chosen cells and marks on those that hold something. */
export function EditorMap({ data, size, rows, from, style, children, ...editor }: Props) {
  const { selected, showData, isSelecting, press, hold, release } = editor
  const scroller = useRef<ScrollView>(null)
  useAtOpening(() => scroller.current?.scrollTo({ y: from, animated: false }))
  const cellAt = (then: (cell: CellPosition) => void) => (point: Cell) =>
    then({ x: Math.floor(point.y / size), y: Math.floor(point.x / size) })
  return (
    <ScrollView ref={scroller} bounces={false} scrollEnabled={!isSelecting} style={style}>
      <View style={{ width: GRID_SIZE_HORIZONTAL * size, height: rows * size }}>
        {children}
        {selected.map(({ x, y }) => (
          <View key={keyOf({ x, y })} style={[styles.chosen, { left: y * size, top: x * size, width: size, height: size }]} />
        ))}
        {showData && <Marks data={data} size={size} />}
        <TouchLayer onTap={cellAt(press)} onHold={cellAt(hold)} onRelease={cellAt(release)} />
      </View>
    </ScrollView>
  )
}

const isCell = ([key]: [string, unknown]) => /^\d+,\d+$/.test(key)

const Marks = memo(({ data, size }: { data: MapCells; size: number }) =>
  (Object.entries(data).filter(isCell) as [string, CellEntry][]).map(([key, { beast }]) => {
    const [row = 0, column = 0] = key.split(',').map(Number)
    return <Mark key={key} left={column * size} top={row * size} size={size} kinds={beast ? beast.split(',') : []} />
  }),
)

function Mark({ left, top, size, kinds }: { left: number; top: number; size: number; kinds: readonly string[] }) {
  const { width, u } = useLayout()
  const face = width * (kinds.length > 1 ? 0.012 : 0.022)
  const box: ViewStyle = { left, top, width: size, height: size, borderRadius: u }
  return (
    <View style={[styles.mark, box]}>
      {kinds.map((kind, place) => (
        <View key={kind} style={kinds.length > 1 && { position: 'absolute', left: (place * 2 * face) / kinds.length }}>
          <Beast beast={kind} type="faceProfile" size={face} />
        </View>
      ))}
      {kinds.length === 0 && (
        <Label size={4} weight={900} verbatim>
          {'X'}
        </Label>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  chosen: { position: 'absolute', borderWidth: 2, borderColor: '#23e348', backgroundColor: 'rgba(255,255,255,.3)' },
  mark: { position: 'absolute', alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(34,29,63,.55)' },
})
