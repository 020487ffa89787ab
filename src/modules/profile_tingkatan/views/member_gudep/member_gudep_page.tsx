/*
 * Shows the members of a unit in two tabs, young members and adults, with an attendance button for
 * those allowed to use it. It takes a plain id, so MemberPage can render it directly as well as
 * the router.
 */
import { Page } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { CustomDenyAccess } from '@/components/widgets/custom_deny_access'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { GugusType } from '@/constants/type/gugus_type'
import { TombolPresensi } from '@/modules/absensi/components/tombol_presensi'
import { MemberList } from '../../components/member_list'
import { PermissionAccessKwartir } from '../../components/permission_access_kwartir'

export default function MemberGudepPage({ arg: id }: { arg: string }) {
  // Calling list does not draw anything; it returns the function that TabPages uses to draw the
  // tab. Each tab checks its own key, so one may be refused while the other shows its members.
  const list = (accessName: PermissionKey, isMuda: boolean) => () => (
    <CustomPermissionWidget accessName={accessName} replacement={<CustomDenyAccess />}>
      <MemberList id={id} type={GugusType.Gudep} isMuda={isMuda} />
    </CustomPermissionWidget>
  )
  return (
    <Page
      title="Anggota"
      floating={
        <PermissionAccessKwartir accessName="post-absensi" idSekolah={id}>
          <TombolPresensi />
        </PermissionAccessKwartir>
      }
    >
      <TabPages
        tabs={[
          { label: 'Anggota Muda', page: list('get-tingkatan-list-muda', true) },
          { label: 'Anggota Dewasa', page: list('get-tingkatan-list-dewasa', false) },
        ]}
      />
    </Page>
  )
}
