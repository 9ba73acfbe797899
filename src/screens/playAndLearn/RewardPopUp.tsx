import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Frame, Label, Panel, Picture, soundPlayer, useLayout } from '../../kit'
import { useAtOpening } from '../../platform/opening'
import { useRemote } from '../../platform/remote'
import { organizeVocab } from '../../rules/course/vocabLists'
import { openerOf } from '../../rules/modalProps'

const fromGame = props(
  'modalProps',
  'grade',
  'hiddenGrade',
  'vocabCommonWords',
  'vocabNumbers',
  'vocabVerbs',
  'vocabGrammar',
  'sentences',
  'books',
  'setScreen',
)
type NewVocab = ReturnType<typeof organizeVocab>

/** A trap for a new grade or a stretch of the road, and the vocabulary that came with it. */
function RewardPopUp({ modalProps, setScreen, ...game }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const { globalVolume } = useRemote()
  const { text = 'For advancing a grade, you were given a trap.', showVocab } = openerOf<'rewardPopUp'>(modalProps)
  const [unlocked] = useState(() => {
    const { grade, hiddenGrade, vocabCommonWords, vocabNumbers, vocabVerbs, vocabGrammar, sentences, books = [] } = game
    return showVocab && organizeVocab(grade, hiddenGrade, vocabCommonWords, vocabNumbers, vocabVerbs, vocabGrammar, sentences, books)
  })
  // It sounds once, however loud the game is later.
  useAtOpening(() => soundPlayer.playPoint(null, globalVolume))

  const hasVocab = !!unlocked && (!!unlocked.noNewVocab || !!unlocked.commonWords)
  const column: ViewStyle = { flex: 1, minWidth: 0, alignItems: 'center', justifyContent: 'center', gap: 2 * u }
  return (
    <Frame
      ground={{ light: '#4b2f9e' }}
      style={{ width: (hasVocab ? 168 : 120) * u }}
      contentStyle={{ alignItems: 'center', gap: 2 * u, paddingTop: 8 * u }}
    >
      <View style={[styles.row, { gap: 3 * u }]}>
        {hasVocab && (
          <View style={column}>
            <Unlocked unlocked={unlocked} hiddenGrade={game.hiddenGrade} />
          </View>
        )}
        <View style={column}>
          <Label size={4.8} outline align="center">
            {'You Received a Trap!'}
          </Label>
          <Picture name="icons/trap" size={30 * u} />
          <Label size={3.6} outline align="center">
            {text}
          </Label>
        </View>
      </View>
      <Button
        kind="green"
        size="big"
        text="Go Use Trap "
        icon={<Picture name="icons/trap" size={7 * u} />}
        onPress={() => setScreen('trapBeast')}
        style={{ minWidth: 54 * u }}
      />
    </Frame>
  )
}

export default withGame(fromGame, RewardPopUp)

const lines = [
  ['commonWords', 'Common Words:'],
  ['numbers', 'Numbers:'],
  ['verbs', 'Verbs:'],
  ['grammar', 'grammar:'],
  ['sentences', 'Sentences:'],
  ['books', 'Books:'],
] as const

function Unlocked({ unlocked, hiddenGrade }: { unlocked: NewVocab; hiddenGrade: number }) {
  const { u } = useLayout()
  const box: ViewStyle = { alignSelf: 'stretch', paddingHorizontal: 2.6 * u, paddingVertical: 1.6 * u, gap: 0.8 * u }
  if (unlocked.noNewVocab) {
    return (
      <Panel style={{ ...box, alignItems: 'center' }}>
        <Label size={3.8} align="center">
          {'To unlock new vocab:'}
        </Label>
        <Label size={4.6} weight={900} align="center">{`Advance past \nGrade ${hiddenGrade}`}</Label>
      </Panel>
    )
  }
  return (
    <>
      <Label size={4.8} outline align="center">
        {'You Unlocked New Vocab!'}
      </Label>
      <Panel style={box}>
        {lines
          .filter(([category]) => category !== 'books' || unlocked.books)
          .map(([category, label]) => (
            <View key={category} style={styles.line}>
              <Label size={3.6}>
                <Label size={3.6} weight={900}>
                  {'New '}
                </Label>
                {label}
              </Label>
              <Label size={3.8} weight={900}>
                {unlocked[category]}
              </Label>
            </View>
          ))}
      </Panel>
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexDirection: 'row', alignSelf: 'stretch' },
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
})
