/** 1,234,567 */
export const numberWithCommas = (number: number | string): string => String(number).replace(/\B(?=(\d{3})+(?!\d))/g, ',')

/** The same; without a value, what stands for none. */
export const withCommas = <Value extends number | string | null | undefined>(value: Value): Value | string =>
  value ? numberWithCommas(value) : value

/** "3rd"; whatever isn't made of digits only stays as it is. */
export const makeNumberWord = <Value extends number | string | null | undefined>(value: Value): Value | string =>
  /^\d+$/.test(String(value)) ? addSuffix(Number(value)) : value

export function changeToThousands(value: number | string): number | string {
  const number = Number(value)
  return number >= 1000 ? `${Math.floor(number / 1000)}k` : number
}

/** "22nd"; nothing for a missing place. */
export function addSuffix(place?: number | null): string {
  if (place == null) return ''
  const inTens = place % 100
  if (inTens > 10 && inTens < 14) return `${place}th`
  return place + (['th', 'st', 'nd', 'rd'][place % 10] ?? 'th')
}

/** The number formed by all digits of a text; 0 when it has none. */
export const extractNumber = (text: string): number => Number(text.replace(/\D/g, ''))

/** Tells a number from a text such as a road stage ("L3") or the name of a class. Nothing counts as a number. */
export const isAllNumbers = (value: unknown): boolean => !value || /^[0-9]+$/.test(String(value))

/** A part in whole percents; 0 of nothing, and never more than 100. */
export const wholePercent = (part: number, whole: number): number => Math.min(100, Math.round((part / whole) * 100) || 0)

/** For a badge with room for two digits. */
export const convertNumber = (number: number): number | '99+' => (number > 99 ? '99+' : number)
