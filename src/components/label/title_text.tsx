import type { ComponentProps } from 'react'
import { AppText } from './app_text'

type Props = Omit<ComponentProps<typeof AppText>, 'children' | 'variant'> & { text?: string }

/** The name of a person, who may no longer be there. */
export const TitleText = ({ text = 'User tidak tersedia', ...rest }: Props) => (
  <AppText variant="headlineLarge" {...rest}>
    {text}
  </AppText>
)
