import type { ComponentProps } from 'react'
import { Section } from '@/components/frame/section'
import { LockWidgetPrivacy } from '@/components/widgets/lock_widget_privacy'

type Props = ComponentProps<typeof Section> & {
  /** Whether the member shows this to the viewer. */
  isOpen: boolean
}

/** One kind of record on a member's profile. */
export const MemberSection = ({ isOpen, children, ...heading }: Props) => (
  <Section {...heading}>{isOpen ? children : <LockWidgetPrivacy />}</Section>
)
