import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { TextRow } from '@/components/label/text_row'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { StatusSurat } from '../../components/status_surat'
import type { SuratNotaModel } from '../../models/surat_nota_model'
import type { LetterState } from '../../rights'

type Props = { nota: SuratNotaModel; state: LetterState; onTap: () => void }

/** A memo in a list. */
export function NotaItem({ nota, state, onTap }: Props) {
  const styles = useStyles()
  return (
    <CustomOnTap onTap={onTap} style={styles.card}>
      <View style={styles.texts}>
        <AppText variant="headlineLarge" color="primary">
          {nota.perihal_nota || '-'}
        </AppText>
        {!!nota.ringkasan_nota && <AppText numberOfLines={3}>{nota.ringkasan_nota}</AppText>}
        <View>
          <TextRow label="Nomor Nota" value={nota.no_nota} />
          <TextRow label="Biro/Pusat" value={nota.bidang_surat?.bidang} />
          <TextRow label="Tanggal Nota" value={DateHelper.longDate(nota.created_at)} />
        </View>
      </View>
      <StatusSurat state={state} />
    </CustomOnTap>
  )
}

const useStyles = themed((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    padding: Sizes.size16,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.onBackground,
  },
  texts: { flex: 1, gap: Sizes.size8 },
}))
