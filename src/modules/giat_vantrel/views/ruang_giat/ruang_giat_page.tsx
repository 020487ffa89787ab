/*
 * Lists the giat of an acara day by day, narrowed by a nomorUrut and a search word. DalamAcara
 * gives the acara, RemotePage waits for the data of KelompokGiatController, and only then does
 * Ruang read nomorUrut and ask RuangGiatController for the matching list. PilihNomorUrut works on
 * that same group controller, while the search word is state of Ruang itself. A tap on a giat
 * opens its sheet.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { CustomSearch } from '@/components/forms/custom_search'
import { Card } from '@/components/frame/card'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openSheetGiat } from '../../component/aktivitas_sheet'
import { DalamAcara } from '../../component/dalam_acara'
import { PilihNomorUrut } from '../../component/pilih_nomor_urut'
import { TandaGiat } from '../../component/tanda_giat'
import { RuangGiatController } from '../../controllers/jadwal_giat_controller'
import { KelompokGiatController } from '../../controllers/kelompok_giat_controller'
import type { Acara } from '../../models/acara_model'
import type { Giat } from '../../models/sesi_giat_model'
import { PrimaryTag1 } from '../../widget/primary_tag'

type Props = { acara: Acara; title: string }

/** The whole programme of a group, in which participants choose their activities. */
export default function RuangGiatPage({ arg, title = 'Ruang Giat' }: { arg: Acara; title?: string }) {
  return (
    <DalamAcara acara={arg} title={title}>
      {(acara) => <Kelompok acara={acara} title={title} />}
    </DalamAcara>
  )
}

/**
 * Nothing is passed down from the loaded data: Ruang asks for the controller again with the same
 * acara. This step only makes sure that nomorUrut is not read before the data is there.
 */
function Kelompok({ acara, title }: Props) {
  const { data } = useController(KelompokGiatController, acara)
  return (
    <RemotePage title={title} data={data}>
      {() => <Ruang acara={acara} title={title} />}
    </RemotePage>
  )
}

const Ruang = observer(function Ruang({ acara, title }: Props) {
  const styles = useStyles()
  const kelompok = useController(KelompokGiatController, acara)
  const noUrut = kelompok.nomorUrut?.id
  // Organisers look for the same in one group after another.
  const [cari, setCari] = useState('')
  // The controller is asked for by noUrut and cari, so another choice or another word means
  // another list. The key of PagedListView is made of the same pair: 7 and api give 7/api, and an
  // emptied search gives 7/. A new key makes the view start afresh, without the scroll position of
  // the list before.
  const { listSesiMap: list } = useController(RuangGiatController, acara.id, noUrut, cari)
  // The search field stands outside the keyed list, so its text and focus outlast each new result.
  return (
    <Page title={title}>
      <View style={styles.head}>
        <View style={styles.search}>
          <CustomSearch isInstant hint="Cari apa.." onSubmitted={setCari} />
        </View>
        <PilihNomorUrut c={kelompok} />
      </View>
      <PagedListView
        key={`${noUrut}/${cari}`}
        list={list}
        empty="Belum ada data"
        row={({ tanggal_sesi, giat }) => (
          <View style={styles.day}>
            <IconText icon="calendar" text={DateHelper.dateByDay(tanggal_sesi)} />
            {giat.map((one) => (
              <ItemGiat key={one.id} giat={one} isPeserta={!acara.isAdmin} onTap={() => openSheetGiat(acara, one.id)} />
            ))}
          </View>
        )}
      />
    </Page>
  )
})

/**
 * Admins do not choose activities, so for them the row about the own choice is left out. Whether
 * places are free is shown to both.
 */
function ItemGiat({ giat, isPeserta, onTap }: { giat: Giat; isPeserta: boolean; onTap: () => void }) {
  const styles = useStyles()
  const { nama_giat, is_exists_follow, giat_follow, tersedia } = giat
  // A giat_follow named Memasak gives "Giat sudah diikuti - Memasak". Without a name the filter
  // drops the second part, and no dash is left hanging. The text is used only if is_exists_follow
  // is set.
  const followed = ['Giat sudah diikuti', giat_follow?.nama_giat].filter(Boolean).join(' - ')
  return (
    <CustomOnTap onTap={onTap}>
      <Card>
        <AppText variant="headlineLarge" numberOfLines={2}>
          {nama_giat}
        </AppText>
        {isPeserta && (
          <View style={styles.row}>
            <Icon
              name={is_exists_follow ? 'done' : 'info'}
              size={Sizes.size18}
              color={is_exists_follow ? 'secondary' : 'tertiary'}
            />
            <AppText style={styles.text}>{is_exists_follow ? followed : 'Belum memilih aktivitas'}</AppText>
          </View>
        )}
        <TandaGiat giat={giat}>
          <PrimaryTag1 isFilled={tersedia} text={tersedia ? 'Tersedia' : 'Penuh'} />
        </TandaGiat>
      </Card>
    </CustomOnTap>
  )
}

/**
 * With flex 1, text takes the width beside the icon, so a long name wraps there and does not run
 * out of the card.
 */
const useStyles = themed(() => ({
  head: { paddingHorizontal: Sizes.paddingHorizontalPage },
  search: { flexDirection: 'row' },
  day: { gap: Sizes.size12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  text: { flex: 1 },
}))
