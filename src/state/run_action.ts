import { compareStructural } from 'mobx'
import { announce } from '@/platform/announce'
import { RequestError, UnsentError } from '@/services/repository/request'
import { explained, isUndecided, UnsureError } from '@/services/repository/unanswered'
import { type ConfirmOptions, DialogUtils, type InfoOptions } from '@/utils/dialog_utils'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav, type OpenedPage, whenTopCloses } from '@/utils/navigation'
import { overlay } from '@/utils/overlay'
import { holds, refuse } from '@/utils/permissions_utils'
import { isHeld } from '@/utils/place'
import { pause } from '@/utils/utility'
import { type AnyForm, areValid } from './form'
import { Lifetime } from './lifetime'
import { ChangedError, Seen, type Subject, UnseenError } from './seen'
import { doubtShown, refreshShown } from './shown'

/** A text shows in a snackbar, anything more in a dialog. */
export type Notice = string | InfoOptions

export type Action<T> = {
  /** What is sent. It has to be valid, is sent once at a time, and counts as saved after a success. */
  form?: AnyForm | AnyForm[]
  permission?: PermissionKey
  /** What is decided on, as it is shown now, or as it was seen before: nothing is sent once it has changed. */
  about?: Subject | Seen
  confirm?: string | ConfirmOptions
  run: (note: string) => Promise<T>
  /** Nothing is sent: whoever does not wait goes on at once, and finds nothing of it on another page. */
  isReading?: boolean
  /** One of several changes, of which the open page shows nothing: an answer of many, or a page of a book. */
  isStep?: boolean
  /** What follows a success, such as leaving the page. What is shown then is loaded again by itself. */
  after?: (result: T) => void
  success?: Notice | ((result: T) => Notice | undefined)
  /** Shown in place of the reason that the back end gave. */
  failure?: Notice | ((error: Error) => Notice)
}

/** Does what a person asked for, and ends when its dialogs have closed. */
export async function runAction<T>({ form = [], about, ...action }: Action<T>): Promise<void> {
  const forms = [form].flat()
  const seen = about && !(about instanceof Seen) ? new Seen(about) : about
  // The second tap of a quick double one still meets the button below the overlay.
  if (overlay.loading || isHeld() || forms.some(({ isSending }) => isSending)) return
  if (!areValid(forms)) {
    const hidden = forms.find(({ hiddenFault }) => hiddenFault)?.hiddenFault
    return hidden ? MessageUtils.failed(hidden) : undefined
  }
  for (const form of forms) form.isSending = true
  try {
    await perform({ ...action, seen }, forms)
  } finally {
    for (const form of forms) form.isSending = false
  }
}

type Begun<T> = Omit<Action<T>, 'form' | 'about'> & { seen?: Seen }

async function perform<T>(action: Begun<T>, forms: AnyForm[]): Promise<unknown> {
  const { permission, seen, confirm, run, isReading, isStep, after, success, failure } = action
  if (!isAllowed(permission)) return
  const answer = confirm ? await DialogUtils.showConfirmDialog(confirm) : { note: '' }
  if (!answer) return
  const sheet = overlay.dialogs.at(-1)
  const page = Nav.opened().at(-1)
  const key = Nav.key()
  let isLeft = false
  const tell = (kind: Kind, notice: Notice) =>
    isLeft && page ? tellOutside(page, () => MessageUtils[kind](inShort(notice))) : notify(kind, notice)
  const work = async () => {
    await seen?.confirm()
    return run(answer.note)
  }
  let result: T
  try {
    result = await LoadingUtils.during(work, { isSending: !isReading }).finally(() => {
      isLeft = Nav.key() !== key
    })
  } catch (error) {
    // Behind the sheet nobody could see what has changed.
    if (error instanceof ChangedError) sheet?.close?.()
    const isUnsure = isUndecided(error) && !(error instanceof UnsentError)
    if (isUnsure) {
      seen?.leaveOpen()
      if (!isReading) for (const form of forms) form.isUnsure = true
    }
    // Most refusals of a decision mean that somebody else has decided.
    if (!isReading) (isUnsure || seen || error instanceof ChangedError ? refreshShown : doubtShown)()
    if (error instanceof RequestError) for (const form of forms) form.fail(error.invalid)
    return tell('failed', reasonOf(error, failure))
  }
  if (!isReading) for (const form of forms) form.keep()
  // What opens or is loaded next has the change already.
  if (isStep) doubtShown(true)
  const shown = isReading || (isStep && !isLeft) ? undefined : refreshShown(true)
  if (!isReading || Nav.mayMove()) after?.(result)
  // A page that is closing takes the dialogs along that open before it has closed.
  await pause(0)
  // Opened again by a sign-in, the page does not lead back to the list that would show the change.
  const isUnseen = shown && (isLeft || !!page?.whose)
  const notice = (typeof success === 'function' ? success(result) : success) ?? (isUnseen ? SAVED : undefined)
  if (notice) await tell('success', notice)
  else if (shown) tellIfLate(shown)
}

const SAVED = 'Perubahan tersimpan'
/** How long people wait for what shows a change, before they hear that it is made. */
const PATIENCE = 1000

/** The page's own words, unless the change may have been made, or nothing was sent. */
function reasonOf(error: unknown, failure: Action<unknown>['failure']): Notice {
  if (error instanceof UnsureError)
    return `Koneksi terputus. ${error.isRepeatable ? 'Silakan coba lagi' : 'Periksa dulu apakah perubahan sudah tersimpan'}`
  const told = explained(error)
  const words = typeof failure === 'function' ? failure(told) : failure
  const isUnsent = error instanceof UnsentError || error instanceof UnseenError
  return isUnsent || !words ? told.message : words
}

/** The page that shows a change says enough, but not by ear. */
async function tellIfLate(shown: Promise<void>) {
  const isShown = await Lifetime.current.keep(Promise.race([shown.then(() => true), pause(PATIENCE)]))
  if (isShown) announce(SAVED)
  else if (!overlay.message) MessageUtils.success(SAVED)
}

/** On the same page of another record it would seem to be about that one: there it waits until that has closed. */
function tellOutside(page: OpenedPage, tell: () => void) {
  const open = Nav.opened().at(-1)
  const isAnother = open?.name === page.name && !compareStructural(open.arg, page.arg)
  if (isAnother) whenTopCloses(() => tellOutside(page, tell))
  else tell()
}

/** Tells those who may not. */
export function isAllowed(permission?: PermissionKey) {
  const is = !permission || holds(permission)
  if (!is) refuse()
  return is
}

/** On another page a dialog would seem to be about that one. */
const inShort = (notice: Notice) =>
  typeof notice === 'string' ? notice : [notice.message, notice.subTitle].filter(Boolean).join('\n')

type Kind = 'success' | 'failed'
const notify = (kind: Kind, notice: Notice) =>
  typeof notice === 'string' ? MessageUtils[kind](notice) : DialogUtils.showInfoDialog(notice)
