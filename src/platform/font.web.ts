export const FONT = '"Open Sans", sans-serif'
