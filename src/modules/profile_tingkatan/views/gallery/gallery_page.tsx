/*
 * Shows an organisation's photos and videos in two tabs, with a button to add and a menu to
 * delete. Both the page and its lists ask for GalleryController with the same organisation id. The
 * kind, 'Foto' or 'Video', runs through everything: it picks the tab label, the permission keys,
 * the list on the controller and what a tap opens.
 */
import { observer } from 'mobx-react-lite'
import { FloatingButton } from '@/components/buttons/floating_button'
import { Page } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { PagedListView } from '@/components/lists/paged_list_view'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { CustomDenyAccess } from '@/components/widgets/custom_deny_access'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { GalleryItem, GalleryItemLoader } from '../../components/gallery_item'
import { PermissionAccessKwartir } from '../../components/permission_access_kwartir'
import { GalleryController } from '../../controllers/gallery_controller'
import type { BodyArg } from '../../models/body_arg'
import type { GalleryModel } from '../../models/gallery_model'
import type { JenisGaleri } from '../../services/gallery_repository'

/** What an organisation shows of its activities. */
export default observer(function GalleryPage({ arg }: { arg: BodyArg }) {
  const c = useController(GalleryController, arg.id)
  // The label has to keep the same form as the initial value given to TabPages below, because the
  // opening tab is named by its label.
  const tab = (jenis: JenisGaleri) => ({
    label: `Galeri ${jenis}`,
    page: () => <GalleryList body={arg} jenis={jenis} />,
  })
  // When c.saved changes, TabPages gets a new key and React mounts it afresh, so initial counts
  // again. With c.jenisGaleri at 'Video' it then opens on 'Galeri Video'. Without the key, a
  // mounted TabPages would stay in place.
  return (
    <Page
      title="Galeri"
      floating={
        <PermissionAccessKwartir accessName="post-galeri-gudep-byid" idSekolah={arg.id} type={arg.type}>
          <FloatingButton label="Tambah Galeri" icon="plus" onPressed={() => Nav.to('/form-gallery', arg)} />
        </PermissionAccessKwartir>
      }
    >
      <TabPages key={c.saved} initial={`Galeri ${c.jenisGaleri}`} tabs={[tab('Foto'), tab('Video')]} />
    </Page>
  )
})

/**
 * Viewing and deleting have separate keys for each kind, so someone may see a list without getting
 * the delete menu.
 */
const keys = {
  Foto: { view: 'get-galeri-gudep-byid', delete: 'delete-galeri-gudep-byid' },
  Video: { view: 'get-gudep-video-index-byid', delete: 'delete-gudep-video-byid' },
} as const

function GalleryList({ body: { id, type }, jenis }: { body: BodyArg; jenis: JenisGaleri }) {
  const c = useController(GalleryController, id)
  const isVideo = jenis === 'Video'
  const open = (galeri: GalleryModel) => {
    if (isVideo) return Nav.to('/detail-video-page', galeri)
    // The viewer gets the addresses of all photo rows held at this moment and the position of the
    // tapped one; the third photo gives index 2. indexOf compares by identity, so galeri must be
    // the very object from rows and not a copy, or the index would be -1.
    const { rows } = c.listFoto
    return Nav.to('/image-view-tweet', { images: rows.map(({ url }) => url), index: rows.indexOf(galeri) })
  }
  // The list is found by name, 'Foto' giving c.listFoto and 'Video' giving c.listVideo, so these
  // properties cannot be renamed alone.
  return (
    <CustomPermissionWidget accessName={keys[jenis].view} replacement={<CustomDenyAccess />}>
      <PagedListView
        list={c[`list${jenis}`]}
        empty="Tidak Ada Data Galeri"
        skeleton={<GalleryItemLoader />}
        row={(galeri) => (
          <GalleryItem
            galeri={galeri}
            isVideo={isVideo}
            onTap={() => open(galeri)}
            menu={
              <PermissionAccessKwartir accessName={keys[jenis].delete} idSekolah={id} type={type}>
                <EditDeleteOption onDelete={() => c.deleteGaleri(jenis, galeri)} />
              </PermissionAccessKwartir>
            }
          />
        )}
      />
    </CustomPermissionWidget>
  )
}
