/*
 * Shows the awards of a member as a grid of badges and opens a sheet with the details of a tapped
 * one. The grid and the sheet read the same list in the controller, so a reloaded list reaches an
 * open sheet as well. Editing closes the sheet and goes on to the form, and deleting hands the
 * closing over to the controller.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomFormView } from '@/components/forms/custom_form_view'
import { progressText } from '@/components/label/custom_progress_label'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { DirectoryAsset } from '@/constants/directory_asset'
import { BadgeGrid } from '@/members/components/badge_grid'
import { BadgeHeading } from '@/members/components/badge_heading'
import { MemberSection } from '@/members/components/member_section'
import { PenghargaanKevantrelanController } from '@/modules/menu_vantrel/penghargaan/controllers/penghargaan_kevantrelan_controller'
import type { PenghargaanModel } from '@/modules/menu_vantrel/penghargaan/models/penghargaan_model'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { MemberProps } from './profile_vantrel_tab'

export const PenghargaanMenu = observer(function PenghargaanMenu({ user, id, isMe }: MemberProps) {
  const c = useController(PenghargaanKevantrelanController, id)
  // The sheet is told to close before the form opens, so the form doesn't have to share the screen
  // with it.
  const edit = (award: PenghargaanModel, close: () => void) => {
    close()
    c.openForm(award)
  }
  // The sheet gets a function that looks the award up again by its id. If the list is reloaded
  // with a new status, the open sheet shows it. If the award is no longer in the list, or there is
  // no list, the tapped copy is used. The id inside find is that of an award and hides the
  // member's.
  const open = (award: PenghargaanModel) =>
    showCustomBottomSheet((close) => (
      <PenghargaanSheet
        latest={() => c.listPenghargaan.value?.find(({ id }) => id === award.id) ?? award}
        onEdit={isMe ? (latest) => edit(latest, close) : undefined}
        onDelete={() => c.deletePenghargaan(award, close)}
      />
    ))
  // Adding an award takes both the own profile and the kind 'Muda'. In the grid the name is set
  // after the spread, so it replaces the plain one with name and progress joined by a comma. A
  // part that is missing is dropped, which leaves no stray comma.
  return (
    <MemberSection
      title="Penghargaan"
      action={
        isMe &&
        user.jenisAnggota === 'Muda' && <CustomButtonAction label="Tambah" icon="plus" onPressed={() => c.openForm()} />
      }
      isOpen={isMe || user.is_penghargaan_locked}
    >
      <BadgeGrid
        badges={c.listPenghargaan}
        detailOf={({ penghargaan, status_approve }) => ({
          ...penghargaan,
          name: [penghargaan?.name, progressText(status_approve)].filter(Boolean).join(', '),
        })}
        onOpen={open}
        emptyAsset={DirectoryAsset.penghargaan}
      />
    </MemberSection>
  )
})

type SheetProps = {
  /** What was just corrected may come while the sheet is open. */
  latest: () => PenghargaanModel
  /** Only the holder changes an award. */
  onEdit?: (award: PenghargaanModel) => void
  /**
   * Passed for other people's awards too, but its button is drawn only together with the one for
   * onEdit.
   */
  onDelete: () => void
}

/**
 * Has to be an observer, because it stands in a sheet apart from the grid and wouldn't follow the
 * list through the grid's render.
 */
const PenghargaanSheet = observer(function PenghargaanSheet({ latest, onEdit, onDelete }: SheetProps) {
  const styles = useStyles()
  // Looked up on each render. The edit button passes on this same award, so the form starts from
  // what the sheet shows.
  const award = latest()
  const { image_url, tanggal_terima, status_approve, no_sk, penghargaan } = award
  return (
    <>
      <BadgeHeading
        image={image_url}
        name={penghargaan?.name}
        kind={penghargaan?.jenis}
        date={tanggal_terima}
        status={status_approve}
      />
      <CustomFormView label="Nomor SK" value={no_sk} />
      <CustomFormView label="Deskripsi" value={penghargaan?.description} />
      {onEdit && (
        <View style={styles.buttons}>
          <CustomButtonOutline label="Hapus" onPressed={onDelete} />
          <CustomButtonPrimary label="Edit" onPressed={() => onEdit(award)} />
        </View>
      )}
    </>
  )
})

const useStyles = themed(() => ({ buttons: { flexDirection: 'row', gap: Sizes.size12 } }))
