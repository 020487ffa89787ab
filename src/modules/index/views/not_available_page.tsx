import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { Page } from '@/components/page'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

export default function NotAvailablePage() {
  const styles = useStyles()
  return (
    <Page title="">
      <View style={styles.notice}>
        <AppText variant="headlineLarge" style={styles.centred}>
          Fitur ini belum tersedia
        </AppText>
        <AppText color="inverseSurface" style={styles.centred}>
          Kami sedang menyiapkannya. Silakan kembali dan coba lagi setelah aplikasi diperbarui.
        </AppText>
      </View>
    </Page>
  )
}

const useStyles = themed(() => ({
  notice: { flex: 1, justifyContent: 'center', gap: Sizes.size12, padding: Sizes.size40 },
  centred: { textAlign: 'center' },
}))
