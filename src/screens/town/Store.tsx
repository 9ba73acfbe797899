import { type ReactNode, useContext, useMemo, useRef } from 'react'
import { ScrollView, View } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { CornerButton, Label, LayoutContext, look, useLayout } from '../../kit'
import { useReach } from '../../kit/frames/Frame'
import { createLayout } from '../../kit/layout'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { now } from '../../rules/clock'
import { openerOf } from '../../rules/modalProps'
import { getDailyGifts, itemsForSale, wares } from '../../rules/rewards/storeItems'
import { entriesOfDay } from '../../rules/rewards/storeOffers'
import { removeOwnedTitles } from '../../rules/rewards/titleOrder'
import { loc } from '../../rules/texts/loc'
import { confirmPurchase } from './purchase'
import { BOX, HIGHEST, roomFor, SECTION_GAP, useBoxHeight } from './StoreBox'
import { BeastBox, CollarBox, DealBox, GiftBox, TitleBox, WareBox } from './StoreBoxes'

const fromGame = props('language', 'titles', 'currentOffers', 'allVocabRewards', 'modalProps', 'whichModal', 'setCustom', 'showModal')
const UNTIL_SCROLL = 500

/** One long shelf: what is on offer now, the gifts of the day over the small wares, and what to save up for. */
function Store({ language, titles, currentOffers, allVocabRewards, modalProps, whichModal, setCustom, showModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const { aside } = useReach()
  const { back, coins, collars } = openerOf<'store'>(modalProps)
  const { shelf, findCollars, toCollars } = useShelf(!!coins || whichModal === 'buyCoins', !!collars)
  const game = useContext(GameContext)
  const buy = (item: Parameters<typeof confirmPurchase>[1]) => confirmPurchase(game, item, toCollars)
  // The player has seen the store of the day.
  useAtOpening(() => setCustom('animateStore', false))

  const [beasts, collarsForSale, titlesForSale] = itemsForSale
  const titlesLeft = removeOwnedTitles(titlesForSale.data, titles)
  const section = (name: string, boxes: ReactNode) => (
    <Section title={loc(name, language)} onPlace={name === 'Collars' ? findCollars : undefined}>
      {boxes}
    </Section>
  )
  const shelfLayout = useShelfLayout()
  return (
    <>
      <LayoutContext.Provider value={shelfLayout}>
        <ScrollView
          ref={shelf}
          horizontal
          showsHorizontalScrollIndicator={false}
          style={aside.style}
          contentContainerStyle={[aside.contentStyle, { alignItems: 'center', gap: SECTION_GAP * u }]}
        >
          {currentOffers.length > 0 &&
            section(
              'Deals',
              currentOffers.map(deal => (
                <DealBox
                  key={`${deal.key} ${deal.expiration}`}
                  deal={deal}
                  onPress={() => showModal('showOffer', { offer: deal, small: true, back: 'store' })}
                />
              )),
            )}
          {section(
            'Daily Deals',
            <View style={{ gap: BOX.gap * u }}>
              <Row>
                {getDailyGifts(allVocabRewards).map(gift => (
                  <GiftBox key={gift.collect} gift={gift} />
                ))}
              </Row>
              <Row>
                {wares.map(ware => (
                  <WareBox key={`${ware.amount} ${ware.name}`} ware={ware} onPress={() => buy(ware)} />
                ))}
              </Row>
            </View>,
          )}
          {section(
            'Beasts',
            entriesOfDay(beasts.data, new Date(now()).getDate(), true).map(item => (
              <BeastBox key={item.name} item={item} onPress={() => buy(item)} />
            )),
          )}
          {section(
            'Collars',
            collarsForSale.data.map(item => <CollarBox key={item.name} item={item} onPress={() => buy(item)} />),
          )}
          {titlesLeft.length > 0 &&
            section(
              'Titles',
              titlesLeft.map(item => <TitleBox key={item.name} item={item} onPress={() => buy(item)} />),
            )}
        </ScrollView>
      </LayoutContext.Provider>
      {back && <CornerButton sign="back" onPress={() => showModal(back, modalProps || undefined)} style={{ left: 5 * u, top: 5.4 * u }} />}
    </>
  )
}

export default withGame(fromGame, Store)

/** Where the boxes would leave much of a high window empty, all that stands on the shelf is larger. */
function useShelfLayout() {
  const { u, width, height } = useLayout()
  return useMemo(() => {
    const scale = Math.min(1.36, Math.max(1, roomFor({ u, height }) / (HIGHEST * u)))
    return createLayout({ width: width * scale, height: height * scale })
  }, [u, width, height])
}

/** The shelf moves to what its opener asked for, once that has found its place. */
function useShelf(toEnd: boolean, toCollarsFirst: boolean) {
  const owner = useOwner()
  const shelf = useRef<ScrollView>(null)
  const place = useRef<number>(undefined)
  // A question that closes gives the focus back to what was pressed before, and the browser scrolls there.
  const toCollars = () => owner.after(UNTIL_SCROLL, () => shelf.current?.scrollTo({ x: place.current ?? 0, animated: true }))
  const follow = () => {
    if (toEnd) owner.after(UNTIL_SCROLL, () => shelf.current?.scrollToEnd({ animated: true }))
    else if (toCollarsFirst) toCollars()
  }
  const findCollars = (x: number) => {
    const isNew = place.current === undefined
    place.current = x
    if (isNew) follow()
  }
  return { shelf, findCollars, toCollars }
}

function Section({ title, onPlace, children }: { title: string; onPlace?: (x: number) => void; children: ReactNode }) {
  const { u } = useLayout()
  return (
    <View onLayout={onPlace && (({ nativeEvent }) => onPlace(nativeEvent.layout.x))} style={{ gap: 2 * u }}>
      <Label size={4.4} outline color={look.gold}>
        {title}
      </Label>
      <View style={{ height: useBoxHeight() }}>
        <Row>{children}</Row>
      </View>
    </View>
  )
}

function Row({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  return <View style={{ flex: 1, flexDirection: 'row', gap: BOX.gap * u }}>{children}</View>
}
