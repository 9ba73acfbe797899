/** The number formed by all digits of a text; 0 when it has none. */
export const extractNumber = (text: string): number => Number(text.replace(/\D/g, ''))

export const numberWithCommas = (number: number | string): string => String(number).replace(/\B(?=(\d{3})+(?!\d))/g, ',')

/** A part in whole percents; 0 of nothing, and never more than 100. */
export const wholePercent = (part: number, whole: number): number => Math.min(100, Math.round((part / whole) * 100) || 0)

/** For a badge with room for two digits. */
export const convertNumber = (number: number): number | '99+' => (number > 99 ? '99+' : number)
