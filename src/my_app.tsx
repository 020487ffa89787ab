import { NavigationContainer } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { StatusBar, useColorScheme } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { CrashGuard } from './components/frame/crash_guard'
import { OverlayHost } from './components/frame/overlay_host'
import { RemotePage } from './components/frame/remote_page'
import { DenyAccessPage } from './components/pages/deny_access_page'
import { OwnerOr } from './components/pages/owner_or'
import { PageFor } from './components/pages/page_for'
import { AuthMiddlewares } from './middlewares/auth_middlewares'
import { createPageStack } from './platform/page_stack'
import { useScreenSize } from './platform/screen'
import { routes, waysIn } from './routes'
import { linking } from './utils/addresses'
import { navigation, type OpenedPage } from './utils/navigation'
import { Pages } from './utils/page_table'
import { Place } from './utils/place'
import { Sizes } from './utils/sizes'
import { makeTheme, ThemeProvider } from './utils/theme'

const Stack = createPageStack<{ page: OpenedPage }>()

Pages.handDown(routes, waysIn)

export function MyApp() {
  const { width } = useScreenSize()
  const isDark = useColorScheme() === 'dark'
  const theme = useMemo(() => {
    Sizes.setScreenAwareConstant(width)
    return makeTheme(isDark)
  }, [width, isDark])

  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />
      <ThemeProvider value={theme}>
        <OverlayHost>
          <NavigationContainer ref={navigation} linking={linking} documentTitle={{ enabled: false }}>
            <Stack.Navigator
              screenOptions={{
                headerShown: false,
                orientation: 'portrait',
                contentStyle: { backgroundColor: theme.colors.background },
              }}
            >
              <Stack.Screen name="page" initialParams={{ name: '/splash-page' }}>
                {({ route }) => (
                  <Place value={route.key}>
                    <Guarded {...route.params} />
                  </Place>
                )}
              </Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </OverlayHost>
      </ThemeProvider>
    </SafeAreaProvider>
  )
}

function Guarded({ name, arg }: OpenedPage) {
  const [opened] = useState(() => AuthMiddlewares.redirect(name))
  if (!opened) return <DenyAccessPage />
  const { module, fixed, ownerOr, orFor, onlyFor } = Pages.of(opened)
  const page = <RemotePage data={module()}>{({ default: Opened }) => <Opened arg={arg} {...fixed} />}</RemotePage>
  const guard = () => {
    if (onlyFor) return <PageFor isOpen={onlyFor}>{() => page}</PageFor>
    if (!ownerOr || arg === undefined) return page
    return (
      <OwnerOr whose={arg as string | number} permission={ownerOr} orFor={orFor}>
        {page}
      </OwnerOr>
    )
  }
  return <CrashGuard>{guard()}</CrashGuard>
}
