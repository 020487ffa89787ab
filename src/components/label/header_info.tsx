import { AppText } from './app_text'

/** A number and what it counts, such as 12 posts. */
export const HeaderInfo = ({ value, label }: { value: string | number; label: string }) => (
  <AppText variant="bodyLarge" color="surface">
    <AppText variant="headlineMedium">{value}</AppText> {label}
  </AppText>
)
