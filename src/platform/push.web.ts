import type { push as phonePush } from './push'

/** A page in the browser gets none. */
export const push: typeof phonePush = { getToken: () => Promise.reject(new Error('Push messages are not available')) }
