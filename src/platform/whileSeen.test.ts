import { AppState } from 'react-native'
import { Owner } from './owner'
import { everyWhileSeen } from './whileSeen'

it('asks nothing while nobody can see the answer, and at once when the game is seen again', () => {
  jest.useFakeTimers()
  const listen = jest.spyOn(AppState, 'addEventListener').mockClear()
  const ask = jest.fn()
  const owner = new Owner()
  const change = (state: 'active' | 'background') => {
    AppState.currentState = state
    for (const [, tell] of listen.mock.calls) tell(state)
  }
  const asked = (ms: number) => {
    jest.advanceTimersByTime(ms)
    const { length } = ask.mock.calls.splice(0)
    return length
  }
  change('active')
  everyWhileSeen(owner, 15_000, ask)
  expect(asked(30_000)).toBe(2)
  change('background')
  expect(asked(60_000)).toBe(0)
  change('active')
  expect([asked(0), asked(15_000)]).toEqual([1, 1])
  change('background')
  change('active')
  expect(asked(0)).toBe(0)
  owner.end()
  expect(asked(60_000)).toBe(0)
})
