import { View } from 'react-native'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openWebPage } from '@/utils/utility'

/** Such pages refuse to stand inside another one, so the browser opens a tab for it. */
export function PaymentView({ address }: { address: string }) {
  const styles = useStyles()
  return (
    <View style={styles.page}>
      <AppText variant="bodyLarge" style={styles.text}>
        Selesaikan pembayaran di halaman berikut, lalu kembali ke sini dan ketuk Simpan.
      </AppText>
      <CustomButtonOutline label="Buka Tagihan Pembayaran" onPressed={() => openWebPage(address)} />
    </View>
  )
}

const useStyles = themed(() => ({
  page: { flex: 1, justifyContent: 'center', gap: Sizes.size24, padding: Sizes.paddingHorizontalPage },
  text: { textAlign: 'center' },
}))
