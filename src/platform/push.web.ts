import type { push as phonePush } from './push'

const notAvailable = () => Promise.reject(new Error('Push messages are not available'))

/** A page in the browser gets none. */
export const push: typeof phonePush = { getToken: notAvailable, requestPermission: notAvailable }
