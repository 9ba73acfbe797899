import { beasts } from '../../rules/beasts/beastKinds'
import { emojis, getEmoji } from '../../rules/beasts/emojis'
import { moodPicture } from './moodPicture'

it('has a picture for whatever a beast can feel or think of', () => {
  const thoughts = Object.values(beasts).flatMap(({ emojis = [] }) => emojis)
  const names = [...Object.keys(emojis), ...thoughts.map(name => getEmoji(name).name)]
  const smiling = names.filter(name => moodPicture(name) === 'mood/normalSmileyFace')
  expect([...new Set(smiling)]).toEqual(['normalSmileyFace'])
})
