/*
 * Gathers what a screen shows when there is no ordinary content: loading, failure, an empty list,
 * a locked profile or denied access. Two small loaders imitate a server, one answering and one
 * failing after two seconds, so RemoteView can be watched going from skeleton to result. The other
 * entries are static and take fixed texts.
 */
import { useState } from 'react'
import { CenteredEmptyList, EmptyList } from '@/components/empty_state/empty_list'
import { Card } from '@/components/frame/card'
import { PictureHeading } from '@/components/frame/picture_heading'
import { AppText } from '@/components/label/app_text'
import { NotifyText } from '@/components/label/notify_text'
import { FailedNotice } from '@/components/loading/failed_notice'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { CustomDenyAccess } from '@/components/widgets/custom_deny_access'
import { LockWidgetPrivacy } from '@/components/widgets/lock_widget_privacy'
import { DirectoryAsset } from '@/constants/directory_asset'
import { OFFLINE } from '@/services/repository/request'
import { Remote } from '@/state/remote'
import { pause } from '@/utils/utility'

const answer = async () => {
  await pause(2000)
  return 'Jawaban server'
}
/**
 * The declared return type matches that of `answer`, although this function never returns. Both
 * loaders can thus sit in one array and share one render function.
 */
const fail = async (): Promise<string> => {
  await pause(2000)
  throw new Error('Terjadi kesalahan, silahkan coba lagi')
}

export default {
  RemoteView() {
    // Made once in the initialiser; creating them in the render body would replace both Remotes on
    // every redraw and lose their results.
    const [remotes] = useState(() => [new Remote(answer), new Remote(fail)])
    return remotes.map((remote, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they never move
      <RemoteView key={index} data={remote} skeleton={<Skeleton count={1} />}>
        {(text) => <AppText>{text}</AppText>}
      </RemoteView>
    ))
  },
  // Compares an ordinary error text, the shared `OFFLINE` value and the compact form inside a
  // card. Retrying does nothing here.
  FailedNotice: () => (
    <>
      <FailedNotice error="Terjadi kesalahan, silahkan coba lagi" onRetry={() => {}} />
      <FailedNotice error={OFFLINE} onRetry={() => {}} />
      <Card>
        <FailedNotice isCompact error="Terjadi kesalahan, silahkan coba lagi" onRetry={() => {}} />
      </Card>
    </>
  ),
  NotifyText: () => (
    <>
      <NotifyText title="Belum ada kegiatan" />
      <NotifyText showImage title="Belum ada kegiatan" subtitle="Kegiatan yang Anda ikuti akan muncul di sini" />
    </>
  ),
  'EmptyList, CenteredEmptyList': () => (
    <>
      <EmptyList title="Belum ada kegiatan" subtitle="Kegiatan yang Anda ikuti akan muncul di sini" />
      <CenteredEmptyList message="Belum ada pengikut" />
    </>
  ),
  // The picture is given as an asset path, and the component receives title and text separately.
  PictureHeading: () => (
    <PictureHeading
      image={DirectoryAsset.lockPass}
      title="Lupa kata sandi"
      text="Kami mengirim tautan ke alamat email Anda."
    />
  ),
  LockWidgetPrivacy,
  CustomDenyAccess,
}
