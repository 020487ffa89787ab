/*
 * Two small pieces that describe an evaluation: a tag with the giat it belongs to, and the time it
 * was written.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { DateHelper } from '@/utils/date_helper'
import type { GiatEvaluasiModel, Reply } from '../models/evaluasi_giat_model'
import { PrimaryTag1 } from '../widget/primary_tag'

/**
 * Without a giat, or with one whose name is empty, the tag says "Umum". Only the giat is picked,
 * so a caller need not have the whole evaluation.
 */
type Props = { evaluasi: Pick<GiatEvaluasiModel, 'giat'>; isFilled?: boolean }

/** What an evaluation is about. */
export const TentangEvaluasi = ({ evaluasi: { giat }, isFilled }: Props) => (
  <View style={{ flexDirection: 'row', flexShrink: 1 }}>
    <PrimaryTag1 isFilled={isFilled} text={giat?.nama || 'Umum'} />
  </View>
)

/** When an evaluation or an answer was written. */
export const WaktuEvaluasi = ({ evaluasi: { created_at } }: { evaluasi: Pick<Reply, 'created_at'> }) => (
  <AppText color="inverseSurface">{created_at ? DateHelper.dateByDayAndHour(created_at, '|') : '-'}</AppText>
)
