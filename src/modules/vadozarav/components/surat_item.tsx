/*
 * Draws one incoming letter as a card that can be tapped, from sender and date down to the agenda
 * number and the day it came in. The row loads and keeps nothing itself: the letter comes from the
 * list, and a tap hands the same letter back through onTap. As an observer it is drawn again when
 * a value it has read from an observable letter changes.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { SuratMasukModel } from '../models/surat_masuk_model'
import type { LetterState } from '../rights'
import { StatusSurat } from './status_surat'

type Props = {
  surat: SuratMasukModel
  /** Only the list of all letters says for whom one waits. */
  state?: LetterState
  /** The same for all rows, so that they are drawn once. */
  onTap: (surat: SuratMasukModel) => void
}

/** An incoming letter in a list. */
export const SuratItem = observer(function SuratItem({ surat, state, onTap }: Props) {
  const styles = useStyles()
  // Missing texts show as '-', but an empty summary leaves no line at all. The !! matters there:
  // an empty string would otherwise be left as a bare child outside a text element, which React
  // Native does not accept.
  return (
    <CustomOnTap onTap={() => onTap(surat)}>
      <Card>
        <View style={styles.row}>
          <AppText numberOfLines={2} style={styles.sender}>
            {surat.asal_surat || '-'}
          </AppText>
          <AppText color="surface">{DateHelper.longDate(surat.tanggal_surat)}</AppText>
        </View>
        <View style={styles.row}>
          <AppText color="surface" style={styles.free}>
            {surat.no_surat || '-'}
          </AppText>
          {state && <StatusSurat state={state} />}
        </View>
        <AppText variant="headlineLarge" color="primary" numberOfLines={3}>
          {surat.perihal_surat || '-'}
        </AppText>
        {!!surat.ringkasan_surat && <AppText numberOfLines={3}>{surat.ringkasan_surat}</AppText>}
        <View style={[styles.row, styles.numbers]}>
          <AppText numberOfLines={1} color="surface" style={styles.free}>
            {`Agenda : ${surat.no_agenda || '-'}`}
          </AppText>
          <AppText color="surface">{`Surat Masuk : ${DateHelper.longDate(surat.tanggal_surat_masuk)}`}</AppText>
        </View>
      </Card>
    </CustomOnTap>
  )
})

/**
 * The sender takes what width the date leaves. In the last row, numbers comes after row in the
 * style array and lets the day of arrival wrap below a long agenda number.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  numbers: { flexWrap: 'wrap', columnGap: Sizes.size12, rowGap: Sizes.size4 },
  sender: { flex: 1, fontWeight: '600' },
  free: { flexGrow: 1, flexShrink: 1 },
}))
