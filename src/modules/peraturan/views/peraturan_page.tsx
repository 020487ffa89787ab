/*
 * Shows regulations in one tab per category, each with a search field, a table that loads in
 * pages, and a button to save a document. The categories come first and decide the tabs; each tab
 * then takes its list from the controller by category id. A tap on a row opens its document, in a
 * way that depends on whether the path has an extension. Once there are categories a coach mark is
 * started, whose targets are named by the `targetKey` values in the tree.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { IconButton } from '@/components/buttons/icon_button'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/frame/page'
import { PageWait } from '@/components/frame/remote_page'
import { TabPages } from '@/components/frame/tab_pages'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { RemoteView } from '@/components/loading/remote_view'
import { openAttachment } from '@/components/widgets/attachment_card'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { downloadFile } from '@/services/repository/download'
import { useController } from '@/state/registry'
import { extensionOf, nameOf } from '@/utils/file_names'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { PeraturanController } from '../controllers/peraturan_controller'
import type { DataBerkasModel } from '../models/peraturan_model'

const EMPTY = 'Data tidak ditemukan'

export default observer(function PeraturanPage() {
  const c = useController(PeraturanController)
  // False while the categories load and also when there are none. As a boolean it runs the effect
  // when it flips, not for each new array.
  const isReady = !!c.categories.value?.length
  useEffect(() => {
    // Waits for the categories because the tabs and the search field it points at are not drawn
    // before.
    if (isReady) TutorialController.startCoachMark('Berkas')
  }, [isReady])
  return (
    <Page title="Dokumen">
      <RemoteView data={c.categories} skeleton={<PageWait />}>
        {(categories) =>
          categories.length ? (
            <TabPages
              tabs={categories.map(({ id, nama }) => ({
                label: nama,
                // The id becomes a string because the repository takes `kategori_id` as one.
                page: () => <BerkasList category={`${id}`} />,
              }))}
              targetKey="berkas/tab"
            />
          ) : (
            <CenteredEmptyList message={EMPTY} />
          )
        }
      </RemoteView>
    </Page>
  )
})

/** Each category is searched by itself. */
const BerkasList = observer(function BerkasList({ category }: { category: string }) {
  const styles = useStyles()
  // Asks for the controller without arguments, as the page does, and picks the list by category.
  // The search field starts from the keyword of that list, so both agree when the tab is drawn
  // again.
  const list = useController(PeraturanController).lists.of(category)
  return (
    <View style={styles.list}>
      <SowcaseWidgetFunc targetKey="berkas/cari" style={styles.search}>
        <CustomSearch initial={list.keyword} onSubmitted={list.search} />
      </SowcaseWidgetFunc>
      <PagedListView
        isDivided
        list={list}
        empty={EMPTY}
        skeleton={ShimmerLoaderUtils.loadingRowsShimmer()}
        header={list.rows.length > 0 && <HeaderTable />}
        row={(file) => <FileRow file={file} isExplained={file === list.rows[0]} />}
      />
    </View>
  )
})

function HeaderTable() {
  const styles = useStyles()
  // Shares the `file` style with the rows, so that number and name stand in the same columns.
  // `header` comes second because it has to override the `flex` of `file`.
  return (
    <View style={[styles.file, styles.header]}>
      <AppText variant="headlineMedium" style={styles.number}>
        No
      </AppText>
      <AppText variant="headlineMedium">Nama Peraturan</AppText>
    </View>
  )
}

/** Opens the document; the button at its end saves it. Some regulations are listed before their document is there. */
function FileRow({ file: { no, nama_peraturan: title, url_doc: path }, isExplained }: FileRowProps) {
  const styles = useStyles()
  // Only the last extension is cut off: "surat.v2.pdf" becomes "surat.v2". The extension is handed
  // to `downloadFile` as an argument of its own.
  const name = nameOf(path).replace(/\.\w+$/, '')
  const extension = extensionOf(path)
  // A path with an extension opens as an attachment. One without goes to the PDF preview, as
  // nothing in its name tells the type.
  const open = () =>
    extension ? openAttachment({ name: title, file: path }) : Nav.to('/preview-pdf-url-page', { path, title })
  return (
    <SowcaseWidgetFunc targetKey={isExplained ? 'berkas/daftar' : undefined} style={styles.row}>
      <CustomOnTap onTap={path ? open : undefined} style={styles.file}>
        <AppText variant="headlineMedium" color="inverseSurface" style={styles.number}>
          {no}
        </AppText>
        <AppText variant="bodyLarge" style={styles.title}>
          {title}
        </AppText>
      </CustomOnTap>
      {path && (
        <IconButton
          isAtEnd
          icon="download"
          color="primary"
          label={`Unduh ${title}`}
          onTap={() => downloadFile(path, name, extension)}
        />
      )}
    </SowcaseWidgetFunc>
  )
}
/**
 * `isExplained` holds for the first row of a list alone, so the other rows pass no target for the
 * coach mark.
 */
type FileRowProps = { file: DataBerkasModel; isExplained: boolean }

/**
 * In a row `file` grows to leave the download button at the end. In the header `flex: 0` stops it
 * from taking height from the list below. `minWidth` keeps short numbers from shifting the names.
 */
const useStyles = themed((colors) => ({
  list: { flex: 1 },
  search: { paddingTop: Sizes.size8, paddingHorizontal: Sizes.paddingHorizontalPage },
  row: { flexDirection: 'row', alignItems: 'center' },
  file: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 44 },
  header: { flex: 0, borderBottomWidth: 2, borderColor: colors.surfaceTint },
  number: { minWidth: Sizes.size24 },
  title: { flex: 1 },
}))
