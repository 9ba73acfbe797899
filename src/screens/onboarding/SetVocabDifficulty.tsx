import { useContext, useState } from 'react'
import { View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Label, look, useLayout } from '../../kit'
import { OnboardingLayout } from '../../kit/frames/OnboardingLayout'
import { useRemote } from '../../platform/remote'
import { loc } from '../../rules/texts/loc'
import { ChoiceTile } from './ChoiceTile'

const fromGame = props('language', 'booksObj', 'setScreen', 'setCustom', 'setHiddenGrade', 'showModal')

/** `bookId` is the book that the library shows first. */
type Level = { name: string; picture: PictureName; color: 'green' | 'blue' | 'purple'; hiddenGrade: number; vocab: number; bookId: number }
const levels: readonly Level[] = [
  { name: 'Beginner', picture: 'icons/book', color: 'green', hiddenGrade: 0, vocab: 50, bookId: 0 },
  { name: 'Intermediate', picture: 'icons/open-book', color: 'blue', hiddenGrade: 3, vocab: 300, bookId: 10 },
  { name: 'Advanced', picture: 'icons/books', color: 'purple', hiddenGrade: 6, vocab: 1000, bookId: 10 },
]

const AFTER_MENU = 200

/** The player picks the level up to which vocabulary and books are open from the start. */
function SetVocabDifficulty({ language, booksObj, setScreen, setCustom, setHiddenGrade, showModal }: Props<typeof fromGame>) {
  const game = useContext(GameContext)
  const { u } = useLayout()
  const { difficultyTests } = useRemote().store
  const [choice, setChoice] = useState(levels[0]!)
  const text = (key: string) => loc(key, language)
  const hasFluent = difficultyTests !== 'noFluent' && difficultyTests !== 'noFluentNoConversational'

  const explain = ({ hiddenGrade, vocab }: Level) => showModal('allVocabPopup', { small: true, hiddenGrade, vocab })
  const submitSkill = () => {
    setCustom({ booksObj: { ...booksObj, bookId: choice.bookId }, allVocabActive: false })
    setHiddenGrade(choice.hiddenGrade)
    setScreen('mainMenu')
    if (choice.name === 'Intermediate') game.after(AFTER_MENU, () => explain(choice))
  }
  return (
    <OnboardingLayout title={text('Choose Your STARTING Vocab')} language={language} pressHandler={submitSkill}>
      <Label size="word" weight={800} color={look.ink} align="center" lines={1} style={{ marginTop: 2 * u }}>
        {text('What is your skill level in this language?')}
      </Label>
      <View style={{ flex: 1, flexDirection: 'row', gap: 2 * u, padding: 2.4 * u, paddingTop: 1.6 * u }}>
        {levels.map((level, place) => (
          <ChoiceTile
            key={level.name}
            lines={[text('Start with'), String(level.vocab), text('Vocab, Grammar & Sentences')]}
            largeLine={1}
            picture={level.picture}
            size={15 + 2 * place}
            level={level.color}
            button={text(level.name)}
            chosen={level === choice}
            sound="point"
            onPress={() => {
              setChoice(level)
              explain(level)
            }}
          />
        ))}
        {hasFluent && (
          <ChoiceTile
            lines={[text('Unlock'), text('8000+'), text('Vocab, Grammar & Sentences')]}
            largeLine={1}
            picture="icons/crown"
            button={text('Fluent')}
            size={21}
            level="grey"
            chosen={false}
            onPress={() => showModal('allVocabPopup', { small: true, brightwayButton: true })}
          />
        )}
      </View>
    </OnboardingLayout>
  )
}

export default withGame(fromGame, SetVocabDifficulty)
