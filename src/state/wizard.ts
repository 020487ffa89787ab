import type { ReactElement } from 'react'
import { Nav } from '@/utils/navigation'
import { pause } from '@/utils/utility'
import { areValid, type Form } from './form'
import { observed } from './observed'
import { type Action, runAction } from './run_action'

export type WizardStep = {
  title: string
  view: () => ReactElement
  /** What is entered here: it has to be valid before the next step opens. */
  // biome-ignore lint/suspicious/noExplicitAny: each step has fields of its own
  form?: Form<any>
  isLeftOut?: () => boolean
  /** For back ends that take a form step by step. */
  send?: () => Promise<unknown>
  /** It only asks: what is entered here is still to be sent. */
  isReading?: boolean
  /** How it is told that this was refused. */
  failure?: Action<unknown>['failure']
}

/** A long form, one part of it at a time. */
export class Wizard {
  index = 0
  isSent = false
  private opened: WizardStep[] = []

  constructor(
    private readonly all: WizardStep[],
    private readonly finish: Action<unknown>,
  ) {
    observed(this)
  }

  get steps() {
    return this.all.filter(({ isLeftOut }) => !isLeftOut?.())
  }
  get step() {
    return this.steps[this.index] as WizardStep
  }
  /** The furthest step that can be opened: what is chosen in one may call for others that nobody has seen yet. */
  get reached() {
    const { steps, opened } = this
    const unseen = steps.findIndex((step, place) => place > 0 && !opened.includes(step))
    return (unseen < 0 ? steps.length : unseen) - 1
  }
  get isLast() {
    return this.index === this.steps.length - 1
  }
  /** Whether something would be lost: a step that was sent is stored. */
  get isStarted() {
    return this.all.some(({ form }) => !!form?.isChanged && !form.isFleeting)
  }

  async next() {
    const { step, index, isLast } = this
    if (isLast) return this.submit()
    const form = step.form ? [step.form] : []
    const goOn = () => {
      // Whoever reads an earlier step meanwhile stays there.
      if (this.index === index) this.index++
      this.opened = [...this.opened, ...this.steps.slice(index + 1, index + 2)]
    }
    if (step.send)
      return runAction({ form, run: step.send, isReading: step.isReading, after: goOn, failure: step.failure })
    if (areValid(form)) goOn()
  }

  private async submit() {
    const { steps, finish } = this
    const wrong = steps.findIndex(({ form }) => form?.isValid() === false)
    if (wrong < 0 || wrong === this.index)
      return runAction({ ...finish, form: steps.flatMap(({ form }) => form ?? []), after: this.leave })
    this.index = wrong
    // The fault can be brought into view once the step is there.
    await pause(0)
    steps[wrong]?.form?.isValid()
  }

  back() {
    this.index--
  }

  /** Goes to a step that has been open before. On the way forward the steps between are checked again. */
  async open(index: number) {
    while (this.index < index) {
      const next = this.index + 1
      await this.next()
      // Held up by a fault, or reading an earlier step meanwhile.
      if (this.index !== next) return
    }
    this.index = index
  }

  private leave(result: unknown) {
    this.isSent = true
    for (const { form } of this.all) form?.keep()
    if (this.finish.after) this.finish.after(result)
    else Nav.back()
  }
}
