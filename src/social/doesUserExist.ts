import { ask } from '../app/requests'

/** Names are the same in all courses, so every question names the first one. */
export const doesUserExist = async ({ server }: { server: string }, username: string): Promise<boolean> =>
  Boolean(await ask({ server, language: 'Spanish' }, 'does-user-exist', { username }))
