import { useEffect, useRef } from 'react'
import { ScrollView, View, type ViewStyle } from 'react-native'
import { Badge, look, Picture, Tabs, useLayout } from '../../kit'
import { LeagueBadge } from '../../kit/pictures/LeagueBadge'
import { useOwner } from '../../platform/owner'
import { getTournamentLabel } from '../../rules/contests/brackets'
import type { TournamentRecord } from '../../rules/contests/tournamentRecords'

type Props = {
  /** The last one leads to the tournaments that players make. */
  tabs: readonly TournamentRecord[]
  selected: number
  currentTournament?: string
  hasDefenses: boolean
  onSelect: (index: number) => void
}

const UNTIL_SCROLL = 200

/** The week's tournaments; the player's own carries a dot, or an "!" while somebody attacks. */
export function TournamentTabs({ tabs, selected, currentTournament, hasDefenses, onSelect }: Props) {
  const { u, responsiveWidth } = useLayout()
  const owner = useOwner()
  const scroller = useRef<ScrollView>(null)
  const width = responsiveWidth(17)
  useEffect(
    () => owner.after(UNTIL_SCROLL, () => scroller.current?.scrollTo({ x: Math.max(0, selected - 1) * width, animated: true })),
    [owner, selected, width],
  )
  return (
    <ScrollView
      ref={scroller}
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0 }}
      contentContainerStyle={{ minWidth: '100%' }}
    >
      <Tabs
        tabs={tabs.map(record => {
          const isCustom = record.id === 'custom'
          const isOwn = !isCustom && !!currentTournament && record.tournament === currentTournament
          return {
            text: isCustom ? 'Custom' : getTournamentLabel(record),
            icon: isCustom ? <Picture name="icons/scroll" size={5 * u} /> : <LeagueBadge league={record.league} size={5 * u} />,
            badge: isOwn && (hasDefenses ? <Badge size={4} style={{ right: 0.6 * u, top: 0.6 * u }} /> : <Dot />),
          }
        })}
        selected={selected}
        onSelect={onSelect}
        tabMinWidth={width}
        height={7.4}
        style={{ flexGrow: 1 }}
      />
    </ScrollView>
  )
}

function Dot() {
  const { u } = useLayout()
  const dot: ViewStyle = {
    position: 'absolute',
    right: 0.8 * u,
    top: 0.8 * u,
    width: 2.8 * u,
    height: 2.8 * u,
    borderRadius: 2 * u,
    borderWidth: 0.35 * u,
    borderColor: look.ink,
    backgroundColor: look.yellow,
  }
  return <View style={dot} />
}
