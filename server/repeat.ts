/** Does something again and again, with a pause after each time. Gives what ends it, once what is being done is done. */
export function repeat(what: string, pause: number, work: () => Promise<unknown>): () => Promise<void> {
  let isOver = false
  let working = Promise.resolve()
  let timer: NodeJS.Timeout
  const wait = () => {
    if (!isOver) timer = setTimeout(start, pause).unref()
  }
  const start = () => {
    working = work()
      .catch((error: Error) => console.error(`${what}: ${error.stack}`))
      .then(wait)
  }
  wait()
  return () => {
    isOver = true
    clearTimeout(timer)
    return working
  }
}
