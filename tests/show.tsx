/*
 * Draws a component inside the providers it needs, on a phone of fixed size and with a host for
 * overlays, and clears it away after each test.
 */
import { cleanup, render } from '@testing-library/react'
import type { ReactElement } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { afterEach } from 'vitest'
import { OverlayHost } from '@/components/frame/overlay_host'
import { Sizes } from '@/utils/sizes'
import { makeTheme, ThemeProvider } from '@/utils/theme'
import './patience'

const phone = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } }

afterEach(cleanup)

/** Shows pieces of the kit by themselves, with room for what they open. */
export function show(content: ReactElement) {
  // Lets a test call this twice without finding the first drawing beside the second.
  cleanup()
  Sizes.setScreenAwareConstant(phone.frame.width)
  render(
    <SafeAreaProvider initialMetrics={phone}>
      <ThemeProvider value={makeTheme(false)}>
        <OverlayHost>{content}</OverlayHost>
      </ThemeProvider>
    </SafeAreaProvider>,
  )
}
