import { Badge, Tabs, useLayout } from '../../kit'
import { TableTabs } from '../../kit/buttons/TableTabs'
import { checkCreateClassName } from '../../rules/social/userNames'
import type { League } from './leagues'

type Props = {
  /** The large tabs over everything, the leagues of all players, or the two tables of a class. */
  type: 'header' | 'global' | 'class'
  selected: number
  tabPressHandler: (index: number) => void
  leagues: readonly League[]
  arenaAttacks: number
  classArenaAttacks: number
  /** The league that the player is in. */
  userLeagueId: number
  className: string | null
}

const MANY = 10

/** Chooses a table of the arena. Badges tell where attacks are left. */
export function ArenaTabs(props: Props) {
  const { type, selected, tabPressHandler, leagues, arenaAttacks, className, userLeagueId } = props
  const layout = useLayout()
  const classArenaAttacks = checkCreateClassName(className ?? '') ? props.classArenaAttacks : 0
  const left = (attacks: number) => attacks > 0 && <Badge kind="gold">{attacks < MANY ? attacks : 'M'}</Badge>
  const dot = <Badge kind="gold" size={4.2} />
  if (type === 'header') {
    return (
      <TableTabs
        selected={selected}
        tabPressHandler={tabPressHandler}
        badgeLeft={left(arenaAttacks)}
        badgeRight={left(classArenaAttacks)}
        layout={layout}
      />
    )
  }
  const tabs =
    type === 'global'
      ? leagues.map(({ name }, league) => ({ text: name, badge: league === userLeagueId && arenaAttacks > 0 && dot }))
      : [{ text: 'Global Arena' }, { text: 'Classroom Arena', badge: classArenaAttacks > 0 && dot }]
  return <Tabs tabs={tabs} selected={selected} onSelect={tabPressHandler} height={7.4} />
}
