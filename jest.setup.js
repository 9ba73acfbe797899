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

// As on an iPhone: nothing is planned before the player has allowed it.
jest.mock('expo-notifications', () => {
  let granted = false
  const planned = new Map()
  return {
    planned,
    AndroidImportance: {},
    SchedulableTriggerInputTypes: { DATE: 'date' },
    setNotificationChannelAsync: async () => null,
    getPermissionsAsync: async () => ({ granted, canAskAgain: !granted }),
    requestPermissionsAsync: jest.fn(async () => {
      granted = true
      return { granted }
    }),
    async scheduleNotificationAsync({ identifier, content }) {
      if (!granted) throw new Error('Notifications are not allowed')
      planned.set(identifier, content.title)
    },
    cancelScheduledNotificationAsync: async identifier => void planned.delete(identifier),
    getDevicePushTokenAsync: async () => {
      throw new Error('No service')
    },
  }
})

// As on a phone: while several values are set, whatever else comes is refused, and a failure leaves all as they were.
jest.mock('expo-sqlite/kv-store', () => {
  const values = new Map()
  let running = 0
  let locked = false
  const run = async (work, alone = false) => {
    if (locked || (alone && running > 0)) throw new Error('database is locked')
    running++
    locked = alone
    try {
      await null
      return work()
    } finally {
      running--
      if (alone) locked = false
    }
  }
  return {
    __esModule: true,
    default: {
      getItem: key => run(() => values.get(key) ?? null),
      setItem: (key, value) => run(() => void values.set(key, value)),
      multiSet: pairs =>
        run(() => {
          if (pairs.some(([, value]) => typeof value !== 'string')) throw new Error('Only texts can be stored')
          for (const [key, value] of pairs) values.set(key, value)
        }, true),
      removeItem: key => run(() => values.delete(key)),
      clear: () => run(() => values.clear()),
    },
  }
})
