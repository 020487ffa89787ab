/*
 * Incoming letters are received, passed on and answered here, and outgoing letters and memos
 * borrow the helpers for rights and forms. `receive` puts a letter at the clerk of its region;
 * approvals then move it until `posisi` is empty, which means it is finished. `finish` informs the
 * chosen offices and asks those addressed for a response, and a response can send the letter back
 * to the secretary. Handlers for one letter fetch it through `read`, `acted` or `corrected`, which
 * check rights before anything changes. `counts` is shared: others push into it, and the dashboard
 * reads it on each request.
 */
import { allOf, type BackEnd, filesOf, found, isTrue, pageOf, Refusal } from './core'
import {
  actsAt,
  addNote,
  addressed,
  addStep,
  bidang,
  clerkOf,
  type Document,
  disposed,
  holders,
  holds,
  isAdminOf,
  klasifikasi,
  maySee,
  moveTo,
  nextOf,
  type Passing,
  passing,
  positionsOf,
  type SuratMasuk,
  sifat,
  suratMasuk,
  targetsOf,
} from './data/surat_masuk'
import type { Row } from './table'
import type { Account, Region, World } from './world'

type Surat = Row<SuratMasuk>
type Values = Record<string, string>

/**
 * Anchored at both ends, so the whole role name has to match: `Konseptor Kwarda` may write, `Wakil
 * Konseptor Kwarda` may not.
 */
const writers =
  /^(Tata Usaha|Konseptor|Kepala Sekretariat|Sekretaris Bidang) (Dolvek|Kwarda|Kwarcab)$|^Admin Kwartir (Daerah|Cabang)$/
/**
 * One fitting role is enough. For which region it holds is not checked here; callers take the
 * region from the account itself.
 */
export const mayWrite = ({ roles }: Account) => roles.some(({ name }) => writers.test(name))

/**
 * Takes the condition under which access is allowed: true passes, false throws 403.
 */
export const refuse = (isAllowed: boolean) => {
  if (!isAllowed) throw new Refusal(403, 'Anda tidak memiliki akses')
}
/** All values under a key that a form numbers, such as "lampiran[0]". */
export const numberedIn = (body: Record<string, unknown>, key: string) =>
  Object.entries(body).flatMap(([name, value]) => (name.startsWith(`${key}[`) ? allOf(value) : []))

/** By the subject and the days. */
export const isAsked = (
  perihal: string,
  day: string,
  { perihal: search = '', tanggal_mulai, tanggal_selesai }: Values,
) =>
  perihal.toLowerCase().includes(search.toLowerCase()) &&
  (!tanggal_mulai || day.slice(0, 10) >= tanggal_mulai) &&
  (!tanggal_selesai || day.slice(0, 10) <= tanggal_selesai)

/**
 * The order matters: a finished letter is `Surat Disetujui` even for somebody who never opened it.
 * The other two texts depend on the account, so one letter can have different statuses for two
 * readers. The list compares its `status` filter with these same texts.
 */
const statusOf = ({ uid }: Account, { posisi, readBy }: Passing) =>
  !posisi ? 'Surat Disetujui' : readBy.has(uid) ? 'Surat Dibaca' : 'Surat Telah Diterima'

/**
 * `asked` holds role names, not accounts, so anybody with such a role may respond until the name
 * is taken out.
 */
const isAskedToRespond = (me: Account, { asked }: SuratMasuk) => me.roles.some(({ name }) => asked.has(name))

/**
 * Without `me` the letter is shown to nobody in particular: `status` is undefined and the three
 * `can_` flags are false. Notifications use it that way.
 */
export function suratMasukOf(letter: Surat, me?: Account) {
  // No choice, or an id that the list does not have, gives undefined, which the answer turns into
  // null.
  const named = (offered: { id: number; nama: string }[], picked?: number) => offered.find(({ id }) => id === picked)
  return {
    id: letter.id,
    asal_surat: letter.asal,
    no_surat: letter.nomor,
    perihal_surat: letter.perihal,
    ringkasan_surat: letter.ringkasan,
    no_agenda: letter.agenda ?? null,
    surat_klasifikasi: named(klasifikasi, letter.klasifikasi) ?? null,
    surat_sifat: named(sifat, letter.sifat) ?? null,
    status: me && statusOf(me, letter),
    posisi: letter.posisi ?? null,
    ditujukan: addressed(letter),
    is_ditujukan: letter.ditujukan.length > 0,
    disposisi: disposed(letter),
    is_disposisi: letter.disposisi.length > 0,
    lampiran: letter.lampiran,
    tanggal_surat: letter.tanggal,
    tanggal_surat_masuk: letter.diterima,
    catatan: letter.notes,
    created_by: letter.author,
    created_at: new Date(letter.createdAt).toISOString(),
    can_tanggapan: !!me && isAskedToRespond(me, letter),
    can_teruskan: !!me && letter.posisi === 'Kabid Dolvek' && actsAt(me, letter) && !letter.isForwarded,
    can_fill_no_agenda: !!me && holds(me, clerkOf(letter.body)),
    tipe: 'masuk',
    sekolahs: [{ id: letter.body.sekolahId, name: letter.body.name }],
  }
}

/**
 * `model` is a function, so the letter is shown as it stands when that is called, not as it stood
 * when the notification was prepared.
 */
const about = (letter: Surat, from: Account[]) => ({ key: `${letter.id}`, model: () => suratMasukOf(letter), from })
/**
 * Letters at the national headquarters use the plain kind, those of other levels the one ending in
 * `_KWARTIR`.
 */
const arrived = ({ level }: Region) => `NOTIFICATION_SURAT_MASUK_NEED_APPROVE${level === 'dolvek' ? '' : '_KWARTIR'}`

/** A letter comes in at the clerk of a headquarters. */
export function receive(
  world: World,
  me: Account,
  letter: Omit<SuratMasuk, keyof Passing | 'asked' | 'isForwarded' | 'createdAt'> & { body: Region },
) {
  // The row has to exist before the letter moves, because the notification takes its id as key.
  // `letter` is spread after `passing`, so its own fields win where both have one.
  const row = suratMasuk(world).add({
    ...passing(letter.body),
    ...letter,
    asked: new Set(),
    isForwarded: false,
    createdAt: Date.now(),
  })
  addStep(me, row, 'Surat Diterima')
  moveTo(world, row, clerkOf(letter.body), arrived(letter.body), about(row, [me]))
  return row
}

/** Incoming letters, and what all letters and memos share. */
export function surat(back: BackEnd) {
  const { world } = back
  const letters = suratMasuk
  const houseOf = (me: Account) => found(me.member?.body)
  /** Reference lists are those of the headquarters that is named, or else the national ones. */
  const asked = ({ sekolah_id }: Values) => world.regionOf(sekolah_id) ?? world.bodies.dolvek

  // Headquarters accounts with more than one role start with up to three letters waiting at a
  // position they hold. `diterima` has no time zone, so +07:00 is added: 08:30:00 is stored as
  // 01:30:00 UTC, whatever the zone of the machine.
  world.earlier.push((account) =>
    account.member && /dolvek|kwarda|kwarcab/.test(account.member.body.level) && account.roles.length > 1
      ? letters(world)
          .rows.filter(({ posisi, body }) => !!posisi && account.member?.body === body && holds(account, posisi))
          .slice(0, 3)
          .map((letter) => ({
            ...about(letter, holders(world, letter.body, clerkOf(letter.body))),
            kind: arrived(letter.body),
            at: Date.parse(`${letter.diterima.replace(' ', 'T')}+07:00`),
            isNew: true,
          }))
      : [],
  )

  back.on('GET', 'vadozarav/klasifikasi-surat', () => klasifikasi)
  back.on('GET', 'vadozarav/sifat-surat', () => sifat)
  back.on('GET', 'vadozarav/nota/bidang-surat', () => bidang)
  back.on('GET', 'vadozarav/disposisi-surat', ({ query }) => targetsOf(asked(query)))
  // These are the national positions whatever the query says; the route below follows
  // `sekolah_id`.
  back.on('GET', 'vadozarav/surat-masuk/list-tujuan-surat', () => positionsOf(world.bodies.dolvek))
  back.on('GET', 'vadozarav/surat-masuk/list-ditujukan-kwartir', ({ query }) => positionsOf(asked(query)))

  const seenBy = (me: Account) => letters(world).rows.filter((letter) => maySee(me, letter))
  // Filtering comes before paging, so pages are cut from the matches, and just the letters of the
  // page are turned into answers. The days compared are those of receipt, not of the letter
  // itself.
  const listed = (me: Account, rows: Surat[], query: Values) =>
    pageOf(
      rows.filter(({ perihal, diterima }) => isAsked(perihal, diterima, query)),
      query,
    ).map((letter) => suratMasukOf(letter, me))
  const read = (me: Account, id: unknown) => {
    const letter = letters(world).find(id)
    refuse(maySee(me, letter))
    return letter
  }
  // The account must both see the letter and be the one to act at its present position; either
  // failing gives 403.
  const acted = (me: Account, id: unknown) => {
    const letter = read(me, id)
    refuse(actsAt(me, letter))
    return letter
  }

  const detail = 'get-api-vadozarav-detail-surat-masuk'
  back.on(
    'GET',
    'vadozarav/surat-masuk',
    ({ me, query }) =>
      listed(
        me,
        seenBy(me).filter((letter) => !query.status || statusOf(me, letter) === query.status),
        query,
      ),
    'get-api-vadozarav-get-surat-masuk',
  )
  // An office finds a letter here once it is finished, not while the disposition can still be
  // changed on its way.
  back.on(
    'GET',
    'vadozarav/surat-masuk/list-disposisi',
    ({ me, query }) =>
      listed(
        me,
        seenBy(me).filter((letter) => !letter.posisi && disposed(letter).some(({ name }) => holds(me, name))),
        query,
      ),
    'get-api-vadozarav-get-list-disposisi-surat-masuk',
  )
  // A letter leaves this list when the account responds, since `respond` takes its roles out of
  // `asked`.
  back.on(
    'GET',
    'vadozarav/surat-masuk/list-tanggapan',
    ({ me, query }) =>
      listed(
        me,
        seenBy(me).filter((letter) => isAskedToRespond(me, letter)),
        query,
      ),
    'get-api-vadozarav-get-list-tanggapan-surat-masuk',
  )
  back.on(
    'GET',
    'vadozarav/surat-masuk/detail/:id',
    ({ me, params }) => {
      const letter = read(me, params.id)
      // Built before the reader is recorded, so the first opening still answers `Surat Telah
      // Diterima` and the next one `Surat Dibaca`.
      const answer = suratMasukOf(letter, me)
      // From now on it has been read.
      letter.readBy.add(me.uid)
      return answer
    },
    detail,
  )
  back.on(
    'GET',
    'vadozarav/surat-masuk/list-riwayat-surat-masuk/:id',
    ({ me, params }) => read(me, params.id).steps,
    'get-api-vadozarav-get-list-riwayat-surat-masuk',
  )

  // '3' gives 3, while an empty text, '0' and anything that is no number give undefined, which
  // stands for no choice.
  const numberOf = (value: string) => Number(value) || undefined
  // Dates are cut by length: ten characters keep the day, nineteen keep the time to the second and
  // drop fractions and a zone.
  const written = (
    form: Record<string, string>,
  ): Pick<
    SuratMasuk,
    'asal' | 'nomor' | 'perihal' | 'ringkasan' | 'tanggal' | 'diterima' | 'klasifikasi' | 'sifat'
  > => ({
    asal: form.asal_surat ?? '',
    nomor: form.no_surat ?? '',
    perihal: form.perihal_surat ?? '',
    ringkasan: form.ringkasan_surat ?? '',
    tanggal: form.tanggal_surat?.slice(0, 10) ?? '',
    diterima: form.tanggal_surat_masuk?.slice(0, 19) ?? '',
    klasifikasi: numberOf(form.surat_klasifikasi_id ?? ''),
    sifat: numberOf(form.surat_sifat_id ?? ''),
  })
  const stored = (form: Record<string, unknown>): Document[] =>
    filesOf(numberedIn(form, 'lampiran')).map((file) => ({ filename: file.name, url: back.keep(file) }))
  back.on('POST', 'vadozarav/surat-masuk/create', ({ me, body }) => {
    refuse(mayWrite(me))
    const created = { ...written(body), body: houseOf(me), author: me.displayName, lampiran: stored(body) }
    return { id: receive(world, me, created).id }
  })
  /** Its own clerk may correct it until the secretary has passed it on. */
  const corrected = (me: Account, id: unknown) => {
    // Both conditions are needed: as soon as the letter leaves the secretary, even the clerk can
    // no longer update or delete it.
    const letter = read(me, id)
    refuse(holds(me, 'Tata Usaha Dolvek') && letter.posisi === 'Sekretaris Sesjen Dolvek')
    return letter
  }
  back.on('POST', 'vadozarav/surat-masuk/update/:id', ({ me, params, body }) => {
    const letter = corrected(me, params.id)
    const kept = numberedIn(body, 'lampiran_url').map((address) => new URL(`${address}`, 'http://x').pathname)
    // `written` gives undefined both for a choice left out and for an empty one, so these two are
    // split off and settled by whether the key is in the form.
    const { klasifikasi, sifat, ...texts } = written(body)
    // What is left out stays, and what is sent empty goes.
    const chosen = {
      ...('surat_klasifikasi_id' in body && { klasifikasi }),
      ...('surat_sifat_id' in body && { sifat }),
    }
    // Old attachments stay if the form names them again; new files come after them.
    Object.assign(letter, texts, chosen, {
      lampiran: [
        ...letter.lampiran.filter(({ url }) => kept.includes(new URL(url, 'http://x').pathname)),
        ...stored(body),
      ],
    })
    addStep(me, letter, 'Surat Diubah')
  })
  back.on('DELETE', 'vadozarav/surat-masuk/delete/:id', ({ me, params }) =>
    letters(world).remove(corrected(me, params.id).id),
  )
  back.on('POST', 'vadozarav/surat-masuk/update-agenda/:id', ({ me, params, body }) => {
    const letter = read(me, params.id)
    // It has moved on by now.
    refuse(holds(me, clerkOf(letter.body)) || isAdminOf(me, letter.body))
    letter.agenda = body.no_agenda
  })

  // Both groups are informed, but only the addressed offices enter `asked` and may respond. An
  // office in both lists gets both notifications.
  const finish = (me: Account, letter: Surat) => {
    for (const { name } of disposed(letter)) {
      letter.reached.add(name)
      for (const account of holders(world, letter.body, name))
        world.notify(account, 'NOTIFICATION_SURAT_MASUK_DITERUSKAN', about(letter, [me]))
    }
    for (const { name } of addressed(letter)) {
      letter.reached.add(name)
      letter.asked.add(name)
      for (const account of holders(world, letter.body, name))
        world.notify(account, 'NOTIFICATION_SURAT_MASUK_NEED_TANGGAPAN', about(letter, [me]))
    }
  }
  const respond = (me: Account, letter: Surat, body: Record<string, unknown>) => {
    refuse(isAskedToRespond(me, letter))
    const [file] = filesOf(body.lampiran)
    addNote(me, letter, `${body.catatan}`, file && back.keep(file), true)
    addStep(me, letter, 'Surat Ditanggapi')
    // One response counts for all roles of the account, so it cannot respond again unless the
    // letter is finished anew.
    for (const { name } of me.roles) letter.asked.delete(name)
    if (!isTrue(body.is_back)) return
    // Outside the national level the name is derived from the clerk's: `Tata Usaha Kwarda` becomes
    // `Sekretaris Kwarda`. Once moved there the letter is open again, and when it reaches its end
    // a second time `finish` asks the addressed offices afresh.
    const secretary =
      letter.body.level === 'dolvek'
        ? 'Sekretaris Sesjen Dolvek'
        : clerkOf(letter.body).replace('Tata Usaha', 'Sekretaris')
    moveTo(world, letter, secretary, arrived(letter.body), about(letter, [me]))
  }
  back.on(
    'POST',
    'vadozarav/surat-masuk/approval/:id',
    ({ me, params, body }) => {
      // Whoever responds need not be at the letter's position, so this path asks for `read` and
      // leaves the check to `respond`.
      if (isTrue(body.is_tanggapan)) return respond(me, read(me, params.id), body)
      const letter = acted(me, params.id)
      addNote(me, letter, body.catatan)
      addStep(me, letter, 'Surat Diteruskan')
      // `finish` depends on this move: an empty `posisi` after it means that this approval was the
      // last.
      moveTo(world, letter, nextOf('masuk', letter), arrived(letter.body), about(letter, [me]))
      if (!letter.posisi) finish(me, letter)
    },
    'post-api-vadozarav-approval_surat',
  )
  // Forwarding informs the chosen offices beside the normal course. The letter stays at its
  // position and still has to be approved there, and `isForwarded` allows this once.
  back.on('POST', 'vadozarav/surat-masuk/teruskan/:id', ({ me, params, body }) => {
    const letter = acted(me, params.id)
    refuse(letter.posisi === 'Kabid Dolvek' && !letter.isForwarded)
    // Ids that `bidang` does not know are ignored.
    const chosen = bidang.filter(({ id }) => numberedIn(body, 'bidangs').map(Number).includes(id))
    letter.isForwarded = true
    const names = chosen.map((one) => one.bidang)
    addStep(me, letter, `Surat Diteruskan ke ${names.join(', ')} oleh`, names)
    for (const { office } of chosen) {
      letter.reached.add(office)
      for (const account of holders(world, letter.body, office))
        if (account !== me) world.notify(account, 'NOTIFICATION_SURAT_MASUK_DITERUSKAN', about(letter, [me]))
    }
  })

  const numbers = (value: unknown) => allOf(value).map(Number)
  back.on(
    'POST',
    'vadozarav/surat-masuk/simpan-disposisi',
    ({ me, body }) => {
      // The new list replaces the old one, so the form has to send every choice again. `finish`
      // reads it at the end, hence the right to act is needed.
      acted(me, body.id_surat).disposisi = numbers(body.id_disposisi)
    },
    'post-api-vadozarav-simpan-disposisi',
  )
  back.on(
    'POST',
    'vadozarav/surat-masuk/simpan_ditujukan_kepada',
    ({ me, body }) => {
      acted(me, body.id_surat).ditujukan = numbers(body.id_jabatan)
    },
    'post-api-vadozarav-simpan-ditujukan-kepada',
  )

  back.on(
    'GET',
    'vadozarav/beranda',
    ({ me }) => {
      const seen = seenBy(me)
      // The results of `counts` are merged into one object, so each contributor needs keys of its
      // own; a later one overwrites an equal key.
      return {
        jumlah_surat_masuk: seen.length,
        jumlah_surat_masuk_unread: seen.filter((letter) => statusOf(me, letter) === 'Surat Telah Diterima').length,
        jumlah_surat_disposisi: seen.filter(
          (letter) => !letter.posisi && disposed(letter).some(({ name }) => holds(me, name)),
        ).length,
        ...Object.assign({}, ...counts.map((count) => count(world, me))),
      }
    },
    'get-api-vadozarav-beranda',
  )
}

/** Outgoing letters and memos add theirs. */
export const counts: ((world: World, me: Account) => Record<string, number>)[] = []
