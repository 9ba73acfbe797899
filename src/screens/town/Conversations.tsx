import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Platform, StyleSheet, type TextInput, type TextStyle, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Picture, soundPlayer, TextField, useLayout, useTexts } from '../../kit'
import { SpeechBubble } from '../../kit/frames/SpeechBubble'
import { useTyping } from '../../kit/texts/Typewriter'
import { useStudied } from '../../kit/texts/useTexts'
import { useTold } from '../../kit/texts/useTold'
import { useKeyboard } from '../../platform/keyboard'
import { useOwner } from '../../platform/owner'
import { useRemote } from '../../platform/remote'
import { Text } from '../../platform/text'
import { saysReading } from '../../questions/latinAnswer'
import { answersTalk } from '../../questions/typedAnswer'
import { convertGradeToNumber } from '../../rules/course/grades'
import { taughtIn } from '../../rules/course/languages'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import { getConversation, getCurrentConversation, type Speaker } from './conversations'

const speakers = { girl: 'lyss', guy: 'liam' } as const satisfies Record<string, Speaker>
const UNTIL_FOCUS = 50

const fromGame = props('language', 'grade', 'lyssConversations', 'liamConversations', 'setTownQuestionsFinished', 'setAchievements')
type Own = { speaker: keyof typeof speakers; hideModal: () => void }
type Stage = 'start' | 'finished' | 'conversation' | 'startOver' | 'end'

/** Somebody says something in the language studied, and the player writes the answer. */
function Conversations({ speaker, hideModal, language, grade, ...game }: Props<typeof fromGame> & Own) {
  const { u, height } = useLayout()
  const texts = useTexts()
  const { globalVolume } = useRemote()
  const which = speakers[speaker]
  // The reward must not exchange the conversation while the window closes.
  const [{ index, collected }] = useState(() => getCurrentConversation(convertGradeToNumber(grade), game[`${which}Conversations`]))
  const [talk] = useState(() => getConversation(language, which, index))
  const [stage, setStage] = useState<Stage>(collected ? 'finished' : 'start')
  const [at, setAt] = useState(0)
  const [typed, setTyped] = useState('')
  const isTyping = useKeyboard()
  const input = useFocus(stage === 'conversation', at)
  const line = talk.conversation[at]
  if (!line) return null

  const submit = () => {
    if (typed.trim() === '') return
    const isRight = answersTalk(typed, line.you, line.hasOwnWords) || saysReading(typed, line.latin, taughtIn(language), line.hasOwnWords)
    if (!isRight) {
      soundPlayer.playIncorrect(null, globalVolume)
      setStage('startOver')
      return
    }
    soundPlayer.playCorrect(null, globalVolume)
    game.setAchievements('townQuestionsAnswered')
    if (at === talk.conversation.length - 1) {
      // There are fewer conversations than the achievement asks for: one that was rewarded before counts again.
      if (collected) game.setAchievements('townQuestionsCompleteed')
      return setStage('end')
    }
    setAt(at + 1)
    setTyped('')
  }
  const startOver = () => {
    setAt(0)
    setTyped('')
    setStage('conversation')
  }
  const leave = () => {
    if (!collected) game.setTownQuestionsFinished(speaker, index, talk.reward)
    hideModal()
  }
  const stages: Record<Stage, { text?: string; studied?: string; button: string; press: () => void }> = {
    start: { text: talk.start, button: 'Start!', press: () => setStage('conversation') },
    finished: { text: talk.finished, button: 'Start!', press: () => setStage('conversation') },
    conversation: { studied: line.them, button: 'Submit', press: submit },
    startOver: { text: 'The correct answer was:', studied: line.model, button: 'Start Over', press: startOver },
    end: { text: talk.end, button: collected ? 'Goodbye!' : 'Collect', press: leave },
  }
  const { text, studied, button, press } = stages[stage]
  const isAsking = stage === 'conversation'
  const task = `Write in ${taughtIn(language)}: "${line.translated}".`
  const action = (style: ViewStyle) => (
    <Button kind="green" size="big" text={button} onPress={press} textStyle={{ fontSize: 5 * u }} style={[{ height: 12.6 * u }, style]} />
  )
  return (
    <View style={[styles.fill, { gap: 8 * u, paddingTop: 7.4 * u, paddingLeft: 2.6 * u }, isTyping && { marginTop: -height * 0.1 }]}>
      <Bubble text={text && texts(text)} studied={studied} hint={isAsking ? line.hint : undefined} isLarge={isAsking} />
      {isAsking && (
        <>
          <Panel kind="navy" style={{ paddingHorizontal: 2.6 * u, paddingVertical: 1.4 * u, gap: 0.6 * u }}>
            <Label size={3.5}>{line.hint}</Label>
            <Label size={3.9} color={look.gold}>
              {task}
            </Label>
          </Panel>
          <View style={[styles.row, { gap: 1.6 * u }]}>
            <TextField
              ref={input}
              label={task}
              value={typed}
              onChangeText={setTyped}
              autoComplete="off"
              autoCorrect={false}
              autoCapitalize="none"
              spellCheck={false}
              returnKeyType="done"
              style={{ flex: 1, height: 11.6 * u }}
              textStyle={{ fontSize: Math.max(16, 4.4 * u) }}
            />
            {action({ width: 32 * u })}
          </View>
        </>
      )}
      {(stage === 'start' || stage === 'end') && !collected && (
        <View style={[styles.row, styles.middle, { gap: 2 * u }]}>
          <Label size={4} outline>
            {'Reward:'}
          </Label>
          <Panel kind="navy" style={[styles.row, { gap: 1.6 * u, paddingHorizontal: 3.6 * u, paddingVertical: 1.8 * u }]}>
            <Picture name={getImageSource(talk.reward.type)} size={7.6 * u} />
            <Label size={4.8} weight={900}>
              {`${talk.reward.amount} ${talk.reward.type}`}
            </Label>
          </Panel>
        </View>
      )}
      {!isAsking && action({ width: 52 * u, alignSelf: 'center' })}
    </View>
  )
}

export default withGame(fromGame, Conversations)

type BubbleProps = {
  text?: string
  /** Something in the language studied, behind the text. */
  studied?: string
  /** What stands below and tells what was said: the focus passes it by. */
  hint?: string
  isLarge: boolean
}

/** The bubble has its full size from the start, so that nothing moves while the text writes itself. */
function Bubble({ text = '', studied = '', hint = '', isLarge }: BubbleProps) {
  const { u } = useLayout()
  const language = useStudied()
  const written = useTyping([text, studied].filter(Boolean).join('\n'))
  useTold(text)
  useTold(studied, language)
  useTold(hint)
  const line = (shown: ReactNode, style: TextStyle) => (
    <Label verbatim size={isLarge ? 5.6 : 4.4} weight={isLarge ? 900 : 800} color={look.ink} style={style}>
      {shown}
    </Label>
  )
  return (
    <SpeechBubble side="left" style={{ minHeight: 14 * u }}>
      <View style={styles.text}>
        <View>
          {line(
            [
              text,
              text && studied && '\n',
              studied && (
                <Text key="studied" {...language}>
                  {studied}
                </Text>
              ),
            ],
            styles.hidden,
          )}
          <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.written}>
            {line(written, {})}
          </View>
        </View>
      </View>
    </SpeechBubble>
  )
}

/** iPhones open the keyboard for each answer; elsewhere the player taps the field. */
function useFocus(isAsking: boolean, at: number) {
  const owner = useOwner()
  const input = useRef<TextInput>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each line asks anew.
  useEffect(() => {
    if (isAsking && Platform.OS !== 'android') return owner.after(UNTIL_FOCUS, () => input.current?.focus())
  }, [owner, isAsking, at])
  return input
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
  middle: { justifyContent: 'center' },
  text: { flexGrow: 1, justifyContent: 'center' },
  hidden: { opacity: 0 },
  written: { position: 'absolute', left: 0, right: 0, top: 0 },
})
