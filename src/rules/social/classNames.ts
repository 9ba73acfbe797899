/** Whoever has deleted a class is left with this one: it stands for none. */
export const NO_CLASS = '007'

export const isClass = (name: string | number | null | undefined): boolean => !!name && name !== NO_CLASS
