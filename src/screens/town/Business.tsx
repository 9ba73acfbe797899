import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Picture, useLayout } from '../../kit'
import { Pointer } from '../../kit/buttons/Pointer'
import { Coin } from '../../kit/pictures/smallPictures'
import type { CurrentShop } from '../../rules/rewards/rewardRecords'
import { FIRST_SHOP_PRICE, getNextShops } from '../../rules/rewards/shops'
import { withCommas } from '../../rules/texts/numberTexts'
import { BusinessBar } from './BusinessBar'
import { Meadow } from './PlayersShop'
import { StreetView } from './StreetThings'
import { getShopImg } from './shopImages'

const fromGame = props('currentShop', 'coins', 'setCurrentShop', 'collectCoins')

/** The player's shop with the coins that wait, and the two that could follow it. */
function Business({ currentShop, coins, setCurrentShop, collectCoins }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const { level } = currentShop
  const next = getNextShops(level)
  const isFirst = level === 0
  return (
    <View style={[styles.row, { gap: 2 * u, paddingTop: 1.4 * u }]}>
      {!isFirst && <OwnShop shop={currentShop} collectCoins={collectCoins} />}
      {next.length > 0 && (
        <View style={styles.fill}>
          <View style={[styles.heading, { height: (isFirst ? 8 : 10) * u }]}>
            {isFirst ? (
              <Label size={5} outline>
                {'Select A Shop To Buy'}
              </Label>
            ) : (
              <>
                <Label size={4.6} outline lines={1}>
                  <Label size={4.6} outline color={look.gold}>
                    {'Upgrade'}
                  </Label>
                  {' Your Shop'}
                </Label>
                <Label size={3} outline lines={1}>
                  {'Choose between upgrades.'}
                </Label>
              </>
            )}
          </View>
          <View style={[styles.row, { gap: 1.8 * u }]}>
            {next.map(shop => (
              <Choice
                key={shop.name}
                shop={shop}
                isFirst={isFirst}
                canPay={coins >= shop.price}
                isPointed={isFirst && coins >= FIRST_SHOP_PRICE}
                onBuy={() => setCurrentShop(shop)}
              />
            ))}
          </View>
        </View>
      )}
    </View>
  )
}

export default withGame(fromGame, Business)

function OwnShop({ shop, collectCoins }: Pick<Props<typeof fromGame>, 'collectCoins'> & { shop: CurrentShop }) {
  const { u } = useLayout()
  const size = 39 * u
  return (
    <StreetView style={[styles.fill, styles.own, { padding: 1.4 * u }]}>
      <Label size={5.4} outline lines={1} style={styles.name}>
        {shop.name}
      </Label>
      <Panel kind="night" style={[styles.facts, { right: 1.4 * u, top: 1.2 * u, paddingHorizontal: 1.8 * u, paddingVertical: u }]}>
        <Fact name="Level:" value={shop.level} />
        <Fact name="Max:" value={`${shop.maxHours} hours`} />
        <Fact name="Coins Per Hr:" value={shop.perHour} />
      </Panel>
      <View style={{ marginBottom: 0.4 * u }}>
        <Meadow size={size} />
        <Picture name={getShopImg(shop.name).src} size={size} flip style={StyleSheet.absoluteFill} />
      </View>
      <BusinessBar which="business" shop={shop} collectCoins={collectCoins} />
    </StreetView>
  )
}

type ChoiceProps = { shop: CurrentShop; isFirst: boolean; canPay: boolean; isPointed: boolean; onBuy: () => void }

function Choice({ shop, isFirst, canPay, isPointed, onBuy }: ChoiceProps) {
  const { u } = useLayout()
  const { name, level, maxHours, perHour, price } = shop
  const facts: ViewStyle = isFirst ? { flexDirection: 'row', gap: 2.4 * u } : { alignItems: 'center' }
  return (
    <Panel style={[styles.choice, { padding: 1.4 * u }]}>
      <Label size={4} weight={900} lines={1}>
        {name}
      </Label>
      <Picture name={getShopImg(name).src} flip style={styles.picture} />
      <View style={facts}>
        <Fact name="Level:" value={level} />
        <Fact name="Max:" value={`${maxHours} hours`} />
        <Fact name="Coins/Hr:" value={perHour} />
      </View>
      <View style={[styles.price, { gap: 0.8 * u }]}>
        <Label size={3.4} weight={800}>
          {'Price:'}
        </Label>
        <Coin height={5 * u} />
        <Label size={4.2} weight={900} color={canPay ? look.gold : '#ff8f80'}>
          {withCommas(price)}
        </Label>
      </View>
      <View style={styles.buy}>
        <Button kind={isFirst ? 'green' : 'orange'} text={isFirst ? 'Buy' : 'Upgrade'} textStyle={{ fontSize: 4 * u }} onPress={onBuy} />
        {isPointed && <Pointer right={3} bottom={7} />}
      </View>
    </Panel>
  )
}

function Fact({ name, value }: { name: string; value: string | number }) {
  const { u } = useLayout()
  return (
    <View style={{ flexDirection: 'row', gap: 0.8 * u }}>
      <Label size={3} color={look.mist}>
        {name}
      </Label>
      <Label size={3} weight={900}>
        {value}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, minWidth: 0 },
  row: { flex: 1, flexDirection: 'row' },
  heading: { alignItems: 'center', justifyContent: 'center' },
  own: { alignItems: 'center', justifyContent: 'flex-end' },
  name: { position: 'absolute', left: '2%', top: '2%' },
  facts: { position: 'absolute' },
  choice: { flex: 1, minWidth: 0, alignItems: 'center' },
  picture: { flex: 1, alignSelf: 'stretch' },
  price: { flexDirection: 'row', alignItems: 'center' },
  buy: { alignSelf: 'stretch' },
})
