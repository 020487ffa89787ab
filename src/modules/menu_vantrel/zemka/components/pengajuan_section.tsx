/*
 * Lists the proposals for awards and offers the actions around them: proposing a member, sending a
 * form link, exporting to Excel, searching and filtering. The list, filter and periods live in
 * ZemkaMainController, so the header and the rows work on the same state. The two sheets opened
 * from here differ: the one of ajukan resolves to a kind of member that goes to the form page,
 * while the one of kirim holds a small form with its own controller.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { BottomBar } from '@/components/appbars/bottom_bar'
import {
  CustomButtonOutline,
  CustomButtonOutlineSmall,
  CustomButtonPrimary,
  CustomButtonPrimarySmall,
} from '@/components/buttons/custom_buttons'
import { saveAs } from '@/components/dialogs/save_as'
import { CustomFormView } from '@/components/forms/custom_form_view'
import { CustomSearch } from '@/components/forms/custom_search'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { PageBottom } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { KirimFormulirController } from '../controllers/kirim_formulir_controller'
import { ZemkaMainController } from '../controllers/zemka_main_controller'
import type { PengajuanModel } from '../models/pengajuan_model'
import { Atau } from './atau'
import { StatusCard } from './award_status'
import { AwardHead, AwardRow, AwardSkeleton, PeriodChip, showAwardFilter, useAwardStyles } from './award_table'

/** What the body of the person has proposed. */
export const PengajuanSection = observer(function PengajuanSection() {
  const styles = useAwardStyles()
  const c = useController(ZemkaMainController)
  // Methods such as listPengajuan.search and c.choosePengajuan are handed on below without their
  // object, so they must work when called on their own.
  const { listPengajuan, filterPengajuan } = c
  // Built once per render and given to the list as its header. The chip shows periodePengajuan,
  // whereas kirim reads activePelaksanaan, so a change to one of these in the controller has to be
  // checked against both uses.
  const header = (
    <View style={styles.header}>
      <View style={styles.buttons}>
        <CustomButtonPrimarySmall label="Kirim Formulir" icon="launch" onPressed={() => kirim(c)} />
        <PeriodChip periods={c.listPelaksanaan} value={c.periodePengajuan} onChosen={c.choosePengajuan} />
      </View>
      <View style={styles.buttons}>
        <CustomButtonOutlineSmall label="List Link Pengajuan" onPressed={() => Nav.to('/list-pengajuan-form')} />
        <CustomButtonOutlineSmall
          label="Download Excel"
          onPressed={() => saveAs('xlsx', async (name) => c.getExcel('pengajuan', name))}
        />
      </View>
      <View style={styles.search}>
        <CustomSearch
          initial={listPengajuan.keyword}
          onSubmitted={listPengajuan.search}
          onFilter={() => showAwardFilter(filterPengajuan, c.listPenghargaan)}
          isFiltered={filterPengajuan.filter.isApplied}
        />
      </View>
      <AwardHead first="Anggota" middle="Status" last="Detail" />
    </View>
  )
  return (
    <>
      <PagedListView
        isDivided
        list={listPengajuan}
        header={header}
        skeleton={<AwardSkeleton />}
        empty="Belum ada data"
        row={(row) => <Pengajuan row={row} />}
      />
      <PageBottom>
        <BottomBar style={styles.bar}>
          <CustomButtonPrimary label="Ajukan Anggota" icon="plus" onPressed={ajukan} />
        </BottomBar>
      </PageBottom>
    </>
  )
})

const Pengajuan = observer(function Pengajuan({ row }: { row: PengajuanModel }) {
  const { id, nama, nta, penghargaan, status } = row
  // The approval list opens the same page with isCheck set to true; here it is false. The award
  // may be absent, in which case its text is undefined.
  return (
    <AwardRow
      title={nama}
      texts={[nta, penghargaan?.nama]}
      middle={<StatusCard status={status} />}
      onTap={() => Nav.to('/data-chech-member', { id, isCheck: false })}
    />
  )
})

async function ajukan() {
  // The type argument ties the sheet to its two buttons: close accepts 'dewasa' or 'muda', and
  // that value is what the await gives back.
  const jenis = await showCustomBottomSheetTitle<'muda' | 'dewasa'>(
    (close) => (
      <>
        <CustomButtonPrimary label="Anggota Dewasa" onPressed={() => close('dewasa')} />
        <Atau />
        <CustomButtonOutline label="Anggota Muda" onPressed={() => close('muda')} />
      </>
    ),
    'Ajukan Anggota',
  )
  // A falsy result means that no kind was chosen, and the person stays on the list. Otherwise the
  // kind itself is the argument of the form page, so 'muda' arrives there as 'muda'.
  if (jenis) Nav.to('/submit-member-form', jenis)
}

function kirim({ activePelaksanaan }: ZemkaMainController) {
  // The active period may have no value, and the empty object keeps the destructuring from
  // throwing then. The id is simply undefined in that case.
  const { master_pelaksanaan_id } = activePelaksanaan.value ?? {}
  // KirimFormulir needs an id to get its controller, so no sheet is opened without one.
  if (!master_pelaksanaan_id) return
  showCustomBottomSheetTitle(
    (close) => <KirimFormulir zemkaId={master_pelaksanaan_id} onClose={close} />,
    'Kirim Link Formulir',
  )
}

function KirimFormulir({ zemkaId, onClose }: { zemkaId: string; onClose: () => void }) {
  // The id of the period is passed along to get the controller. Its kirim receives onClose as a
  // callback, so closing the sheet is left to the controller and not tied to the press of the
  // button.
  const { form, kirim } = useController(KirimFormulirController, zemkaId)
  const { nama, nomor } = form.fields
  return (
    <>
      <CustomFormView label="Kwartir" value={session().user?.pangkalan} />
      <CustomTextField field={nama} hint="Masukkan nama" />
      <CustomTextField field={nomor} hint="Masukkan nomor telepon" inputMode="tel" />
      <CustomButtonPrimary label="Kirim" icon="launch" onPressed={() => kirim(onClose)} />
    </>
  )
}
