import { store } from '@/platform/store'
import { Preferences } from './preferences'

/**
 * Where this phone keeps what somebody has not sent yet. It belongs to whoever acts when it is first used.
 * Until that is known nothing is kept.
 */
export class KeptPlace {
  private whose = ''

  constructor(
    private readonly addressOf: (whose: string) => string,
    private readonly getWhose = Preferences.getActor,
  ) {}

  get isKnown() {
    this.whose ||= this.getWhose()
    return !!this.whose
  }
  /** A parent may have turned to another child meanwhile, also on another phone. */
  get isOfActor() {
    return this.isKnown && this.whose === this.getWhose()
  }

  read() {
    if (!this.isKnown) return null
    const address = this.addressOf(this.whose)
    return store.getItem(address) ?? this.inherit(address)
  }
  write(text: string) {
    if (this.isKnown) store.setItem(this.addressOf(this.whose), text)
  }
  clear() {
    if (this.isKnown) store.removeItem(this.addressOf(this.whose))
  }

  /** What was kept for a parent as a whole can only be meant for an only child. */
  private inherit(address: string) {
    if (!Preferences.hasOneChild()) return null
    const before = this.addressOf(Preferences.getUserId())
    const text = store.getItem(before)
    if (text === null) return null
    store.setItem(address, text)
    store.removeItem(before)
    return text
  }
}
