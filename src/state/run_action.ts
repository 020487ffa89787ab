import { RequestError, UnsentError } from '@/services/repository/request'
import { explained, isUndecided, UnsureError } from '@/services/repository/unanswered'
import { type ConfirmOptions, DialogUtils, type InfoOptions } from '@/utils/dialog_utils'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav, whenTopCloses } from '@/utils/navigation'
import { overlay } from '@/utils/overlay'
import { holds, refuse } from '@/utils/permissions_utils'
import { isHeld } from '@/utils/place'
import { pause } from '@/utils/utility'
import { type AnyForm, areValid } from './form'
import { ChangedError, Seen, type Subject, UnseenError } from './seen'
import { refreshShown } from './shown'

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
  /** Loads what shows the change: it may have been made after a failure, too. */
  reload?: () => Promise<unknown>
  /** What follows a success, such as leaving the page. What the near pages show is loaded again by itself. */
  after?: (result: T) => void
  success?: Notice | ((result: T) => Notice | undefined)
  /** Shown in place of the reason that the back end gave. */
  failure?: Notice | ((error: Error) => Notice)
}

/** How long people wait for what shows a change, before they hear that it is made. */
const PATIENCE = 2000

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

async function perform<T>(action: Begun<T>, forms: AnyForm[]): Promise<void> {
  const { permission, seen, confirm, run, isReading, reload, after, success, failure } = action
  if (!isAllowed(permission)) return
  const answer = confirm ? await DialogUtils.showConfirmDialog(confirm) : { note: '' }
  if (!answer) return
  const sheet = overlay.dialogs.at(-1)
  // Opened again by a sign-in, it does not lead back to the list that would show the change.
  const isAlone = !!Nav.opened().at(-1)?.whose
  const work = async () => {
    await seen?.confirm()
    return carryOut(run(answer.note), forms, reload)
  }
  let done: { result: T; isShown: unknown }
  let isLeft = false
  const stop = whenTopCloses(() => {
    isLeft = true
  })
  try {
    done = await LoadingUtils.during(work, { isSending: !isReading })
  } catch (error) {
    if (error instanceof ChangedError) {
      // Behind the sheet nobody could see what has changed.
      sheet?.close?.()
      refreshShown()
      return MessageUtils.failed(error.message)
    }
    if (isUndecided(error) && !(error instanceof UnsentError)) {
      seen?.settle(false)
      refreshShown()
    }
    if (error instanceof UnsureError) {
      const next = error.isRepeatable ? 'Silakan coba lagi' : 'Periksa dulu apakah perubahan sudah tersimpan'
      return MessageUtils.failed(`Koneksi terputus. ${next}`)
    }
    if (error instanceof RequestError) for (const form of forms) form.fail(error.invalid)
    const told = explained(error)
    const words = typeof failure === 'function' ? failure(told) : failure
    const isReason = error instanceof UnsentError || error instanceof UnseenError || !words
    await notify('failed', isReason ? told.message : words)
    return
  } finally {
    stop()
  }
  seen?.settle(true)
  const { result, isShown } = done
  if (!isReading) for (const form of forms) form.keep()
  if (!isReading || Nav.mayMove()) after?.(result)
  // Whoever did not wait has gone back to a page that was loaded before the change.
  if (!isReading && (isLeft || !(reload || isCorrection(forms)))) refreshShown()
  // A page that is closing takes the dialogs along that open before it has closed.
  await pause(0)
  const isSeen = isShown && (isReading || !(isLeft || isAlone))
  const notice =
    (typeof success === 'function' ? success(result) : success) ?? (isSeen ? undefined : 'Perubahan tersimpan')
  if (notice) await notify('success', isLeft ? inShort(notice) : notice)
}

/** Waits for the work, and a moment for what shows it. Answers whether that has come. */
async function carryOut<T>(work: Promise<T>, forms: AnyForm[], reload?: () => Promise<unknown>) {
  const show = async (patience: number, load = reload) => Promise.race([load?.().then(() => true), pause(patience)])
  const result = await work.catch(async (error) => {
    // Who has waited for an answer in vain hears of that at once: another one would come no sooner.
    await show(error instanceof UnsureError ? 0 : PATIENCE)
    throw error
  })
  return { result, isShown: await show(PATIENCE, reload ?? (() => showCorrected(forms))) }
}

/** Whoever has corrected a record may decide on it next, and finds it as they have made it. */
async function showCorrected(forms: AnyForm[]) {
  if (isCorrection(forms)) await refreshShown()
}
const isCorrection = (forms: AnyForm[]) => forms.some(({ isCorrection }) => isCorrection)

/** Tells those who may not. */
export function isAllowed(permission?: PermissionKey) {
  const is = !permission || holds(permission)
  if (!is) refuse()
  return is
}

/** On another page a dialog would seem to be about that one. */
const inShort = (notice: Notice) =>
  typeof notice === 'string' ? notice : [notice.message, notice.subTitle].filter(Boolean).join('\n')

const notify = (kind: 'success' | 'failed', notice: Notice) =>
  typeof notice === 'string' ? MessageUtils[kind](notice) : DialogUtils.showInfoDialog(notice)
