/*
 * Shows people in a list with a search, where the title, the empty text and the buttons follow
 * from the `kind` that the controller picks by `type`. `UserList` gets the controller and hands it
 * down to the rows, which send their taps back to it.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonAction, CustomButtonOutlineSmall } from '@/components/buttons/custom_buttons'
import { FollowButton } from '@/components/buttons/follow_button'
import { EmptyList } from '@/components/empty_state/empty_list'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { ListSearch } from '@/components/lists/list_search'
import { MemberRow } from '@/components/lists/member_row'
import { PagedListView } from '@/components/lists/paged_list_view'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import type { TypeListUser } from '@/constants/enum'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { type ListedUser, UserListController } from '../controllers/user_list_controller'

type Props = {
  type: TypeListUser
  /** Whose people these are, or those of which post, or who is looked for. Without it they are the viewer's own. */
  arg?: string
}

/** Every list of people; the route says of which kind. */
export default function UserListPage(props: Props) {
  // Without `arg` the controller loads by the viewer's own id, so `UserList` is built in the
  // callback, behind the viewer's profile.
  return <RemotePage data={session().profile}>{() => <UserList {...props} />}</RemotePage>
}

const UserList = observer(function UserList({ type, arg }: Props) {
  const c = useController(UserListController, type, arg)
  return (
    <Page
      title={c.kind.title}
      action={c.kind.isSearch && <CustomButtonAction label="Scan" icon="qr-code" onPressed={scan} />}
    >
      <ListSearch showSearchButton initial={c.list.keyword} onSubmitted={c.list.search} />
      <PagedListView
        list={c.list}
        isDivided
        skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
        empty={<EmptyList showImage title="Data tidak tersedia" subtitle={c.empty} />}
        row={(row) => <UserRow c={c} row={row} />}
      />
    </Page>
  )
})

/**
 * The navigation goes in as a callback, so opening the scanner is left to the permission check.
 */
const scan = () => PermissionsMenuUtils.definePermissions('scan_qr_view', () => Nav.to('/scan-user'))

type RowProps = { c: UserListController; row: ListedUser }

const UserRow = observer(function UserRow({ c, row }: RowProps) {
  const { displayName, userName, profilePic } = row.user
  return (
    <MemberRow
      name={displayName}
      text={userName}
      photo={profilePic}
      onTap={() => c.open(row.user)}
      end={<RowAction c={c} row={row} />}
    />
  )
})

/**
 * Draws what stands at the end of a row: the `release` button of the kind if it has one, else a
 * button to follow.
 */
const RowAction = observer(function RowAction({ c, row }: RowProps) {
  const { isGuest, user } = session()
  const { release, isPlain } = c.kind
  // The viewer can turn up in a list too, for instance among somebody's followers, and gets no
  // button on that row.
  if (isPlain || isGuest || row.id === user?.userId) return null
  // The permission matches the button: the list of muted people asks for `update-feed-mute`, and
  // one without `release` asks for `follow-user`.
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
