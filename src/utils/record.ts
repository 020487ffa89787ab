import dayjs from 'dayjs'
import { dayOf, momentOf } from './date_helper'

type Json = Record<string, unknown>

/** How one value of the back end is read and written. A missing key and null both arrive as undefined. */
export type Field<T> = { read(value: unknown): T; write(held: T): unknown; otherKeys?: string[] }
export type RecordOf<F> = F extends Field<infer T> ? T : never
export type Model<T> = { fromJson(json: unknown): T }

type Maker<T> = {
  (): Field<T | undefined> & { present: Field<T> }
  (whenAbsent: T): Field<T>
}

function field<T>(kind: string, read: (value: unknown) => T | undefined, write = (held: T): unknown => held) {
  const present: Field<T> = {
    read(value) {
      const held = value === undefined ? undefined : read(value)
      if (held === undefined) throw new Error(`harus ${kind}, bukan ${JSON.stringify(value)}`)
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
const typed = <T>(kind: string, is: (value: unknown) => boolean) =>
  field(kind, (value) => (is(value) ? (value as T) : undefined))
const dated = (read: (text: string) => Date, write: (held: Date) => string) =>
  field(
    'tanggal',
    (value) => {
      const held = read(`${value}`)
      return Number.isNaN(held.getTime()) ? undefined : held
    },
    write,
  )

/** `text()` may be absent, `text('')` has a default, `required(text())` must be there. */
export const text = typed<string>('teks', (value) => typeof value === 'string')
export const whole = typed<number>('bilangan bulat', Number.isInteger)
export const decimal = typed<number>('bilangan', Number.isFinite)
export const flag = typed<boolean>('ya atau tidak', (value) => typeof value === 'boolean')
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
export const textForm = (whenAbsent = 'null') => custom((value) => `${value ?? whenAbsent}`)
/** The texts of a list that may hold other things, or be none. */
export const texts = () =>
  custom((value) => (Array.isArray(value) ? value.filter((item): item is string => typeof item === 'string') : []))
/** Endpoints that send the same field under other keys. */
export const alsoAs = <T>(field: Field<T>, ...otherKeys: string[]): Field<T> => ({ ...field, otherKeys })

const inside = <T>(place: string, read: () => T) => {
  try {
    return read()
  } catch (error) {
    throw new Error(`${place}: ${(error as Error).message}`)
  }
}

export const list = <T>(item: Field<T>): Field<T[]> => ({
  read: (value = []) =>
    (value as unknown[]).map((json, index) => inside(`${index}`, () => item.read(json ?? undefined))),
  write: (held) => held.map(item.write),
})

/** A record of the back end, under the names it gives. */
export function record<S extends Record<string, Field<unknown>>>(shape: S) {
  type Held = { [K in keyof S]: RecordOf<S[K]> }
  const fields = Object.entries(shape)
  const valueIn = (json: Json, key: string, { otherKeys = [] }: Field<unknown>) => {
    const given = json[key] ?? undefined
    return given === undefined && otherKeys.length
      ? (otherKeys.map((other) => json[other] ?? undefined).find((value) => value !== undefined) ?? undefined)
      : given
  }
  const read = (json: unknown) => {
    if (typeof json !== 'object' || json === null) throw new Error(`harus data, bukan ${JSON.stringify(json)}`)
    return Object.fromEntries(
      fields.map(([key, field]) => [key, inside(key, () => field.read(valueIn(json as Json, key, field)))]),
    ) as Held
  }
  const write = (held: Held) => Object.fromEntries(fields.map(([key, field]) => [key, field.write(held[key])])) as Json
  return { read, write, fromJson: read, toJson: write, optional: field('data', read, write) }
}
