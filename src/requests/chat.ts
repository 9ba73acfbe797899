import type { Fields } from '../../server/requests/contract'
import { rooms } from '../rules/social/chatRooms'
import type { ChatMessage } from '../rules/social/messageRecords'
import type { State } from '../state/state'
import { ask, demand, demandList, oneTry, Refusal, type Where } from './ask'

/** The lists of the class, the clan, everybody, the news and the practice room, newest first. News is read like messages. */
type RoomLists = (ChatMessage[] | null | undefined)[]

export const getMessagesWithClan = async (where: Where, className: string | null, clanName: string | null) =>
  (await demandList(where, 'get-messages-with-clan', { className, clanName })) as RoomLists

/** Says something in the room of a tab. Gives the message as the room will show it. */
export async function postMessage(message: string, tab: number, state: State, clan: string | null): Promise<ChatMessage> {
  const { achievements, curBeast, username } = state
  const { name, level, attack, speed, life, loyalty, img, spirit } = curBeast
  const room = rooms[tab]
  const post = {
    username,
    message,
    class: room === 'class' ? (state.class ?? '') : (room ?? 'global'),
    class_name: state.class ?? '',
    arena_rank: state.arenaRank,
    class_rank: state.classRank,
    top_100_rank: state.globalRank,
    grade: state.grade,
    questions_answered_correctly: state.questionsAnsweredCorrectly,
    login_streak: state.dailyLoginStreak,
    weekly_wins: achievements.weeklyEventsWon,
    exam_wins: achievements.examEventsWon,
    league_wins: achievements.leagueEventsWon,
    current_beast: { name, level, attack, speed, life, loyalty, img },
    language: state.language,
    clan: room === 'clan' ? clan : null,
    clan_name: state.clan,
    spirit_rarity: spirit?.rarity ?? null,
  } satisfies Omit<Fields<'post-message'>, 'timestamp'>
  return oneTry(`message ${room} ${message}`, async timestamp => {
    const stored = await ask(state, 'post-message', { ...post, timestamp }, { token: true, query: username })
    if (typeof stored !== 'string' || !stored) throw new Error('No message')
    return { ...post, timestamp, current_beast: JSON.stringify(post.current_beast), message: stored }
  })
}

/** Gives false when the player has liked it before. */
export async function likeChatMessage(where: Where, username: string, message: ChatMessage, tab: number): Promise<boolean> {
  const { id = '', username: author, language } = message
  const fields: Fields<'like-chat-message'> = {
    id,
    username,
    author,
    language: language ?? where.language,
    isPractice: rooms[tab] === 'practice',
  }
  try {
    await demand(where, 'like-chat-message', fields, { query: username })
    return true
  } catch (error) {
    if (error instanceof Refusal && error.status === 401) return false
    throw error
  }
}

type News = { message: string; image_url: string; category: string }

/** Hands news in for an administrator to read first. */
export const postNews = (where: Where, news: News): Promise<unknown> =>
  ask(where, 'post-news', { ...news, server: where.server }, { token: true })
