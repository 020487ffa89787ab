/*
 * Shows the units of a member as a section with a sign for the state of each, a button to add and
 * a menu per unit. Two exported sections differ in who may do what and in the text for an empty
 * list; both pass these rules to `Units`, which does the loading and drawing. Adding, editing and
 * deleting go to the controller for that member.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { Icon } from '@/components/media/icon'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { session } from '@/controllers/user_controller'
import { MemberSection } from '@/members/components/member_section'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { isAdmin, MultiPangkalanController } from '../controllers/multi_pangkalan_controller'
import type { MultiPangkalanModel } from '../models/multi_pangkalan_model'

type Props = { id: number; isMe: boolean; isOpen: boolean }
/**
 * Tells whether a unit gets a menu at all. Whether the menu also offers editing is decided apart
 * from this, in `menuOf`.
 */
type Menu = (unit: MultiPangkalanModel) => boolean

const isPending: Menu = ({ status }) => status === 'pending'

/** The further units that a member belongs to, or has asked to join. */
export function MultiPangkalanSection({ id, isMe, isOpen }: Props) {
  // Members can withdraw a request that is pending and leave a unit that is approved. A rejected
  // one has no menu.
  return (
    <Units
      id={id}
      mayAdd={isMe}
      mayDelete={(unit) => isMe && (isPending(unit) || unit.status === 'approved')}
      isOpen={isOpen}
      empty="Data tidak ditemukan"
    />
  )
}

/** The same where leaders look at a member. */
export const PotensiMultiPangkalanSection = observer(function PotensiMultiPangkalanSection({ id }: { id: number }) {
  // Administrators may delete in any state. Anyone else needs to be the member shown, and then
  // only for a request that is still pending.
  const { user } = session()
  return (
    <Units
      id={id}
      mayAdd={isAdmin()}
      mayDelete={(unit) => isAdmin() || (user?.id === id && isPending(unit))}
      isOpen
      empty="Belum ada aktivitas keanggotaan"
    />
  )
})

type UnitsProps = { id: number; mayAdd: boolean; mayDelete: Menu; isOpen: boolean; empty: string }

const Units = observer(function Units({ id, mayAdd, mayDelete, isOpen, empty }: UnitsProps) {
  const c = useController(MultiPangkalanController, id)
  // Two conditions must hold for the button: the section allows adding, and the wrapper checks the
  // permission by name.
  const add = mayAdd && (
    <CustomPermissionWidget accessName="post-multi-pangkalan">
      <CustomButtonAction label="Tambah" icon="plus" onPressed={() => c.openForm()} />
    </CustomPermissionWidget>
  )
  // Gives false where no menu is allowed, which React draws as nothing. A pending unit gets both
  // entries, an approved one only the deletion, since `onEdit` is then undefined.
  const menuOf = (unit: MultiPangkalanModel) =>
    mayDelete(unit) && (
      <EditDeleteOption
        onEdit={isPending(unit) ? () => c.openForm(unit) : undefined}
        onDelete={() => c.onTapDelete(unit)}
      />
    )
  return (
    <MemberSection title="Aktivitas Keanggotaan" action={add} isOpen={isOpen}>
      <RemoteView isPart data={c.listKeanggotaan} skeleton={<Skeleton count={1} block={{ height: Sizes.size56 }} />}>
        {(units) =>
          units.length ? (
            units.map((unit) => <MultiPangkalanItem key={unit.multi_pangkalan_id} unit={unit} menu={menuOf(unit)} />)
          ) : (
            <AppText color="inverseSurface">{empty}</AppText>
          )
        }
      </RemoteView>
    </MemberSection>
  )
})

/**
 * The keys are the states in lower case, as the lookup below needs them. `as const` keeps the icon
 * and colour names as exact literals instead of plain strings.
 */
const signs = {
  pending: { icon: 'clock', color: 'tertiary', label: 'Menunggu persetujuan' },
  approved: { icon: 'done', color: 'secondary', label: 'Disetujui' },
  rejected: { icon: 'close-square', color: 'error', label: 'Ditolak' },
} as const

function MultiPangkalanItem({ unit, menu }: { unit: MultiPangkalanModel; menu: ReactNode }) {
  const styles = useStyles()
  // The case is lowered first, so 'Approved' and 'approved' find the same sign. The cast hides
  // from the type checker that a state without an entry gives undefined; the test `sign &&` below
  // catches that and leaves the sign out.
  const sign = signs[unit.status.toLowerCase() as keyof typeof signs]
  return (
    <View style={styles.unit}>
      {sign && (
        <View role="img" aria-label={sign.label}>
          <Icon name={sign.icon} color={sign.color} />
        </View>
      )}
      <View style={styles.names}>
        <AppText variant="headlineMedium">{unit.pangkalan?.name}</AppText>
        <AppText color="inverseSurface">{unit.jabatan?.name}</AppText>
      </View>
      <About value={unit.pangkalan?.name ?? ''}>{menu}</About>
    </View>
  )
}

const useStyles = themed(() => ({
  unit: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 44 },
  names: { flex: 1, gap: Sizes.size2 },
}))
