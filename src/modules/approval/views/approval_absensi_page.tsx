/*
 * Shows one recorded attendance: the member, then the time, date and unit, and at the bottom who
 * recorded it. ApprovalPage gets the absensi entry and the id from the route, and the function
 * inside it draws the loaded record. That entry has no deeds, so this page has nothing to answer.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { RowDataTable } from '@/components/label/row_data_table'
import { Icon } from '@/components/media/icon'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { ApprovalPage } from '../components/approval_page'
import { ProfileApproval } from '../components/profile_approval'
import { TitledCard } from '../components/titled_card'
import { approvals } from '../controllers/approvals'

/**
 * Called as a plain function within the markup, not mounted as a component.
 */
const { buildRowData } = RowDataTable

/** Nobody has to answer it: it only says that the member was there. */
export default function ApprovalAbsensiPage({ arg }: PageProps<'/approval-absensi'>) {
  // With || an empty name shows '-' just as a missing recorder does.
  return (
    <ApprovalPage kind={approvals.absensi} id={arg}>
      {({ user, jam_masuk, tanggal, pangkalan, user_approval: by }) => (
        <>
          <ProfileApproval user={user} />
          <TitledCard title="Absensi">
            <AppText>Melakukan absensi pada</AppText>
            <View>
              {buildRowData('Pukul', jam_masuk)}
              {buildRowData('Tanggal', tanggal)}
              {buildRowData('Pangkalan', pangkalan?.name)}
            </View>
          </TitledCard>
          <View style={{ alignItems: 'center', gap: Sizes.size8, paddingVertical: Sizes.size16 }}>
            <Icon name="qr-code" size={Sizes.size52} color="primary" />
            <AppText variant="headlineMedium">TELAH DILAKUKAN ABSENSI OLEH</AppText>
            <AppText>{by?.displayName || '-'}</AppText>
            <AppText>{by?.golVantrel || '-'}</AppText>
          </View>
        </>
      )}
    </ApprovalPage>
  )
}
