import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { isFinal } from '../../requests/ask'
import { getMessagesWithClan } from '../../requests/chat'
import { collectMessageReward, getPrivateMessages } from '../../requests/messages'
import { now } from '../../rules/clock'
import { parseJson } from '../../rules/json'
import { type Room, rooms } from '../../rules/social/chatRooms'
import type { ChatMessage, MessageReward, PrivateMessage } from '../../rules/social/messageRecords'
import { isSamePlayer } from '../../rules/social/userNames'
import { takeRemoteChange } from '../../state/remoteChange'
import type { Game } from '../game'
import { inDeviceOrder, newestMessage, withNewMessage } from '../messageOrder'

/** The rooms in the order of the server's answer, each with its list and, but for the global one, its badge and the newest message seen. */
const answered = [
  { room: 'class', list: 'classMessages', badge: 'animateChat', lastSeen: 'lastSeenClassChatId' },
  { room: 'clan', list: 'clanMessages', badge: 'animateClanChat', lastSeen: 'lastSeenClanChatId' },
  { room: 'global', list: 'globalMessages' },
  { room: 'news', list: 'newsMessages', badge: 'animateNewsChat', lastSeen: 'lastSeenNewsId' },
  { room: 'practice', list: 'practiceMessages', badge: 'animatePracticeChat', lastSeen: 'lastSeenPracticeChatId' },
] as const

/** Fetches all rooms (`fetchAll`), or adds the player's own message to the room of a tab. */
export async function setMessages(game: Game, tab: number, posted?: ChatMessage | null, fetchAll = false): Promise<void> {
  if (fetchAll) await fetchRooms(game)
  else if (posted) addMessage(game, tab, posted)
}

async function fetchRooms(game: Game): Promise<void> {
  const { class: className, clan } = game.state
  const lists = await game.reply(getMessagesWithClan(game.state, className, clan)).catch(() => undefined)
  if (!lists) return
  for (const [place, row] of answered.entries()) {
    const messages = inDeviceOrder(row.room, lists[place] ?? [])
    game.write({ [row.list]: messages })
    if (!('badge' in row)) continue
    const newest = newestMessage(row.room, messages)
    // The player's own words are no news.
    const isNew = newest && newest.id !== game.state[row.lastSeen] && newest.username !== game.state.username
    if (isNew) game.write({ [row.badge]: true })
  }
  game.update({})
  game.saveGame()
}

function addMessage(game: Game, tab: number, message: ChatMessage): void {
  const named: Room | undefined = rooms[tab]
  // News takes no posts, and a tab without a room of its own belongs to the clan.
  const { room, list } = answered.find(row => row.room === named && row.room !== 'news') ?? answered[1]
  game.update({ [list]: withNewMessage(room, game.state[list] || [], message), lastMessageTimestamp: now() })
}

/** The player looks into a room: what is there by now is no longer new. */
export function setRoomSeen(game: Game, tab: number): void {
  const row = answered.find(({ room }) => room === rooms[tab])
  if (!row || !('badge' in row)) return
  const newest = newestMessage(row.room, game.state[row.list])
  game.update({ [row.badge]: false, ...(newest && { [row.lastSeen]: newest.id }) })
  game.saveGame()
}

/** Remembers a like until the next look at the room brings it back. */
export function setMessageLiked(game: Game, tab: number, id: ChatMessage['id'], likes: number): void {
  const row = answered.find(({ room }) => room === rooms[tab])
  if (!row) return
  const messages = game.state[row.list] || []
  game.update({ [row.list]: messages.map(message => (message.id === id ? { ...message, users_liked: true, likes } : message)) })
}

/** Fetches the letters. Tells whether there was an answer. */
export async function setPrivateMessages(game: Game): Promise<boolean> {
  const { class: className, clan: clanName, blockedUsers: blocked } = game.state
  const blockedUsers = Object.keys(blocked).filter(name => blocked[name])
  const privateMessages = await game.reply(getPrivateMessages(game.state, { className, clanName, blockedUsers })).catch(() => undefined)
  if (!privateMessages) return false
  const [newest] = privateMessages
  game.update({ privateMessages, animateMessages: newest !== undefined && newest.id !== game.state.lastPrivateMessageId })
  for (const letter of privateMessages) if (game.state.letterClaims[letter.id]) game.collectLetter(letter).catch(() => {})
  return true
}

/**
 * Takes what lies in a letter. The claim is saved before it is sent, and goes when the gift comes: however often an answer is lost or
 * the game ends, it is paid once. Gives false when it was taken before.
 */
export async function collectLetter(game: Game, letter: PrivateMessage): Promise<boolean> {
  const { id } = letter
  const claim = game.state.letterClaims[id] ?? String(now())
  const settle = () => {
    const { [id]: own, ...others } = game.state.letterClaims
    game.update({ letterClaims: others })
    return own === claim
  }
  game.update({ letterClaims: { ...game.state.letterClaims, [id]: claim } })
  await game.saveAtOnce()
  const isGiven = await game.reply(collectMessageReward(game.state, id, claim)).catch(error => {
    if (isFinal(error)) settle()
    throw error
  })
  if (settle() && isGiven) give(game, letter)
  game.saveGame()
  return isGiven
}

function give(game: Game, { reward: text, win_type }: PrivateMessage): void {
  const reward = parseJson(text) as MessageReward
  if (reward.which === 'add') game.setRewards(reward)
  if (reward.which === 'add' && reward.type === 'beast') game.showArrival()
  if (reward.which === 'set') {
    game.update(takeRemoteChange(reward.setObj))
    soundPlayer.playPoint(undefined, game.remote.value.globalVolume)
  }
  for (const title of titlesOf(win_type)) game.setOneTimeTitle(title)
}

/** Whoever has led a clan to victory has won with it as well. */
const titlesOf = (winType: PrivateMessage['win_type']): string[] => {
  if (!winType) return []
  const isOfClan = winType === 'clan_season_winner_admin' || winType === 'clan_season_winner_leader'
  return isOfClan ? [winType, 'clan_season_winner'] : [winType]
}

/** Takes letters out of sight. One that is the newest now was there before, and is no news. */
function hideLetters(game: Game, isHidden: (letter: PrivateMessage) => boolean): void {
  const { privateMessages: letters, lastPrivateMessageId } = game.state
  if (letters[0]?.id !== lastPrivateMessageId) return
  game.update({ lastPrivateMessageId: letters.find(letter => !isHidden(letter))?.id ?? null })
  game.saveGame()
}

export function deletePrivateMessage(game: Game, id: string | number): void {
  hideLetters(game, letter => letter.id === id)
  game.update({ privateMessages: game.state.privateMessages.filter(message => message.id !== id) })
}

/** Hides a message to many: for the others it stays. */
export function addToDeletedBulkMessages(game: Game, id: string | number): void {
  game.update({ deletedBulkMessages: { ...game.state.deletedBulkMessages, [id]: true } })
  game.saveGame()
}

export function addToBlockedUsers(game: Game, username: unknown, unblock = false): void {
  if (typeof username !== 'string' || !username) return
  if (!unblock) hideLetters(game, letter => isSamePlayer(letter.from_username, username))
  game.update({ blockedUsers: { ...game.state.blockedUsers, [username.toLowerCase()]: !unblock } })
  game.saveGame()
}
