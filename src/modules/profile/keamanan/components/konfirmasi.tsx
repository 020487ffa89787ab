import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { AppText } from '@/components/label/app_text'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { UserModel } from '@/models/user_model'
import { Field } from '@/state/form'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ownAccount } from '../controllers/own_account'

type Props = { user: UserModel; onClose: (isConfirmed?: true) => void }

function Konfirmasi({ user, onClose }: Props) {
  const styles = useStyles()
  const [field] = useState(() => {
    const birth = DateHelper.plainServerDateFromString(user.dob || user.tanggalLahir)
    return new Field<Date | undefined>('Pilih Tanggal', undefined, (day) => {
      if (!day) return 'Isi tanggal lahir terlebih dahulu'
      if (DateHelper.plainServerDate(day) !== birth) return 'Verifikasi tanggal lahir salah'
    })
  })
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
export const konfirmasi = (user: UserModel) =>
  showCustomBottomSheet<true>((close) => <Konfirmasi user={user} onClose={close} />)

const useStyles = themed(() => ({
  picture: { height: Sizes.size100 },
  centred: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: Sizes.size16 },
}))
