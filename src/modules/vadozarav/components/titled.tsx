import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'

/** A part of a letter, such as its attachments. */
export const Titled = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={{ gap: Sizes.size8 }}>
    <AppText role="heading" variant="headlineMedium">
      {title}
    </AppText>
    {children}
  </View>
)
