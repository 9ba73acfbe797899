/** The value under a key that comes from outside: words such as "constructor" find nothing unless the table holds them itself. */
export const lookUp = <Value>(table: Readonly<Record<string, Value>>, key: string | number | null | undefined): Value | undefined =>
  key != null && Object.hasOwn(table, key) ? table[key] : undefined
