/**
 * The engine that runs here is older than that of phones. This is what the game may count on and the old one lacks: the libraries that
 * React Native names in its own settings for TypeScript, up to those of 2022. Whatever came later isn't there, and `Intl` neither.
 */
function at<Item>(this: ArrayLike<Item>, place = 0): Item | undefined {
  const whole = Math.trunc(place) || 0
  return this[whole < 0 ? this.length + whole : whole]
}

class ManyErrors extends Error {
  override name = 'AggregateError'
  constructor(
    readonly errors: unknown[],
    message?: string,
  ) {
    super(message)
  }
}

class TextEncoder {
  readonly encoding = 'utf-8'
  encode(text = ''): Uint8Array {
    const letters = unescape(encodeURIComponent(text))
    const bytes = new Uint8Array(letters.length)
    for (let place = 0; place < letters.length; place++) bytes[place] = letters.charCodeAt(place)
    return bytes
  }
}

const promises = {
  allSettled: (all: Iterable<unknown>) =>
    Promise.all(
      [...all].map(one =>
        Promise.resolve(one).then(
          value => ({ status: 'fulfilled', value }),
          reason => ({ status: 'rejected', reason }),
        ),
      ),
    ),
  any: (all: Iterable<unknown>) =>
    new Promise((resolve, reject) => {
      const errors: unknown[] = []
      const promises = [...all]
      let left = promises.length
      const fail = (place: number) => (error: unknown) => {
        errors[place] = error
        if (--left === 0) reject(new ManyErrors(errors, 'All promises were rejected'))
      }
      for (const [place, one] of promises.entries()) Promise.resolve(one).then(resolve, fail(place))
    }),
}

/** Patterns that are put together while the game runs may name kinds of letters. `letters` has the ranges of each kind. */
function withLetters(letters: Record<string, string>) {
  const spell = (pattern: string) => {
    let inClass = false
    return pattern.replace(/\\p\{([^}]+)\}|\\.|[[\]]/g, (part, kind?: string) => {
      if (part === '[') inClass = true
      if (part === ']') inClass = false
      if (!kind) return part
      const ranges = letters[kind]
      if (!ranges) throw new SyntaxError(`Nobody has told this engine which letters are \\p{${kind}}`)
      return inClass ? ranges : `[${ranges}]`
    })
  }
  const EngineRegExp = RegExp
  function NewerRegExp(pattern: string | RegExp, flags?: string) {
    return new EngineRegExp(typeof pattern === 'string' ? spell(pattern) : pattern, flags)
  }
  NewerRegExp.prototype = EngineRegExp.prototype
  EngineRegExp.prototype.constructor = NewerRegExp
  return NewerRegExp
}

export function installNewerHermes(letters: Record<string, string>): void {
  const add = (where: object, parts: object) => {
    for (const [name, value] of Object.entries(parts))
      Object.defineProperty(where, name, { value, writable: true, configurable: true, enumerable: false })
  }
  for (const list of [Array, String, Object.getPrototypeOf(Uint8Array)]) add(list.prototype, { at })
  add(Promise, promises)
  add(globalThis, { AggregateError: ManyErrors, TextEncoder, RegExp: withLetters(letters) })
}
