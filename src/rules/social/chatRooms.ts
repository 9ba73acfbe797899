/** The rooms of the chat by their tabs. */
export const rooms = ['global', 'class', 'clan', 'news', 'practice'] as const
export type Room = (typeof rooms)[number]
