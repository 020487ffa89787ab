/*
 * Draws the table of reports as two parts that share one set of styles: a heading with the column
 * names and a row for each report. A row shows the participant, a mark for the verdict and an edit
 * button. The button hands the row's own record to the detail page, which looks up the current
 * state of the same report by its id.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { IconButton } from '@/components/buttons/icon_button'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { LaporanAnggotaKbModel } from '../models/laporan_model'

/**
 * Keyed by the status of a report. The waiting entry has no number, since it stands in for
 * whatever has no mark of its own.
 */
const marks = {
  waiting: { icon: 'info', color: 'tertiary', about: 'Belum diverifikasi' },
  1: { icon: 'check', color: 'secondary', about: 'Disetujui' },
  2: { icon: 'close', color: 'error', about: 'Ditolak' },
} as const

export function HeaderTableLaporan() {
  const styles = useStyles()
  return (
    <View style={[styles.row, styles.heading]}>
      <AppText variant="labelLarge" style={styles.person}>
        Anggota
      </AppText>
      <AppText variant="labelLarge" style={styles.verdict}>
        Verifikasi
      </AppText>
    </View>
  )
}

/** One row of the table. */
export const DataTableLaporan = observer(function DataTableLaporan({ laporan }: { laporan: LaporanAnggotaKbModel }) {
  const styles = useStyles()
  const { peserta, status } = laporan
  // The cast only satisfies the type checker, as status may hold other values. Status 2 gives the
  // close icon and 'Ditolak'; status 0 finds no key, so ?? falls back to waiting.
  const { icon, color, about } = marks[status as 1 | 2] ?? marks.waiting
  return (
    <View style={styles.row}>
      <View style={styles.person}>
        <AppText variant="headlineMedium">{peserta.nama_lengkap || '-'}</AppText>
        <AppText color="inverseSurface">{peserta.kb_id || '-'}</AppText>
      </View>
      <View style={styles.line} />
      <View style={styles.verdict}>
        <View role="img" aria-label={about}>
          <Icon name={icon} color={color} />
        </View>
        <IconButton
          icon="edit"
          color="primary"
          label={`Verifikasi ${peserta.nama_lengkap}`}
          onTap={() => Nav.to('/detail-laporan-kb', laporan)}
        />
      </View>
    </View>
  )
})

/**
 * Heading and row both use person and verdict, so a change of width here moves both together.
 */
const useStyles = themed((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  heading: { padding: Sizes.size12, borderRadius: Sizes.radiusSmall, backgroundColor: colors.surfaceTint },
  person: { flex: 1, gap: Sizes.size2 },
  line: { alignSelf: 'stretch', width: 1, backgroundColor: colors.surfaceTint },
  verdict: { width: Sizes.size90, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}))
