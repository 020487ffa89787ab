import { untracked } from 'mobx'
import { createContext, useContext, useEffect, useState } from 'react'
import { Nav } from '@/utils/navigation'
import { clearOverlay } from '@/utils/overlay'
import { breakOff, crossOut, resume, type Writer, writeDown } from './broken_off'
import { type AnyForm, Field, Form } from './form'
import { Lifetime } from './lifetime'
import { observed } from './observed'
import { forgetShown } from './shown'

type Argument = string | number | boolean | undefined | { id: string | number }
type ControllerClass<T, A extends Argument[]> = new (...args: A) => T
type Controller = { onInit?(): void; onClose?(): void }
type Entry = Writer & { controller: Controller; users: number }
/** A field that holds what the back end gave. */
type Loaded = {
  isOnce?: boolean
  forms?: AnyForm[]
  value?: unknown
  remember(): unknown
  recall(seen: unknown): void
}

const entries = new Set<Entry>()

/** What closed pages have shown in this session, the last one first: the same page begins with it. */
let seen: (Pick<Entry, 'type' | 'tag'> & { values: Record<string, unknown> })[] = []
const MANY = 50

/** A controller is known by its class and its arguments: two records open at once have one each. */
const tagOf = (args: Argument[]) => args.map((arg) => (typeof arg === 'object' ? arg.id : arg)).join('/')

const lookUp = (type: unknown, args: Argument[]) => {
  const tag = tagOf(args)
  return [...entries].find((entry) => entry.type === type && entry.tag === tag)
}

const loadedIn = (controller: object) =>
  Object.entries(controller).filter((field): field is [string, Loaded] => typeof field[1]?.recall === 'function')

function remember({ type, tag, controller }: Entry) {
  const values = Object.fromEntries(loadedIn(controller).map(([name, field]) => [name, field.remember()]))
  const others = seen.filter((page) => page.type !== type || page.tag !== tag)
  seen = [{ type, tag, values }, ...others].slice(0, MANY)
}

function recall({ type, tag, controller }: Entry) {
  const fields = Object.values(controller)
  const isForm = fields.some((field) => field instanceof Form || field instanceof Field)
  const { values = {} } = seen.find((page) => page.type === type && page.tag === tag) ?? {}
  for (const [name, field] of loadedIn(controller)) {
    if (isForm && field.isOnce === false && field.value === undefined)
      Object.assign(field, { isOnce: true, forms: fields.filter((field) => field instanceof Form) })
    if (values[name] !== undefined) field.recall(values[name])
  }
}

function register<T extends object, A extends Argument[]>(Type: ControllerClass<T, A>, args: A): Entry {
  const registered = lookUp(Type, args)
  if (registered) return registered
  if (Object.getPrototypeOf(Type) !== Function.prototype)
    throw new Error(`${Type.name} is a controller: it has no superclass, but holds what it needs in its fields`)
  const controller = observed(new Type(...args), true)
  const tag = tagOf(args)
  const place = JSON.stringify([Nav.opened().at(-1)?.name, tag, Object.keys(controller)])
  const entry = { type: Type, tag, place, controller, users: 0 }
  entries.add(entry)
  // The view that asks first is not to be drawn again for every field of it.
  untracked(() => {
    recall(entry)
    resume(entry, () => entries.has(entry))
  })
  return entry
}

/** The first user starts a controller, the last one ends it. */
function hold(entry: Entry) {
  entries.add(entry)
  if (entry.users++ === 0) entry.controller.onInit?.()
  return () => {
    if (--entry.users > 0) return
    // What belongs to a session that has ended is gone from here already.
    if (entries.delete(entry)) remember(entry)
    entry.controller.onClose?.()
  }
}

const kept = new Map<Entry, () => void>()

export const Controllers = {
  /** The one controller of this kind for as long as somebody is signed in; the first to ask starts it. */
  put<T extends object, A extends Argument[]>(Type: ControllerClass<T, A>, ...args: A) {
    const entry = register(Type, args)
    if (!kept.has(entry)) kept.set(entry, hold(entry))
    return entry.controller as T
  },
  /** Ends what `put` has kept, and all that is under way. The pages that open next find no controller of before. */
  endSession() {
    Lifetime.end()
    clearOverlay()
    entries.clear()
    for (const end of kept.values()) end()
    kept.clear()
    seen = []
    forgetShown()
  },
  breakOff: (whose = '') => breakOff([...entries], whose),
  /** The person has put the app away, or is back. */
  putAway: (isAway: boolean) => (isAway ? writeDown([...entries]) : crossOut()),
  find<T extends object, A extends Argument[]>(Type: ControllerClass<T, A>, ...args: A) {
    const entry = lookUp(Type, args)
    if (!entry) throw new Error(`${Type.name} ${tagOf(args)} is not registered`)
    return entry.controller as T
  },
  isRegistered: <A extends Argument[]>(Type: ControllerClass<object, A>, ...args: A) => !!lookUp(Type, args),
}

/** Where parts of a page come and go, such as tabs: holds their controllers until the page closes. */
export const Keeper = createContext<((entry: Entry) => void) | undefined>(undefined)

export function useKeeper() {
  const [held] = useState(() => new Map<Entry, () => void>())
  useEffect(
    () => () => {
      for (const end of held.values()) end()
      held.clear()
    },
    [held],
  )
  const [keep] = useState(() => (entry: Entry) => {
    if (!held.has(entry)) held.set(entry, hold(entry))
  })
  return keep
}

/** The controller of a page, shared with every page that asks for it with the same arguments. */
export function useController<T extends object, A extends Argument[]>(Type: ControllerClass<T, A>, ...args: A) {
  const entry = register(Type, args)
  const keep = useContext(Keeper)
  useEffect(() => (keep ? keep(entry) : hold(entry)), [entry, keep])
  return entry.controller as T
}
