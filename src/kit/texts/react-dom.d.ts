declare module 'react-dom' {
  /** Draws what these changes bring before it returns. */
  export function flushSync(change: () => void): void
}
