import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { session } from '@/controllers/user_controller'
import { isAdminZemka } from '../rights'
import type { JenisPengajuan } from '../routes'

/** A page for those who handle the proposals of a headquarters. Their profile says of which one. */
export function ForAdmins({ title, children }: { title?: string; children: () => ReactNode }) {
  if (!isAdminZemka()) return <DenyAccessPage />
  return (
    <RemotePage title={title} data={session().profile}>
      {children}
    </RemotePage>
  )
}

type Props = { title: string; jenis: JenisPengajuan; children: () => ReactNode }

/** A page on the way to a proposal: for those who propose others, or for oneself. */
export function ForProposer({ title, jenis, children }: Props) {
  if (jenis) return <ForAdmins title={title}>{children}</ForAdmins>
  return (
    <RemotePage title={title} data={session().profile}>
      {children}
    </RemotePage>
  )
}
