import { memo, type ReactElement, type ReactNode, useCallback } from 'react'
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { Column } from '../clans/Table'
import { Label, look, SpringWrapper, useLayout } from '../kit'
import { RowButton } from '../study/RowButton'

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
      {columns.map(({ name, title, share, isLeft, onPressTitle, label }) => {
        const cell: ViewStyle = { flex: share, minWidth: 0, alignItems: isLeft ? 'flex-start' : 'center' }
        const text =
          typeof title === 'string' ? (
            <Label size={3} weight={800} color={look.mist} lines={1}>
              {title}
            </Label>
          ) : (
            title
          )
        if (!onPressTitle) {
          return (
            <View key={name} style={cell}>
              {text}
            </View>
          )
        }
        return (
          <SpringWrapper key={name} onPress={onPressTitle} label={label} exact myStyle={cell}>
            {text}
          </SpringWrapper>
        )
      })}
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
  const cells = columns.map(({ name, share, isLeft, cell }) => {
    const content = cell(item, index, own)
    // A long name on the left keeps away from the next one.
    const side: ViewStyle = isLeft ? { alignItems: 'flex-start', paddingRight: u } : { alignItems: 'center' }
    return (
      <View key={name} style={[{ flex: share, minWidth: 0, justifyContent: 'center' }, side]}>
        {typeof content === 'string' || typeof content === 'number' ? (
          <Label size={3.4} weight={800} color={own ? look.gold : look.ink} lines={1} verbatim>
            {content}
          </Label>
        ) : (
          content
        )}
      </View>
    )
  })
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
