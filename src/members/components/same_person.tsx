import { CustomConfirmDialog } from '@/components/dialogs/custom_confirm_dialog'
import { openDialog } from '@/utils/overlay'

/** Whether a name that was typed over another one still stands for that person. Who closes the question has not said. */
export async function isSamePerson(written: string, name = '') {
  if (!name || written.trim() === name.trim()) return true
  const title = `Apakah ${written.trim()} orang yang sama dengan ${name.trim()}?`
  return openDialog<boolean>((close) => (
    <CustomConfirmDialog title={title} textButtonCancel="Tidak" onClose={(answer) => close(!!answer)} />
  ))
}
