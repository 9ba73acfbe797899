import { act, screen } from '@testing-library/react-native'
import { sentTo, showGame } from './testGame'

jest.mock('../platform/page', () => ({
  isReadyWhenBuilt: false,
  async fetchAhead(files: (() => Promise<unknown>)[]) {
    for (const fetchFile of files) await fetchFile()
  },
}))
jest.spyOn(console, 'log').mockImplementation()

it('draws what is opened next, unseen, and changes nothing by it', async () => {
  const beaten = { item: { currentGradeIndex: 0, category: 'verbs', index: 0, stars: 0, starsToGoFor: 2 }, didWin: true }
  const { game } = showGame({ gameScreen: 'mainMenu', username: 'Ada', tutorialFirst: 999, showHelp: {}, gameScreenProps: beaten })
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
  await wait(400)
  const before = { ...game.state }
  const uploads = sentTo('update-user').length
  const drawn = new Set<string>()
  for (let step = 0; step < 40; step++) {
    await wait(100)
    for (const name of ['Next section', 'Common Words', 'Beastiary', 'Trader'])
      if (screen.queryAllByText(name).length + screen.queryAllByLabelText(name).length) drawn.add(name)
  }
  expect([...drawn]).toEqual(['Next section', 'Common Words', 'Trader', 'Beastiary'])
  // The menu itself counts the day's visit.
  const changed = Object.keys(before).filter(name => Reflect.get(game.state, name) !== Reflect.get(before, name))
  expect(changed).toEqual(['dailyLogin', 'dailyLoginStreak', 'savedAt'])
  expect(sentTo('update-user')).toHaveLength(uploads)
  expect(screen.queryAllByLabelText('Next section')).toEqual([])
})
