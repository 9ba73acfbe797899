export const inLanguage = (code: string): object => ({ lang: code })

/** By its rules a screen reader reads whatever says nothing else. */
export function tellLanguage(code: string): void {
  document.documentElement.lang = code
}
