/*
 * Shows the records of a member: awards, badges, places and the history of activities. The tab
 * first settles whether there is anything to show, then hands a certain id to Records. There the
 * sections are built once and serve either as the header of the paged history or alone, when the
 * history is closed.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { NotifyText } from '@/components/label/notify_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { LockWidgetPrivacy } from '@/components/widgets/lock_widget_privacy'
import { MemberSection } from '@/members/components/member_section'
import type { UserModel } from '@/models/user_model'
import { RiwayatAktivitasCard } from '@/modules/menu_vantrel/home_vantrel/components/riwayat_aktivitas_card'
import { RiwayatAktivitasController } from '@/modules/menu_vantrel/home_vantrel/controllers/riwayat_aktivitas_controller'
import type { RiwayatAktivitasModel } from '@/modules/menu_vantrel/home_vantrel/models/riwayat_aktivitas_model'
import { MultiPangkalanSection } from '@/modules/menu_vantrel/multi_pangkalan/components/multi_pangkalan_section'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { SafeFromHarmMenu } from '../sertifikat/components/safe_from_harm_menu'
import { PenghargaanMenu } from './penghargaan_menu'
import { TkkMenu } from './tkk_menu'

/** `id` is the member's number in the register. */
export type MemberProps = { user: UserModel; id: number; isMe: boolean }

/** What somebody has done and earned as a member of the movement. */
export function ProfileVantrelTab({ user, isMe }: { user: UserModel; isMe: boolean }) {
  // The lock is checked before the id, so a stranger isn't told that the data of a locked profile
  // is missing.
  if (user.is_profile_locked && !isMe) return <LockWidgetPrivacy />
  // Only a missing id stops here, and a 0 would go on. Past this line the id is a number, as
  // MemberProps requires.
  if (user.id === undefined) return <NotifyText title="Data tidak ditemukan" showImage />
  return <Records user={user} id={user.id} isMe={isMe} />
}

const Records = observer(function Records(member: MemberProps) {
  const styles = useStyles()
  const { user, id, isMe } = member
  // This hook has to run on every render, so it stands before the returns that depend on the
  // history. It is also why Records is a component of its own: the tab can leave early without
  // skipping a hook.
  const { riwayat } = useController(RiwayatAktivitasController, id)
  const isHistoryOpen = isMe || user.is_riwayat_aktivitas_locked
  // An open history gets only a heading here, because its rows follow in the list below. A closed
  // one gets a whole section in its place. The two TkkMenu differ only in their kind, and are
  // drawn for 'Muda' alone.
  const sections = (
    <View style={styles.sections}>
      {isMe && <SafeFromHarmMenu />}
      <PenghargaanMenu {...member} />
      {user.jenisAnggota === 'Muda' && (
        <>
          <TkkMenu {...member} kind="TKU" />
          <TkkMenu {...member} kind="TKK" />
        </>
      )}
      <CustomPermissionWidget accessName="get-multi-pangkalan-activity">
        <MultiPangkalanSection id={id} isMe={isMe} isOpen={isMe || user.is_address_locked} />
      </CustomPermissionWidget>
      {isHistoryOpen ? (
        <AppText role="heading" variant="headlineLarge">
          Riwayat Aktivitas
        </AppText>
      ) : (
        <MemberSection title="Riwayat Aktivitas" isOpen={false} />
      )}
    </View>
  )
  // Without the list the sections stand in a plain view, which has to bring its own padding.
  if (!isHistoryOpen) return <View style={styles.alone}>{sections}</View>
  // As the header of the list the sections scroll along with the rows. A scroll view around both
  // would nest one scrolling list in another.
  return <PagedListView list={riwayat} header={sections} row={rowOf} empty="Data tidak ditemukan" />
})

const rowOf = (riwayat: RiwayatAktivitasModel) => <RiwayatAktivitasCard riwayat={riwayat} />

const useStyles = themed(() => ({
  sections: { gap: Sizes.size16, paddingBottom: Sizes.size16 },
  alone: { padding: Sizes.paddingHorizontalPage },
}))
