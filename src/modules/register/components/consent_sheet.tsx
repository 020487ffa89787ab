/*
 * Asks for consent to the terms before registration goes on. The sentence in Indonesian is there
 * in any case; an English one goes before it only if `terms` holds a text, and the texts
 * themselves follow. The sheet decides nothing: it reports the tap through `onAgree`, and the
 * caller closes it.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { AppText } from '@/components/label/app_text'
import { NetworkHelper } from '@/services/repository/network_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { launchURL } from '@/utils/utility'

/**
 * Both sentences quote the label of the button, so all three take it from here.
 */
const AGREE = 'Setuju & Lanjutkan'

/** `terms` holds two texts with "||" between them, or nothing. */
export function ConsentSheet({ terms, onAgree }: { terms: string; onAgree: () => void }) {
  const styles = useStyles()
  // 'A||B' gives 'A' and 'B'; 'A' alone leaves `translation` undefined, and its paragraph is left
  // out. A third part would be dropped.
  const [text, translation] = terms.split('||')
  return (
    <View style={styles.sheet}>
      {text && (
        <AppText variant="bodyLarge">
          By tapping "{AGREE}" you agree to our <Terms>Terms of Service</Terms> and confirm that you have read our{' '}
          <Privacy>Privacy Policy</Privacy>
        </AppText>
      )}
      <AppText variant="bodyLarge" style={text && styles.italic}>
        Dengan mengetuk "{AGREE}" Anda setuju terhadap <Terms>Ketentuan Layanan</Terms> dan membenarkan bahwa Anda telah
        membaca <Privacy>Kebijakan Privasi</Privacy> Kami
      </AppText>
      {text && <AppText variant="bodyLarge">{text}</AppText>}
      {translation && (
        <AppText variant="bodyLarge" style={styles.italic}>
          {translation}
        </AppText>
      )}
      <CustomButtonPrimary label={AGREE} onPressed={onAgree} />
    </View>
  )
}

type Linked = { children: ReactNode }
const Terms = (props: Linked) => <TextLink address={NetworkHelper.termconditions} {...props} />
const Privacy = (props: Linked) => <TextLink address={NetworkHelper.privacypolucy} {...props} />

/**
 * An `AppText` inside another one, so the link flows with the sentence and wraps with it.
 */
const TextLink = ({ address, children }: Linked & { address: string }) => (
  <AppText role="link" variant="bodyLarge" color="primary" onPress={() => launchURL(address)}>
    {children}
  </AppText>
)

const useStyles = themed(() => ({
  sheet: { gap: Sizes.size16, paddingHorizontal: Sizes.paddingHorizontalPage },
  italic: { fontStyle: 'italic' },
}))
