import { useEffect } from 'react'
import { observed } from './observed'

type Argument = string | number | boolean | undefined | { id: string | number }
type ControllerClass<T, A extends Argument[]> = new (...args: A) => T
type Controller = { onInit?(): void; onClose?(): void }
type Entry = { type: unknown; tag: string; controller: Controller; users: number }

const entries = new Set<Entry>()

/** A controller is known by its class and its arguments: two records open at once have one each. */
const tagOf = (args: Argument[]) => args.map((arg) => (typeof arg === 'object' ? arg.id : arg)).join('/')

const lookUp = (type: unknown, args: Argument[]) => {
  const tag = tagOf(args)
  return [...entries].find((entry) => entry.type === type && entry.tag === tag)
}

function register<T extends object, A extends Argument[]>(Type: ControllerClass<T, A>, args: A): Entry {
  const registered = lookUp(Type, args)
  if (registered) return registered
  const controller = observed(new Type(...args), true)
  const entry = { type: Type, tag: tagOf(args), controller, users: 0 }
  entries.add(entry)
  return entry
}

/** The first user starts a controller, the last one ends it. */
function hold(entry: Entry) {
  entries.add(entry)
  if (entry.users++ === 0) entry.controller.onInit?.()
  return () => {
    if (--entry.users > 0) return
    entries.delete(entry)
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
  /** Ends what `put` has kept. */
  endSession() {
    for (const end of kept.values()) end()
    kept.clear()
  },
  find<T extends object, A extends Argument[]>(Type: ControllerClass<T, A>, ...args: A) {
    const entry = lookUp(Type, args)
    if (!entry) throw new Error(`${Type.name} ${tagOf(args)} is not registered`)
    return entry.controller as T
  },
  isRegistered: <A extends Argument[]>(Type: ControllerClass<object, A>, ...args: A) => !!lookUp(Type, args),
}

/** The controller of a page, shared with every page that asks for it with the same arguments. */
export function useController<T extends object, A extends Argument[]>(Type: ControllerClass<T, A>, ...args: A) {
  const entry = register(Type, args)
  useEffect(() => hold(entry), [entry])
  return entry.controller as T
}
