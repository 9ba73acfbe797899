import type { ImageContentFit } from 'expo-image'
import { PixelRatio, type StyleProp, View, type ViewStyle } from 'react-native'
import type { Act } from '../../platform/animation'
import { useLayout } from '../layout'
import { Picture } from '../pictures/Picture'
import { BeastAnimation } from './BeastAnimation'
import { findKind } from './findKind'
import { mirrored } from './mirrored'

const stills = {
  /** The head. */
  face: 'sourceThumb',
  faceProfile: 'face',
  silhouette: 'silhouette',
  fullImage: 'fullImage',
} as const
/** A list would have the device unpack pictures many times as large as it shows. In pixels, both ways. */
const SMALL = 128
const moving = ['idle', 'attackWait', 'attack', 'attack1', 'nullAnimation'] as const

type StillType = keyof typeof stills
export type MovingType = (typeof moving)[number]

export type BeastProps = {
  /** The key of its kind. */
  beast?: string | null
  /** A picture or an animation; without it the full body stands still. */
  type?: StillType | MovingType
  /** Height and width in points. */
  size?: number
  style?: StyleProp<ViewStyle>
  /** Mirrored left to right: beasts look to the left by themselves. */
  reverse?: boolean
  resizeMode?: ImageContentFit | 'stretch'
  /** A third of a strike's length in ms. */
  attackSpeed?: number
  /** Told "attackWait" when a strike starts. */
  setAttack?: (type: 'attackWait') => void
  /** How far a strike has to reach, from its own middle to the opponent's, in points. */
  reach?: number
  /** Interrupts the breathing of an idle beast: "hurt", "daze", "cheer" or "fall". */
  act?: Act
  /** Given in line-up battles: of the views that share a type, only the one at `onBeastIndex` strikes. */
  orderedBeasts?: readonly unknown[]
  onBeastIndex?: number
  index?: number
  finishedLoading?: (index?: number, isEnemy?: boolean) => void
  isEnemy?: boolean
  bottom?: number
  noScale?: boolean
  ignoreSide?: boolean
  pointerEvents?: ViewStyle['pointerEvents']
}

/** A beast, wherever it appears. */
export function Beast(props: BeastProps) {
  const { beast, type, size, style, reverse, resizeMode = type === 'silhouette' ? 'contain' : 'cover' } = props
  const { responsiveHeight } = useLayout()
  if (isMoving(type)) return beast ? <BeastAnimation {...props} beast={beast} type={type} /> : null
  const kind = findKind(beast)
  const side = size ?? responsiveHeight(5)
  const still = type && Object.hasOwn(stills, type) ? stills[type] : 'source'
  const isSmall = still === 'fullImage' && side * PixelRatio.get() <= SMALL
  return (
    <View style={mirrored([{ width: side, height: side }, style], reverse)}>
      <Picture
        name={kind[isSmall ? 'smallImage' : still]}
        fit={resizeMode === 'stretch' ? 'fill' : resizeMode}
        style={{ width: '100%', height: '100%' }}
      />
    </View>
  )
}

const isMoving = (type?: string): type is MovingType => (moving as readonly (string | undefined)[]).includes(type)
