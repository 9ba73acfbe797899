/*
 * Draws the idle beast centred near the bottom of its parent, or nothing when the animation is
 * hidden; the layer ignores touches, so whatever lies beneath can still be pressed.
 */
import { StyleSheet, View } from 'react-native'
import { Beast, type ScreenLayout } from '../kit'

type Props = { curBeast: { img: string }; hideAnimation?: boolean; layout: Pick<ScreenLayout, 'responsiveHeight'> }

/** The selected beast in the cabin, as tall as the screen. */
export function HomeAnimate({ curBeast, hideAnimation, layout: { responsiveHeight } }: Props) {
  if (hideAnimation) return null
  return (
    <View style={[styles.ground, { bottom: responsiveHeight(11) }]}>
      <Beast beast={curBeast.img} type="idle" size={responsiveHeight(100)} />
    </View>
  )
}

const styles = StyleSheet.create({ ground: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' } })
