/*
 * Lists letters of one kind under a single tab and opens the one that is tapped. The kind picks
 * both the controller that supplies the letters and the title.
 */
import { Page } from '@/components/frame/page'
import { useController } from '@/state/registry'
import { LetterList } from '../components/letter_list'
import { SuratItem } from '../components/surat_item'
import { type Kind, TanggapanController } from '../controllers/tanggapan_controller'

/**
 * Indexed by kind, so a new Kind needs a title here.
 */
const titles = { disposisi: 'Surat Disposisi', tanggapan: 'Tanggapan Surat' }

/** The letters that somebody was given to deal with, or to answer. */
export default function TanggapanPage({ kind }: { kind: Kind }) {
  const { letters, open } = useController(TanggapanController, kind)
  const title = titles[kind]
  return (
    <Page title={title}>
      <LetterList
        lists={letters}
        tabs={{ '': title }}
        empty="Belum ada surat"
        showSearchButton
        row={(surat) => <SuratItem surat={surat} onTap={open} />}
      />
    </Page>
  )
}
