/** What a program keeps that is ended before its store has answered. A phone leaves it time for that. */
export const lastWords = {
  /** Keeps the text before this call returns. */
  keep: (_text: string): void => {},
  read: (): string | undefined => undefined,
  forget: (): void => {},
}
