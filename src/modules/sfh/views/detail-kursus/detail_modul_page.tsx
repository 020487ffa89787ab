/*
 * Shows one module in two tabs below its progress bar: the materials to work through and the text
 * about the module. The materials are loaded by one Remote, which also supplies the name and
 * percentage above the tabs, so the tabs appear only once it has a value. The description comes
 * from a second Remote.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { EmptyList } from '@/components/empty_state/empty_list'
import { Page } from '@/components/frame/page'
import { PageWait } from '@/components/frame/remote_page'
import { TabPages } from '@/components/frame/tab_pages'
import { RemoteView } from '@/components/loading/remote_view'
import { HtmlView } from '@/components/media/html_view'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { MateriSection } from '../../components/materi_section'
import { useNamaKursus } from '../../components/nama_kursus'
import { ProgressBarDetail } from '../../components/progress_bar_detail'
import { DetailModulController } from '../../controllers/detail_modul_controller'

/** One module: what there is to do in it, and what it is about. */
export default observer(function DetailModulPage({ arg }: PageProps<'/detail-modul-page'>) {
  const styles = useStyles()
  // modulId alone picks the controller; kursusId serves the title and is passed along when an item
  // is opened.
  const { kursusId, modulId } = arg
  const title = useNamaKursus(kursusId)
  const { detailMateri, detailModul, openSubMateri } = useController(DetailModulController, modulId)
  return (
    <Page isPersonal title={title}>
      <RemoteView data={detailMateri} skeleton={<PageWait />}>
        {({ nama_modul, persentase_modul, materi }) => (
          <TabPages
            above={
              <View style={styles.block}>
                <ProgressBarDetail title={nama_modul} percentage={persentase_modul} label="Progres Modul" />
              </View>
            }
            tabs={[
              {
                label: 'Materi',
                // MateriSection reports just the material and the item. The course id is added
                // here because the controller knows only its module, and it adds that id itself.
                page: () => (
                  <MateriSection
                    materi={materi}
                    onTap={(materiId, subMateriId) => openSubMateri({ kursusId, materiId, subMateriId })}
                  />
                ),
              },
              {
                label: 'Detail',
                // The description has a RemoteView of its own, so waiting for it or failing to get
                // it leaves the materials tab usable. An empty text shows the empty state instead
                // of a blank page.
                page: () => (
                  <View style={styles.block}>
                    <RemoteView data={detailModul}>
                      {({ deskripsi }) =>
                        deskripsi ? <HtmlView html={deskripsi} /> : <EmptyList showImage title="Belum ada deskirpsi" />
                      }
                    </RemoteView>
                  </View>
                ),
              },
            ]}
          />
        )}
      </RemoteView>
    </Page>
  )
})

const useStyles = themed(() => ({ block: { padding: Sizes.paddingHorizontalPage } }))
