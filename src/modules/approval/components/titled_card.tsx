import type { ReactNode } from 'react'
import { AppText } from '@/components/app_text'
import { Card } from '@/components/card'

/** One part of a request. */
export const TitledCard = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card>
    <AppText role="heading" variant="headlineLarge">
      {title}
    </AppText>
    {children}
  </Card>
)
