/** Tells a screen reader how to pronounce a text, or what a button is called. Only iPhones ask. */
export const inLanguage = (code: string): object => ({ accessibilityLanguage: code })

/** Phones tell the language of the interface by themselves. */
export const tellLanguage = (_code: string): void => {}
