/*
 * Lists the approved awards of a period and takes them through sign-off: download the record, then
 * upload the signed PDF. ForAdmins and RemotePage stand before the list, and one
 * BeritaAcaraZemkaController is passed down from Periode to the header, the footer and the upload
 * sheet. Its mode, switched from the header's tabs, decides the wording of the footer button and
 * remounts the list. Pressing that button opens the sheet, whose send gets the sheet's close
 * callback.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonOutlineSmall, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { saveAs } from '@/components/dialogs/save_as'
import { CustomTabBar } from '@/components/frame/custom_tab_bar'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { Counters } from '@/components/lists/counters'
import { PagedListView } from '@/components/lists/paged_list_view'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { AwardHead, AwardRow, AwardSkeleton, AwardTotal, useAwardStyles } from '../components/award_table'
import { ForAdmins } from '../components/for_admins'
import { BeritaAcaraZemkaController, type Mode } from '../controllers/berita_acara_zemka_controller'
import type { BeritaAcaraModel } from '../models/pengajuan_model'
import { ownLevel } from '../rights'

const TITLE = 'Buat Berita Acara'
/**
 * The order is that of the tab labels in Header: index 0 is 'terima' under 'Terima', index 1 is
 * 'teruskan' under 'Teruskan'. Reordering one without the other would make a tab choose the wrong
 * mode.
 */
const modes: Mode[] = ['terima', 'teruskan']

/** What an honour council has approved, to be signed and passed on. */
export default function BeritaAcaraZemkaPage() {
  return <ForAdmins title={TITLE}>{() => <Periode />}</ForAdmins>
}

function Periode() {
  const c = useController(BeritaAcaraZemkaController)
  return (
    <RemotePage title={TITLE} data={c.pelaksanaan}>
      {() => <BeritaAcara c={c} />}
    </RemotePage>
  )
}

type Props = { c: BeritaAcaraZemkaController }

const BeritaAcara = observer(function BeritaAcara({ c }: Props) {
  const { mode, listBeritaAcara } = c
  // Until isKnown holds there is no footer button; once it does, an empty list leaves the button
  // visible but disabled.
  const { rows, isKnown } = listBeritaAcara
  const label = mode === 'terima' ? 'Setujui Penghargaan' : 'Teruskan'
  // The key makes React mount a fresh PagedListView when mode changes, so component state built up
  // under 'terima' does not carry over to 'teruskan'.
  return (
    <Page
      title={TITLE}
      footer={
        isKnown && (
          <CustomButtonPrimary
            label={label}
            icon={mode === 'teruskan' ? 'launch' : undefined}
            enabled={rows.length > 0}
            onPressed={() => unggah(c, label)}
          />
        )
      }
    >
      <PagedListView
        key={mode}
        isDivided
        list={listBeritaAcara}
        skeleton={<AwardSkeleton />}
        empty="Belum ada data"
        header={<Header c={c} />}
        row={row}
      />
    </Page>
  )
})

const Header = observer(function Header({ c }: Props) {
  const styles = useAwardStyles()
  const { length } = c.listBeritaAcara.rows
  // For 'dolvek' and 'kwarcab' the tabs are left out, so this header gives them no way to change
  // c.mode. A 'kwarda' sees the tabs, but not the heading, which is for 'dolvek' alone.
  const level = ownLevel()
  return (
    <View style={styles.header}>
      <AwardTotal label="Total Pengajuan" count={length} />
      <Counters
        items={[
          ['Memenuhi Syarat', length],
          ['Total Penghargaan', c.listNamaPenghargaan.length],
        ]}
      />
      {!['dolvek', 'kwarcab'].includes(level) && (
        <CustomTabBar
          labels={['Terima', 'Teruskan']}
          index={modes.indexOf(c.mode)}
          onTap={(index) => c.choose(modes[index] as Mode)}
        />
      )}
      <View style={styles.buttons}>
        {level === 'dolvek' && (
          <AppText role="heading" variant="headlineLarge">
            Berikan Tanda Penghargaan
          </AppText>
        )}
        <CustomButtonOutlineSmall label="Download Excel" onPressed={() => saveAs('xlsx', c.getExcel)} />
      </View>
      <CustomButtonOutline label="PDF Berita Acara" icon="download" onPressed={() => saveAs('pdf', c.getPDF)} />
      <AwardHead first="Anggota" last="Detail" />
    </View>
  )
})

const row = (row: BeritaAcaraModel) => <Anggota row={row} />
const Anggota = observer(function Anggota({ row: { id, nama, nta, penghargaan } }: { row: BeritaAcaraModel }) {
  // With isCheck false the page opens for reading, without the step to a verdict. The route's
  // spelling must match the one in that page's PageProps.
  return (
    <AwardRow
      title={nama}
      texts={[nta, penghargaan]}
      onTap={() => Nav.to('/data-chech-member', { id, isCheck: false })}
    />
  )
})

const unggah = (c: BeritaAcaraZemkaController, title: string) =>
  showCustomBottomSheetTitle((close) => <Unggah c={c} onClose={close} />, title)

function Unggah({ c, onClose }: Props & { onClose: () => void }) {
  // useState holds on to the form and send of the first render, so a rerender does not swap the
  // form under a chosen file. The next opening mounts the sheet again and reads c.unggahan anew.
  const [{ form, send }] = useState(c.unggahan)
  return (
    <>
      <FileSlotsField
        field={form.fields.berkas}
        extensions={['pdf']}
        maxSizeKb={10_000}
        infoText="Berita acara yang telah di unduh dan tandatangani oleh Dewan Kehormatan"
      />
      <CustomButtonPrimary label="Selanjutnya" onPressed={() => send(onClose)} />
    </>
  )
}
