import { getEmoji } from '../../rules/beasts/emojis'

it('smiles where an emoji is missing', () => {
  const smile = { name: 'normalSmileyFace', text: '\u{1F642}', size: 5 }
  expect([getEmoji('lionFace'), getEmoji('daggerKnife'), getEmoji(false), getEmoji('constructor')]).toEqual([smile, smile, smile, smile])
})
