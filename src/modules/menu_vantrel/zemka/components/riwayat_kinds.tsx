/*
 * Describes each kind of history entry that a person can list for an award: its titles, an empty
 * form, the inputs for that form and the line that sums up a finished entry. riwayatKinds builds
 * all kinds at once and creates the remote lists they choose from, so every form made from one
 * result shares those lists. Small helpers make the required fields and the summary texts alike
 * across kinds. Two pairs of inputs depend on each other, the years and the badge with its level,
 * and their components clear the second value when it no longer fits the first.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomTextField } from '@/components/forms/custom_text_field'
import type { EntryKind } from '@/components/forms/entry_list'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import type { HeldFile } from '@/models/file_model'
import type { NameIdModel } from '@/models/name_id_model'
import { ReferenceRepository } from '@/services/repository/reference_repository'
import { Field, Form, needed } from '@/state/form'
import { Remote } from '@/state/remote'
import { getTimeNow } from '@/utils/clock'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import type { PenghargaanModel } from '../models/penghargaan_model'
import type { Pilihan, Riwayat } from '../models/riwayat'
import { ZemkaRepository } from '../services/zemka_repository'

/**
 * Ties every key of Riwayat to a kind for the same entry type. A key added to Riwayat will not
 * compile until riwayatKinds describes it too.
 */
type Kinds = { [K in keyof Riwayat]: EntryKind<Riwayat[K]> }

/**
 * A required choice that starts out empty. The comma in <T,> is needed in a tsx file, where <T>
 * would be read as the start of an element.
 */
const choiceOf = <T,>(label: string, message: string) => new Field<T | undefined>(label, undefined, needed(message))
/**
 * Without a message of its own the label is used: dayOf('Tanggal') complains with 'Tanggal tidak
 * boleh kosong'.
 */
const dayOf = (label: string, message = `${label} tidak boleh kosong`) =>
  new Field<Date | undefined>(label, undefined, needed(message))
const proofOf = (label: string) => new Field<HeldFile[]>(label, [], needed(`${label} Tidak Boleh Kosong`))
/**
 * Leaves out empty and undefined texts before joining, so an optional field that was left blank
 * causes no stray dot: an empty place with '2015 - 2018' gives just '2015 - 2018'.
 */
const dotted = (...texts: (string | undefined)[]) => texts.filter(Boolean).join(' • ')
/**
 * A year that is missing becomes a dash, so the separator stays in place.
 */
const yearsOf = ({ tahun_mulai, tahun_selesai }: { tahun_mulai?: Pilihan; tahun_selesai?: Pilihan }) =>
  `${tahun_mulai?.name ?? '-'} - ${tahun_selesai?.name ?? '-'}`

/**
 * Months count from 0 in Date, so the range runs from 1 January 1971 to 1 January 2100, in local
 * time.
 */
const Day = ({ field }: { field: Field<Date | undefined> }) => (
  <CustomDateField field={field} start={new Date(1971, 0, 1)} end={new Date(2100, 0, 1)} />
)
/**
 * One place for the limits of all proofs: changing the extensions or the size here changes them
 * for every kind.
 */
const Proof = ({ field }: { field: Field<HeldFile[]> }) => (
  <FileSlotsField field={field} extensions={['pdf', 'jpg', 'jpeg', 'png']} maxSizeKb={2000} withCamera />
)

/**
 * Counts up or down from the first year: yearsFrom(2024, 3, -1) gives 2024, 2023 and 2022. The
 * year is a string and serves as id and as name, which is why Years turns ids back into numbers. A
 * count of zero or less gives an empty list.
 */
const yearsFrom = (first: number, count: number, step: 1 | -1): Pilihan[] =>
  Array.from({ length: Math.max(0, count) }, (_, index) => `${first + index * step}`).map((id) => ({ id, name: id }))

type YearsProps = { from: Field<Pilihan | undefined>; until: Field<Pilihan | undefined> }

/** Two years side by side. The second is never before the first. */
const Years = observer(function Years({ from, until }: YearsProps) {
  const now = getTimeNow().getFullYear()
  // Without a chosen year this is NaN, which is falsy, and the second list below stays empty.
  const first = Number(from.value?.id)
  // Runs when the first year changes. With 2015 as the second year, a new first year of 2018
  // clears it, while 2012 or 2015 keeps it. Clearing the first year clears the second as well. If
  // no second year is chosen the comparison is with NaN and false, so nothing is reset.
  const forget = (year?: Pilihan) => {
    if (!year || Number(until.value?.id) < Number(year.id)) until.reset()
  }
  // If it is 2024, the first list goes from 2024 back to 1925. A first year of 2020 then gives
  // 2024 + 6 - 2020 = 10 choices for the second, 2020 to 2029, so an end up to five years ahead
  // can be chosen.
  return (
    <View style={{ flexDirection: 'row', gap: Sizes.size16 }}>
      <View style={{ flex: 1 }}>
        <CustomDropdownSimple field={from} items={yearsFrom(now, 100, -1)} onChanged={forget} />
      </View>
      <View style={{ flex: 1 }}>
        <CustomDropdownSimple field={until} items={first ? yearsFrom(first, now + 6 - first, 1) : []} />
      </View>
    </View>
  )
})

type BadgeProps = {
  form: Form<Riwayat['tkk']>
  levels: Remote<NameIdModel[]>
  /**
   * Called on each render while a level is chosen, so it must return the same Remote for the same
   * level; a new one each time would lose what was loaded.
   */
  badgesOf: (level: NameIdModel) => Remote<NameIdModel[]>
}

/** A badge of the chosen level: none can be chosen before. */
const Badge = observer(function Badge({ form, levels, badgesOf }: BadgeProps) {
  const { tingkat, jenis } = form.fields
  // Stays undefined until a level is chosen, and that is what disables the second dropdown.
  const badges = tingkat.value && badgesOf(tingkat.value)
  // Keeps the chosen badge only if the list of the new level is already loaded and contains its
  // id. A list without a value yet makes some return undefined, so the badge is cleared rather
  // than left beside a level it may not belong to.
  const forgetOther = (level?: NameIdModel) => {
    if (!level || !badgesOf(level).value?.some(({ id }) => id === jenis.value?.id)) jenis.reset()
  }
  return (
    <>
      <CustomDropdownSimple field={tingkat} items={levels} onChanged={forgetOther} />
      <CustomDropdownSimple field={jenis} items={badges ?? []} enabled={!!badges} />
    </>
  )
})

/**
 * Young members choose from the sections and adults from the courses. The names are also used as
 * ids, so rewording one changes the value of the choice and not just its text.
 */
const sections = ['Siaga', 'Penggalang', 'Penegak', 'Pandega']
const courses = ['KMD', 'KML', 'KPD', 'KPL', 'KO', 'Karang Pramitran']

/** What young members or adults list about themselves. */
export function riwayatKinds(isMuda: boolean, awards: Remote<PenghargaanModel[]>): Kinds {
  // Everything from here to the return is created anew on each call. A caller should hold on to
  // the result, because calling again on every render would drop the lists and the badges held by
  // level.
  const zemka = new ZemkaRepository()
  const references = new ReferenceRepository()
  // The method is passed without its repository, so it must not rely on being called through it;
  // the same goes for getTingkatanTkk. The lists that need an argument are wrapped in a function
  // instead.
  const pendidikan = new Remote(references.getPendidikanRef)
  const jabatan = new Remote(() => references.getGolVantrel(isMuda))
  const tingkat = new Remote(zemka.getTingkatanTkk)
  // One Remote for each level id, filled on demand by jenisOf.
  const jenis = new Map<string, Remote<NameIdModel[]>>()
  const jenisOf = (level: NameIdModel) => {
    // Reuses the Remote of a level that was asked for before, so going back to that level finds
    // the same list. Setting a held one again changes nothing.
    const held = jenis.get(level.id) ?? new Remote(() => zemka.getJenisTkk(level.id))
    jenis.set(level.id, held)
    return held
  }

  // In each kind the form, the inputs and the line name the same fields of one Riwayat entry, so a
  // renamed field has to be changed in all three.
  return {
    pendidikan: {
      title: 'Pendidikan Umum',
      heads: ['Riwayat Pendidikan', 'Ijazah'],
      // A function and not a ready form, so each call starts with fresh, empty fields and no two
      // entries share their values.
      form: () =>
        new Form<Riwayat['pendidikan']>({
          pendidikan: choiceOf('Pendidikan', 'Pendidikan Tidak Boleh Kosong'),
          nama_sekolah: new Field('Nama Sekolah/Universitas/Sekolah Tinggi', '', needed('Sekolah tidak boleh kosong')),
          tahun_mulai: choiceOf('Tahun Mulai', 'Tahun Mulai Tidak Boleh Kosong'),
          tahun_selesai: choiceOf('Tahun Selesai', 'Tahun Selesai Tidak Boleh Kosong'),
          ijazah: proofOf('Ijazah'),
        }),
      inputs: ({ fields }) => (
        <>
          <CustomDropdownSimple field={fields.pendidikan} items={pendidikan} />
          <CustomTextField field={fields.nama_sekolah} hint="Nama Sekolah/Universitas/Sekolah Tinggi" />
          <Years from={fields.tahun_mulai} until={fields.tahun_selesai} />
          <Proof field={fields.ijazah} />
        </>
      ),
      // For a school from 2010 to 2014 the text is the name of the education followed by ' • 2010
      // - 2014'. Only the first file is given as proof, here and in the other kinds, even if more
      // were added.
      line: (entry) => ({
        title: entry.nama_sekolah,
        text: dotted(entry.pendidikan?.name, yearsOf(entry)),
        proof: entry.ijazah[0],
      }),
    },
    kevantrelan: {
      title: 'Pendidikan Kevantrelan',
      editTitle: 'Tambah Pendidikan Kevantrelan',
      heads: ['Pendidikan Kevantrelan', 'Bukti'],
      form: () =>
        new Form<Riwayat['kevantrelan']>({
          kegiatan: choiceOf(isMuda ? 'Golongan Vantrel' : 'Nama Kursus', 'Kursus belum dipilih'),
          tanggal: dayOf('Tanggal'),
          bukti: proofOf('Bukti'),
        }),
      // The choices depend on isMuda just as the label in the form does, so the two conditions
      // must be changed together.
      inputs: ({ fields }) => (
        <>
          <CustomDropdownSimple
            field={fields.kegiatan}
            items={(isMuda ? sections : courses).map((name) => ({ id: name, name }))}
          />
          <Day field={fields.tanggal} />
          <Proof field={fields.bukti} />
        </>
      ),
      // 'Peserta' is a fixed word and not taken from the entry: every line of this kind starts
      // with it, followed by the date.
      line: ({ kegiatan, tanggal, bukti }) => ({
        title: kegiatan?.name ?? '-',
        text: dotted('Peserta', DateHelper.simpleDate(tanggal)),
        proof: bukti[0],
      }),
    },
    jabatan: {
      title: 'Riwayat Jabatan',
      editTitle: 'Tambah Riwayat Jabatan',
      heads: ['Riwayat Jabatan', 'SK'],
      // The place is the one field here without a check, so it may stay empty; dotted then leaves
      // it out of the line.
      form: () =>
        new Form<Riwayat['jabatan']>({
          jabatan: choiceOf('Jabatan', 'Jabatan belum dipilih'),
          tahun_mulai: choiceOf('Tahun Mulai', 'Tahun Mulai belum dipilih'),
          tahun_selesai: choiceOf('Tahun Selesai', 'Tahun Selesai belum dipilih'),
          tempat: new Field('Tempat', ''),
          sk: proofOf('SK'),
        }),
      inputs: ({ fields }) => (
        <>
          <CustomDropdownSimple field={fields.jabatan} items={jabatan} />
          <Years from={fields.tahun_mulai} until={fields.tahun_selesai} />
          <CustomTextField field={fields.tempat} hint="Tempat" />
          <Proof field={fields.sk} />
        </>
      ),
      line: (entry) => ({
        title: entry.jabatan?.name ?? '-',
        text: dotted(entry.tempat, yearsOf(entry)),
        proof: entry.sk[0],
      }),
    },
    kursus: {
      title: 'Kursus Keterampilan di luar Vantrel',
      editTitle: 'Tambah Kursus Keterampilan di luar Vantrel',
      heads: ['Kursus Keterampilan', 'Bukti'],
      // Only the date and the proof are checked as required. The date gets its own message here,
      // in place of the one made from its label.
      form: () =>
        new Form<Riwayat['kursus']>({
          nama_kursus: new Field('Nama Kursus', ''),
          sebagai: new Field('Sebagai', ''),
          tanggal: dayOf('Tanggal', 'Tanggal Terima tidak boleh kosong'),
          bukti: proofOf('Bukti'),
        }),
      inputs: ({ fields }) => (
        <>
          <CustomTextField field={fields.nama_kursus} hint="Kursus" />
          <CustomTextField field={fields.sebagai} hint="Sebagai" />
          <Day field={fields.tanggal} />
          <Proof field={fields.bukti} />
        </>
      ),
      line: ({ nama_kursus, sebagai, tanggal, bukti }) => ({
        title: nama_kursus,
        text: dotted(sebagai, DateHelper.simpleDate(tanggal)),
        proof: bukti[0],
      }),
    },
    tku: {
      title: 'Golongan & Tingkat TKU',
      editTitle: 'Tambah Golongan & Tingkat TKU',
      heads: ['Golongan & Tingkat TKU', 'Bukti'],
      // As with the courses, the two texts carry no check, while the date and the proof do.
      form: () =>
        new Form<Riwayat['tku']>({
          description: new Field('Uraian', ''),
          tempat: new Field('Tempat', ''),
          tanggal: dayOf('Tanggal'),
          bukti: proofOf('Bukti'),
        }),
      inputs: ({ fields }) => (
        <>
          <CustomTextField field={fields.description} hint="Uraian" />
          <CustomTextField field={fields.tempat} hint="Tempat" />
          <Day field={fields.tanggal} />
          <Proof field={fields.bukti} />
        </>
      ),
      line: ({ description, tempat, tanggal, bukti }) => ({
        title: description,
        text: dotted(tempat, DateHelper.simpleDate(tanggal)),
        proof: bukti[0],
      }),
    },
    tkk: {
      title: 'Tanda Kecakapan Khusus',
      editTitle: 'Tambah Tanda Kecakapan Khusus',
      heads: ['Tanda Kecakapan Khusus', 'Bukti'],
      form: () =>
        new Form<Riwayat['tkk']>({
          tingkat: choiceOf('Tingkat', 'Tingkat harus dipilih'),
          jenis: choiceOf('Jenis', 'Jenis harus dipilih'),
          tanggal_terima: dayOf('Tanggal Terima'),
          bukti: proofOf('Bukti'),
        }),
      // Takes the whole form and not just its fields, because Badge has to read the level and
      // reset the badge in the same form.
      inputs: (form) => (
        <>
          <Badge form={form} levels={tingkat} badgesOf={jenisOf} />
          <Day field={form.fields.tanggal_terima} />
          <Proof field={form.fields.bukti} />
        </>
      ),
      // The level becomes the title, and the badge goes into the text before the date.
      line: ({ tingkat, jenis, tanggal_terima, bukti }) => ({
        title: tingkat?.name ?? '-',
        text: dotted(jenis?.name, DateHelper.simpleDate(tanggal_terima)),
        proof: bukti[0],
      }),
    },
    penghargaan: {
      title: 'Riwayat Penghargaan',
      editTitle: 'Tambah Riwayat Penghargaan',
      heads: ['Riwayat Penghargaan', 'Bukti'],
      form: () =>
        new Form<Riwayat['penghargaan']>({
          penghargaan: choiceOf('Penghargaan', 'Penghargaan harus dipilih'),
          no_sk: new Field('Nomor SK', '', needed('Nomor Sk tidak boleh kosong')),
          tanggal_terima: dayOf('Tanggal Terima'),
          bukti: proofOf('Bukti'),
        }),
      // These choices come from the Remote that the caller passes in, so their loading is shared
      // with whoever else holds it. The other remote lists are created in this function.
      inputs: ({ fields }) => (
        <>
          <CustomDropdownSimple field={fields.penghargaan} items={awards} />
          <CustomTextField field={fields.no_sk} hint="Nomor" />
          <Day field={fields.tanggal_terima} />
          <Proof field={fields.bukti} />
        </>
      ),
      line: ({ penghargaan, no_sk, tanggal_terima, bukti }) => ({
        title: penghargaan?.name ?? '-',
        text: dotted(no_sk, DateHelper.simpleDate(tanggal_terima)),
        proof: bukti[0],
      }),
    },
  }
}
