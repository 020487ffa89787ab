import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonOutlineSmall } from '@/components/buttons/custom_buttons'
import { FollowButton } from '@/components/buttons/follow_button'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/page'
import { PagedListView } from '@/components/paged_list_view'
import { RemotePage } from '@/components/remote_page'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import type { TypeListUser } from '@/constants/enum'
import { session } from '@/controllers/user_controller'
import { useController } from '@/utils/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { UserListItem } from '../components/user_list_item'
import { type ListedUser, UserListController } from '../controllers/user_list_controller'

type Props = {
  type: TypeListUser
  /** Whose people these are, or those of which post. Without it they are the viewer's own. */
  arg?: string
}

/** Every list of people; the route says of which kind. */
export default function UserListPage(props: Props) {
  return <RemotePage data={session().profile}>{() => <UserList {...props} />}</RemotePage>
}

const UserList = observer(function UserList({ type, arg }: Props) {
  const styles = useStyles()
  const c = useController(UserListController, type, arg)
  return (
    <Page title={c.kind.title}>
      <View style={styles.search}>
        <CustomSearch showSearchButton onSubmitted={c.search} />
      </View>
      <PagedListView
        list={c.list}
        isDivided
        skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
        empty={c.empty}
        row={(row) => <UserRow c={c} row={row} />}
      />
    </Page>
  )
})

type RowProps = { c: UserListController; row: ListedUser }

const UserRow = observer(function UserRow({ c, row }: RowProps) {
  return <UserListItem user={row.user} onTap={() => c.open(row.user)} action={<RowAction c={c} row={row} />} />
})

const RowAction = observer(function RowAction({ c, row }: RowProps) {
  const { isGuest, user } = session()
  if (isGuest || row.id === user?.userId) return null
  const { release } = c.kind
  return (
    <CustomPermissionWidget accessName={release?.permission ?? 'follow-user'}>
      {release ? (
        <CustomButtonOutlineSmall label={release.label} onPressed={() => c.release(row)} />
      ) : (
        <FollowButton userId={row.id} />
      )}
    </CustomPermissionWidget>
  )
})

const useStyles = themed(() => ({ search: { flexDirection: 'row', paddingHorizontal: Sizes.paddingHorizontalPage } }))
