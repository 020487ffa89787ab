/*
 * Shows the photo and the main membership details of the member a request concerns, in a titled
 * card. The user may be absent: the card and its labels still stand, with undefined handed on for
 * each value.
 */
import { View } from 'react-native'
import { RowDataTable } from '@/components/label/row_data_table'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import type { RecordOf } from '@/state/record'
import { Sizes } from '@/utils/sizes'
import type { UserDetail } from '../model/approval_user_model'
import { TitledCard } from './titled_card'

/** The member whom a request is about. */
export function ProfileApproval({ user }: { user?: RecordOf<typeof UserDetail> }) {
  // Taken off its holder and called as a plain function, so it must not rely on this. It is no
  // component: each call puts its result straight into the view.
  const { buildRowData } = RowDataTable
  return (
    <TitledCard title="Profile Vantrel">
      <View style={{ flexDirection: 'row', gap: Sizes.size12 }}>
        <CustomPhotoProfileUrl photoUrl={user?.profilePic} size={Sizes.size64} />
        <View style={{ flex: 1 }}>
          {buildRowData('Nama', user?.displayName)}
          {buildRowData('NTA', user?.ntaPrimer)}
          {buildRowData('Golongan', user?.golVantrel)}
          {buildRowData('Pangkalan', user?.pangkalan)}
          {buildRowData('Kwarran', user?.kwarran)}
          {buildRowData('Kwarcab', user?.kwarcab)}
          {buildRowData('Kwarda', user?.kwarda)}
        </View>
      </View>
    </TitledCard>
  )
}
