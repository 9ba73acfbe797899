/*
 * Fetches the course's vocabulary and sends in corrections to vocabulary or books. Both kinds of
 * correction run through one function, which differs by request name and wording, shows the player
 * why a correction failed, and then throws the error on.
 */
import type { Fields } from '../../server/requests/contract'
import { alert } from '../kit/frames/alerts'
import type { LanguageData } from '../rules/course/courseRecords'
import { ask, demandFilled, filled, Refusal, type Where, whyFailed } from './ask'

/** The game may start without newer course data: nobody waits long for them. */
const COURSE_TOKEN_LIMIT = 10_000

export async function getLanguageVocab(
  where: Where,
  dates: { dateUpdatedVocab: number; dateUpdatedBooks: number },
): Promise<LanguageData | false> {
  const answer = await ask(where, 'get-language-vocab', dates, {
    token: true,
    query: `L=${where.language}`,
    tokenLimit: COURSE_TOKEN_LIMIT,
  })
  // False is an answer of its own and is passed on before `filled` sees it.
  return answer === false ? false : filled(answer)
}

type Fix = Fields<'submit-vocab-fix' | 'submit-book-fix'>

async function submitFix(name: 'submit-vocab-fix' | 'submit-book-fix', username: string, fix: Fix, server: string): Promise<unknown> {
  const content = name === 'submit-vocab-fix' ? 'vocab is' : 'books are'
  // Keyed by the status of the refusal. For a book fix, 401 reads "Your books are not up to date,
  // …".
  const refusals = new Map([
    [401, `Your ${content} not up to date, check your internet and restart the app.`],
    [402, 'No changes were found.'],
    [403, 'You must submit a comment. At least say what you changed.'],
  ])
  try {
    return await demandFilled({ server }, name, { ...fix, username })
  } catch (error) {
    // A 402 shows "No changes were found.", while a status outside the map, or an error that is no
    // `Refusal`, gets its words from `whyFailed`.
    alert((error instanceof Refusal && refusals.get(error.status)) || whyFailed(error, 'Unable to submit fix.'))
    throw error
  }
}

export const submitVocabFix = (username: string, fix: Fix, server: string) => submitFix('submit-vocab-fix', username, fix, server)

export const submitBookFix = (username: string, fix: Fix, server: string) => submitFix('submit-book-fix', username, fix, server)
