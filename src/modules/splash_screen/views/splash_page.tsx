/*
 * Fills the screen with the logo, name and version while the controller starts the app, and
 * explains a failed start. The page hands the opened page, if any, to `c.start`, which navigates
 * away when it succeeds. When it fails, `c.error` is set and the observer draws a notice with a
 * retry, along with the way to a kept card.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useLayoutEffect } from 'react'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { AppText } from '@/components/label/app_text'
import { FailedNotice } from '@/components/loading/failed_notice'
import { LaunchScreen } from '@/platform/launch_screen'
import { useScreenSize } from '@/platform/screen'
import { SvgView } from '@/platform/svg_view'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed, useTheme } from '@/utils/theme'
import logo from '../../../../assets/app/logo.svg'
import { SplashController } from '../controllers/splash_controller'

export default observer(function SplashPage({ arg: asked }: PageProps<'/splash-page'>) {
  const styles = useStyles()
  const { colors } = useTheme()
  // A third of the width serves for both sides, so a screen 390 wide gets a logo of 130 by 130.
  const size = useScreenSize().width / 3
  // `start` runs again if `asked` changes. The retry passes the same `asked`, so the page somebody
  // wanted is not lost, and `start` clears the error first, which takes the notice away.
  const c = useController(SplashController)
  // Before the page is painted: the first answers take longer than anything else.
  useLayoutEffect(() => void c.start(asked), [c, asked])
  // React runs layout effects before this one, so the start is already under way when the launch
  // screen ends. `void` keeps the effect from returning a value, which React would take for a
  // cleanup function.
  useEffect(() => void LaunchScreen.end(), [])
  return (
    <View style={styles.page}>
      <SvgView xml={logo} width={size} height={size} color={colors.primary} />
      <AppText style={styles.version}>
        {c.appName} {c.version}
      </AppText>
      {!!c.error && (
        <View style={styles.notice}>
          <FailedNotice isCompact error={c.error} onRetry={() => c.start(asked)} />
          <KeptCard />
        </View>
      )}
    </View>
  )
})

/** Cards are asked for where there is no network, too. */
function KeptCard() {
  // Without a kept card there is no button at all, so the `?.` below matters only to the types.
  const kta = Preferences.getKta()
  const open = () => Nav.to('/home-vantrel-page', kta?.userId)
  return kta && <CustomButtonAction label="Kartu Tanda Anggota" icon="id-card" onPressed={open} />
}

/**
 * Notice and version are placed absolutely, so the logo stays in the centre when an error appears.
 * The notice sits higher from the bottom and leaves room for the version below it.
 */
const useStyles = themed((colors) => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.background },
  notice: { position: 'absolute', bottom: Sizes.size60 },
  version: { position: 'absolute', bottom: Sizes.size20, color: colors.faint, fontWeight: '600' },
}))
