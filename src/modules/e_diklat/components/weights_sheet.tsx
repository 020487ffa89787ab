/*
 * Opens a bottom sheet with a small table of the weights of a training, in percent, each with a
 * button to change it. The weights are read from the `TranskripController` that belongs to the
 * given `diklat`, and `RemoteView` hands them to the table. A button opens the mark sheet on top,
 * and what is entered there goes back to the same controller through `updatePresentase`.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { IconButton } from '@/components/buttons/icon_button'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { TranskripController } from '../controllers/transkrip_controller'
import { showMarkSheet } from './mark_sheet'

/** What each part of the final mark counts for. */
export const handlePresentase = (diklat: number) =>
  showCustomBottomSheetTitle(() => <Weights diklat={diklat} />, 'Persentase Nilai')

/**
 * The first of each pair is the key that both reads the weight from `bobot` and names it when
 * saving; the second is the label on screen. `as const` keeps the keys as literal types, where
 * plain strings would lose which weights they stand for. The order here is the order of the rows.
 */
const parts = [
  ['kehadiran', 'Kehadiran'],
  ['tugas', 'Tugas'],
  ['ujian', 'Ujian'],
] as const

const Weights = observer(function Weights({ diklat }: { diklat: number }) {
  const styles = useStyles()
  const { bobotNilai, updatePresentase } = useController(TranskripController, diklat)
  return (
    <RemoteView data={bobotNilai}>
      {(bobot) => (
        <View>
          <View style={styles.row}>
            <AppText color="inverseSurface" style={styles.wide}>
              Sesi
            </AppText>
            <AppText color="inverseSurface" style={styles.wide}>
              Presentase
            </AppText>
            <AppText color="inverseSurface" style={styles.last}>
              Aksi
            </AppText>
          </View>
          {parts.map(([part, label]) => {
            // An undefined weight is shown as '-', while 0 is a real weight and reads '0 %'. A
            // plain truthiness test would mix up the two.
            const value = bobot[part]
            const change = () =>
              showMarkSheet({
                title: 'Ubah Persentase',
                label,
                hint: 'Persentase',
                isPercentage: true,
                value,
                // The part is bound here, so the mark sheet hands over just the number and need
                // not know which weight it changes.
                save: (percent) => updatePresentase(part, percent),
                message: 'Presentase Disimpan',
              })
            return (
              <View key={part} style={styles.row}>
                <AppText variant="bodyLarge" style={styles.wide}>
                  {label}
                </AppText>
                <AppText variant="headlineMedium" style={styles.wide}>
                  {value === undefined ? '-' : `${value} %`}
                </AppText>
                <IconButton
                  isAtEnd
                  icon="edit"
                  size={Sizes.size20}
                  color="primary"
                  label={`Ubah ${label}`}
                  onTap={change}
                />
              </View>
            )
          })}
        </View>
      )}
    </RemoteView>
  )
})

const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    minHeight: 48,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
  wide: { flex: 1 },
  last: { width: 44, textAlign: 'center' },
}))
