import { useEffect } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { useController } from '@/utils/registry'
import type { PageProps } from '@/utils/routes'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { SplashController } from '../controllers/splash_controller'

export default function SplashPage({ arg: asked }: PageProps<'/splash-page'>) {
  const styles = useStyles()
  const c = useController(SplashController)
  useEffect(() => {
    c.start(asked)
  }, [c, asked])
  return (
    <View style={styles.page}>
      <AppText variant="headlineLarge" color="primary">
        {c.appName}
      </AppText>
      <AppText style={styles.version}>
        {c.appName} {c.version}
      </AppText>
    </View>
  )
}

const useStyles = themed((colors) => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.background },
  version: { position: 'absolute', bottom: Sizes.size20, color: '#BDBDBD', fontWeight: '600' },
}))
