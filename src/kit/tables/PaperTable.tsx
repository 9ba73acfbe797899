import { memo, type ReactElement, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { look, useLayout } from '..'
import { FadingList } from '../frames/FadingList'
import { Waiting } from '../frames/NoAnswer'
import { type Column, PaperTitles, PaperRow as PlainRow, ROW, type RowProps } from './columns'
import { OwnRowList } from './OwnRowList'

export type { Column }

type Props<Row> = RowProps<Row> & {
  /** Absent while they are on their way. */
  rows?: readonly Row[] | null
  /** From `useAsking`: there once the rows didn't come. */
  tryAgain?: () => void
  /** Begins at the player's own row. */
  startAtOwn?: boolean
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
  /** Stands under tabs: they end with it. */
  isUnderTabs?: boolean
  style?: StyleProp<ViewStyle>
}

/** Titles over rows, each on its card. The player's own row never leaves the screen, unless something else scrolls with the rows. */
export function PaperTable<Row>({
  rows,
  tryAgain,
  startAtOwn,
  notice,
  above,
  below,
  bandAt,
  empty,
  isBare,
  isUnderTabs,
  style,
  ...row
}: Props<Row>) {
  const { u } = useLayout()
  const { columns, height = ROW, isOwn } = row
  const list = !rows ? (
    <Waiting tryAgain={tryAgain} />
  ) : rows.length === 0 && empty ? (
    <View style={styles.middle}>{empty}</View>
  ) : above || below || row.footOf ? (
    <LooseRows rows={rows} above={above} below={below} bandAt={bandAt} {...row} />
  ) : (
    <OwnRowList
      rows={rows}
      rowHeight={height * u}
      // Whoever is listed twice has the lower place.
      own={isOwn ? rows.findLastIndex(isOwn) : -1}
      startAtOwn={startAtOwn}
      renderRow={(item, index) => <PaperRow item={item} index={index} {...row} />}
    />
  )
  return (
    <TableGround style={[styles.table, isBare && styles.bare, isUnderTabs && underTabs, style]}>
      {!above && <PaperTitles columns={columns} />}
      {rows && notice}
      {list}
    </TableGround>
  )
}

type LooseProps<Row> = RowProps<Row> & Pick<Props<Row>, 'above' | 'below' | 'bandAt'> & { rows: readonly Row[] }

/** Rows among other things, each as high as it wants. */
function LooseRows<Row>({ rows, above, below, bandAt, ...row }: LooseProps<Row>) {
  return (
    <FadingList
      data={rows}
      bounces={false}
      keyExtractor={(_, index) => String(index)}
      initialNumToRender={12}
      windowSize={5}
      ListHeaderComponent={
        above ? (
          <>
            {above}
            <PaperTitles columns={row.columns} />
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
}

/** What the cards of a table lie on. */
export function TableGround({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { u } = useLayout()
  return (
    <View
      style={[styles.ground, { borderRadius: 2.6 * u, borderWidth: 0.55 * u, boxShadow: `inset 0 ${0.5 * u}px 0 ${look.tabEdge}` }, style]}
    >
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

/** Not in the style sheet: the corners of the ground would win there. */
const underTabs = { borderTopLeftRadius: 0, borderTopRightRadius: 0 }

const styles = StyleSheet.create({
  ground: { borderColor: look.ink, backgroundColor: look.ground, overflow: 'hidden' },
  bare: { borderWidth: 0, borderRadius: 0, boxShadow: 'none', backgroundColor: 'transparent' },
  table: { flex: 1, minHeight: 0, minWidth: 0, alignSelf: 'stretch' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
