import type { Store } from '../store/store'
import type { Player } from './players'

/** Every column that refers to a player. Tables that come later are found as well. */
const references = `select con.conrelid::regclass::text as table, quote_ident(att.attname) as column
  from pg_constraint con join pg_attribute att on att.attrelid = con.conrelid and att.attnum = con.conkey[1]
  where con.contype = 'f' and con.confrelid = 'players'::regclass order by 1, 2`

/** All that the server keeps of a player, by table, for whoever asks for his data. */
export async function recordsOf(store: Store, { key, account_id }: Player): Promise<Record<string, unknown[]>> {
  const records: Record<string, unknown[]> = {
    accounts: await store.query('select id, email, display_name, created from accounts where id = $1', [account_id]),
    players: await store.query('select * from players where key = $1', [key]),
    fixes: await store.query('select * from fixes where player = $1', [key]),
    private_messages: await store.query('select * from private_messages where sender = $1', [key]),
  }
  for (const { table, column } of await store.query<{ table: string; column: string }>(references)) {
    const rows = await store.query(`select * from ${table} where ${column} = $1`, [key])
    if (rows.length > 0) records[table] = [...(records[table] ?? []), ...rows]
  }
  return records
}
