/*
 * Gates a page on a right over one particular memo. PageFor comes first, then Loaded asks for the
 * controller of that id, and RemotePage hands over the memo once it is there. The right is looked
 * up last, because it is computed from the memo itself. The children get the memo together with
 * the controller that loaded it.
 */
import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { PageFor } from '@/components/pages/page_for'
import { useController } from '@/state/registry'
import type { SuratNotaModel } from '../../models/surat_nota_model'
import type { rightsToNota } from '../../rights'
import { rightsTo } from '../controllers/detail_nota_controller'
import { TujuanNotaController } from '../controllers/tujuan_nota_controller'

type Props = {
  title: string
  id: string
  /** What somebody needs who opens the page. */
  right: keyof ReturnType<typeof rightsToNota>
  children: (nota: SuratNotaModel, c: TujuanNotaController) => ReactNode
}

/** A page on which those in charge of a memo decide about it. */
export const OwnNota = (props: Props) => <PageFor title={props.title}>{() => <Loaded {...props} />}</PageFor>

function Loaded({ title, id, right, children }: Props) {
  // A hook needs a component of its own, as PageFor takes a plain callback for its content.
  const c = useController(TujuanNotaController, id)
  return (
    <RemotePage title={title} data={c.nota}>
      {(nota) => (rightsTo(nota)[right] ? children(nota, c) : <DenyAccessPage />)}
    </RemotePage>
  )
}
