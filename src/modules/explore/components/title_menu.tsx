import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'

/** Names a section of the explore tab. */
export const TitleMenu = ({ title }: { title: string }) => (
  <AppText role="heading" variant="headlineLarge" style={{ paddingHorizontal: Sizes.paddingHorizontalPage }}>
    {title}
  </AppText>
)
