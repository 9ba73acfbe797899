import { alert } from '../../kit/frames/alerts'
import { getLanguageVocab } from '../../requests/course'
import type { LanguageData } from '../../rules/course/courseRecords'
import { isFree } from '../../state/isFree'
import type { State } from '../../state/state'
import { getStorageItems, keepForGame, readCourse, setStorageItems } from '../courseCache'
import type { Game } from '../game'

const NO_ROOM = 'This device has no room for them, so they are here for this time only. Free some space to keep them.'

/** Asks the server for newer course data and keeps them on the device; `showAlert` tells the player what is new. */
export async function downloadAndSetVocab(game: Game, language: string, showAlert = false): Promise<void> {
  const vocab = await game.reply(getStorageItems('vocab', language))
  const books = await game.reply(getStorageItems('books', language))
  keepForGame(language, { vocab, books })
  const dates = { dateUpdatedVocab: vocab?.dateUpdated ?? 0, dateUpdatedBooks: books?.dateUpdated ?? 0 }
  const news = await download(game, language, dates)
  if (!news) return
  keepForGame(language, { vocab: news.vocab ? undefined : vocab, books: news.books ? undefined : books })
  if (showAlert) tell(game, language, news)
}

/** The same for the course that is being played. What is new comes into the game when nobody plays. */
export async function renewCourse(game: Game): Promise<void> {
  const { language, dateUpdatedVocab, dateUpdatedBooks } = game.state
  const news = await download(game, language, { dateUpdatedVocab, dateUpdatedBooks })
  if (!news) return
  const take = async () => {
    const course = await game.reply(readCourse(language, game.state))
    // It took a while to read it, and a battle may have begun.
    if (!isFree(game.state)) return void game.whenFree(take)
    game.update(course)
    tell(game, language, news)
    await game.calculateWordData(game.state, false, 'stayOnScreen')
  }
  game.whenFree(take)
}

type Dates = Pick<State, 'dateUpdatedVocab' | 'dateUpdatedBooks'>
/** `unkept` names the parts that found no room, as they are today. */
type News = LanguageData & { unkept?: string }

async function download(game: Game, language: string, dates: Dates): Promise<News | undefined> {
  const newer = await game.reply(getLanguageVocab({ server: game.state.server, language }, dates))
  if (!newer) return
  const { vocab, books } = newer
  const unkept = [
    vocab && !(await game.reply(setStorageItems(language, 'vocab', vocab))) && `${language} ${vocab.dateUpdated}`,
    books && !(await game.reply(setStorageItems(language, 'books', books))) && `${language} books ${books.dateUpdated}`,
  ].filter(Boolean)
  return { ...newer, ...(unkept.length > 0 && { unkept: unkept.join() }) }
}

function tell(game: Game, language: string, { vocab, books, unkept }: News): void {
  const updated = [vocab && 'Vocabulary', books && 'Books'].filter(Boolean)
  // What finds no room comes anew at each start.
  if (updated.length === 0 || (unkept && unkept === game.state.courseWithoutRoom)) return
  if (unkept) game.setCustom('courseWithoutRoom', unkept, 'saveGame')
  alert(
    `Your ${language} ${updated.join(' & ')} ${updated[0] === 'Vocabulary' && updated.length === 1 ? 'has' : 'have'} been updated.`,
    unkept && NO_ROOM,
  )
}

/** Loads the course that is kept on the device into the game. Throws when there is none. */
export async function setLanguageData(game: Game, language: string = game.state.language): Promise<true> {
  game.update(await game.reply(readCourse(language, game.state)))
  return true
}
