/*
 * Shows the contingents of an event, with a recap of totals above, a search field and, when there
 * are options for it, a kwartir filter. Two wrappers come first, DalamAcara for the event and
 * RemotePage for the profile, and the controller is asked for inside them. PesertaGiatController
 * then feeds everything: the recap loads apart from the list, search and filter act through the
 * controller, and pulling to refresh calls its reload. A tapped row carries the event and the
 * contingent on to the participants page.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomSearch } from '@/components/forms/custom_search'
import { CardRow } from '@/components/frame/card'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { session } from '@/controllers/user_controller'
import { Refresh } from '@/platform/refresh'
import { ScrollArea } from '@/platform/scroll_area'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DalamAcara } from '../../component/dalam_acara'
import { RekapPeserta } from '../../component/rekap_peserta'
import { PesertaGiatController } from '../../controllers/peserta_giat_controller'
import type { Acara } from '../../models/acara_model'
import type { PesertaGiat } from '../../models/peserta_giat_model'

/**
 * Shared by both wrappers and the finished page, so the heading stays the same while one gives way
 * to the next.
 */
const TITLE = 'Peserta Giat'

/** Who comes to an event, by contingent. */
export default function PesertaGiatPage({ arg }: PageProps<'/giat-peserta'>) {
  // The inner function ignores the profile it could be given; RemotePage is there to hold
  // Kontingen back until the profile has been dealt with. The event passed down is the one
  // DalamAcara supplies, not the raw route argument.
  return (
    <DalamAcara onlyAdmin acara={arg} title={TITLE}>
      {(acara) => (
        <RemotePage title={TITLE} data={session().profile}>
          {() => <Kontingen acara={acara} />}
        </RemotePage>
      )}
    </DalamAcara>
  )
}

const Kontingen = observer(function Kontingen({ acara }: { acara: Acara }) {
  const styles = useStyles()
  // The controller is looked up with the event object itself. Its recap is drawn as a part of the
  // page with its own skeleton, so the list below does not depend on the recap having arrived.
  const c = useController(PesertaGiatController, acara)
  return (
    <Page title={TITLE}>
      <ScrollArea
        above={
          <View style={styles.rekap}>
            <AppText role="heading" variant="headlineMedium">
              Total Disetujui/Mendaftar
            </AppText>
            <RemoteView isPart data={c.rekapGiat} skeleton={<Skeleton count={1} block={styles.tiles} />}>
              {(rekap) => <RekapPeserta rekap={rekap} />}
            </RemoteView>
          </View>
        }
        pinned={
          <View style={styles.pinned}>
            <CustomSearch
              isInstant
              hint="Cari kontingen"
              initial={c.pesertaGiatList.keyword}
              onSubmitted={c.pesertaGiatList.search}
            />
          </View>
        }
        refresh={<Refresh onRefresh={c.reload} />}
      >
        <PagedListView
          list={c.pesertaGiatList}
          empty="Belum ada data"
          header={c.kwartirOptions && <Saringan filter={c.filter} kwartirOptions={c.kwartirOptions} />}
          row={(kontingen) => <ItemKontingen acara={acara} kontingen={kontingen} />}
        />
      </ScrollArea>
    </Page>
  )
})

/**
 * Required strips the optional mark from the picked members. The caller renders the filter just
 * when kwartirOptions is truthy, so inside it the options can be used without another check.
 */
type SaringanProps = Required<Pick<PesertaGiatController, 'filter' | 'kwartirOptions'>>

/**
 * The dropdown writes the choice into the filter form, and filter.apply then runs as the change
 * handler. Without that call the field would change while nothing told the filter to act on it.
 */
function Saringan({ filter, kwartirOptions }: SaringanProps) {
  return (
    <CustomDropdownSimple
      field={filter.form.fields.kwartir}
      items={kwartirOptions}
      hint="Semua"
      onChanged={filter.apply}
    />
  )
}

/**
 * The route argument holds both objects because the next page needs the event for its DalamAcara
 * wrapper and the contingent for its title and lookup.
 */
function ItemKontingen({ acara, kontingen }: { acara: Acara; kontingen: PesertaGiat }) {
  const styles = useStyles()
  return (
    <CardRow onTap={() => Nav.to('/giat-peserta-kontingen', { acara, kontingen })} style={styles.item}>
      <View style={styles.texts}>
        <AppText variant="headlineMedium">{kontingen.kontingen}</AppText>
        <AppText color="inverseSurface">Total : {kontingen.total}</AppText>
      </View>
      <AppText variant="labelLarge" color="primary">
        Detail
      </AppText>
    </CardRow>
  )
}

/**
 * The pinned strip has a background of its own so that rows scrolling behind it don't show
 * through. The tiles style sets the height of the recap skeleton, which reserves room before the
 * totals arrive.
 */
const useStyles = themed((colors) => ({
  rekap: { gap: Sizes.size12, paddingVertical: Sizes.size8, paddingHorizontal: Sizes.paddingHorizontalPage },
  tiles: { height: Sizes.size140 },
  pinned: {
    flexDirection: 'row',
    paddingTop: Sizes.size8,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    backgroundColor: colors.background,
  },
  item: { width: '100%' },
  texts: { flex: 1, gap: Sizes.size4 },
}))
