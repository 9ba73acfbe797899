/** The words of a text without punctuation, in lower case: the entry at a place belongs to the text's word at that place. */
export const getWordArray = (text: string): string[] =>
  text
    .replace(/[!¡@#$%^&*.?¿,-]/g, '')
    .toLowerCase()
    .split(' ')

export const capitalizeFirstLetter = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1)

/** Course data may name a page of the web, and nothing else that a device would open. */
export const isWebAddress = (link: string | undefined): link is string => /^https?:\/\/[^\s/]/i.test(link ?? '')
