/*
 * Asks in a dialog whether the member wants to see how to apply for the next honour, listing what
 * has been reached. The caller gets a plain yes or no and does the navigating itself.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomLabel } from '@/components/label/custom_label'
import { DirectoryAsset } from '@/constants/directory_asset'
import { DialogUtils } from '@/utils/dialog_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { UserSkuModel } from '../models/user_sku_model'

type Achieved = NonNullable<UserSkuModel['ajukan_tingkatan']>

/** Tells young members that they may apply for the Garuda level, and answers whether they want to see how. */
export async function askForGaruda({ gol_vantrel, ajukan_tingkatan }: UserSkuModel) {
  // Without a reached level there is nothing to announce, so no dialog opens and the caller gets
  // the same answer as for a refusal.
  if (!ajukan_tingkatan?.tku) return false
  const answer = await DialogUtils.showConfirmDialog({
    title: `${gol_vantrel?.name ?? ''} Garuda Dapat di Ajukan !`,
    image: DirectoryAsset.menuVantrelGaruda,
    subWidget: <Reached {...ajukan_tingkatan} />,
    textButtonCancel: 'Tutup',
    textButtonConfirm: 'Lihat',
  })
  // Closing the dialog without an answer counts as no.
  return !!answer
}

/**
 * A `tkk` entry with count 3 and name 'Wajib' reads "3 TKK Wajib". The name is also the key, so it
 * must not occur twice in the list.
 */
function Reached({ tku = '', tkk }: Achieved) {
  const styles = useStyles()
  return (
    <View style={styles.reached}>
      <AppText>Persyaratan telah dicapai : </AppText>
      <View style={styles.badges}>
        <CustomLabel text={tku} />
      </View>
      <View style={styles.badges}>
        {tkk.map(({ name, count }) => (
          <CustomLabel key={name} text={`${count} TKK ${name}`} />
        ))}
      </View>
    </View>
  )
}

const useStyles = themed(() => ({
  reached: { alignItems: 'center', gap: Sizes.size8 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: Sizes.size8 },
}))
