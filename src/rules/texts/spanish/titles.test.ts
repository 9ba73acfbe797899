import { beastTitles, leaderTitles, oneTimeTitles, tieredTitles } from '../../rewards/titles'
import { translate } from '../loc'
import { spanish } from './spanish'

it('has a Spanish text for every title and for what it asks', () => {
  const texts = [...oneTimeTitles, ...tieredTitles, ...beastTitles, ...leaderTitles].flatMap(({ title, requirements }) => [
    ...[title].flat(),
    ...[requirements].flat(),
  ])
  expect(texts.filter(text => !spanish[text] && translate(text, 'English-es') === text)).toEqual([])
})
