import type { RequestRow } from '../request'
import { logNewUserEvent } from './events'
import { getLanguageVocab } from './getLanguageVocab'
import { getRemoteRewards } from './getRemoteRewards'
import { deleteUser, doesUserExist, getLanguages, getUserData, getUserWithLogin } from './logins'
import { newUser } from './newUser'
import { updateUser } from './updateUser'

/** Every request that the game makes, by its name in the address. */
export const requests: Record<string, RequestRow> = {
  'new-user': newUser,
  'update-user': updateUser,
  'does-user-exist': doesUserExist,
  'get-user-with-login': getUserWithLogin,
  'get-user-data': getUserData,
  'get-languages': getLanguages,
  'delete-user': deleteUser,
  'get-language-vocab': getLanguageVocab,
  'get-remote-rewards': getRemoteRewards,
  'log-new-user-event': logNewUserEvent,
}
