/** Phones keep the cursor in its place. */
export const keepCaret = undefined
