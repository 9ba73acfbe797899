import { act, fireEvent, screen } from '@testing-library/react-native'
import { sentTo, showGame } from '../../app/testGame'
import { read as readAlerts, signInAnswers, useNewDevice } from '../../app/testServer'
import { tts } from '../../platform/tts'
import type { BookRecord } from '../../rules/course/courseRecords'
import type { State } from '../../state/state'

const book = (id: number, grade: number): BookRecord => ({
  id,
  grade,
  bookId: id,
  name: `Book ${id}`,
  about: `About ${id}`,
  words: [
    { w: 'El lobo', t: 'The wolf' },
    { w: 'come.', t: 'eats.' },
    { w: '~n~', t: '~n~' },
    { w: '', t: '' },
    { w: 'Fin', t: 'The End' },
  ],
})
const books = [book(0, 0), book(1, 3), book(2, 9)]
const question = (name: string) => ({
  question: `Who is in ${name}?`,
  answers: ['wolf'],
  book: name,
  reward: { amount: 20, type: 'coins' },
  completed: false,
})
const bookQuestions = { 0: [question('Book 0')], 1: [question('Book 1'), question('Book 1 again')] } as never

async function open(state: Partial<State> = {}, answers = {}) {
  const player = { username: 'Ada', language: 'Spanish', tutorialFirst: 999, showHelp: {}, grade: 0 }
  const { game } = showGame({ gameScreen: 'library', ...player, books, bookQuestions, ...state }, answers)
  for (let file = 0; file < 5; file++) await act(async () => {})
  return game
}
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)))
const pressLabel = (label: string) => act(async () => fireEvent.press(screen.getByLabelText(label)))
const read = () => {
  let said: string[] = []
  act(() => {
    said = readAlerts()
  })
  return said
}
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms))
const readBook = async () => {
  await press('Read Book')
  await wait(50)
}

it.each([
  { remembered: 0, grade: 0, about: 'About 0', asks: 'Who is in Book 0?', current: 0 },
  // A book above the player's grade isn't restored, though it stands on the shelf.
  { remembered: 1, grade: 0, about: 'About 0', asks: undefined, current: 99 },
  { remembered: 1, grade: 3, about: 'About 1', asks: 'Who is in Book 1?', current: 1 },
])('opens at grade $grade with book $remembered as $about', async ({ remembered, grade, about, asks, current }) => {
  const game = await open({ booksObj: { bookId: remembered }, grade })
  expect(screen.getByText(about)).toBeTruthy()
  expect(screen.getAllByRole('radio')).toHaveLength(2)
  expect(screen.queryAllByText(/^Who is in/)[0]?.props.children).toBe(asks)
  expect(game.state.booksObj.bookId).toBe(current)
})

it('sends players back for whom there is no book yet', async () => {
  const game = await open({ books: [book(0, 1)] })
  expect(game.state).toMatchObject({ gameScreen: 'mainMenu', showAlert: expect.stringMatching(/^No books have been finished/) })
})

it('asks about the chosen book and pays a right answer once', async () => {
  const game = await open({ coins: 0 })
  await pressLabel('Book 1')
  const answer = async (typed: string) => {
    const field = screen.getByLabelText('Who is in Book 1 again?')
    await act(async () => fireEvent.changeText(field, typed))
    await act(async () => fireEvent(field, 'submitEditing'))
  }
  await answer('a lion')
  expect(game.state.showAlert).toBe('Liam says: "That is not correct."')
  await answer('The Wolf')
  expect(game.state).toMatchObject({ coins: 20, booksObj: { bookId: 1 } })
  expect(screen.queryByLabelText('Who is in Book 1 again?')).toBeNull()
})

it('reads a book word by word, in both modes, and pays the time', async () => {
  const speak = jest.spyOn(tts, 'speak').mockResolvedValue()
  const game = await open({ playTtsAudio: true, defaultLanguage: 'es-ES', tutorialFirst: 8 })
  await readBook()
  expect(game.state).toMatchObject({ gameScreen: 'libraryBook', readingTimer: true, tutorialFirst: 9 })
  expect(game.state.showAlert).toMatch(/^Click words to translate them/)
  await pressLabel('Fix the translation')
  expect(read()).toEqual(['Error selecting word.'])

  await press('El lobo')
  expect(screen.getByText('The wolf')).toBeTruthy()
  await pressLabel('Listen')
  expect(speak).toHaveBeenCalledWith('El lobo', 'es-ES', undefined)
  await press('come.')
  expect(screen.queryByText('The wolf')).toBeNull()
  await press('Inline')
  expect(screen.queryByText('come.')).toBeNull()
  await press('eats.')
  expect(screen.getByText('come.')).toBeTruthy()
  expect(screen.queryByLabelText('Fix the translation')).toBeNull()

  await wait(61_000)
  await act(async () => game.setScreen('library'))
  expect(game.state).toMatchObject({ readingTimer: false, xp: 2 })
  expect(screen.getByText('About 0')).toBeTruthy()
})

it('keeps the place of a book that is closed before the reader is back there', async () => {
  const game = await open({ booksObj: { bookId: 0, 0: 740 } })
  await readBook()
  await wait(300)
  await act(async () => game.setScreen('library'))
  expect(game.state.booksObj).toEqual({ bookId: 0, 0: 740 })
})

it('knows the place at any time: the page may be closed over the book', async () => {
  const game = await open()
  await readBook()
  const nativeEvent = { contentOffset: { y: 300 }, contentSize: { height: 900 }, layoutMeasurement: { height: 390 } }
  await act(async () => fireEvent.scroll(screen.getByText('El lobo'), { nativeEvent }))
  expect(game.state.booksObj).toEqual({ bookId: 0, 0: 300 })
})

it('sends a correction, and keeps one that was refused', async () => {
  await useNewDevice()
  const replies = [new Response('', { status: 403 }), true]
  const game = await open({ dateUpdatedBooks: 8 }, { ...signInAnswers, 'submit-book-fix': () => replies.shift() })
  await readBook()
  await press('come.')
  await pressLabel('Fix the translation')
  for (let file = 0; file < 5; file++) await wait(100)
  await press('Submit Fixes')
  expect(read()).toEqual(['You must make a change to submit a fix.'])

  await act(async () => fireEvent.changeText(screen.getByLabelText('English'), 'is eating.'))
  const submit = async () => {
    await press('Submit Fixes')
    for (let step = 0; step < 10; step++) await act(async () => {})
    return read()
  }
  expect(await submit()).toEqual(['You must submit a comment. At least say what you changed.'])
  expect(screen.getByLabelText('English').props.value).toBe('is eating.')
  await act(async () => fireEvent.changeText(screen.getByLabelText('Comment'), 'He is at it'))
  expect(await submit()).toEqual(['Successfully submitted fix!'])
  expect(game.state.isModalVisible).toBe(false)
  const sentenceContext = {
    word: 'El lobo come. ~n~ ',
    translated: 'The wolf eats. ~n~ ',
    newWord: 'El lobo come. ~n~ ',
    newTranslated: 'The wolf is eating. ~n~ ',
  }
  const place = { id: 0, bookId: 0, title: 'Book 0', paragraphIndex: 0, wordIndex: 1, overallIndex: 1, language: 'Spanish', dateUpdated: 8 }
  const texts = { translationSpanish: 'come.', translationEnglish: 'eats.', spanishFixed: 'come.', englishFixed: 'is eating.' }
  expect(sentTo('submit-book-fix').at(-1)).toEqual({
    ...place,
    ...texts,
    sentenceContext,
    comment: 'He is at it',
    username: 'Ada',
    id_token: 'fresh',
  })
})
