import type { Store } from './store/store'

/** Who asks: an account that has played on so many days, or a stranger, and the network address that it comes from. */
export type Sender = { account?: string; days: number; address: string }

/**
 * Anybody can make a thousand accounts in an hour, and a school does. So whatever others see of a player, and whatever they lose by him,
 * asks this first: has he played on an earlier day? What he does for himself doesn't.
 */
export const isKnown = ({ account, days }: Pick<Sender, 'account' | 'days'>): boolean => account !== undefined && days > 1

/** The same as a condition: `player` is a column or a value with the key of a player. Who has left is nobody. */
export const isKnownPlayer = (player: string): string =>
  `exists (select 1 from players one join accounts on accounts.id = one.account_id where one.key = ${player} and accounts.days > 1)`

export async function findKnown(store: Store, player: string): Promise<boolean> {
  const [found] = await store.query<{ known: boolean }>(`select ${isKnownPlayer('$1')} as known`, [player])
  return found!.known
}

/** Whom a limit counts that is for an address: who is known counts for himself, all others there together. */
export const countedAs = (sender: Sender): string => (isKnown(sender) ? sender.account! : sender.address)
