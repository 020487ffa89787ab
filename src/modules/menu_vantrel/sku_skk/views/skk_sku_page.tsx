/*
 * Works out which member is meant from the route argument and the session's profile, then shows
 * that member in three tabs. The outer RemotePage supplies the profile; its numbers and the kind
 * of member settle the id and the first tab that Member gets. Member takes one controller for the
 * id, whose userSku feeds the inner RemotePage, while the SKU and SKK tabs receive the controller
 * itself. A young member whose record says 'ready' is asked about Garuda, and a yes moves the tabs
 * to SKU.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { IconButton } from '@/components/buttons/icon_button'
import { Hinted } from '@/components/coachmark/hinted'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { TabPages } from '@/components/frame/tab_pages'
import { NotifyText } from '@/components/label/notify_text'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { askForGaruda } from '../component/garuda_prompt'
import { ItemBiodataSkuSkk } from '../component/item_biodata_sku_skk'
import { ItemSkk } from '../component/item_skk'
import { SkuTab } from '../component/sku_tab'
import { SkuSkkControlller } from '../controllers/sku_skk_controlller'

const TITLE = 'Profil SKU & SKK'

/** Leaders open it with the number of a member, others without one: it is about them. */
export default function SkkSkuPage({ arg }: PageProps<'/skk-sku-page'>) {
  return (
    <RemotePage title={TITLE} data={session().profile}>
      {({ id: ownId, userId, jenisAnggota }) => {
        // An arg equal to userId stands for the profile's own id; '42' gives 42; a missing or
        // non-numeric arg falls back to the own id.
        const isYoung = jenisAnggota === 'Muda'
        // Accounts may go by a number of their own.
        const id = arg === userId ? ownId : Number(arg) || ownId
        // The way from the own profile names the account, and is the one to the requirements.
        const initial = isYoung && arg === userId ? 'SKU' : 'Biodata'
        // An id of 0 or none ends here, so Member and its controller get a real number.
        return id ? <Member id={id} isYoung={isYoung} initial={initial} /> : <Nobody />
      }}
    </RemotePage>
  )
}

const Nobody = () => (
  <Page title={TITLE}>
    <NotifyText title="Data tidak ditemukan" showImage />
  </Page>
)

type Props = { id: number; isYoung: boolean; initial: string }

const Member = observer(function Member({ id, isYoung, initial }: Props) {
  const c = useController(SkuSkkControlller, id)
  // Holds where the tabs open. It is also the key of TabPages, so setting another value mounts
  // them anew at that tab; a new initial alone need not move tabs already mounted.
  const [tab, setTab] = useState(initial)
  const user = c.userSku.value
  const isReady = isYoung && user?.is_garuda === 'ready'
  // The empty list starts this once per mount, and void keeps the call's result from being taken
  // as a cleanup.
  useEffect(() => void TutorialController.startCoachMark('SkuSkk'), [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once, when the way is open
  useEffect(() => {
    if (isReady && user) askForGaruda(user).then((isInterested) => isInterested && setTab('SKU'))
  }, [isReady])
  const requirements = (
    <Hinted hint="hintGaruda" text="Syarat Vantrel Garuda">
      <IconButton
        icon="info"
        color="tertiary"
        label="Syarat Vantrel Garuda"
        onTap={() => Nav.to('/syarat-vantrel-garuda-page')}
        isAtEnd
      />
    </Hinted>
  )
  return (
    <RemotePage title={TITLE} data={c.userSku}>
      {(user) => (
        <Page title={TITLE} action={isYoung && requirements}>
          <TabPages
            key={tab}
            initial={tab}
            tabs={[
              { label: 'Biodata', targetKey: 'sku-skk/biodata', page: () => <ItemBiodataSkuSkk user={user} /> },
              { label: 'SKU', targetKey: 'sku-skk/sku', page: () => <SkuTab c={c} /> },
              { label: 'SKK', targetKey: 'sku-skk/skk', page: () => <ItemSkk c={c} /> },
            ]}
          />
        </Page>
      )}
    </RemotePage>
  )
})
