import { View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Frame, Label, look, Panel, Picture, useLayout } from '../../kit'
import { openerOf } from '../../rules/modalProps'
import { loc } from '../../rules/texts/loc'
import { numberWithCommas } from '../../rules/texts/numberTexts'

const fromGame = props('modalProps', 'language', 'hideModal')

/** What the chosen starting level opens, or why all vocabulary can't be opened yet. */
function StartingLevelNotice({ modalProps, language, hideModal }: Props<typeof fromGame>) {
  const { u, responsiveWidth } = useLayout()
  const { hiddenGrade, vocab, brightwayButton } = openerOf<'allVocabPopup'>(modalProps)
  return (
    <Frame
      ground={{ light: '#4b2f9e' }}
      style={{ width: responsiveWidth(70) }}
      contentStyle={{ alignItems: 'center', gap: 2.6 * u, paddingTop: 8 * u }}
    >
      {hiddenGrade !== undefined ? (
        <Chosen hiddenGrade={hiddenGrade} vocab={vocab} language={language} />
      ) : (
        brightwayButton && <RoadNotice language={language} />
      )}
      <Button kind="green" size="big" text="OK" onPress={hideModal} style={{ width: 40 * u }} />
    </Frame>
  )
}

export default withGame(fromGame, StartingLevelNotice)

type ChosenProps = { hiddenGrade: number; vocab?: number | string; language: string }

function Chosen({ hiddenGrade, vocab, language }: ChosenProps) {
  const { u } = useLayout()
  const [before, heavy, after] = getFirstLine(hiddenGrade, language)
  const line: ViewStyle = { paddingHorizontal: 2.4 * u, paddingVertical: u }
  return (
    <>
      {!!before && (
        <Panel kind="night" style={line}>
          <Label size={4.2} align="center">
            {before}
            <Label size={4.2} weight={900} color={look.gold}>
              {heavy}
            </Label>
            {after}
          </Label>
        </Panel>
      )}
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 3 * u }}>
        <Picture name="icons/books" size={20 * u} />
        <Label size={14} outline color={look.gold}>
          {typeof vocab === 'number' ? numberWithCommas(vocab) : vocab}
        </Label>
      </View>
      <Label size={4} outline align="center">
        {loc('Vocab, sentences & grammar now available in battle.', language)}
      </Label>
      <Panel kind="night" style={[line, { flexDirection: 'row', alignItems: 'center', gap: 0.4 * u }]}>
        <Label size={3.2}>
          {`${loc('You can change this any time in', language)} `}
          <Label size={3.2} weight={900}>
            {'Options '}
          </Label>
        </Label>
        <Picture name="icons/gear" size={4.6 * u} />
        <Label size={3.2}>{'.'}</Label>
      </Panel>
    </>
  )
}

/** The first line, with its heavy words in the middle. */
function getFirstLine(hiddenGrade: number, language: string): [before: string, heavy: string, after: string] {
  if (hiddenGrade === 0) return [loc('You are now playing without a head start as a BEGINNER.', language), '', '']
  if (hiddenGrade === 8) return ['You have now unlocked ', 'all vocab', ' and books from the Institution!']
  if (hiddenGrade !== 3 && hiddenGrade !== 6) return ['', '', '']
  return [`${loc('You have now unlocked vocab & books up to', language)} `, `${loc('Grade', language)} ${hiddenGrade}!`, '']
}

function RoadNotice({ language }: { language: string }) {
  const { u } = useLayout()
  const disc: ViewStyle = {
    position: 'absolute',
    left: -5 * u,
    top: '50%',
    marginTop: -6 * u,
    borderRadius: 6 * u,
    backgroundColor: look.white,
  }
  return (
    <>
      <View style={disc}>
        <Picture name="ui/buttons/exclamation-circle" size={12 * u} />
      </View>
      {[
        'You must graduate from the Instiution',
        'To unlock all this vocab, you must first graduate from the Institution.',
        'Then You will be able to unlock it as you go down Brightway Road.',
      ].map((text, line) => (
        <Label key={text} size={line === 0 ? 5 : 4} outline align="center" style={{ paddingHorizontal: 4 * u }}>
          {loc(text, language)}
        </Label>
      ))}
    </>
  )
}
