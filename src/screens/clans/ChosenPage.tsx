import type { Props as GameProps, props } from '../../game/withGame'
import { BossesClan } from './BossesClan'
import { BossesLeague } from './BossesLeague'
import { pages } from './ClanWarsTabs'
import { PageClans } from './PageClans'
import { PageCreateClan } from './PageCreateClan'
import { PageCurrentWars } from './PageCurrentWars'
import { PageMembers } from './PageMembers'
import { PageWar } from './PageWar'
import type { Bosses } from './useBosses'
import type { Clan } from './useClan'

type Given = GameProps<
  ReturnType<
    typeof props<
      | 'username'
      | 'curBeast'
      | 'warDefenses'
      | 'usedBossesTry'
      | 'collectedBossesAllAttacks'
      | 'showModal'
      | 'hideModal'
      | 'setCustom'
      | 'setScreen'
      | 'setRewards'
    >
  >
>
type Props = Given & { id: number; visit: Clan; bosses: Bosses; open: (page: number) => void }

/** The page that the tabs have chosen. */
export function ChosenPage({ id, visit, bosses, open, ...game }: Props) {
  const { username, curBeast, warDefenses, showModal, hideModal, setCustom } = game
  const { clan } = visit
  const common = { visit, username, showModal, setCustom }
  if (id === pages.clans) return <PageClans {...common} curBeast={curBeast} />
  if (id === pages.found) return <PageCreateClan createClan={visit.create} isLoading={visit.isFounding} />
  if (id === pages.wars)
    return <PageCurrentWars wars={visit.lists.wars} tryAgain={visit.lists.askWarsAgain} clan={clan} showModal={showModal} />
  if (id === pages.league) {
    return <BossesLeague bosses={bosses} clan={clan} showModal={showModal} onNewDay={() => clan && open(pages.bosses)} />
  }
  if (!clan) return null
  if (id === pages.war) return <PageWar {...common} warDefenses={warDefenses} />
  if (id === pages.members) return <PageMembers {...common} hideModal={hideModal} />
  return id === pages.bosses ? <BossesClan {...game} bosses={bosses} /> : null
}
