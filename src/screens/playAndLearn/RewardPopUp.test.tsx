import { screen } from '@testing-library/react-native'
import { openModal, press } from '../../app/testModal'
import type { CourseList } from '../../rules/course/courseRecords'

/** A course whose last sections have as many words as the first. */
const course = (count: number): CourseList =>
  Array.from(
    { length: 11 },
    () => ({ words: Array.from({ length: count }, (_, word) => ({ spanish: `${word}`, english: `${word}` })) }) as never,
  )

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
  const game = await openModal('rewardPopUp', { small: true, ...modalProps }, state)
  for (const text of reads) expect(screen.getByText(text)).toBeTruthy()
  for (const text of lacks) expect(screen.queryByText(text)).toBeNull()
  await press('Go Use Trap')
  expect(game.state.gameScreen).toBe('trapBeast')
})

it('says in Spanish once that the vocabulary is new', async () => {
  await openModal('rewardPopUp', { small: true, showVocab: true }, { grade: 'L26', language: 'English-es', ...lists })
  for (const text of ['¡Desbloqueaste vocabulario nuevo!', 'Palabras Comunes:', 'Frases:']) expect(screen.getByText(text)).toBeTruthy()
})
