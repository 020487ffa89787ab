/*
 * Turns the header of an organisation into labelled figures, with one function for each kind. The
 * outer array holds rows and the inner one the figures of a row. Kinds without figures give an
 * empty array, so callers can go through the result without a check.
 */
import type { GugusType } from '@/constants/type/gugus_type'
import { camelcaseTitle } from '@/utils/extention_utils'
import type { HeaderModel } from '../models/header_model'

/**
 * The value may be missing, as for a unit without sekolah_status. The label stays in its row all
 * the same.
 */
type Figure = [label: string, value?: string | number]

const active = ({ jumlah_anggota_aktif }: HeaderModel): Figure => ['Anggota Aktif', jumlah_anggota_aktif]
const named = (label: string, name: string): Figure => [label, camelcaseTitle(name)]

/** What is worth knowing about an organisation of each kind, row by row. */
export const figures: Record<GugusType, (header: HeaderModel, kwartirName: string) => Figure[][]> = {
  Organisasi: () => [],
  Dolvek: () => [],
  Kwarda: (of) => [[active(of), ['Total Kwarcab', of.jumlah_kwarcab], ['Kode Kwarda', of.kode_tingkatan]]],
  Kwarcab: (of) => [
    [active(of), ['Total Kwarran', of.jumlah_kwarran], ['Kode Kwarcab', of.kode_tingkatan]],
    [named('Kwarda', of.kwarda)],
  ],
  Kwarran: (of) => [
    [active(of), ['Total Pangkalan', of.jumlah_pangkalan], ['Kode Kwarran', of.kode_tingkatan]],
    [named('Kwarda', of.kwarda), named('Kwarcab', of.kwarcab)],
  ],
  Gudep: (of) => [
    [active(of), ['Status', of.sekolah_status?.status_kepemilikan], ['Kode Gudep', of.kode_tingkatan]],
    [named('Kwarda', of.kwarda), named('Kwarcab', of.kwarcab), named('Kwarran', of.kwarran)],
  ],
  // The one kind that uses kwartirName, under a label that is itself data from the header. Any
  // basis other than 'saka' is labelled Sako.
  Saka: (of, kwartirName) => [
    [
      named(camelcaseTitle(of.tingkatan), kwartirName),
      active(of),
      [`Kode ${of.basis === 'saka' ? 'Saka' : 'Sako'}`, of.kode],
    ],
  ],
}
