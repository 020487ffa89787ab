/*
 * Shows the emergency contacts of an event as a paged list from which they can be called.
 * GiatBantuanController holds the list and the edit mode, and the page and its rows both read that
 * mode from it. Admins can switch it, which replaces the call button of the rows with editing and
 * deleting, and can open the form for a new contact.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { FloatingButton } from '@/components/buttons/floating_button'
import { Page } from '@/components/frame/page'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { Icon } from '@/components/media/icon'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DalamAcara } from '../../component/dalam_acara'
import { GiatBantuanController, teleponIn } from '../../controllers/giat_bantuan_controller'
import type { Acara } from '../../models/acara_model'
import type { GiatBantuanModel } from '../../models/giat_bantuan_model'

/** Whom to call in an emergency at an event. Its organisers keep the list. */
export default function GiatBantuanPage({ arg }: PageProps<'/giat-bantuan'>) {
  // The list is built from the acara that DalamAcara hands to its child, not from arg, because
  // isAdmin is read from it.
  return (
    <DalamAcara acara={arg} title="Bantuan">
      {(acara) => <Bantuan acara={acara} />}
    </DalamAcara>
  )
}

const Bantuan = observer(function Bantuan({ acara }: { acara: Acara }) {
  const c = useController(GiatBantuanController, acara)
  const { listBantuan, isEdit } = c
  // Editing needs something to edit, so an admin with an empty list sees only the button for
  // adding.
  const canEdit = acara.isAdmin && listBantuan.rows.length > 0
  return (
    <Page
      title="Bantuan"
      action={
        canEdit && (
          <CustomButtonAction
            label={isEdit ? 'Selesai' : 'Ubah'}
            icon={isEdit ? 'check' : 'edit'}
            onPressed={c.toggleEdit}
          />
        )
      }
      floating={
        acara.isAdmin && <FloatingButton label="Tambah Nomor Darurat" icon="plus" onPressed={() => c.openForm()} />
      }
    >
      <PagedListView
        isDivided
        list={listBantuan}
        empty="Belum ada data"
        row={(bantuan) => <ItemBantuan c={c} bantuan={bantuan} />}
      />
    </Page>
  )
})

type Props = { c: GiatBantuanController; bantuan: GiatBantuanModel }

/**
 * An observer of its own: it reads c.isEdit itself, so a row follows the switch even when the list
 * and its contacts stay the same.
 */
const ItemBantuan = observer(function ItemBantuan({ c, bantuan }: Props) {
  const styles = useStyles()
  const { nama, deskripsi, nomor } = bantuan
  // The number is kept as text and may hold none that can be called. Then telepon is empty and the
  // row has no call button, though an admin can still edit or delete it.
  const telepon = teleponIn(nomor)
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <AppText variant="headlineMedium">{nama}</AppText>
        <AppText color="inverseSurface">{deskripsi}</AppText>
      </View>
      {c.isEdit ? (
        <About value={nama}>
          <EditDeleteOption onEdit={() => c.openForm(bantuan)} onDelete={() => c.deleteBantuan(bantuan)} />
        </About>
      ) : (
        telepon && (
          <CustomOnTap aria-label={`Telepon ${nama}`} onTap={() => c.callNumber(telepon)} style={styles.call}>
            <Icon name="phone" color="primary" />
          </CustomOnTap>
        )
      )}
    </View>
  )
})

/**
 * The minimum height of a row equals the height of the call button, so rows without a number are
 * not lower than the others.
 */
const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 48 },
  texts: { flex: 1, gap: Sizes.size4 },
  call: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Sizes.radiusLarge,
    backgroundColor: colors.onPrimary,
  },
}))
