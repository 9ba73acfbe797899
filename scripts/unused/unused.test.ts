/*
 * Tries the search for unused names and pictures on two small sources, which readCode joins and
 * strips of comments.
 */
import { findUnnamed, findUnshown, readCode } from './findUnused'

const code = readCode([
  `export function feed(game: Game) { game.pet() } // feed asks 'icons/comment'
   /** sell and pet */
   export const pet = () => {}`,
  `export const sell = (text = "It isn't sold.") => {}
   const icons = ['icons/coins', "icons/food"]
   const cloths = ['red', 'blue']
   const banner = (cloth: string) => \`ui/banner-\${cloth}\`
   const mood = (name: keyof typeof moods) => \`mood/\${name}\`
   const moods = { sad: 1 }`,
])

it('tells of names that stand only where they are declared, or in comments', () => {
  expect(findUnnamed(['feed', 'pet', 'sell'], code)).toEqual(['feed', 'sell'])
})

it('tells of pictures that no code names, whole or put together', () => {
  const shown = ['icons/coins', 'icons/food', 'ui/banner-red', 'mood/sad']
  // 'icons/comment' stands only in a comment. 'mood/glad' fits the form built in mood, but glad is
  // neither quoted nor a key, unlike sad.
  const unshown = ['icons/comment', 'icons/trap', 'ui/banner-green', 'mood/glad']
  expect(findUnshown([...shown, ...unshown], code)).toEqual(unshown)
})
