import type { ReactNode } from 'react'
import { PageFor } from '@/components/pages/page_for'
import { isAdminZemka } from '../rights'
import type { JenisPengajuan } from '../routes'

type Props = { title?: string; children: () => ReactNode }

/** A page for those who handle the proposals of a headquarters. Their profile says of which one. */
export const ForAdmins = (props: Props) => <PageFor isOpen={isAdminZemka} {...props} />

/** A page on the way to a proposal: for those who propose others, or for oneself. */
export const ForProposer = ({ jenis, ...props }: Props & { jenis: JenisPengajuan }) =>
  jenis ? <ForAdmins {...props} /> : <PageFor {...props} />
