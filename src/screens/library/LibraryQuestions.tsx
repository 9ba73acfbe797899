import { useState } from 'react'
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, Picture, TextField, useLayout } from '../../kit'
import { SpeechBubble } from '../../kit/frames/SpeechBubble'
import { Character } from '../../kit/pictures/Character'
import { useStudied } from '../../kit/texts/useTexts'
import type { BookQuestion } from '../../rules/course/courseRecords'
import { lookUp } from '../../rules/lookUp'
import { getReward } from './bookTexts'

const fromGame = props('bookQuestions', 'booksObj', 'answerBookQuestion', 'setCustom')
type Given = Props<typeof fromGame> & {
  /** The id of the library's current book, if there is one. */
  book?: number
}

/** Lyss and Liam ask about the current book. */
function LibraryQuestions({ book, bookQuestions, booksObj, ...game }: Given) {
  const { u, responsiveHeight } = useLayout()
  const studied = useStudied()
  const questions = lookUp(bookQuestions ?? {}, book) ?? []
  const panel: ViewStyle = {
    borderRadius: 2.6 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: '#dfe8fb',
    overflow: 'hidden',
  }
  const band: ViewStyle = {
    minHeight: 11.2 * u,
    paddingVertical: 0.8 * u,
    borderBottomWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: '#2c58b9',
    boxShadow: `inset 0 ${0.5 * u}px 0 #6d93e6`,
  }
  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === 'ios' ? 'padding' : undefined}
      keyboardVerticalOffset={responsiveHeight(15.5)}
      style={styles.side}
    >
      <View style={[styles.panel, panel]}>
        <View style={[styles.band, band]}>
          <Label size={4.2} outline>
            {'Book Questions'}
          </Label>
          {questions[0] && (
            <Label verbatim spokenIn={studied} size={2.9} weight={800} color={look.mist} lines={1}>
              {questions[0].book}
            </Label>
          )}
        </View>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ padding: 2 * u, paddingTop: 6 * u, gap: 5 * u }}>
          {questions.length === 0 && (
            <Label size={3.7} weight={800} color={look.ink} align="center">
              {'Choose a book, and Lyss and Liam will ask you about it.'}
            </Label>
          )}
          {questions.map((data, index) => (
            <LibraryQuestionsItem
              key={`${book} ${data.question}`}
              data={data}
              index={index}
              isRead={lookUp(booksObj, book) !== undefined}
              onAnswer={typed => game.answerBookQuestion(book!, index, typed)}
              setCustom={game.setCustom}
            />
          ))}
        </ScrollView>
      </View>
    </KeyboardAvoidingView>
  )
}

export default withGame(fromGame, LibraryQuestions)

const speakers = [
  { name: 'Lyss', color: '#1f8a80' },
  { name: 'Liam', color: '#2f6fc9' },
] as const

const rewardPictures: Record<string, PictureName> = { points: 'icons/point', potions: 'icons/potion', coins: 'icons/coins' }

type ItemProps = Pick<Given, 'setCustom'> & {
  data: BookQuestion
  index: number
  /** The book has been opened before: until then the fields wait quietly. */
  isRead: boolean
  /** Tells whether the answer is right. */
  onAnswer: (typed: string) => boolean
}

function LibraryQuestionsItem({ data: { question, reward, completed }, index, isRead, onAnswer, setCustom }: ItemProps) {
  const { u, responsiveHeight } = useLayout()
  const [answer, setAnswer] = useState('')
  const { name, color } = speakers[index % 2]!
  const checkAnswer = () => {
    setAnswer('')
    if (!onAnswer(answer)) setCustom('showAlert', `${name} says: "That is not correct."`)
  }
  const picture = lookUp(rewardPictures, reward.type)
  const size = Math.min(responsiveHeight(24), 25 * u)
  return (
    <View style={styles.item}>
      <Character which={name} style={{ width: size, height: size, marginHorizontal: -0.13 * size }} />
      <SpeechBubble speaker={name} color={color} side="left" style={[styles.bubble, { marginLeft: 4 * u }]}>
        <Label size={3.7} weight={800} color={look.ink}>
          {question}
        </Label>
        {!completed && (
          <TextField
            label={question}
            value={answer}
            onChangeText={setAnswer}
            onSubmitEditing={checkAnswer}
            autoCorrect={false}
            autoCapitalize="none"
            returnKeyType="done"
            sign="pencil"
            style={[{ marginTop: u }, !isRead && { borderColor: '#6f93e0' }]}
          />
        )}
        <View style={[styles.reward, { gap: 0.6 * u, marginTop: 1.2 * u }]}>
          <Label size={3.1} weight={900} color="#2c58b9">
            {'Reward: '}
          </Label>
          <Label size={3.1} color={look.ink}>
            {getReward(reward)}
          </Label>
          {picture && <Picture name={picture} size={4.6 * u} />}
        </View>
        {completed && (
          <Picture name="icons/check" label="Answered" size={8 * u} style={{ position: 'absolute', right: 0.6 * u, top: -2.6 * u }} />
        )}
      </SpeechBubble>
    </View>
  )
}

const styles = StyleSheet.create({
  side: { flex: 1 },
  panel: { flexShrink: 1, flexGrow: 1 },
  band: { alignItems: 'center', justifyContent: 'center' },
  item: { flexDirection: 'row', alignItems: 'center' },
  bubble: { flex: 1, minWidth: 0 },
  reward: { flexDirection: 'row', alignItems: 'center' },
})
