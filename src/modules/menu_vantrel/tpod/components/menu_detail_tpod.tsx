/*
 * Turns one application into read-only views, one for each step of the form. The first step
 * becomes label and value rows; the others map their history lists to Baris entries, which Riwayat
 * draws or replaces with 'Data Kosong'. Attachments go through held, so that a missing file needs
 * no check in the steps themselves.
 */
import { RecordRows } from '@/components/forms/record_rows'
import { AppText } from '@/components/label/app_text'
import { DateHelper } from '@/utils/date_helper'
import { ijazahOf } from '../models/isian_tpod'
import { isTeladan, type UserTpodModel } from '../models/user_tpod_model'
import { type Baris, DaftarRiwayat, WidgetDetailLampiranTpod } from './widget_lampiran_tpod'

type Props = { data: UserTpodModel }

/**
 * Without a date this gives '-', so an office begun in 2019 and not ended reads '2019 - -'.
 */
const yearOf = (day?: Date) => day?.getFullYear() ?? '-'
/**
 * A missing or empty path leaves file undefined, and WidgetDetailLampiranTpod then draws nothing
 * for the entry.
 */
const held = (title: string, file?: string) => ({ title, file: file ? { file } : undefined })

const Riwayat = ({ rows }: { rows: Baris[] }) =>
  rows.length ? <DaftarRiwayat rows={rows} /> : <AppText style={{ textAlign: 'center' }}>Data Kosong</AppText>

export function MenuDetailFormSatuTpod({ data }: Props) {
  // For such an award the two rows about offices become false instead of a label and value pair.
  const isYoung = isTeladan(data.lencana)
  const { simpleDate } = DateHelper
  return (
    <RecordRows
      rows={[
        ['Tanda Penghargaan', data.lencana?.name],
        ['Nama', data.nama],
        ['Tempat Tanggal Lahir', `${data.tempat_lahir || '-'}, ${simpleDate(data.tanggal_lahir)}`],
        !isYoung && ['Jabatan Dalam Vantrel', data.jabatan_vantrel],
        !isYoung && ['Jabatan Pokok Diluar Vantrel', data.jabatan],
        ['Tanggal Diangkat/Dikukuhkan', simpleDate(data.tanggal_lantik)],
        ['Bangsa', data.negara],
        ['Agama', data.agama?.name],
        ['Golongan Darah', data.gol_darah?.name],
        ['Nama Istri/Suami', data.nama_pasangan],
        ['Alamat', data.alamat],
        ['Nomor Whatsapp Aktif', data.no_whatsapp],
        ['Email', data.email],
        ['Syarat Yang Telah Dipenuhi', data.deskripsi_syarat],
        ['Uraian Perbuatan', data.uraian],
        ['Status', data.status],
      ]}
    />
  )
}

/**
 * The label takes the first word of the school: 'SMA Negeri 1' from 2000 to 2003 gives 'SMA (2000
 * - 2003)', with the full name as the value. The diploma belongs to the whole step, so it stands
 * once below the list.
 */
export const MenuDetailFormDuaTpod = ({ data }: Props) => (
  <>
    <Riwayat
      rows={data.riwayat_pendidikan.map(({ nama_sekolah, tahun_mulai, tahun_selesai }) => ({
        label: `${nama_sekolah.split(' ')[0]} (${yearOf(tahun_mulai)} - ${yearOf(tahun_selesai)})`,
        value: nama_sekolah,
      }))}
    />
    <WidgetDetailLampiranTpod {...held('Ijazah', ijazahOf(data))} />
  </>
)

/**
 * Here tanggal_terima is printed as it comes, unlike the dates of the other steps, which go
 * through yearOf.
 */
export const MenuDetailFormTigaTpod = ({ data }: Props) => (
  <Riwayat
    rows={data.riwayat_kevantrelan.map(({ sebagai, tanggal_terima, tempat, lampiran_kevantrelan }) => ({
      label: `${sebagai} (${tanggal_terima || '-'})`,
      value: tempat,
      lampiran: held('Kevantrelan', lampiran_kevantrelan),
    }))}
  />
)

export const MenuDetailFormEmpatTpod = ({ data }: Props) => (
  <Riwayat
    rows={data.riwayat_jabatan.map(({ jabatan, tanggal_mulai, tanggal_selesai, tempat, lampiran_sk_jabatan }) => ({
      label: `${jabatan} (${yearOf(tanggal_mulai)} - ${yearOf(tanggal_selesai)})`,
      value: tempat,
      lampiran: held('Jabatan', lampiran_sk_jabatan),
    }))}
  />
)

export const MenuDetailFormLimaTpod = ({ data }: Props) => (
  <Riwayat
    rows={data.penghargaan.map(({ penghargaan, tanggal_terima, given_by, lampiran_penghargaan }) => ({
      label: `${penghargaan} (${yearOf(tanggal_terima)})`,
      value: `Dari ${given_by}`,
      lampiran: held('Penghargaan', lampiran_penghargaan),
    }))}
  />
)
