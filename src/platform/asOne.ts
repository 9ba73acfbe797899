/**
 * For a view that is half transparent, if its parts lie over each other: Android would make each of them half transparent, so that one is
 * seen through the other. What stands out of the view is cut off meanwhile.
 */
export const asOne = { needsOffscreenAlphaCompositing: true }
