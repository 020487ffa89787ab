/*
 * Asks for the birthday on record before an account is deleted; the deleting itself is left to the
 * caller. The exported function finds the date and opens a sheet, the sheet compares it with the
 * day picked, and the answer travels back through the close function. Without a recorded date
 * there is no sheet, just a dialog that offers help by chat.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { showFailureDialog } from '@/components/dialogs/failure_dialog'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { AppText } from '@/components/label/app_text'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { UserModel } from '@/models/user_model'
import { Field } from '@/state/form'
import { DateHelper, dayOf } from '@/utils/date_helper'
import { openMemberHelpChat } from '@/utils/help_chat'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ownAccount } from '../controllers/own_account'

/**
 * onClose takes true or nothing at all: 'Batal' passes no value, so a caller must take undefined
 * as a no.
 */
type Props = { user: UserModel; birth: Date; onClose: (isConfirmed?: true) => void }

/**
 * For a parent, the account named in the warning is the parent's, but the birthday asked for is
 * that of the child who is shown. That is why infoText then names the child.
 */
function Konfirmasi({ user, birth, onClose }: Props) {
  const styles = useStyles()
  // Kept in state so that one Field, with the day picked in it, lasts through all renders. Its
  // check holds on to the birth of the first render.
  const [field] = useState(() => {
    return new Field<Date | undefined>('Pilih Tanggal', undefined, (day) => {
      if (!day) return 'Isi tanggal lahir terlebih dahulu'
      // Both days are converted before they are compared, since two separate Date objects differ
      // under !== even for the same day. A day that matches falls through to undefined, which
      // stands for no error.
      if (DateHelper.plainServerDate(day) !== DateHelper.plainServerDate(birth)) return 'Verifikasi tanggal lahir salah'
    })
  })
  // A failed check stops before onClose, so the sheet stays open for another try.
  const confirm = () => field.validate() && onClose(true)
  return (
    <>
      <View style={styles.picture}>
        <AssetPicture assetPath={DirectoryAsset.trash} fit="contain" />
      </View>
      <AppText role="heading" variant="headlineLarge" style={styles.centred}>
        Apakah Anda yakin ingin menghapus akun ?
      </AppText>
      <AppText color="error" style={styles.centred}>
        Dengan menghapus akun nama tampilan, {ownAccount(user).userName}, dan profil publik Anda tidak lagi dapat
        dilihat di Aplikasi Mervosa Dolvek untuk android Atau Mervosa Dolvek untuk iOS
      </AppText>
      <AppText style={styles.centred}>
        Verifikasi tanggal lahir terlebih dahulu sebelum konfirmasi Penghapusan akun
      </AppText>
      <CustomDateField
        field={field}
        hint="17 Agustus 1989"
        end={new Date()}
        infoText={user.parentModel && `Tanggal lahir ${user.displayName}`}
      />
      <View style={styles.buttons}>
        <CustomButtonOutline label="Batal" onPressed={() => onClose()} />
        <CustomButtonPrimary label="Hapus" isRed onPressed={confirm} />
      </View>
    </>
  )
}

/** Answers true only to somebody who knows the person's birthday. */
export async function konfirmasi(user: UserModel) {
  // tanggalLahir is read only if dob yields no day.
  const birth = dayOf(user.dob) ?? dayOf(user.tanggalLahir)
  if (birth) return showCustomBottomSheet<true>((close) => <Konfirmasi user={user} birth={birth} onClose={close} />)
  // On this path the function resolves to undefined, just as after a cancel, and does not wait for
  // the dialog.
  showFailureDialog('Tanggal lahir belum tercatat', {
    subTitle: 'Akun hanya dapat dihapus setelah verifikasi tanggal lahir',
    question: 'Ingin tetap menghapus akun?',
    onHelp: () => openMemberHelpChat({ name: user.displayName, nta: user.ntaPrimer, unit: user.pangkalan }),
  })
}

const useStyles = themed(() => ({
  picture: { height: Sizes.size100 },
  centred: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: Sizes.size16 },
}))
