import { useContext } from 'react'
import { View, type ViewStyle } from 'react-native'
import { missVoice, useSpeakers } from '../../game/speakers'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { alert, Button, Label, look, Sign, SpringWrapper, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { FadingList } from '../../kit/frames/FadingList'
import { forVoice } from '../../kit/sounds/speech'
import { CARD_GAP, cardRow } from '../../kit/tables/cards'
import { TableGround } from '../../kit/tables/PaperTable'
import { useStudied } from '../../kit/texts/useTexts'
import { tts } from '../../platform/tts'
import { writtenAnswer } from './ReviewItem'

const fromGame = props('incorrectArray', 'playTtsAudio', 'muteTts', 'defaultLanguage')

const right: ViewStyle = { flex: 1.5, flexDirection: 'row', alignItems: 'center', backgroundColor: '#e6f7dc' }

/** The wrong answers of this battle, the latest first, beside the right ones, which can be heard. */
function WrongAnswers({ incorrectArray, playTtsAudio, muteTts, defaultLanguage }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const game = useContext(GameContext)
  const speakers = useSpeakers()
  const studied = useStudied()
  const play = (text: string) => {
    const say = () => alert('You do not have audio installed.')
    if (!playTtsAudio) missVoice(game, say)
    else if (muteTts) say()
    else void tts.speak(forVoice(text), defaultLanguage)
  }
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * u,
    ...cardRow(u),
    paddingVertical: 1.5 * u,
    paddingHorizontal: 2.4 * u,
  }
  if (incorrectArray.length === 0)
    return <Empty large text="No wrong answers yet." more="What you get wrong in this battle will appear here." />
  return (
    <TableGround style={{ flexShrink: 1, minHeight: 0 }}>
      <FadingList
        data={[...incorrectArray].reverse()}
        bounces={false}
        keyExtractor={(_, place) => `${incorrectArray.length - place}`}
        contentContainerStyle={{ paddingTop: CARD_GAP * u }}
        renderItem={({ item: answer, index: place }) => {
          const { correctEnglish, correctSpanish, incorrectSpanish, type } = answer
          const number = incorrectArray.length - place
          return (
            <SpringWrapper key={number} role="group" toValue={0.98} sound="none" onPress={() => play(correctSpanish)} myStyle={row}>
              <View style={{ flex: 1 }}>
                <Label verbatim spokenIn={type === 'grammar' ? studied : undefined} size={3.6} weight={700} color={look.soft}>
                  <Label size={3.6} weight={700} color={look.nothing}>{`${number}.`}</Label>
                  {` ${correctEnglish}`}
                </Label>
              </View>
              {/* What is to be learnt: the largest words, in one line below each other, each with its voice at the end. */}
              <View style={{ ...right, gap: 1.6 * u, borderRadius: 1.6 * u, paddingLeft: 2 * u, paddingRight: u }}>
                <Sign name="check" size={3.6} color="rgb(15, 142, 24)" outline={false} />
                <Label pieces={writtenAnswer(answer, correctSpanish)} size={5} weight={900} color="rgb(15, 142, 24)" style={{ flex: 1 }} />
                {speakers && (
                  <Button
                    label="Hear it"
                    kind="green"
                    icon={<Sign name="speaker" size={4.4} />}
                    onPress={() => play(correctSpanish)}
                    style={{ width: 8.4 * u, height: 8.4 * u, minHeight: 8.4 * u, borderRadius: 8.4 * u, paddingHorizontal: 0 }}
                  />
                )}
              </View>
              <View style={{ flex: 0.9, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 1.2 * u }}>
                <Sign name="cross" size={2.6} color={look.red} outline={false} />
                <Label
                  pieces={writtenAnswer(answer, incorrectSpanish)}
                  size={3.4}
                  weight={700}
                  color={look.red}
                  align="right"
                  style={{ flexShrink: 1, textDecorationLine: 'line-through' }}
                />
              </View>
            </SpringWrapper>
          )
        }}
      />
    </TableGround>
  )
}

export default withGame(fromGame, WrongAnswers)
