/** Phones widen what is tapped by its `hitSlop`. */
export const TouchArea = (_: { hitSlop: number }) => null
