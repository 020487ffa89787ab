import { DirectoryAsset } from '@/constants/directory_asset'
import { RequestError } from '@/services/repository/request'
import { DateHelper } from '@/utils/date_helper'
import type { InfoOptions } from '@/utils/dialog_utils'
import { Nav } from '@/utils/navigation'

const question = (subTitle: string) => ({
  title: 'Konfirmasi',
  subTitle,
  image: DirectoryAsset.infoYellow,
  textButtonCancel: 'Batal',
})
const done = (message: string, subTitle?: string): InfoOptions => ({
  message,
  subTitle,
  image: DirectoryAsset.success,
  isPrimary: true,
})
const failed = (subTitle: string): InfoOptions => ({
  message: 'Gagal',
  subTitle,
  image: DirectoryAsset.close,
  isPrimary: true,
})
const failure = ({ message }: Error) => failed(message)
/** Where only the fields say what the back end found wrong. */
export const unexplained = (error: Error) =>
  failed(error instanceof RequestError ? 'Terjadi kesalahan, silahkan coba lagi' : error.message)

/** Whether a record, which tells its day in words, is of this one. */
export const isOn = (day: Date | undefined, { tanggal_terima }: { tanggal_terima: string }) =>
  !!day && DateHelper.plainServerDateFromString(tanggal_terima) === DateHelper.plainServerDate(day)

/** What was refused can be asked for again: a correction of it would reach nobody. */
export const isRefused = ({ status_approve }: { status_approve: string }) => status_approve.includes('Rejected')

/** Asks before a form about a member is sent. It closes only once the back end has taken it. */
export const saving = (asked = 'Apakah Anda yakin ingin menyimpan data ini?', told = 'Data berhasil disimpan') => ({
  confirm: question(asked),
  after: () => Nav.back(),
  success: done('Berhasil', told),
  failure,
})

export const deleting = (name = '') => ({
  confirm: question(`Apakah Anda yakin ingin menghapus data ini?\n${name}`.trim()),
  success: done('Data berhasil dihapus'),
  failure,
})
