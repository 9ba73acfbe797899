/**
 * Runs a request, and breaks it off when the time is up. The limit counts until the answer has been read. For what flows the request gets
 * more time: the slowest line takes a second for a thousand bytes.
 */
export async function inTime<Answer>(
  limit: number,
  request: (signal: AbortSignal, flows: (bytes: number) => void) => Promise<Answer>,
): Promise<Answer> {
  const control = new AbortController()
  let end = performance.now() + limit
  let timer: ReturnType<typeof setTimeout> | undefined
  const flows = (bytes: number) => {
    clearTimeout(timer)
    end += bytes
    timer = setTimeout(() => control.abort(), end - performance.now())
  }
  flows(0)
  try {
    return await request(control.signal, flows)
  } finally {
    clearTimeout(timer)
  }
}
