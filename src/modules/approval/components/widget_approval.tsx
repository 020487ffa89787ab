/*
 * Shows the outcome of a request with its date and the person who decided. It draws nothing while
 * the status is "Pending" or when no name is known, so a page can include it in every state.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { RecordOf } from '@/state/record'
import { Sizes } from '@/utils/sizes'
import type { UserApproval } from '../model/approval_user_model'

const centred = { textAlign: 'center' } as const

type Props = {
  /** What was asked for, in capitals. */
  label: string
  status: string
  by?: RecordOf<typeof UserApproval>
  /**
   * Shown as it comes, so the caller formats it.
   */
  date: string
}

/** Says how a request was answered, and by whom. */
export function WidgetApproval({ label, status, by, date }: Props) {
  // Until then it names who is to decide.
  if (status === 'Pending' || !by?.displayName) return null
  // "Pending" has already returned, so every status other than "Approved" reads as refused.
  const isApproved = status === 'Approved'
  // Serves both sentences: with the label MUTASI, an approval reads "PERSETUJUAN MUTASI TELAH
  // DISETUJUI" and then "DISETUJUI OLEH".
  const word = isApproved ? 'DISETUJUI' : 'DITOLAK'
  return (
    <View style={{ alignItems: 'center', gap: Sizes.size8, paddingVertical: Sizes.size16 }}>
      {isApproved ? (
        <Icon name="verified" size={Sizes.size52} color="verified" />
      ) : (
        <CustomSvgAsset assetPath={DirectoryAsset.closeBulk} width={Sizes.size52} />
      )}
      <AppText variant="headlineMedium" style={centred}>{`PERSETUJUAN ${label} TELAH ${word}`}</AppText>
      <AppText>{date}</AppText>
      <AppText variant="headlineMedium">{`${word} OLEH`}</AppText>
      <AppText style={centred}>{by.displayName}</AppText>
      <AppText>{by.golVantrel}</AppText>
    </View>
  )
}
