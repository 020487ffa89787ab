export const FONT = 'Open Sans'
/** That of the membership card. */
export const CARD_FONT = 'Baloo 2'
/** That of what somebody has achieved. */
export const PRIZE_FONT = 'Amaranth'
