import { removeMember } from '../clans/clans'
import { leaveWars } from '../clans/duels'
import { removeClass } from '../classes/removal'
import { leaveTotals } from '../classes/totals'
import { turnContests } from '../contests/turning'
import type { Context } from '../context'
import { forgetRacer } from '../races/results'
import type { Store } from '../store/store'
import { leaveCustom } from '../tournaments/custom'
import { leaveFields } from '../tournaments/fields'
import { leaveEvents } from '../verbathlon/heats'
import type { Player } from './players'

type Place = Pick<Context, 'store' | 'settings'>

/** Removes the player with every course, the classes that the player runs, and the account with every session. */
export async function removePlayer(place: Place, account: string, player: Player | undefined, now: number): Promise<void> {
  if (player) await settle(place, player.key, now)
  await place.store.tx(async inner => {
    if (player) await leaveGame(inner, player.key, now)
    await inner.query('insert into deleted_sessions select refresh, $2 from sessions where account_id = $1 on conflict do nothing', [
      account,
      now,
    ])
    await inner.query('delete from accounts where id = $1', [account])
  })
}

/** What is over in any of the player's courses is paid while everybody is still there. */
async function settle(place: Place, player: string, now: number): Promise<void> {
  const games = await place.store.query<{ language: string }>('select language from games where player = $1', [player])
  for (const { language } of games) await turnContests(place, language, now)
}

/** Before a player is deleted: clears away what the tables' references don't, so that whoever takes the name next begins anew. */
export async function leaveGame(store: Store, player: string, now: number): Promise<void> {
  await leaveFields(store, player)
  await leaveCustom(store, player)
  await leaveWars(store, player)
  await forgetRacer(store, player)
  await leaveEvents(store, player)
  await leaveTotals(store, player, now)
  const classes = await store.query<{ key: string }>('select key from classes where creator = $1', [player])
  for (const { key } of classes) await removeClass(store, key, now)
  const clans = await store.query<{ language: string; clan: string }>('select language, clan from clan_members where real_player = $1', [
    player,
  ])
  for (const { language, clan } of clans) await removeMember(store, language, clan, player, now)
}
