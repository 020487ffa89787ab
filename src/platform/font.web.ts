export const FONT = '"Open Sans", sans-serif'
export const CARD_FONT = `"Baloo 2", ${FONT}`
