/*
 * Shows the picture of an organisation's structure, or a notice that there is none. The pictures
 * come with the profile held by the controller, which also deletes. Which button appears depends
 * on two separate rights, to upload and to delete, and on whether there is a picture yet; changing
 * and adding open the same page.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Section } from '@/components/frame/section'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { OpenablePicture } from '@/components/widgets/openable_picture'
import type { GugusType } from '@/constants/type/gugus_type'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { holds } from '@/utils/permissions_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ProfileTingkatanController } from '../controllers/profile_tingkatan_controller'
import { PermissionAccessKwartir } from './permission_access_kwartir'

/**
 * Shared by the wrappers and by `holds`, so that the button and the menu ask for the same right.
 */
const UPLOAD = 'post-gudep-struktur-organisasi-byid'

type Props = { idSekolah: string; type: GugusType }

/** Who stands under whom in an organisation: the newest of its pictures. */
export const OrganizationStructure = observer(function OrganizationStructure(body: Props) {
  const { idSekolah } = body
  const styles = useStyles()
  const c = useController(ProfileTingkatanController, idSekolah)
  // Needed besides the wrappers, because the right to delete opens the menu without saying
  // anything about uploading.
  const mayUpload = holds(UPLOAD)
  const change = () => Nav.to('/edit-structure', idSekolah)
  return (
    <RemoteView isPart data={c.profile} skeleton={<Skeleton count={1} block={styles.picture} />}>
      {({ foto_struktur_organisasi: [...pictures] }) => {
        // The last entry counts as the newest: of three pictures the third is shown. An empty list
        // gives undefined, which leads to the notice and the button for adding.
        const image = pictures.at(-1)?.url
        // With a picture, the right to delete brings the menu, whose edit entry gets a handler
        // only if uploading is allowed too. Somebody who may upload but not delete gets the "Ubah"
        // button through `replacement`. Without a picture the right to delete plays no part, and
        // uploading alone decides about "Tambah".
        return (
          <Section
            title="Struktur Organisasi"
            action={
              image ? (
                <PermissionAccessKwartir
                  {...body}
                  accessName="delete-gudep-struktur-organisasi-byid"
                  replacement={
                    <PermissionAccessKwartir {...body} accessName={UPLOAD}>
                      <CustomButtonAction label="Ubah" icon="edit" onPressed={change} />
                    </PermissionAccessKwartir>
                  }
                >
                  <EditDeleteOption onEdit={mayUpload ? change : undefined} onDelete={c.deleteFotoStruktur} />
                </PermissionAccessKwartir>
              ) : (
                <PermissionAccessKwartir {...body} accessName={UPLOAD}>
                  <CustomButtonAction label="Tambah" icon="plus" onPressed={change} />
                </PermissionAccessKwartir>
              )
            }
          >
            {image ? (
              <OpenablePicture imageUrl={image} label="Lihat gambar struktur" style={styles.picture} />
            ) : (
              <AppText color="surface">Belum ada gambar struktur</AppText>
            )}
          </Section>
        )
      }}
    </RemoteView>
  )
})

/**
 * The height follows from the width, so a picture 320 wide is 180 high. The placeholder shares the
 * style and takes the same shape.
 */
const useStyles = themed(() => ({
  picture: { height: 'auto', aspectRatio: 16 / 9, borderRadius: Sizes.radiusLarge, overflow: 'hidden' },
}))
