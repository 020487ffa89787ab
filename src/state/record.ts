import dayjs from 'dayjs'
import { dayOf, momentOf } from '@/utils/date_helper'
import { cprint } from '@/utils/utility'

type Json = Record<string, unknown>

/** How one value of the back end is read and written. A missing key and null both arrive as undefined. */
export type Field<T> = {
  read(value: unknown): T
  write(held: T): unknown
  firstKeys?: string[]
  otherKeys?: string[]
}
export type RecordOf<F> = F extends Field<infer T> ? T : never
export type Model<T> = { fromJson(json: unknown): T }

/** The back end has answered, but with nothing that the app can show. Why stands in the log. */
export class UnreadableError extends Error {
  constructor(readonly reason: string) {
    super('Terjadi kesalahan, silahkan coba lagi')
  }
}

const reasonOf = (error: unknown) => (error instanceof UnreadableError ? error.reason : (error as Error).message)

const told = new Set<string>()
/** Once for each kind of fault: a long list may repeat it in every row. */
function tell(reason: string) {
  if (told.has(reason)) return
  told.add(reason)
  cprint(reason, { errorIn: 'record' })
}

/** What a value is, for the log, which must not hold the value itself. */
const kindOf = (value: unknown) => (Array.isArray(value) ? 'array' : typeof value)

type Maker<T> = {
  (): Field<T | undefined> & { present: Field<T> }
  (whenAbsent: T): Field<T>
}

function field<T>(kind: string, read: (value: unknown) => T | undefined, write = (held: T): unknown => held) {
  const present: Field<T> = {
    read(value) {
      const held = value === undefined ? undefined : read(value)
      if (held === undefined) throw new Error(`harus ${kind}, bukan ${kindOf(value)}`)
      return held
    },
    write,
  }
  return ((whenAbsent?: T) => ({
    present,
    read: (value: unknown) => (value === undefined ? whenAbsent : present.read(value)),
    write: (held?: T) => (held === undefined ? null : write(held)),
  })) as Maker<T>
}

/** Beyond these a number has lost its last digits. */
const exact = (value: unknown) =>
  typeof value === 'number' && Math.abs(value) <= Number.MAX_SAFE_INTEGER ? value : undefined
/** A number, also where it came as a text. */
const numberIn = (value: unknown, written: RegExp) =>
  exact(typeof value === 'string' && written.test(value) ? Number(value) : value)
const dated = (read: (text: string) => Date, write: (held: Date) => string) =>
  field(
    'tanggal',
    (value) => {
      const held = read(`${value}`)
      return Number.isNaN(held.getTime()) ? undefined : held
    },
    write,
  )

const yes: unknown[] = [true, 'true', 1, '1']
const no: unknown[] = [false, 'false', 0, '0']

/**
 * `text()` may be absent, `text('')` has a default, `required(text())` must be there.
 * What is odd counts as absent: it costs the field, and the record only where the field is required.
 */
export const text = field('teks', (value) =>
  // Browsers send the ends of lines in a form of their own.
  typeof value === 'string' ? value.replace(/\r\n/g, '\n') : exact(value)?.toString(),
)
export const whole = field('bilangan bulat', (value) => {
  const held = numberIn(value, /^ *-?\d+(\.00?)? *$/)
  return Number.isInteger(held) ? held : undefined
})
export const decimal = field('bilangan', (value) => numberIn(value, /^ *-?\d+(\.\d+)? *$/))
export const flag = field('ya atau tidak', (value) =>
  yes.includes(value) ? true : no.includes(value) ? false : undefined,
)
export const date = dated(momentOf, (held) => held.toISOString())
export const day = dated(
  (text) => dayOf(text) ?? new Date(Number.NaN),
  (held) => dayjs(held).format('YYYY-MM-DD'),
)
export const required = <T>(optional: { present: Field<T> }) => optional.present

/** A value that the back end gives in more than one form: `read` meets whatever came, or undefined. */
export const custom = <T>(read: (value: unknown) => T, write = (held: T): unknown => held ?? null): Field<T> => ({
  read,
  write,
})
/** Any value as text: some endpoints send the same field as a number and as a text. */
export const textForm = (whenAbsent = 'null') =>
  custom((value) => (typeof value === 'object' ? whenAbsent : `${value ?? whenAbsent}`))
/** The texts of a list that may hold other things, or be none. */
export const texts = () =>
  custom((value) => (Array.isArray(value) ? value.filter((item): item is string => typeof item === 'string') : []))
/** Endpoints that send the same field under other keys. */
export const alsoAs = <T>(field: Field<T>, ...otherKeys: string[]): Field<T> => ({ ...field, otherKeys })
/** A field whose own name may hold something else in the answer, such as the number of a row beside that of a member. */
export const ratherAs = <T>(field: Field<T>, ...firstKeys: string[]): Field<T> => ({ ...field, firstKeys })

/** Reads a record whose failure nobody handles but the person who waits for it. */
export function readOne<T>(json: unknown, read: (json: unknown) => T): T {
  try {
    return read(json ?? undefined)
  } catch (error) {
    const reason = reasonOf(error)
    tell(reason)
    throw new UnreadableError(reason)
  }
}

/** Leaves out what cannot be read. A list that has nothing else has failed. */
export function readAll<T>(rows: unknown, read: (json: unknown) => T): T[] {
  if (!Array.isArray(rows)) throw new UnreadableError(`harus daftar, bukan ${kindOf(rows)}`)
  const held = rows.flatMap((json) => {
    try {
      return [readOne(json, read)]
    } catch {
      return []
    }
  })
  if (rows.length && !held.length) throw new UnreadableError('tidak satu pun terbaca')
  return held
}

export const list = <T>(item: Field<T>): Field<T[]> => ({
  read: (value = []) => readAll(value, item.read),
  write: (held) => held.map(item.write),
})

/** A record of the back end, under the names it gives. */
export function record<S extends Record<string, Field<unknown>>>(shape: S) {
  type Held = { [K in keyof S]: RecordOf<S[K]> }
  const fields = Object.entries(shape).map(([key, field]) => {
    const { firstKeys = [], otherKeys = [] } = field
    return { key, field, keys: [...firstKeys, key, ...otherKeys] }
  })
  const valueIn = (json: Json, keys: string[]) => {
    for (const key of keys) if (json[key] !== undefined && json[key] !== null) return json[key]
  }
  const readField = (key: string, field: Field<unknown>, value: unknown) => {
    try {
      return field.read(value)
    } catch (error) {
      const reason = `${key}: ${reasonOf(error)}`
      tell(reason)
      try {
        return field.read(undefined)
      } catch {
        throw new UnreadableError(reason)
      }
    }
  }
  const read = (json: unknown) => {
    if (typeof json !== 'object' || json === null) throw new UnreadableError(`harus data, bukan ${kindOf(json)}`)
    return Object.fromEntries(
      fields.map(({ key, field, keys }) => [key, readField(key, field, valueIn(json as Json, keys))]),
    ) as Held
  }
  const write = (held: Held) =>
    Object.fromEntries(fields.map(({ key, field }) => [key, field.write(held[key])])) as Json
  /** The fields of which an answer says nothing, not even that they are empty. */
  const absentIn = (json: Json) =>
    fields.filter(({ keys }) => keys.every((key) => json[key] === undefined)).map(({ key }) => key)
  return { read, write, absentIn, fromJson: read, toJson: write, optional: field('data', read, write) }
}
