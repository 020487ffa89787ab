/*
 * Shows the stored school data of a unit as rows of label and value, read only. The profile comes
 * from `ProfileTingkatanController` for the id of the page, and `RemoteView` hands it to the
 * function that builds the rows, with a skeleton for the time before. The Edit button stands
 * inside `PermissionAccessKwartir` and leads to the form with the same id.
 */
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { RecordRows } from '@/components/forms/record_rows'
import { Page, PageBody } from '@/components/frame/page'
import { RemoteView } from '@/components/loading/remote_view'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { PermissionAccessKwartir } from '../../components/permission_access_kwartir'
import { ProfileTingkatanController } from '../../controllers/profile_tingkatan_controller'

/** The school where a unit is at home. */
export default function ProfileGudep({ arg: id }: { arg: string }) {
  // The rows appear in the order of the array below. Both dates pass through
  // `DateHelper.simpleDateFromString` before they are shown, while the other values go in just as
  // they are stored.
  const { profile } = useController(ProfileTingkatanController, id)
  return (
    <Page
      title="Profil Gudep"
      action={
        <PermissionAccessKwartir accessName="update-profile-gudep-byid" idSekolah={id}>
          <CustomButtonAction label="Edit" icon="edit" onPressed={() => Nav.to('/edit-gudep-profile', id)} />
        </PermissionAccessKwartir>
      }
    >
      <PageBody>
        <RemoteView data={profile} skeleton={ShimmerLoaderUtils.loadingRowsShimmer()}>
          {(school) => (
            <RecordRows
              rows={[
                ['NPSN', school.sekolah_npsn],
                ['Kepala Sekolah', school.sekolah_kepala_sekolah],
                ['Status Kepemilikan', school.sekolah_status_kepemilikan],
                ['SK Pendirian Sekolah', school.sekolah_sk_pendirian],
                ['Tanggal SK Pendirian', DateHelper.simpleDateFromString(school.sekolah_tanggal_sk_pendirian)],
                ['SK Izin Operasional', school.sekolah_sk_izin_operasional],
                [
                  'Tanggal SK Izin Operasional',
                  DateHelper.simpleDateFromString(school.sekolah_tanggal_sk_izin_operasional),
                ],
              ]}
            />
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
}
