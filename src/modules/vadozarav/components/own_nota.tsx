import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { session } from '@/controllers/user_controller'
import type { Remote } from '@/state/remote'
import type { SuratNotaModel } from '../models/surat_nota_model'
import { ownRoles } from '../office'
import { rightsToNota } from '../rights'

type Props = {
  title: string
  nota: Remote<SuratNotaModel>
  /** What somebody needs who opens the page. */
  right: keyof ReturnType<typeof rightsToNota>
  children: ReactNode
}

/** A page on which something is done with a memo, for those who may. */
export const OwnNota = ({ title, nota, right, children }: Props) => (
  <RemotePage title={title} data={nota}>
    {(value) => (rightsToNota(ownRoles(), value, session().user?.gol_id)[right] ? children : <DenyAccessPage />)}
  </RemotePage>
)
