import { View } from 'react-native'
import { Badge, Button, Tabs, useLayout } from '../../kit'

/** The pages of the clan screen. */
export const pages = { war: 0, clans: 1, members: 2, found: 4, wars: 5, bosses: 7, league: 8 } as const

type Props = {
  id: number
  clan?: string
  open: (page: number) => void
  hasWarNews: boolean
  hasBossNews: boolean
}

/** The tabs over the page, and beside them the choice between the own clan and all clans. */
export function ClanWarsTabs({ id, clan, open, hasWarNews, hasBossNews }: Props) {
  const { u, responsiveWidth } = useLayout()
  const tabs = [
    { text: 'War', page: clan ? pages.war : pages.wars, shows: [pages.war, pages.wars], hasNews: hasWarNews },
    { text: 'Bosses', page: pages.bosses, shows: [pages.bosses, pages.league], hasNews: hasBossNews },
    ...(clan ? [{ text: 'Members', page: pages.members, shows: [pages.members], hasNews: false }] : []),
    { text: 'Clans', page: pages.clans, shows: [pages.clans], hasNews: false },
  ]
  const selected = tabs.findIndex(({ shows }) => (shows as number[]).includes(id))
  const pair = id === pages.war || id === pages.wars ? ([pages.war, pages.wars] as const) : ([pages.bosses, pages.league] as const)
  const hasPair = !!clan && (selected === 0 || selected === 1)
  const news = selected === 0 ? hasWarNews : hasBossNews
  const sub = (text: string, page: number, hasNews: boolean) => (
    <Button
      text={text}
      role="tab"
      selected={id === page}
      kind={id === page ? 'blue' : 'deepBlue'}
      onPress={() => open(page)}
      badge={hasNews && id !== page && <Badge />}
      style={{ flex: 1, minHeight: 8 * u, paddingHorizontal: u }}
    />
  )
  return (
    <View style={{ flexDirection: 'row', alignItems: 'flex-end', height: 9.4 * u }}>
      <Tabs
        tabs={tabs.map(({ text, hasNews }) => ({ text, badge: hasNews && <Badge /> }))}
        selected={selected}
        onSelect={index => open(tabs[index]!.page)}
        style={clan ? { width: responsiveWidth(52.4) } : { flex: 1 }}
      />
      {hasPair && (
        <View role="tablist" style={{ flex: 1, flexDirection: 'row', gap: 0.8 * u, marginLeft: 1.6 * u, marginBottom: 0.8 * u }}>
          {sub('Clan', pair[0], news)}
          {sub('League', pair[1], false)}
        </View>
      )}
    </View>
  )
}
