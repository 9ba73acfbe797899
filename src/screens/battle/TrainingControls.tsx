import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Picture, Switch, useLayout } from '../../kit'

const UNTIL_NEXT = 100

const voiceFields = props('voiceSwitch', 'sleepMode', 'isTraining', 'toggleVoiceSwitch', 'toggleSleepMode')

/** Switches between tapping and speaking, and in training to doing everything by ear. */
export const VoicePanel = withGame(voiceFields, (game: Props<typeof voiceFields>) => {
  const { u } = useLayout()
  return (
    <Panel kind="night" style={row(u)}>
      <Picture name="icons/hand" size={5 * u} />
      <Switch value={game.voiceSwitch} onValueChange={() => game.toggleVoiceSwitch()} label="Answer by voice" />
      <View style={{ alignItems: 'center' }}>
        <Picture name="icons/microphone" size={4.6 * u} />
        <Label size="top">{'BETA'}</Label>
      </View>
      {game.voiceSwitch && game.isTraining && (
        <View style={{ alignItems: 'center', gap: 0.4 * u }}>
          <Label size="top">{'Hands Free'}</Label>
          <Switch value={Boolean(game.sleepMode)} onValueChange={() => game.toggleSleepMode()} label="Hands Free" />
        </View>
      )}
    </Panel>
  )
})

const row = (u: number): ViewStyle => ({
  flexDirection: 'row',
  alignItems: 'center',
  gap: 1.2 * u,
  paddingHorizontal: 1.6 * u,
  paddingVertical: 0.8 * u,
})

const columnFields = props('goUntilCorrect', 'incorrectArray', 'toggleGoUntilCorrectSwitch', 'showModal')

/** Below the header, at the left: how to practise, and what went wrong. */
export const TrainingColumn = withGame(
  columnFields,
  ({ goUntilCorrect, incorrectArray, children, ...game }: Props<typeof columnFields> & { children: ReactNode }) => {
    const { u } = useLayout()
    const toggle = () => game.toggleGoUntilCorrectSwitch()
    return (
      <View style={{ position: 'absolute', left: '1.2%', top: '17%', gap: 1.2 * u, alignItems: 'flex-start', zIndex: 4 }}>
        {children}
        <Panel kind="night" style={{ ...row(u), flexDirection: 'column', gap: 0.4 * u }}>
          <Label size="label" onPress={toggle}>
            {'Go Until Correct'}
          </Label>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 1.2 * u }}>
            <Label size="label" onPress={toggle}>
              {'OFF'}
            </Label>
            <Switch value={goUntilCorrect} onValueChange={toggle} label="Go Until Correct" />
            <Label size="label" onPress={toggle}>
              {'ON'}
            </Label>
          </View>
        </Panel>
        {incorrectArray.length > 0 && (
          <Button text="Review" textLineTwo="Incorrect" onPress={() => game.showModal('incorrectList')} style={{ height: 10 * u }} />
        )}
      </View>
    )
  },
)

const masteredFields = props('masteredVocabOnly', 'toggleShowMastered')

/** Leaves out what is mastered already. */
export const MasteredSwitch = withGame(masteredFields, ({ masteredVocabOnly, toggleShowMastered }: Props<typeof masteredFields>) => {
  const { u } = useLayout()
  const [above, below] = masteredVocabOnly ? ['Hide', 'Mastered'] : ['Show', 'All']
  return (
    <View style={{ position: 'absolute', right: '50%', marginRight: 11 * u, alignItems: 'center', gap: 0.4 * u }}>
      <Switch value={masteredVocabOnly} onValueChange={() => toggleShowMastered()} label={`${above} ${below}`} />
      <Label size="top" weight={800} align="center" onPress={() => toggleShowMastered()}>
        {`${above}\n${below}`}
      </Label>
    </View>
  )
})

const recordFields = props('mostCorrectTraining')

/** In place of the pause button: the player's longest training. */
export const TrainingRecord = withGame(recordFields, ({ mostCorrectTraining }: Props<typeof recordFields>) => {
  const { u } = useLayout()
  return (
    <Panel
      kind="night"
      style={{ position: 'absolute', right: '1%', top: '1.4%', width: '5.5%', paddingVertical: 0.8 * u, alignItems: 'center' }}
    >
      <Label size="top" color={look.mist}>
        {'Most'}
      </Label>
      <Label size="word" weight={900} lines={1}>
        {mostCorrectTraining}
      </Label>
    </Panel>
  )
})

const skipFields = props('voiceSwitch', 'setBattleQuestions')
type SkipProps = Props<typeof skipFields> & { after: (ms: number, run: () => void) => void }

export const SkipQuestion = withGame(skipFields, ({ voiceSwitch, setBattleQuestions, after }: SkipProps) => {
  const { u } = useLayout()
  const skip = () => {
    setBattleQuestions('unmount')
    after(UNTIL_NEXT, () => setBattleQuestions())
  }
  return (
    <View style={{ position: 'absolute', alignSelf: 'center', bottom: '50%', alignItems: 'center', gap: 0.4 * u, zIndex: 4 }}>
      <Button text="Skip Question" onPress={skip} style={{ height: 9 * u }} />
      {voiceSwitch && (
        <Label size="label" outline>
          {'Or say "Próxima"'}
        </Label>
      )}
    </View>
  )
})
