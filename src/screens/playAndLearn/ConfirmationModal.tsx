import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Button, Frame, Label, Panel, Picture, useLayout } from '../../kit'
import { Tile } from '../../kit/pictures/PictureTile'
import { openerOf } from '../../rules/modalProps'
import type { OfferedBattle } from '../../rules/school/starCounts'
import { getBackgroundFromStarsToGoFor } from '../../rules/school/starCounts'
import { loc } from '../../rules/texts/loc'
import { difficulties } from './difficulties'
import { StarRow } from './StarRow'

const fromGame = props('modalProps', 'language', 'setScreen', 'setDifficulty', 'hideModal')

/** Before a battle of Play and Learn: how many stars to go for, or whether to face the next teacher. */
function ConfirmationModal({ modalProps, language, setScreen, setDifficulty, hideModal }: Props<typeof fromGame>) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const { attackInfo, institutionResults, characterSource, opponentName, firstOpenTeacher, boss } =
    openerOf<'playAndLearnConfirmation'>(modalProps)
  const hasBattle = !!attackInfo?.beast
  const hasTeacher = !!institutionResults

  const goFor = (starsToGoFor: number) => {
    if (!attackInfo?.beast) return
    const backgroundImage = getBackgroundFromStarsToGoFor(starsToGoFor)
    setScreen(attackInfo.category, { type: 'playAndLearn', item: { ...attackInfo, starsToGoFor }, backgroundImage })
    setDifficulty(starsToGoFor)
  }
  const advance = () => {
    if (!firstOpenTeacher) return
    const item = { currentGradeIndex: attackInfo?.currentGradeIndex }
    setScreen(firstOpenTeacher, { goBackTo: 'playAndLearn', opponentName, type: 'playAndLearn', boss, item })
  }
  const column: ViewStyle = { flex: 1, minWidth: 0, alignItems: 'center', justifyContent: 'space-evenly', gap: 1.4 * u }
  const square: ViewStyle = {
    width: responsiveHeight(21),
    height: responsiveHeight(21),
    borderRadius: responsiveHeight(21) / 4,
    borderWidth: 0.5 * u,
    borderColor: '#3f7fe0',
    backgroundColor: '#bcd7f5',
    overflow: 'hidden',
  }
  return (
    <Frame
      ground="arena"
      onClose={hideModal}
      style={{ width: responsiveWidth(70), height: Math.min(responsiveHeight(84), 92 * u) }}
      contentStyle={[styles.columns, { gap: 2 * u }]}
    >
      {hasBattle && (
        <View style={column}>
          <BattleChoice
            language={language}
            goFor={goFor}
            hideModal={hideModal}
            slot={attackInfo}
            only={hasTeacher ? attackInfo.starsToGoFor : undefined}
          />
        </View>
      )}
      {hasBattle && hasTeacher && <View style={{ width: 0.5 * u, marginVertical: 2 * u, backgroundColor: '#ffffff', opacity: 0.8 }} />}
      {hasTeacher && (
        <View style={column}>
          <Label size={4} outline align="center">
            {loc('You have enough stars to face an Institution teacher.', language)}
          </Label>
          <View style={styles.middle}>
            <View style={square}>
              {characterSource && <Picture name={characterSource} fit="cover" style={{ width: '100%', height: '100%' }} />}
            </View>
            <Label size={4.2} outline lines={1}>
              {opponentName}
            </Label>
          </View>
          <View style={[styles.middle, { gap: u }]}>
            <Button kind="green" size="big" text={loc('Advance', language)} onPress={advance} style={{ width: responsiveWidth(20) }} />
            <Label size={3.3} outline lines={1}>
              {loc('Unlock New Vocab', language)}
            </Label>
          </View>
        </View>
      )}
    </Frame>
  )
}

export default withGame(fromGame, ConfirmationModal)

type ChoiceProps = {
  slot: Extract<OfferedBattle, { beast: string }>
  language: string
  /** The one choice offered beside a teacher. */
  only?: number
  goFor: (stars: number) => void
  hideModal: () => void
}

function BattleChoice({ slot: { beast, stars }, language, only, goFor, hideModal }: ChoiceProps) {
  const { u, responsiveWidth } = useLayout()
  const isFull = stars === 3
  const shown = difficulties.filter(level => (only === undefined ? level.stars > stars : level.stars === only))
  const width = responsiveWidth(shown.length > 2 ? 17 : 20)
  return (
    <>
      <Label size={only === undefined ? 5 : 4} outline align="center">
        {loc(isFull ? 'You already have 3 stars.' : 'How many stars do you want to go for?', language)}
      </Label>
      {isFull && (
        <Label size={3.6} outline align="center">
          {loc("Try this category in 'Training'.", language)}
        </Label>
      )}
      <View style={[styles.middle, { gap: 0.8 * u }]}>
        <Tile color="#ffd27a" size={28}>
          <Beast beast={beast} type="faceProfile" size={24 * u} />
        </Tile>
        <Panel kind="pill" style={{ paddingHorizontal: 2 * u, paddingVertical: 0.8 * u }}>
          <StarRow won={stars} of={3} height={5 * u} />
        </Panel>
      </View>
      <View style={{ flexDirection: 'row', justifyContent: 'center', gap: 1.6 * u }}>
        {shown.map(({ stars: goal, name, kind }) => (
          <View key={name} style={{ alignItems: 'center', gap: u }}>
            {/* Beside a teacher the way to him is the green one. */}
            <Button
              kind={only === undefined ? kind : 'blue'}
              size="big"
              text={loc(name, language)}
              textStyle={{ fontSize: 4.8 * u }}
              onPress={() => goFor(goal)}
              style={{ width }}
            />
            <Panel kind="pill" style={{ paddingHorizontal: 1.6 * u, paddingVertical: 0.5 * u }}>
              <StarRow won={goal} height={4 * u} />
            </Panel>
          </View>
        ))}
        {isFull && <Button kind="green" size="big" text={loc('Close', language)} onPress={hideModal} style={{ width }} />}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row' },
  middle: { alignItems: 'center' },
})
