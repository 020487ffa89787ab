import { Page } from '@/components/frame/page'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { LetterList } from '../components/letter_list'
import { SuratItem } from '../components/surat_item'
import { type Kind, TanggapanController } from '../controllers/tanggapan_controller'
import type { SuratMasukModel } from '../models/surat_masuk_model'

const kinds = {
  disposisi: { title: 'Surat Disposisi', detail: '/detail-surat-masuk-disposisi-page' },
  tanggapan: { title: 'Tanggapan Surat', detail: '/detail-surat-masuk-tanggapan-page' },
} as const

/** The letters that somebody was given to deal with, or to answer. */
export default function TanggapanPage({ kind }: { kind: Kind }) {
  const { letters } = useController(TanggapanController, kind)
  const { title, detail } = kinds[kind]
  const open = async ({ id }: SuratMasukModel) => {
    await Nav.to(detail, `${id}`)
    letters.tabs.refresh()
  }
  return (
    <Page title={title}>
      <LetterList
        lists={letters}
        tabs={{ '': title }}
        empty="Belum ada surat"
        showSearchButton
        row={(surat) => <SuratItem surat={surat} onTap={() => open(surat)} />}
      />
    </Page>
  )
}
