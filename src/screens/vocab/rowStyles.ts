import { Platform, StyleSheet } from 'react-native'
import { colors, look, type ScreenLayout } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { SMALLEST_TEXT } from '../../kit/texts/fit'
import { family } from '../../kit/texts/fonts'
import { LINE, textSizes } from './rowTexts'

/** The list's distance from both sides of the screen, in percent of its width. */
export const LIST_EDGE = 1.5

/** In u. */
const PERCENT_BOX = 17
/** Room for the buttons of a row. */
const TOOLS = 49
const ROW = 11.4
const SEARCH = 48
/** In points: what a finger hits. */
const FINGER = 44

/** Styles that many parts share, made once for each size of the screen. */
export function perLayout<Styles>(create: (layout: ScreenLayout) => Styles): (layout: ScreenLayout) => Styles {
  let last: { layout: ScreenLayout; styles: Styles } | undefined
  return layout => {
    if (last?.layout !== layout) last = { layout, styles: create(layout) }
    return last.styles
  }
}

export const getRowStyles = perLayout(({ u, responsiveWidth }) => {
  const width = responsiveWidth(100 - 2 * LIST_EDGE)
  const rowHeight = Math.max(ROW * u, FINGER)
  const percentWidth = PERCENT_BOX * u
  const styles = StyleSheet.create({
    row: {
      position: 'absolute',
      left: 0,
      right: 0,
      height: rowHeight,
      flexDirection: 'row',
      alignItems: 'stretch',
      backgroundColor: look.paper,
    },
    shaded: { backgroundColor: '#ece8f8' },
    // The hand lies over the row below too.
    pointed: { zIndex: 1 },
    percent: { width: percentWidth, alignItems: 'center', justifyContent: 'center' },
    texts: { flex: 1, justifyContent: 'center', paddingLeft: u, paddingRight: u },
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
    tools: { flexDirection: 'row', alignItems: 'center', gap: 1.4 * u, paddingRight: 2.2 * u },
    tool: { width: 12.4 * u, height: rowHeight, justifyContent: 'center' },
    face: {
      ...buttonFace(buttonKinds.pale, u),
      height: 8.8 * u,
      borderRadius: 2.2 * u,
      paddingBottom: 0.8 * u,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 0.5 * u,
    },
    toolText: { fontFamily: family(900), fontSize: 4 * u, color: look.ink },
    hidden: { display: 'none' },
    speaker: { width: 9 * u, height: rowHeight, alignItems: 'center', justifyContent: 'center' },
    mastered: {
      position: 'absolute',
      right: 0.4 * u,
      top: 0.4 * u,
      width: 3.8 * u,
      height: 3.8 * u,
      borderRadius: 3.8 * u,
      backgroundColor: '#1f9a25',
      alignItems: 'center',
      justifyContent: 'center',
    },
  })
  return {
    sizes: StyleSheet.create(
      Object.fromEntries(
        textSizes.map(size => {
          const fontSize = Math.max(SMALLEST_TEXT, size * u)
          return [size, { fontSize, lineHeight: fontSize * LINE }]
        }),
      ),
    ),
    u,
    width,
    rowHeight,
    percentWidth,
    headerHeight: Math.max(10.8 * u, 42),
    searchWidth: SEARCH * u,
    styles,
    /** What the texts of a row can take, in u. */
    room: { width: (width - percentWidth) / u - TOOLS - 3, height: rowHeight / u - 1 },
  }
})
export type RowStyles = ReturnType<typeof getRowStyles>
