import type { ReactElement } from 'react'
import { Nav } from '@/utils/navigation'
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
  /** How it is told that this was refused. */
  failure?: Action<unknown>['failure']
}

/** A long form, one part of it at a time. */
export class Wizard {
  index = 0
  /** The furthest step that has been open. */
  reached = 0
  isSent = false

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
  get isLast() {
    return this.index === this.steps.length - 1
  }
  /** Whether something would be lost: a step that was sent is part of a form that was not. */
  get isStarted() {
    const isKept = this.all.every(({ form }) => form?.isFleeting)
    return !isKept && !this.isSent && (this.reached > 0 || this.all.some(({ form }) => form?.isChanged))
  }

  async next() {
    const { steps, step, index, isLast, finish } = this
    const form = (isLast ? steps : [step]).flatMap(({ form }) => form ?? [])
    if (isLast) return runAction({ ...finish, form, after: this.leave })
    const goOn = () => {
      this.index = index + 1
      this.reached = Math.max(this.reached, this.index)
    }
    if (step.send) return runAction({ form, run: step.send, after: goOn, failure: step.failure })
    if (areValid(form)) goOn()
  }

  back() {
    this.index--
  }

  /** Goes to a step that has been open before. On the way forward the steps between are checked again. */
  async open(index: number) {
    while (this.index < index) {
      const from = this.index
      await this.next()
      if (this.index === from) return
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
