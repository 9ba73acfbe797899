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

// As on a phone: whatever is aborted, even nothing, tells an error and its end a little later.
jest.mock('expo-speech-recognition', () => {
  const listeners = new Set()
  const tell = (name, event) => {
    for (const listener of [...listeners]) if (listener.name === name) listener.hear(event)
  }
  const later = (...events) =>
    void setTimeout(() => {
      for (const [name, event] of events) tell(name, event)
    }, 10)
  return {
    ExpoSpeechRecognitionModule: {
      start: jest.fn(() => later(['start'])),
      stop: jest.fn(() => later(['end'])),
      abort: jest.fn(() => later(['error', { error: 'aborted' }], ['end'])),
      isRecognitionAvailable: () => false,
      requestPermissionsAsync: async () => ({ granted: false }),
      addListener(name, hear) {
        const listener = { name, hear }
        listeners.add(listener)
        return { remove: () => listeners.delete(listener) }
      },
      tell,
    },
  }
})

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
