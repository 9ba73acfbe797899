/** Runs a request, and breaks it off when the time is up. The limit counts until the answer has been read. */
export async function inTime<Answer>(limit: number, request: (signal: AbortSignal) => Promise<Answer>): Promise<Answer> {
  const control = new AbortController()
  const timer = setTimeout(() => control.abort(), limit)
  try {
    return await request(control.signal)
  } finally {
    clearTimeout(timer)
  }
}
