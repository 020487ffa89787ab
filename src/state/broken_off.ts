import { autorun, when } from 'mobx'
import { fileAgain, lastStore } from '@/platform/last_store'
import { MessageUtils } from '@/utils/message_utils'
import { EVERYWHERE, isUnderway } from '@/utils/place'
import { Preferences } from '@/utils/preferences'
import { cprint } from '@/utils/utility'
import type { Form } from './form'

/** What somebody writes in, such as a form. `written` is undefined where nothing would be lost. */
export type Writing<W = unknown> = {
  written?: W
  before?: W
  isSecret?: boolean
  isUnsure?: boolean
  resume(written: W, before?: W): void
}

/** A controller that may hold it. Its class has no name that outlives the app: then its place tells. */
export type Writer = { type: unknown; tag: string; place: string; controller: object }
type Row = [name: string, written: unknown, before?: unknown, isSecret?: boolean]
type Draft = Pick<Writer, 'tag' | 'place'> & {
  type?: unknown
  whose: string
  at: number
  /** Nobody has said whether it arrived. */
  isSent: boolean
  rows: Row[]
}

const KEY = 'MervosaBox.Written'
const DAY = 24 * 60 * 60_000
const MOMENT = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/

const BACK = 'Isian Anda dari sebelumnya ada di sini lagi'
const UNSURE = 'Periksa dulu apakah sudah terkirim'

/** What was being written when a session, or the app, ended by itself: values alone, since nothing of before goes on. */
let drafts: Draft[] | undefined

const isWriting = (value: unknown): value is Writing => typeof (value as Writing | undefined)?.resume === 'function'
/** The controller itself, one of its `forms`, a field of it, or what such a field has loaded or is made of. */
const writingIn = (controller: object, name: string) => {
  const field = name.split('.').reduce((part, key) => (key ? part?.[key as never] : part), controller)
  const { value, form } = (field ?? {}) as { value?: unknown; form?: unknown }
  return [field, value, form].find(isWriting)
}

function draftsIn(writers: Writer[], whose: string, isSending = false) {
  const known = { whose, at: Date.now() }
  const all = writers.map(({ type, tag, place, controller }): Draft => {
    const { forms = [] } = controller as { forms?: Form<never>[] }
    const names = ['', ...Object.keys(controller), ...forms.map((_, index) => `forms.${index}`)]
    const places = names.map((name) => [name, writingIn(controller, name)] as const)
    const rows = places.map(([name, writing]): Row => [name, writing?.written, writing?.before, writing?.isSecret])
    const isSent = isSending || places.some(([, writing]) => writing?.isUnsure)
    return { ...known, type, tag, place, isSent, rows: rows.filter(([, written]) => written !== undefined) }
  })
  return all.filter(({ rows }) => rows.length)
}

/** A parent may return to the child for whom it was written. */
const accountOf = (actor: string) => actor.split('.')[0]

/** Before a session ends by itself: this person finds again what was being written. Without one, nobody does. */
export function breakOff(writers: Writer[], whose: string) {
  const now = whose ? draftsIn(writers, whose) : []
  const isNewer = (one: Draft) => now.some(({ place }) => place === one.place) && one.whose === whose
  const waiting = readDrafts().filter((one) => accountOf(one.whose) === accountOf(whose) && !isNewer(one))
  drafts = [...waiting, ...now]
}

/** Gives it back to whoever has written it, and to nobody else. `isOpen`: who has left finds it the next time. */
export function resume(writer: Writer, isOpen: () => boolean) {
  const actor = readDrafts().length && Preferences.getActor()
  if (!actor) return
  drafts = readDrafts().filter(({ whose, rows }) => rows.length && accountOf(whose) === accountOf(actor))
  const isOf = ({ type, tag, place }: Draft) =>
    type ? type === writer.type && tag === writer.tag : place === writer.place
  for (const draft of drafts.filter((one) => one.whose === actor && isOf(one)))
    for (const row of draft.rows) {
      const [name, written, before] = row
      when(
        () => !!writingIn(writer.controller, name),
        () => {
          if (!isOpen() || !draft.rows.includes(row)) return
          draft.rows = draft.rows.filter((one) => one !== row)
          writingIn(writer.controller, name)?.resume(written, before ?? undefined)
          // Its page is being drawn.
          if (draft.isSent || !draft.type)
            setTimeout(() => MessageUtils.general(draft.isSent ? `${BACK}. ${UNSURE}` : BACK))
        },
      )
    }
}

/** Texts, numbers, days, picked files and what is made of them: no row with a form of its own. */
function isPlain(value: unknown): boolean {
  if (typeof value !== 'object' || value === null) return typeof value !== 'function'
  if (Array.isArray(value)) return value.every(isPlain)
  if (value instanceof Date || 'uri' in value) return true
  return Object.getPrototypeOf(value) === Object.prototype && Object.values(value).every(isPlain)
}
const plainIn = (values: unknown) =>
  Object.fromEntries(Object.entries(values ?? {}).filter(([, value]) => isPlain(value)))
function plainRow([name, written, before, isSecret]: Row): Row[] {
  if (isSecret) return []
  if (isPlain(written)) return [[name, written, plainIn(before)]]
  const values = plainIn(written)
  return Object.keys(values).length ? [[name, values, plainIn(before)]] : []
}

let stopWriting = () => {}

/** While the camera or another app is open, the phone may end this one without a word. */
export function writeDown(writers: Writer[]) {
  if (!lastStore) return
  stopWriting()
  // What is being sent may arrive meanwhile, and is not to come back then.
  stopWriting = autorun(() => {
    const whose = Preferences.getActor()
    const all = [...readDrafts(), ...(whose ? draftsIn(writers, whose, isUnderway(EVERYWHERE)) : [])]
    const plain = all.map((draft) => ({ ...draft, type: undefined, rows: draft.rows.flatMap(plainRow) }))
    keep(plain.filter(({ rows }) => rows.length))
  })
}
/** The app goes on after all. */
export function crossOut() {
  stopWriting()
  lastStore?.removeItem(KEY)
}

function keep(plain: Draft[]) {
  try {
    // What somebody has emptied would be left out.
    const text = JSON.stringify(plain, (_, value) => value ?? null)
    if (plain.length) lastStore?.setItem(KEY, text)
    else lastStore?.removeItem(KEY)
  } catch (error) {
    cprint(error, { errorIn: 'writeDown' })
  }
}

function readDrafts() {
  if (drafts) return drafts
  drafts = []
  const text = lastStore?.getItem(KEY)
  crossOut()
  try {
    const kept: Draft[] = text ? JSON.parse(text, revive) : []
    drafts = kept.filter(({ at, rows }) => rows.length && Date.now() - at < DAY)
  } catch (error) {
    cprint(error, { errorIn: 'readDrafts' })
  }
  return drafts
}

/** A text holds neither days nor files. */
function revive(_: string, value: unknown) {
  if (typeof value === 'string' && MOMENT.test(value)) return new Date(value)
  // What `revive` has left out leaves a gap.
  if (Array.isArray(value)) return value.filter(() => true)
  return (value as { uri?: string } | null)?.uri ? fileAgain(value as never) : value
}
