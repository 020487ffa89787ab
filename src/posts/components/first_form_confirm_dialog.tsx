/*
 * Asks for consent to the rules on content, with links to the privacy policy and the terms inside
 * the sentence. `show` opens it through `openDialog` and passes `close` on as `onClose`, so the
 * answer given in the dialog becomes the result of the call.
 */
import type { ReactNode } from 'react'
import { CustomConfirmDialog, type CustomConfirmDialogProps } from '@/components/dialogs/custom_confirm_dialog'
import { AppText } from '@/components/label/app_text'
import { NetworkHelper } from '@/services/repository/network_helper'
import { openDialog } from '@/utils/overlay'
import { launchURL } from '@/utils/utility'

/**
 * Callers supply just the way to close; the wording and the buttons are fixed here.
 */
type Props = Pick<CustomConfirmDialogProps, 'onClose'>

/** Asked before somebody's first post. */
export const FirstFormConfirmDialog = ({ onClose }: Props) => (
  <CustomConfirmDialog
    title="Konfirmasi"
    textButtonConfirm="Setuju"
    textButtonCancel="Tidak Setuju"
    subWidget={
      <AppText>
        Anda Tidak boleh mengupload konten posting atau media yang berhubungan dengan konten yang tidak pantas
        (ketelanjangan , SARA, pangkalan militer, Properti orang lain), sesuai dengan
        <Link address={NetworkHelper.privacypolucy}> Kebijakan Privasi </Link> dan
        <Link address={NetworkHelper.termconditions}> Syarat & Ketentuan </Link>layanan aplikasi Mervosa Dolvek
      </AppText>
    }
    onClose={onClose}
  />
)

/** Only its buttons close it: the promise is given or refused. */
FirstFormConfirmDialog.show = () =>
  openDialog<{ note: string }>((close) => <FirstFormConfirmDialog onClose={close} />, { isDismissable: false })

/**
 * A text within a text, so it wraps along with the words around it; a box of its own would not
 * flow with the sentence.
 */
const Link = ({ address, children }: { address: string; children: ReactNode }) => (
  <AppText role="link" color="primary" onPress={() => launchURL(address)}>
    {children}
  </AppText>
)
