/*
 * Picks what the awards screen shows from the period and the rights of the user. Behind the
 * profile, Periode looks at activePelaksanaan: no period gives a waiting card, one that is not
 * active goes to AvailableZemka, and an active one leads admins to the proposal and approval
 * sections and others to their own proposal. From the AvailableZemka card an admin opens the
 * feature with onStartZemka.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTabBar } from '@/components/frame/custom_tab_bar'
import { Page } from '@/components/frame/page'
import { PageWait, RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { getTimeNow } from '@/utils/clock'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { PengajuanMandiriZemka } from '../components/pengajuan_mandiri_zemka'
import { PengajuanSection } from '../components/pengajuan_section'
import { Notice, PeriodCard } from '../components/period_card'
import { PersetujuanSection } from '../components/persetujuan_section'
import { ZemkaMainController } from '../controllers/zemka_main_controller'
import type { DetailPelaksanaan } from '../models/pelaksanaan_model'
import { isAdminZemka, ownLevel } from '../rights'

const TITLE = 'Tanda Penghargaan'
const NOT_YET = 'Anda belum bisa mengakses fitur ini dikarenakan belum dimulai'

/** The awards of this year, for whoever proposes, decides or waits. */
export default function ZemkaMainPage() {
  return (
    <RemotePage title={TITLE} data={session().profile}>
      {() => (
        <Page title={TITLE}>
          <Periode />
        </Page>
      )}
    </RemotePage>
  )
}

function Periode() {
  const { activePelaksanaan } = useController(ZemkaMainController)
  return (
    <RemoteView data={activePelaksanaan} skeleton={<PageWait />}>
      {(periode) => {
        // The missing period has to be ruled out first, since the lines below read is_active and
        // name from it. The rights are asked here just for an active period; AvailableZemka asks
        // for them itself.
        if (!periode) return <PeriodCard name={`${getTimeNow().getFullYear()}`} status="Belum Dimulai" text={NOT_YET} />
        if (!periode.is_active) return <AvailableZemka periode={periode} />
        if (isAdminZemka()) return <AvailableZemkaStart />
        return <PengajuanMandiriZemka name={periode.name} />
      }}
    </RemoteView>
  )
}

/**
 * The body one level down: 'dolvek' opens the feature for 'kwarda', 'kwarda' for 'kwarcab'. A
 * level not listed falls back to 'kwarran' where this is read.
 */
const lower: Record<string, string> = { dolvek: 'kwarda', kwarda: 'kwarcab' }
/**
 * Lowercases first, so 'KOTA BARU' becomes 'kota baru' and then 'Kota Baru'. A match after a space
 * includes that space, which toUpperCase leaves as it is.
 */
const capitalised = (name: string) => name.toLowerCase().replace(/(^|\s)\S/g, (letter) => letter.toUpperCase())

/** It runs, but has not begun for the body of the person. */
const AvailableZemka = observer(function AvailableZemka({ periode: { name } }: { periode: DetailPelaksanaan }) {
  const { onStartZemka } = useController(ZemkaMainController)
  if (!isAdminZemka()) return <PeriodCard name={name} status="Belum Mulai" text={NOT_YET} />
  const bodies = `${lower[ownLevel()] ?? 'kwarran'} di ${capitalised(session().user?.pangkalan ?? '')}`
  return (
    <PeriodCard
      name={name}
      status="Telah dibuka"
      text={`Mulai untuk membuka akses fitur tanda penghargaan gerakan vantrel ${name}`}
    >
      <Notice>
        <AppText variant="bodyLarge">
          {`Dengan menekan mulai maka akses fitur Tanda Penghargaan untuk semua ${bodies} akan dibuka.`}
        </AppText>
      </Notice>
      <CustomButtonPrimary label="Mulai" onPressed={onStartZemka} />
    </PeriodCard>
  )
})

/** A kwarran proposes, and decides on nothing. */
function AvailableZemkaStart() {
  const styles = useStyles()
  const { openTab } = useController(ZemkaMainController)
  const [tab, setTab] = useState(0)
  // The choice goes to two places: setTab switches the section drawn here, openTab tells the
  // controller. Tab 0 is shown at first without a call to openTab from here.
  const open = (index: number) => {
    setTab(index)
    openTab(index)
  }
  // Has to come after the hooks, since React needs the same hooks to run on every render, whatever
  // the level.
  if (ownLevel() === 'kwarran') return <PengajuanSection />
  return (
    <View style={styles.pages}>
      <View style={styles.bar}>
        <CustomTabBar labels={['Pengajuan', 'Persetujuan']} index={tab} onTap={open} />
      </View>
      {tab ? <PersetujuanSection /> : <PengajuanSection />}
    </View>
  )
}

const useStyles = themed(() => ({
  pages: { flex: 1 },
  bar: { paddingHorizontal: Sizes.paddingHorizontalPage, paddingVertical: Sizes.size4 },
}))
