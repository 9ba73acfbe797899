/** Settings of those who run the game: the accounts that only fill the rankings, and those that see unfinished courses too. */
export const rankingBotUsernames: readonly string[] = []
export const testerUsernames: readonly string[] = []

export const isBot = (username: string): boolean => rankingBotUsernames.includes(username)

/** At least four ASCII letters or digits, one of them a letter. */
export const checkCreateClassName = (name: string): boolean => /^[a-z\d]{4,}$/i.test(name) && /[a-z]/i.test(name)
