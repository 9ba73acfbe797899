/** A setting of those who run the game: the accounts that only fill the rankings. */
const rankingBotUsernames: readonly string[] = []
/** The developers, set when the game is built: they see unfinished courses and the map editor. */
const testerUsernames: readonly string[] = (process.env.EXPO_PUBLIC_TESTERS ?? '').split(',').filter(Boolean)
export const isTester = (username: string): boolean => testerUsernames.includes(username)

export const isBot = (username: string): boolean => rankingBotUsernames.includes(username)

/** What the form for new players lets through. */
export const isUserName = (name: string): boolean => /^[a-z\d]{3,19}$/i.test(name)

/** What clans and tournaments can be called: words that are written like the players' names. */
export const isGroupName = (name: string): boolean => /^[a-z\d]+( [a-z\d]+)*$/i.test(name)
export const BAD_GROUP_NAME = 'Choose a name made of letters and numbers, without profanity.'

/** At least four ASCII letters or digits, one of them a letter. */
export const checkCreateClassName = (name: string): boolean => /^[a-z\d]{4,}$/i.test(name) && /[a-z]/i.test(name)

/** Whether two players are in the same class or clan. Names compare without case, the number of a class with its digits. */
export const isSameGroup = (one?: string | number | null, other?: string | number | null): boolean =>
  !!one && !!other && String(one).toLowerCase() === String(other).toLowerCase()

/** Players' names compare without case. */
export const isSamePlayer = (one?: string, other?: string): boolean => !!one && one.toLowerCase() === other?.toLowerCase()
