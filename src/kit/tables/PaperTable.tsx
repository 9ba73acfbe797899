import { memo, type ReactElement, type ReactNode } from 'react'
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { look, Spinner, useLayout } from '..'
import { type Column, GROUND, PaperTitles, PaperRow as PlainRow, ROW, type RowProps } from './columns'
import { OwnRowList } from './OwnRowList'

export type { Column }

type Props<Row> = RowProps<Row> & {
  /** Absent while they are on their way. */
  rows?: readonly Row[] | null
  /** Begins at the player's own row. */
  startAtOwn?: boolean
  /** Stands beside the player's own row while this holds on to an edge. */
  aside?: ReactNode
  /** Stays between the titles and the rows. */
  notice?: ReactNode
  /** Scrolls with the rows, above their titles and below the last one. */
  above?: ReactElement | false
  below?: ReactElement | false
  /** Stands between the rows before the one with this number. */
  bandAt?: { index: number; band: ReactNode }
  empty?: ReactNode
  /** Lies on a panel that has the outline already. */
  isBare?: boolean
  style?: StyleProp<ViewStyle>
}

/** Titles over rows on paper. The player's own row never leaves the screen, unless something else scrolls with the rows. */
export function PaperTable<Row>({ rows, startAtOwn, aside, notice, above, below, bandAt, empty, isBare, style, ...row }: Props<Row>) {
  const { u } = useLayout()
  const { columns, height = ROW, isOwn } = row
  const list = !rows ? (
    <View style={styles.middle}>
      <Spinner size={10} />
    </View>
  ) : rows.length === 0 && empty ? (
    <View style={styles.middle}>{empty}</View>
  ) : above || below || row.footOf ? (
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
  ) : (
    <OwnRowList
      rows={rows}
      rowHeight={height * u}
      // Whoever is listed twice has the lower place.
      own={isOwn ? rows.findLastIndex(isOwn) : -1}
      startAtOwn={startAtOwn}
      aside={aside}
      renderRow={(item, index) => <PaperRow item={item} index={index} {...row} />}
    />
  )
  return (
    <Paper style={[styles.table, isBare && styles.bare, style]}>
      {!above && <PaperTitles columns={columns} />}
      {rows && notice}
      {list}
    </Paper>
  )
}

/** What tables are written on. */
export function Paper({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { u } = useLayout()
  return (
    <View style={[styles.paper, { borderRadius: 2.6 * u, borderWidth: 0.55 * u, boxShadow: `inset 0 ${0.5 * u}px 0 #5b86dd` }, style]}>
      {children}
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

const PaperRow = memo(PlainRow) as typeof PlainRow

const styles = StyleSheet.create({
  paper: { borderColor: look.ink, backgroundColor: GROUND, overflow: 'hidden' },
  bare: { borderWidth: 0, borderRadius: 0, boxShadow: 'none', backgroundColor: 'transparent' },
  table: { flex: 1, minHeight: 0, minWidth: 0, alignSelf: 'stretch' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
