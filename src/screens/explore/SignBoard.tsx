import { StyleSheet, View } from 'react-native'
import { Label, look, SpringWrapper, useLayout } from '../../kit'
import { PopIn } from '../../kit/motion/PopIn'
import { Vector } from '../../platform/vector'
import { useTalk } from './useTalk'

/** A board on its post before the darkened map. Any tap closes it. */
export function SignBoard({ signText, closeSign }: { signText: string; closeSign: () => void }) {
  const { u } = useLayout()
  const say = useTalk()
  return (
    <SpringWrapper label="Close" sound="none" disableAnimation onPress={closeSign} myStyle={styles.dark}>
      <PopIn origin="center" style={styles.middle}>
        <Vector box={[0, 0, 120, 100]} shapes={board} width={120 * u} height={100 * u} style={{ position: 'absolute', bottom: 0 }} />
        <View style={[styles.middle, { width: 100 * u, height: 56 * u, marginTop: -9 * u }]}>
          <Label verbatim size={7} weight={900} color="#5a3424" align="center" lines={4}>
            {say(signText)}
          </Label>
        </View>
      </PopIn>
    </SpringWrapper>
  )
}

const planks = 'M3.2 21L61 19.4L116.6 21.4L115.4 38.6L117 40L116 58L116.6 76.4L59 75L3.6 76L4.4 58.4L2.8 56L4 39z'
const nail = (x: number, y: number) => `M${x - 1.1} ${y}a1.1 1.1 0 1 0 2.2 0a1.1 1.1 0 1 0 -2.2 0z`
const board = [
  { d: 'M55.6 12.4h9.4V101h-9.4z', fill: '#b9703c', stroke: look.ink, strokeWidth: 1.2 },
  { d: 'M62.2 13v88h2.2V13z', fill: '#98552a' },
  { d: planks, fill: '#e5ab74', stroke: look.ink, strokeWidth: 1.3 },
  { d: 'M4.2 22L61 20.4L115.6 22.3v1.5L61 22L4.2 23.6z', fill: '#f6cb9a' },
  { d: 'M4 39L60 38L115.4 38.8M4.2 57.8L60 57L116 57.8', stroke: '#b9773f', strokeWidth: 0.8 },
  {
    d: 'M14 29q10 -2 22 -.6t18 -.6M74 33q10 1.4 20 0M12 45q8 -1.6 16 0M88 52q10 -1.8 18 0M22 68q12 -2.4 26 0M72 64q16 2 30 -1',
    stroke: '#cb8f58',
    strokeWidth: 0.5,
  },
  { d: [28.5, 48.5, 67].map(y => nail(8, y) + nail(111.6, y)).join(''), fill: '#7b7590', stroke: look.ink, strokeWidth: 0.5 },
]

const styles = StyleSheet.create({
  dark: { position: 'absolute', inset: 0, backgroundColor: 'rgba(34,29,63,.82)', zIndex: 40 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
