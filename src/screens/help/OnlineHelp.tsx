import { type Props, props, withGame } from '../../game/withGame'
import { useLayout } from '../../kit'
import { FadingScroll } from '../../kit/frames/FadingScroll'
import { HelpEntries } from './HelpEntries'
import { arenaHelp, helpOfEvent } from './onlineHelpTexts'

const fromGame = props('whichModal', 'weeklyEvent')

/** The help on the arena, or on the event of this week. */
function OnlineHelp({ whichModal, weeklyEvent }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const entries = whichModal === 'helpArena' ? arenaHelp : helpOfEvent(weeklyEvent).entries
  return (
    <FadingScroll contentStyle={{ gap: 1.8 * u }}>
      <HelpEntries entries={entries} isInterface />
    </FadingScroll>
  )
}

export default withGame(fromGame, OnlineHelp)
