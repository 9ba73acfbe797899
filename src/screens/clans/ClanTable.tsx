import { memo, type ReactNode } from 'react'
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, Spinner, useLayout } from '../../kit'
import { type Column, type RowProps, TableRow, Titles } from '../../kit/tables/columns'

export type { Column }

type BandProps<Row> = {
  /** A row that is a title itself. */
  bandOf?: (row: Row) => string | false | undefined
}

type Props<Row> = RowProps<Row> &
  BandProps<Row> & {
    /** Absent while they are on their way. */
    rows?: readonly Row[] | null
    /** Of the titles, in u. */
    headHeight?: number
    /** Part of something that scrolls: every row is drawn. */
    isPart?: boolean
    /** Stands in place of rows when there are none. */
    empty?: ReactNode
    style?: StyleProp<ViewStyle>
  }

/** Titles over rows that float on the blue of a page. */
export function ClanTable<Row>({ columns, rows, headHeight = 5.4, height = 8.4, isPart, empty, style, ...row }: Props<Row>) {
  const { u } = useLayout()
  const length = (height + 1) * u
  const draw = (item: Row, index: number) => (
    <FloatingRow key={index} item={item} index={index} columns={columns} height={height} {...row} />
  )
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
      <Titles columns={columns} style={{ minHeight: headHeight * u, marginBottom: 0.6 * u }} />
      {list}
    </View>
  )
}

function PlainRow<Row>({ height = 0, bandOf, ...row }: RowProps<Row> & BandProps<Row> & { item: Row; index: number }) {
  const { u } = useLayout()
  const band = bandOf?.(row.item)
  const box: ViewStyle = {
    height: height * u,
    marginBottom: u,
    borderRadius: 2 * u,
    backgroundColor: look.deepBlue,
    boxShadow: `inset 0 ${0.4 * u}px 0 rgba(255,255,255,.14)`,
  }
  if (!band) return <TableRow {...row} color={look.white} style={box} />
  return (
    <View style={[styles.middle, box, { backgroundColor: 'rgba(0,0,0,.5)' }]}>
      <Label weight={900} verbatim>
        {band}
      </Label>
    </View>
  )
}
const FloatingRow = memo(PlainRow) as typeof PlainRow

const styles = StyleSheet.create({
  table: { flex: 1, minHeight: 0 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
})
