import { NavigationContainer } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { useColorScheme } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { CrashGuard } from './components/crash_guard'
import { OverlayHost } from './components/overlay_host'
import { RemotePage } from './components/remote_page'
import { AuthMiddlewares } from './middlewares/auth_middlewares'
import { createPageStack } from './platform/page_stack'
import { useScreenSize } from './platform/screen'
import { linking } from './utils/addresses'
import { navigation, type OpenedPage } from './utils/navigation'
import { routes } from './utils/routes'
import { Sizes } from './utils/sizes'
import { makeTheme, ThemeProvider } from './utils/theme'

const Stack = createPageStack<{ page: OpenedPage }>()

export function MyApp() {
  const { width } = useScreenSize()
  const isDark = useColorScheme() === 'dark'
  const theme = useMemo(() => {
    Sizes.setScreenAwareConstant(width)
    return makeTheme(isDark)
  }, [width, isDark])

  return (
    <SafeAreaProvider>
      <ThemeProvider value={theme}>
        <OverlayHost>
          <NavigationContainer ref={navigation} linking={linking} documentTitle={{ formatter: () => 'Mervosa' }}>
            <Stack.Navigator
              screenOptions={{ headerShown: false, contentStyle: { backgroundColor: theme.colors.background } }}
            >
              <Stack.Screen name="page" initialParams={{ name: '/splash-page' }}>
                {({ route }) => <Guarded {...route.params} />}
              </Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </OverlayHost>
      </ThemeProvider>
    </SafeAreaProvider>
  )
}

function Guarded({ name, arg, isFromAddress }: OpenedPage) {
  const [page] = useState(() => routes[AuthMiddlewares.redirect(name)])
  return (
    <CrashGuard>
      <RemotePage data={page.module()}>
        {({ default: Opened, readArg }) => (
          <Opened arg={isFromAddress && readArg && arg ? readArg(arg) : arg} {...page.fixed} />
        )}
      </RemotePage>
    </CrashGuard>
  )
}
