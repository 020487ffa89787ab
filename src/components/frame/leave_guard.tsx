import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useContext, useState } from 'react'
import { ShownForms } from '@/components/forms/form_field'
import { notePlace, useReloadGuard } from '@/platform/reload_guard'
import type { AnyForm } from '@/state/form'
import { Lifetime } from '@/state/lifetime'
import { type ConfirmOptions, DialogUtils } from '@/utils/dialog_utils'
import { isUnderway, Place } from '@/utils/place'

type Props = {
  isNeeded: () => boolean
  question?: ConfirmOptions
  /** In place of the question: whatever is to be done before the page may close. */
  ask?: () => Promise<unknown>
  /** Whoever comes back finds everything: the browser may load the page anew without asking. */
  isKept?: boolean
}

const discard = { title: 'Apakah yakin ingin membuang tulisan ini?', isRed: true }

/** The last way out: two guards of one page hear of it, and ask once. */
let heard: unknown
/** Nobody is asked again while the question is open. */
let asking: Lifetime | undefined

/** Asks before the page is left, in whichever way, while it holds something that would be lost. */
export const LeaveGuard = observer(function LeaveGuard({ isNeeded, question = discard, ask, isKept }: Props) {
  const navigation = useNavigation()
  const [session] = useState(() => Lifetime.current)
  useReloadGuard(!isKept && isNeeded(), session)
  const place = useContext(Place)
  const confirm = () => DialogUtils.showConfirmDialog(isUnderway(place) ? unanswered : question)
  usePreventRemove(isNeeded(), async ({ data }) => {
    if (heard === data.action) return
    heard = data.action
    const leave = () => navigation.dispatch(data.action)
    // A page that has just been saved, or whose session has ended, closes without a question, also below an open one.
    if (!isNeeded() || session.isOver) return leave()
    if (asking === Lifetime.current) return
    asking = Lifetime.current
    const stay = notePlace()
    const mayLeave = await (ask ?? confirm)()
    asking = undefined
    if (mayLeave) leave()
    else stay()
  })
  return null
})

export const unsent = { title: 'Keluar dari formulir?', subTitle: 'Isian yang belum dikirim akan hilang', isRed: true }
/** For what is on its way: it arrives all the same, unless it fails. */
export const unanswered = { title: 'Keluar dari formulir?', subTitle: 'Masih dikirim. Bila gagal, isian akan hilang' }

/** Asks before a page is left while one of its forms holds something that was not sent. */
export const FormGuard = observer(function FormGuard({ children }: { children: ReactNode }) {
  const [forms] = useState(() => observable.set<AnyForm>([], { deep: false }))
  const isNeeded = () => [...forms].some(({ isChanged }) => isChanged)
  return (
    <ShownForms value={forms}>
      {children}
      {forms.size > 0 && <LeaveGuard isNeeded={isNeeded} question={unsent} />}
    </ShownForms>
  )
})
