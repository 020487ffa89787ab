/*
 * Draws one memo as a row that can be tapped: subject, summary and a few labelled facts on the
 * left, the sign of its state on the right. The state is worked out by the caller and passed in,
 * and a tap hands the memo itself back. As an observer the row follows changes to the observable
 * values it has read.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CardRow } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { TextRow } from '@/components/label/text_row'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { StatusSurat } from '../../components/status_surat'
import type { SuratNotaModel } from '../../models/surat_nota_model'
import type { LetterState } from '../../rights'

type Props = {
  nota: SuratNotaModel
  state: LetterState
  /** The same for all rows, so that they are drawn once. */
  onTap: (nota: SuratNotaModel) => void
}

/** A memo in a list. */
export const NotaItem = observer(function NotaItem({ nota, state, onTap }: Props) {
  const styles = useStyles()
  // An empty summary is left out, while an empty subject shows as '-' so that the row keeps its
  // heading.
  return (
    <CardRow onTap={() => onTap(nota)} style={styles.row}>
      <View style={styles.texts}>
        <AppText variant="headlineLarge" color="primary">
          {nota.perihal_nota || '-'}
        </AppText>
        {!!nota.ringkasan_nota && (
          <AppText numberOfLines={3} style={styles.summary}>
            {nota.ringkasan_nota}
          </AppText>
        )}
        <View>
          <TextRow label="Nomor Nota" value={nota.no_nota} />
          <TextRow label="Biro/Pusat" value={nota.bidang_surat?.bidang} />
          <TextRow label="Tanggal Nota" value={DateHelper.longDate(nota.created_at)} />
        </View>
      </View>
      <StatusSurat state={state} />
    </CardRow>
  )
})

/**
 * The texts take all the width the sign leaves, and flex-end sets the sign level with the last
 * line.
 */
const useStyles = themed(() => ({
  row: { alignItems: 'flex-end' },
  texts: { flex: 1, gap: Sizes.size8 },
  summary: { textAlign: 'justify' },
}))
