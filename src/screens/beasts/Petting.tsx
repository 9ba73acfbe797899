import { type ReactNode, useContext, useEffect, useState } from 'react'
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Label, look, Panel, Picture, SpringWrapper, useLayout } from '../../kit'
import { ThoughtBubble } from '../../kit/beasts/ThoughtBubble'
import { ease, useNativeDriver } from '../../kit/motion/easing'
import { useOwner } from '../../platform/owner'
import { Vector } from '../../platform/vector'
import { getEncouragement } from '../../rules/beasts/beastMood'
import { shownName } from '../../rules/beasts/beastNames'
import type { BeastRecord, CollarRecord } from '../../rules/beasts/beastRecords'
import { getCollarImage } from '../../rules/beasts/collars'
import type { Emoji } from '../../rules/beasts/emojis'
import { moodPicture } from './moodPicture'
import { useCabinRoom } from './useCabinRoom'

/** How long a beast enjoys it. */
const ENJOYS = 6_100
const HAND_STAYS = 400

type Own = {
  curBeast: BeastRecord
  indexSelected: number
  collarSelected: Partial<CollarRecord>
  mood: Emoji | null
  think: (fed?: boolean, petted?: boolean) => void
}
const fromGame = props('petting', 'petBeast', 'setCustom')

/** What lies over the beast: its thoughts and its collar, and the room in which it can be petted. */
export const Petting = withGame(
  fromGame,
  ({ curBeast, indexSelected, collarSelected, mood, think, petting, petBeast, setCustom }: Own & Props<typeof fromGame>) => {
    const game = useContext(GameContext)
    const { u, ground, slots, width, sizeOf, responsiveWidth, responsiveHeight } = useCabinRoom()
    const owner = useOwner()
    const [hand, setHand] = useState(false)
    const [praise, setPraise] = useState('')
    const { size, tall } = sizeOf(curBeast.img)

    const pet = () => {
      owner.after(HAND_STAYS, () => setHand(false))
      if (petting) return
      petBeast(indexSelected)
      setPraise(getEncouragement(curBeast.img))
      think(false, true)
      owner.after(ENJOYS, () => setPraise(''))
      game.after(ENJOYS, () => setCustom('petting', false))
    }
    const zone: ViewStyle = {
      position: 'absolute',
      left: (width - responsiveHeight(50)) / 2,
      bottom: ground,
      width: responsiveHeight(50),
      height: responsiveHeight(60),
      alignItems: 'center',
      justifyContent: 'center',
    }
    const bubble: ViewStyle = { position: 'absolute', left: width / 2 + size * 0.45, bottom: ground + size * tall * 0.8 }
    return (
      <>
        {!!collarSelected.name && (
          <CollarCushion name={collarSelected.name} bottom={slots.bottom + slots.height + 14 * u} right={responsiveWidth(27)} />
        )}
        <SpringWrapper
          onPress={pet}
          onPressIn={() => setHand(true)}
          disabled={petting}
          disableAnimation
          label={`Pet ${shownName(curBeast.name)}`}
          sound="playPoint"
          myStyle={zone}
        >
          {hand && <Picture name="icons/hand" size={responsiveHeight(15)} style={{ transform: [{ rotate: '315deg' }] }} />}
        </SpringWrapper>
        {!praise && mood && (
          <ThoughtBubble key={mood.name} which="cabin" imgSource={moodPicture(mood.name)} curBeast={curBeast} style={bubble} />
        )}
        {praise !== '' && (
          <>
            {mood && (
              <Passing from={500} until={2000} grows={1000} style={[styles.over, { bottom: ground + size * tall * 0.4 }]}>
                <Picture name={moodPicture(mood.name)} size={responsiveHeight(18)} />
              </Passing>
            )}
            <Passing from={0} until={4000} grows={500} style={[styles.over, { bottom: ground - 2 * u }]}>
              <Panel kind="paper" style={{ paddingHorizontal: 4 * u, paddingVertical: 2 * u, borderRadius: 6 * u }}>
                <Label size={4.4} weight={800} color={look.ink} align="center">
                  {praise}
                </Label>
              </Panel>
            </Passing>
          </>
        )}
      </>
    )
  },
)

/** A thick cushion, seen from the front, with its shadow. */
const cushion = [
  { d: 'M4 46a56 8 0 1 0 112 0a56 8 0 1 0 -112 0z', fill: 'rgba(42,26,58,.28)' },
  {
    d: 'M10 20C2 6 24 4 60 4C96 4 118 6 110 20C116 34 116 46 104 47C80 50 40 50 16 47C4 46 4 34 10 20Z',
    fill: '#7b55ee',
    stroke: look.ink,
    strokeWidth: 4,
  },
  { d: 'M10 22C30 32 90 32 110 22C115 34 115 45 104 46C80 49 40 49 16 46C5 45 5 34 10 22Z', fill: '#5a3bc4' },
  { d: 'M12 21C30 31 90 31 108 21', stroke: look.yellow, strokeWidth: 3 },
]

/** The collar that the beast wears lies beside it, where every kind leaves it to be seen. Its place is given from below and from the right. */
function CollarCushion({ name, bottom, right }: { name: string; bottom: number; right: number }) {
  const { u } = useLayout()
  const size = 13 * u
  return (
    <View style={[styles.cushion, { right: right - 3.5 * u, bottom: bottom - 2.6 * u, width: 20 * u }]}>
      <Picture name={getCollarImage(name)} size={size} style={{ marginBottom: -5.6 * u, zIndex: 1 }} />
      <Vector box={[0, 0, 120, 55]} shapes={cushion} width={20 * u} height={9.2 * u} />
    </View>
  )
}

type PassingProps = { children: ReactNode; from: number; until: number; grows: number; style: unknown }

/** Grows, stays and shrinks away. Times in ms from its appearance. */
function Passing({ children, from, until, grows, style }: PassingProps) {
  const [scale] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const to = (toValue: number) => Animated.timing(scale, { toValue, duration: grows, easing: ease, useNativeDriver })
    const passing = Animated.sequence([Animated.delay(from), to(1), Animated.delay(Math.max(0, until - from - grows)), to(0)])
    passing.start()
    return () => passing.stop()
  }, [scale, from, until, grows])
  return (
    <Animated.View style={[style as ViewStyle, { transform: [{ scale }] }]}>
      <View>{children}</View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  cushion: { position: 'absolute', alignItems: 'center', pointerEvents: 'none' },
  over: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
})
