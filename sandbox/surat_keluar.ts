/*
 * Outgoing letters and memos travel from the office that wrote them along a road of positions
 * until `posisi` is empty. A letter is approved step by step, signed at the signatory's position
 * and sent by the clerk, and `receive` makes an incoming letter of it for each new receiver. A
 * memo passes through `decide`, after which its readers are informed and may respond. `moveLetter`
 * and `moveNota` join the change of position with its notifications. Handlers check rights with
 * `refuse` and content with `insist` before they change a row. Loading the module also adds its
 * numbers to `counts`.
 */
import { type BackEnd, filesOf, found, isTrue, pageOf, Refusal } from './core'
import { regionName } from './data/regions'
import {
  behind,
  bidangOf,
  type Dokumen,
  firstOf,
  jenisOf,
  suratKeluar as letters,
  type Nota,
  nota,
  reachAll,
  roadOf,
  type Surat,
  signatoryOf,
  targetsIn,
} from './data/surat_keluar'
import {
  actsAt,
  addNote,
  addStep,
  clerkOf,
  courseOf,
  holders,
  holds,
  isAdminOf,
  klasifikasi,
  maySee,
  moveTo,
  type Passing,
  passing,
  sifat,
  suratMasuk,
} from './data/surat_masuk'
import { docx } from './pictures/docx'
import { dayText, timeText } from './shapes'
import { counts, isAsked, mayWrite, numberedIn, receive, refuse } from './surat'
import type { Row } from './table'
import type { Account, Region } from './world'

type Values = Record<string, string>

/**
 * For wrong content, answered with 422, where `refuse` answers 403 for missing rights. Any falsy
 * value fails, so a `length` of 0 or an empty text can be passed as it is.
 */
const insist = (isRight: unknown, message: string) => {
  if (!isRight) throw new Refusal(422, message)
}
/**
 * A missing value and one of mere spaces both give '', so a required field cannot be filled with
 * blanks.
 */
const textIn = (body: Record<string, unknown>, key: string) => `${body[key] ?? ''}`.trim()
const moment = (at: number) => new Date(at).toISOString()
const isReturned = ({ status }: Surat) => status === 'Surat Ditinjau Ulang'

/**
 * The keys are the statuses a list can be filtered by, and `listed` answers 422 for others. Read
 * and unread depend on the account. `Final Approve` goes by the empty position, not by the
 * `status` text, so a letter that is signed but still with the clerk is not found under it.
 */
const states: Record<string, (letter: Passing & { status?: string }, me: Account) => boolean> = {
  '': () => true,
  'Surat Dibaca': ({ readBy }, me) => readBy.has(me.uid),
  'Surat Telah Diterima': ({ readBy }, me) => !readBy.has(me.uid),
  'Surat Ditinjau Ulang': ({ status }) => status === 'Surat Ditinjau Ulang',
  'Final Approve': ({ posisi }) => !posisi,
}
/**
 * Serves letters and memos alike. Rights, status and search are applied before `pageOf`, so the
 * pages count just what the account may see.
 */
const listed = <T extends Passing & { perihal: string; tanggal: string }>(
  me: Account,
  rows: Row<T>[],
  query: Values,
) => {
  const isWanted = states[query.status ?? '']
  if (!isWanted) throw new Refusal(422, 'Status tidak dikenal')
  const seen = rows.filter((row) => maySee(me, row) && isWanted(row, me) && isAsked(row.perihal, row.tanggal, query))
  return pageOf(seen, query)
}
const read = <T extends Passing>(me: Account, row: T) => {
  refuse(maySee(me, row))
  return row
}
/**
 * Checks the right to act at the present position and hands the row back, so that handlers can
 * fetch and check in one expression. It takes a row, not an id, to suit both tables.
 */
const acted = <T extends Passing>(me: Account, row: T) => {
  refuse(actsAt(me, row))
  return row
}
/** The head of the secretariat passes on what has its number, unless it waits to be signed or sent. */
const passesOn = (me: Account, surat: Surat) =>
  me.member?.body === surat.body &&
  me.roles.some(({ name }) => name.startsWith('Kepala Sekretariat')) &&
  !!surat.nomor &&
  ![undefined, signatoryOf(surat), clerkOf(surat.body)].includes(surat.posisi)
/** The secretariat of a region or branch numbers what stands at its own position. */
const mayNumber = (me: Account, { body, posisi = '' }: Passing) =>
  me.member?.body === body &&
  /^(Kepala Sekretariat|Sekretaris) Kwar(da|cab)$/.test(posisi) &&
  (holds(me, posisi) || (posisi.startsWith('Sekretaris') && isAdminOf(me, body)))

// Runs when the module is loaded, while the function itself runs for each view of the dashboard.
counts.push((world, me) => {
  const count = (rows: Passing[]) => {
    const seen = rows.filter((row) => maySee(me, row))
    const unread = seen.filter(({ readBy }) => !readBy.has(me.uid))
    // Total, unread and finished, in the order in which the callers take them apart. The groups
    // overlap: of ten rows, four may be unread and three finished, with some in both.
    return [seen.length, unread.length, seen.filter(({ posisi }) => !posisi).length]
  }
  const [jumlah_surat_keluar = 0, jumlah_surat_keluar_unread = 0, jumlah_surat_keluar_final = 0] = count(
    letters(world).rows,
  )
  const [jumlah_nota = 0, jumlah_nota_unread = 0, jumlah_nota_selesai = 0] = count(nota(world).rows)
  return {
    jumlah_surat_keluar,
    jumlah_surat_keluar_unread,
    jumlah_surat_keluar_final,
    jumlah_nota,
    jumlah_nota_unread,
    jumlah_nota_selesai,
  }
})

/** Outgoing letters and memos. */
export function suratKeluar(back: BackEnd) {
  const { world } = back
  const houseOf = (me: Account) => found(me.member?.body)
  const askedFor = ({ sekolah_id }: Values) => world.regionOf(sekolah_id) ?? world.bodies.dolvek

  // The document is made from its name and not read from a store: `Surat_Tugas.docx` gives one
  // built from the text `Surat Tugas`.
  back.app.get('/api/files/surat/:name{.+\\.docx}', (c) =>
    c.body(docx(c.req.param('name').replace('.docx', '').replaceAll('_', ' ')), 200, {
      'Content-Type': 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
    }),
  )
  // The number of others is asked for at their first signature.
  for (const uid of ['ka.kwarda', 'sekretaris.kwarcab', 'sesjen.dolvek'])
    Object.assign(found(world.accountOf(uid)), { hasNik: true })

  back.on('GET', 'vadozarav/jenis-surat', ({ query }) => jenisOf(query.tipe ?? ''))
  back.on('GET', 'vadozarav/bidang-surat', ({ query }) => bidangOf(askedFor(query)))

  /** What can be edited is also made into a document to be read. */
  const stored = (files: unknown[], revisi = 0) =>
    filesOf(files).map((file): Dokumen => {
      // `name` is set for .doc and .docx files alone. Others keep a single address, while these
      // get a PDF address to read and `url_doc` for the file itself.
      const [, name] = /(.+)\.docx?$/.exec(file.name) ?? []
      const address = back.keep(file)
      if (!name) return { filename: file.name, url: address }
      // `Surat Tugas.docx` at revision 2 becomes `Surat_Tugas_revisi_2`; revision 0 adds nothing.
      // A corrected file of the same name thus gets an address other than the earlier one.
      const title = encodeURIComponent(`${name}${revisi ? ` revisi ${revisi}` : ''}`.replaceAll(' ', '_'))
      return { filename: file.name, url: `/api/files/pdf/${title}.pdf`, url_doc: address }
    })
  // Reduces an address to its path, so that one with a host and one without compare equal.
  const placeOf = (address: unknown) => new URL(`${address}`, 'http://x').pathname
  // The match is on `url`, which for a Word file is the PDF address and not `url_doc`. Files whose
  // address is not sent back are dropped.
  const keptOf = (files: Dokumen[], addresses: unknown[]) =>
    files.filter(({ url }) => addresses.map(placeOf).includes(placeOf(url)))
  // Some lists name their entries `nama`, others `bidang`. An unknown id gives '', which the
  // required fields then treat as missing.
  const namedBy = (offered: { id: number; nama?: string; bidang?: string }[], id: unknown) => {
    const { nama, bidang = '' } = offered.find((one) => one.id === Number(id)) ?? {}
    return nama ?? bidang
  }

  // The letter as `me` sees it. A `status` of its own comes first, and without one the text tells
  // whether this account has read it. A missing number is '' for heads of the secretariat and '-'
  // for everybody else.
  function letterOf(surat: Row<Surat>, me: Account) {
    const sentTo = (level: string) => surat.receivers.filter((body) => body.level === level).length
    return {
      id: surat.id,
      jenis_surat: surat.jenis,
      sifat_surat: surat.sifat || null,
      klasifikasi_surat: surat.klasifikasi || null,
      no_surat: surat.nomor || (me.roles.some(({ name }) => name.startsWith('Kepala Sekretariat')) ? '' : '-'),
      perihal_surat: surat.perihal,
      ringkasan_surat: surat.ringkasan,
      bidang_konseptor: surat.bidang,
      status: surat.status || (surat.readBy.has(me.uid) ? 'Surat Dibaca' : 'Surat Telah Diterima'),
      posisi: surat.posisi ?? null,
      tujuan: surat.tujuan,
      tembusan: surat.tembusan,
      final_approve: surat.final_approve,
      is_read: surat.readBy.has(me.uid),
      revisi: surat.revisi,
      lampirans: surat.lampirans,
      lampirans_lainnya: surat.lainnya,
      catatan: surat.notes,
      tanggal_surat_keluar: surat.tanggal,
      tanggal_surat: surat.tanggal,
      is_dolvek_dituju: sentTo('dolvek') > 0,
      jumlah_kwarda_dituju: sentTo('kwarda'),
      jumlah_kwarcab_dituju: sentTo('kwarcab'),
      created_by: surat.author.displayName,
      created_by_role: surat.role,
      created_at: moment(surat.createdAt),
      updated_at: surat.steps[0]?.created_at,
    }
  }
  const about = (surat: Row<Surat>, me: Account) => ({
    key: `${surat.id}`,
    // Notifications show the letter as its author sees it, so the read state in them is the
    // author's and not that of the account notified.
    model: () => letterOf(surat, surat.author),
    from: [me],
  })
  // An undefined `posisi` ends the road, and the author is then told that the letter is done.
  const moveLetter = (surat: Row<Surat>, posisi: string | undefined, me: Account) => {
    moveTo(world, surat, posisi, 'NOTIFICATION_SURAT_KELUAR_NEED_APPROVE', about(surat, me))
    if (!posisi) world.notify(surat.author, 'NOTIFICATION_SURAT_KELUAR_SELESAI', about(surat, me))
  }

  /** What waits for somebody since before the sandbox began. */
  const waitingFor = <T extends Passing & { createdAt: number }>(account: Account, rows: Row<T>[]) =>
    rows.filter((row) => row.body === account.member?.body && holds(account, row.posisi ?? ''))
  // Accounts with fewer than two roles start without waiting items. `aboutNota` is declared
  // further down, so this callback must not run before `suratKeluar` has been set up.
  world.earlier.push((account) => {
    if (account.roles.length < 2) return []
    // Dated by the creation of the row, not by its arrival at the present position.
    const since = ({ createdAt }: { createdAt: number }) => ({ at: createdAt, isNew: true })
    return [
      ...waitingFor(account, letters(world).rows).map((surat) => ({
        ...about(surat, surat.author),
        ...since(surat),
        kind: `NOTIFICATION_SURAT_KELUAR_NEED_${isReturned(surat) ? 'TINJAU_ULANG' : 'APPROVE'}`,
      })),
      ...waitingFor(account, nota(world).rows).map((row) => ({
        ...aboutNota(row, row.author),
        ...since(row),
        kind: 'NOTIFICATION_NOTA_NEED_APPROVE',
      })),
    ]
  })

  const detail = 'get-api-vadozarav-detail-surat-keluar'
  back.on(
    'GET',
    'vadozarav/surat-keluar',
    ({ me, query }) => listed(me, letters(world).rows, query).map((surat) => letterOf(surat, me)),
    'get-api-vadozarav-get-surat-keluar',
  )
  back.on(
    'GET',
    'vadozarav/surat-keluar/detail/:id',
    ({ me, params }) => {
      const surat = read(me, letters(world).find(params.id))
      // Taken before the reader is recorded, so `is_read` is still false on the first opening.
      const answer = letterOf(surat, me)
      // From now on it has been read.
      surat.readBy.add(me.uid)
      return answer
    },
    detail,
  )
  back.on(
    'GET',
    'vadozarav/surat-keluar/list-riwayat-surat-keluar/:id',
    ({ me, params }) => read(me, letters(world).find(params.id)).steps,
    'get-api-vadozarav-get-list-riwayat-surat-keluar',
  )

  /** A few units have no clerk. Most clerks are known by their numbers alone. */
  const clerksOf = (body: Region) => {
    // Accounts without a member add nothing to the list.
    const known = holders(world, body, clerkOf(body)).flatMap(({ member }) => member?.id ?? [])
    // A unit without a known clerk gets an invented number: body 35 gives 900035. Bodies whose id
    // divides by 17, such as 34, get an empty list instead, but a known clerk always wins.
    return known.length || body.id % 17 === 0 ? known : [900_000 + body.id]
  }
  // The computed keys depend on the level. A `kwarcab` gets its parent's name under `kwarda` and
  // its own under `kwarcab`; for a `kwarda` both entries are the same key with the same name.
  const unitOf = (body: Region) => ({
    id: body.sekolahId,
    kwarda: regionName(body.level === 'kwarda' ? body : found(body.parent)),
    [body.level]: regionName(body),
    [`user_${body.level}`]: clerksOf(body),
  })
  const kwarda = () => world.bodies.below(world.bodies.dolvek)
  back.on('GET', 'vadozarav/surat-keluar/kwarda', () => kwarda().map(unitOf), detail)
  back.on('GET', 'vadozarav/surat-keluar/kwarcab', () => kwarda().flatMap(world.bodies.below).map(unitOf), detail)

  /** What the form of a letter holds, but for its files. */
  const written = (me: Account, form: Record<string, unknown>) => {
    const body = houseOf(me)
    // The form has to name the account's own unit, and the national headquarters cannot write
    // letters here.
    refuse(mayWrite(me) && body.level !== 'dolvek' && Number(form.sekolah_id) === body.sekolahId)
    const surat = {
      klasifikasi: namedBy(klasifikasi, form.surat_klasifikasi_id),
      sifat: namedBy(sifat, form.surat_sifat_id),
      bidang: namedBy(bidangOf(body), form.surat_bidang_id),
      jenis: namedBy(jenisOf('keluar'), form.surat_jenis_id),
      perihal: textIn(form, 'perihal_surat'),
      ringkasan: textIn(form, 'ringkasan_surat'),
      tembusan: textIn(form, 'tembusan'),
      tujuan: textIn(form, 'tujuan'),
      final_approve: textIn(form, 'final_approve'),
      tanggal: textIn(form, 'tanggal_surat_dibuat'),
    }
    // Classification and `sifat` may stay empty; `letterOf` shows them as null.
    insist(surat.perihal && surat.bidang && surat.jenis && surat.tanggal, 'Data surat belum lengkap')
    // The road is worked out from the fields before anything is saved, so a letter whose road has
    // fewer than two positions never enters the table.
    insist(roadOf({ ...surat, body }).length > 1, 'Penanda tangan tidak dikenal')
    return surat
  }
  // The last role counts as the office in which the account writes; without roles it is ''.
  const officeOf = ({ roles }: Account) => roles.at(-1)?.name ?? ''
  back.on('POST', 'vadozarav/surat-keluar/create', ({ me, body }) => {
    const fields = written(me, body)
    const lampirans = stored(numberedIn(body, 'lampiran_surat'))
    insist(lampirans.length, 'Template wajib diisi')
    // Stored with the letter, because a letter sent back for correction goes to this office.
    const role = officeOf(me)
    const surat = letters(world).add({
      ...passing(houseOf(me), role),
      ...fields,
      author: me,
      role,
      nomor: '',
      status: '',
      revisi: 0,
      lampirans,
      lainnya: stored(numberedIn(body, 'lampiran_surat_lainnya')),
      receivers: [],
      createdAt: Date.now(),
    })
    addStep(me, surat, 'Dibuat')
    // The new letter does not wait at the writer's office but goes straight to the first position
    // of its road.
    moveLetter(surat, firstOf(surat), me)
    return { id: surat.id }
  })

  /** What has come back belongs to the office that wrote it. */
  const returned = (me: Account, id: unknown) => {
    const surat = read(me, letters(world).find(id))
    refuse(isReturned(surat) && surat.body.level !== 'dolvek' && holds(me, surat.posisi ?? ''))
    return surat
  }
  back.on('POST', 'vadozarav/surat-keluar/update/:id', ({ me, params, body }) => {
    const surat = returned(me, params.id)
    // The same checks as for a new letter, so a correction has to send the required fields again.
    const fields = written(me, body)
    // A choice that the form leaves out stays as it was.
    if (!('surat_klasifikasi_id' in body)) fields.klasifikasi = surat.klasifikasi
    if (!('surat_sifat_id' in body)) fields.sifat = surat.sifat
    // Enters the titles of the newly sent documents; kept ones retain the address of their earlier
    // revision.
    const revisi = surat.revisi + 1
    const lampirans = [
      ...keptOf(surat.lampirans, numberedIn(body, 'lampiran_url')),
      ...stored(numberedIn(body, 'lampiran_surat'), revisi),
    ]
    // Keeping an old template is enough. The check stands before the assignment, so a refused
    // correction leaves the letter as it was.
    insist(lampirans.length, 'Template wajib diisi')
    const lainnya = [
      ...keptOf(surat.lainnya, numberedIn(body, 'lampiran_surat_lainnya_url')),
      ...stored(numberedIn(body, 'lampiran_surat_lainnya')),
    ]
    addStep(me, surat, 'Diperbaiki')
    // Emptying `status` ends the correction: while it says `Surat Ditinjau Ulang`, the letter
    // cannot be approved. A number given before is not among the fields and stays.
    Object.assign(surat, fields, { lampirans, lainnya, revisi, status: '' })
    // A corrected letter starts its road again, so those who had approved it are asked once more.
    moveLetter(surat, firstOf(surat), me)
    return { id: surat.id }
  })
  back.on('DELETE', 'vadozarav/surat-keluar/delete/:id', ({ me, params }) =>
    letters(world).remove(returned(me, params.id).id),
  )

  back.on(
    'POST',
    'vadozarav/surat-keluar/approval/:id',
    ({ me, params, body }) => {
      const surat = letters(world).find(params.id)
      // Besides whoever acts at the position, `passesOn` lets the head of the secretariat move on
      // a numbered letter that lies with somebody else.
      refuse(actsAt(me, surat) || passesOn(me, surat))
      // The national headquarters corrects its letters elsewhere.
      insist(!isReturned(surat) || surat.body.level === 'dolvek', 'Surat ini sedang diperbaiki')
      // Signatory and clerk have routes of their own. Approving there would move the letter along
      // without a signature or without being sent.
      insist(surat.posisi !== signatoryOf(surat), 'Surat ini harus ditandatangani')
      insist(surat.posisi !== clerkOf(surat.body), 'Surat ini sudah ditandatangani')
      addNote(me, surat, body.catatan)
      addStep(me, surat, 'Disetujui')
      // The next position is counted from where the letter lies, not from the role of the account
      // that approves.
      moveLetter(surat, behind(roadOf(surat), surat.posisi), me)
    },
    'post-api-vadozarav-approve-surat-keluar',
  )
  back.on(
    'POST',
    'vadozarav/surat-keluar/tinjau-ulang/:id',
    ({ me, params, body }) => {
      const surat = acted(me, letters(world).find(params.id))
      insist(!isReturned(surat), 'Surat ini sedang diperbaiki')
      // A letter at the clerk has been signed and can no longer go back.
      insist(surat.posisi !== clerkOf(surat.body), 'Surat ini sudah ditandatangani')
      insist(textIn(body, 'catatan'), 'Catatan wajib diisi')
      addNote(me, surat, body.catatan)
      addStep(me, surat, 'Ditinjau ulang')
      // This status is what `returned` looks for, and it blocks approval until the correction has
      // been saved.
      surat.status = 'Surat Ditinjau Ulang'
      // Goes back to the office that wrote it, however far the letter had come. `moveTo` is called
      // directly because `moveLetter` would announce it as waiting for approval.
      moveTo(world, surat, surat.role, 'NOTIFICATION_SURAT_KELUAR_NEED_TINJAU_ULANG', about(surat, me))
    },
    'post-api-vadozarav-tinjau-ulang-surat-keluar',
  )

  const giveNumber = (me: Account, letter: { nomor: string } & Passing, text: string) => {
    insist(text, 'Nomor tidak boleh kosong')
    letter.nomor = text
    addStep(me, letter, 'Diberi nomor')
  }
  back.on('POST', 'vadozarav/surat-keluar/penomoran-surat', ({ me, body }) => {
    const surat = acted(me, letters(world).find(body.id_surat))
    refuse(surat.posisi === 'Tata Usaha Dolvek')
    // Has to come before the loop below, which copies the number to the incoming letters made from
    // this one; they may have gone out with '-'.
    giveNumber(me, surat, textIn(body, 'no_surat'))
    // It may have been sent before.
    for (const letter of suratMasuk(world).rows) if (letter.source === surat) letter.nomor = surat.nomor
    // Numbering is the last step at national level, so receivers have to be chosen before it.
    moveLetter(surat, undefined, me)
  })
  // Regions and branches number a letter on its way: it stays at its position and still has to be
  // approved and signed.
  back.on('POST', 'vadozarav/surat-keluar/penomoran-surat-kwartir', ({ me, body }) => {
    const surat = letters(world).find(body.id_surat)
    refuse(mayNumber(me, surat))
    giveNumber(me, surat, textIn(body, 'no_surat'))
  })

  back.on(
    'POST',
    'vadozarav/surat-keluar/validate-passphrase',
    ({ account, me, body }) => {
      const surat = acted(me, letters(world).find(body.id_surat))
      // Stricter than `acted` alone: the letter must lie with its signatory, and the account must
      // hold that position or be the admin of the unit.
      refuse(surat.posisi === signatoryOf(surat) && (holds(me, surat.posisi) || isAdminOf(me, surat.body)))
      // Without `is_tte` the letter is signed with no check of number or passphrase.
      if (isTrue(body.is_tte)) {
        // Sixteen digits are asked for once; after a signature with the right passphrase `hasNik`
        // is set and `nik` may be left out.
        insist(account.hasNik || /^\d{16}$/.test(`${body.nik}`), 'NIK tidak terdaftar')
        // That of everybody here is the password.
        insist(body.passphrase === account.password, 'Passphrase anda salah')
        account.hasNik = true
      }
      addStep(me, surat, 'Ditandatangani')
      surat.status = 'Final Approve'
      // Signing hands the letter to the clerk. It is not finished yet, although its status says
      // `Final Approve`.
      moveLetter(surat, clerkOf(surat.body), me)
    },
    'get-api-vadozarav-request-otp-surat-keluar',
  )

  // The receiver gets an incoming letter with both lists of attachments. `source` links it to this
  // one, so that a number given later can replace the '-'.
  const send = (me: Account, surat: Row<Surat>, to: Region) =>
    receive(world, me, {
      body: to,
      asal: surat.body.name,
      nomor: surat.nomor || '-',
      perihal: surat.perihal,
      ringkasan: surat.ringkasan,
      tanggal: surat.tanggal,
      diterima: timeText(Date.now()),
      author: surat.author.displayName,
      lampiran: [...surat.lampirans, ...surat.lainnya],
      source: surat,
    })
  back.on('POST', 'vadozarav/surat-keluar/simpan-ditujukan/:id', ({ me, params, body }) => {
    const surat = read(me, letters(world).find(params.id))
    const isHead = me.roles.some(({ name }) => name.startsWith('Kepala Sekretariat'))
    // A finished letter with neither number nor receivers can still be sent, by a head of the
    // secretariat. Otherwise the letter must lie with the clerk, and the account must be able to
    // act there.
    const isLeftOver = !surat.posisi && !surat.nomor && !surat.receivers.length
    refuse(isLeftOver ? isHead : surat.posisi === clerkOf(surat.body) && actsAt(me, surat))
    const units = [body.dolvek, body.kwarda, body.kwarcab].flatMap((chosen) => chosen ?? [])
    // All receivers are looked up before the first letter goes out.
    const receivers = units.map(({ sekolah_id }) => found(world.regionOf(sekolah_id)))
    // Whoever adds receivers names the earlier ones once more.
    const added = new Set(receivers.filter((to) => !surat.receivers.includes(to)))
    // If A has the letter already and the form names A, B and B, one letter goes to B alone:
    // earlier receivers are filtered out and the set removes repeats.
    for (const to of added) send(me, surat, to)
    surat.receivers = [...surat.receivers, ...added]
    // An empty choice is allowed and closes the letter without sending it.
    addStep(me, surat, units.length ? 'Dikirim' : 'Diselesaikan')
    // The national clerk still gives it a number.
    if (surat.body.level !== 'dolvek') moveLetter(surat, undefined, me)
  })

  // The memo as `me` sees it. Its flags are more than display: `decide` relies on `can_tanggapan`
  // and the archive on `can_create_arsip`, so a change here also changes who may do what.
  function notaOf(row: Row<Nota>, me: Account) {
    const [holder] = holders(world, row.body, row.posisi ?? '')
    const isDone = !row.posisi
    const targets = targetsIn(row)
    // Makes target ids unique across memos: target 7 of memo 12 becomes 120007. Target ids have to
    // stay below 10000, and the ordering routes undo the same sum.
    const lists = Object.entries(targets).map(([list, chosen]) => [
      list,
      chosen.map((one) => ({ ...one, tujuan_id: row.id * 10_000 + one.id })),
    ])
    const isAddressed = [...targets.ditujukan, ...targets.disposisi].some(({ name }) => holds(me, name))
    // An earlier answer is recognised by the display name within the `role` text of the note.
    const hasAnswered = row.notes.some(({ is_tanggapan, role }) => is_tanggapan && role.includes(me.displayName))
    return {
      id: row.id,
      klasifikasi_surat: { id: 1, nama: row.klasifikasi },
      sifat_surat: { id: 1, nama: row.sifat },
      jenis_surat: { id: 1, nama: row.jenis },
      bidang_surat: { id: 1, bidang: row.bidang },
      catatans: row.notes,
      lampirans: row.lampirans,
      lampirans_lainnya: row.lainnya,
      ...Object.fromEntries(lists),
      no_nota: row.nomor || null,
      perihal_nota: row.perihal,
      ringkasan_nota: row.ringkasan,
      tanggal_nota: row.tanggal,
      is_publish: 1,
      can_create_arsip: isDone && row.body.level === 'dolvek',
      can_tanggapan: isDone && isAddressed && !hasAnswered,
      posisi: row.posisi ?? null,
      created_at: moment(row.createdAt),
      created_by: row.author.displayName,
      gol_id_terakhir: `${holder?.member?.golId ?? 0}`,
    }
  }
  const aboutNota = (row: Row<Nota>, me: Account) => ({
    key: `${row.id}`,
    model: () => notaOf(row, row.author),
    from: [me],
  })
  // A position is announced as waiting for approval. Without one the memo is done, and its readers
  // and author are informed.
  const moveNota = (row: Row<Nota>, posisi: string | undefined, me: Account) => {
    moveTo(world, row, posisi, 'NOTIFICATION_NOTA_NEED_APPROVE', aboutNota(row, me))
    if (posisi) return
    const readers = reachAll(row).flatMap((name) => holders(world, row.body, name))
    // The set informs an account once even if it holds several of the offices, and whoever took
    // the last step is left out.
    for (const account of new Set([row.author, ...readers]))
      if (account !== me) world.notify(account, 'NOTIFICATION_NOTA_DITERIMA', aboutNota(row, me))
  }

  back.on(
    'GET',
    'vadozarav/nota',
    ({ me, query }) => {
      // Without `tujuan_nota` the list shows the memos of `dinas`, which is also what `create`
      // stores.
      const rows = nota(world).rows.filter(({ jalur }) => jalur === (query.tujuan_nota ?? 'dinas'))
      return listed(me, rows, query).map((row) => notaOf(row, me))
    },
    'api.vadozarav.get-nota',
  )
  back.on('POST', 'vadozarav/nota/create', ({ me, body }) => {
    const house = houseOf(me)
    refuse(mayWrite(me) && house.level !== 'dolvek')
    const fields = {
      klasifikasi: namedBy(klasifikasi, body.surat_klasifikasi_id),
      sifat: namedBy(sifat, body.surat_sifat_id),
      jenis: namedBy(jenisOf('nota'), body.surat_jenis_id),
      bidang: namedBy(bidangOf(house), body.surat_bidang_id),
      perihal: textIn(body, 'perihal_nota'),
      tanggal: textIn(body, 'tanggal_nota'),
    }
    const lampirans = stored(numberedIn(body, 'lampirans'))
    // Stricter than for letters: classification and `sifat` are required too. The summary is kept
    // out of `fields`, so it may be empty.
    insist(lampirans.length && Object.values(fields).every(Boolean), 'Data nota belum lengkap')
    const role = officeOf(me)
    const row = nota(world).add({
      ...passing(house, role),
      ...fields,
      author: me,
      role,
      jalur: 'dinas',
      nomor: '',
      ringkasan: textIn(body, 'ringkasan_nota'),
      lampirans,
      lainnya: [],
      tembusan: [],
      arsip: [],
      createdAt: Date.now(),
    })
    addStep(me, row, 'Dibuat')
    // Goes to the position that follows the writer's own office on the course.
    moveNota(row, behind(courseOf('nota', house), role), me)
    return { id: row.id }
  })
  back.on(
    'GET',
    'vadozarav/nota/:id',
    ({ me, params }) => {
      const row = read(me, nota(world).find(params.id))
      // The order does not matter here as it does for letters, because the answer holds no read
      // state.
      row.readBy.add(me.uid)
      return notaOf(row, me)
    },
    'api.vadozarav.get-nota',
  )
  back.on(
    'GET',
    'vadozarav/nota/:id/riwayat',
    ({ me, params }) => read(me, nota(world).find(params.id)).steps,
    'api.vadozarav.list-riwayat-nota',
  )

  // Positions at which the memo's targets must have been chosen before it goes on.
  const decider = /^(Sesjen Dolvek|Ka Dolvek|(Ka|Sekretaris|Bendahara) Kwar(da|cab))$/
  // Handles two acts: a response to a finished memo and an approval on its way. The first asks for
  // the right to read alone, since a finished memo has no position to act at.
  const decide = (id: unknown, me: Account, body: Record<string, unknown>) => {
    const row = read(me, nota(world).find(id))
    if (isTrue(body.is_tanggapan)) {
      // Refuses memos still on their way, accounts that are not addressed and those that have
      // answered already.
      refuse(notaOf(row, me).can_tanggapan)
      const [picture] = filesOf(body.lampiran)
      addNote(me, row, textIn(body, 'catatan'), picture && back.keep(picture), true)
      return addStep(me, row, 'Ditanggapi')
    }
    // Holders of `Konseptor Dolvek` are refused even where `actsAt` would let them approve.
    refuse(actsAt(me, row) && !holds(me, 'Konseptor Dolvek'))
    const isDecider = decider.test(row.posisi ?? '')
    // At a deciding position both lists need an entry; elsewhere they may still be empty.
    insist(!isDecider || row.disposisi.length, 'Disposisi nota tidak boleh kosong')
    insist(!isDecider || row.ditujukan.length, 'Tujuan nota tidak boleh kosong')
    addNote(me, row, textIn(body, 'catatan'))
    addStep(me, row, 'Disetujui')
    moveNota(row, behind(courseOf('nota', row.body), row.posisi), me)
  }
  back.on('POST', 'vadozarav/nota/:id/approve', ({ me, params, body }) => decide(params.id, me, body))
  back.on('POST', 'vadozarav/nota/:id/approve-kwartir', ({ me, params, body }) => decide(params.id, me, body))
  // Nobody can change a memo: it goes back to the office before.
  back.on(
    'POST',
    'vadozarav/nota/:id/tinjau-ulang',
    ({ me, params, body }) => {
      const row = acted(me, nota(world).find(params.id))
      // A memo can be sent back from these two positions alone.
      refuse(['Waka Dolvek', 'Kabid Dolvek'].includes(row.posisi ?? ''))
      insist(textIn(body, 'catatan'), 'Catatan wajib diisi')
      addNote(me, row, body.catatan)
      addStep(me, row, 'Ditinjau ulang')
      const road = courseOf('nota', row.body)
      // On a course A, B, C a memo at B goes back to A. At A the index is -1, which gives
      // undefined, so it returns to the office that wrote it; the same holds for a position not on
      // the course.
      const before = road[road.indexOf(row.posisi ?? '') - 1] ?? row.role
      moveTo(world, row, before, 'NOTIFICATION_NOTA_NEED_TINJAU_ULANG', aboutNota(row, me))
    },
    'post-api-vadozarav-tinjau-ulang-surat-keluar',
  )
  // Numbering leaves the memo where it is. The national clerk needs just the right to read it, so
  // a finished memo can be numbered as well.
  back.on('POST', 'vadozarav/nota/:id/update-nomor-nota', ({ me, params, body }) => {
    const row = read(me, nota(world).find(params.id))
    refuse(holds(me, 'Tata Usaha Dolvek') || mayNumber(me, row))
    giveNumber(me, row, textIn(body, 'no_nota'))
  })

  // From the list on the memo to the form field that fills it; they differ for `disposisi`.
  const lists = { disposisi: 'id_disposisi', ditujukan: 'ditujukan', tembusan: 'tembusan' } as const
  for (const [list, key] of Object.entries(lists) as [keyof typeof lists, string][])
    back.on('POST', `vadozarav/nota/:id/simpan-${list}`, ({ me, params, body }) => {
      // Replaces the whole list. A single value 5 gives [5], and a missing field empties the list.
      acted(me, nota(world).find(params.id))[list] = [body[key] ?? []].flat().map(Number)
    })
  const orders = { 'ordering-ditujukan-kepada': 'ditujukan', 'ordering-tembusan': 'tembusan' } as const
  for (const [path, list] of Object.entries(orders))
    back.on('POST', `vadozarav/nota/:id/${path}`, ({ me, params, body }) => {
      const row = acted(me, nota(world).find(params.id))
      const places = new Map<number, number>()
      // Takes the ids as `notaOf` sent them and turns them back: for memo 12, 120007 gives target
      // 7.
      for (const { id, order_at } of body.datas) places.set(id - row.id * 10_000, order_at)
      // Every target on the memo needs a place, so a partial order is refused and nothing is
      // moved.
      insist(
        row[list].every((id) => places.has(id)),
        'Urutan tidak lengkap',
      )
      // Sorts a copy in ascending `order_at`. Places sent for targets that are not on the memo
      // have no effect.
      row[list] = [...row[list]].sort((one, other) => (places.get(one) ?? 0) - (places.get(other) ?? 0))
    })

  back.on('GET', 'vadozarav/nota-arsip/:id', ({ me, params }) => {
    const { id, arsip } = read(me, nota(world).find(params.id))
    return { data: arsip.map((entry) => ({ ...entry, nota_id: id })) }
  })
  back.on('POST', 'vadozarav/nota-arsip/:id/create', ({ me, params, body }) => {
    const row = read(me, nota(world).find(params.id))
    // Archiving is open to finished memos of the national headquarters, for any account that may
    // read them.
    refuse(notaOf(row, me).can_create_arsip)
    const files = filesOf(numberedIn(body, 'lampirans'))
    insist(textIn(body, 'nama') && files.length, 'Data lampiran belum lengkap')
    // The newest entry comes first. Its id is taken from the length before it is added, so entries
    // are numbered 1, 2, 3 as long as none is removed.
    row.arsip.unshift({
      id: row.arsip.length + 1,
      tanggal: dayText(Date.now()),
      nama: textIn(body, 'nama'),
      no_nota: textIn(body, 'no_nota'),
      deskripsi: textIn(body, 'deskripsi'),
      created_by: me.member?.id,
      lampirans: files.map((file, index) => ({
        id: index + 1,
        filename: file.name,
        lampiran_url_img: back.keep(file),
      })),
    })
    addStep(me, row, 'Diarsipkan')
  })
}
