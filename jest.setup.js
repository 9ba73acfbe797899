// The game's own log. A test that reads it sets its spy.
console.log = () => {}

// React looks at this clock all the time, and the preset's remembers every look.
performance.now = Date.now

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)

// As on a phone: a sound ends after a while, and a released player can't be used any more.
jest.mock('expo-audio', () => ({
  createAudioPlayer: jest.fn(() => {
    const listeners = new Set()
    let released = false
    const usable = work =>
      jest.fn((...args) => {
        if (released) throw new Error('The player was released')
        return work?.(...args)
      })
    const tell = status => {
      for (const listener of listeners) listener(status)
    }
    const player = {
      loop: false,
      play: usable(() => void (player.loop || setTimeout(tell, 500, { didJustFinish: true, error: null }))),
      pause: usable(),
      seekTo: usable(async () => {}),
      remove: usable(),
      release: jest.fn(() => {
        released = true
      }),
      addListener: (_event, listener) => {
        listeners.add(listener)
        return { remove: () => listeners.delete(listener) }
      },
      removeAllListeners: () => listeners.clear(),
      tell,
    }
    return player
  }),
  setAudioModeAsync: jest.fn(async () => {}),
}))

jest.mock('expo-speech', () => ({
  ...jest.requireActual('expo-speech'),
  getAvailableVoicesAsync: async () =>
    'ar-001 de-DE en-US es-US fr-FR it-IT ja-JP ko-KR pt-BR ru-RU th-TH zh-CN'.split(' ').map(language => ({ language })),
}))

jest.mock('expo-speech-recognition', () => ({
  ExpoSpeechRecognitionModule: {
    start: jest.fn(),
    stop: jest.fn(),
    abort: jest.fn(),
    isRecognitionAvailable: () => false,
    requestPermissionsAsync: async () => ({ granted: false }),
    addListener: jest.fn(() => ({ remove: jest.fn() })),
  },
}))

jest.mock('expo-notifications', () => ({}))

jest.mock('expo-sqlite/kv-store', () => {
  const values = new Map()
  return {
    __esModule: true,
    default: {
      getItem: async key => values.get(key) ?? null,
      setItem: async (key, value) => void values.set(key, value),
      multiSet: async pairs => {
        for (const [key, value] of pairs) values.set(key, value)
      },
      multiRemove: async keys => {
        for (const key of keys) values.delete(key)
      },
      removeItem: async key => void values.delete(key),
      clear: async () => values.clear(),
    },
  }
})
