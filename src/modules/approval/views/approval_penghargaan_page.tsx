/*
 * Shows an award that a member claims, with its picture, its details and the state of the claim.
 * The penghargaan entry loads the record and holds the answers, which are offered while
 * approved_by is 0.
 */
import { View } from 'react-native'
import { RowDataTable } from '@/components/label/row_data_table'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { ApprovalPage } from '../components/approval_page'
import { ProfileApproval } from '../components/profile_approval'
import { TitledCard } from '../components/titled_card'
import { WidgetApproval } from '../components/widget_approval'
import { approvals } from '../controllers/approvals'

/**
 * Used as a function that returns a row, so it is called and not written as a tag.
 */
const { buildRowData } = RowDataTable

export default function ApprovalPenghargaanPage({ arg }: PageProps<'/approval-penghargaan'>) {
  // The surrounding View clips the picture to its rounded corners through overflow. tanggal_terima
  // serves both the row 'Tanggal' and the date beside the state. A claim without penghargaan still
  // draws its rows, with undefined passed as their values.
  return (
    <ApprovalPage kind={approvals.penghargaan} id={arg}>
      {({ user, penghargaan, image_url, tanggal_terima, status_approve, user_approval }) => (
        <>
          <ProfileApproval user={user} />
          <TitledCard title="Penghargaan">
            <View style={{ borderRadius: Sizes.radiusLarge, overflow: 'hidden' }}>
              <CustomImageNetwork imageUrl={image_url} height={Sizes.size180} fit="contain" />
            </View>
            <View>
              {buildRowData('Kegiatan/Kursus', penghargaan?.name)}
              {buildRowData('Jenis Penghargaan', penghargaan?.jenis)}
              {buildRowData('Deskripsi', penghargaan?.description)}
              {buildRowData('Tanggal', tanggal_terima)}
            </View>
          </TitledCard>
          <WidgetApproval label="PENGHARGAAN" status={status_approve} by={user_approval} date={tanggal_terima} />
        </>
      )}
    </ApprovalPage>
  )
}
