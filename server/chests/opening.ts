/*
 * Opens super chests for a player in one language and keeps what they gave. An opening runs in one
 * transaction: it reads the account, answers a repeated request from the noted opening, otherwise
 * draws the rewards, stores any spirits, moves the counters and notes the answer. Spirits are
 * stored without their id and time inside the record; both are added from the row whenever one is
 * told. Reading the spirits also tells how many chests are left.
 */
import type { SpiritRecord } from '../../src/rules/beasts/beastRecords'
import { type Chance, chance } from '../../src/rules/chance'
import { SECOND } from '../../src/rules/clock'
import type { RewardItem } from '../../src/rules/rewards/rewardRecords'
import { refuse } from '../context'
import { type Store, toJson } from '../store/store'
import { openAccount } from './checks'
import { type Drawn, drawPossible, drawReward } from './contents'
import type { DrawnSpirit } from './spirits'

type Owner = { player: string; language: string }
type Opened = { reward: RewardItem; possible?: (RewardItem | Drawn)[] }

/**
 * Opens the player's chests. `opening` names the request: when it comes again, because its answer was lost, it is told what
 * the same chests held.
 */
export async function openChests(
  store: Store,
  { player, language }: Owner,
  { amount, opening }: { amount: 1 | 10; opening?: number },
  now: number,
  luck: Chance = chance,
): Promise<Opened[]> {
  // The queries go through `inner`, so that spirits, counters and the noted answer are kept or
  // dropped together.
  return store.tx(async inner => {
    const { granted, opened } = await openAccount(inner, player, language)
    const [last] = await inner.query<{ opening: number | null; chests: Opened[] }>(
      'select opening, chests from chest_openings where player = $1 and language = $2 and amount = $3',
      [player, language, amount],
    )
    // This comes before the count is checked: a repeated request for the last chest would
    // otherwise be refused, as that chest is already spent. One opening is noted for each size, so
    // a later one of the same size replaces it.
    if (last && opening !== undefined && last.opening === opening) return last.chests
    if (granted - opened < amount) refuse(403)
    const chests: Opened[] = []
    for (let chest = 0; chest < amount; chest++) {
      // True for the first chest the player ever opens, so at most for one of ten.
      const drawn = drawReward(luck, opened + chest === 0)
      const reward: RewardItem =
        drawn.type === 'spirit' ? { ...drawn, details: await giveSpirit(inner, { player, language }, drawn.details, now) } : drawn
      chests.push({ reward, ...(amount === 1 && { possible: drawPossible(reward, luck) }) })
    }
    // Chests found in chests are granted at once. With 11 granted and 1 opened, ten more that hold
    // one pair make 13 granted and 11 opened: 2 are left.
    const more = chests.reduce((sum, { reward }) => sum + (reward.type === 'superChests' ? reward.amount : 0), 0)
    await inner.query('update super_chests set opened = opened + $3, granted = granted + $4 where player = $1 and language = $2', [
      player,
      language,
      amount,
      more,
    ])
    await inner.query(
      `insert into chest_openings (player, language, amount, opening, chests) values ($1, $2, $3, $4, $5)
       on conflict (player, language, amount) do update set opening = excluded.opening, chests = excluded.chests`,
      [player, language, amount, opening ?? null, toJson(chests)],
    )
    return chests
  })
}

/** The second in which a spirit came tells a player's spirits apart: of several at once, each takes the next. */
async function giveSpirit(store: Store, { player, language }: Owner, drawn: DrawnSpirit, now: number): Promise<SpiritRecord> {
  // Three spirits at second 1000 arrive at 1000, 1001 and 1002. `max` without grouping gives a row
  // even for a player without spirits, so one row is inserted and returned in that case too.
  const [given] = await store.query<{ id: number; arrived: number }>(
    `insert into spirits (player, language, record, arrived)
     select $1, $2, $3, greatest($4::bigint, coalesce(max(arrived) + 1, 0)) from spirits where player = $1 and language = $2
     returning id, arrived`,
    [player, language, toJson(drawn), Math.floor(now / SECOND)],
  )
  return asRecord(drawn, language, given!)
}

/**
 * The stored language may carry a part after a hyphen, which the game isn't told.
 */
const asRecord = (drawn: DrawnSpirit, language: string, { id, arrived }: { id: number; arrived: number }): SpiritRecord => ({
  ...drawn,
  id,
  language: language.split('-')[0]!,
  timestamp_seconds: arrived,
})

/** All spirits that the player was ever given, the first one with the number of chests still to be opened. */
export async function findSpirits(store: Store, owner: Owner): Promise<SpiritRecord[]> {
  const { player, language } = owner
  const rows = await store.query<{ id: number; arrived: number; record: DrawnSpirit }>(
    'select id, arrived, record from spirits where player = $1 and language = $2 order by arrived',
    [player, language],
  )
  // The count travels on the first spirit, so a player without spirits gets an empty list and no
  // count here.
  const super_chests = await chestsLeft(store, owner)
  return rows.map(({ record, ...row }, place) => ({
    ...asRecord(record, language, row),
    ...(place === 0 && super_chests !== undefined && { super_chests }),
  }))
}

/** Nothing for a player who was never given any. */
export async function chestsLeft(store: Store, { player, language }: Owner): Promise<number | undefined> {
  const [account] = await store.query<{ left: number }>(
    'select granted - opened as left from super_chests where player = $1 and language = $2',
    [player, language],
  )
  return account?.left
}
