import { beastTitles, leaderTitles, oneTimeTitles, tieredTitles } from '../rewards/titles'
import { interfaceTexts } from './interfaceTexts'
import { translate } from './loc'

it('has a Spanish text for every title and for what it asks', () => {
  const texts = [...oneTimeTitles, ...tieredTitles, ...beastTitles, ...leaderTitles].flatMap(({ title, requirements }) => [
    ...[title].flat(),
    ...[requirements].flat(),
  ])
  expect(texts.filter(text => !interfaceTexts[text]?.Spanish && translate(text, 'English-es') === text)).toEqual([])
})
