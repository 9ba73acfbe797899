import { useCallback, useState } from 'react'
import { useAsking } from '../../platform/asking'
import { getClanRankings } from '../../requests/clans'
import { getCurrentWars } from '../../requests/clanWars'
import type { ClanRecord, ClanWarRecord } from '../../rules/contests/clanRecords'
import { sortClans } from '../../rules/contests/clanWars'

/** All clans and their wars. Each list is fetched when its page is first opened. */
export function useClanLists(where: Parameters<typeof getClanRankings>[0], { clan, phase }: Partial<ClanRecord>) {
  const { ask: askRankings, tryAgain: askRankingsAgain } = useAsking()
  const { ask: askWars, tryAgain: askWarsAgain } = useAsking()
  const [rankings, setRankings] = useState<ClanRecord[]>()
  const [wars, setWars] = useState<ClanWarRecord[]>()
  const loadRankings = () =>
    askRankings(
      () => getClanRankings(where),
      clans => setRankings(sortClans(clans)),
    )
  const loadWars = () => askWars(() => getCurrentWars(where, phase, clan), setWars)
  const forget = useCallback(() => {
    setRankings(undefined)
    setWars(undefined)
  }, [])
  return { rankings, loadRankings, askRankingsAgain, wars, loadWars, askWarsAgain, forget }
}
