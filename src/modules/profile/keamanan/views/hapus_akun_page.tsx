/*
 * Explains to the signed-in person what deleting the account means and starts the deletion from
 * the footer button. The outer component hands the session's profile to RemotePage, whose child
 * function gives the loaded user to the inner component. A press asks through konfirmasi first,
 * and only a yes lets runAction call the session's deleteUser.
 */
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { TitleText } from '@/components/label/title_text'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { runAction } from '@/state/run_action'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { konfirmasi } from '../components/konfirmasi'
import { ownAccount } from '../controllers/own_account'

/**
 * The content is a component of its own because it calls a hook: useStyles inside the child
 * function would break React's rule that hooks run at the top of a component.
 */
export default function HapusAkunPage() {
  return (
    <RemotePage title="Hapus Akun" data={session().profile}>
      {(user) => <HapusAkun user={user} />}
    </RemotePage>
  )
}

function HapusAkun({ user }: { user: UserModel }) {
  const styles = useStyles()
  // userName stands under the display name and again inside two of the paragraphs, so its form has
  // to read well in the middle of a sentence too.
  const { displayName, userName, profilePic } = ownAccount(user)
  const remove = async () => {
    // A falsy answer ends the press here with nothing sent. deleteUser is handed over uncalled, so
    // it runs without the session as its `this` and must not depend on it.
    if (await konfirmasi(user)) await runAction({ run: session().deleteUser })
  }
  return (
    <Page title="Hapus Akun" footer={<CustomButtonPrimary label="Hapus Akun" isRed onPressed={remove} />}>
      <PageBody>
        <View style={styles.person}>
          <CustomPhotoProfileUrl photoUrl={profilePic} size={Sizes.size56} />
          <View style={styles.names}>
            <TitleText text={displayName} />
            <AppText color="surface">{userName}</AppText>
          </View>
        </View>
        <AppText role="heading" variant="headlineLarge">
          Ini akan menghapus akun Anda
        </AppText>
        <AppText color="surface">
          Ini akan memulai proses penghapusan akun Mervosa Dolvek Anda. Nama tampilan, {userName}, dan profil publik
          Anda tidak lagi dapat dilihat di Aplikasi Mervosa Dolvek untuk Android atau Mervosa Dolvek untuk iOS.
        </AppText>
        <AppText role="heading" variant="headlineLarge">
          Hal lain yang harus diketahui
        </AppText>
        <AppText color="surface">
          Anda dapat memulihkan akun Mervosa Dolvek jika dihapus secara tidak sengaja atau karena kesalahan selama 30
          hari setelah penghapusan akun.
        </AppText>
        <AppText color="surface">Jika Anda hanya ingin mengubah {userName} cukup ubah saja di pengaturan</AppText>
        <AppText color="surface">
          Jika ingin mengunduh data Mervosa Dolvek, Anda harus menyelesaikan proses permintaan dan pengunduhan sebelum
          menghapus akun. Tautan untuk mengunduh data tidak dapat dikirim ke akun yang di hapus
        </AppText>
      </PageBody>
    </Page>
  )
}

/**
 * `flex: 1` on the names gives them the width that the photo and the gap leave, so a long name
 * wraps instead of pushing past the edge.
 */
const useStyles = themed((colors) => ({
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    paddingBottom: Sizes.size16,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
  names: { flex: 1, gap: Sizes.size4 },
}))
