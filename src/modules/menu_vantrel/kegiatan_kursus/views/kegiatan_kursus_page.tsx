/*
 * Lists the activity records of a member and lets only the member add, change or delete them.
 * `MemberPage` hands over the user, the id and `isMe`; the inner component gets the controller for
 * that id and connects its list and actions to the rows.
 */
import { observer } from 'mobx-react-lite'
import { type Member, MemberPage } from '@/members/components/member_page'
import { RecordListPage } from '@/members/components/record_list_page'
import type { UserModel } from '@/models/user_model'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { KegiatanKursusItem } from '../components/kegiatan_kursus_item'
import { KegiatanKursusController } from '../controllers/kegiatan_kursus_controller'

/**
 * The title stays empty without a user. Any kind but 'Muda', also a missing one, gets 'Pendidikan
 * Kevantrelan'.
 */
function titleOf(user?: UserModel) {
  if (!user) return ''
  return user.jenisAnggota === 'Muda' ? 'Kegiatan / Pelatihan' : 'Pendidikan Kevantrelan'
}

export default function KegiatanKursusPage({ arg }: PageProps<'/kegiatan-kursus-page'>) {
  return (
    <MemberPage title={titleOf} userId={arg} section="is_kegiatan_locked">
      {(member) => <KegiatanKursus {...member} />}
    </MemberPage>
  )
}

/**
 * A component of its own, because `useController` is a hook and must not be called in the render
 * callback above.
 */
const KegiatanKursus = observer(function KegiatanKursus({ user, id, isMe }: Member) {
  const c = useController(KegiatanKursusController, id)
  return (
    <RecordListPage
      title={titleOf(user)}
      list={c.kegiatan}
      onAdd={isMe ? () => c.openForm() : undefined}
      row={(record) => (
        <KegiatanKursusItem
          record={record}
          own={isMe ? { onEdit: () => c.openForm(record), onDelete: () => c.deleteKegiatan(record) } : undefined}
        />
      )}
    />
  )
})
