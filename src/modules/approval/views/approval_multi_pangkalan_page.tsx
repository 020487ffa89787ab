/*
 * Shows a member's request to join a further unit: who asks, and the details of unit and role as
 * labelled rows. Both answers come from the multiPangkalan entry.
 */
import { RecordRows } from '@/components/forms/record_rows'
import { MemberRow } from '@/components/lists/member_row'
import type { PageProps } from '@/utils/route'
import { ApprovalPage } from '../components/approval_page'
import { approvals } from '../controllers/approvals'

export default function ApprovalMultiPangkalanPage({ arg }: PageProps<'/approval-multi-pangkalan'>) {
  // The member is taken out and the rest stays together as request. If anggota is missing, its row
  // is still drawn, with '-' for the number.
  return (
    <ApprovalPage kind={approvals.multiPangkalan} id={arg}>
      {({ anggota, ...request }) => (
        <>
          <MemberRow name={anggota?.nama} text={anggota?.nta || '-'} photo={anggota?.foto} />
          <RecordRows
            rows={[
              ['Golongan', request.golongan],
              ['Gudep', request.pangkalan],
              ['Kwarran', request.kwarran],
              ['Kwarcab', request.kwarcab],
              ['Kwarda', request.kwarda],
              ['Agama', request.agama],
              ['Alamat Lengkap', request.alamat],
              ['Sebagai / Jabatan', request.jabatan],
            ]}
          />
        </>
      )}
    </ApprovalPage>
  )
}
