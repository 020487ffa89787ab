import type { ReactNode } from 'react'
import { PageFor } from '@/components/pages/page_for'

type Props = {
  title: string
  /** Says whether this person may open the page, where not everybody may. */
  isFor?: () => boolean
  /** Gets the unit whose classes these are; "" for people who belong to none. */
  children: (unit: string) => ReactNode
}

/** The own profile tells of which unit the classes are, and what the person may do with them. */
export const OfUnit = ({ title, isFor, children }: Props) => (
  <PageFor title={title} isOpen={isFor}>
    {({ sekolah_id }) => children(sekolah_id === 'null' ? '' : sekolah_id)}
  </PageFor>
)
