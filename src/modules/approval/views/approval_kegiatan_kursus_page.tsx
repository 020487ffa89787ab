/*
 * Shows a member's claim to have taken part in an activity or course, with its state below. The
 * record is loaded through the kegiatanKursus entry, which also holds the two answers, so the page
 * itself only lays out fields.
 */
import { View } from 'react-native'
import { RowDataTable } from '@/components/label/row_data_table'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { ApprovalPage } from '../components/approval_page'
import { ProfileApproval } from '../components/profile_approval'
import { TitledCard } from '../components/titled_card'
import { WidgetApproval } from '../components/widget_approval'
import { approvals } from '../controllers/approvals'

/**
 * Taken out of its object, so it runs without a this.
 */
const { buildRowData } = RowDataTable

export default function ApprovalKegiatanKursusPage({ arg }: PageProps<'/approval-kegiatan-kursus'>) {
  // tanggal_terima appears twice, in the row 'Tanggal' and as the date beside the state; the
  // record has no separate date of decision. The parts user, kegiatan and user_approval may be
  // missing, hence kegiatan?.name.
  return (
    <ApprovalPage kind={approvals.kegiatanKursus} id={arg}>
      {({ user, kegiatan, sebagai, tempat, tanggal_terima, status_approve, user_approval }) => (
        <>
          <ProfileApproval user={user} />
          <TitledCard title="Kegiatan Kursus">
            <View style={{ width: Sizes.size64, height: Sizes.size64 }}>
              <AssetPicture assetPath={DirectoryAsset.iFiles} fit="contain" />
            </View>
            <View>
              {buildRowData('Kegiatan/Kursus', kegiatan?.name)}
              {buildRowData('Sebagai', sebagai)}
              {buildRowData('Tempat Kegiatan', tempat)}
              {buildRowData('Tanggal', tanggal_terima)}
            </View>
          </TitledCard>
          <WidgetApproval label="KEGIATAN / KURSUS" status={status_approve} by={user_approval} date={tanggal_terima} />
        </>
      )}
    </ApprovalPage>
  )
}
