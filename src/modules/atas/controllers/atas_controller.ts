/*
 * Keeps the state of a membership application as a row of forms, fills them from the register and
 * sends them as one request. The type given to the constructor decides whether people apply for
 * themselves or an administrator applies for a member, and with it which fields are required,
 * whose data is looked up and which page follows. Choosing a unit sets its numbers and, for an
 * administrator, clears the chosen member; choosing a member starts the personal forms again.
 * `onInit` starts the watching of the unit and `onClose` ends it.
 */
import { reaction } from 'mobx'
import { DirectoryAsset } from '@/constants/directory_asset'
import { AtasType } from '@/constants/enum'
import { RegionChoice, regionIds } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import type { HeldFile } from '@/models/file_model'
import { NameIdModel } from '@/models/name_id_model'
import { known, knownText, type ProfileVantrelModel } from '@/models/profile_vantrel_model'
import { tapLightly } from '@/platform/haptics'
import { ReferenceRepository } from '@/services/repository/reference_repository'
import type { Values } from '@/services/repository/request'
import type { Level } from '@/services/repository/tingkatan_list_repository'
import { explained, orNothing } from '@/services/repository/unanswered'
import { type AnyForm, Field, Form, needed, optional, ticked } from '@/state/form'
import { allPages } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import type { Action } from '@/state/run_action'
import { SavedOnce } from '@/state/saved_once'
import { getTimeNow } from '@/utils/clock'
import { DateHelper, dayOf } from '@/utils/date_helper'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { SoundUtils } from '@/utils/sound_utils'
import { jenisAnggota, pekerjaan } from '../constants/atas_constant'
import { AtasRepository } from '../services/atas_service'

type Item = NameIdModel | undefined
/**
 * What the methods below need from a form whatever its fields are, so that differently typed forms
 * can stand in one array.
 */
type Step = AnyForm & { values: object; before: object; resume(values: object, before: object): void }

const LEAST_AGE = 15

/** An administrator of a body chooses among those below it, and one of a unit has nothing to choose. */
const offices: [role: string, level: Level][] = [
  ['admin gudep', 'pangkalan'],
  ['admin kwartir ranting', 'kwarran'],
  ['admin kwartir cabang', 'kwarcab'],
  ['admin kwartir daerah', 'kwarda'],
]
/**
 * The first entry of `offices` whose text occurs in a role name decides. Somebody with both 'admin
 * kwartir cabang' and 'admin gudep' therefore gets 'pangkalan', since that entry comes first.
 * Without a match there is no reach.
 */
const ownRegions = () => {
  const [, reach] = offices.find(([role]) => session().roleNames.some((name) => name.includes(role))) ?? []
  return reach ? ({ own: 'all', reach } as const) : ({ own: 'start' } as const)
}

/**
 * 'Gudep' is the label that the constructor gives to the level `pangkalan`. The two have to stay
 * the same, or that level loses its own message.
 */
const missingRegion = (region: unknown, label: string) =>
  needed(label === 'Gudep' ? 'Lengkapi formulir data wilayah terlebih dahulu' : `${label} tidak boleh kosong`)(region)

/** A list for each key, asked for when it is first shown. */
function listsBy(load: (key: string) => Promise<NameIdModel[]>) {
  // One Remote is kept for each key, so asking again gives the same list. The loader may ignore
  // the key, as that of `listAnggota` does: it reads the regions chosen when it runs, and the key
  // merely keeps the stored lists apart.
  const lists = new Map<string, Remote<NameIdModel[]>>()
  return (key: string) => {
    const list = lists.get(key) ?? new Remote(() => load(key))
    lists.set(key, list)
    return list
  }
}

/**
 * Shorthands for required fields. `filled` makes its message from the label when none is given, so
 * 'Alamat' yields 'Alamat tidak boleh kosong'.
 */
const chosen = (label: string, message: string) => new Field<Item>(label, undefined, needed(message))
const filled = (label: string, message = `${label} tidak boleh kosong`) => new Field(label, '', needed(message))
const file = (label: string, message: string) => new Field<HeldFile[]>(label, [], needed(message))
/**
 * Emptiness is checked first and has its own message; the pattern judges what is left. '2010'
 * passes, '201' does not.
 */
const year = (label: string, message: string) =>
  new Field(
    label,
    '',
    (text) => needed(message)(text) ?? (/^\d{4}$/.test(text) ? undefined : 'Tahun terdiri dari 4 angka'),
  )

/** The application to the programme, for oneself or for the member of a unit. */
export class AtasController {
  private readonly atasRepository = new AtasRepository()
  private readonly references = new ReferenceRepository()
  readonly isAdminType: boolean

  readonly persetujuan = new Form({
    isAgree: new Field('Persetujuan', false, ticked),
    /** Whether the person has a number of the programme already: "true" or "false". */
    noAtasAnswer: filled('Nomor DEZE'),
  })
  readonly regions: RegionChoice
  /**
   * Has no initial value here, because it is built from the fields of `regions`, which depend on
   * the type given to the constructor.
   */
  readonly wilayah
  /**
   * Several rules depend on other answers: `nama` counts in person and `orang` for an
   * administrator, `no_atas` only with a number, `link_wosm`, `golongan` and `tingkat` only for
   * Muda, `safe_from_harm` only for Dewasa. A rule that does not apply returns undefined, so the
   * empty field does not hold up the form.
   */
  readonly anggota = new Form({
    no_atas: new Field('Nomor DEZE', '', (text) =>
      this.hasNumber ? needed('Nomor DEZE tidak boleh kosong')(text) : undefined,
    ),
    nama: new Field('Nama Lengkap', '', (text) =>
      this.isAdminType ? undefined : needed('Nama tidak boleh kosong')(text),
    ),
    orang: new Field<Item>('Nama Lengkap', undefined, (person) =>
      this.isAdminType ? needed('Nama tidak boleh kosong')(person) : undefined,
    ),
    jenis_kelamin: filled('Jenis Kelamin', 'Pilih jenis kelamin terlebih dahulu'),
    tanggal_lahir: new Field<Date | undefined>('Tanggal Lahir', undefined, checkBirth),
    tahun_bergabung: new Field('Tahun Bergabung Pangkalan', '', (text) => this.checkJoined(text)),
    no_whatsapp: filled('Nomor Telepon (WhatsApp)', 'Nomor telepon tidak boleh kosong'),
    kode_pos: filled('Kode Pos', 'Kode pos tidak boleh kosong'),
    alamat: filled('Alamat'),
    jenis_anggota: chosen('Jenis Anggota', 'Jenis anggota tidak boleh kosong'),
    jabatan: new Field<Item>('Jabatan Kevantrelan (Saat ini)', undefined, optional),
    link_wosm: new Field('Tautan Profil SDG Hub WOSM', '', (text) => this.ofYoung('Link', text)),
    golongan: new Field<Item>('Golongan (Saat ini)', undefined, (item) => this.ofYoung('Golongan', item)),
    tingkat: new Field<Item>('Tingkatan Kevantrelan', undefined, (item) => this.ofYoung('Tingkatan kevantrelan', item)),
    pas_foto: file('Pas Foto', 'Pilih pas foto terlebih dahulu'),
    kartu_identitas: file('Kartu Identitas', 'Pilih kartu identitas terlebih dahulu'),
    safe_from_harm: new Field<HeldFile[]>('Sertifikat Safe From Harm', [], (files) =>
      this.isDewasa ? needed('Pilih sertifikat Safe From Harm terlebih dahulu')(files) : undefined,
    ),
  })
  readonly pendidikan = new Form({
    tingkat: chosen('Pendidikan', 'Pilih pendidikan terlebih dahulu'),
    nama: filled('Nama Sekolah', 'Nama sekolah tidak boleh kosong'),
    tahun_mulai: year('Tahun Mulai', 'Tahun mulai tidak boleh kosong'),
    tahun_selesai: year('Tahun Selesai', 'Tahun selesai tidak boleh kosong'),
  })
  readonly pekerjaan = new Form({
    nama_pekerjaan: chosen('Pekerjaan', 'Pilih pekerjaan terlebih dahulu'),
    instansi: filled('Instansi', 'Nama Instansi tidak boleh kosong'),
  })
  readonly garuda = new Form({
    tingkat: chosen('Tingkatan Vantrel Garuda', 'Tingkatan vantrel garuda tidak boleh kosong'),
    tanggal_pencapaian: new Field<Date | undefined>(
      'Tanggal Pencapaian',
      undefined,
      needed('Tanggal pencapaian tidak boleh kosong'),
    ),
    no_sk: filled('Nomor'),
    lampiran: file('Lampiran', 'Pilih lampiran terlebih dahulu'),
  })
  readonly konfirmasi = new Form({ isConfirm: new Field('Pernyataan', false, ticked) })

  readonly listPekerjaan = pekerjaan
  /**
   * Handed over as a bare function, like `savePengajuanAtas` below, so it must not rely on being
   * called on its repository.
   */
  readonly listPendidikan = new Remote(this.references.getPendidikanRef)
  readonly listGaruda = new Remote(() => this.atasRepository.getGolonganVantrel(true, true))
  private readonly listGolongan = new Remote(() => this.atasRepository.getGolonganVantrel(true))
  private readonly listJabatan = new Remote(() => this.atasRepository.getGolonganVantrel(false))
  /** The members of a unit, which an administrator chooses from. */
  readonly listAnggota = listsBy(() => this.references.getNamaRef(regionIds(this.wilayah.values)))
  /**
   * Levels with "siaga" in their name, in capitals or not, are left out. One without a name counts
   * as '' and stays.
   */
  readonly listTingkat = listsBy(async (golongan) =>
    (await this.atasRepository.getTingkatKevantrelan(golongan)).filter(({ name = '' }) => !/siaga/i.test(name)),
  )
  /** What the register knows about whoever applies in person. An administrator chooses the member later on. */
  readonly sendiri = new Remote(() => Promise.all([this.loadOwn(), this.loadFixed()]), { isOnce: true })

  /**
   * Does nothing until `onInit` puts the disposer of its reaction here, so `onClose` may be called
   * without it.
   */
  private stop = () => {}
  /** The member whom an administrator has chosen, and whether the register has told about them. */
  private applicant: { id?: string; isKnown: boolean } = { isKnown: false }
  /**
   * Gets three things: how to file, which member a filing is for, and how to find the applications
   * that already stand for that member.
   */
  private readonly saved = new SavedOnce<Values, string>(undefined, {
    create: this.atasRepository.savePengajuanAtas,
    wish: ({ anggota_id }) => anggota_id,
    findAll: (values) => this.findFiled(values),
  })

  /**
   * The order of the steps is fixed: the type decides the reach, `regions` is built from the
   * reach, and `wilayah` from the fields of `regions`. The loop at the end reads `all`, which
   * needs `wilayah` to exist.
   */
  constructor(type: AtasType) {
    this.isAdminType = type === AtasType.ADMIN
    const own = this.isAdminType ? ownRegions() : ({ own: 'all' } as const)
    this.regions = new RegionChoice({ ...own, isRequired: missingRegion, labels: { pangkalan: 'Gudep' } })
    // The region fields are the same objects that `regions` holds, with the two unit numbers
    // added.
    this.wilayah = new Form({
      ...this.regions.fields,
      kode_putra: filled('Nomor Gudep Putra'),
      kode_putri: filled('Nomor Gudep Putri'),
    })
    // Nothing is lost before the agreement below the form closes, which asks then.
    for (const form of this.all) form.isFleeting = true
  }

  /**
   * Keeps the two unit numbers in step with the chosen unit. When the unit object is replaced but
   * its id stays, only empty numbers are filled, so what was typed remains; another id replaces
   * both.
   */
  onInit() {
    const { pangkalan } = this.regions.fields
    // Begins with the present id, so the immediate first run does not take the unit for another
    // one and drop a member who is already chosen.
    let shown = pangkalan.value?.id
    this.stop = reaction(
      () => pangkalan.value,
      (unit) => {
        const { kode_putra, kode_putri } = this.wilayah.fields
        const isOther = unit?.id !== shown
        shown = unit?.id
        // The member was chosen from the former unit. Passing undefined empties the personal forms
        // and sends no request.
        if (isOther && this.isAdminType) this.chooseAnggota(undefined)
        // The list knows the numbers of a unit, the profile with which the form begins does not.
        if (isOther || !kode_putra.value) kode_putra.reset(known(unit?.kode_pria))
        if (isOther || !kode_putri.value) kode_putri.reset(known(unit?.kode_wanita))
      },
      { fireImmediately: true },
    )
  }
  onClose() {
    this.stop()
  }

  /**
   * `written` and `resume` match forms to stored entries by index. Moving or inserting a step
   * would give stored values to the wrong form.
   */
  private get steps(): Step[] {
    return [this.wilayah, this.anggota, this.pendidikan, this.pekerjaan, this.garuda, this.konfirmasi]
  }
  private get all(): Step[] {
    return [this.persetujuan, ...this.steps]
  }
  /**
   * The agreement is not among the steps, so answering it alone does not count as a start.
   */
  get isStarted() {
    return this.steps.some(({ isChanged }) => isChanged)
  }
  /** By themselves, forms that are left without a question are not written down. */
  get written() {
    const steps = this.all.map(({ values, before }) => [values, before] as const)
    return this.isStarted ? { steps } : undefined
  }
  resume({ steps }: NonNullable<AtasController['written']>) {
    // A form without a stored entry resumes with two empty objects.
    for (const [index, form] of this.all.entries()) form.resume(...(steps[index] ?? ([{}, {}] as const)))
    // With the id in place, choosing the resumed member again does not empty the forms; with
    // `isKnown` false, it still asks the register.
    this.applicant = { id: this.anggota.values.orang?.id, isKnown: false }
  }
  get hasNumber() {
    return this.persetujuan.values.noAtasAnswer === 'true'
  }
  /**
   * Compares the name, not the id, so the names in `jenisAnggota` have to stay as they are. Before
   * a kind is chosen, both this and `isDewasa` are false.
   */
  get isMuda(): boolean {
    return this.anggota.fields.jenis_anggota.value?.name === 'Muda'
  }
  get isDewasa(): boolean {
    return this.anggota.fields.jenis_anggota.value?.name === 'Dewasa'
  }
  get kodeKwarran() {
    return known(this.regions.fields.kwarran.value?.kode)
  }
  /** A number that is known stays as the register has it, where nobody chooses the unit. */
  isFixedNumber(number: 'kode_pria' | 'kode_wanita') {
    return this.regions.isFixed('pangkalan') && !!known(this.regions.fields.pangkalan.value?.[number])
  }

  /**
   * Before a kind is chosen this gives the positions, since `isMuda` is false then.
   */
  get golonganOrJabatan() {
    return this.isMuda ? this.listGolongan : this.listJabatan
  }
  answer() {
    // A number typed before the answer changed would otherwise still be sent, because `values`
    // passes `no_atas` on as it stands.
    if (!this.hasNumber) this.anggota.fields.no_atas.reset()
  }

  /**
   * What depends on the kind of member. `chooseJenis` clears these together, and `autoFill` treats
   * them and the kind as one group.
   */
  private get ofJenis() {
    const { golongan, jabatan, tingkat } = this.anggota.fields
    return [golongan, jabatan, tingkat, this.garuda.fields.tingkat]
  }
  chooseJenis() {
    for (const field of this.ofJenis) field.reset()
  }

  /** Whoever chooses the same member again asks again for what the register could not tell. */
  async chooseAnggota(member: Item) {
    // Another member starts the forms again before the register is asked; the same one, once
    // known, causes no request.
    const { id, isKnown } = this.applicant
    if (member?.id !== id) this.beginWith(member)
    else if (isKnown) return
    if (!member) return
    try {
      const profile = await LoadingUtils.during(() => this.atasRepository.getUserVantrel(member.id))
      // Another member may have been chosen during the request. If A's answer comes after B was
      // chosen it is dropped, or B's form would hold A's data.
      if (this.applicant.id !== member.id) return
      this.autoFill(profile)
      this.applicant.isKnown = true
    } catch (error) {
      // The failure is shown and not passed on. The forms can still be filled in by hand.
      MessageUtils.failed(explained(error).message)
    }
  }

  /** What the form holds about one member never stays for the next. */
  private beginWith(member: Item) {
    // The number is asked for before the name.
    const no_atas = this.applicant.id ? '' : this.anggota.values.no_atas
    // Replaced only after `no_atas` is worked out, which needs the former id: the first member
    // keeps the number typed before, a later one starts without.
    this.applicant = { id: member?.id, isKnown: false }
    // The agreement and the regions stay, because the member is chosen within them.
    for (const form of [this.anggota, this.pendidikan, this.pekerjaan, this.garuda, this.konfirmasi]) form.reset()
    // Birth date and address come from the entry in the member list, since `autoFill` touches
    // neither.
    this.anggota.fill({
      no_atas,
      orang: member,
      tanggal_lahir: member?.tanggal_lahir,
      alamat: knownText(member?.alamat_primer),
    })
  }

  get submission(): Action<unknown> {
    return {
      permission: session().user?.is_admin ? undefined : 'post-pengajuan-atas',
      confirm: {
        title: 'Apakah Anda yakin untuk mengajukan formulir DEZE ini?',
        textButtonConfirm: 'Konfirmasi',
        textButtonCancel: 'Batal',
      },
      run: async () => {
        // Sound and vibration wait for the save, so a failed one gives neither.
        await this.saved.save(this.values)
        SoundUtils.alertSuccess()
        tapLightly()
      },
      after: () => {
        // The own profile names the application that was filed, as `findFiled` reads it, so it is
        // loaded again after filing in person.
        if (!this.isAdminType) session().getProfileMe()
        Nav.backTo(this.isAdminType ? '/list-user-atas-page' : '/index-page')
      },
      success: () => this.saved.told({ message: 'Formulir Berhasil Diajukan', image: DirectoryAsset.infoSuccess }),
    }
  }

  /**
   * Turns the forms into one request. The names taken out first are not sent as they are: choices
   * become ids and file lists their first file. The rest of `anggota` is spread at the start, so
   * that the keys after it replace the raw `nama`, `tanggal_lahir` and `jenis_anggota`.
   */
  private get values(): Values {
    const { orang, jabatan, golongan, tingkat, pas_foto, kartu_identitas, safe_from_harm, ...anggota } =
      this.anggota.values
    const { kode_putra, kode_putri } = this.wilayah.values
    const { kwarda, kwarcab, kwarran, pangkalan } = regionIds(this.wilayah.values)
    const { pendidikan, pekerjaan, garuda } = this
    const [sertifikat] = safe_from_harm
    // For Muda `golongan` goes into `gol_vantrel_id` and `tingkat` into `tku_id`. For anyone else
    // the position fills both: id 7 is sent twice, and no position gives '0' twice.
    const position = this.isMuda ? golongan : jabatan
    return {
      ...anggota,
      anggota_id: this.isAdminType ? orang?.id : session().user?.id,
      kode_putra,
      kode_putri,
      nama: this.isAdminType ? orang?.name : anggota.nama,
      tanggal_lahir: anggota.tanggal_lahir && DateHelper.plainServerDate(anggota.tanggal_lahir),
      jenis_anggota: anggota.jenis_anggota?.name,
      // Adults may leave their position open.
      gol_vantrel_id: position?.id ?? '0',
      tku_id: (this.isMuda ? tingkat : jabatan)?.id ?? '0',
      provinsi_id: kwarda,
      kabupaten_id: kwarcab,
      kecamatan_id: kwarran,
      pangkalan_id: pangkalan,
      pendidikan: {
        nama: pendidikan.values.nama,
        sekolah_id: pendidikan.values.tingkat?.id,
        tahun_mulai: pendidikan.values.tahun_mulai,
        tahun_selesai: pendidikan.values.tahun_selesai,
      },
      pekerjaan: {
        nama_pekerjaan: pekerjaan.values.nama_pekerjaan?.name,
        instansi: pekerjaan.values.instansi,
      },
      vantrel_garuda: {
        tingkat_vantrel_garuda: garuda.values.tingkat?.id,
        tanggal_pencapaian:
          garuda.values.tanggal_pencapaian && DateHelper.plainServerDate(garuda.values.tanggal_pencapaian),
        no_sk: garuda.values.no_sk,
        lampiran_garuda: garuda.values.lampiran[0],
      },
      pas_foto: pas_foto[0],
      kartu_identitas: kartu_identitas[0],
      ...(sertifikat && { safe_from_harm: sertifikat }),
    }
  }

  /** Whoever applies for others hears of an earlier application before filling in the rest. */
  async refuseFiled() {
    // A lookup that fails counts as nothing found, so it does not keep anybody from going on.
    const filed = await this.findFiled(this.values).catch(() => [])
    if (filed.length) throw new Error('Anggota ini sudah mengajukan')
  }

  /** The applications that stand already for this member: one at most. */
  private async findFiled({ anggota_id, nama }: Values) {
    if (!this.isAdminType) {
      const { profile } = session()
      // Loaded again first, as the profile in the session may be older than the latest
      // application.
      await profile.reload()
      if (profile.error) throw new Error(profile.error)
      // Makes a list of whatever is there: 12 becomes [12], and a missing id becomes [].
      return [profile.value?.id_pengajuan_atas ?? []].flat()
    }
    // The search by name can bring namesakes, so only rows with the member's own id count. Both
    // ids are compared as text, which lets 15 match '15'.
    const rows = await allPages((query) => this.atasRepository.getListApproval(query), `${nama ?? ''}`)
    return rows.filter((row) => `${row.data_anggota_id}` === `${anggota_id}`).map((row) => `${row.id}`)
  }

  /** Nobody opens the list of a level that is fixed, but it has the codes, and knows an office from a unit. */
  private loadFixed() {
    // `kodeKwarran` reads the first of these levels, and the unit numbers come from the second.
    const fixed = (['kwarran', 'pangkalan'] as const).filter((level) => this.regions.isFixed(level))
    return Promise.all(fixed.map((level) => this.regions.itemsOf(level)?.certain()))
  }

  /**
   * Runs beside `loadFixed` as part of `sendiri`. The answer may come after typing has begun, so
   * each field is filled only if it is unchanged.
   */
  private async loadOwn() {
    if (this.isAdminType) return
    const profile = await this.atasRepository.getUserVantrel(`${session().user?.id ?? ''}`).catch(orNothing)
    // Whom the register does not know fills in everything.
    if (!profile) return
    const { nama, tanggal_lahir, alamat } = this.anggota.fields
    if (!nama.isChanged) nama.reset(profile.nama)
    if (!tanggal_lahir.isChanged) tanggal_lahir.reset(dayOf(profile.tanggal_lahir))
    if (!alamat.isChanged) alamat.reset(knownText(profile.alamat?.primer))
    this.autoFill(profile)
  }

  /** Whoever did not wait for it has filled in some by hand. What belongs together is never mixed. */
  private autoFill({ tanggal_lantik, phone, jenis_anggota, pendidikans }: ProfileVantrelModel) {
    const { tahun_bergabung, no_whatsapp, jenis_anggota: jenis } = this.anggota.fields
    if (!tahun_bergabung.isChanged) tahun_bergabung.reset(yearIn(tanggal_lantik))
    if (!no_whatsapp.isChanged) no_whatsapp.reset(knownText(phone))
    // A change to any of these five fields leaves the whole group alone; a kind from the register
    // beside a level picked by hand might not fit.
    if (![jenis, ...this.ofJenis].some(({ isChanged }) => isChanged)) {
      // Whatever is not "muda" becomes Dewasa, a missing kind too: 'MUDA' gives index 0, undefined
      // gives 1.
      jenis.reset(jenisAnggota[jenis_anggota?.toLowerCase() === 'muda' ? 0 : 1])
      this.chooseJenis()
    }
    const [school] = pendidikans
    // Only the first school is used, and one change by hand keeps the whole form as it is.
    if (!school || this.pendidikan.isChanged) return
    const { tingkatan_id: id, tingkatan_name: name, nama_sekolah: nama } = school
    // Without an id the level stays empty and has to be chosen. A year such as "2010/2011" is
    // filled in as "2010".
    this.pendidikan.fill({
      tingkat: id === undefined ? undefined : NameIdModel.fromJson({ id, name }),
      nama,
      tahun_mulai: yearIn(school.tahun_mulai),
      tahun_selesai: yearIn(school.tahun_selesai),
    })
  }

  private ofYoung(what: string, value: unknown): string | undefined {
    return this.isMuda ? needed(`${what} tidak boleh kosong`)(value) : undefined
  }

  private checkJoined(text: string): string | undefined {
    if (!text.trim()) return 'Tahun tidak boleh kosong'
    // Without a birth date the lower bound is 0 and only the current year limits the answer. For
    // somebody born in 2005, '2005' passes while '2004' and '05' do not.
    const born = this.anggota.fields.tanggal_lahir.value?.getFullYear() ?? 0
    const isPossible = /^\d{4}$/.test(text) && Number(text) >= born && Number(text) <= getTimeNow().getFullYear()
    return isPossible ? undefined : 'Tahun bergabung tidak sesuai'
  }
}

function checkBirth(day?: Date) {
  if (!day) return 'Tanggal Lahir tidak boleh kosong'
  const latest = getTimeNow()
  // Changes the Date in place, so `getTimeNow` has to hand out a new object each time. In 2024 the
  // limit is this same day in 2009: born on that day at midnight passes, a day later does not.
  latest.setFullYear(latest.getFullYear() - LEAST_AGE)
  return day > latest ? `Minimal umur ${LEAST_AGE} tahun` : undefined
}

/** School years such as "2010/2011" are no day. */
const yearIn = (text = '') => /^\d{4}/.exec(text)?.[0] ?? `${dayOf(text)?.getFullYear() ?? ''}`
