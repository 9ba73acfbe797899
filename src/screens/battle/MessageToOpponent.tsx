import { ScrollView, type ViewStyle } from 'react-native'
import { Label, look, SpringWrapper, useLayout } from '../../kit'
import { isArenaBattle } from '../../rules/battles/battleRules'
import { spellRight } from '../../rules/texts/spelling'

type Props = {
  gameScreen: string
  /** The one chosen; it is final. */
  message: string
  setMessage: (message: string) => void
  /** The ones to choose from. */
  messageArray?: readonly string[]
}

/** A quick message for the opponent in the arena. */
export function MessageToOpponent({ gameScreen, message, setMessage, messageArray = [] }: Props) {
  const { u } = useLayout()
  if (!isArenaBattle(gameScreen)) return null
  const chip: ViewStyle = {
    justifyContent: 'center',
    minHeight: 6.6 * u,
    paddingHorizontal: 2 * u,
    borderRadius: 3.4 * u,
    borderWidth: 0.4 * u,
    borderColor: look.white,
    backgroundColor: look.deepBlue,
  }
  const text = (words: string) => (
    <Label verbatim size={3.2} weight={800}>
      {spellRight(words)}
    </Label>
  )
  if (message)
    return (
      <SpringWrapper disabled myStyle={[chip, { alignSelf: 'center' }]}>
        {text(message)}
      </SpringWrapper>
    )
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0 }}
      contentContainerStyle={{ flexGrow: 1, justifyContent: 'center', gap: 1.2 * u }}
    >
      {messageArray.map(words => (
        <SpringWrapper key={words} onPress={() => setMessage(words)} myStyle={chip}>
          {text(words)}
        </SpringWrapper>
      ))}
    </ScrollView>
  )
}
