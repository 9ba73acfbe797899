import { useEffect, useRef, useState } from 'react'
import { Animated, View, type ViewStyle } from 'react-native'
import { Label, Picture, SpringWrapper, useReducedMotion } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { springBack, useNativeDriver } from '../../kit/motion/easing'
import type { CurrentShop } from '../../rules/rewards/rewardRecords'
import { BusinessBar } from './BusinessBar'
import { getShopImg } from './shopImages'
import { useStreet } from './useStreet'

/** The planned sizes are those of a higher screen. */
const SHARE = 0.63
const HIGHEST = 0.5625
const FOOT = 0.774

/** The player's own shop, or a cart that could be one, at the right end of the street. */
export function PlayersShop({ shop, onPress }: { shop: CurrentShop; onPress: () => void }) {
  const { u, width, height } = useStreet()
  const { src, sky, width: wide } = getShopImg(shop.name)
  const size = Math.min((width * wide * SHARE) / 100, height * HIGHEST)
  const area: ViewStyle = { position: 'absolute', right: 0, top: 0, width: width * 0.33, height: height * 0.8 }
  const stands: ViewStyle = { position: 'absolute', right: width * 0.012, top: height * FOOT - size, width: size, height: size }
  const roof: ViewStyle = {
    position: 'absolute',
    right: width * 0.012,
    width: size,
    bottom: height * 0.8 - (height * FOOT - size * (1 - sky)) + u,
    alignItems: 'center',
  }
  return (
    <SpringWrapper onPress={onPress} toValue={0.96} label={shop.name || 'Buy Shop'} myStyle={area}>
      <Meadow size={size} style={stands} />
      <Rising name={shop.name} style={stands}>
        <Picture name={src} size={size} />
      </Rising>
      {shop.level > 0 ? (
        <View style={roof}>
          <BusinessBar which="mainMenu" shop={shop} />
        </View>
      ) : (
        <View style={[stands, { alignItems: 'center', justifyContent: 'center' }]}>
          <View
            style={[
              buttonFace(buttonKinds.green, u),
              { marginTop: size * 0.3, paddingHorizontal: 3 * u, paddingTop: 1.6 * u, paddingBottom: 2.4 * u, borderRadius: 2.6 * u },
            ]}
          >
            <Label size={4.8} outline align="center">
              {'Buy Shop'}
            </Label>
          </View>
        </View>
      )}
    </SpringWrapper>
  )
}

/** The grass on which a shop stands. */
export function Meadow({ size, style }: { size: number; style?: ViewStyle }) {
  const disc = (width: number, height: number, bottom: number, color: string) => (
    <View
      key={color}
      style={{
        position: 'absolute',
        left: (size * (1 - width)) / 2,
        bottom: size * bottom,
        width: size * width,
        height: size * height,
        borderRadius: '50%',
        backgroundColor: color,
      }}
    />
  )
  return (
    <View style={[{ width: size, height: size, pointerEvents: 'none' }, style]}>
      {disc(1.14, 0.2, -0.074, '#a9d48c')}
      {disc(1.06, 0.15, -0.048, '#bfe3a2')}
      {disc(0.94, 0.09, -0.02, 'rgba(42,60,60,.26)')}
    </View>
  )
}

/** A new house springs up where the old one stood. */
function Rising({ name, style, children }: { name: string; style: ViewStyle; children: React.ReactNode }) {
  const still = useReducedMotion()
  const [grown] = useState(() => new Animated.Value(1))
  const last = useRef(name)
  useEffect(() => {
    if (last.current === name) return
    last.current = name
    if (still) return
    grown.setValue(0)
    const rising = Animated.spring(grown, { toValue: 1, ...springBack, useNativeDriver })
    rising.start()
    return () => rising.stop()
  }, [name, still, grown])
  return <Animated.View style={[style, { transformOrigin: 'center bottom', transform: [{ scale: grown }] }]}>{children}</Animated.View>
}
