export const FONT = 'Open Sans'
