import { type ReactNode, useContext, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { alert, Button, colors, Label, look, Panel, Picture, SpringWrapper, Stepper, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { Coin } from '../../kit/pictures/smallPictures'
import { getCollars } from '../../rules/beasts/collars'
import { collarFields, wornCollars } from '../../rules/beasts/lineupPlaces'
import { getTypeSources } from '../../rules/rewards/rewardIcons'
import { tradedItems } from '../../rules/rewards/tradedItems'
import { withCommas } from '../../rules/texts/numberTexts'

const fromGame = props('coins', 'points', 'potions', 'traps', 'food', 'collars', ...collarFields, 'showModal', 'sellItems', 'sellCollars')
type Mode = 'items' | 'collars'

/** Larger sales are asked about. */
const MANY = 10
/** The store opens once this window has gone. */
const UNTIL_STORE = 600

/** The trader buys what the player doesn't need. */
function TraderModal({ hideModal, ...game }: Props<typeof fromGame> & { hideModal: () => void }) {
  const { coins, collars } = game
  const { u } = useLayout()
  const owner = useContext(GameContext)
  const spare = getCollars(collars, ...wornCollars(game))
  const [mode, setMode] = useState<Mode>('items')
  const [index, setIndex] = useState(0)
  const [quantity, setQuantity] = useState(game.points > 0 ? 1 : 0)

  const goodsOf = (wanted: Mode) => (wanted === 'items' ? tradedItems.map(item => ({ ...item, count: game[item.which] })) : spare)
  const selected = goodsOf(mode)[index]
  const available = selected?.count ?? 0
  const amount = quantity * (selected?.price ?? 0)

  const setSelected = (next: number, nextMode = mode) => {
    setMode(nextMode)
    setIndex(next)
    setQuantity((goodsOf(nextMode)[next]?.count ?? 0) > 0 ? 1 : 0)
  }
  // A second press sells nothing, even before the screen shows the first.
  const isSold = useRef(false)
  isSold.current = false
  const sellHandler = () => {
    if (!selected || isSold.current) return
    isSold.current = true
    if ('which' in selected) game.sellItems(selected.which, quantity)
    else game.sellCollars(selected.name, quantity)
    setQuantity(0)
  }
  const sellAlert = () => {
    if (!selected || quantity === 0) return
    const ask = (what: string, kind: string) =>
      alert(`Sell ${quantity} ${what}?`, `Are you sure you want to sell these ${kind} for ${amount} coins?`, [
        { text: 'CANCEL', cancels: true },
        { text: 'YES', onPress: sellHandler },
      ])
    if (!('which' in selected)) ask(quantity > 1 ? `${selected.name}s` : selected.name, 'collars')
    else if (quantity >= MANY) ask(selected.which, 'items')
    else sellHandler()
  }
  const buy = () => {
    hideModal()
    owner.after(UNTIL_STORE, () => game.showModal('store'))
  }
  const tiles = mode === 'items' ? itemsOf(game) : spare.map(({ name, source, count }) => ({ title: name, source, count }))
  return (
    <View style={[styles.content, { paddingTop: 2.4 * u }]}>
      <View style={[styles.row, { gap: u }]}>
        <Coin height={6.4 * u} />
        <Label size={3.8} outline>
          {'Coins:'}
        </Label>
        <Label size={4.6} outline>
          {withCommas(coins)}
        </Label>
      </View>
      <Tiles tiles={tiles} index={index} onSelect={setSelected} scrolls={mode === 'collars'} />
      <View style={[styles.row, { gap: 1.8 * u, alignItems: 'flex-end' }]}>
        <Headed title="Quantity" style={{ flex: 1.35 }}>
          <Stepper
            label="Quantity"
            height={10}
            signs={['back', 'forward']}
            onLess={() => setQuantity(Math.max(0, quantity - 1))}
            onMore={() => setQuantity(Math.min(available, quantity + 1))}
            onLeast={() => setQuantity(0)}
            onMost={() => setQuantity(available)}
          >
            <Label size={5.4} weight={900} color="#7df06f">
              {quantity}
            </Label>
          </Stepper>
        </Headed>
        <Headed title="Amount" style={{ flex: 1 }}>
          <Panel kind="navy" style={[styles.row, styles.middle, { height: 10 * u, gap: 0.8 * u }]}>
            <Coin height={6.4 * u} />
            <Label size={5.4} weight={900} color={look.gold} lines={1}>
              {withCommas(amount)}
            </Label>
          </Panel>
        </Headed>
        <Button
          kind="green"
          size="big"
          text="SELL"
          onPress={sellAlert}
          textStyle={{ fontSize: 5.6 * u }}
          style={{ flex: 1.2, height: 13 * u }}
        />
      </View>
      <View style={[styles.row, { gap: 2.2 * u }]}>
        <Button
          text={mode === 'items' ? 'SELL COLLARS' : 'SELL ITEMS'}
          onPress={() => setSelected(0, mode === 'items' ? 'collars' : 'items')}
          style={styles.wide}
        />
        <Button text="BUY ITEMS" onPress={buy} style={styles.wide} />
      </View>
    </View>
  )
}

export default withGame(fromGame, TraderModal)

type Tile = { title: string; source: PictureName; count: number }

const itemsOf = (game: Pick<Props<typeof fromGame>, 'points' | 'potions' | 'traps' | 'food'>): Tile[] =>
  tradedItems.map(({ title, which }) => ({ title, source: getTypeSources(which), count: game[which] }))

type TilesProps = { tiles: readonly Tile[]; index: number; onSelect: (index: number) => void; scrolls: boolean }

/** What can be sold, with the player's number of it. */
function Tiles({ tiles, index, onSelect, scrolls }: TilesProps) {
  const { u } = useLayout()
  const height = 24 * u
  if (tiles.length === 0) {
    return (
      <Panel style={[styles.middle, { height }]}>
        <Empty text="You do not have any collars to sell." />
      </Panel>
    )
  }
  const row = tiles.map(({ title, source, count }, at) => {
    const isSelected = at === index
    const box: ViewStyle = {
      height,
      padding: 1.2 * u,
      alignItems: 'center',
      justifyContent: 'space-between',
      borderRadius: 2.6 * u,
      borderWidth: 0.8 * u,
      borderColor: isSelected ? colors.buttonColor : look.deepBlue,
      backgroundColor: isSelected ? look.paper : look.deepBlue,
    }
    const color = isSelected ? look.ink : look.white
    return (
      <SpringWrapper
        key={title}
        onPress={() => onSelect(at)}
        toValue={0.94}
        selected={isSelected}
        label={`${title}: ${count}`}
        myStyle={[box, scrolls ? { width: 31 * u } : styles.fill]}
      >
        <Label size={3.3} weight={800} color={color} align="center" lines={scrolls ? 2 : 1}>
          {title}
        </Label>
        <Picture name={source} size={(scrolls ? 9 : 10.4) * u} />
        <Label size={4.2} weight={900} color={color}>
          {`x${count}`}
        </Label>
      </SpringWrapper>
    )
  })
  if (!scrolls) return <View style={[styles.row, { gap: 1.8 * u }]}>{row}</View>
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.scroll} contentContainerStyle={{ gap: 1.8 * u }}>
      {row}
    </ScrollView>
  )
}

function Headed({ title, children, style }: { title: string; children: ReactNode; style: ViewStyle }) {
  const { u } = useLayout()
  return (
    <View style={[style, { gap: 0.7 * u }]}>
      <Label size={3.1} outline align="center">
        {title}
      </Label>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flex: 1, justifyContent: 'space-between' },
  row: { flexDirection: 'row', alignItems: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  wide: { flex: 1 },
  scroll: { flexGrow: 0 },
})
