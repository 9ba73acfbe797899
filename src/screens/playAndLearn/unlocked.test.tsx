import { act, fireEvent, screen } from '@testing-library/react-native'
import { showGame } from '../../app/testGame'
import type { CourseList } from '../../rules/course/courseRecords'
import type { State } from '../../state/state'

/** A course whose last sections have as many words as the first. */
const course = (count: number): CourseList =>
  Array.from(
    { length: 11 },
    () => ({ words: Array.from({ length: count }, (_, word) => ({ spanish: `${word}`, english: `${word}` })) }) as never,
  )

async function open(whichModal: 'rewardPopUp' | 'allVocabPopup', modalProps: Record<string, unknown>, state: Partial<State> = {}) {
  const { game } = showGame({ gameScreen: 'banned', ...state })
  await act(async () => game.showModal(whichModal, { small: true, ...modalProps }))
  await act(async () => {})
  await act(async () => {})
  return game
}

const lists = { vocabCommonWords: course(7), vocabNumbers: course(3), vocabVerbs: course(2), vocabGrammar: course(1), sentences: [] }

it.each([
  { state: {}, modalProps: {}, reads: ['For advancing a grade, you were given a trap.'], lacks: ['You Unlocked New Vocab!'] },
  {
    state: { grade: 'L26' as const, ...lists },
    modalProps: { showVocab: true, text: 'Another level!' },
    reads: ['Another level!', 'You Unlocked New Vocab!', '7', '3', '2', '1', 'err'],
    lacks: ['To unlock new vocab:'],
  },
  {
    state: { grade: 3, hiddenGrade: 6, ...lists },
    modalProps: { showVocab: true },
    reads: ['To unlock new vocab:', 'Advance past \nGrade 6'],
    lacks: ['You Unlocked New Vocab!'],
  },
  {
    state: { grade: 3, ...lists, vocabCommonWords: course(0) },
    modalProps: { showVocab: true },
    reads: ['You Received a Trap!'],
    lacks: ['You Unlocked New Vocab!', 'To unlock new vocab:'],
  },
])('tells with a trap what it came with: $reads', async ({ state, modalProps, reads, lacks }) => {
  const game = await open('rewardPopUp', modalProps, state)
  for (const text of reads) expect(screen.getByText(text)).toBeTruthy()
  for (const text of lacks) expect(screen.queryByText(text)).toBeNull()
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Go Use Trap' })))
  expect(game.state.gameScreen).toBe('trapBeast')
})

it.each<[Record<string, unknown>, string, string]>([
  [{ hiddenGrade: 0, vocab: 50 }, 'You are now playing without a head start as a BEGINNER.', '50'],
  [{ hiddenGrade: 6, vocab: 1000 }, 'You have now unlocked vocab & books up to Grade 6!', '1000'],
  [{ hiddenGrade: 8, vocab: '2500+' }, 'You have now unlocked all vocab and books from the Institution!', '2500+'],
  [{ hiddenGrade: 4, vocab: 80 }, 'Vocab, sentences & grammar now available in battle.', '80'],
  [{ brightwayButton: true }, 'You must graduate from the Instiution', 'Then You will be able to unlock it as you go down Brightway Road.'],
])('tells what a starting level opens: %j', async (modalProps, first, second) => {
  const game = await open('allVocabPopup', modalProps)
  for (const text of [first, second]) expect(screen.getByText(text)).toBeTruthy()
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'OK' })))
  expect(game.state.isModalVisible).toBe(false)
})
