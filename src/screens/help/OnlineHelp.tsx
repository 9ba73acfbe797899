import { ScrollView } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, useLayout } from '../../kit'
import { arenaHelp, helpOfEvent } from './onlineHelpTexts'

const fromGame = props('whichModal', 'weeklyEvent')

/** The help on the arena, or on the event of this week. */
function OnlineHelp({ whichModal, weeklyEvent }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const paragraphs = whichModal === 'helpArena' ? arenaHelp : helpOfEvent(weeklyEvent).paragraphs
  return (
    <ScrollView contentContainerStyle={{ gap: 3 * u, padding: 2 * u }}>
      {paragraphs.map(paragraph => (
        <Label key={paragraph} size={4}>
          {paragraph}
        </Label>
      ))}
    </ScrollView>
  )
}

export default withGame(fromGame, OnlineHelp)
