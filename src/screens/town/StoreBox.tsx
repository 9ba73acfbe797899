import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { Badge, Label, look, Picture, Rays, Sign, SpringWrapper, useLayout } from '../../kit'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { createLayout } from '../../kit/layout'
import { Coin } from '../../kit/pictures/smallPictures'
import { halves } from '../../kit/tones'
import { numberWithCommas } from '../../rules/texts/numberTexts'

/** About the width of the large boxes, and the room between all, in u. */
export const BOX = { width: 46, gap: 1.8 }
/** Between two sections, in u. */
export const SECTION_GAP = 3

/** A box that is higher looks empty. In u. */
export const HIGHEST = 76
/** In points: what the window leaves for the boxes. */
export const roomFor = ({ u, height }: { u: number; height: number }) => 0.87 * height - 25 * u

/** In points: the boxes fill the window, as long as that becomes them. */
export function useBoxHeight(): number {
  const layout = useLayout()
  return Math.min(HIGHEST * layout.u, roomFor(layout))
}

/** The last boxes of the shelf fill the window, so that none of them is cut when it opens at its end. */
function useBoxWidth(): number {
  const { u } = useLayout()
  const window = useWindowDimensions()
  const room = 0.87 * window.width
  const count = Math.max(2, Math.round(room / (BOX.width * u)))
  // The sections keep the distance of the window, however large the boxes are.
  return (room - (count - 2) * BOX.gap * u - SECTION_GAP * createLayout(window).u) / count
}

/** A large box: its name, what it gives, its picture in rays of light, and the price. */
type StoreBoxProps = {
  title: string
  lines: readonly string[]
  /** In coins. */
  price: number
  children: ReactNode
  onPress: () => void
  /** Deals are orange. */
  isDeal?: boolean
  /** Lies over the corner. */
  tag?: ReactNode
}

export function StoreBox({ title, lines, price, children, onPress, isDeal, tag }: StoreBoxProps) {
  const { u } = useLayout()
  const color = isDeal ? buttonKinds.orange : look.deepBlue
  const height = useBoxHeight()
  const width = useBoxWidth()
  const rays = height + 24 * u
  return (
    <SpringWrapper
      onPress={onPress}
      toValue={0.95}
      label={`${title}, ${lines.join(', ')}, ${numberWithCommas(price)} coins`}
      myStyle={[useEdge(), styles.fill, { width, backgroundColor: color }]}
    >
      <View style={[styles.inside, { borderRadius: 2 * u }, isDeal && halves(color, '#e3922f')]}>
        <Rays
          size={rays}
          color="#ffffff"
          opacity={isDeal ? 0.22 : 0.13}
          style={{ position: 'absolute', left: (width - rays) / 2, top: (height - rays) / 2 }}
        />
        <View style={{ alignItems: 'center', paddingTop: 1.8 * u, paddingHorizontal: u }}>
          <Label size={4} outline lines={2} align="center">
            {title}
          </Label>
          {lines.map(line => (
            <Label key={line} size={2.9} outline align="center" lines={2}>
              {line}
            </Label>
          ))}
        </View>
        <View style={styles.picture}>{children}</View>
        <Price price={price} />
      </View>
      {tag}
    </SpringWrapper>
  )
}

type SmallBoxProps = {
  title: string
  picture: PictureName
  /** In coins. A gift has none. */
  price?: number
  onPress: () => void
  /** A gift calls with its mark until it was collected. */
  gift?: 'waiting' | 'collected'
}

export function SmallBox({ title, picture, price, onPress, gift }: SmallBoxProps) {
  const { u } = useLayout()
  const isCollected = gift === 'collected'
  // What was taken is quiet, but solid: the town must not shine through it.
  const box: ViewStyle = { width: 26 * u, backgroundColor: isCollected ? '#8fa3c8' : gift ? '#3a70d2' : look.deepBlue }
  return (
    <SpringWrapper
      onPress={onPress}
      disabled={isCollected}
      toValue={0.94}
      label={`${title}, ${priceText(price)}${gift ? '' : ' coins'}`}
      myStyle={[useEdge(), styles.fill, box]}
    >
      <View style={[styles.inside, { borderRadius: 1.9 * u }]}>
        <View style={styles.picture}>
          {!isCollected && <Picture name="ui/light/glow" size={26 * u} style={styles.glow} />}
          <Picture name={picture} size={12.6 * u} style={isCollected && { opacity: 0.55 }} />
        </View>
        <Label
          size={3.2}
          weight={900}
          color={isCollected ? look.ink : look.white}
          lines={1}
          align="center"
          style={{ marginBottom: 0.8 * u }}
        >
          {title}
        </Label>
        <Price price={price} gift={gift} />
      </View>
      {gift === 'waiting' && <Badge />}
    </SpringWrapper>
  )
}

function useEdge(): ViewStyle {
  const { u } = useLayout()
  return { borderWidth: 0.55 * u, borderColor: look.ink, borderRadius: 2.5 * u }
}

const priceText = (price?: number) => (price === undefined ? 'Free' : numberWithCommas(price))

const toPay = props('coins')

/** What the player can pay is bright, what not yet is dark and red. */
const Price = withGame(toPay, ({ coins, price, gift }: Props<typeof toPay> & Pick<SmallBoxProps, 'price' | 'gift'>) => {
  const { u } = useLayout()
  const isDear = price !== undefined && coins < price
  const back = gift === 'collected' ? '#b7c4de' : gift ? buttonKinds.green : isDear ? look.well : '#3487dd'
  return (
    <View style={[styles.price, { height: (gift ? 6 : 6.6) * u, gap: 0.8 * u, backgroundColor: back }]}>
      {gift === 'collected' && <Sign name="check" size={4} color="#1f7a2c" outline={false} />}
      {!gift && <Coin height={4.4 * u} />}
      <Label
        size={3.6}
        weight={900}
        outline={gift !== 'collected' && !isDear}
        color={gift === 'collected' ? look.quiet : isDear ? '#ffa9a1' : look.white}
      >
        {priceText(price)}
      </Label>
    </View>
  )
})

const styles = StyleSheet.create({
  fill: { flex: 1 },
  inside: { flex: 1, overflow: 'hidden' },
  // A title turns over where it is pressed: here the whole box is one button.
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  glow: { position: 'absolute', opacity: 0.55 },
  price: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
})
