/*
 * Tests effects and loops on mocked players with fake time, counting how many are made and how
 * many are still unreleased. `players` lists those made since the mock was last cleared, `open`
 * those without a call of `release`. Kept effects outlive a test, so the effect tests use
 * different file numbers.
 */
import { createAudioPlayer } from 'expo-audio'
import { AppState } from 'react-native'
import { openEffect, openLoop } from './audio'

type Player = { [name in 'play' | 'pause' | 'seekTo' | 'release']: jest.Mock } & { tell(status: object): void }
const players = () => jest.mocked(createAudioPlayer).mock.results.map(({ value }): Player => value)
const open = () => players().filter(({ release }) => release.mock.calls.length === 0)
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)
beforeEach(() => {
  jest.useFakeTimers()
  // Clears the recorded results too, so that `players()[0]` is the first player of the current
  // test.
  jest.mocked(createAudioPlayer).mockClear()
})

it('plays a frequent effect with the player that it has', async () => {
  const play = openEffect(1)
  const ended = jest.fn()
  for (let time = 1; time <= 100; time++) {
    play(0.5, ended)
    await pass(1000)
    expect(ended).toHaveBeenCalledTimes(time)
  }
  expect(players()).toHaveLength(1)
  expect(players()[0]!.play).toHaveBeenCalledTimes(100)
  // The first call makes the player and needs no seek; the 99 others send it back to the start.
  expect(players()[0]!.seekTo).toHaveBeenCalledTimes(99)
})

it('frees the players of effects that were not heard for long', async () => {
  for (let file = 100; file < 200; file++) {
    openEffect(file)(1)
    await pass(1000)
  }
  expect(players()).toHaveLength(100)
  // Twelve effects keep their players, so the 88 heard longest ago have been released.
  expect(open()).toHaveLength(12)
})

it('an effect that fails has ended, and gets a new player', async () => {
  const ended = jest.fn()
  openEffect(2)(1, ended)
  players()[0]!.tell({ error: 'no decoder' })
  expect(ended).toHaveBeenCalledTimes(1)
  jest.mocked(createAudioPlayer).mockImplementationOnce(() => {
    throw new Error('no player left')
  })
  openEffect(2)(1, ended)
  // The error surfaces as a rejected promise, so its handler needs a turn before `ended` is told.
  await pass(0)
  expect(ended).toHaveBeenCalledTimes(2)
  openEffect(2)(1, ended)
  await pass(1000)
  expect(ended).toHaveBeenCalledTimes(3)
  expect(players()[0]!.release).toHaveBeenCalled()
})

it.each([
  { repeats: true, left: 1 },
  { repeats: false, left: 0 },
])('a long sound keeps its player only if it repeats: $repeats', async ({ repeats, left }) => {
  const sound = openLoop(3, repeats)
  sound.play(1)
  await pass(1000)
  // A sound that doesn't repeat gives its player back at its end, without `stop`.
  expect(open()).toHaveLength(left)
  sound.play(1)
  sound.stop()
  expect(open()).toHaveLength(left)
})

it('music that an iPhone has silenced goes on, and music that was stopped stays silent', async () => {
  // Music is only resumed while the app is active.
  AppState.currentState = 'active'
  const sound = openLoop(4)
  sound.play(1)
  const player = players()[0]!
  player.tell({ playing: false, timeControlStatus: 'paused' })
  // The restart waits a second, so nothing has been played again yet.
  expect(player.play).toHaveBeenCalledTimes(1)
  await pass(1000)
  expect(player.play).toHaveBeenCalledTimes(2)

  player.tell({ playing: false, timeControlStatus: 'paused' })
  sound.pause()
  await pass(1000)
  // Pausing within that second withdraws the wish to play, which the timer checks before it
  // restarts anything.
  expect(player.play).toHaveBeenCalledTimes(2)
  player.tell({ playing: true, timeControlStatus: 'playing' })
  // One pause came from the caller, the second answers the player that started unasked.
  expect(player.pause).toHaveBeenCalledTimes(2)
})
