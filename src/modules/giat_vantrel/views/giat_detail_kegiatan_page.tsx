/*
 * Shows one activity in full, loaded by its id, with its report, gallery and posts. It can be
 * opened on its own or from a feed post, which then fills in what the record lacks. The completed
 * copy, shown, goes to the sections and to deletion, so they all work with the same feed key.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { FailedNotice } from '@/components/loading/failed_notice'
import { Bars, Block, Skeleton } from '@/components/loading/skeleton'
import type { FeedModel } from '@/posts/models/feed_model'
import { useController } from '@/state/registry'
import { DateHelper, formatDateRangeV2 } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { DetailKegiatan } from '../component/detail_kegiatan'
import { GaleriSection } from '../component/galeri_section'
import { LaporanSection } from '../component/laporan_section'
import { OpsiKegiatan } from '../component/opsi_kegiatan'
import { IkutKegiatan, PostKegiatan } from '../component/post_kegiatan'
import { DetailKegiatanController } from '../controllers/detail_kegiatan_controller'
import { isPenyelenggara } from '../controllers/hak_kelola'
import { isDraft, type KegiatanModel } from '../models/kegiatan_model'

type Props = {
  arg: number
  title?: string
  /** The post from which somebody comes: it names the hours, too, and who holds it. */
  post?: FeedModel
}

export default observer(function GiatDetailKegiatanPage({ arg: id, title = 'Detail Kegiatan', post }: Props) {
  const c = useController(DetailKegiatanController, id)
  const { kegiatan } = c
  return (
    <RemotePage title={title} data={kegiatan} skeleton={<Menunggu />}>
      {(record) => {
        // The record's own key wins, and the post's key steps in when the record has none. Using
        // || and not ?? also passes over an empty key. The spread makes a copy, so the loaded
        // record stays as it was.
        const shown = { ...record, feed_key: record.feed_key || (post?.key ?? '') }
        // The post's times are preferred if it has a start. Otherwise waktuOf joins the first and
        // last date with a dash, or gives the single day when tanggal_mulai is missing. The notice
        // with its retry appears when a recalled record is on show and loading has failed, so the
        // page stays readable. Joining needs a feed key and an activity that is no draft; the
        // posts need only the key, and the gallery only an organiser.
        return (
          <Page title={title} action={<OpsiKegiatan kegiatan={shown} onDelete={() => c.hapus(shown)} />}>
            <PageBody>
              <DetailKegiatan
                kegiatan={shown}
                waktu={post?.waktuMulai ? formatDateRangeV2(post.waktuMulai, post.waktuSelesai) : waktuOf(shown)}
                penyelenggara={post?.penyelenggaraName}
              />
              {/* A list knows little of it. */}
              {kegiatan.isRecalled && kegiatan.error && (
                <FailedNotice isCompact error={kegiatan.error} onRetry={kegiatan.reload} />
              )}
              {!isDraft(shown) && shown.feed_key && <IkutKegiatan kegiatan={shown} />}
              <LaporanSection kegiatan={shown} />
              {isPenyelenggara(shown) && <GaleriSection id={id} />}
              {shown.feed_key && <PostKegiatan kegiatan={shown} />}
            </PageBody>
          </Page>
        )
      }}
    </RemotePage>
  )
})

/** A list knows one day only. */
const waktuOf = ({ tanggal_kegiatan, tanggal_mulai, tanggal_selesai }: KegiatanModel) =>
  tanggal_mulai
    ? [tanggal_mulai, tanggal_selesai].map(DateHelper.longDate).join(' - ')
    : DateHelper.longDate(tanggal_kegiatan)

/**
 * Stands in for the page body until there is a record: one block for the picture, then four bars
 * of text.
 */
const Menunggu = () => (
  <PageBody>
    <Skeleton count={1}>
      <Block style={{ height: Sizes.size260 }} />
      <View style={{ height: Sizes.size24 }} />
      <Bars widths={['60%', '100%', '100%', '40%']} height={Sizes.size16} />
    </Skeleton>
  </PageBody>
)
