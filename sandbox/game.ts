import type { BackEnd } from './core'

/** Quizzes, and the questions that members propose. */
export function game(_back: BackEnd) {}
