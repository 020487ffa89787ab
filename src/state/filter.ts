import { type Form, isSame } from './form'
import { observed } from './observed'

type Values = Record<string, unknown>

/** What narrows a list. All its pages ask with what was applied, so that none of them mixes two filters. */
export class Filter<V extends Values> {
  applied: V
  /** What holds before anybody has chosen something. */
  private readonly initial: V

  constructor(
    readonly form: Form<V>,
    private readonly onApply: () => unknown,
  ) {
    form.isFleeting = true
    this.initial = form.values
    this.applied = this.initial
    observed(this)
  }

  get isApplied() {
    return !areSame(this.applied, this.initial)
  }

  apply() {
    const { values } = this.form
    if (areSame(values, this.applied)) return
    this.applied = values
    this.onApply()
  }

  reset() {
    this.form.reset()
  }
}

const areSame = (one: Values, other: Values) => isSame(Object.values(one), Object.values(other))
