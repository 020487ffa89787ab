export const FONT = '"Open Sans", sans-serif'
export const CARD_FONT = `"Baloo 2", ${FONT}`
export const PRIZE_FONT = `"Amaranth", ${FONT}`
