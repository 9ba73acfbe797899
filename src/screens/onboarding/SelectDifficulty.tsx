import { useState } from 'react'
import { View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { Picture, useLayout } from '../../kit'
import { OnboardingLayout } from '../../kit/frames/OnboardingLayout'
import { getLanguage } from '../../rules/texts/courseLanguage'
import { loc } from '../../rules/texts/loc'
import { ChoiceTile } from './ChoiceTile'

const fromGame = props('language', 'setScreen', 'setCustom', 'setOnboardingStage', 'setLanguages')

const options: {
  lines: [string, string]
  button: string
  icon: PictureName
  picture: PictureName
  level: 'green' | 'blue' | 'purple'
  screen: 'mainMenu' | 'placementTest' | 'setVocabDifficulty'
}[] = [
  {
    lines: ['Learning {string} for the first time?', 'Start from the beginning!'],
    button: 'Never Studied',
    icon: 'icons/beginner',
    picture: 'story/book-boat',
    level: 'green',
    screen: 'mainMenu',
  },
  {
    lines: ['Already know some {string}?', 'Answer some questions to find your level!'],
    button: 'Placement Test',
    icon: 'icons/graduate',
    picture: 'ui/home_page/exam',
    level: 'blue',
    screen: 'placementTest',
  },
  {
    lines: ['Already know your level?', 'Skip the test and choose which level to unlock.'],
    button: 'Guess Level',
    icon: 'icons/guess',
    picture: 'mood/crystalBall',
    level: 'purple',
    screen: 'setVocabDifficulty',
  },
]

/** How much of the language does the player know already? */
function SelectDifficulty({ language, setScreen, setCustom, setOnboardingStage, setLanguages }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const [choice, setChoice] = useState<number>()
  const text = (key: string) => loc(key, language, getLanguage(language))

  const skillPressHandler = (option: number) => {
    // Whoever knows the language soon hears it spoken.
    if (option > 0) setLanguages()
    setChoice(option)
  }
  const submitSkill = () => {
    const chosen = choice !== undefined && options[choice]
    if (!chosen) return setCustom('showAlert', 'You must select one to continue.')
    setScreen(chosen.screen)
    setOnboardingStage(5)
  }
  return (
    <OnboardingLayout
      title={text('How well do you know {string}?')}
      language={language}
      buttonKind={choice === undefined ? 'grey' : 'green'}
      pressHandler={submitSkill}
    >
      <View style={{ flex: 1, flexDirection: 'row', gap: 2 * u, padding: 2.4 * u }}>
        {options.map(({ lines, button, icon, picture, level }, option) => (
          <ChoiceTile
            key={button}
            lines={lines.map(text)}
            button={`${text(button)} `}
            icon={<Picture name={icon} size={7 * u} />}
            picture={picture}
            size={28}
            level={level}
            chosen={option === choice}
            sound="point"
            onPress={() => skillPressHandler(option)}
          />
        ))}
      </View>
    </OnboardingLayout>
  )
}

export default withGame(fromGame, SelectDifficulty)
