import type { ReactNode } from 'react'
import { PageFor } from '@/components/pages/page_for'
import { isVerifikator } from '../controllers/karya_bakti_controller'

/** The reports are for those who decide about them. Whose they see first follows from the profile. */
export const VerifikatorOnly = ({ children }: { children: () => ReactNode }) => (
  <PageFor isOpen={isVerifikator}>{children}</PageFor>
)
