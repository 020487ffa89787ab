/*
 * Builds the start page for letters and memos: counts of incoming and outgoing mail, and rows that
 * lead to the other lists. Home loads one shared set of counts, and the cards and rows read it
 * from the same controller. What office() returns decides the layout, and the tables at the top
 * decide label, picture, permission and badge of each entry. Every tap passes a permission check
 * before it navigates.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { Guide } from '@/components/coachmark/guide'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { Card, CardRow } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { NumberDisc } from '@/components/label/number_disc'
import { FailedNotice } from '@/components/loading/failed_notice'
import { useLoaded } from '@/components/loading/use_loaded'
import { PageFor } from '@/components/pages/page_for'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { TargetKey } from '@/controllers/tutorial/tours'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DedurazidoController } from '../controllers/vadozarav_controller'
import type { BerandaVadozaravModel } from '../models/letter_parts'
import { office } from '../office'

const TITLE = 'E-SURAT'

/**
 * Three memo pages share this one permission, so they open or stay shut together.
 */
const NOTA = 'api.vadozarav.get-nota'
/**
 * The paths are both the lookup keys and the targets of Nav.to. With satisfies the exact paths
 * stay known to the compiler, which lets Entry accept only pages listed here.
 */
const pages = {
  '/surat-masuk-page': { label: 'Surat Masuk', image: DirectoryAsset.mailIn, key: 'get-api-vadozarav-get-surat-masuk' },
  '/surat-keluar-page': {
    label: 'Surat Keluar',
    image: DirectoryAsset.mailOut,
    key: 'get-api-vadozarav-get-surat-keluar',
  },
  '/tanggapan-disposisi-page': {
    label: 'Surat Disposisi',
    image: DirectoryAsset.mailDisposisi,
    key: 'get-api-vadozarav-get-list-disposisi-surat-masuk',
  },
  '/tanggapan-page': {
    label: 'Tanggapan Surat',
    image: DirectoryAsset.mailTanggapan,
    key: 'get-api-vadozarav-get-list-tanggapan-surat-masuk',
  },
  '/nota-dinas-page': { label: 'Nota Dinas', image: DirectoryAsset.mailNota, key: NOTA },
  '/nota-pimpinan-page': { label: 'Nota Pimpinan', image: DirectoryAsset.mailNota, key: NOTA },
  '/nota-page': { label: 'Nota', image: DirectoryAsset.mailNota, key: NOTA },
} satisfies Record<string, { label: string; image: string; key: PermissionKey }>
/**
 * total and badge name fields of the loaded counts and hold no numbers themselves. An entry
 * without them shows no figure.
 */
type Entry = { page: keyof typeof pages; total?: keyof BerandaVadozaravModel; badge?: keyof BerandaVadozaravModel }

const masuk: Entry = { page: '/surat-masuk-page', total: 'jumlah_surat_masuk', badge: 'jumlah_surat_masuk_unread' }
const keluar: Entry = { page: '/surat-keluar-page', total: 'jumlah_surat_keluar', badge: 'jumlah_surat_keluar_unread' }
/**
 * "others" is used when isKwartir is true and "national" when it is false. The national list
 * leaves out masuk and keluar because Home draws those as cards above it; adding them here would
 * show them twice.
 */
const menus: Record<'national' | 'others', Entry[]> = {
  national: [
    { page: '/tanggapan-disposisi-page' },
    { page: '/tanggapan-page' },
    { page: '/nota-pimpinan-page' },
    { page: '/nota-page' },
  ],
  others: [masuk, keluar, { page: '/nota-dinas-page', badge: 'jumlah_nota' }],
}
/**
 * Only these two pages are stops of the guided tour. For other pages the lookup gives undefined as
 * the target key.
 */
const targetKeys: { [P in Entry['page']]?: TargetKey } = {
  '/surat-masuk-page': 'surat/masuk',
  '/surat-keluar-page': 'surat/keluar',
}

/** The way to all letters and memos, and how many of them wait. */
export default function VadozaravPage() {
  return <PageFor title={TITLE}>{() => <Home />}</PageFor>
}

/**
 * Starts the loading of the counts for the whole page. The failure notice needs an error and no
 * value, so a failed reload leaves earlier counts on screen without it.
 */
const Home = observer(function Home() {
  const styles = useStyles()
  const { beranda } = useController(DedurazidoController)
  useLoaded(beranda)
  const { isKwartir } = office()
  // Runs once after the first render. The void drops the call's result, because React would take a
  // returned value for a cleanup function.
  useEffect(() => void TutorialController.startCoachMark('Vadozarav'), [])
  return (
    <Page
      title={TITLE}
      action={
        <Guide
          hint="hintSurat"
          after={500}
          stays={7000}
          icon="file"
          label="Panduan Penggunaan"
          file="manual_book_e_surat.pdf"
          title="Panduan Penggunaan E-Surat"
        />
      }
    >
      <PageBody>
        <View style={styles.banner}>
          <AssetPicture assetPath={DirectoryAsset.bannerDisposisi} />
        </View>
        {beranda.error && !beranda.value && <FailedNotice isCompact error={beranda.error} onRetry={beranda.reload} />}
        {!isKwartir && (
          <View style={styles.cards}>
            {[masuk, keluar].map((entry) => (
              <MailCount key={entry.page} {...entry} />
            ))}
          </View>
        )}
        {menus[isKwartir ? 'others' : 'national'].map((entry) => (
          <MenuItem key={entry.page} {...entry} />
        ))}
      </PageBody>
    </Page>
  )
})

/**
 * Returns a handler and does nothing yet. When it is called, the navigation is handed to
 * definePermissions as a callback together with the page's key.
 */
const openerOf = (page: Entry['page']) => () =>
  PermissionsMenuUtils.definePermissions(pages[page].key, () => Nav.to(page))

/**
 * A card for one mail box, used only when isKwartir is false. In the guided tour the outgoing card
 * gets the opener as its next step, while the incoming one gets none.
 */
const MailCount = observer(function MailCount({ page, total, badge }: Entry) {
  const styles = useStyles()
  const { value } = useController(DedurazidoController).beranda
  const open = openerOf(page)
  const { label, image } = pages[page]
  // A dash stands for a total that has not been loaded, while a loaded 0 is shown as 0, since ??
  // replaces only null and undefined.
  const all = (total && value?.[total]) ?? '-'
  // A missing number becomes 0, which Badge hides. With a total of 12 and no unread field the card
  // shows 12 without a disc, and its spoken label says 0 unread.
  const unread = (badge && value?.[badge]) || 0
  return (
    <SowcaseWidgetFunc
      targetKey={targetKeys[page]}
      onNext={page === '/surat-keluar-page' ? open : undefined}
      style={styles.cell}
    >
      <CustomOnTap aria-label={`${label}: ${all}, ${unread} belum dibaca`} onTap={open}>
        <Card>
          <View style={styles.row}>
            <AppText variant="headlineMedium" style={styles.label}>
              {label}
            </AppText>
            <CustomSvgAsset assetPath={image} />
          </View>
          <View style={styles.row}>
            <AppText color="primary" style={styles.total}>
              {all}
            </AppText>
            <Badge count={unread} />
          </View>
        </Card>
      </CustomOnTap>
    </SowcaseWidgetFunc>
  )
})

/**
 * The row form of an entry. It ignores total, so masuk and keluar show only their unread badge
 * here. It carries the same tour target and next step as the card, so the tour finds its stops in
 * either layout.
 */
const MenuItem = observer(function MenuItem({ page, badge }: Entry) {
  const styles = useStyles()
  const { value } = useController(DedurazidoController).beranda
  const open = openerOf(page)
  const { label, image } = pages[page]
  return (
    <SowcaseWidgetFunc targetKey={targetKeys[page]} onNext={page === '/surat-keluar-page' ? open : undefined}>
      <CardRow onTap={open}>
        <CustomSvgAsset assetPath={image} />
        <AppText variant="headlineMedium" style={styles.label}>
          {label}
        </AppText>
        <Badge count={(badge && value?.[badge]) || 0} />
      </CardRow>
    </SowcaseWidgetFunc>
  )
})

/**
 * For 0 the expression yields false, which React renders as nothing, so callers need no check of
 * their own.
 */
function Badge({ count }: { count: number }) {
  const styles = useStyles()
  return (
    count > 0 && (
      <NumberDisc color="error">
        <AppText color="white" style={styles.count}>
          {count}
        </AppText>
      </NumberDisc>
    )
  )
}

const useStyles = themed(() => ({
  banner: { aspectRatio: 2.5, borderRadius: Sizes.radiusLarge, overflow: 'hidden' },
  cards: { flexDirection: 'row', gap: Sizes.size16 },
  cell: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Sizes.size8 },
  label: { flex: 1 },
  total: { fontSize: Sizes.size28, fontWeight: '700' },
  count: { fontWeight: '600' },
}))
