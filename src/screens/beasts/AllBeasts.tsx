/*
 * Shows the player's collection in two tabs, beasts and spirits, as a grid of tiles with the
 * selected one large beside it. Both tabs share one selected index, which points into the list on
 * show and goes back to 0 when the tab or the order changes. Beasts are arranged for this screen
 * alone, while sorting spirits writes the new order into the game's state. A tile calls setIndex,
 * and the large view and the marks on the tiles follow from that.
 */
import { useMemo, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Button, Panel } from '../../kit'
import { SpiritBadge } from '../../kit/beasts/badges'
import { preloadNext, preloadOwn } from '../../kit/beasts/spiritCache'
import { Empty } from '../../kit/frames/Empty'
import { imageCache } from '../../platform/imageCache'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { getCurrentBeast } from '../../rules/beasts/beastGrowth'
import { arrangeBeasts, arrangeSpirits, getSpiritId } from '../../rules/beasts/beastLists'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import { beastFields, beastsOf } from '../../rules/beasts/lineupPlaces'
import { screenOpenerOf } from '../../rules/screenProps'
import { BeastSort, type SortOption, sortOptions } from './BeastSort'
import { BeastTile, SpiritTile } from './BeastTiles'
import { BeastView } from './BeastView'
import { SpiritView } from './SpiritView'
import { TileGrid } from './TileGrid'
import { useCabinRoom } from './useCabinRoom'

const fromGame = props(...beastFields, 'beasts', 'spirits', 'server', 'gameScreenProps', 'setCustom', 'updateAllBeasts')

/** All beasts and spirits of the player, with the selected one large beside them. */
function AllBeasts({ isModal, ...game }: Props<typeof fromGame> & { isModal?: boolean }) {
  const { curBeast, beasts, spirits, server, gameScreenProps, setCustom, updateAllBeasts } = game
  const { u, width, top, edge, slots } = useCabinRoom()
  // Only the screen itself looks at how it was opened. In a modal the opener belongs to another
  // screen, so the order starts with the level.
  const startsRecent = !isModal && screenOpenerOf<'allBeasts'>(gameScreenProps).sort === 'recent'
  const [isSpirits, setSpirits] = useState(false)
  const [index, setIndex] = useState(0)
  const [order, setOrder] = useState(startsRecent ? 'recent' : 'level')
  // A place in the lineup can be false, so it has to be checked before its id is read.
  const lineup = beastsOf<BeastRecord | false>(game)
  const shown = useMemo(() => arrangeBeasts(beasts, curBeast, order), [beasts, curBeast, order])
  // Leads from the id of a spirit to the id of the beast that carries it. No spirits are passed
  // in, since only this table is wanted.
  const carriers = useMemo(() => arrangeSpirits([], beasts).hash, [beasts])

  /** The player's own list keeps the order, so that equal spirits stay as they last were. */
  const sortSpirits = (by: string) => {
    // The copy keeps the array in the game's state untouched while it is being arranged.
    if (spirits.length > 0) setCustom('spirits', arrangeSpirits([...spirits], beasts, by).sorted)
  }
  useAtOpening(() => {
    // The first beast of a new player is not yet in the collection.
    if (!beasts.some(beast => beast?.id === curBeast.id)) updateAllBeasts()
    sortSpirits('power')
    // `spirits` still has the order of this render, whatever sortSpirits has just stored, so the
    // list is arranged again to find the first one. Just that one is loaded ahead.
    preloadOwn(arrangeSpirits([...spirits], beasts).sorted.slice(0, 1), server)
    return imageCache.clear
  })

  // The names of the options serve as keys in lower case: RECENT becomes "recent", which is also
  // the value that `order` starts with.
  const sort = ({ name }: SortOption) => {
    if (isSpirits) sortSpirits(name.toLowerCase())
    else setOrder(name.toLowerCase())
    // The old index would point to some other tile in the new order, so the first one is selected.
    setIndex(0)
  }
  const owner = useOwner()
  // A ref, because noting this needs no new render. The other spirits are loaded ahead when their
  // tab is first opened, and not again on later visits.
  const isPreloaded = useRef(false)
  const choose = (spiritsTab: boolean) => {
    if (spiritsTab && !isPreloaded.current) {
      isPreloaded.current = true
      preloadNext(owner, spirits, server)
    }
    setSpirits(spiritsTab)
    // An index from one list means nothing in the other.
    setIndex(0)
  }
  const isEmpty = isSpirits && spirits.length === 0
  // Stands above the tiles, or alone in the panel when there are no spirits. The sort control has
  // the tab in its key, so it starts afresh with the options of the other tab.
  const heading = (
    <View style={{ gap: 1.4 * u }}>
      <View role="tablist" style={{ flexDirection: 'row', gap: 1.6 * u }}>
        <Tab text="BEASTS" isOn={!isSpirits} onPress={() => choose(false)} icon={<Beast beast={curBeast.img} type="face" size={6 * u} />} />
        <Tab text="SPIRITS" isOn={isSpirits} onPress={() => choose(true)} icon={<SpiritBadge size={5.4 * u} />} />
      </View>
      {!isEmpty && (
        <BeastSort
          key={String(isSpirits)}
          options={sortOptions[isSpirits ? 'spirits' : 'beasts']}
          first={!isSpirits && startsRecent && order === 'recent' ? 'RECENT' : undefined}
          onSort={sort}
        />
      )}
    </View>
  )
  const panel: ViewStyle = { position: 'absolute', top, right: edge, bottom: slots.bottom, width: width * 0.42, padding: 1.6 * u }
  // The grid gets the width of the panel less its padding on both sides, 2 × 1.6 = 3.2 units. With
  // a width of 1000 and a unit of 10 that is 420 - 32 = 388. Change the padding and this has to
  // follow.
  const grid = { heading, width: width * 0.42 - 3.2 * u }
  // Falls back to the first if the list has become shorter than the index. With an empty list it
  // is undefined, and no large view is drawn.
  const beast = shown[index] ?? shown[0]
  const spirit = spirits[index] ?? spirits[0]
  // The beast's id is the key of the large view, so choosing another beast mounts a new one
  // instead of carrying state over. The carrier of a spirit is found in two steps, from spirit to
  // beast id to beast, and is null when nobody carries it. Without spirits the panel gives up its
  // lower edge and shrinks to the tabs.
  return (
    <>
      {!isSpirits && beast && <BeastView key={beast.id} beast={getCurrentBeast(beast)} lineup={lineup} isModal={isModal} />}
      {isSpirits && spirit && (
        <SpiritView
          isModal={isModal}
          spirit={spirit}
          carrier={beasts.find(({ id }) => id === carriers[getSpiritId(spirit) ?? '']) ?? null}
        />
      )}
      {isEmpty && (
        <View style={{ position: 'absolute', top, left: 0, right: 0, bottom: slots.bottom, paddingTop: 14 * u }}>
          <Empty large text="You have no spirits yet. Super Chests can hold one." />
        </View>
      )}
      <Panel kind="night" style={[panel, isEmpty && { bottom: 'auto' }]}>
        {isEmpty ? (
          heading
        ) : isSpirits ? (
          <TileGrid
            {...grid}
            key="spirits"
            items={spirits}
            begin="spirits"
            renderTile={(item, at, side) => (
              <SpiritTile
                key={at}
                spirit={item}
                side={side}
                at={at}
                isSelected={item === spirit}
                isPlaced={Object.hasOwn(carriers, getSpiritId(item) ?? '')}
                choose={setIndex}
              />
            )}
          />
        ) : (
          <TileGrid
            {...grid}
            key="beasts"
            items={shown}
            begin={order}
            renderTile={(item, at, side) => (
              <BeastTile
                key={at}
                beast={item}
                side={side}
                at={at}
                isSelected={item === beast}
                isMain={item.id === curBeast.id}
                isInLineup={lineup.some(held => held && held.id === item.id)}
                choose={setIndex}
              />
            )}
          />
        )}
      </Panel>
    </>
  )
}

export default withGame(fromGame, AllBeasts)

type TabProps = { text: string; isOn: boolean; icon: React.ReactNode; onPress: () => void }

function Tab({ text, isOn, icon, onPress }: TabProps) {
  const { u } = useCabinRoom()
  return (
    <Button
      kind={isOn ? 'blue' : 'deepBlue'}
      text={text}
      iconFront={icon}
      onPress={onPress}
      role="tab"
      selected={isOn}
      style={[styles.tab, { height: 10 * u }]}
    />
  )
}

/**
 * Both tabs share the row in equal parts.
 */
const styles = StyleSheet.create({ tab: { flex: 1 } })
