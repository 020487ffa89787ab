/** Phones have no keys that press. */
export const answerKeys = undefined
