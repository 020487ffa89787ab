/** Of what comes one after the other, in milliseconds. */
export const TURN_LASTS = 375
const APART = 60
const MANY = 12

/** What stands below the screen is there when it is scrolled to. */
export const delayOf = (turn = 0) => APART * Math.min(turn, MANY)

/** How long a bar takes to fill. */
export const FILLS_IN = 2000
