/*
 * Draws the participants of one activity as rows to be ticked, with the count, the search and the
 * save button around them. DalamAcara hands over the acara; Presensi then takes one
 * GiatPresensiController and gives it to the header, the rows, the floating button and the footer,
 * so all of them work on the same ticks. A tap goes through toggle, and as long as ubahan holds
 * something, Simpan is enabled and leaving the page raises a question.
 */
import { observer } from 'mobx-react-lite'
import { useCallback } from 'react'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimary, CustomButtonPrimarySmall } from '@/components/buttons/custom_buttons'
import { FloatingButton } from '@/components/buttons/floating_button'
import { CustomSearch } from '@/components/forms/custom_search'
import { Tick } from '@/components/forms/tick_row'
import { LeaveGuard } from '@/components/frame/leave_guard'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { RemoteView } from '@/components/loading/remote_view'
import { useLoaded } from '@/components/loading/use_loaded'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { ScrollArea } from '@/platform/scroll_area'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DalamAcara } from '../../component/dalam_acara'
import { AktivitasGiatController } from '../../controllers/aktivitas_giat_controller'
import { GiatPresensiController } from '../../controllers/giat_presensi_controller'
import type { PresensiGiat, PresensiPesertaGiatModel } from '../../models/presensi_giat_model'
import { GroupColour, PrimaryTag1, PrimaryTag2 } from '../../widget/primary_tag'

/** Nearly always the names are on the phone already. */
const SHORT = 200

type Props = { c: GiatPresensiController }

/** Who is present at an activity: organisers tick them, read their cards, or show a code to them. */
export default function PresensiGiatPage({ arg }: PageProps<'/giat-presensi'>) {
  // The acara that DalamAcara hands over replaces the one in arg, so the parts below and the
  // scanning page opened from here get that one.
  return (
    <DalamAcara onlyAdmin acara={arg.acara} title="Presensi">
      {(acara) => <Presensi arg={{ ...arg, acara }} />}
    </DalamAcara>
  )
}

/**
 * This is no observer and would not learn of a change in ubahan. LeaveGuard therefore gets a
 * function, which reads the size when it is called and not when the page is drawn.
 */
function Presensi({ arg }: { arg: PresensiGiat }) {
  // The scanning page asks for its controller with the same three values in the same order. Change
  // them in both places together, or the cards read there are no longer the ones counted here.
  const c = useController(GiatPresensiController, arg.aktivitas, arg.sesi, arg.noUrut)
  // The function stays the same until c changes, so a list that compares its props has no cause to
  // draw every row again.
  const row = useCallback((peserta: PresensiPesertaGiatModel) => <ItemPeserta c={c} peserta={peserta} />, [c])
  return (
    <Page
      title="Presensi"
      action={<CustomButtonAction label="Buat QR" icon="qr-code" onPressed={() => c.tampilkanQr(arg)} />}
      floating={<PindaiKartu c={c} arg={arg} />}
      footer={<Simpan c={c} />}
    >
      <LeaveGuard isNeeded={() => c.ubahan.size > 0} question={unsaved} />
      <ScrollArea above={<Aktivitas arg={arg} />} pinned={<Ringkasan c={c} />}>
        <PagedListView
          isDivided
          list={c.peserta.list}
          skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
          row={row}
          onRefresh={c.segarkan}
        />
      </ScrollArea>
    </Page>
  )
}

/**
 * Standing outside the component, this is one and the same object at each drawing. Presensi may
 * use it from further up, because it runs only after the whole module has been read.
 */
const unsaved = { title: 'Keluar tanpa menyimpan?', subTitle: 'Presensi yang belum disimpan akan hilang', isRed: true }

/**
 * The name is looked up by the id in arg. If no activity has that id, the heading stays empty
 * while the rest still shows; without a no_urut the square falls back on the surface colour.
 */
function Aktivitas({ arg }: { arg: PresensiGiat }) {
  const styles = useStyles()
  const { giat } = useController(AktivitasGiatController, arg.giat)
  return (
    <View style={styles.aktivitas}>
      <RemoteView isPart data={giat} skeleton={null}>
        {({ aktivitas, sesi, no_urut }) => (
          <>
            <AppText role="heading" variant="headlineLarge" style={styles.name}>
              {aktivitas.find(({ id }) => id === arg.aktivitas)?.nama}
            </AppText>
            {sesi && <PrimaryTag1 isFilled text={sesi.name} />}
            <GroupColour color={no_urut?.color} />
          </>
        )}
      </RemoteView>
    </View>
  )
}

/** How many are present, and the search among them. */
const Ringkasan = observer(function Ringkasan({ c }: Props) {
  const styles = useStyles()
  // With 12 present of 40 the tag says 12 / 40, and until the first number is known it says - /
  // 40. At a total of 0 there is nobody to mark, so the button for all is left out.
  const { list, total } = c.peserta
  // Back from the code, it is asked for with the participants.
  useLoaded(c.totalPresensi, true)
  return (
    <View style={styles.pinned}>
      <View style={styles.row}>
        <CustomSearch isInstant pause={SHORT} initial={list.keyword} onSubmitted={list.search} />
      </View>
      <View style={styles.row}>
        <PrimaryTag2 count={c.totalPresensi.value} total={total} />
        <AppText style={styles.text}>Peserta</AppText>
        {total > 0 && <CustomButtonPrimarySmall label="Hadir Semua" onPressed={c.presensiAll} />}
      </View>
    </View>
  )
})

/**
 * Each row asks isHadir for itself, so a tick can redraw the row without the page. An empty nama
 * becomes a dash as well as a missing one, because of || in place of ??.
 */
const ItemPeserta = observer(function ItemPeserta({ c, peserta }: Props & { peserta: PresensiPesertaGiatModel }) {
  const styles = useStyles()
  const { nama, nta } = peserta
  return (
    <Tick title={nama || '-'} text={nta} isTicked={c.isHadir(peserta)} onTap={() => c.toggle(peserta)}>
      <View style={styles.picture}>
        <AssetPicture assetPath={DirectoryAsset.defaultUser} />
      </View>
    </Tick>
  )
})

/** Cards that wait on this phone are not forgotten. */
const PindaiKartu = observer(function PindaiKartu({ c, arg }: Props & { arg: PresensiGiat }) {
  const count = c.dataAbsen.cards.length
  // Waiting cards outweigh isKosong: with 3 of them the button stays, wide and labelled with that
  // 3, since it is the way back to them. Only with none waiting can it disappear.
  if (c.peserta.isKosong && !count) return null
  return (
    <FloatingButton
      isExtended={count > 0}
      label={count ? `${count} kartu belum disimpan` : 'Pindai Kartu'}
      icon="qr-code"
      onPressed={() => Nav.to('/giat-scan-presensi', arg)}
    />
  )
})

const Simpan = observer(function Simpan({ c }: Props) {
  // The method is handed over without its controller, so it must not depend on being called as
  // c.presensiOnebyOne(). The same holds for segarkan, search and presensiAll above.
  return <CustomButtonPrimary label="Simpan" enabled={c.ubahan.size > 0} onPressed={c.presensiOnebyOne} />
})

/**
 * The radius of picture is half its side, which together with the hidden overflow cuts the square
 * image to a circle. The minimum height of row keeps the line with the count from shrinking when
 * its button is left out.
 */
const useStyles = themed((colors) => ({
  aktivitas: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size8,
    paddingHorizontal: Sizes.paddingHorizontalPage,
  },
  // A session with a long name leaves it half of the line.
  name: { flex: 1, minWidth: '50%' },
  text: { flex: 1 },
  picture: { width: Sizes.size40, height: Sizes.size40, borderRadius: Sizes.size20, overflow: 'hidden' },
  pinned: {
    gap: Sizes.size4,
    paddingTop: Sizes.size8,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    backgroundColor: colors.background,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8, minHeight: 44 },
}))
