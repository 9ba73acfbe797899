/**
 * Holds no code; the empty export alone makes it a module.
 */
export {}
