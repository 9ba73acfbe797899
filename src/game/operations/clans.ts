/*
 * Founds clans and collects war purses by asking the server, and turns failures into alerts
 * instead of passing them on to the caller. The two results read differently: true means success
 * when founding, but after collecting it means that another try may be worthwhile.
 */
import { alert } from '../../kit/frames/alerts'
import { Refusal, whyFailed } from '../../requests/ask'
import { createClan } from '../../requests/clans'
import { setWarRewardCollected } from '../../requests/clanWars'
import { now } from '../../rules/clock'
import { CLAN_PRICE } from '../../rules/contests/clanWars'
import { BAD_GROUP_NAME } from '../../rules/social/userNames'
import type { Game } from '../game'
import { buyOfServer } from '../purchases'

/**
 * Messages by HTTP status; a refusal with another status gets the general text.
 */
const refusals: Readonly<Record<number, string>> = {
  409: 'A clan by that name has already been created',
  422: BAD_GROUP_NAME,
}

/** Founds a clan. The coins are taken as soon as it stands, also if the player has left the screen by then. */
export async function foundClan(game: Game, clanName: string, slogan: string): Promise<boolean> {
  const { coins, username } = game.state
  if (coins < CLAN_PRICE) {
    game.setCustom('showAlert', 'You do not have enough coins to create a clan.')
    return false
  }
  try {
    // The literal type of `kind` is kept by `as const`.
    const purchase = { kind: 'clan', time: now(), price: CLAN_PRICE, name: clanName } as const
    await buyOfServer(game, purchase, () => createClan(game.state, { username, clanName, slogan }))
  } catch (error) {
    alert((error instanceof Refusal && refusals[error.status]) || 'Error creating clan')
    return false
  }
  return true
}

/** Collects the purse of a pairing. Tells whether anything may still be in it. */
export async function collectWarPurse(game: Game, war_id: string, key: string, amount: number): Promise<boolean> {
  // Made only from the pairing and the key, so a repeated try carries the same name to the server
  // and to `takeGift`.
  const gift = `purse ${war_id} ${key}`
  try {
    if (await game.reply(setWarRewardCollected(game.state, war_id, key, gift))) {
      game.takeGift(gift, () => {
        game.setRewards({ type: 'coins', amount })
        game.setAchievements('pursesCollected', 1)
      })
    } else alert('This purse has already been collected')
    // Collected now or earlier, the purse is empty either way.
    return false
  } catch (error) {
    // After an error it is not known whether the purse was emptied, so it stays open for another
    // try.
    alert(whyFailed(error, 'Unable to collect reward. Check your internet connection.'))
    return true
  }
}
