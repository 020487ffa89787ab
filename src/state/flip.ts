import { explained, isUnanswered } from '@/services/repository/unanswered'
import { MessageUtils } from '@/utils/message_utils'
import { Controllers } from './registry'
import { moment } from './shown'

type Setting<T> = {
  /** The same for all who show this setting. */
  key: string
  /** What is shown now. */
  held: () => T
  show: (value: T) => void
  /** Never sent twice for one change, so that the endpoint may be a toggle. */
  send: (value: T) => Promise<unknown>
  /** What the back end holds: asked when nobody knows whether it took a change. */
  ask: () => Promise<T>
  /** Others may have changed it, too: it is asked before each change. */
  isShared?: boolean
}

type Flip = Omit<Setting<boolean>, 'held'> & { isOn: () => boolean }

/** Turns on or off what a person taps, such as a like, and answers what holds in the end. */
export const flip = ({ isOn, ...what }: Flip, on = !isOn()) => choose({ ...what, held: isOn }, on)

/** The same for a setting with more than two values. */
export async function choose<T>(what: Setting<T>, value: T) {
  try {
    return await settle(what, value)
  } catch (error) {
    MessageUtils.failed(explained(error).message)
    return what.held()
  }
}

/** The same for actions that tell by themselves why it failed. */
export function settle<T>(what: Setting<T>, value: T): Promise<T> {
  const { latest } = Controllers.put(Changes)
  const last = latest.get(what.key) as Change<T> | undefined
  if (last?.isUnderway) return last.turnTo(value)
  for (const [key, { isForgettable }] of latest) if (isForgettable) latest.delete(key)
  const change = new Change(what, value, what.isShared || last?.isUnsure)
  latest.set(what.key, change as Change<unknown>)
  return change.done
}

/** An answer that was asked for before the back end knew of a change has the old value: the change stays shown. */
export function keepChanges(askedAt: number) {
  if (Controllers.isRegistered(Changes))
    for (const change of Controllers.find(Changes).latest.values()) if (change.endedAt >= askedAt) change.show()
}

/** Longer than any request takes. */
const LONG = 200_000

class Change<T> {
  readonly done: Promise<T>
  endedAt = Number.POSITIVE_INFINITY

  constructor(
    private readonly what: Setting<T>,
    private wanted: T,
    public isUnsure = false,
  ) {
    const known = what.held()
    this.show()
    this.done = this.run(known)
  }

  get isUnderway() {
    return this.endedAt === Number.POSITIVE_INFINITY
  }
  get isForgettable() {
    return !this.isUnsure && this.endedAt < Date.now() - LONG
  }

  show() {
    this.what.show(this.wanted)
  }

  /** The last tap wins: it is sent once the one before it has been answered. */
  turnTo(value: T) {
    this.wanted = value
    this.show()
    return this.done
  }

  private async run(known: T) {
    const { send } = this.what
    let held = known
    try {
      if (this.isUnsure) held = await this.ask()
      while (this.wanted !== held) {
        const sent = this.wanted
        try {
          await send(sent)
          held = sent
        } catch (error) {
          const isLost = isUnanswered(error)
          if (isLost) held = await this.ask(error)
          if (held !== sent && this.wanted === sent)
            throw isLost ? new Error('Koneksi terputus, silakan coba lagi') : error
        }
      }
      return held
    } finally {
      this.endedAt = moment()
      this.wanted = held
      this.show()
    }
  }

  private async ask(lost?: unknown) {
    this.isUnsure = true
    try {
      const held = await this.what.ask()
      this.isUnsure = false
      return held
    } catch (error) {
      throw lost ?? error
    }
  }
}

/** What has been changed lately. It ends with the session. */
class Changes {
  readonly latest = new Map<string, Change<unknown>>()
}
