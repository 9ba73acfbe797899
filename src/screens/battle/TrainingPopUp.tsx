import { type Props, props, withGame } from '../../game/withGame'
import { Button, Frame, Label, useLayout } from '../../kit'

const fromGame = props('hideModal')

const lines = [
  ' - No timer (Practice with no opponent)',
  ' - No changes in mastery statistics',
  ' - Weekly goals with great rewards ',
  ' - Option to practice only unmastered words ',
  ' - Practice pronuncation in audio mode ',
  'Training Mode',
  ' - Learn by battling exactly the way you want ',
  'Hands Free',
  ' - Put the phone down and learn by listening and speaking ',
]
const isHeading = (line: string) => !line.startsWith(' - ')

/** What the Training and Hands Free modes of a battle offer. */
function TrainingPopUp({ hideModal }: Props<typeof fromGame>) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  return (
    <Frame style={{ width: responsiveWidth(70) }} contentStyle={{ gap: 1.4 * u, paddingTop: 8 * u }}>
      {lines.map(line => (
        <Label
          key={line}
          size={isHeading(line) ? 'word' : 'text'}
          weight={isHeading(line) ? 900 : 700}
          align={isHeading(line) ? 'center' : 'left'}
        >
          {line}
        </Label>
      ))}
      <Button
        kind="green"
        text="Close"
        onPress={hideModal}
        style={{ alignSelf: 'center', width: 30 * u, height: responsiveHeight(12), marginTop: u }}
      />
    </Frame>
  )
}

export default withGame(fromGame, TrainingPopUp)
