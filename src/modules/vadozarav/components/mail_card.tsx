import { View } from 'react-native'
import { CardRow } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import type { SuratMasukModel } from '../models/surat_masuk_model'

/** Who sent an incoming letter, and when. */
export const MailCard = ({ surat }: { surat: SuratMasukModel }) => (
  <CardRow>
    <View style={{ flex: 1, gap: Sizes.size4 }}>
      <AppText variant="headlineMedium">{surat.asal_surat || '-'}</AppText>
      <AppText color="surface">{surat.no_surat || '-'}</AppText>
    </View>
    <View style={{ alignItems: 'flex-end', gap: Sizes.size4 }}>
      <AppText>Surat Masuk</AppText>
      <AppText color="surface">{DateHelper.longDate(surat.tanggal_surat)}</AppText>
    </View>
  </CardRow>
)
