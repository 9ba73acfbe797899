import { memo } from 'react'
import { View } from 'react-native'
import { BlueButton, Frame, Label, Panel, PopUp, useLayout } from '../../kit'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import type { EnemyRecord } from '../../rules/beasts/beastRecords'
import { loc } from '../../rules/texts/loc'

type Props = {
  isPaperModalVisible: boolean
  unpauseGame: () => void
  enemy: Pick<EnemyRecord, 'level' | 'img'>
  currentStreak: number
  correct: number
  incorrect: number
  percent: number
  language: string
}

/** The battle rests while this is open. What changes before that is drawn when it opens. */
export const PausePopUp = memo(Paused, (before, now) => !before.isPaperModalVisible && !now.isPaperModalVisible)

function Paused({ isPaperModalVisible, unpauseGame, enemy, language, ...counts }: Props) {
  const { u, responsiveWidth } = useLayout()
  const answers = counts.correct + counts.incorrect
  const say = (key: string) => loc(key, language)
  const own = [
    `${say('Streak')}: ${counts.currentStreak}`,
    `${say('Correct')}: ${counts.correct}/${answers}`,
    `${say('Percent')}: ${counts.percent}%`,
  ]
  const opponent = [`${say('Enemy')}:`, `${say('Level')} ${enemy.level}`, say(getBeastInfo('name', enemy.img))]
  return (
    <PopUp isVisible={isPaperModalVisible} onBackdropPress={unpauseGame} animationOut="slideOutUp">
      <Frame
        title={say('Game Paused')}
        ground="arena"
        style={{ width: responsiveWidth(62) }}
        contentStyle={{ gap: 2.6 * u, paddingTop: 10 * u, alignItems: 'center' }}
      >
        <View style={{ flexDirection: 'row', gap: 1.6 * u, alignSelf: 'stretch' }}>
          {[own, opponent].map(lines => (
            <Panel key={lines[0]} style={{ flex: 1, padding: 2.6 * u, gap: 1.2 * u, alignItems: 'center' }}>
              {lines.map(line => (
                <Label key={line} size="word" weight={800} lines={1}>
                  {line}
                </Label>
              ))}
            </Panel>
          ))}
        </View>
        <BlueButton buttonText={say('Resume Game')} onPress={unpauseGame} />
      </Frame>
    </PopUp>
  )
}
