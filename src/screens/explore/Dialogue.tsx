import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { CloseButton, Frame, Label, look, Panel, Picture, SpringWrapper, soundPlayer, useLayout } from '../../kit'
import { PopIn } from '../../kit/motion/PopIn'
import { useTyping } from '../../kit/texts/Typewriter'
import { useAtOpening } from '../../platform/opening'
import { useRemote } from '../../platform/remote'
import { Vector } from '../../platform/vector'
import { getCharacter } from '../../rules/school/characters'
import type { Line } from './meet'
import { useTalk } from './useTalk'

const LETTER = 30
const onwards = [{ d: 'M0 0H10L5 6z', fill: '#3366c9' }]

type Props = { dialogue: readonly Line[]; close: () => void }

/** A conversation, line by line. A tap anywhere leads on, and closes it after the last line. */
export function Dialogue({ dialogue, close }: Props) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const { globalVolume } = useRemote()
  const [index, setIndex] = useState(0)
  const line = dialogue[index]
  useAtOpening(() => void soundPlayer.playClick(null, globalVolume))

  const goOn = () => (index >= dialogue.length - 1 ? close() : setIndex(index + 1))
  const box: ViewStyle = { width: responsiveWidth(75), height: responsiveHeight(40) }
  return (
    <View style={styles.over}>
      <SpringWrapper label="Continue" disableAnimation onPress={goOn} myStyle={StyleSheet.absoluteFill} />
      <View style={[styles.foot, { paddingBottom: u }]}>
        <View style={[styles.letsThrough, box]}>
          <PopIn origin="center" style={styles.still}>
            <Frame style={styles.fill} contentStyle={{ padding: 5.4 * u }}>
              <Panel kind="paper" style={styles.fill} />
            </Frame>
            {line && <Said key={index} line={line} />}
          </PopIn>
          {!line?.noBox && <CloseButton onPress={close} style={{ position: 'absolute', right: -2.4 * u, top: -2.4 * u }} />}
        </View>
      </View>
    </View>
  )
}

function Said({ line }: { line: Line }) {
  const { u } = useLayout()
  const say = useTalk()
  const { which, isLeft = false, noBox, source } = line
  const text = say(line.text)
  const typed = useTyping(text, 0, noBox ? 0 : LETTER)
  const side = isLeft ? 'left' : 'right'
  const room = { [isLeft ? 'left' : 'right']: noBox ? 9 * u : 46 * u, [isLeft ? 'right' : 'left']: 9 * u }
  const plate: ViewStyle = {
    position: 'absolute',
    bottom: 5 * u,
    [side]: 8 * u,
    width: 34 * u,
    paddingVertical: 0.8 * u,
    borderRadius: 2 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: '#1f8a80',
  }
  return (
    <View style={styles.still}>
      {!noBox && (
        <View style={[styles.portrait, { [side]: 4 * u, bottom: 6 * u, height: 35 * u }]}>
          <Picture name={source ?? getCharacter('').portrait.source} size={42 * u} flip={!isLeft} />
        </View>
      )}
      {!noBox && !!which && (
        <View style={plate}>
          <Label verbatim size={3.4} outline align="center" lines={1}>
            {say(which)}
          </Label>
        </View>
      )}
      <View style={[styles.text, room]}>
        <Label verbatim size={4.7} weight={800} color={look.ink} align={noBox ? 'center' : 'left'}>
          {typed}
        </Label>
      </View>
      <View style={[styles.more, { bottom: 6.6 * u }]}>
        <Vector box={[0, 0, 10, 6]} shapes={onwards} width={3 * u} height={1.8 * u} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  over: { position: 'absolute', inset: 0, zIndex: 30 },
  foot: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', pointerEvents: 'box-none' },
  letsThrough: { pointerEvents: 'box-none' },
  fill: { flex: 1 },
  still: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  portrait: { position: 'absolute', overflow: 'hidden' },
  text: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  more: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
})
