import { Platform } from 'react-native'
import { testGame } from '../../app/testGame'

type Call = [sound: string, what: string, volume?: number]
const mockCalls: Call[] = []
jest.mock('../../assets/sounds', () => ({ sounds: new Proxy({}, { get: (_, name) => name }) }))
jest.mock('../../platform/audio', () => {
  const told =
    (name: string, what: string) =>
    (volume?: number): void =>
      void mockCalls.push(volume === undefined ? [name, what] : [name, what, volume])
  return {
    isIos: false,
    openEffect: (name: string) => told(name, 'effect'),
    openLoop: (name: string) => ({
      play: told(name, 'play'),
      setVolume: told(name, 'volume'),
      pause: told(name, 'pause'),
      stop: told(name, 'stop'),
      rewind: told(name, 'rewind'),
    }),
  }
})

import { battleSounds } from './battleSounds'
import { soundPlayer } from './soundPlayer'
import { trackVolume } from './trackVolume'

const calls = () => mockCalls.splice(0)
const playing = () => calls().filter(([, what]) => what === 'play')
beforeEach(() => void calls())

it('scales effects by the setting of the player', () => {
  soundPlayer.playPoint(null, 0)
  battleSounds.playHeartBeat(null, 0)
  expect(calls()).toEqual([])
  soundPlayer.playPoint(null, 3)
  soundPlayer.playCoins()
  battleSounds.playDing(0.1, 1)
  soundPlayer.playCorrect(Number.NaN, 1)
  expect(calls().map(([name, , volume]) => [name, Number(volume?.toFixed(3))])).toEqual([
    ['points', 1.8],
    ['coins', 0.5],
    ['ding3', 0.1],
    ['correct', 0.1],
  ])
})

it.each([
  { level: 2, song: 0.055, battleSong: 0.04, bosses: 0.035, ios: [0.08, 0.06, 0.035] },
  { level: undefined, song: 0.1, battleSong: 0.08, bosses: 0.05, ios: [0.15, 0.1, 0.05] },
])('music volumes at level $level', ({ level, ios, ...others }) => {
  const tracks = ['song', 'battleSong', 'bosses'] as const
  expect(tracks.map(track => trackVolume(level, track, false))).toEqual(tracks.map(track => others[track]))
  expect(tracks.map(track => trackVolume(level, track, true))).toEqual(ios)
})

it('plays one loop at a time', () => {
  soundPlayer.playBattleSong(2, true)
  expect(calls()).toEqual([
    ['rpg', 'pause'],
    ['rpg', 'rewind'],
    ['bosses', 'pause'],
    ['bosses', 'rewind'],
    ['battlesong', 'play', 0.04],
  ])
})

describe('away from the game', () => {
  // An iPhone silences the program by itself.
  beforeEach(() => void jest.replaceProperty(Platform, 'OS', 'android'))

  it('the music falls silent, and comes back with the loop of the screen', () => {
    const game = testGame({ gameScreen: 'battleOnline', playing: 'song' })
    game._handleAppStateChange('background')
    expect(calls().filter(([, what]) => what === 'pause')).toHaveLength(3)
    expect(game.state).toMatchObject({ muted: true, awayMuted: true })

    game._handleAppStateChange('active')
    expect(playing().at(-1)).toEqual(['rpg', 'play', 0.055])
    expect(game.state).toMatchObject({ muted: false, awayMuted: false, playing: 'song' })
  })

  it('nothing comes back where the music rested', () => {
    const game = testGame({ gameScreen: 'preStory', playing: 'song' })
    game.stopMusic()
    game._handleAppStateChange('background')
    game._handleAppStateChange('active')
    expect(playing()).toEqual([])
  })

  it('a silence chosen by the player stays', () => {
    const game = testGame({ gameScreen: 'mainMenu' })
    game.mute(1)
    game._handleAppStateChange('background')
    game._handleAppStateChange('active')
    expect(game.state).toMatchObject({ muted: true, awayMuted: false })
    expect(playing()).toEqual([])
    game.mute(0)
    expect(playing()).toEqual([['rpg', 'play', 0.055]])
  })
})

it.each([
  ['rpg', 5, 0.03, 0.23],
  ['bosses', 5, 0.03, 0.16],
  ['rpg', 1, 0.02, 0.02],
])('lowers %s at level %s where the player reads or listens, and raises it again', (loop, soundLevel, low, volume) => {
  const game = testGame({ soundLevel })
  game.mute('library')
  game.mute('library')
  expect(calls().filter(([name]) => name === loop)).toEqual([
    [loop, 'volume', low],
    [loop, 'volume', volume],
  ])
  expect(game.state.isLowVolume).toBe(false)
})

it('stays low for who comes back into the library from elsewhere', () => {
  jest.replaceProperty(Platform, 'OS', 'android')
  const game = testGame({ gameScreen: 'library', soundLevel: 5 })
  game.mute('library')
  game._handleAppStateChange('background')
  game._handleAppStateChange('active')
  expect(calls().findLast(([name, , volume]) => name === 'rpg' && volume !== undefined)).toEqual(['rpg', 'volume', 0.03])
})

it('plays a sound once that two ask for at once', () => {
  testGame()
  for (const pause of [0, 0, 50]) {
    jest.advanceTimersByTime(pause)
    soundPlayer.playClick()
  }
  expect(calls()).toHaveLength(2)
})
