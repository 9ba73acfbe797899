import { sendActions } from '../players/remoteActions'
import { type Receiver, sendLetter } from '../social/rewardLetters'
import type { Store } from '../store/store'

/**
 * Its members hear that it is gone, and their games look for another one. Whoever makes a class of the same name finds neither its members
 * nor its results, and reads nothing of what was written in it.
 */
export async function removeClass(store: Store, key: string, now: number): Promise<void> {
  const [gone] = await store.query<{ name: string; creator: string }>('delete from classes where key = $1 returning name, creator', [key])
  const members = await store.query<Receiver>(
    `delete from class_members using players where class = $1 and players.key = player returning language, player as key, username`,
    [key],
  )
  await store.query('update class_totals set class = null where class = $1', [key])
  await store.query('delete from class_left_totals where class = $1', [key])
  await store.query("delete from chat_messages where room = 'class' and owner = $1", [key])
  await store.query("delete from private_messages where audience = 'class' and owner = $1", [key])
  for (const member of members) {
    if (member.key === gone?.creator) continue
    await sendActions(store, member.key, member.language, [{ action: 'setAll', setTo: { class: '' } }], now)
    await sendLetter(store, member, `The class ${gone?.name ?? key} is gone. You will find a place in another one.`, now)
  }
}
