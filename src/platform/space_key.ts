/** Phones have no keys that press. */
export const pressWithSpace = undefined
