import { Platform, StyleSheet, type ViewStyle } from 'react-native'
import { colors, look, type ScreenLayout } from '../../kit'
import { cardFace, cards } from '../../kit/tables/cards'
import { SMALLEST_TEXT } from '../../kit/texts/fit'
import { family } from '../../kit/texts/fonts'
import { textScale } from '../../platform/text'
import { LINE, textSizes } from './rowTexts'

/** The list's distance from both sides of the screen, in percent of its width. */
export const LIST_EDGE = 1.5

/** In u. */
const PERCENT_BOX = 18
/** Between the cards, and at their sides. */
const GAP = 0.7
/** Room for the buttons of a row. */
const TOOLS = 47
const ROW = 11.4
const SEARCH = 48
/** In points: what a finger hits. */
const FINGER = 44
/** The search stands lower than the title beside it, in points: the bars under the tabs can be pressed as far as that. */
export const LOWER = 9
export const OVER_SEARCH = 12

/** Styles that many parts share, made once for each size of the screen. */
export function perLayout<Styles>(create: (layout: ScreenLayout) => Styles): (layout: ScreenLayout) => Styles {
  let last: { layout: ScreenLayout; styles: Styles } | undefined
  return layout => {
    if (last?.layout !== layout) last = { layout, styles: create(layout) }
    return last.styles
  }
}

export const getRowStyles = perLayout(({ u, width: screenWidth, height, responsiveWidth }) => {
  const width = responsiveWidth(100 - 2 * LIST_EDGE)
  const rowHeight = Math.max(ROW * u, FINGER)
  const percentWidth = PERCENT_BOX * u
  const enlarged = textScale()
  /** Where the tools are, the card has a shade of its own, down to its lip. */
  const end: ViewStyle = {
    marginBottom: 0.6 * u,
    borderRadius: 1.8 * u,
    backgroundColor: '#e6edff',
  }
  const styles = StyleSheet.create({
    row: {
      position: 'absolute',
      left: GAP * u,
      right: GAP * u,
      height: rowHeight - GAP * u,
      flexDirection: 'row',
      alignItems: 'stretch',
      ...cardFace(u, cards.plain),
    },
    heldCard: cardFace(u, cards.held),
    // The hand lies over the row below too.
    pointed: { zIndex: 1 },
    percent: { width: percentWidth - GAP * u, alignItems: 'center', justifyContent: 'center', paddingBottom: 0.5 * u },
    texts: { flex: 1, justifyContent: 'center', paddingLeft: u, paddingRight: u, paddingBottom: 0.5 * u },
    text: {
      fontFamily: family(800),
      color: look.ink,
      // Holding a row must not select its words.
      ...(Platform.OS === 'web' && { userSelect: 'none' }),
    },
    held: { color: colors.buttonColor },
    companion: { fontFamily: family(700) },
    reading: { fontFamily: family(700), color: '#5a4a6e' },
    second: { fontStyle: 'italic', fontFamily: family(700) },
    wrong: { color: look.red },
    tools: { ...end, flexDirection: 'row', alignItems: 'center', gap: 0.4 * u, paddingLeft: 0.6 * u, paddingRight: 2.8 * u },
    threeTools: { ...end, width: 37.2 * u },
    fourTools: { ...end, width: 48.6 * u },
    tool: { width: 11 * u, height: rowHeight - GAP * u, alignItems: 'center', justifyContent: 'center' },
    picture: { width: 8.2 * u, height: 8.2 * u, alignItems: 'center', justifyContent: 'center' },
    drawing: { position: 'absolute', left: 0, top: 0, width: 8.2 * u, height: 8.2 * u },
    toolText: { fontFamily: family(900), fontSize: 4.2 * u, lineHeight: 5 * u, marginTop: -1.4 * u, color: '#33468f' },
    hidden: { display: 'none' },

    mastered: {
      pointerEvents: 'none',
      position: 'absolute',
      right: 0,
      top: 0,
      width: 4.4 * u,
      height: 4.2 * u,
      paddingLeft: 0.5 * u,
      borderTopRightRadius: 1.4 * u,
      borderBottomLeftRadius: 3.4 * u,
      backgroundColor: '#43b53a',
      alignItems: 'center',
      justifyContent: 'center',
    },
  })
  return {
    sizes: StyleSheet.create(
      Object.fromEntries(
        textSizes.map(size => {
          const fontSize = Math.max(SMALLEST_TEXT, size * u) * enlarged
          return [size, { fontSize, lineHeight: fontSize * LINE }]
        }),
      ),
    ),
    u,
    /** A point of the texts' sizes, in points. */
    textUnit: u * enlarged,
    width,
    rowHeight,
    percentWidth,
    /** Where the hand points at the percentage, in percent of the screen. */
    belowPercent: { marginTop: (600 * u) / height, left: (480 * u) / screenWidth },
    headerHeight: Math.max(10.8 * u, 42) + LOWER,
    searchWidth: SEARCH * u,
    styles,
    /** What the texts of a row can take, in their own units. */
    room: { width: ((width - percentWidth) / u - TOOLS - 3) / enlarged, height: (rowHeight / u - 1.3) / enlarged },
  }
})
export type RowStyles = ReturnType<typeof getRowStyles>
