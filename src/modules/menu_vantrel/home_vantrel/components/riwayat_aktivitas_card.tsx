/*
 * Shows one record of a member's activity as a row, turning its raw type into a title and its
 * status code into the word that the progress label gets.
 */
import { View } from 'react-native'
import { CardRow } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { CustomProgressLabel } from '@/components/label/custom_progress_label'
import { Icon } from '@/components/media/icon'
import { camelcaseTitle } from '@/utils/extention_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { RiwayatAktivitasModel } from '../models/riwayat_aktivitas_model'

/**
 * The suffix has to go first: once underscores are spaces, "_revamp" would no longer match.
 * "ujian_umum_revamp" becomes "ujian umum" before it is put into title case.
 */
const titleOf = (type: string) => camelcaseTitle(type.replaceAll('_revamp', '').replaceAll('_', ' '))
/**
 * Number keys of an object are strings, so "0" and "1" match. Any other code, the empty default
 * included, gives "Rejected".
 */
const statusOf = (status: string) => ({ 0: 'Pending', 1: 'Approved' })[status] ?? 'Rejected'

export function RiwayatAktivitasCard({ riwayat }: { riwayat: RiwayatAktivitasModel }) {
  const styles = useStyles()
  const { type, status_approve, tanggal_terima, desc } = riwayat
  return (
    <CardRow style={styles.row}>
      <View style={styles.sign}>
        <Icon name="presensi" color="primary" />
      </View>
      <View style={styles.text}>
        <AppText variant="headlineMedium">{titleOf(type)}</AppText>
        <AppText color="inverseSurface">{desc}</AppText>
        <AppText color="inverseSurface">{tanggal_terima}</AppText>
      </View>
      <CustomProgressLabel status={statusOf(status_approve)} />
    </CardRow>
  )
}

/**
 * "1A" is appended as the alpha, about 10 percent, which requires `primary` to be a six-digit hex
 * colour.
 */
const useStyles = themed((colors) => ({
  row: { alignItems: 'flex-start' },
  sign: { padding: Sizes.size10, borderRadius: Sizes.radiusMedium, backgroundColor: `${colors.primary}1A` },
  text: { flex: 1, gap: Sizes.size4 },
}))
