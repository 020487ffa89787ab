/*
 * Draws one task as a row with picture, name and term, and opens a bottom sheet with the bodies it
 * belonged to. The row keeps no state of its own: the record and the actions come from the caller,
 * and which actions are passed decides whether the menu is there.
 */
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { RecordRows } from '@/components/forms/record_rows'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { OpenablePicture } from '@/components/widgets/openable_picture'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { RiwayatTugasModel } from '../models/riwayat_tugas_model'

type Props = {
  record: RiwayatTugasModel
  /**
   * Has an effect only together with `onDelete`, since the menu is drawn on that one alone. With
   * `onDelete` but no `onEdit` the menu is still there and is told that there is nothing to edit.
   */
  onEdit?: () => void
  /** Without it the record is somebody else's. */
  onDelete?: () => void
}

export function RiwayatTugasItem({ record, onEdit, onDelete }: Props) {
  const styles = useStyles()
  const { image_url, tugas, tanggal_terima } = record
  return (
    <About value={tugas}>
      <View style={styles.row}>
        <OpenablePicture imageUrl={image_url} label={`Gambar ${tugas}`} style={styles.picture} />
        <View style={styles.texts}>
          <AppText variant="headlineMedium" numberOfLines={2}>
            {tugas}
          </AppText>
          <AppText color="surface">{`Masa Bakti ${tanggal_terima}`}</AppText>
          <View style={styles.detail}>
            <CustomButtonAction label="Lihat Detail" onPressed={() => showDetail(record)} />
          </View>
        </View>
        {onDelete && <EditDeleteOption onEdit={onEdit} onDelete={onDelete} />}
      </View>
    </About>
  )
}

/**
 * Runs from the narrowest body to the widest. Each of the four may be missing from a record, in
 * which case its row is passed on with an undefined value.
 */
const showDetail = ({ sekolah, kecamatan, kabupaten, propinsi }: RiwayatTugasModel) =>
  showCustomBottomSheet(() => (
    <RecordRows
      rows={[
        ['Gugus Depan', sekolah?.name],
        ['Kwarran', kecamatan?.name],
        ['Kwarcab', kabupaten?.name],
        ['Kwarda', propinsi?.name],
      ]}
    />
  ))

const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: Sizes.size12 },
  picture: { width: Sizes.size80, height: Sizes.size80, borderRadius: Sizes.radiusLarge, overflow: 'hidden' },
  texts: { flex: 1, gap: Sizes.size4 },
  detail: { alignSelf: 'flex-start' },
}))
