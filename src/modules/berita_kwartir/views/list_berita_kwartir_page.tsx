/*
 * Lists the articles of one place, with a search above and a card for each. The controller for the
 * route's id holds the paged list, and each card receives it to start a deletion. Rights decide
 * what is offered: create-berita brings the button for a new article, update-berita the menu
 * beside a card, and get-berita-id goes along with the tap that opens one.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { FloatingButton } from '@/components/buttons/floating_button'
import { Page } from '@/components/frame/page'
import { About } from '@/components/label/about'
import { CustomLabel } from '@/components/label/custom_label'
import { ListSearch } from '@/components/lists/list_search'
import { PagedListView } from '@/components/lists/paged_list_view'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { BeritaCategory } from '@/constants/type/berita_type'
import { BeritaCard } from '@/modules/berita/components/berita_card'
import type { BeritaModel } from '@/modules/berita/models/berita_model'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { holds, PermissionsMenuUtils } from '@/utils/permissions_utils'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { BeritaKwartirController } from '../controllers/berita_kwartir_controller'

/** The news of one headquarters or unit, and for its editors the way to write it. */
export default observer(function ListBeritaKwartirPage({ arg: id = '' }: { arg?: string }) {
  const c = useController(BeritaKwartirController, id)
  const { berita } = c
  // The search field starts from the list's own keyword, so what stands in it agrees with what the
  // list shows.
  return (
    <Page
      title="Daftar Berita"
      floating={
        holds('create-berita') && (
          <FloatingButton label="Buat Berita" icon="plus" onPressed={() => Nav.to('/form-berita-page')} />
        )
      }
    >
      <ListSearch isInstant showSearchButton initial={berita.keyword} onSubmitted={berita.search} />
      <PagedListView
        isDivided
        list={berita}
        skeleton={ShimmerLoaderUtils.loadingBeritaShimmer()}
        empty="Belum Ada Berita"
        row={(item) => <BeritaKwartirCard berita={item} c={c} />}
      />
    </Page>
  )
})

/**
 * The two ways to open an article take different ids: a published one goes by id_document_tweet, a
 * draft by id. The draft also carries the approval category, which makes the detail page add its
 * bar of decisions.
 */
function BeritaKwartirCard({ berita, c }: { berita: BeritaModel; c: BeritaKwartirController }) {
  const styles = useStyles()
  // Readers find no draft: those who write it read it on the news desk, and change it here, where nobody has to approve.
  const open = () =>
    berita.is_published
      ? Nav.to('/detail-berita-page', berita.id_document_tweet)
      : Nav.to('/detail-manage-berita-page', { id: berita.id, category: BeritaCategory.ApprovalBerita })
  // The menu stands beside the card and not in it, so a tap on it doesn't open the article. The
  // label matters to editors, whose list mixes drafts with published articles; for others the
  // query asks for published ones.
  return (
    <View style={styles.row}>
      <View style={styles.card}>
        <BeritaCard berita={berita} onTap={() => PermissionsMenuUtils.definePermissions('get-berita-id', open)}>
          <CustomLabel text={berita.is_published ? 'Published' : 'Draft'} />
        </BeritaCard>
      </View>
      <CustomPermissionWidget accessName="update-berita">
        <View style={styles.menu}>
          <About value={berita.title}>
            <EditDeleteOption
              onEdit={() => Nav.to('/form-berita-page', berita.id)}
              onDelete={() => c.deleteBerita(berita)}
            />
          </About>
        </View>
      </CustomPermissionWidget>
    </View>
  )
}

/**
 * The card takes the width that the menu leaves, which is the whole row when no menu is shown.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', gap: Sizes.size8 },
  card: { flex: 1 },
  menu: { paddingTop: Sizes.size12 },
}))
