import { reaction, when } from 'mobx'
import { showNoConnectionDialog } from '@/components/dialogs/no_connection_dialog'
import { DirectoryAsset } from '@/constants/directory_asset'
import { ownBodies, RegionChoice } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import { NameIdModel } from '@/models/name_id_model'
import { knownText } from '@/models/profile_vantrel_model'
import { AuthRepository } from '@/services/repository/auth_repository'
import { RequestError } from '@/services/repository/request'
import { type Level, levels } from '@/services/repository/tingkatan_list_repository'
import { explained, isUnanswered, isUndecided, orNobody } from '@/services/repository/unanswered'
import { type AnyForm, type Field, Form } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Lookup } from '@/state/lookup'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { DialogUtils } from '@/utils/dialog_utils'
import { LoadingUtils } from '@/utils/loader'
import { memberIdOf } from '@/utils/member_id'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import type { DetailMemberByNta } from '../models/detail_member_by_nta'
import { type Anggota, type Proposal, proposalOf } from '../models/proposal'
import type { Pilihan } from '../models/riwayat'
import { ownBodyId, ownLevel } from '../rights'
import type { JenisPengajuan } from '../routes'
import { ZemkaRepository } from '../services/zemka_repository'
import { anggotaForm, uraianForm } from './proposal_forms'

export const listJenisKelamin: Pilihan[] = [
  { id: 'putra', name: 'Putra' },
  { id: 'putri', name: 'Putri' },
]
const tingkatan: Pilihan[] = ['Dolvek', 'Kwarda', 'Kwarcab', 'Kwarran', 'Gudep'].map((name) => ({
  id: name.toLowerCase(),
  name,
}))
const levelOf = (tingkatan?: Pilihan) =>
  tingkatan?.id === 'gudep' ? 'pangkalan' : (tingkatan?.id as Level | 'dolvek' | undefined)

const WRONG_CARD = {
  message: 'Kode QR Tidak valid',
  subTitle: 'Kode QR pada KTA tidak valid atau bukan Kode QR pada KTA Nasional',
  image: DirectoryAsset.close,
}

type AnyField = Pick<Field<unknown>, 'isChanged'> & { reset(): void }

/** A number without blanks, of signs that can stand in a header. */
const isNumber = (text: string) => /^[!-~]+$/.test(text)

/** A member who is proposed for an award, by the headquarters or by himself. */
export class SubmitMemberFormController {
  private readonly repository = new ZemkaRepository()
  readonly isOwn: boolean
  readonly isAnggotaMuda: boolean
  readonly pelaksanaan = new Remote(this.repository.getDetailPelaksanaan)
  /** The person's own proposal, if there is one already. */
  readonly pengajuanMandiri = new Remote(async () => (this.isOwn ? this.repository.getDetailPengajuanMandiri() : null))
  readonly listPenghargaan = new Remote(() => this.repository.getListPenghargaan(this.isAnggotaMuda))
  readonly listTingkatan: Pilihan[]

  /** The member whose number it is. */
  readonly nta = new Lookup<DetailMemberByNta>(async (nta) => {
    this.isUnanswered = false
    const member = await this.repository
      .getDetailMemberByNta(nta)
      .catch(orNobody)
      .catch((error) => {
        this.isUnanswered = isUnanswered(error)
        throw error
      })
    // Whoever proposes nobody else learns nothing about others.
    return member && (!this.isOwn || member.id === session().user?.id) ? member : undefined
  }, isNumber)
  private isUnanswered = false
  /** The number whose member was found last. A telephone number that was corrected belongs to them. */
  private ofPhone = ''
  /** What the register has filled in. */
  private terisi: AnyField[] = []

  /** In the order of the page, in two parts: the chosen bodies stand between them. */
  readonly anggota: Form<Anggota>
  readonly riwayat = uraianForm()
  kwartir?: { choice: RegionChoice; form: AnyForm } = undefined

  private stop = () => {}
  private readonly saved = new SavedOnce<Proposal, string>(undefined, {
    create: (proposal) => this.create(proposal),
    wish: ({ nta }) => nta,
    findNew: (proposal, since) => this.findNew(proposal, since),
  })

  constructor(readonly jenis: JenisPengajuan) {
    this.isOwn = !jenis
    const isMuda = jenis ? jenis === 'muda' : session().user?.jenisAnggota !== 'Dewasa'
    this.isAnggotaMuda = isMuda
    const own = tingkatan.findIndex((item) => levelOf(item) === ownLevel())
    this.listTingkatan = tingkatan.slice(Math.max(0, own))
    this.anggota = anggotaForm(isMuda, () => this.otherKind)
  }

  onInit() {
    const ends = [
      reaction(() => this.nta.value, this.onGenerateFormNta),
      reaction(() => this.nta.state, this.followPhone),
    ]
    this.stop = () => ends.forEach((end) => void end())
    const { nta, tingkatan } = this.anggota.fields
    // It was chosen before the session broke off.
    if (tingkatan.value) return this.onClickTingkatan()
    if (!this.isOwn) return
    const { ntaPrimer = '' } = session().user ?? {}
    nta.reset(ntaPrimer)
    this.nta.type(ntaPrimer)
    this.nta.ask()
    tingkatan.reset(this.listTingkatan.find((item) => levelOf(item) === ownLevel()) ?? this.listTingkatan.at(-1))
    this.onClickTingkatan()
  }
  onClose() {
    this.stop()
  }

  /** The own number is known, unless the profile has none. */
  get hasOwnNta() {
    return this.isOwn && !!session().user?.ntaPrimer
  }
  /** What the register knows cannot be changed here. */
  isTerisi(field: AnyField) {
    return this.terisi.includes(field)
  }

  private get kinds() {
    return this.isAnggotaMuda ? ['muda', 'dewasa'] : ['dewasa', 'muda']
  }
  /** The member, unless this form asks for what others have. */
  private get member() {
    const { value } = this.nta
    return value?.jenis_anggota.toLowerCase() === this.kinds[1] ? undefined : value
  }
  /** Why the number does not belong into this form. Nobody can change the own one. */
  private get otherKind() {
    if (this.isOwn || this.member === this.nta.value) return undefined
    const [wanted, other] = this.kinds
    return `NTA yang dimasukan adalah milik anggota ${other}, sedangkan jenis formulir yang dipilih adalah untuk anggota ${wanted}`
  }

  cari(nta: string) {
    this.anggota.fields.nta.set(nta)
    this.nta.type(nta)
    return this.nta.ask()
  }

  /** The number behind the code of a card; answers whether there is one. */
  async checkNtaByKta(code: string) {
    const before = this.anggota.values.nta
    try {
      const member = await LoadingUtils.during(() => new AuthRepository().getAnggotaVantrel(memberIdOf(code)))
      if (!member.ntaPrimer) throw new RequestError('', 404)
      // Who did not wait has typed another one.
      if (this.anggota.values.nta === before) this.cari(member.ntaPrimer)
      return true
    } catch (error) {
      if (isUndecided(error)) await showNoConnectionDialog(error)
      else if (error instanceof RequestError && error.status === 404) await DialogUtils.showInfoDialog(WRONG_CARD)
      else MessageUtils.failed(explained(error).message)
      return false
    }
  }

  /** The bodies down to the level that proposes. */
  onClickTingkatan() {
    const level = levelOf(this.anggota.fields.tingkatan.value)
    // Nothing of it is sent any more.
    this.kwartir?.form.keep()
    this.kwartir = undefined
    if (!level || level === 'dolvek') return
    const { user } = session()
    const isKnown = !!user && levels.slice(0, levels.indexOf(level) + 1).every((upper) => ownBodies(user)[upper])
    const choice = new RegionChoice({
      depth: level,
      own: !this.isOwn ? 'bounds' : isKnown ? 'all' : 'start',
      isRequired: (chosen, label) => (chosen ? undefined : `${label.replace('/Basis', '')} harus dipilih`),
      labels: { pangkalan: 'Gudep/Basis' },
    })
    this.kwartir = { choice, form: new Form(choice.fields) }
  }

  async onCreatePengajuan() {
    const { nta } = this
    // The number may have been typed just now, or without a connection.
    if (nta.state === 'none' || nta.state === 'failed') nta.ask()
    const page = Nav.key()
    if (nta.state === 'asking') await LoadingUtils.during(() => when(() => nta.state !== 'asking'))
    // Who did not wait is asked nothing on another page.
    if (Nav.key() !== page) return
    // A register in trouble keeps nobody from being proposed.
    if (nta.state === 'failed' && this.isUnanswered) return MessageUtils.failed(nta.error)
    return runAction({
      form: [this.anggota, ...(this.kwartir ? [this.kwartir.form] : []), this.riwayat],
      confirm: {
        image: DirectoryAsset.infoYellow,
        title: 'Apakah data yang Anda inputkan sudah benar dan ingin mengajukannya?',
        textButtonConfirm: 'Ajukan',
        textButtonCancel: 'Batal',
      },
      run: async () => this.saved.save(await this.proposal()),
      after: () => {
        if (this.isOwn) Nav.replace('/zemka-main')
        else Nav.back()
      },
      success: () => this.saved.told({ message: 'Berhasil Kirim', image: DirectoryAsset.success }),
      failure: ({ message }) => ({ message, image: DirectoryAsset.close }),
    })
  }

  private async proposal() {
    const { value: periode } = this.pelaksanaan
    if (!periode) throw new Error('Periode tanda penghargaan belum dimulai')
    await this.lengkapiKwartir()
    const { kwarda, kwarcab, kwarran, pangkalan } = this.kwartir?.choice.fields ?? {}
    const proposal = proposalOf(
      { ...this.anggota.values, ...this.riwayat.values },
      {
        isMuda: this.isAnggotaMuda,
        master_id: periode.master_pelaksanaan_id,
        master_kwartir_id:
          (await this.kwartirPelaksanaan(periode.master_pelaksanaan_id)) ?? periode.master_kwartir_pelaksanaan_id,
        pangkalan_id: Number(ownBodyId()),
        anggota_id: this.isOwn ? session().user?.id : this.nta.value?.id,
        kwartir: {
          kwarda: kwarda?.value?.sekolah_id,
          kwarcab: kwarcab?.value?.sekolah_id,
          kwarran: kwarran?.value?.sekolah_id,
          pangkalan: pangkalan?.value?.id,
        },
      },
    )
    const { tingkatan } = proposal
    if (tingkatan !== 'dolvek' && !proposal[`${tingkatan}_id` as 'gudep_id'])
      throw new Error('Data kwartir tidak lengkap. Pilih kembali kwartir pengusul.')
    return proposal
  }

  /** The profile may name a body without the id by which it proposes. The lists know both. */
  private async lengkapiKwartir() {
    const { choice } = this.kwartir ?? {}
    for (const level of choice?.levels ?? [])
      if (choice?.isFixed(level) && !Number(choice.fields[level].value?.sekolah_id))
        await choice.itemsOf(level)?.reload()
  }

  /** What the proposing body has noted of the period: the one that was picked, or that of the member. */
  private async kwartirPelaksanaan(periode: string) {
    const level = levelOf(this.anggota.fields.tingkatan.value)
    const { choice } = this.kwartir ?? {}
    const isPicked = choice && level && level !== 'dolvek' && !choice.isFixed(level)
    const picked = isPicked ? choice.fields[level].value : undefined
    const body = picked ? (level === 'pangkalan' ? picked.id : picked.sekolah_id) : this.nta.value?.kwartir?.id
    return Number(body) ? this.repository.getDetailStatusKwartir(periode, `${body}`) : undefined
  }

  /** Takes back what was filled in for another number, and fills in what is known of this one. */
  private onGenerateFormNta(found?: DetailMemberByNta) {
    for (const field of this.terisi) if (!field.isChanged) field.reset()
    this.terisi = []
    const { fields } = this.anggota
    // What was wrong with it was that of another number.
    if (fields.nta.error || found) fields.nta.validate()
    if (this.otherKind) DialogUtils.showInfoDialog({ message: this.otherKind, image: DirectoryAsset.close })
    const { member } = this
    if (!member) return
    const { agama, golongan_darah, golongan } = member
    const fill = <T>(field: Field<T>, value?: T) => {
      if (value === undefined || value === '') return
      field.reset(value)
      this.terisi = [...this.terisi, field]
    }
    const fillText = (field: Field<string>, text?: string) => fill(field, knownText(text))
    const choice = (item?: { id?: number; name?: string }) => (item?.id ? NameIdModel.fromJson(item) : undefined)
    fillText(fields.nama, member.nama_lengkap)
    fillText(fields.tempat_lahir, member.tempat_lahir)
    fill(fields.tanggal_lahir, member.tanggal_lahir)
    fillText(this.isAnggotaMuda ? fields.golongan : fields.jabatan, golongan?.name)
    fill(
      fields.jenis_kelamin,
      listJenisKelamin.find(({ id }) => id === member.jenis_kelamin?.toLowerCase()),
    )
    fill(fields.agama, choice(agama))
    fill(fields.gol_darah, choice(golongan_darah))
    fillText(fields.alamat, member.alamat)
  }

  /** The telephone number that somebody has written stays, unless it belongs to the member of another number. */
  private followPhone(state: Lookup<unknown>['state']) {
    if (state !== 'found' && state !== 'missing') return
    const { no_whatsapp } = this.anggota.fields
    const { member, nta } = this
    const isOthers = !!this.ofPhone && this.ofPhone !== nta.text
    if (isOthers || !no_whatsapp.isChanged) no_whatsapp.reset(knownText(member?.no_telp))
    if (member) this.ofPhone = nta.text
    else if (isOthers) this.ofPhone = ''
  }

  private async create(proposal: Proposal) {
    // An officer may have proposed the person since the form was opened.
    if (this.isOwn && (await this.repository.getDetailPengajuanMandiri())) {
      this.pengajuanMandiri.reload()
      throw new RequestError('Anda sudah diajukan', 409)
    }
    return this.repository.createPengajuan(proposal)
  }

  private async findNew({ nta, nama, penghargaan_id, master_id }: Proposal, since: Date) {
    if (this.isOwn) {
      // Nobody who has one gets this form: it is the one that was sent.
      const own = await this.repository.getDetailPengajuanMandiri()
      return own ? [own.id ?? ''] : []
    }
    const asked = { zemka_id: master_id, sekolah_id: ownBodyId() }
    const rows = await allPages((query) => this.repository.getListPengajuan(query, asked), nama.trim())
    const isSent = ({ created_at, ...row }: (typeof rows)[number]) =>
      isAsSent(row, { nta }) && row.penghargaan?.id === penghargaan_id && !!created_at && created_at >= since
    return rows.filter(isSent).map(({ id }) => id)
  }
}
