import { beasts } from '../rules/beasts/beastKinds'
import { characters } from '../rules/school/characters'
import { animations } from './animations'
import { pictures } from './pictures'

test.each(Object.values(beasts))('the $name ($img) has all its pictures and animations', kind => {
  const { source, sourceThumb, fullImage, smallImage, silhouette, face, idleAnimationAsset, attackAnimationAsset } = kind
  const missing = [source, sourceThumb, fullImage, smallImage, silhouette, face].filter(name => !Object.hasOwn(pictures, name))
  const still = [idleAnimationAsset, attackAnimationAsset].filter(name => !Object.hasOwn(animations, name))
  expect([...missing, ...still]).toEqual([])
})

test('everybody in the story has all pictures', () => {
  const sources = Object.values(characters).flatMap(({ portrait, animation, right, left, up, down }) =>
    [portrait, animation, right, left, up, down].map(picture => picture?.source),
  )
  expect(sources.filter(name => name !== undefined && !Object.hasOwn(pictures, name))).toEqual([])
})
