/*
 * Lists the organisations of one type, with search, and opens the home page of the one tapped. For
 * a signed-in user the list waits behind RemotePage for the profile, so its controller is not
 * asked for earlier. The type selects the title, the controller and the target path.
 */
import { observer } from 'mobx-react-lite'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { ListSearch } from '@/components/lists/list_search'
import { PagedListView } from '@/components/lists/paged_list_view'
import { ProfileItem } from '@/components/lists/profile_item'
import { gugus } from '@/constants/type/gugus_type'
import { session } from '@/controllers/user_controller'
import { cloud } from '@/platform/cloud/cloud'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { type ListedType, TingkatanListController } from '../../controllers/tingkatan_list_controller'

/** Where the list begins depends on who looks at it. People without an account have no area of their own. */
export default function ProfileTingkatanListPage(props: { type: ListedType }) {
  // This must come before session() is used below, as guests may open the page too.
  if (!cloud.user) return <TingkatanList {...props} />
  return (
    <RemotePage title={gugus[props.type].name} data={session().profile}>
      {() => <TingkatanList {...props} />}
    </RemotePage>
  )
}

const TingkatanList = observer(function TingkatanList({ type }: { type: ListedType }) {
  const c = useController(TingkatanListController, type)
  // Here home is a route path for this type, not a loader.
  const { name, home } = gugus[type]
  // The filter button needs both an account and a list that has a filter; otherwise onFilter is
  // undefined. The filter counts as set as soon as a kwarda is applied, whatever else was chosen.
  return (
    <Page title={name}>
      <ListSearch
        showSearchButton
        onSubmitted={c.list.search}
        onFilter={cloud.user && c.hasFilter ? () => Nav.to('/profile-filter', type) : undefined}
        isFiltered={!!c.filter.applied.kwarda}
      />
      <PagedListView
        list={c.list}
        isDivided
        skeleton={ShimmerLoaderUtils.loadingProfileTingkatanShimmer()}
        empty={`Belum ada ${name}`}
        row={(item) => <ProfileItem item={item} label={name} onTap={() => Nav.to(home, `${item.id}`)} />}
      />
    </Page>
  )
})
