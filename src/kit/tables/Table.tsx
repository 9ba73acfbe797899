import { memo, type ReactNode, useCallback } from 'react'
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, Picture, Spinner, useLayout } from '..'
import { RowButton } from '../buttons/RowButton'
import { Cells, type Column, Titles } from './tableCells'

export type { Column }

type Props<Row> = {
  columns: readonly Column<Row>[]
  /** Absent while they are on their way. */
  rows?: readonly Row[] | null
  isOwn?: (row: Row) => boolean
  onPress?: (row: Row, index: number) => void
  /** Of a row, in u. */
  height?: number
  /** Of the titles, in u. */
  headHeight?: number
  /** The colour of a row that says something. */
  colorOf?: (row: Row) => string | undefined
  /** A row that is a title itself. */
  bandOf?: (row: Row) => string | false | undefined
  /** Part of something that scrolls: every row is drawn. */
  isPart?: boolean
  /** Stands in place of rows when there are none. */
  empty?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** Titles over rows that float on the blue of a page. The player's own row is navy and gold. */
export function Table<Row>({ columns, rows, headHeight = 5.4, height = 8.4, isPart, empty, style, ...row }: Props<Row>) {
  const { u } = useLayout()
  const length = (height + 1) * u
  const draw = (item: Row, index: number) => <TableRow key={index} item={item} index={index} columns={columns} height={height} {...row} />
  const list = !rows ? (
    <View style={[styles.middle, { padding: 4 * u }]}>
      <Spinner size={12} />
    </View>
  ) : rows.length === 0 && empty ? (
    <View style={styles.middle}>{empty}</View>
  ) : isPart ? (
    rows.map(draw)
  ) : (
    <FlatList
      data={rows}
      bounces={false}
      keyExtractor={(_, index) => String(index)}
      getItemLayout={(_, index) => ({ length, offset: length * index, index })}
      initialNumToRender={10}
      windowSize={5}
      renderItem={({ item, index }) => draw(item, index)}
    />
  )
  return (
    <View style={[!isPart && styles.table, style]}>
      <View style={[styles.row, { minHeight: headHeight * u, paddingHorizontal: 1.4 * u, marginBottom: 0.6 * u }]}>
        <Titles columns={columns} />
      </View>
      {list}
    </View>
  )
}

type RowProps<Row> = Pick<Props<Row>, 'columns' | 'isOwn' | 'onPress' | 'colorOf' | 'bandOf'> & { item: Row; index: number; height: number }

function PlainRow<Row>({ item, index, columns, height, isOwn, onPress, colorOf, bandOf }: RowProps<Row>) {
  const { u } = useLayout()
  const own = isOwn?.(item) ?? false
  const press = useCallback(() => onPress?.(item, index), [onPress, item, index])
  const band = bandOf?.(item)
  const box: ViewStyle = {
    height: height * u,
    marginBottom: u,
    paddingHorizontal: 1.4 * u,
    borderRadius: 2 * u,
    backgroundColor: own ? look.pill : (colorOf?.(item) ?? look.deepBlue),
    ...(own ? { borderWidth: 0.45 * u, borderColor: look.yellow } : { boxShadow: `inset 0 ${0.4 * u}px 0 rgba(255,255,255,.14)` }),
  }
  if (band) {
    return (
      <View style={[styles.row, styles.middle, box, { backgroundColor: 'rgba(0,0,0,.5)' }]}>
        <Label weight={900} verbatim>
          {band}
        </Label>
      </View>
    )
  }
  const cells = <Cells columns={columns} item={item} index={index} isOwn={own} color={look.white} />
  if (!onPress) return <View style={[styles.row, box]}>{cells}</View>
  return (
    <RowButton onPress={press} style={[styles.row, box]}>
      {cells}
    </RowButton>
  )
}
const TableRow = memo(PlainRow) as typeof PlainRow

const medals = ['icons/medal-gold', 'icons/medal-silver', 'icons/medal-bronze'] as const

/** The first three places wear medals. */
export function Place({ index, isOwn }: { index: number; isOwn?: boolean }) {
  const { u } = useLayout()
  const medal = medals[index]
  return (
    <View style={{ width: 6.4 * u, alignItems: 'center' }}>
      {medal ? (
        <Picture name={medal} size={6.4 * u} label={`${index + 1}`} />
      ) : (
        <Label size={3.6} weight={900} color={isOwn ? look.gold : look.white} lines={1}>
          {index + 1}
        </Label>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  table: { flex: 1, minHeight: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
})
