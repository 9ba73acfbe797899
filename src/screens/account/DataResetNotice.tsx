import { ScrollView } from 'react-native'
import { Label, look, Panel, useLayout } from '../../kit'

const paragraphs = [
  'To help improve the game, your previous game data has been deleted. There are a couple reasons for this:',
  '1) With the new 1v1 online battle system, the balance needed to be fixed to be fair for everybody. As a more competetive game, balance is more important than ever.',
  '2) Storage has been moved to a more reliable form so that when you save that you will not lose progress on the game.',
  '3) There is now twice as much vocabulary and sentences. To unlock all the new grades with all the new vocabulary, you would have had to start over anyways.',
  'We apologise, but this was the only way to add in all these new features.',
]

/** For players of a version whose games could not be carried over. */
export default function DataResetNotice() {
  const { u } = useLayout()
  return (
    <Panel kind="paper" style={{ flexShrink: 1 }}>
      <ScrollView contentContainerStyle={{ gap: 3.6 * u, padding: 3 * u }}>
        {paragraphs.map(text => (
          <Label key={text} size={3.8} weight={800} color={look.ink} align="center">
            {text}
          </Label>
        ))}
      </ScrollView>
    </Panel>
  )
}
