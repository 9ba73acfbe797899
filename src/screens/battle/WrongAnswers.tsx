import { useContext } from 'react'
import { ScrollView, View, type ViewStyle } from 'react-native'
import { missVoice, useSpeakers } from '../../game/speakers'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { alert, Button, Label, look, Sign, SpringWrapper, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { replaceDashes } from '../../kit/sounds/speech'
import { CARD_GAP, cardRow } from '../../kit/tables/cards'
import { TableGround } from '../../kit/tables/PaperTable'
import { breakable } from '../../kit/texts/roomForText'
import { tts } from '../../platform/tts'

const fromGame = props('incorrectArray', 'playTtsAudio', 'muteTts', 'defaultLanguage')

/** The wrong answers of this battle, the latest first, beside the right ones, which can be heard. */
function WrongAnswers({ incorrectArray, playTtsAudio, muteTts, defaultLanguage }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const game = useContext(GameContext)
  const speakers = useSpeakers()
  const play = (text: string) => {
    const say = () => alert('You do not have audio installed.')
    if (!playTtsAudio) missVoice(game, say)
    else if (muteTts) say()
    else void tts.speak(String(replaceDashes(text)), defaultLanguage)
  }
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * u,
    ...cardRow(u),
    paddingVertical: 1.6 * u,
    paddingHorizontal: 2.4 * u,
  }
  if (incorrectArray.length === 0)
    return <Empty large text="No wrong answers yet." more="What you get wrong in this battle will appear here." />
  return (
    <TableGround style={{ flex: 1 }}>
      <ScrollView bounces={false} contentContainerStyle={{ paddingTop: CARD_GAP * u }}>
        {[...incorrectArray].reverse().map(({ correctEnglish, correctSpanish, incorrectSpanish }, place) => {
          const number = incorrectArray.length - place
          return (
            <SpringWrapper key={number} toValue={0.98} sound="none" onPress={() => play(correctSpanish)} myStyle={row}>
              <View style={{ flex: 1 }}>
                <Label verbatim size={4} weight={800} color={look.ink}>
                  <Label size={4} weight={900} color={look.frame}>{`${number}.`}</Label>
                  {` ${correctEnglish}`}
                </Label>
              </View>
              <View style={{ flex: 1.2, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 1.6 * u }}>
                <Sign name="check" size={3.6} color="rgb(15, 142, 24)" outline={false} />
                <Label verbatim size={4.2} weight={900} color="rgb(15, 142, 24)" style={{ flexShrink: 1 }}>
                  {breakable(correctSpanish)}
                </Label>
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
              <View style={{ flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 1.4 * u }}>
                <Sign name="cross" size={3} color={look.red} outline={false} />
                <Label verbatim size={3.8} weight={800} color={look.red} style={{ flexShrink: 1 }}>
                  {breakable(incorrectSpanish)}
                </Label>
              </View>
            </SpringWrapper>
          )
        })}
      </ScrollView>
    </TableGround>
  )
}

export default withGame(fromGame, WrongAnswers)
