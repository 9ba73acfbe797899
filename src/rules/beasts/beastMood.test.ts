import { getEmotion, getEncouragement, getSign } from './beastMood'
import { getEmoji } from './emojis'

const noon = new Date(2027, 0, 1, 12).getTime()
const night = new Date(2027, 0, 1, 23).getTime()
const wolf = { img: 'wolf', level: 5, loyalty: 10 }
/** Draws these parts of the range, one after the other. */
const draws =
  (...values: number[]) =>
  () =>
    values.shift() ?? 0

it.each([
  ['nothing', wolf, noon, [0], undefined],
  ['a feeling', wolf, noon, [0.9, 0, 0], 'neutral'],
  ['its kind', wolf, noon, [0.9, 0.7, 0], 'wolfFace'],
  ['a dream', wolf, noon, [0.9, 0.9, 0.99], 'moneyBag'],
  ['a prize at the top level', { ...wolf, level: 70 }, noon, [0.9, 0.9, 0], 'trophy'],
  ['worry without loyalty', { ...wolf, loyalty: 0 }, noon, [0.9], 'worried'],
  ['the loyalty of the first beast', { ...wolf, loyalty: 0, isFirst: true as const }, noon, [0.9, 0, 0.3], 'faceSavouringWithTongue'],
  ['devotion', { ...wolf, loyalty: 1571 }, noon, [0.9, 0, 0], 'heartEyes'],
  ['sleep at night', wolf, night, [0.9, 0, 0], 'sleepingFace'],
])('shows %s', (_, beast, time, values, name) => {
  const shown = getEmotion(beast, 6.5, false, false, time, draws(...values))
  expect(shown).toEqual(name ? getEmoji(name, 6.5) : null)
})

it('thanks for a meal at the plain size', () => {
  expect(getEmotion(wolf, 6.5, true, false, noon, () => 0)).toEqual(getEmoji('faceSavouringWithTongue', 5))
})

it.each([
  [0, 'scorpius'],
  ['wolf-17-2', 'cancer'],
  [10, 'libra'],
  ['wolf', 'pisces'],
])('was born under the sign of its id %s', (id, sign) => {
  expect(getSign(id)).toEqual(getEmoji(sign))
})

it('praises a beast by the name of its kind', () => {
  expect(getEncouragement('bear', draws(0.2))).toBe("Who's a good Polar Bear?")
})
