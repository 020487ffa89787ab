/*
 * Shows a link that opens an article's web page, or nothing when there is no address.
 */
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openWebPage } from '@/utils/utility'

/** Leads to the article on the portal, if it is there. */
export function WartaLink({ address }: { address?: string }) {
  // Runs before the early return because React needs the same hooks on every render. Only
  // undefined hides the link; an empty text would still draw it.
  const styles = useStyles()
  if (address === undefined) return null
  return (
    <CustomOnTap role="link" onTap={() => openWebPage(address)} style={styles.link}>
      <Icon name="link" size={Sizes.size20} color="primary" />
      <AppText variant="headlineMedium" color="primary">
        Kunjungi di Warta Vantrel
      </AppText>
    </CustomOnTap>
  )
}

const useStyles = themed(() => ({
  link: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8, minHeight: 44 },
}))
