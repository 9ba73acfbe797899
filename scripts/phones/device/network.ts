/*
 * Carries requests out of the engine and answers back in. `start` sends a message with a fresh id
 * and leaves a promise in `waiting`; `answer` finds it by that id and settles it. As long as
 * `waiting` holds anything, the clock doesn't go on to later timers, so each entry has to leave it
 * through an answer or a cancel.
 */
import { NativeModule, SharedObject } from './expo'
import { fail, tell } from './host'

/** Bytes travel as text of one letter for each. */
const toLetters = (bytes: Uint8Array): string => {
  let text = ''
  // Goes in pieces because each byte becomes an argument of its own, and an engine takes only so
  // many in one call.
  for (let start = 0; start < bytes.length; start += 8_192) text += String.fromCharCode(...bytes.subarray(start, start + 8_192))
  return text
}
const toBytes = (letters: string): Uint8Array<ArrayBuffer> => {
  const bytes = new Uint8Array(letters.length)
  // Each letter must have a code from 0 to 255; of a higher one only the lowest eight bits would
  // be left.
  for (let place = 0; place < letters.length; place++) bytes[place] = letters.charCodeAt(place)
  return bytes
}

type Answer = { status: number; statusText: string; headers: [string, string][]; body: string }
type Waiting = { answered: (answer: Answer) => void; failed: (reason: string) => void }

/** The questions that are on their way. */
export const waiting = new Map<number, Waiting>()
let lastId = 0

/**
 * A plain text as result is the reason of a failure. An id that is unknown, canceled or already
 * answered does nothing.
 */
export function answer(id: number, result: Answer | string): void {
  const question = waiting.get(id)
  waiting.delete(id)
  try {
    if (typeof result === 'string') question?.failed(result)
    else question?.answered(result)
  } catch (error) {
    fail('network', error)
  }
}

/** The body's bytes come all at once, after the head. */
class NativeResponse extends SharedObject {
  private answer?: Answer
  take(answer: Answer): void {
    this.answer = answer
  }
  get bodyUsed(): boolean {
    return false
  }
  get _rawHeaders() {
    return this.answer?.headers ?? []
  }
  get status(): number {
    // -1 until the head has come.
    return this.answer?.status ?? -1
  }
  get statusText(): string {
    return this.answer?.statusText ?? ''
  }
  get url(): string {
    return ''
  }
  get redirected(): boolean {
    return false
  }
  async startStreaming() {
    return toBytes(this.answer?.body ?? '')
  }
  cancelStreaming(): void {}
  async arrayBuffer() {
    return toBytes(this.answer?.body ?? '').buffer
  }
  async text() {
    // `escape` writes each byte as a percent code and the decoder reads these as UTF-8: the bytes
    // C3 A9 become `%C3%A9` and then "é". Bytes that aren't valid UTF-8 make the promise fail.
    return decodeURIComponent(escape(this.answer?.body ?? ''))
  }
}

class NativeRequest extends SharedObject {
  private id = 0
  private refuse = (_error: Error) => {}
  constructor(private readonly response: NativeResponse) {
    super()
  }
  start(
    url: string,
    { method, headers }: { method: string; headers: [string, string][] },
    body: Uint8Array | null,
  ): Promise<NativeResponse> {
    lastId++
    this.id = lastId
    tell('request', { id: this.id, url, method, headers, body: body && toLetters(body) })
    // The function given to a promise runs at once, so the question is in `waiting` before `start`
    // returns.
    return new Promise((resolve, reject) => {
      this.refuse = reject
      const answered = (answer: Answer) => {
        this.response.take(answer)
        resolve(this.response)
      }
      waiting.set(this.id, { answered, failed: reason => reject(new Error(reason)) })
    })
  }
  cancel(): void {
    // Refuses only what is still open: after an answer, canceling has no effect.
    if (waiting.delete(this.id)) this.refuse(new Error('The request was canceled'))
  }
}

export const ExpoFetchModule = new NativeModule({ NativeRequest, NativeResponse })
