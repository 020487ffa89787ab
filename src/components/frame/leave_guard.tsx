import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { ShownForms } from '@/components/forms/form_field'
import { useReloadGuard } from '@/platform/reload_guard'
import type { AnyForm } from '@/state/form'
import { Lifetime } from '@/state/lifetime'
import { type ConfirmOptions, DialogUtils } from '@/utils/dialog_utils'

type Props = {
  isNeeded: () => boolean
  question?: ConfirmOptions
  /** In place of the question: whatever is to be done before the page may close. */
  ask?: () => Promise<unknown>
  /** Whoever comes back finds everything: the browser may load the page anew without asking. */
  isKept?: boolean
}

const discard = { title: 'Apakah yakin ingin membuang tulisan ini?', isRed: true }

/** Two guards of one page ask once. */
let asking: Lifetime | undefined

/** Asks before the page is left, in whichever way, while it holds something that would be lost. */
export const LeaveGuard = observer(function LeaveGuard({ isNeeded, question = discard, ask, isKept }: Props) {
  const navigation = useNavigation()
  const [session] = useState(() => Lifetime.current)
  useReloadGuard(!isKept && isNeeded(), session)
  const confirm = () => DialogUtils.showConfirmDialog(question)
  usePreventRemove(isNeeded(), async ({ data }) => {
    if (asking === Lifetime.current) return
    asking = Lifetime.current
    // A page that has just been saved, or whose session has ended, closes without a question.
    const mayLeave = !isNeeded() || session.isOver || (await (ask ?? confirm)())
    if (mayLeave) navigation.dispatch(data.action)
    // The other guard hears of the same way out right after this one, and would close the page below.
    await Promise.resolve()
    asking = undefined
  })
  return null
})

export const unsent = { title: 'Keluar dari formulir?', subTitle: 'Isian yang belum dikirim akan hilang', isRed: true }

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
