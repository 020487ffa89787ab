/** A browser's back button cannot be held. */
export const BackGuard = () => null
