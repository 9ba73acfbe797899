/**
 * An object, drawn whole. The mask says what each of its cells does to the hero:
 * S blocks and lies below him, s blocks and lies above him, o is free and lies below him, A is free and lies above him,
 * p is a plank or a door sill, which carries him over water or sky. A blank holds nothing.
 */
export type Thing = { mask: readonly string[]; draw?: () => string }
export type Things = Readonly<Record<string, Thing>>

/** Without a drawing of its own, a thing is built of the cells of others. */
export const thing = (mask: string, draw?: () => string): Thing => ({ mask: mask.split('|'), draw })
