import type { ReactNode } from 'react'
import { AppText } from '@/components/app_text'
import { CustomConfirmDialog } from '@/components/dialogs/custom_confirm_dialog'
import { NetworkHelper } from '@/services/repository/network_helper'
import { launchURL } from '@/utils/utility'

/** Asked before somebody's first post. */
export const FirstFormConfirmDialog = {
  show: () =>
    CustomConfirmDialog.show('Konfirmasi', {
      textButtonConfirm: 'Setuju',
      textButtonCancel: 'Tidak Setuju',
      subWidget: (
        <AppText>
          Anda Tidak boleh mengupload konten posting atau media yang berhubungan dengan konten yang tidak pantas
          (ketelanjangan , SARA, pangkalan militer, Properti orang lain), sesuai dengan
          <Link address={NetworkHelper.privacypolucy}> Kebijakan Privasi </Link> dan
          <Link address={NetworkHelper.termconditions}> Syarat & Ketentuan </Link>layanan aplikasi Mervosa Dolvek
        </AppText>
      ),
    }),
}

const Link = ({ address, children }: { address: string; children: ReactNode }) => (
  <AppText role="link" color="primary" onPress={() => launchURL(address)}>
    {children}
  </AppText>
)
