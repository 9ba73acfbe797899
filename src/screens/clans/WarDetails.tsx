import { useState } from 'react'
import { View } from 'react-native'
import type { Props as GameProps, props } from '../../game/withGame'
import { Button, Picture, useLayout } from '../../kit'
import { FadingScroll } from '../../kit/frames/FadingScroll'
import { useOwner } from '../../platform/owner'
import type { ClanWarRecord } from '../../rules/contests/clanRecords'
import { getWarAttacks, organizeWarLineups, type WarLineupRow, WINS } from '../../rules/contests/clanWars'
import { openerOf } from '../../rules/modalProps'
import { Pairing, PurseLine, WarScore } from './WarScore'

type Given = GameProps<ReturnType<typeof props<'modalProps' | 'username' | 'showModal' | 'collectWarPurse'>>>
type Props = Given & { war: ClanWarRecord; wars?: ClanWarRecord[] }

/** One war with all its pairings. A purse that still waits is collected here. */
export function WarDetails({ war, wars, modalProps, username, showModal, collectWarPurse }: Props) {
  const { u } = useLayout()
  const owner = useOwner()
  const opener = openerOf<'warHistory'>(modalProps)
  const rows = organizeWarLineups(war)
  const [canCollect, setCanCollect] = useState(() => !!getWarAttacks(username, rows).reward)
  const [isCollecting, setCollecting] = useState(false)

  /** Whatever opens from here leads back to this war. */
  const wayBack = (row: WarLineupRow) => ({
    ...opener,
    war_id: war.war_id,
    war_key: row.key,
    a_username: row.a_username,
    b_username: row.b_username,
    clan: opener.clan,
    back: 'warHistory' as const,
    clanWars: wars,
    currentWar: war,
  })
  const openProfile = (row: WarLineupRow, side: 'a' | 'b') => {
    // Somebody who has left the game.
    if (!row[`${side}_username`]) return
    const beast = row[`${side}_beast`]
    const item = { username: row[`${side}_username`], current_beast: JSON.stringify(beast) }
    showModal('userProfile', { ...wayBack(row), username: item.username, img: beast.img ?? 'wolf', item })
  }
  const collect = async (row: WarLineupRow) => {
    setCollecting(true)
    const isLeft = await owner.reply(collectWarPurse(war.war_id, row.key, row.victory_reward))
    setCollecting(false)
    setCanCollect(isLeft)
  }
  const hasPurse = (row: WarLineupRow) =>
    canCollect && ((row.a_username === username && row.a_wins >= WINS) || (row.b_username === username && row.b_wins >= WINS))
  return (
    <FadingScroll>
      <WarScore war={war} clan={opener.clan} username={username} />
      <View style={{ alignItems: 'center', marginVertical: u }}>{!!war.reward && <PurseLine reward={war.reward} />}</View>
      {rows.map((row, place) => (
        <Pairing
          key={row.key}
          row={row}
          number={place + 1}
          onPress={side => openProfile(row, side)}
          action={
            hasPurse(row) ? (
              <Button
                text={String(row.victory_reward)}
                label={`Collect ${row.victory_reward} coins`}
                kind="green"
                icon={<Picture name="icons/coins" size={5 * u} />}
                loading={isCollecting}
                onPress={() => void collect(row)}
                style={{ minHeight: 7.4 * u }}
              />
            ) : (
              <Button
                text="Results"
                kind="pale"
                onPress={() => showModal('warAttacksDefenses', wayBack(row))}
                style={{ minHeight: 7.4 * u }}
              />
            )
          }
        />
      ))}
    </FadingScroll>
  )
}
