export const FONT = 'Open Sans'
/** That of the membership card. */
export const CARD_FONT = 'Baloo 2'
