import type { RemoteAction } from '../../src/rules/records'
import { refuse } from '../context'
import { demandAdmin, findGame, findPlayer } from '../players/players'
import { course, name, request } from '../request'

/** What sets a value comes before what adds to it. */
export const actionOrder: readonly RemoteAction['action'][] = ['setAll', 'set', 'remove', 'add']

function readActions(text: string): RemoteAction[] {
  try {
    const list: unknown = JSON.parse(text)
    if (Array.isArray(list) && list.length > 0 && list.every(entry => actionOrder.includes(entry?.action))) return list
  } catch {
    // Refused below.
  }
  return refuse(400)
}

/** An administrator changes somebody's game: it takes the actions over at its next start. */
export const sendRewards = request<{ language: string; sendTo: string; rewardString: string }>(
  'player',
  { language: course, sendTo: name, rewardString: { type: 'string', maxLength: 100_000 } },
  async ({ body: { language, sendTo, rewardString }, player, ...context }) => {
    await demandAdmin(context, player)
    const actions = readActions(rewardString)
    const receiver = (await findPlayer(context, sendTo)) ?? refuse(404)
    if (!(await findGame(context, receiver, language))) refuse(404)
    await context.store.tx(async store => {
      for (const action of actions) {
        await store.query('insert into remote_actions (player, language, action, created) values ($1, $2, $3, $4)', [
          receiver.key,
          language,
          JSON.stringify(action),
          context.now,
        ])
      }
    })
    return 'Success'
  },
)
