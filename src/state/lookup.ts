import { explained } from '@/services/repository/unanswered'
import { observed } from './observed'

const PAUSE = 500

/** The record behind a number that is typed or scanned. What was found never outlives the text it was asked for. */
export class Lookup<T> {
  text = ''
  value?: T = undefined
  state: 'none' | 'asking' | 'found' | 'missing' | 'failed' = 'none'
  /** Why it has failed. */
  error = ''
  private turn = 0
  private timer?: ReturnType<typeof setTimeout> = undefined

  /** Asks for a whole number after a pause, or at once by `ask`. Where nobody can tell which is whole, only `ask` does. */
  constructor(
    private readonly find: (text: string) => Promise<T | undefined>,
    private readonly isWhole?: (text: string) => boolean,
  ) {
    observed(this)
  }

  get written() {
    return this.text || undefined
  }
  resume(text: string) {
    this.text = text
    if (this.isWhole) this.ask()
  }

  type(text: string) {
    if (text === this.text) return
    this.forget()
    this.text = text
    if (this.isWhole?.(text)) this.timer = setTimeout(this.ask, PAUSE)
  }

  async ask() {
    this.forget()
    const { text, turn } = this
    if (!text.trim() || this.isWhole?.(text) === false) return
    this.state = 'asking'
    try {
      const value = await this.find(text)
      if (turn !== this.turn) return
      this.value = value
      this.state = value === undefined ? 'missing' : 'found'
    } catch (error) {
      if (turn !== this.turn) return
      this.error = explained(error).message
      this.state = 'failed'
    }
  }

  private forget() {
    clearTimeout(this.timer)
    this.turn++
    this.value = undefined
    this.state = 'none'
    this.error = ''
  }
}
