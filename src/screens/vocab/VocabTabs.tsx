import { memo, useEffect, useRef, useState } from 'react'
import { Platform, ScrollView, StyleSheet, View } from 'react-native'
import { colors, look, useLayout, useTexts } from '../../kit'
import { RowButton } from '../../kit/buttons/RowButton'
import { signs } from '../../kit/pictures/signs'
import { SMALLEST_TEXT } from '../../kit/texts/fit'
import { family } from '../../kit/texts/fonts'
import { useOwner } from '../../platform/owner'
import { Text, textScale } from '../../platform/text'
import { Vector } from '../../platform/vector'
import { LIST_EDGE, OVER_SEARCH, perLayout } from './rowStyles'
import type { StudyTab } from './studyTabs'

const WIDTH = 13.5
/** How far from the panel's left edge the selected tab comes to stand. */
const PLACE = 13.5
const SCROLLS_AFTER = 100
/** The tabs that fit on the screen. The others follow when the list is there. */
const SEEN = 8

type Props = {
  tabs: readonly StudyTab[]
  selected: number
  /** Brings the selected tab into view. */
  follows: boolean
  /** Something else can be pressed right below them. */
  isClose?: boolean
  onSelect: (tab: StudyTab) => void
  onBar: (tab: StudyTab) => void
}

/** The tabs over a study list. The bar under each says whether it takes part in the battle, and changes it. */
export function VocabTabs({ tabs, selected, follows, isClose = false, onSelect, onBar }: Props) {
  const layout = useLayout()
  const styles = getTabStyles(layout)
  const owner = useOwner()
  const strip = useRef<ScrollView>(null)
  const [isWhole, setWhole] = useState(false)
  const place = tabs.findIndex(({ id }) => id === selected)
  const x = Math.max(0, place * styles.width - layout.responsiveWidth(PLACE))
  useEffect(() => {
    if (isWhole && follows) strip.current?.scrollTo({ x, animated: true })
  }, [isWhole, follows, x])
  useEffect(() => owner.after(SCROLLS_AFTER, () => setWhole(true)), [owner])

  const events = useRef({ onSelect, onBar })
  events.current = { onSelect, onBar }
  const [press] = useState(() => ({
    tab: (tab: StudyTab) => events.current.onSelect(tab),
    bar: (tab: StudyTab) => events.current.onBar(tab),
  }))
  return (
    <ScrollView
      ref={strip}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={[styles.all.strip, isClose && styles.all.isClose]}
      contentContainerStyle={[styles.all.content, isClose && styles.all.isCloseContent]}
    >
      {(isWhole ? tabs : tabs.slice(0, SEEN)).map(({ name, id, locked = false, isIn }) => (
        <VocabTab
          key={name}
          name={name}
          id={id}
          locked={locked}
          isIn={isIn}
          styles={styles}
          isSelected={id === selected}
          isClose={isClose}
          onSelect={press.tab}
          onBar={press.bar}
        />
      ))}
    </ScrollView>
  )
}

type TabProps = Required<StudyTab> & {
  isSelected: boolean
  isClose: boolean
  styles: ReturnType<typeof getTabStyles>
  onSelect: (tab: StudyTab) => void
  onBar: (tab: StudyTab) => void
}

const lock = [{ d: signs.lock, fill: look.mist }]
const tick = [{ d: signs.check, fill: look.ink }]
const plus = [{ d: signs.plus, fill: '#ff9fb0' }]

const VocabTab = memo(function VocabTab({ name, id, locked, isIn, isSelected, isClose, styles, onSelect, onBar }: TabProps) {
  const tab = { name, id, locked, isIn }
  const { all, sign, tickSize, plusSize } = styles
  const texts = useTexts()
  const text = texts(name)
  return (
    <View style={all.place}>
      <RowButton
        role="tab"
        selected={isSelected}
        onPress={() => onSelect(tab)}
        reach={styles.overTab}
        style={[all.tab, locked && all.locked, name === 'All' && all.everything, isSelected && all.selected]}
      >
        {locked && (
          <View role="img" aria-label={texts('locked')}>
            <Vector box={[0, 0, 24, 24]} shapes={lock} width={sign} height={sign} />
          </View>
        )}
        <Text style={[all.name, text.length > LONG_NAME && all.longName, isSelected && all.selectedName]}>{text}</Text>
      </RowButton>
      <RowButton
        role="checkbox"
        checked={isIn}
        label={`${name} in battle`}
        onPress={() => onBar(tab)}
        reach={isClose ? styles.inTab : styles.underTab}
        style={[all.bar, locked && all.isShut, isIn && all.isIn]}
      >
        {!locked && (
          <Vector box={[0, 0, 24, 24]} shapes={isIn ? tick : plus} width={isIn ? tickSize : plusSize} height={isIn ? tickSize : plusSize} />
        )}
      </RowButton>
    </View>
  )
})

const LONG_NAME = 11
/** Below a bar, in u. */
const FOOT = 0.6

const getTabStyles = perLayout(({ u, responsiveWidth }) => {
  const width = responsiveWidth(WIDTH)
  const rim = 0.7 * u
  const enlarged = textScale()
  // There is no more room for two lines.
  const longSize = Math.max(SMALLEST_TEXT, 2.75 * u)
  const below = 0.5 * u + OVER_SEARCH
  const all = StyleSheet.create({
    // The bars can be pressed as far as the search field. Above them it is the tab that opens its list.
    strip: { flexGrow: 0, height: 11.2 * u + below, marginBottom: -below, marginHorizontal: responsiveWidth(LIST_EDGE), zIndex: 2 },
    isClose: { height: 11.2 * u, marginBottom: 0 },
    content: { alignItems: 'flex-end', paddingBottom: below },
    isCloseContent: { paddingBottom: 0 },
    place: { width },
    tab: {
      width: width + 0.45 * u,
      height: 10 * u,
      paddingBottom: 3 * u,
      borderTopLeftRadius: 2.6 * u,
      borderTopRightRadius: 2.6 * u,
      borderWidth: 0.5 * u,
      borderBottomWidth: 0,
      borderColor: look.ink,
      backgroundColor: look.tab,
      boxShadow: `inset 0 ${0.45 * u}px 0 ${look.tabEdge}`,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 0.8 * u,
      paddingHorizontal: u,
    },
    // Behind a lock it is only quieter, not another thing.
    locked: { backgroundColor: '#3d4f86', boxShadow: `inset 0 ${0.45 * u}px 0 #5c6da6` },
    everything: { backgroundColor: '#6a4fc9' },
    selected: {
      height: 11.2 * u,
      backgroundColor: look.paper,
      boxShadow: `inset ${rim}px ${rim}px 0 ${colors.buttonColor}, inset ${-rim}px 0 0 ${colors.buttonColor}`,
    },
    name: {
      flexShrink: 1,
      fontFamily: family(800),
      fontSize: 3.3 * u * enlarged,
      textAlign: 'center',
      color: look.mist,
      ...(Platform.OS === 'web' && { userSelect: 'none' }),
    },
    longName: { fontSize: longSize, lineHeight: 1.12 * longSize },
    selectedName: { fontFamily: family(900), color: look.ink },
    // A lamp in the foot of the tab.
    bar: {
      position: 'absolute',
      left: 1.8 * u,
      right: 1.4 * u,
      bottom: FOOT * u,
      height: 2.4 * u,
      borderRadius: 2 * u,
      borderWidth: 0.4 * u,
      // Out of the fight it is hollow, with a red rim.
      borderColor: '#a8486a',
      backgroundColor: '#2b2c66',
      alignItems: 'center',
      justifyContent: 'center',
    },
    isShut: { borderColor: look.ink, backgroundColor: '#2c3a69' },
    isIn: { borderColor: look.ink, backgroundColor: '#5fd052', boxShadow: `inset 0 ${0.4 * u}px 0 #b9f5a8` },
  })
  return {
    all,
    width,
    sign: 3.4 * u,
    tickSize: 3 * u,
    plusSize: 2.6 * u,
    overTab: { top: 4 * u, bottom: 0 },
    inTab: { top: 0, bottom: FOOT * u },
    underTab: { top: 0, bottom: FOOT * u + below },
  }
})
