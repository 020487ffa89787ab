/*
 * Lists the facilities of a unit out of its profile and lets people add, edit and delete them.
 * Adding and editing lead to the same route and differ only in whether oldData is passed, while
 * deleting goes straight to the controller that holds the profile. The controls are wrapped in
 * permission checks: one key covers adding, and a second covers editing and deleting together.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Section } from '@/components/frame/section'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ProfileTingkatanController } from '../controllers/profile_tingkatan_controller'
import type { SekolahSekolahSarpas } from '../models/profile_tingkatan_model'
import { PermissionAccessKwartir } from './permission_access_kwartir'
import { SectionRow } from './section_row'

/** What the home of a unit has to offer. */
export const SarprasList = observer(function SarprasList({ idSekolah }: { idSekolah: string }) {
  const c = useController(ProfileTingkatanController, idSekolah)
  // The button above the list passes nothing, so the route gets an undefined oldData and has no
  // entry to start from. The menu of a row passes that row.
  const edit = (oldData?: SekolahSekolahSarpas) => Nav.to('/edit-gudep-facility', { idSekolah, oldData })
  return (
    <RemoteView isPart data={c.profile} skeleton={<Skeleton count={1} />}>
      {({ sekolah_sekolah_sarpas: facilities }) => (
        <Section
          title="Sarana Prasarana"
          action={
            <PermissionAccessKwartir accessName="post-sarpras-gudep-byid" idSekolah={idSekolah}>
              <CustomButtonAction label="Tambah" icon="plus" onPressed={() => edit()} />
            </PermissionAccessKwartir>
          }
        >
          {!facilities.length && <AppText color="surface">Tidak ada data Sarana Prasarana</AppText>}
          {facilities.map((sarana) => (
            <SectionRow key={sarana.id} icon="building" title={sarana.sarpras} text={`Jumlah : ${sarana.jumlah}`}>
              <PermissionAccessKwartir accessName="update-sarpras-gudep-byid" idSekolah={idSekolah}>
                <EditDeleteOption onEdit={() => edit(sarana)} onDelete={() => c.deleteSarana(sarana)} />
              </PermissionAccessKwartir>
            </SectionRow>
          ))}
        </Section>
      )}
    </RemoteView>
  )
})
