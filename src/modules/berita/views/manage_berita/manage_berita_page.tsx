/*
 * Builds the news desk, a page of tabs that each show one list of the same controller class
 * through the same content component. The tabs depend on the person's roles, so the outer page
 * waits for the session's profile and asks for the roles after that. The approval and recap tabs
 * also bring a filter: the first as a dropdown in the list, the second as a page of its own.
 */
import { observer } from 'mobx-react-lite'
import { FloatingButton } from '@/components/buttons/floating_button'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { CustomDropdownFilter } from '@/components/forms/custom_dropdown_option'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { TabPages } from '@/components/frame/tab_pages'
import { BeritaCategory } from '@/constants/type/berita_type'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ContentBeritaManagePage } from '../../components/content_berita_manage_page'
import { ManageBeritaController, statusOptions } from '../../controllers/manage_berita_controller'
import { isApprover, isNationalEditor } from '../../controllers/news_desk'

const TITLE = 'Kelola Berita'

/** Which lists there are depends on the person. */
export default function ManageBeritaPage() {
  return (
    <RemotePage title={TITLE} data={session().profile}>
      {() => <ManageBerita />}
    </RemotePage>
  )
}

function ManageBerita() {
  // Asked once for two tabs, so an editor who is no approver still gets the approval list. An
  // editor sees three tabs, an approver who is no editor two, and everybody else one.
  const isEditor = isNationalEditor()
  return (
    <Page
      title={TITLE}
      floating={
        <SowcaseWidgetFunc targetKey="berita/buat">
          <FloatingButton label="Buat Berita" icon="plus" onPressed={() => Nav.to('/add-berita-page')} />
        </SowcaseWidgetFunc>
      }
    >
      <TabPages
        tabs={[
          { label: 'Berita Saya', targetKey: 'berita/saya' as const, page: () => <MyBeritaPage /> },
          ...(isEditor || isApprover()
            ? [{ label: 'Persetujuan', targetKey: 'berita/persetujuan' as const, page: () => <ApprovalBeritaPage /> }]
            : []),
          ...(isEditor
            ? [{ label: 'Rekap Berita', targetKey: 'berita/rekap' as const, page: () => <RekapBeritaPage /> }]
            : []),
        ]}
      />
    </Page>
  )
}

function MyBeritaPage() {
  // Passes the list on and reads no filter, whereas the two views below show the state of one and
  // are observers for that reason.
  const { myBerita } = useController(ManageBeritaController)
  return <ContentBeritaManagePage list={myBerita} category={BeritaCategory.MyBerita} />
}

const ApprovalBeritaPage = observer(function ApprovalBeritaPage() {
  // The status is read for the label, the value and the mark, so all three follow a new choice. A
  // status without a code counts as unfiltered.
  const { approvalBerita, status, choose } = useController(ManageBeritaController)
  const filter = (finish: () => void) => (
    <CustomDropdownFilter
      label={`Saring: ${status.text}`}
      items={statusOptions}
      value={status}
      onChanged={(chosen) => {
        // The content page supplies this function. It runs before the choice reaches the
        // controller.
        finish()
        choose(chosen)
      }}
      isFiltered={!!status.code}
    />
  )
  return <ContentBeritaManagePage list={approvalBerita} category={BeritaCategory.ApprovalBerita} suffix={filter} />
})

const RekapBeritaPage = observer(function RekapBeritaPage() {
  // The filter is changed on another page, so its state is read here to keep the mark in step with
  // it.
  const { rekapBerita, filter } = useController(ManageBeritaController)
  return (
    <ContentBeritaManagePage
      list={rekapBerita}
      category={BeritaCategory.RekapBerita}
      onFilter={() => Nav.to('/filter-kwartir-berita-page')}
      isFiltered={filter.isApplied}
    />
  )
})
