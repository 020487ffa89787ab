import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomDropdownSimpleAsync } from '@/components/forms/custom_dropdown_simple_async'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { RegionFields } from '@/components/forms/region_fields'
import { Tick } from '@/components/forms/tick_row'
import { Page, PageBody } from '@/components/frame/page'
import type { PageProps } from '@/routes'
import { useController } from '@/state/registry'
import { type InputFormatter, UpperCaseTextFormatter } from '@/utils/input_formatters'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { FormMultiPangkalanController } from '../controllers/form_multi_pangkalan_controller'

type Props = { c: FormMultiPangkalanController }

export default function AddPangkalanPage({ arg: { anggotaId, edited } }: PageProps<'/multi-pangkalan-form-page'>) {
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

const Unit = observer(function Unit({ c }: Props) {
  return (
    <>
      {c.isNewUnit ? (
        <SectionWilayah c={c} />
      ) : (
        <CustomDropdownSimpleAsync field={c.unit.fields.chosen} loadItems={c.getPangkalanList} />
      )}
      <Tick
        title="Tambah Pangkalan"
        text="Pilih jika tidak menemukan pangkalan yang dicari"
        isTicked={c.isNewUnit}
        onTap={c.toggleUnit}
      />
    </>
  )
})

function SectionWilayah({ c }: Props) {
  const styles = useStyles()
  const { nama, kode_putra, kode_putri } = c.newUnit.fields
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

const Position = observer(function Position({ c }: Props) {
  return (
    <>
      {c.isNewPosition ? (
        <CustomTextField field={c.newPosition.fields.nama_jabatan} hint="Jabatan" {...name} />
      ) : (
        <CustomDropdownSimple field={c.position.fields.chosen} items={c.jabatanList} />
      )}
      <Tick
        title="Tambah Jabatan"
        text="Pilih jika tidak menemukan jabatan yang dicari"
        isTicked={c.isNewPosition}
        onTap={c.togglePosition}
      />
    </>
  )
})

const useStyles = themed(() => ({
  numbers: { flexDirection: 'row', gap: Sizes.size16 },
  number: { flex: 1 },
}))
