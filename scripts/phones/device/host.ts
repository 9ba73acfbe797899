/** The way out of the engine: one line for each message. */
declare const print: (text: string) => void

export const tell = (kind: string, data: unknown): void => print(`\u0001${JSON.stringify([kind, data])}`)

export const fail = (place: string, error: unknown): void => {
  const { stack, message } = (error ?? {}) as Error
  tell('error', `${place}: ${message && !stack?.includes(message) ? `${message}\n` : ''}${stack ?? message ?? error}`)
}
