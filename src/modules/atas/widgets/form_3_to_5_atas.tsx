/*
 * Holds the inputs for education, work and the Garuda level, the third to fifth steps of the form.
 * Each widget ties the fields of one part of AtasController to inputs and keeps no values of its
 * own, so the confirmation step can read them from there. Education and Garuda choices come from
 * the controller, those for work from a constant.
 */
import dayjs from 'dayjs'
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { getTimeNow } from '@/utils/clock'
import { digitsOnly } from '@/utils/input_formatters'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { pekerjaan } from '../constants/atas_constant'
import type { AtasController } from '../controllers/atas_controller'
import { Document } from './form_2_atas'

type Props = { c: AtasController }
/**
 * Four is only the upper limit: '20' can be typed too. Nothing in these inputs compares the first
 * year with the last.
 */
const year = { inputMode: 'numeric' as const, maxLength: 4, inputFormatters: [digitsOnly] }

export const WidgetFormAtasTiga = observer(function WidgetFormAtasTiga({ c }: Props) {
  const styles = useStyles()
  const { tingkat, nama, tahun_mulai, tahun_selesai } = c.pendidikan.fields
  return (
    <>
      <CustomDropdownSimple field={tingkat} items={c.listPendidikan} />
      <CustomTextField field={nama} hint="Nama Sekolah" autoCapitalize="words" />
      <View style={styles.years}>
        <View style={styles.year}>
          <CustomTextField field={tahun_mulai} hint="2000" {...year} />
        </View>
        <View style={styles.year}>
          <CustomTextField field={tahun_selesai} hint="2003" {...year} />
        </View>
      </View>
    </>
  )
})

/**
 * This is a plain component because it only passes field objects on and reads no value. A
 * condition on a field's value added here would need observer to follow changes. The imported
 * pekerjaan is the list of choices, while c.pekerjaan is the part of the form.
 */
export const WidgetFormAtasEmpat = ({ c }: Props) => {
  const { nama_pekerjaan, instansi } = c.pekerjaan.fields
  return (
    <>
      <CustomDropdownSimple field={nama_pekerjaan} items={pekerjaan} />
      <CustomTextField
        field={instansi}
        hint="Nama Instansi"
        infoText="Contoh : Dinas Pendidikan Kota Bandung"
        autoCapitalize="words"
      />
    </>
  )
}

export const WidgetFormAtasLima = ({ c }: Props) => {
  const { tingkat, tanggal_pencapaian, no_sk, lampiran } = c.garuda.fields
  // The date may lie as late as today, unlike the birth date with its fifteen years' distance. The
  // start is again 1 January a hundred years back, so 2024 gives 1924.
  const today = dayjs(getTimeNow())
  return (
    <>
      <CustomDropdownSimple field={tingkat} items={c.listGaruda} />
      <CustomDateField
        field={tanggal_pencapaian}
        hint="01 Januari 2020"
        infoText="Tanggal Lantik Vantrel Garuda/ tanggal SK/Piagam"
        start={today.subtract(100, 'year').startOf('year').toDate()}
        end={today.toDate()}
      />
      <CustomTextField field={no_sk} hint="Nomor" infoText="No SK/Piagam/Sertifikat vantrel garuda" />
      <Document field={lampiran} />
    </>
  )
}

/**
 * Equal flex shares the row evenly between the two year fields, after the gap is taken off.
 */
const useStyles = themed(() => ({ years: { flexDirection: 'row', gap: Sizes.size16 }, year: { flex: 1 } }))
