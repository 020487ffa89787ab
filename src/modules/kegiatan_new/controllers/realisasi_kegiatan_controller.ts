/*
 * Loads an activity by its number, turns it into editable forms and sends back how it went. One
 * form holds the general fields, and each participant group has one for its counts; isianOf builds
 * them both for the first load and for the second look taken while saving. The second look must
 * come before the values are read, since it may still change them.
 */
import type { HeldFile } from '@/models/file_model'
import type { KegiatanModel } from '@/modules/giat_vantrel/models/kegiatan_model'
import { AllKegiatanRepository } from '@/modules/giat_vantrel/services/all_kegiatan_repository'
import { filesToSend, withoutArrived } from '@/services/repository/download'
import { Field, Form, needed, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { DateHelper } from '@/utils/date_helper'
import { filetoBase64 } from '@/utils/file_utils'
import { Nav } from '@/utils/navigation'

/** How an activity went. */
export class RealisasiKegiatanController {
  private readonly repository = new AllKegiatanRepository()
  readonly isian = new Remote(async () => isianOf(await this.repository.getDetailKegiatan(this.id)), { isOnce: true })

  constructor(private readonly id: number) {}

  /**
   * Empty until the activity has loaded; then the general form comes first and the groups follow
   * in their stored order.
   */
  get forms() {
    const { value } = this.isian
    return value ? [value.form, ...value.golongan.map(({ form }) => form)] : []
  }

  simpan() {
    const { value } = this.isian
    if (!value) return
    return runAction({
      form: this.forms,
      run: () => this.kirim(value),
      after: Nav.back,
      success: 'Realisasi Disimpan',
    })
  }

  /**
   * Fetches the activity again and renews the forms that are on screen from it, so what is sent
   * starts from the present record and not from the one first loaded.
   */
  private async kirim({ form, golongan }: ReturnType<typeof isianOf>) {
    const now = isianOf(await this.repository.getDetailKegiatan(this.id))
    await form.renew(async () => form.fill(now.form.values), withoutArrived)
    for (const { nama, form } of golongan) {
      // Groups are matched by name, not by position. One that is gone from the fresh record is not
      // renewed, but its counts are still sent.
      const other = now.golongan.find((one) => one.nama === nama)
      if (other) await form.renew(async () => form.fill(other.form.values))
    }
    // Read only after every form is renewed; taken earlier, these would be the old values.
    const { tanggal, lokasi, budget, laporan } = form.values
    return this.repository.simpanRealisasi(this.id, {
      tanggal: tanggal && DateHelper.plainServerDate(tanggal),
      lokasi,
      aktual_budget: budget,
      laporan_kegiatan: await Promise.all((await filesToSend(laporan)).map(filetoBase64)),
      aktual_peserta: golongan.map(({ nama, form }) => ({ nama_golongan: nama, ...form.values })),
    })
  }
}

function isianOf({ golongan_peserta, aktual_peserta, aktual_budget, laporan_kegiatan }: KegiatanModel) {
  // Entries without a file are dropped here, so the field starts with files that can be shown.
  const files: HeldFile[] = laporan_kegiatan.flatMap(({ nama, file }) => (file ? [{ name: nama, file }] : []))
  return {
    form: new Form({
      tanggal: new Field<Date | undefined>('Tanggal Pelaksanaan', undefined),
      lokasi: new Field('Lokasi Kegiatan', ''),
      budget: new Field('Aktual Budget', aktual_budget),
      laporan: new Field<HeldFile[]>('Laporan Kegiatan', files, optional),
    }),
    golongan: golongan_peserta.map(({ name }) => {
      // A group that has no counts yet starts with two empty fields, whose check asks for both
      // numbers.
      const known = aktual_peserta.find(({ nama_golongan }) => nama_golongan === name)
      return {
        nama: name,
        form: new Form({
          jumlah_putra: new Field('Putra', known?.jumlah_putra ?? '', needed('Jumlah Putra tidak boleh kosong')),
          jumlah_putri: new Field('Putri', known?.jumlah_putri ?? '', needed('Jumlah Putri tidak boleh kosong')),
        }),
      }
    }),
  }
}
