/*
 * Acts out text to speech: ids queue in waiting, and read announces the first, lets 700 ms pass,
 * announces its end and goes on with the next.
 */
import { later } from './clock'
import { NativeModule } from './expo'

const languages = 'ar-001 de-DE en-US es-ES fr-FR it-IT ja-JP ko-KR pt-BR ru-RU th-TH zh-CN'.split(' ')
/** Texts are read one after the other. */
let waiting: string[] = []
let stop = () => {}

const read = () => {
  const [id] = waiting
  if (!id) return
  ExpoSpeech.emit('Exponent.speakingStarted', { id })
  stop = later(700, () => {
    // The id leaves the queue only when its time is up, so isSpeaking stays true during the last
    // text.
    waiting.shift()
    ExpoSpeech.emit('Exponent.speakingDone', { id })
    read()
  })
}

export const ExpoSpeech = new NativeModule({
  maxSpeechInputLength: 4_000,
  async speak(id: string, text: string) {
    if (text.length > 4_000) throw new Error('Speech input text is too long!')
    waiting.push(id)
    // Only a text that finds the queue empty starts read; the others are reached by the running
    // chain.
    if (waiting.length === 1) later(20, read)
  },
  getVoices: async () => languages.map(language => ({ identifier: language, language, name: language, quality: 'Default' })),
  isSpeaking: async () => waiting.length > 0,
  async stop() {
    stop()
    for (const id of waiting) ExpoSpeech.emit('Exponent.speakingStopped', { id })
    waiting = []
  },
})
