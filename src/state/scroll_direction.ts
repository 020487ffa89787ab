import { createContext } from 'react'
import { observed } from './observed'

/** How long a list rests before it counts as still. */
const STILL = 400

/** Whether somebody reads on in the lists of a page: what floats above them makes room meanwhile. */
export class ScrollDirection {
  isForward = false
  private place = 0
  private rest?: ReturnType<typeof setTimeout> = undefined

  constructor() {
    observed(this)
  }

  follow(place: number) {
    // Where it ends is told twice.
    if (place === this.place) return
    this.isForward = place > this.place
    this.place = place
    clearTimeout(this.rest)
    this.rest = setTimeout(() => {
      this.isForward = false
    }, STILL)
  }
}

/** Every scroll area below tells it where it is. */
export const ScrollDirectionContext = createContext<ScrollDirection | undefined>(undefined)
