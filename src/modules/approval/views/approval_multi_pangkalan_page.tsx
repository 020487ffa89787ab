import { RecordRows } from '@/components/forms/record_rows'
import { RemotePage } from '@/components/frame/remote_page'
import { MemberRow } from '@/components/lists/member_row'
import { OwnerOr } from '@/components/pages/owner_or'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/routes'
import { ApprovalPage } from '../components/approval_page'
import { ApprovalController } from '../controllers/approval_controller'
import { approvals } from '../controllers/approvals'
import type { ApprovalMultiPangkalanModel } from '../model/approval_multi_pangkalan_model'

const kind = approvals.multiPangkalan

export default function ApprovalMultiPangkalanPage({ arg }: PageProps<'/approval-multi-pangkalan'>) {
  const { request } = useController(ApprovalController<ApprovalMultiPangkalanModel>, kind, arg)
  return (
    <RemotePage title={kind.title} data={request}>
      {({ anggota_id }) => (
        <OwnerOr whose={anggota_id} permission="post-approve-multi-pangkalan">
          <ApprovalPage kind={kind} id={arg}>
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
        </OwnerOr>
      )}
    </RemotePage>
  )
}
