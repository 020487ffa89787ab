/*
 * Shows the main facts of an outgoing letter, with the number of units it is addressed to and the
 * receivers below. It uses the same LetterFrame as the full detail page, but gives it neither a
 * history nor notes, and its content takes just the letter and not the controller. Nothing here
 * changes the letter itself.
 */
import { View } from 'react-native'
import { CardRow } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { TextRow } from '@/components/label/text_row'
import { PageFor } from '@/components/pages/page_for'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { SuratKeluarModel } from '../../models/surat_keluar_model'
import { office } from '../../office'
import { LetterFrame } from '../../surat_keluar/components/letter_frame'
import { Receivers } from '../../surat_keluar/components/receivers'

const TITLE = 'Surat'

/** The main facts of an outgoing letter. */
export default function DetailSuratKwardaKwarcabPage({ arg }: { arg: string }) {
  return (
    <PageFor title={TITLE}>
      {() => (
        <LetterFrame id={arg} title={TITLE}>
          {(surat) => <Letter surat={surat} />}
        </LetterFrame>
      )}
    </PageFor>
  )
}

/**
 * The subject, number and summary show '-' when they are missing or empty.
 */
function Letter({ surat }: { surat: SuratKeluarModel }) {
  const styles = useStyles()
  const { no_surat, jumlah_kwarda_dituju, jumlah_kwarcab_dituju } = surat
  // The level of the reader's office picks the count, not the letter: with 3 Kwarda and 12
  // Kwarcab, an office of level 'kwarda' reads '3 Kwarda' and an office of any other level '12
  // Kwarcab'. Both numbers come ready with the letter and are not counted from the receivers shown
  // below.
  const receivers = office().level === 'kwarda' ? `${jumlah_kwarda_dituju} Kwarda` : `${jumlah_kwarcab_dituju} Kwarcab`
  return (
    <>
      <CardRow style={styles.head}>
        <View style={styles.title}>
          <AppText role="heading" variant="headlineLarge">
            {surat.perihal_surat || '-'}
          </AppText>
          <AppText>{`Nomor Surat : ${no_surat || '-'}`}</AppText>
        </View>
        <View style={styles.date}>
          <AppText>Dibuat</AppText>
          <AppText color="surface">{DateHelper.longDate(surat.created_at)}</AppText>
        </View>
      </CardRow>
      <View>
        <TextRow label="Klasifikasi Surat" value={surat.klasifikasi_surat} />
        <TextRow label="Sifat Surat" value={surat.sifat_surat} />
        <TextRow label="Bidang" value={surat.bidang_konseptor} />
        <TextRow label="Ditujukan kepada" value={receivers} />
      </View>
      <AppText variant="bodyLarge" style={styles.summary}>
        {surat.ringkasan_surat || '-'}
      </AppText>
      <View style={styles.line} />
      <Receivers surat={surat} />
    </>
  )
}

/**
 * The title takes the width that the date leaves, so a long subject wraps instead of pushing the
 * date out of the row.
 */
const useStyles = themed((colors) => ({
  head: { alignItems: 'flex-start' },
  title: { flex: 1, gap: Sizes.size4 },
  date: { alignItems: 'flex-end', gap: Sizes.size4 },
  summary: { textAlign: 'justify' },
  line: { height: 1, backgroundColor: colors.surfaceTint },
}))
