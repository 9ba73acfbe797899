import { joinParentalControls } from '../../src/rules/social/parentalControls'
import { findPlayer, lockPlayer } from '../players/players'
import { toJson } from '../store/store'
import { course, flag, number, optional } from './fields'
import { changes } from './limits'
import { request } from './request'

const lock = { type: 'string', maxLength: 500 } as const

/** Keeps what a parent has decided on one device, and tells what holds for the account. */
export const keepParentalControls = request(
  'keep-parental-controls',
  {
    who: 'player',
    body: {
      language: course,
      parentalControlsPassword: optional(lock),
      showChat: flag,
      showPrivateMessages: flag,
      parentalControlsChanged: number,
    },
    limit: changes(),
  },
  async ({ body, player, store, now }) =>
    store.tx(async inner => {
      await lockPlayer(inner, player.key)
      const kept = (await findPlayer(inner, player.key))?.parental_controls ?? {}
      // A clock that is ahead would make this the last word for as long.
      const joined = joinParentalControls(kept, { ...body, parentalControlsChanged: Math.min(body.parentalControlsChanged, now) })
      await inner.query('update players set parental_controls = $2 where key = $1', [player.key, toJson(joined)])
      return joined
    }),
)
