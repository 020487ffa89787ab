/*
 * Shows the presence code of a session large on the screen, with the name and day of the session
 * below it. `WithSession` hands the session to `Code`, whose controller supplies the address of
 * the picture as `urlQr`. On leaving, the data shown elsewhere is refreshed.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { CodePicture } from '@/components/media/code_picture'
import { useAwakeScreen } from '@/platform/awake'
import { useBrightScreen } from '@/platform/brightness'
import { useController } from '@/state/registry'
import { refreshShown } from '@/state/shown'
import { DateHelper } from '@/utils/date_helper'
import type { PageProps } from '@/utils/route'
import { isLeading, WithSession } from '../components/with_session'
import { CreateQRController } from '../controllers/create_qr_controller'
import type { DetailSessionModel } from '../models/session_model'

const TITLE = 'QR Presensi'

/** Held up to the participants, who read it with their own phones. */
export default function CreateQRPage({ arg }: PageProps<'/create-qr-page'>) {
  return (
    <WithSession id={arg} title={TITLE} isFor={isLeading}>
      {(session) => <Code session={session} />}
    </WithSession>
  )
}

const Code = observer(function Code({ session }: { session: DetailSessionModel }) {
  // Both hooks belong to `Code` and not to the page around it, so they take effect only once there
  // is a session to show a code for.
  useAwakeScreen()
  useBrightScreen()
  const { urlQr } = useController(CreateQRController, session)
  // Meanwhile people have said that they are there.
  useEffect(() => () => void refreshShown(true), [])
  // A retry from the picture reloads `urlQr` itself, so it asks for the address again.
  return (
    <Page title={TITLE}>
      <PageBody>
        <RemoteView data={urlQr} skeleton={<Skeleton count={1} block={styles.code} />}>
          {(address) => <CodePicture address={address} onRetry={urlQr.reload} />}
        </RemoteView>
        <AppText role="heading" variant="headlineLarge" style={styles.centred}>
          {session.nama}
        </AppText>
        <AppText style={styles.centred}>{DateHelper.dateByDay(session.tanggal)}</AppText>
      </PageBody>
    </Page>
  )
})

/**
 * `code` keeps the placeholder square, as wide as the page allows up to 400: 360 by 360 where 360
 * is free, 400 by 400 on a tablet.
 */
const styles = StyleSheet.create({
  code: { alignSelf: 'center', width: '100%', maxWidth: 400, height: 'auto', aspectRatio: 1 },
  centred: { textAlign: 'center' },
})
