/*
 * Lists an organisation's meetings, with buttons to add, edit and delete them. The outer component
 * turns the type into a mode and waits for the header; the inner one then loads the meetings for
 * that id and mode. Adding and editing lead to the same page, while deleting goes straight to the
 * controller.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Section } from '@/components/frame/section'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { GugusType } from '@/constants/type/gugus_type'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { HeaderController } from '../controllers/header_controller'
import { isUpcoming, MusyawarahController } from '../controllers/musyawarah_controller'
import { type Mode, type MusdaData, musyawarah } from '../models/musda_data'
import { PermissionAccessKwartir } from './permission_access_kwartir'
import { SectionRow } from './section_row'

type Props = { idSekolah: string; type: GugusType }

/** When and where a headquarters elects its board. */
export const MusdaMuscabList = observer(function MusdaMuscabList({ idSekolah, type }: Props) {
  const { header } = useController(HeaderController, idSekolah)
  // Every type but `Kwarcab` becomes "musda". The mode chooses the controller's data, the title
  // and the notice for an empty list, and is passed to the editing page.
  const mode = type === GugusType.Kwarcab ? 'muscab' : 'musda'
  // The meetings are a separate component, so that their controller is asked for once the header
  // is there and not beside it.
  return (
    <RemoteView isPart data={header} skeleton={<Skeleton count={1} />}>
      {() => <Musyawarah idSekolah={idSekolah} mode={mode} />}
    </RemoteView>
  )
})

const Musyawarah = observer(function Musyawarah({ idSekolah, mode }: { idSekolah: string; mode: Mode }) {
  const c = useController(MusyawarahController, idSekolah, mode)
  // Called without a meeting it opens the page for a new one; with a meeting, that one goes along
  // as `oldData`.
  const edit = (oldData?: MusdaData) => Nav.to('/edit-musyawarah', { idSekolah, mode, oldData })
  // A meeting that is still to come is coloured differently and may carry a menu; past ones never
  // do. The second flag counts only if the first is null or undefined: with `self_provinsi` false
  // the menu stays away even if `self_kabupaten` is true. The permission check around the menu
  // comes on top of that.
  return (
    <RemoteView isPart data={c.listMusyawarah} skeleton={<Skeleton count={1} />}>
      {(all) => (
        <Section
          title={musyawarah[mode].name}
          action={
            c.showButtonAdd && (
              <PermissionAccessKwartir accessName="get-article-list" idSekolah={idSekolah}>
                <CustomButtonAction label="Tambah" icon="plus" onPressed={() => edit()} />
              </PermissionAccessKwartir>
            )
          }
        >
          {!all.length && <AppText color="surface">{`Belum ada ${musyawarah[mode].name}`}</AppText>}
          {all.map((one) => (
            <SectionRow
              key={one.id}
              icon="calendar"
              color={isUpcoming(one) ? 'error' : 'primary'}
              title={DateHelper.longDate(one.date)}
              text={one.place}
            >
              {isUpcoming(one) && (one.self_provinsi ?? one.self_kabupaten) && (
                <PermissionAccessKwartir accessName="update-lokasi-gudep-byid" idSekolah={idSekolah}>
                  <EditDeleteOption onEdit={() => edit(one)} onDelete={() => c.deleteMusyawarah(one)} />
                </PermissionAccessKwartir>
              )}
            </SectionRow>
          ))}
        </Section>
      )}
    </RemoteView>
  )
})
