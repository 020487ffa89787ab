import type { ReactNode } from 'react'
import { PageFor } from '@/components/pages/page_for'
import { mayManageSakaSako } from '../controllers/saka_sako_controller'

/** A page for those who look after the units, also when its address is typed. */
export const ManagersOnly = (props: { title: string; children: () => ReactNode }) => (
  <PageFor isOpen={mayManageSakaSako} {...props} />
)
