import { useEffect, useRef } from 'react'
import { FlatList, View, type ViewStyle } from 'react-native'
import { useOwner } from '../app/owner'
import { colors, Label, look, Sign, SpringWrapper, useLayout } from '../kit'
import { LIST_EDGE } from './rowStyles'
import type { StudyTab } from './studyTabs'

const WIDTH = 13.5
/** How far from the left edge the selected tab comes to stand. */
const PLACE = 15
const SCROLLS_AFTER = 100
const HEIGHT = 11.6
const BAR = 2.6

type Props = {
  tabs: readonly StudyTab[]
  selected: number
  /** Brings the selected tab into view. */
  follows: boolean
  onSelect: (tab: StudyTab) => void
  onBar: (tab: StudyTab) => void
}

/** The tabs over a study list. The bar under each says whether it takes part in the battle, and changes it. */
export function VocabTabs({ tabs, selected, follows, onSelect, onBar }: Props) {
  const { u, responsiveWidth } = useLayout()
  const owner = useOwner()
  const strip = useRef<FlatList<StudyTab>>(null)
  const width = responsiveWidth(WIDTH)
  const edge = responsiveWidth(LIST_EDGE)
  const place = tabs.findIndex(({ id }) => id === selected)
  const offset = Math.max(0, edge + place * width - responsiveWidth(PLACE))
  useEffect(() => {
    if (follows) return owner.after(SCROLLS_AFTER, () => strip.current?.scrollToOffset({ offset, animated: true }))
  }, [follows, offset, owner])
  return (
    <FlatList
      ref={strip}
      horizontal
      role="tablist"
      data={tabs}
      extraData={selected}
      keyExtractor={({ name }) => name}
      getItemLayout={(_, index) => ({ length: width, offset: edge + index * width, index })}
      initialNumToRender={8}
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0, height: HEIGHT * u, zIndex: 2 }}
      contentContainerStyle={{ alignItems: 'flex-end', paddingHorizontal: edge }}
      renderItem={({ item }) => (
        <VocabTab tab={item} isSelected={item.id === selected} width={width} onSelect={() => onSelect(item)} onBar={() => onBar(item)} />
      )}
    />
  )
}

type TabProps = { tab: StudyTab; isSelected: boolean; width: number; onSelect: () => void; onBar: () => void }

function VocabTab({ tab: { name, locked, isIn }, isSelected, width, onSelect, onBar }: TabProps) {
  const { u } = useLayout()
  const rim = 0.7 * u
  const tab: ViewStyle = {
    width: width + 0.45 * u,
    height: (HEIGHT - BAR - (isSelected ? 0 : 1.2)) * u,
    borderTopLeftRadius: 2.4 * u,
    borderTopRightRadius: 2.4 * u,
    borderWidth: 0.45 * u,
    borderBottomWidth: 0,
    borderColor: look.ink,
    backgroundColor: isSelected ? look.paper : name === 'All' ? '#6a4fc9' : '#2b59ba',
    boxShadow: isSelected
      ? `inset ${rim}px ${rim}px 0 ${colors.buttonColor}, inset ${-rim}px 0 0 ${colors.buttonColor}`
      : `inset 0 ${0.35 * u}px 0 rgba(255,255,255,.25)`,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.8 * u,
    paddingHorizontal: 1.4 * u,
  }
  return (
    <View style={{ width, opacity: locked ? 0.5 : 1 }}>
      <SpringWrapper role="tab" selected={isSelected} toValue={0.95} onPress={onSelect} myStyle={tab}>
        {locked && <Sign name="lock" size={3.4} outline={false} />}
        <Label size={3.3} weight={isSelected ? 900 : 800} color={isSelected ? look.ink : look.mist} lines={1} align="center">
          {name}
        </Label>
      </SpringWrapper>
      <TabBar name={name} isIn={isIn} onPress={onBar} />
    </View>
  )
}

/** Green: in the battle. Red: not in it. */
function TabBar({ name, isIn, onPress }: { name: string; isIn: boolean; onPress: () => void }) {
  const { u } = useLayout()
  const bar: ViewStyle = {
    height: BAR * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    marginRight: -0.45 * u,
    backgroundColor: isIn ? '#43b53a' : '#c9473f',
  }
  return <SpringWrapper role="checkbox" checked={isIn} label={`${name} in battle`} disableAnimation onPress={onPress} myStyle={bar} />
}
