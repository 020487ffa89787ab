/*
 * Frames a page about one incoming letter: it loads the letter, checks the right the page asks
 * for, and then lets the page draw its content with the letter and its controller.
 */
import type { ReactNode } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { PageFor } from '@/components/pages/page_for'
import { useController } from '@/state/registry'
import type { SuratMasukModel } from '../../models/surat_masuk_model'
import type { rightsToSuratMasuk } from '../../rights'
import { rightsTo } from '../controllers/detail_surat_masuk_controller'
import { TujuanController } from '../controllers/tujuan_controller'

type Props = {
  title: string
  id: string
  /** What somebody needs who opens the page. */
  right: keyof ReturnType<typeof rightsToSuratMasuk>
  /**
   * Called only when the right is there, so the content need not check it again.
   */
  children: (surat: SuratMasukModel, c: TujuanController) => ReactNode
}

/** A page on which those in charge of a letter choose where it goes. */
export const OwnLetter = (props: Props) => <PageFor title={props.title}>{() => <Loaded {...props} />}</PageFor>

function Loaded({ title, id, right, children }: Props) {
  const c = useController(TujuanController, id)
  // The rights depend on the letter, so they can be checked only once it is loaded.
  return (
    <RemotePage title={title} data={c.surat}>
      {(surat) => (rightsTo(surat)[right] ? children(surat, c) : <DenyAccessPage />)}
    </RemotePage>
  )
}
