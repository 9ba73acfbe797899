import { DAY, HOUR, MINUTE } from '../../src/rules/clock'
import { refuse } from '../context'
import { countLimit, demandGrowth, type Limit, type Sender } from '../limits'
import { keyOf } from '../players/players'
import type { Store } from '../store/store'

export type RequestLimit = Limit & {
  /** Of a body. */
  kilobytes: number
  /** It leaves more in the database each time, and counts by its length too. */
  grows?: boolean
  /** How many may go to one receiver, whom this field names. */
  receiver?: { field: string; most: number }
}
type More = Partial<Pick<RequestLimit, 'within' | 'receiver'>>

/** Writes nothing of what is sent. */
const reads = 'reads'
/** Writes over what is there. In an hour of quick play no game sends one of these half as often. */
const changes = (most = 1200, kilobytes = 20, more?: More): RequestLimit => ({ most, kilobytes, within: HOUR, ...more })
const adds = (most: number, kilobytes: number, more?: More): RequestLimit => ({ ...changes(most, kilobytes, more), grows: true })

/** How often one player may send each request in an hour, and its largest body in kilobytes. Without its line here the server doesn't start. */
export const requestLimits: Readonly<Record<string, RequestLimit | typeof reads>> = {
  'new-user': adds(60, 50),
  // A game that has grown for years is a few megabytes. It replaces the last one, and counts by what it is longer.
  'update-user': changes(20, 16_000, { within: MINUTE }),
  'does-user-exist': reads,
  'get-user-with-login': reads,
  'get-user-data': reads,
  'get-languages': reads,
  'delete-user': changes(60),
  'get-language-vocab': reads,
  // It names all gifts that were taken.
  'get-remote-rewards': changes(1200, 1000),
  'send-rewards': adds(600, 200),
  'get-user-profile': reads,
  'get-user-ranking-data': reads,
  'submit-vocab-fix': adds(60, 100),
  'submit-book-fix': adds(60, 100),
  'translate-help': reads,
  'save-map': changes(600, 1000),
  'load-map': reads,
  // Every step of a newcomer; without a token, so that a whole school counts as one.
  'log-new-user-event': adds(200_000, 1, { receiver: { field: 'username', most: 1200 } }),
  'log-error-event': adds(60, 100),

  'get-weekly-event': reads,
  'get-monthly-event': reads,
  'get-brightway-season': reads,
  'submit-total-correct': changes(),
  'update-monthly-leaderboard': changes(),
  'get-weekly-event-rankings': reads,
  'get-monthly-event-leaderboard': reads,
  'get-last-weeks-results': reads,
  'get-last-months-results': reads,
  'get-last-arena-season': reads,
  'get-ranks': reads,
  'get-nft-rewards': changes(1200, 100),
  'open-super-chest': adds(1200, 5),
  'get-exam-data': reads,
  'join-exam': changes(),
  'update-exam': changes(),
  'get-specific-exam-users': reads,
  'get-league-data': changes(),
  // The game sends everybody along whom it has seen there.
  'join-league': changes(1200, 400),
  'update-league-attack': changes(),
  'get-specific-league-users': reads,

  'get-tournament-result-list': reads,

  'create-class': adds(60, 5),
  'join-class': changes(),
  'delete-class': changes(),
  'get-admin-username': reads,
  'get-user-class': reads,
  'place-in-class': changes(),
  'get-class-competition-totals': reads,
  'post-class-milestone': changes(),

  'get-arena-defenses': changes(1200, 100),
  'get-arena-rankings': reads,
  'join-arena': changes(),
  'get-attacks': reads,
  'get-match-list': reads,
  'get-unseen-attacks': changes(),
  'get-war-attacks-defenses': reads,
  'get-tournament-attacks-defenses': reads,
  'get-arena-hall-of-fame': reads,
  'submit-start-attack': adds(120, 100),
  'submit-attack': adds(120, 300),
  'submit-start-defense': changes(),
  'submit-defense': adds(120, 200),
  'remove-challenge': changes(),

  'create-clan': adds(60, 20),
  'get-clan-data': reads,
  'get-clan-rankings': reads,
  'get-only-clan-data': reads,
  'get-member-rankings': reads,
  // The clan is told of whoever comes, goes or rises.
  'leave-current-clan': adds(60, 5),
  'request-to-join': adds(20, 5, { within: DAY }),
  'accept-request-to-join': adds(300, 5),
  'reject-request-to-join': adds(300, 5),
  'promote-member': adds(300, 5),
  'demote-member': adds(300, 5),
  'kick-member': adds(300, 5),
  'update-ready-for-clanwar': changes(),
  'submit-lineup': changes(1200, 200),
  'get-current-clan-war': reads,
  'get-last-clan-war': reads,
  'get-all-clan-wars': reads,
  'get-specific-clan-war': reads,
  'get-current-wars': reads,
  'set-war-reward-collected': changes(),
  'get-clan-war-seasons': reads,
  'get-bosses-phase-and-members': reads,
  'get-bosses-clans': reads,
  'get-bosses-members': reads,
  'update-boss-result': changes(),

  'get-tournaments-data': reads,
  'add-user-to-tournament': changes(),
  'get-tournament-users': reads,
  'get-all-tournaments': reads,
  'get-cycle-events-and-players': reads,
  'insert-qualifier-player': changes(),
  'get-medal-rankings': reads,
  'fetch-verbathlon-match': reads,
  'get-custom-tournaments': reads,
  'create-custom-tournament': adds(20, 5, { within: DAY }),
  'join-custom-tournament': changes(),
  'start-custom-tournament': changes(1200, 200),
  'change-tournament-positions': changes(1200, 200),
  'set-tournament-nickname': changes(),
  'set-tournament-match-winner': changes(),

  'get-messages-with-clan': reads,
  // The game itself waits between two posts, for some seconds in the clan's room.
  'post-message': adds(30, 20, { within: MINUTE }),
  'like-chat-message': adds(1200, 5),
  'post-news': adds(10, 20, { within: DAY }),
  'post-private-message': adds(60, 200),
  'get-private-messages': reads,
  'get-sent-messages': reads,
  'set-deleted-for-user': changes(),
  'collect-message-reward': changes(),

  'create-comment': adds(60, 50),
  'get-comments': reads,
  'create-comment-response': adds(120, 50),
  'edit-comment': changes(),
  'like-comment': adds(1200, 5),
  'get-recent-comments': reads,
}

type Sent = { name: string; limit: RequestLimit; body: Record<string, unknown>; sender: Sender }

/** Refuses what is too much, with the time to wait. A sender who is refused costs the receiver and the address nothing. */
export async function demandRoomFor(store: Store, { name, limit, body, sender }: Sent, now: number): Promise<void> {
  const demand = async (most: number, who: string, slows = false) => {
    const seconds = await countLimit({ ...limit, most, slows }, { store, now, name: `${name} ${who}` })
    if (seconds > 0) refuse(429, seconds)
  }
  const { most, receiver, grows } = limit
  await demand(most, `from ${sender.account ?? sender.address}`, !sender.account)
  const addressee = receiver && keyOf(body[receiver.field])
  if (receiver && addressee) await demand(receiver.most, `to ${addressee}`)
  if (grows) await demandGrowth(store, sender, now, JSON.stringify(body).length)
}
