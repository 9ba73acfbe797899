import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Label, look, Picture, Sign, SpringWrapper, useLayout, useTexts } from '..'
import { RowButton } from '../buttons/RowButton'
import { CARD_GAP, cardOf, cardRow, cards, metals } from './cards'

export type Column<Row> = {
  name: string
  /** A caption, or anything else that stands there. */
  title?: ReactNode
  /** Before the caption. */
  icon?: PictureName
  /** The share of the width. */
  share: number
  /** The first columns are read from the left. */
  isLeft?: boolean
  /** A text is drawn in the row's colour. */
  cell: (row: Row, index: number, isOwn: boolean) => ReactNode
  /** Something else than the row can be pressed in it. */
  isButton?: boolean
  /** Whether the rows stand in the order of this column; only where its title puts them in that order. */
  isSorted?: boolean
  onPressTitle?: () => void
  /** What a screen reader says of a title that can be pressed. */
  label?: string
}

/** What every table can do with its rows. */
export type RowProps<Row> = {
  columns: readonly Column<Row>[]
  /** Of a row, in u. */
  height?: number
  isOwn?: (row: Row) => boolean
  /** The colour of a row that says something. */
  colorOf?: (row: Row, index: number) => string | undefined
  /** Where a row stands, from 1: the first three lie on the metal of their medals. */
  placeOf?: (row: Row, index: number) => number | false
  /** A row that is a title itself. */
  bandOf?: (row: Row) => string | false | undefined
  /** Stands below the cells of a row, which grows by it. */
  footOf?: (row: Row) => ReactNode
  onPress?: (row: Row, index: number) => void
}

/** With the gap below it, in u. */
export const ROW = 8

/** For `placeOf`: the rows stand in the order of their places. */
export const inOrder = (_row: unknown, index: number) => index + 1

/** Of a row with a result. */
export const rowColors = { won: '#cdf0c4', lost: '#fad5cf', open: '#fbe9cb' }

export function PaperTitles<Row>({ columns }: { columns: readonly Column<Row>[] }) {
  const { u } = useLayout()
  return (
    <View style={[styles.row, { minHeight: 6.2 * u, paddingHorizontal: 2 * u, paddingVertical: 0.4 * u }]}>
      {columns.map(column => (
        <Title key={column.name} {...column} />
      ))}
    </View>
  )
}

function Title<Row>({ title, icon, share, isLeft, isSorted, onPressTitle, label }: Column<Row>) {
  const { u } = useLayout()
  const texts = useTexts()
  const color = isSorted ? look.gold : look.mist
  const text =
    typeof title === 'string' ? (
      <View style={[styles.row, { gap: 0.5 * u, maxWidth: '100%' }]}>
        {isSorted !== undefined && <Sign name="down" size={2} color={color} outline={false} />}
        {icon && <Picture name={icon} size={4 * u} />}
        <Label size={3} weight={800} color={color} align={isLeft ? 'left' : 'center'} lines={title.includes(' ') ? 2 : 1} verbatim>
          {isSorted === undefined ? texts(title) : inTwoLines(texts(title))}
        </Label>
      </View>
    ) : (
      title
    )
  const cell: ViewStyle = { flex: share, minWidth: 0, alignItems: isLeft ? 'flex-start' : 'center' }
  if (!onPressTitle) return <View style={cell}>{text}</View>
  return (
    <SpringWrapper onPress={onPressTitle} label={label} exact selected={isSorted} toValue={0.95} myStyle={cell}>
      {text}
    </SpringWrapper>
  )
}

/** The sign of a longer title stands beside its words, however they wrap. */
const inTwoLines = (text: string) => text.replace(/ (?=\S+$)/, '\n')

/** A title between the rows. */
export function PaperBand({ text, height = 5.6 }: { text: string; height?: number }) {
  const { u } = useLayout()
  return (
    <View style={[styles.band, { minHeight: height * u, paddingHorizontal: 1.4 * u }]}>
      <Label size={3.4} weight={900}>
        {text}
      </Label>
    </View>
  )
}

/** What a row says, each piece under its title, on a card. The player's own is navy and gold. */
export function PaperRow<Row>({ item, index, height = ROW, columns, ...row }: RowProps<Row> & { item: Row; index: number }) {
  const { u } = useLayout()
  const band = row.bandOf?.(item)
  if (band) return <PaperBand text={band} height={height} />
  const own = row.isOwn?.(item) ?? false
  const foot = row.footOf?.(item)
  const color = row.colorOf?.(item, index)
  const card = own ? cards.own : color ? cardOf(color) : metals[(row.placeOf?.(item, index) || 0) - 1] || cards.plain
  const rim = own ? 0.5 * u : 0
  const box: ViewStyle = {
    ...cardRow(u, card),
    ...(!foot && { height: (height - CARD_GAP) * u }),
    paddingHorizontal: 1.2 * u - rim,
    paddingBottom: (foot ? 1.2 : 0.5) * u - rim,
    borderWidth: rim,
    borderColor: look.yellow,
    justifyContent: 'center',
  }
  const cells = (
    <View style={[styles.row, { height: foot ? 0.9 * height * u : '100%' }]}>
      {columns.map(({ name, share, isLeft, cell }) => {
        const content = cell(item, index, own)
        // A long name on the left keeps away from the next one.
        const side: ViewStyle = isLeft ? { alignItems: 'flex-start', paddingRight: u } : { alignItems: 'center' }
        return (
          <View key={name} style={[styles.cell, { flex: share }, side]}>
            {typeof content === 'string' || typeof content === 'number' ? <CellText isOwn={own}>{content}</CellText> : content}
          </View>
        )
      })}
    </View>
  )
  if (!row.onPress) {
    return (
      <View style={box}>
        {cells}
        {foot}
      </View>
    )
  }
  return (
    <RowButton role={columns.some(({ isButton }) => isButton) ? 'group' : 'button'} onPress={() => row.onPress?.(item, index)} style={box}>
      {cells}
      {foot}
    </RowButton>
  )
}

type TextProps = { children: string | number; isOwn?: boolean /** An interface text. */; isText?: boolean }

/** A text in a cell, in the colour of its row. */
export const CellText = ({ children, isOwn, isText }: TextProps) => {
  return (
    <Label size={3.5} weight={isOwn ? 900 : 800} color={figureColor(children, isOwn)} lines={1} verbatim={!isText}>
      {children}
    </Label>
  )
}

const nothing = /^[-0.%]+$/

/** What hasn't happened yet stays quiet: "-", "0", "0%", "0-0-0". */
export const figureColor = (figure: string | number, isOwn?: boolean): string =>
  nothing.test(String(figure)) ? (isOwn ? look.ownNothing : look.nothing) : isOwn ? look.gold : look.ink

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  band: { backgroundColor: look.navy, justifyContent: 'center' },
  cell: { minWidth: 0, justifyContent: 'center' },
})
