/*
 * Draws one outgoing letter as a card that can be tapped, for two kinds of list. With a `state`
 * the card also shows the department and a status, and gives the creation date by `dateByDay`;
 * without one it leaves both out and uses `longDate`. Fields that are missing show a dash, so that
 * cards keep their shape.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { NumberDisc } from '@/components/label/number_disc'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { StatusSurat } from '../../components/status_surat'
import type { SuratKeluarModel } from '../../models/surat_keluar_model'
import type { LetterState } from '../../rights'

type Props = {
  surat: SuratKeluarModel
  /** Where only the own headquarters reads it, neither its department nor its state says more. */
  state?: LetterState
  /** The same for all rows, so that they are drawn once. */
  onTap: (surat: SuratKeluarModel) => void
}

/** An outgoing letter in a list. */
export const SuratKeluarItem = observer(function SuratKeluarItem({ surat, state, onTap }: Props) {
  const styles = useStyles()
  // `||` further down turns an empty text into a dash as well, while `??` does so only for a
  // department that is null or undefined.
  const { no_surat, perihal_surat, ringkasan_surat, bidang_konseptor, tanggal_surat_keluar, created_at, revisi } = surat
  const created = state ? DateHelper.dateByDay(created_at) : DateHelper.longDate(created_at)
  // `revisi` is first made a boolean, since a bare 0 would be drawn as a child outside any text.
  // So 0 or nothing gives no disc, and 2 gives "R2". The empty `free` view before the status takes
  // up what is left of the row and pushes the status to the right edge.
  return (
    <CustomOnTap onTap={() => onTap(surat)}>
      <Card>
        <View style={styles.row}>
          <AppText style={styles.free}>{`Nomor Surat : ${no_surat || '-'}`}</AppText>
          <AppText style={styles.kind}>{state ? 'Surat Keluar' : 'Surat'}</AppText>
        </View>
        <View style={styles.row}>
          <AppText color="surface" style={styles.free}>
            {state && `Bidang  : ${bidang_konseptor ?? '-'}`}
          </AppText>
          <AppText color="surface">{DateHelper.normalDate(tanggal_surat_keluar)}</AppText>
        </View>
        <AppText variant="headlineLarge" color="primary" numberOfLines={2}>
          {perihal_surat || '-'}
        </AppText>
        <AppText numberOfLines={3} style={styles.summary}>
          {ringkasan_surat || '-'}
        </AppText>
        <View style={styles.row}>
          <AppText color="surface" style={styles.text}>{`Dibuat ${created}`}</AppText>
          {!!revisi && revisi > 0 && (
            <NumberDisc role="img" aria-label={`Revisi ${revisi}`} color="primary">
              <AppText variant="labelSmall" color="white">{`R${revisi}`}</AppText>
            </NumberDisc>
          )}
          <View style={styles.free} />
          {state && <StatusSurat state={state} />}
        </View>
      </Card>
    </CustomOnTap>
  )
})

/**
 * `free` takes all the room left in a row, which keeps the kind and the date at the right even
 * when the text before them is empty. `text` may only shrink, so the revision disc stays close
 * behind it.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  free: { flex: 1 },
  summary: { textAlign: 'justify' },
  text: { flexShrink: 1 },
  kind: { fontWeight: '600' },
}))
