import { compareStructural } from 'mobx'
import type { Form } from './form'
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
    return !isSame(this.applied, this.initial)
  }

  apply() {
    const { values } = this.form
    if (isSame(values, this.applied)) return
    this.applied = values
    this.onApply()
  }

  reset() {
    this.form.reset()
  }
}

/** A record counts as the same when its id is, however much of it is known. */
const isSame = (one: Values, other: Values) => compareStructural(marksOf(one), marksOf(other))
const marksOf = (values: Values) =>
  Object.values(values).map((value) => (value as { id?: unknown } | undefined)?.id ?? value)
