/*
 * Lists the tasks of the member whose id the route brought. MemberPage supplies the member,
 * RiwayatTugasController the paged list, and the rows get only those actions that the viewer may
 * take.
 */
import { observer } from 'mobx-react-lite'
import { type Member, MemberPage } from '@/members/components/member_page'
import { RecordListPage } from '@/members/components/record_list_page'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { RiwayatTugasItem } from '../components/riwayat_tugas_item'
import { mayEdit, RiwayatTugasController } from '../controllers/riwayat_tugas_controller'

const TITLE = 'Riwayat Tugas'

export default function RiwayatTugasPage({ arg }: PageProps<'/riwayat-tugas-page'>) {
  return (
    <MemberPage title={TITLE} userId={arg} section="is_riwayat_tugas_locked">
      {(member) => <RiwayatTugas {...member} />}
    </MemberPage>
  )
}

const RiwayatTugas = observer(function RiwayatTugas({ id, isMe }: Member) {
  const c = useController(RiwayatTugasController, id)
  // Adding and deleting are for the owner, while editing follows `mayEdit`. An owner without a
  // leading role therefore gets edit and delete on a pending task, but only delete on a decided
  // one.
  return (
    <RecordListPage
      title={TITLE}
      list={c.riwayat}
      isDivided
      onAdd={isMe ? () => c.openForm() : undefined}
      row={(record) => (
        <RiwayatTugasItem
          record={record}
          onEdit={mayEdit(record) ? () => c.openForm(record) : undefined}
          onDelete={isMe ? () => c.delete(record) : undefined}
        />
      )}
    />
  )
})
