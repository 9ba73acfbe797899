export const KANA = '[\\u3041-\\u3096\\u30a1-\\u30fa\\u30fc]'

const betweenKana = new RegExp(`(${KANA})(?=${KANA})`, 'g')

/** No line ends within these kana. */
export const joinKana = (text: string): string => text.replace(betweenKana, '$1\u2060')
