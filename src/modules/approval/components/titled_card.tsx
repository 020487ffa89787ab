import type { ReactNode } from 'react'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'

/** One part of a request. */
export const TitledCard = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card>
    <AppText role="heading" variant="headlineLarge">
      {title}
    </AppText>
    {children}
  </Card>
)
