import { useCallback, useState } from 'react'
import { type Props, props } from '../../game/withGame'
import { alert } from '../../kit/frames/alerts'
import { useAsking } from '../../platform/asking'
import { useOwner } from '../../platform/owner'
import { getCurrentClanWar } from '../../requests/clanWars'
import { DAY } from '../../rules/clock'
import type { ClanRecord, ClanWarRecord } from '../../rules/contests/clanRecords'
import { getWarAttacks, organizeWarLineups, WINS } from '../../rules/contests/clanWars'

export const warProps = props(
  'language',
  'server',
  'username',
  'warDefenses',
  'setCustom',
  'setScreen',
  'collectWarPurse',
  'removeWarDefense',
  'getArenaDefenses',
)

/** The running war of the player's clan, and what the player can do in it. */
export function useClanWar(game: Props<typeof warProps>, { clan, phase }: Partial<ClanRecord>) {
  const { language, server, username, warDefenses, setCustom, setScreen, getArenaDefenses } = game
  const owner = useOwner()
  const { ask, tryAgain } = useAsking()
  const [current, setCurrent] = useState<ClanWarRecord | null>()
  const [canCollect, setCanCollect] = useState(false)
  const [isCollecting, setCollecting] = useState(false)
  const isFighting = !!phase?.number

  const load = useCallback(() => {
    if (!clan || !isFighting) return
    const take = (war?: ClanWarRecord) => {
      setCurrent(war ?? null)
      const own = getWarAttacks(username, organizeWarLineups(war))
      setCanCollect(!!own.reward)
      if (own.attacks > 0) setCustom('animateClanWars', true)
      if (own.userName) void getArenaDefenses()
    }
    ask(() => getCurrentClanWar({ language, server }, clan), take)
  }, [clan, isFighting, ask, language, server, username, setCustom, getArenaDefenses])
  const forget = useCallback(() => setCurrent(undefined), [])

  const lineups = organizeWarLineups(current ?? undefined)
  const pairing = getWarAttacks(username, lineups)
  const attack = () => {
    const row = lineups.find(row => [row.a_username, row.b_username].includes(username))
    if (!current || !row) return alert('Error attacking.')
    const [own, enemy] = row.a_username === username ? (['a', 'b'] as const) : (['b', 'a'] as const)
    setScreen('arenaBattleAttack', {
      username: row[`${enemy}_username`],
      beast: current[`${row.key as 'pos1_'}${enemy}_beast`],
      clan_war: JSON.stringify({ war_id: current.war_id, key: `${row.key}${own}_` }),
      back: 'clanWars',
      expiration: Number(phase?.next_run) + DAY,
    })
  }
  const defend = () => {
    const [first] = warDefenses
    if (!first) return setCustom('showAlert', 'There are no more battles to defend')
    game.removeWarDefense(first.id)
    setScreen('arenaBattleDefend', { ...first, back: 'clanWars' })
  }
  const collect = async (key: string) => {
    if (!current || !canCollect) return alert('Unable to collect reward.')
    setCollecting(true)
    const isLeft = await owner.reply(game.collectWarPurse(current.war_id, key, current.reward))
    setCollecting(false)
    setCanCollect(isLeft)
  }

  const isDecided = pairing.attacks === 0 && pairing.enemyAttacks === 0 && Math.max(pairing.userWins, pairing.enemyWins) >= WINS
  return {
    current,
    load,
    tryAgain,
    forget,
    canCollect,
    isCollecting,
    attack,
    defend,
    collect,
    canAttack: phase?.number === 1 && pairing.attacks > 0,
    awaited: (phase?.number === 1 && pairing.attacks === 0) || phase?.number === 2 ? pairing.enemyAttacks : 0,
    result: isDecided ? pairing : undefined,
  }
}
