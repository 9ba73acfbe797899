import { memo, type ReactElement, type ReactNode } from 'react'
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { look, Spinner, useLayout } from '..'
import { type Column, type RowProps, TableRow, Titles } from './columns'
import { OwnRowList } from './OwnRowList'

export type { Column }

type Props<Row> = RowProps<Row> & {
  /** Absent while they are on their way. */
  rows?: readonly Row[]
  /** The player's own row never leaves the screen. Nothing else scrolls with the rows then. */
  holdsOwn?: boolean
  /** Begins at the row that it holds. */
  startAtOwn?: boolean
  /** Stays between the titles and the rows. */
  notice?: ReactNode
  /** Scrolls with the rows, above their titles and below the last one. */
  above?: ReactElement | false
  below?: ReactElement | false
  /** Stands between the rows before the one with this number. */
  bandAt?: { index: number; band: ReactNode }
  empty?: ReactNode
  style?: StyleProp<ViewStyle>
}

const ROW = 8

/** Titles over rows on paper, as results are written down. */
export function PaperTable<Row>({ rows, holdsOwn, startAtOwn, notice, above, below, bandAt, empty, style, ...row }: Props<Row>) {
  const { u } = useLayout()
  const { columns, height = ROW, isOwn } = row
  const paper: ViewStyle = {
    borderRadius: 2 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: look.paper,
    overflow: 'hidden',
  }
  const list = !rows ? (
    <View style={styles.middle}>
      <Spinner size={10} color={look.ink} />
    </View>
  ) : rows.length === 0 && empty ? (
    <View style={styles.middle}>{empty}</View>
  ) : holdsOwn ? (
    <OwnRowList
      rows={rows}
      rowHeight={height * u}
      // Whoever is listed twice has the lower place.
      own={isOwn ? rows.findLastIndex(isOwn) : -1}
      startAtOwn={startAtOwn}
      renderRow={(item, index) => <PaperRow item={item} index={index} {...row} />}
    />
  ) : (
    <FlatList
      data={rows}
      bounces={false}
      keyExtractor={(_, index) => String(index)}
      initialNumToRender={12}
      windowSize={5}
      ListHeaderComponent={
        above ? (
          <>
            {above}
            <PaperTitles columns={columns} />
          </>
        ) : null
      }
      ListFooterComponent={below || null}
      renderItem={({ item, index }) => (
        <>
          {bandAt?.index === index && bandAt.band}
          <PaperRow item={item} index={index} {...row} />
        </>
      )}
    />
  )
  return (
    <View style={[styles.table, paper, style]}>
      {!above && <PaperTitles columns={columns} />}
      {rows && notice}
      {list}
    </View>
  )
}

/** A part of a longer list: every row is drawn. */
export function PaperRows<Row>({ rows, hasNoTitles, ...row }: RowProps<Row> & { rows: readonly Row[]; hasNoTitles?: boolean }) {
  return (
    <>
      {!hasNoTitles && <PaperTitles columns={row.columns} />}
      {rows.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: rows stand by their places.
        <PaperRow key={index} item={item} index={index} {...row} />
      ))}
    </>
  )
}

function PaperTitles<Row>({ columns }: { columns: readonly Column<Row>[] }) {
  const { u } = useLayout()
  return <Titles columns={columns} style={{ minHeight: 6 * u, backgroundColor: look.deepBlue }} />
}

/** Every other row is shaded. */
function PlainRow<Row>({ height = ROW, ...row }: RowProps<Row> & { item: Row; index: number }) {
  const { u } = useLayout()
  const backgroundColor = row.index % 2 ? '#ece8f8' : look.paper
  return <TableRow {...row} color={look.ink} style={{ height: height * u, backgroundColor }} />
}
const PaperRow = memo(PlainRow) as typeof PlainRow

const styles = StyleSheet.create({
  table: { flex: 1, minHeight: 0, minWidth: 0, alignSelf: 'stretch' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
