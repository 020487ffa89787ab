/*
 * Shows the form for a further unit and a position, for the member concerned or an administrator.
 * `OwnerOr` decides on access before the form and its controller are set up. Unit and position are
 * separate parts, each with a tick that swaps the list for text fields. The parts only read and
 * set fields of the controller, which checks and sends them.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomDropdownSimpleAsync } from '@/components/forms/custom_dropdown_simple_async'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { RegionFields } from '@/components/forms/region_fields'
import { Tick } from '@/components/forms/tick_row'
import { Page, PageBody } from '@/components/frame/page'
import { OwnerOr } from '@/components/pages/owner_or'
import { useController } from '@/state/registry'
import { type InputFormatter, UpperCaseTextFormatter } from '@/utils/input_formatters'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { FormMultiPangkalanController } from '../controllers/form_multi_pangkalan_controller'
import { isAdmin } from '../controllers/multi_pangkalan_controller'
import type { FormMultiPangkalan } from '../models/multi_pangkalan_model'

type Props = { c: FormMultiPangkalanController }

export default function AddPangkalanPage({ arg }: PageProps<'/multi-pangkalan-form-page'>) {
  return (
    <OwnerOr whose={arg.anggotaId} permission={[]} orFor={isAdmin}>
      <Formulir {...arg} />
    </OwnerOr>
  )
}

function Formulir({ anggotaId, edited }: FormMultiPangkalan) {
  // The model has its key as `multi_pangkalan_id`, so this copy carries it as `id` too. The form
  // controller itself goes on reading the longer name. For a new request the record stays
  // undefined.
  const record = edited && { ...edited, id: edited.multi_pangkalan_id }
  const c = useController(FormMultiPangkalanController, anggotaId, record)
  return (
    <Page
      title={edited ? 'Edit Pangkalan' : 'Tambah Pangkalan'}
      footer={<CustomButtonPrimary label={edited ? 'Simpan' : 'Ajukan'} onPressed={c.onSubmitForm} />}
    >
      <PageBody>
        <Unit c={c} />
        <Position c={c} />
      </PageBody>
    </Page>
  )
}

/** The register knows names in capital letters only. */
const name = {
  autoCapitalize: 'characters' as const,
  inputFormatters: [UpperCaseTextFormatter, (text) => text.replace(/[^A-Z0-9 '-]/g, '')] as InputFormatter[],
}
/** Some have a point, such as "01.015": the number pads of some phones offer a comma for it. */
const number = {
  hint: 'No',
  inputMode: 'decimal' as const,
  inputFormatters: [(text: string) => text.replaceAll(',', '.').replace(/[^\d.]/g, '')],
}

/**
 * The tick only turns the switch; what was entered the other way stays in its fields and is there
 * again after a second tap. The controller leaves it out when sending. The list is loaded by a
 * function, so that it can be searched with the text typed.
 */
const Unit = observer(function Unit({ c }: Props) {
  const { isNewUnit, pangkalan } = c.form.fields
  return (
    <>
      {isNewUnit.value ? (
        <SectionWilayah c={c} />
      ) : (
        <CustomDropdownSimpleAsync field={pangkalan} loadItems={c.getPangkalanList} />
      )}
      <Tick
        title={isNewUnit.label}
        text="Pilih jika tidak menemukan pangkalan yang dicari"
        isTicked={isNewUnit.value}
        onTap={() => isNewUnit.set(!isNewUnit.value)}
      />
    </>
  )
})

/**
 * Works without `observer`, unlike `Unit`: it hands the field objects on and reads none of their
 * values.
 */
function SectionWilayah({ c }: Props) {
  const styles = useStyles()
  // In `name` the capitals come first, because the second step would drop small letters: 'smp-1!'
  // becomes 'SMP-1!' and then 'SMP-1'. In `number` the comma is likewise turned into a point
  // before the rest is removed: 'No 01,015' ends as '01.015'.
  const { nama, kode_putra, kode_putri } = c.form.fields
  return (
    <>
      <RegionFields choice={c.region} />
      <CustomTextField field={nama} hint="Pangkalan" {...name} />
      <View style={styles.numbers}>
        <View style={styles.number}>
          <CustomTextField field={kode_putra} {...number} />
        </View>
        <View style={styles.number}>
          <CustomTextField field={kode_putri} {...number} />
        </View>
      </View>
    </>
  )
}

/**
 * Independent of the switch in `Unit`: a listed unit can go with a written position and the other
 * way round. Here the choices come from one list that the controller holds, without a search.
 */
const Position = observer(function Position({ c }: Props) {
  const { isNewPosition, nama_jabatan, jabatan } = c.form.fields
  return (
    <>
      {isNewPosition.value ? (
        <CustomTextField field={nama_jabatan} hint="Jabatan" {...name} />
      ) : (
        <CustomDropdownSimple field={jabatan} items={c.jabatanList} />
      )}
      <Tick
        title={isNewPosition.label}
        text="Pilih jika tidak menemukan jabatan yang dicari"
        isTicked={isNewPosition.value}
        onTap={() => isNewPosition.set(!isNewPosition.value)}
      />
    </>
  )
})

/**
 * The equal `flex` gives both number fields half of the row each, less the gap.
 */
const useStyles = themed(() => ({
  numbers: { flexDirection: 'row', gap: Sizes.size16 },
  number: { flex: 1 },
}))
