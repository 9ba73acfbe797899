import { spanishStory } from './spanishStory'
import { storyScenes } from './storyScenes'

it('tells the whole story in Spanish', () => {
  const said = Object.values(storyScenes).flatMap(({ pages }) => pages.flatMap(({ line, reply }) => [line, reply ?? '']))
  expect(said.filter(text => text && !spanishStory[text])).toEqual([])
  expect(Object.keys(spanishStory).filter(text => !said.includes(text))).toEqual([])
})
