import { memo, type ReactElement, type ReactNode, useCallback } from 'react'
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { look, useLayout } from '..'
import { RowButton } from '../buttons/RowButton'
import { Cells, type Column, Titles as TitleCells } from './tableCells'

type RowProps<Row> = {
  columns: readonly Column<Row>[]
  /** Of a row, in u. */
  height?: number
  isOwn?: (row: Row) => boolean
  /** The colour of a row that says something. */
  colorOf?: (row: Row) => string | undefined
  onPress?: (row: Row) => void
}

type Props<Row> = RowProps<Row> & {
  rows: readonly Row[]
  /** Scrolls with the rows, above their titles and below the last one. */
  above?: ReactElement | false
  below?: ReactElement | false
  /** Stands between the rows before the one with this number. */
  bandAt?: { index: number; band: ReactNode }
  empty?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** Titles over rows on paper, as results are written down. The player's own row is navy and gold. */
export function PaperTable<Row>({ rows, above, below, bandAt, empty, style, ...row }: Props<Row>) {
  const { u } = useLayout()
  const paper: ViewStyle = {
    borderRadius: 2 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: look.paper,
    overflow: 'hidden',
  }
  return (
    <View style={[styles.table, paper, style]}>
      {!above && <Titles columns={row.columns} />}
      {rows.length === 0 && empty ? (
        <View style={styles.middle}>{empty}</View>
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
                <Titles columns={row.columns} />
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
      )}
    </View>
  )
}

/** A part of a longer list: every row is drawn. */
export function PaperRows<Row>({ rows, hasNoTitles, ...row }: RowProps<Row> & { rows: readonly Row[]; hasNoTitles?: boolean }) {
  return (
    <>
      {!hasNoTitles && <Titles columns={row.columns} />}
      {rows.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: rows stand by their places.
        <PaperRow key={index} item={item} index={index} {...row} />
      ))}
    </>
  )
}

export function Titles<Row>({ columns }: { columns: readonly Column<Row>[] }) {
  const { u } = useLayout()
  return (
    <View style={[styles.row, { minHeight: 6 * u, paddingHorizontal: 1.4 * u, backgroundColor: look.deepBlue }]}>
      <TitleCells columns={columns} />
    </View>
  )
}

function PlainRow<Row>({ item, index, columns, height = 8, isOwn, colorOf, onPress }: RowProps<Row> & { item: Row; index: number }) {
  const { u } = useLayout()
  const own = isOwn?.(item) ?? false
  const press = useCallback(() => onPress?.(item), [onPress, item])
  const box: ViewStyle = {
    height: height * u,
    paddingHorizontal: 1.4 * u,
    backgroundColor: own ? look.pill : (colorOf?.(item) ?? (index % 2 === 1 ? '#ece8f8' : look.paper)),
    ...(own && { borderWidth: 0.4 * u, borderColor: look.yellow }),
  }
  const cells = <Cells columns={columns} item={item} index={index} isOwn={own} color={look.ink} />
  if (!onPress) return <View style={[styles.row, box]}>{cells}</View>
  return (
    <RowButton onPress={press} style={[styles.row, box]}>
      {cells}
    </RowButton>
  )
}
const PaperRow = memo(PlainRow) as typeof PlainRow

const styles = StyleSheet.create({
  table: { flex: 1, minHeight: 0, minWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
