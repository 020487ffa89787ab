import { DirectoryAsset } from '@/constants/directory_asset'
import { ReferenceRepository } from '@/services/repository/reference_repository'
import { orNobody } from '@/services/repository/unanswered'
import { Field, Form, needed, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import type { Action } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { DateHelper } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { type DataDiri, type IsianTpod, isianOf, sentDataDiri } from '../models/isian_tpod'
import { isKeputusan, type StatusTpodModel } from '../models/status_tpod_model'
import { TpodRepository } from '../services/tpod_service'
import { DataDiriTpod } from './data_diri'
import { entriesOf, lampiran, riwayatForms } from './riwayat_tpod'

/** An application that has been sent, or was begun, as the form goes on with it. */
export type TpodBegun = { id: string; isian: IsianTpod; keputusan?: StatusTpodModel[] }

/** What the offices have decided so far. Whoever may not look has none to lose. */
const keputusanOf = async (repository: TpodRepository, id: string) =>
  ((await repository.getDetailRiwayatStatus(id).catch(orNobody)) ?? []).filter(isKeputusan)

/** Brings what was sent before. Only whoever has filed an application may change it. */
export class BegunTpodController {
  private readonly repository = new TpodRepository()
  /** Null when it is not one of the person's own. */
  readonly begun = new Remote<TpodBegun | null>(() => this.load(), { isOnce: true })

  constructor(private readonly id: string) {}

  private async load() {
    const { getListPengajuan, getDetail, getPenghargaanRef, getPendidikanVantrelRef } = this.repository
    const { getGolVantrel, getPendidikanRef } = new ReferenceRepository()
    if (!(await getListPengajuan()).some(({ id }) => id === this.id)) return null
    const [keputusan, application, penghargaan, pendidikanVantrel, golVantrel, pendidikan] = await Promise.all([
      keputusanOf(this.repository, this.id),
      getDetail(this.id),
      getPenghargaanRef(),
      getPendidikanVantrelRef(),
      getGolVantrel(),
      getPendidikanRef(),
    ])
    const isian = isianOf(application, { penghargaan, pendidikanVantrel, golVantrel, pendidikan })
    return { id: this.id, isian, keputusan }
  }
}

type Step = { values: object; resume(values: object): void }

/** The six steps of an application. Each is sent when it is left for the next one. */
export class FormTpodController {
  private readonly repository = new TpodRepository()
  readonly listPendidikan = new Remote(new ReferenceRepository().getPendidikanRef)
  readonly listPendidikanVantrel = new Remote(this.repository.getPendidikanVantrelRef)
  readonly dataDiri: DataDiriTpod
  readonly pendidikan = new Form<IsianTpod['pendidikan']>({
    pendidikan: entriesOf('Pendidikan', riwayatForms.pendidikan),
    lampiran_ijazah: lampiran('Unggah Lampiran File Ijazah Pendidikan Tertinggi'),
  })
  readonly kevantrelan = new Form<IsianTpod['kevantrelan']>({
    kevantrelan: entriesOf('Pendidikan Kevantrelan', riwayatForms.kevantrelan, () => this.isLewati),
    lewati: new Field<boolean>('Lewati Step Ini ?', false, optional),
  })
  readonly jabatan = new Form<IsianTpod['jabatan']>({ jabatan: entriesOf('Jabatan', riwayatForms.jabatan) })
  readonly penghargaan = new Form<IsianTpod['penghargaan']>({
    penghargaan: entriesOf('Penghargaan', riwayatForms.penghargaan),
  })
  readonly konfirmasi = new Form<IsianTpod['konfirmasi']>({
    deskripsi_syarat: new Field('Syarat yang telah dipenuhi', '', needed('Syarat tidak boleh kosong')),
    uraian: new Field('Uraian Perbuatan', '', needed('Uraian tidak boleh kosong')),
  })
  private anggotaTpodId = ''
  /** The applications that may have courses. */
  private readonly withKevantrelan = new Set<string>()
  private saved: SavedOnce<DataDiri, string, string>
  /** Filed once more, it would start over, though the first office may have approved it by now. */
  private readonly filed = new SavedOnce<IsianTpod['konfirmasi'], string>(undefined, {
    create: (isian) => this.repository.tpodStep6(this.anggotaTpodId, isian),
    wish: (isian) => isian,
    findNew: (isian, since) => this.findFiled(isian, since),
  })
  /** Filed once more, the application begins with the first office: nobody undoes a decision that they have not heard of. */
  private readonly keputusan?: Remote<StatusTpodModel[]>
  private stop = () => {}
  private readonly isNew: boolean

  constructor(begun?: TpodBegun) {
    this.isNew = !begun
    this.saved = this.savedAs(begun?.id)
    this.dataDiri = new DataDiriTpod(begun?.isian.dataDiri)
    if (!begun) return
    this.keputusan = new Remote(() => keputusanOf(this.repository, begun.id), { known: begun.keputusan })
    const { pendidikan, kevantrelan, jabatan, penghargaan, konfirmasi } = begun.isian
    this.pendidikan.fill(pendidikan)
    this.kevantrelan.fill(kevantrelan)
    if (kevantrelan.kevantrelan.length) this.withKevantrelan.add(begun.id)
    this.jabatan.fill(jabatan)
    this.penghargaan.fill(penghargaan)
    this.konfirmasi.fill(konfirmasi)
  }

  private savedAs(id?: string) {
    const { tpodStep1 } = this.repository
    return new SavedOnce<DataDiri, string, string>(id, {
      create: (isian) => tpodStep1(isian),
      idOf: (id) => id,
      edit: (id, isian) => tpodStep1(isian, id),
      findAll: (isian) => this.findAll(isian),
    })
  }

  onInit() {
    this.stop = this.dataDiri.followUnit()
  }
  onClose() {
    this.stop()
  }

  private get steps(): Step[] {
    return [this.dataDiri, this.pendidikan, this.kevantrelan, this.jabatan, this.penghargaan, this.konfirmasi]
  }
  /** The steps that were sent go on in their application. */
  get written() {
    const id = this.anggotaTpodId
    return this.isNew && id ? { id, steps: this.steps.map(({ values }) => values) } : undefined
  }
  resume({ id, steps }: NonNullable<FormTpodController['written']>) {
    this.saved = this.savedAs(id)
    this.anggotaTpodId = id
    this.withKevantrelan.add(id)
    for (const [index, step] of this.steps.entries()) step.resume(steps[index] ?? {})
  }

  get isLewati(): boolean {
    return this.dataDiri.isMabi && this.kevantrelan.fields.lewati.value
  }

  async submitForm1() {
    this.anggotaTpodId = (await this.saved.save(this.dataDiri.values)) ?? ''
  }
  submitForm2() {
    return this.repository.tpodStep2(this.anggotaTpodId, this.pendidikan.values)
  }
  async submitForm3() {
    const { anggotaTpodId: id, isLewati, withKevantrelan } = this
    if (isLewati && !withKevantrelan.has(id)) return
    withKevantrelan.add(id)
    // None take the place of those that were sent before.
    await this.repository.tpodStep3(id, isLewati ? [] : this.kevantrelan.values.kevantrelan)
    if (isLewati) withKevantrelan.delete(id)
  }
  submitForm4() {
    return this.repository.tpodStep4(this.anggotaTpodId, this.jabatan.values.jabatan)
  }
  submitForm5() {
    return this.repository.tpodStep5(this.anggotaTpodId, this.penghargaan.values.penghargaan)
  }

  get submitTpod(): Action<unknown> {
    return {
      about: this.keputusan,
      confirm: {
        image: DirectoryAsset.infoSquare,
        title: 'Apakah Anda yakin untuk mengajukan penghargaan ini?',
        subTitle: this.keputusan?.value?.length ? 'Semua kantor akan memutuskan lagi dari awal' : undefined,
        textButtonConfirm: 'Konfirmasi',
        textButtonCancel: 'Batal',
      },
      run: () => this.filed.save(this.konfirmasi.values),
      after: () => {
        const list = '/approval-tpod-page'
        if (Nav.opened().some(({ name }) => name === list)) Nav.backTo(list)
        else Nav.replace(list)
      },
      success: {
        message: 'Penghargaan berhasil diajukan',
        subTitle: 'Berhasil menyimpan data',
        image: DirectoryAsset.check,
      },
    }
  }

  /** The applications of the person for this member and award. The list may not tell everything. */
  private async findAll(isian: DataDiri) {
    const sent = sentDataDiri(isian)
    const isSame = (one: unknown, other: unknown) => !one || `${one}`.trim() === `${other}`.trim()
    return (await this.repository.getListPengajuan())
      .filter(
        ({ nama, tanggal_lahir, penghargaan_id }) =>
          isSame(nama, sent.nama) &&
          isSame(tanggal_lahir && DateHelper.plainServerDate(tanggal_lahir), sent.tanggal_lahir) &&
          isSame(penghargaan_id, sent.penghargaan_id),
      )
      .map(({ id }) => id)
  }

  /** What has happened to the application since, if it holds these texts. */
  private async findFiled(isian: IsianTpod['konfirmasi'], since: Date) {
    const { getDetail, getDetailRiwayatStatus } = this.repository
    const [application, steps] = await Promise.all([
      getDetail(this.anggotaTpodId).catch(orNobody),
      getDetailRiwayatStatus(this.anggotaTpodId).catch(orNobody),
    ])
    // Whoever may not look sends it again.
    if (!application || !steps || !isAsSent(application, isian)) return []
    return steps.flatMap(({ created_at }) => (created_at && created_at >= since ? `${+created_at}` : []))
  }
}
