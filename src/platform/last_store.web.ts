import type { PickedFile } from './files'

export const lastStore = undefined
export const fileAgain = (file: PickedFile) => file
