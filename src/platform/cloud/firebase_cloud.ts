import type { Cloud } from './cloud'
export const firebaseCloud = {} as Cloud
