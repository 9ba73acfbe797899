import { screen } from '@testing-library/react-native'
import { openModal, press } from '../../app/testModal'

it.each<[Record<string, unknown>, string, string]>([
  [{ hiddenGrade: 0, vocab: 50 }, 'You are now playing without a head start as a BEGINNER.', '50'],
  [{ hiddenGrade: 6, vocab: 1000 }, 'You have now unlocked vocab & books up to Grade 6!', '1,000'],
  [{ hiddenGrade: 8, vocab: '2500+' }, 'You have now unlocked all vocab and books from the Institution!', '2500+'],
  [{ hiddenGrade: 4, vocab: 80 }, 'Vocab, sentences & grammar now available in battle.', '80'],
  [
    { brightwayButton: true },
    'You must graduate from the Institution',
    'Then You will be able to unlock it as you go down Brightway Road.',
  ],
])('tells what a starting level opens: %j', async (modalProps, first, second) => {
  const game = await openModal('allVocabPopup', { small: true, ...modalProps })
  for (const text of [first, second]) expect(screen.getByText(text)).toBeTruthy()
  await press('OK')
  expect(game.state.isModalVisible).toBe(false)
})
