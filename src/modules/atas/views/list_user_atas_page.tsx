/*
 * Lists the DEZE applications for reviewers, with a search, a status filter and, for some, a
 * button to apply on another's behalf. PageFor admits those for whom mayReview holds. The keyword,
 * the chosen status and the pages live in AtasApprovalController; the search field and the filter
 * call into it, and the list below draws what it holds.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDropdownFilter } from '@/components/forms/custom_dropdown_option'
import { Page } from '@/components/frame/page'
import { ListSearch } from '@/components/lists/list_search'
import { PagedListView } from '@/components/lists/paged_list_view'
import { PageFor } from '@/components/pages/page_for'
import { AtasType } from '@/constants/enum'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { listStatusOption } from '../constants/atas_constant'
import { AtasApprovalController, mayApplyForOthers, mayReview } from '../controllers/atas_approval_controller'
import { ItemUserAtas } from '../widgets/item_user_atas'

const TITLE = 'DEZE'

export default function ListUserAtasPage() {
  return (
    <PageFor title={TITLE} isOpen={mayReview}>
      {() => <Applications />}
    </PageFor>
  )
}

/**
 * Reviewing and applying for others are separate rights, so the button is checked on its own here.
 * It opens the agreement page with the ADMIN type, and that page asks mayApplyForOthers again,
 * which also covers arriving there another way.
 */
const Applications = observer(function Applications() {
  const { listUserAtas, status, filter } = useController(AtasApprovalController)
  const apply = () => Nav.to('/agreement-atas', AtasType.ADMIN)
  // 'semua' stands for no filter. Choosing another status marks the filter as active and adds its
  // text to the label, so the state is also told in words and not by looks alone.
  const isFiltered = status?.code !== 'semua'
  return (
    <Page
      title={TITLE}
      footer={mayApplyForOthers() && <CustomButtonPrimary label="Ajukan Anggota" onPressed={apply} />}
    >
      <ListSearch
        showSearchButton
        initial={listUserAtas.keyword}
        onSubmitted={listUserAtas.search}
        suffix={(finish) => (
          <CustomDropdownFilter
            items={listStatusOption}
            value={status}
            onChanged={(chosen) => {
              // finish comes from the search field and is called before the filter changes, so the
              // field is dealt with first.
              finish()
              filter(chosen)
            }}
            label={isFiltered ? `Saring, ${status?.text}` : 'Saring'}
            isFiltered={isFiltered}
          />
        )}
      />
      <PagedListView
        list={listUserAtas}
        isDivided
        skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
        empty="Tidak Ada Data"
        row={(item) => <ItemUserAtas item={item} />}
      />
    </Page>
  )
})
