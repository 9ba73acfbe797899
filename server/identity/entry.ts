import { randomBytes } from 'node:crypto'
import { MINUTE } from '../../src/rules/clock'
import { isSolved } from '../../src/rules/entryTask'
import type { Context } from '../context'
import { countLimit } from '../limits'

const VALID = 10 * MINUTE

/** For whoever is refused because so many come from his address. Nothing is kept of it: the seal shows that it was set here. */
export function setTask({ tokens, clock }: Pick<Context, 'tokens' | 'clock'>): string {
  const content = `${clock.now() + VALID}.${randomBytes(9).toString('base64url')}`
  return `${content}.${tokens.sealTask(content)}`
}

/** Whether a request brings the solution of a task. Each lets one in. */
export async function hasSolved({ store, tokens, clock }: Pick<Context, 'store' | 'tokens' | 'clock'>, brought: unknown): Promise<boolean> {
  if (typeof brought !== 'string') return false
  const [task = '', ...numbers] = brought.slice(0, 500).split(' ')
  const [until = '', name = '', seal = ''] = task.split('.')
  const now = clock.now()
  if (Number(until) <= now || seal !== tokens.sealTask(`${until}.${name}`) || !isSolved(task, numbers)) return false
  return (await countLimit({ most: 1, within: VALID }, { store, now, name: `entry ${name}` })) === 0
}
