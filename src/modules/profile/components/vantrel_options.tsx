/*
 * Builds the speed dial of shortcuts for a member's profile. The entries depend on the kind of
 * member and on whether the viewer is the owner, and each becomes an item whose tap goes through
 * open. There a permission, if the entry names one, comes first and privacy second. What is
 * private leads to a dialog instead of the page.
 */
import { Icon } from '@/components/media/icon'
import { CustomSpeedDial } from '@/components/submenu/custom_speed_dial'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { UserModel } from '@/models/user_model'
import { DialogUtils } from '@/utils/dialog_utils'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { RouteName } from '@/utils/route'

type Entry = {
  label: string
  icon: Parameters<typeof Icon>[0]['name']
  route: RouteName
  permission?: PermissionKey
  /** Whether the person shows this to the viewer. */
  isOpen?: boolean
}

/** Short ways to what the register knows about a member. */
export function VantrelOptions({ user, isMe }: { user: UserModel; isMe: boolean }) {
  // Whatever is not 'Muda' takes the other label further down, so a member who is neither 'Muda'
  // nor 'Dewasa' gets 'Pendidikan Kevantrelan' but no task history.
  const isYoung = user.jenisAnggota === 'Muda'
  // A condition that fails leaves false in the list. Somebody else's 'Dewasa' profile gives four
  // entries (mutasi, tugas, pendidikan, biodata); one's own as 'Muda' gives five, with the card
  // and SKK & SKU among them.
  const entries: (Entry | false)[] = [
    isMe && { label: 'Kartu Tanda Anggota (KTA)', icon: 'id-card', route: '/home-vantrel-page' },
    {
      label: 'Riwayat Mutasi',
      icon: 'swap',
      route: '/riwayat-mutasi-page',
      permission: 'get-riwayat-mutasi',
      isOpen: user.is_riwayat_mutasi_locked,
    },
    user.jenisAnggota === 'Dewasa' && {
      label: 'Riwayat Tugas',
      icon: 'briefcase',
      route: '/riwayat-tugas-page',
      permission: 'view-riwayat-tugas',
      isOpen: user.is_riwayat_tugas_locked,
    },
    isYoung && isMe && { label: 'SKK & SKU', icon: 'tick-square', route: '/skk-sku-page', permission: 'get-items-sku' },
    {
      label: isYoung ? 'Kegiatan' : 'Pendidikan Kevantrelan',
      icon: 'calendar',
      route: '/kegiatan-kursus-page',
      permission: 'view-kegiatan-kursus',
      isOpen: user.is_kegiatan_locked,
    },
    {
      label: 'Biodata',
      icon: 'person',
      route: '/new-profile-vantrel-page',
      permission: isMe ? undefined : 'get-search-list-user',
    },
  ]
  // An entry without isOpen counts as open. The flags called locked work the other way round from
  // their name: true opens the page, false shows the lock to anybody but the owner.
  const open = ({ route, permission, isOpen = true }: Entry) => {
    const show = () => (isMe || isOpen ? Nav.to(route, user.userId) : showLock())
    return permission ? PermissionsMenuUtils.definePermissions(permission, show) : show()
  }
  // The false entries drop out in the same pass, because an empty array adds no item.
  const items = entries.flatMap((entry) =>
    entry ? { label: entry.label, icon: <Icon name={entry.icon} color="white" />, onTap: () => open(entry) } : [],
  )
  return <CustomSpeedDial useEmblem items={items} />
}

const showLock = () =>
  DialogUtils.showInfoDialog({
    message: 'Data ini Bersifat Pribadi',
    subTitle: 'Hanya pemilik akun yang dapat menampilkan data ini',
    image: DirectoryAsset.privacy,
  })
