import { Platform, StyleSheet } from 'react-native'
import { colors, look, type ScreenLayout } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { family } from '../../kit/texts/fonts'
import { LINE, textSizes } from './rowTexts'

/** The list's distance from both sides of the screen, in percent of its width. */
export const LIST_EDGE = 1.5
const PERCENT_BOX = 0.1225
/** Room for the buttons of a row, in u. */
const TOOLS = 46

/** Heights in percent of the screen's. */
const ROW = 13
const HEADING_BAR = 10.5

/** Styles that many parts share, made once for each size of the screen. */
export function perLayout<Styles>(create: (layout: ScreenLayout) => Styles): (layout: ScreenLayout) => Styles {
  let last: { layout: ScreenLayout; styles: Styles } | undefined
  return layout => {
    if (last?.layout !== layout) last = { layout, styles: create(layout) }
    return last.styles
  }
}

export const getRowStyles = perLayout(({ u, responsiveWidth, responsiveHeight }) => {
  const width = responsiveWidth(100 - 2 * LIST_EDGE)
  // On a tablet the height has room for more rows, not for higher ones.
  const rowHeight = Math.max(Math.min(responsiveHeight(ROW), 16 * u), 48)
  const percentWidth = width * PERCENT_BOX
  const styles = StyleSheet.create({
    row: {
      position: 'absolute',
      left: 0,
      right: 0,
      height: rowHeight,
      flexDirection: 'row',
      alignItems: 'stretch',
      backgroundColor: look.paper,
      borderBottomWidth: 0.3 * u,
      borderColor: '#d9d3ea',
    },
    // The hand lies over the row below too.
    pointed: { zIndex: 1 },
    percent: {
      width: percentWidth,
      alignItems: 'center',
      justifyContent: 'center',
      borderRightWidth: 0.35 * u,
      borderColor: look.ink,
    },
    percentText: { fontFamily: family(900), fontSize: 4.2 * u, color: look.ink },
    onRed: { color: look.white },
    texts: { flex: 1, justifyContent: 'center', paddingLeft: 2 * u, paddingRight: u },
    text: {
      fontFamily: family(800),
      color: look.ink,
      // Holding a row must not select its words.
      ...(Platform.OS === 'web' && { userSelect: 'none' }),
    },
    held: { color: colors.buttonColor },
    companion: { fontFamily: family(700) },
    second: { fontStyle: 'italic', fontFamily: family(700) },
    wrong: { color: look.red },
    tools: { flexDirection: 'row', alignItems: 'center', gap: 1.6 * u, paddingRight: 2.6 * u },
    tool: {
      ...buttonFace(buttonKinds.pale, u),
      width: 10.4 * u,
      height: 9.8 * u,
      borderRadius: 2.6 * u,
      paddingBottom: 0.8 * u,
      alignItems: 'center',
      justifyContent: 'center',
    },
    toolText: { fontFamily: family(900), fontSize: 4.4 * u, color: look.ink },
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
    sizes: StyleSheet.create(Object.fromEntries(textSizes.map(size => [size, { fontSize: size * u, lineHeight: size * LINE * u }]))),
    u,
    width,
    rowHeight,
    percentWidth,
    headingBar: Math.max(responsiveHeight(HEADING_BAR), 40),
    titleHeight: responsiveHeight(ROW),
    styles,
    /** What the texts of a row can take, in u. */
    room: { width: (width - percentWidth) / u - TOOLS - 3, height: rowHeight / u - 1 },
  }
})
export type RowStyles = ReturnType<typeof getRowStyles>
