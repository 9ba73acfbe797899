import { useEffect, useRef } from 'react'
import { ScrollView, View, type ViewStyle } from 'react-native'
import { useOwner } from '../app/owner'
import { colors, Label, look, Picture, SpringWrapper, useLayout } from '../kit'
import { LeagueBadge } from '../rankings/LeagueBadge'
import type { TournamentRecord } from '../rules/tournamentRecords'
import { getTournamentLabel } from './bracketHelpers'

type Props = {
  /** The last one leads to the tournaments that players make. */
  tabs: readonly TournamentRecord[]
  selected: number
  currentTournament?: string
  hasDefenses: boolean
  onSelect: (index: number) => void
}

const UNTIL_SCROLL = 200

/** The week's tournaments; the player's own carries a dot. */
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
    <ScrollView ref={scroller} horizontal bounces={false} showsHorizontalScrollIndicator={false} style={{ flexGrow: 0 }}>
      <View role="tablist" style={{ flexDirection: 'row', alignItems: 'flex-end', height: 8.4 * u }}>
        {tabs.map((record, index) => {
          const on = index === selected
          const isCustom = record.id === 'custom'
          const tab: ViewStyle = {
            ...{ width, height: (on ? 8.4 : 7.4) * u, borderTopLeftRadius: 2.4 * u, borderTopRightRadius: 2.4 * u },
            ...{ borderWidth: 0.4 * u, borderBottomWidth: 0, borderColor: look.ink, backgroundColor: on ? look.paper : '#2b59ba' },
            ...{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: u, paddingHorizontal: 1.2 * u },
            boxShadow: on
              ? `inset 0 ${0.8 * u}px 0 ${colors.buttonColor}, inset ${0.8 * u}px 0 0 ${colors.buttonColor}, inset ${-0.8 * u}px 0 0 ${colors.buttonColor}`
              : `inset 0 ${0.4 * u}px 0 #5b86dd`,
          }
          const isOwn = !isCustom && !!currentTournament && record.tournament === currentTournament
          return (
            <SpringWrapper
              key={record.tournament}
              role="tab"
              selected={on}
              toValue={0.95}
              exact
              onPress={() => onSelect(index)}
              myStyle={tab}
            >
              <Label size={3.4} weight={800} color={on ? look.ink : look.mist} lines={1}>
                {isCustom ? 'Custom' : getTournamentLabel(record)}
              </Label>
              {isCustom ? <Picture name="icons/scroll" size={5 * u} /> : <LeagueBadge league={record.league} size={5 * u} />}
              {isOwn && <Dot color={hasDefenses ? look.red : look.yellow} />}
            </SpringWrapper>
          )
        })}
      </View>
    </ScrollView>
  )
}

function Dot({ color }: { color: string }) {
  const { u } = useLayout()
  const dot: ViewStyle = {
    ...{ position: 'absolute', right: 0.8 * u, top: 0.8 * u, width: 2.8 * u, height: 2.8 * u, borderRadius: 2 * u },
    ...{ borderWidth: 0.35 * u, borderColor: look.ink, backgroundColor: color },
  }
  return <View style={dot} />
}
