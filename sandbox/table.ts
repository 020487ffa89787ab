import { found } from './core'
import type { World } from './world'

export type Row<T> = T & { id: number }

/** Records of one kind that all features read and change, newest first. */
export class Table<T extends object> {
  readonly rows: Row<T>[]
  private last: number

  constructor(rows: T[]) {
    this.rows = rows.map((row, index) => Object.assign(row, { id: index + 1 }))
    this.last = rows.length
  }

  add = (row: T) => {
    const added = Object.assign(row, { id: ++this.last })
    this.rows.unshift(added)
    return added
  }

  /** Whoever asks for a record that is not there gets 404. Change what it answers to change the record. */
  find = (id: unknown) => found(this.rows.find((row) => row.id === Number(id)))
  remove = (id: unknown) => void this.rows.splice(this.rows.indexOf(this.find(id)), 1)
}

/** Each world has its own records, made when they are first asked for: most tests need only a few kinds. */
export function table<T extends object>(make: (world: World) => T[]) {
  const tables = new WeakMap<World, Table<T>>()
  return (world: World) => {
    const made = tables.get(world) ?? new Table(make(world))
    tables.set(world, made)
    return made
  }
}
