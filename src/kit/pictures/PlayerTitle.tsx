import { useContext, useState } from 'react'
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { useOwner } from '../../platform/owner'
import type { TitleRecord } from '../../rules/rewards/questRecords'
import { Beast, Label, look, Picture, type ScreenLayout, SpringWrapper, useReducedMotion } from '..'
import { Inside } from '../buttons/inside'
import { useNativeDriver } from '../motion/easing'

const HALF_FLIP = 500

const plates: Partial<Record<string, PictureName>> = {
  leader: 'ui/titles/yellow1',
  competition_winner: 'ui/titles/red1',
  medal_winner: 'ui/titles/red2',
  beasts: 'ui/titles/green1',
}

/** What a title shows: of a value with tiers, the tier that the player reached. */
export function shownTitle({ title, requirements, attack, life, index = 0 }: TitleRecord) {
  const shown = (value: string | number | readonly (string | number)[]) => (typeof value === 'object' ? value[index] : value)
  return { name: shown(title), requirement: shown(requirements), attack: shown(attack), life: shown(life) }
}

type Props = { title: TitleRecord; layout: ScreenLayout; style?: StyleProp<ViewStyle>; textSize?: number }

/** A title on its plate. A tap turns it over: the back tells what it gives and how it was won. */
export function PlayerTitle({ title, layout, style, textSize }: Props) {
  const { u } = layout
  // A shop's box says all this by itself.
  const echoes = useContext(Inside)
  const owner = useOwner()
  const still = useReducedMotion()
  const [back, setBack] = useState(false)
  const [flipping, setFlipping] = useState(false)
  const [open] = useState(() => new Animated.Value(1))
  const plate = plates[title.type ?? ''] ?? 'ui/titles/blue1'
  const { name, requirement, attack, life } = shownTitle(title)

  const turn = (toValue: 0 | 1) =>
    Animated.timing(open, { toValue, duration: HALF_FLIP, easing: Easing.inOut(Easing.quad), useNativeDriver }).start()
  const flip = () => {
    if (flipping) return
    setFlipping(true)
    turn(0)
    owner.after(HALF_FLIP, () => {
      setBack(!back)
      setFlipping(false)
      turn(1)
    })
  }

  const small = textSize ? { fontSize: textSize } : undefined
  const face: ViewStyle = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: u, paddingHorizontal: 7 * u }
  return (
    <SpringWrapper onPress={flip} echoes={echoes} disableAnimation myStyle={[{ width: layout.responsiveWidth(24), height: 11 * u }, style]}>
      <Animated.View style={[styles.plate, face, still ? { opacity: open } : { transform: [{ scaleY: open }] }]}>
        <Picture name={plate} fit="fill" style={StyleSheet.absoluteFill} />
        {back ? (
          <>
            <View>
              <Label size={2.3} outline style={small}>{`Attack: ${attack}`}</Label>
              <Label size={2.3} outline style={small}>{`Life: ${life}`}</Label>
            </View>
            <Label size={2.3} weight={800} color={look.white} lines={3} style={[styles.requirement, small]}>
              {requirement}
            </Label>
          </>
        ) : (
          <>
            <Label outline lines={1} align="center" style={small}>
              {name}
            </Label>
            {!!title.img && <Beast beast={title.img} type="face" size={6 * u} />}
          </>
        )}
      </Animated.View>
    </SpringWrapper>
  )
}

const styles = StyleSheet.create({
  plate: { flex: 1, alignSelf: 'stretch' },
  requirement: { flexShrink: 1 },
})
