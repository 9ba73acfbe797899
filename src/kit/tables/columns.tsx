import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Label, look, Picture, Sign, SpringWrapper, useLayout, useTexts } from '..'
import { RowButton } from '../buttons/RowButton'
import { darker } from '../tones'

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
  /** The first three lie on the metal of their medals. */
  hasPlaces?: boolean
  /** A row that is a title itself. */
  bandOf?: (row: Row) => string | false | undefined
  /** Stands below the cells of a row, which grows by it. */
  footOf?: (row: Row) => ReactNode
  onPress?: (row: Row, index: number) => void
  /** What a screen reader calls a row that can be pressed; otherwise it reads all of it. */
  labelOf?: (row: Row) => string
}

export const ROW = 8

/** Of a row with a result. */
export const rowColors = { won: '#cdf0c4', lost: '#fad5cf', open: '#fbe9cb' }

/** What rows lie on. */
export const GROUND = '#2c55b4'
/** Of a card: its face and its lower lip. */
export const cards = {
  plain: ['#fffdf4', '#cfc9e4'],
  first: ['#ffe08a', '#e8a92f'],
  second: ['#e8edfb', '#aab6da'],
  third: ['#f8d0a6', '#cf8a52'],
  own: ['#1c2f6b', '#101d4a'],
} as const
const metals = [cards.first, cards.second, cards.third]

/** A row as a card: it lies on the table's ground, with a lip below. */
export const cardFace = (u: number, [face, lip]: readonly [string, string]): ViewStyle => ({
  backgroundColor: face,
  borderRadius: 1.8 * u,
  boxShadow: `inset 0 ${-0.6 * u}px 0 ${lip}`,
})

export function PaperTitles<Row>({ columns }: { columns: readonly Column<Row>[] }) {
  const { u } = useLayout()
  return (
    <View style={[styles.row, styles.titles, { minHeight: 6.2 * u, paddingHorizontal: 2 * u, paddingVertical: 0.4 * u }]}>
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

/** What a row says, each piece under its title. Every other row is shaded, the player's own is navy and gold. */
export function PaperRow<Row>({ item, index, height = ROW, columns, ...row }: RowProps<Row> & { item: Row; index: number }) {
  const { u } = useLayout()
  const band = row.bandOf?.(item)
  if (band) return <PaperBand text={band} height={height} />
  const own = row.isOwn?.(item) ?? false
  const foot = row.footOf?.(item)
  const color = row.colorOf?.(item, index)
  const card = own ? cards.own : color ? ([color, darker(color, 0.22)] as const) : (row.hasPlaces && metals[index]) || cards.plain
  const gap = 0.8 * u
  const box: ViewStyle = {
    ...cardFace(u, card),
    ...(foot ? { paddingBottom: 1.2 * u } : { height: height * u - gap }),
    marginHorizontal: gap,
    marginBottom: gap,
    paddingHorizontal: 1.2 * u,
    paddingBottom: foot ? 1.2 * u : 0.5 * u,
    justifyContent: 'center',
    ...(own && { borderWidth: 0.5 * u, borderColor: look.yellow, paddingHorizontal: 0.7 * u, paddingBottom: 0 }),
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
    <RowButton onPress={() => row.onPress?.(item, index)} label={row.labelOf?.(item)} style={box}>
      {cells}
      {foot}
    </RowButton>
  )
}

type TextProps = { children: string | number; isOwn?: boolean /** An interface text. */; isText?: boolean }

/** A text in a cell, in the colour of its row. */
export const CellText = ({ children, isOwn, isText }: TextProps) => {
  const isNothing = nothing.test(String(children))
  const color = isOwn ? (isNothing ? '#a99d70' : look.gold) : isNothing ? '#6d6689' : look.ink
  return (
    <Label size={3.5} weight={isOwn ? 900 : 800} color={color} lines={1} verbatim={!isText}>
      {children}
    </Label>
  )
}

/** What hasn't happened yet stays quiet: "-", "0", "0-0-0". */
const nothing = /^[-0.%]+$/

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  titles: {},
  band: { backgroundColor: look.navy, justifyContent: 'center' },
  cell: { minWidth: 0, justifyContent: 'center' },
})
