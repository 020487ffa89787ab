/*
 * Opens a membership card by one of two ways: straight from the copy on the device, or through
 * MemberPage, which supplies the member's number first. Both end in KtaView, whose controller
 * loads the card.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { MemberPage } from '@/members/components/member_page'
import { useController } from '@/state/registry'
import { Preferences } from '@/utils/preferences'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { KtaCard } from '../components/kta_card'
import { KtaController } from '../controllers/kta_controller'

const TITLE = 'Kartu Tanda Anggota'

/** The own card opens without a network once it has been seen. */
export default function HomeVantrelPage({ arg }: PageProps<'/home-vantrel-page'>) {
  // Read once, when the page mounts. A card stored while the page is open therefore does not
  // switch it to the other way and mount the view anew.
  const [kept] = useState(Preferences.getKta)
  // Without an argument the page is about whoever is signed in. `isMe` can be set here because
  // KtaController stores only the own card.
  if (kept && kept.userId === (arg ?? Preferences.getUserId())) return <KtaView id={kept.id} isMe />
  return (
    <MemberPage title={TITLE} userId={arg}>
      {({ id, isMe }) => <KtaView id={id} isMe={isMe} />}
    </MemberPage>
  )
}

const KtaView = observer(function KtaView({ id, isMe }: { id: number; isMe: boolean }) {
  const c = useController(KtaController, id)
  // Undefined until a card is recalled or loaded; the transcript button waits for it, as its file
  // name needs `nama`.
  const { value: kta } = c.card
  return (
    <Page
      title={TITLE}
      action={
        isMe &&
        kta && <CustomButtonAction label="Transkrip" icon="download" onPressed={() => c.downloadTranskrip(kta)} />
      }
    >
      <PageBody>
        <RemoteView data={c.card} skeleton={<Skeleton count={1} block={{ height: Sizes.size200 }} />}>
          {(kta) => <KtaCard kta={kta} isMe={isMe} />}
        </RemoteView>
      </PageBody>
    </Page>
  )
})
