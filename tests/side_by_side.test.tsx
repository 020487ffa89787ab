// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { describe, expect, it, vi } from 'vitest'
import { BeritaCategory } from '@/constants/type/berita_type'
import { GugusType } from '@/constants/type/gugus_type'
import { Controllers } from '@/state/registry'
import { LoadingUtils } from '@/utils/loader'
import { type Aktivitas, acaraAt } from '../sandbox/data/acara'
import { multiPangkalan, ofMember } from '../sandbox/data/anggota'
import { garuda } from '../sandbox/data/garuda'
import { type Row as KelasRow, kelas, rapat } from '../sandbox/data/kelas'
import { naskah } from '../sandbox/data/naskah'
import { type Peserta, pelatihan, type Sesi } from '../sandbox/data/pelatihan'
import { currentTku, earnedTku, kenaikan, skk, sku, type Tku } from '../sandbox/data/pencapaian'
import { type Pengurus, pengurus } from '../sandbox/data/pengurus'
import { officeRole } from '../sandbox/data/people'
import { sakaSako } from '../sandbox/data/saka_sako'
import { nota, suratKeluar } from '../sandbox/data/surat_keluar'
import { type Passing, suratMasuk, targetsOf } from '../sandbox/data/surat_masuk'
import type { Member, World } from '../sandbox/world'
import { choose, chooseFirst, fill, openApp, tap } from './app'
import { pullDown } from './pull_down'
import { failAt, loseAnswers, openSandboxAs, quiet, signInAs } from './sandbox'

vi.mock('@/platform/sound')

const CHANGED = 'Data sudah berubah. Silakan periksa kembali'
/** What is said to what was just done. */
async function hear(message: string) {
  // The notice of changed data is let through as well, so a wrong outcome fails on the next line
  // with the text that came instead of running into the timeout.
  const [said] = await screen.findAllByText((text) => text === message || text.startsWith('Data sudah berubah'))
  expect(said?.textContent).toBe(message)
}
const buttons = (name: string | RegExp) => screen.queryAllByRole('button', { name })
/**
 * The query for all answers an empty list where nothing matches, so this can wait for a button to
 * disappear without an error from the query itself.
 */
const isGone = (name: string | RegExp) => waitFor(() => expect(buttons(name)).toEqual([]))

// The mark is sent twice. First a colleague's 70 arrives between opening the form and saving, and
// must survive. Then the form is opened again on the new state, and the same 85 goes through after
// a single read of the list.
it('asks for one page before a mark is sent, however long the list is, and hears of that of a colleague', async () => {
  const { back, requests } = await openSandboxAs('gudep')
  const { sesi, peserta } = pelatihan(back.world).find(1)
  const [{ id: sesiId, pengumpulan }] = sesi as [Sesi]
  const [someone] = peserta as [Peserta]
  pengumpulan.clear()
  for (let id = 1; id <= 170; id++) {
    const one = { ...someone, id, member: { ...someone.member, nama: `Peserta ${id}` } }
    // A Map keeps the order of insertion, so participant 155 stands at index 154. That index is
    // used below to play the colleague and to check the result.
    pengumpulan.set(one, { id: id * 1000 + sesiId, lampiran: [], at: id, nilai: 0 })
  }
  const nilai = () => [...pengumpulan.values()].map((one) => one.nilai)
  openApp('/assignment-detail-page', sesiId)
  await tap(/Peserta 155/)
  await tap('Beri Nilai')
  await fill('Nilai Tugas', '85')
  Object.assign([...pengumpulan.values()][154] ?? {}, { nilai: 70 })
  await tap('Simpan')
  await screen.findByText(CHANGED)
  expect(nilai()[154]).toBe(70)

  await tap('Ubah')
  await fill('Nilai Tugas', '85')
  await quiet()
  // Emptied in place, because this is the array the sandbox writes to. Quiet has to come first, or
  // reads that belong to opening the form would be counted as reads before the mark.
  requests.length = 0
  await tap('Simpan')
  await screen.findByText('Nilai Disimpan')
  const sent = requests.findIndex((request) => request.includes('update-nilai-tugas'))
  expect(requests.slice(0, sent)).toEqual([expect.stringContaining('list-kumpulkan-tugas')])
  // Compares the whole list and not just the one mark: index 154 must have 85 and the other 169
  // must still have 0, so a mark written to the wrong person is noticed too.
  expect(nilai()).toEqual(nilai().map((_, index) => (index === 154 ? 85 : 0)))
})

/** A member has met one more requirement. */
function ask(world: World, member: Member) {
  const ref = currentTku(world, member) as Tku
  const { rows, add } = sku(world)
  const known = ofMember(rows, member.id).map(({ item }) => item.id)
  const item = ref.items.find(({ id }) => !known.includes(id)) as (typeof ref.items)[0]
  return add({ member, ref, item, diajukan: '2027-01-03' })
}

it.each(['one of them', 'another member'])('approves the five who are ticked while %s asks for more', async (who) => {
  const { back } = await openSandboxAs('gudep')
  const { world } = back
  const { body } = world.accountOf('gudep')?.member ?? {}
  const open = sku(world).rows.filter(({ member, disetujui }) => member.body === body && !disetujui)
  // One member can have several open requests but appears once in the list on the page, so the
  // rows are reduced to distinct members before they are counted.
  const waiting = [...new Set(open.map(({ member }) => member))]
  const ticked = waiting.slice(0, 5)
  const other = world.accountOf('baru')?.member
  openApp('/pencapaian-page')
  for (const { nama } of ticked) await tap(nama, 'checkbox')
  await screen.findByText(`5 dipilih dari ${waiting.length}`)
  await tap('Setujui')
  // The new request comes after the question has been opened and before it is answered. It is
  // either from the third of the five who are ticked or from somebody who is not ticked at all.
  const late = ask(world, (who === 'one of them' ? ticked[2] : other) as Member)
  await tap('Ya')
  await hear('Pencapaian SKU berhasil disetujui')
  // The rows in open were collected before the late request, so this says that exactly the old
  // requests of the five are approved. The late one is checked on its own in the next line.
  expect(open.filter(({ disetujui }) => disetujui)).toEqual(open.filter(({ member }) => ticked.includes(member)))
  expect(late.disetujui).toBeUndefined()
  // Five members leave the list and one is in it because of the late request, whoever made it.
  // With 12 waiting at first, 12 - 5 + 1 leaves 8, which is the 4 fewer expected here.
  await screen.findByText(`0 dipilih dari ${waiting.length - 4}`)
})

it('approves all that a member has sent until then, while one more arrives', async () => {
  const { back } = await openSandboxAs('gudep')
  const member = back.world.accountOf('budi')?.member as Member
  const { rows } = sku(back.world)
  const asked = ofMember(rows, member.id).filter(({ disetujui }) => !disetujui)
  openApp('/approval-sku', `${member.id}`)
  await tap('Setujui Semua')
  const late = ask(back.world, member)
  await tap('Konfirmasi')
  await hear('Pencapaian SKU berhasil disetujui')
  // The list was filtered before the late request was made, so its two entries are what the
  // approver could see. Both must be approved, while the late one stays open and brings the button
  // back.
  expect(asked.map(({ disetujui }) => !!disetujui)).toEqual([true, true])
  expect(late.disetujui).toBeUndefined()
  await tap('Tutup')
  await screen.findByRole('button', { name: 'Setujui Semua' })
})

it('approves on the page of a member nothing that a colleague has refused, and the rest after a lost answer', async () => {
  const { world } = (await openSandboxAs('gudep')).back
  const member = world.accountOf('budi')?.member as Member
  const asked = () => ofMember(sku(world).rows, member.id)
  // Looks the rows up anew at each call and matches them by their item, so it does not depend on
  // whether the approval changes a row or puts another in its place.
  const isApproved = ({ item }: { item: object }) => asked().some((row) => row.item === item && !!row.disetujui)
  const waiting = asked().filter(({ disetujui }) => !disetujui)
  openApp('/skk-sku-page', `${member.id}`)
  await tap('SKU', 'tab')
  await tap('Ajukan Semua', 'checkbox')
  for (const { item } of waiting) await tap(item.deskripsi, 'checkbox')
  await tap('Setujui Pencapaian')
  // Three things happen while the question is open: a colleague refuses the first request, the
  // member asks for one more item, and the answer to the approval is going to be lost.
  Object.assign(waiting[0] ?? {}, { isDitolak: true })
  waiting.push(ask(world, member))
  const hearAgain = loseAnswers('bulk-pengajuan')
  await tap('Ya')
  await screen.findByText(/^Koneksi terputus/)
  hearAgain()
  // The approval has reached the back end although its answer was lost. The refused request is
  // left out, and the one that was asked for meanwhile is approved with the rest.
  expect(waiting.map(isApproved)).toEqual([false, true, true])

  // Whoever sees the refusal may still overrule it.
  await screen.findByText('1 Dipilih')
  await tap('Setujui Pencapaian')
  await tap('Ya')
  await hear('Pencapaian SKU berhasil disetujui')
  expect(waiting.map(isApproved)).toEqual([true, true, true])
})

/** Those who may come, how a colleague records one of them, and who is there. */
const rolls = {
  // Each kind returns the same three functions: open shows the page, record plays the colleague,
  // and here lists the attendance in a fixed order. Record takes an index into that same order and
  // passes it to at, so 1 is the second person and -1 the last.
  event(world: World) {
    const { giat, peserta } = acaraAt(world, 1)
    const [{ id, sesi, kelompok, aktivitas }] = giat.slice(-1) as [(typeof giat)[0]]
    const [apel] = aktivitas as [Aktivitas]
    const people = peserta.slice(0, 80)
    // The activity gets exactly the 80 people that record and here work on. Anybody else on its
    // list would be recorded too without being seen by the checks.
    apel.pengikut.clear()
    for (const one of people) apel.pengikut.add(one)
    const acara = { id: 1, nama: 'Perkemahan', tingkatan: 'Dolvek', isAdmin: undefined }
    return {
      open: () =>
        openApp('/giat-presensi', { giat: id, aktivitas: apel.id, sesi: sesi.id, noUrut: kelompok.id, acara }),
      record: (one: number, isHere: boolean) => apel.hadir[isHere ? 'add' : 'delete'](people.at(one) as never),
      here: () => people.map((one) => apel.hadir.has(one)),
    }
  },
  training(world: World) {
    const { sesi, peserta } = pelatihan(world).find(1)
    const [, { id, hadir }] = sesi as [Sesi, Sesi]
    // Shortens the sandbox's own list to 80, so that the page and the checks speak of the same
    // people.
    peserta.splice(80)
    hadir.clear()
    return {
      open: () => openApp('/presence-detail-page', id),
      record: (one: number, isHere: boolean) => hadir[isHere ? 'add' : 'delete'](peserta.at(one) as Peserta),
      here: () => peserta.map((one) => hadir.has(one)),
    }
  },
  class(world: World) {
    // Takes a meeting of a class without a list of members. All members of the unit are then
    // expected at it, which is why the unit serves as the list of people here.
    const { id, hadir } = rapat(world).rows.find(({ kelas }) => !kelas.anggota) as KelasRow['rapat']
    const { body } = world.accountOf('gudep')?.member ?? {}
    const unit = world.members.filter((member) => member.body === body)
    hadir.clear()
    // Who comes late has been marked as missing.
    hadir.set(unit[1]?.id ?? 0, '4')
    return {
      open: () => openApp('/list-presence-page', id),
      record: (one: number, isHere: boolean) => hadir.set(unit.at(one)?.id ?? 0, isHere ? '1' : '3'),
      // Only '1' counts as being here. Somebody without an entry and somebody with another mark
      // are both reported as false.
      here: () => unit.map((one) => hadir.get(one.id) === '1'),
    }
  },
}

describe.each([
  ['event', 'nasional', 'Hadir Semua', 'button', 'Yakin', 'Presensi Disimpan'],
  ['training', 'gudep', 'Semua hadir', 'checkbox', 'Konfirmasi', 'Presensi Berhasil'],
  ['class', 'gudep', 'Hadir Semua', 'button', 'Yakin', 'Berhasil Simpan Presensi'],
] as const)('who records everybody at once, at the %s', (kind, uid, all, role, yes, said) => {
  // The last person is recorded before the page opens, so the page has seen that person as
  // present. The callback runs between the choice of everybody and the confirmation, which is the
  // moment when a colleague's change is not yet on the screen. What comes back is the function
  // that reads the attendance, to be called once the outcome is known.
  async function recordAll(meanwhile: (record: (one: number, isHere: boolean) => unknown) => void) {
    const { back } = await openSandboxAs(uid)
    const { open, record, here } = rolls[kind](back.world)
    record(-1, true)
    open()
    await screen.findByRole(role, { name: all })
    await quiet()
    await tap(all, role)
    meanwhile(record)
    await tap(yes)
    return here
  }

  it('gets through while people arrive', async () => {
    const here = await recordAll((record) => record(1, true))
    await hear(said)
    expect(here()).not.toContain(false)
  })

  it('records nobody whom a colleague has taken out, though somebody else has arrived', async () => {
    const here = await recordAll((record) => {
      record(1, true)
      record(-1, false)
    })
    // Waits for either message, so that the attendance is checked first even if the page wrongly
    // reports success. The last line of the test then insists on the notice of the change.
    await screen.findByText((text) => [CHANGED, said].includes(text))
    expect(here().at(-1)).toBe(false)
    screen.getByText(CHANGED)
  })
})

it('records everybody at an event once more after a lost answer', async () => {
  const { world } = (await openSandboxAs('nasional')).back
  const { open, here } = rolls.event(world)
  open()
  await tap('Hadir Semua')
  // Only the POST loses its answer, so the reads of the same name still work. The person has to be
  // able to repeat the whole action after that and must not be told that somebody else has changed
  // the data.
  const hearAgain = loseAnswers('presensi', undefined, 'POST')
  await tap('Yakin')
  await screen.findByText(/^Koneksi terputus/)
  hearAgain()
  await tap('Hadir Semua')
  await tap('Yakin')
  await hear('Presensi Disimpan')
  expect(here()).not.toContain(false)
})

/** Holds back what is read once something has been decided, as a slow network does. */
function holdNews() {
  // Wraps the current fetch and returns the function that ends the delay. Until a request with
  // "approv" in its address has been answered, everything passes. Requests begun later are sent at
  // once, but their answers wait until the returned function is called. After that the promise
  // stays fulfilled and nothing waits any more.
  const { fetch } = globalThis
  let letGo = () => {}
  const isOver = new Promise<void>((done) => {
    letGo = done
  })
  let isDecided = false
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    // Remembered before the request goes out. Asked after the answer, a read that was already
    // under way when the decision fell would be held back as well.
    const isNews = isDecided
    const answer = await fetch(url, init)
    if (url.includes('approv')) isDecided = true
    else if (isNews) await isOver
    return answer
  })
  return letGo
}

it.each([
  ['an outgoing letter', 'kwarcab', suratKeluar, 'surat-keluar', 'Kepala Sekretariat', 'Setujui'],
  ['an incoming letter', 'kwarda', suratMasuk, 'surat-masuk', 'Sekretaris', 'Simpan dan Teruskan'],
  ['a memo', 'kwarcab', nota, 'nota', 'Sekretaris Bidang', 'Setujui'],
] as const)(
  'decides on %s for one office after the other, each once its new state is here',
  async (_, uid, rows, page, first, label) => {
    const { back } = await openSandboxAs(uid)
    const { body } = back.world.accountOf(uid)?.member ?? {}
    const letter = rows(back.world).rows.find(
      (row) => row.body === body && row.posisi?.startsWith(`${first} Kwar`),
    ) as Passing
    letter.disposisi = [targetsOf(letter.body)[0]?.id ?? 0]
    const decide = async () => {
      await screen.findByRole('button', { name: label })
      // Only some of these pages ask for a note, so the field is filled in where it exists.
      if (screen.queryByLabelText('Catatan')) await fill('Catatan', 'Setuju')
      await tap(label)
      await tap('Ya')
      await screen.findByText(/^(Surat|Nota) Berhasil/)
      await tap('Tutup')
    }
    openApp(`/detail-${page}-page`, `${(letter as { id?: number }).id}`)
    await screen.findByRole('button', { name: label })
    await quiet()
    const letGo = holdNews()
    const course = [letter.posisi]
    await decide()
    course.push(letter.posisi)
    await quiet()
    // The letter has already moved on in the back end, but the page still holds the old state.
    // Offering the button now would allow a second decision on a state that is over.
    expect(buttons(label)).toEqual([])
    letGo()
    await decide()
    // The position is taken before, between and after the two decisions. Three different values
    // show that each decision moved the letter on by exactly one visible step; had the second one
    // done nothing, the set would have only two.
    expect(new Set([...course, letter.posisi]).size).toBe(3)
  },
)

it('decides on an application for Garuda again for the next office, but on none as it was before', async () => {
  const { back } = await openSandboxAs('gudep')
  const { world } = back
  // The additional office lets the same person decide twice in a row. The role is added after the
  // first sign-in, so a new sign-in follows to have it in the session.
  world.accountOf('gudep')?.roles.push(officeRole('Admin Kwarran'))
  await signInAs('gudep@mervosa.test')
  const waiting = garuda(world).rows.find(({ member }) => member.nama === 'Rani Nasution')
  openApp('/vantrel-garuda')
  await tap(/^Rani Nasution/)
  await screen.findByRole('button', { name: 'Setujui' })
  await quiet()
  const letGo = holdNews()
  for (const approvals of [1, 2]) {
    // The first tap is for the button of the page, the second for the one in the question, which
    // has the same label.
    await tap('Setujui')
    await tap('Setujui')
    await screen.findByText('Vantrel Garuda Berhasil Disetujui')
    expect(waiting?.approvals).toBe(approvals)
    await tap('Tutup')
    if (approvals === 2) return
    await isGone('Setujui')
    await tap(/^Rani Nasution/)
    await quiet()
    // The application has been opened again while its new state is held back. The button is there
    // but marked as disabled, and it becomes usable for the second round once the answers are let
    // go.
    expect(buttons('Setujui').map(({ ariaDisabled }) => ariaDisabled)).toEqual(['true'])
    letGo()
  }
})

it('grants one level after the other on the same page', async () => {
  const { back } = await openSandboxAs('gudep')
  const { world } = back
  const member = world.accountOf('menunggu')?.member as Member
  const held = () => earnedTku(world, member.id).map(({ name }) => name)
  // Ends by closing the message, so that it can be called again on the same page. The second call
  // fails if the page still holds on to the level that was granted first.
  const grant = async () => {
    await tap('Kenaikan Tingkatan SKU')
    await tap('Ya')
    await screen.findByText('Kenaikan Tingkatan SKU berhasil disetujui')
    await tap('Tutup')
  }
  openApp('/skk-sku-page', `${member.id}`)
  await tap('SKU', 'tab')
  await grant()
  expect(held()).toEqual(['Ramu', 'Rakit'])
  await choose('SKU', 'Terap')
  await tap('Ajukan Semua', 'checkbox')
  await tap('Setujui Pencapaian')
  await tap('Ya')
  await screen.findByText('Pencapaian SKU berhasil disetujui')
  await tap('Tutup')
  await grant()
  expect(held()).toEqual(['Ramu', 'Rakit', 'Terap'])
})

it('asks for a level again that was refused while its page is open', async () => {
  const { back } = await openSandboxAs('budi')
  const { world } = back
  const member = world.accountOf('budi')?.member as Member
  const { rows, add, remove } = sku(world)
  const ref = currentTku(world, member) as Tku
  for (const { id } of ofMember(rows, member.id)) remove(id)
  // The member's own requests are replaced by a full set of approved ones for the current level.
  // Only with every item met can the next level be asked for.
  for (const item of ref.items) add({ member, ref, item, diajukan: '2026-12-01', disetujui: '2026-12-30' })
  openApp('/skk-sku-page', 'budi')
  await tap('Ajukan Kenaikan Tingkatan')
  await tap('Ya')
  await screen.findByText('Pengajuan Kenaikan Tingkatan SKU berhasil diajukan')
  await tap('Tutup')
  await isGone('Ajukan Kenaikan Tingkatan')
  const [asked] = kenaikan(world).rows.filter(({ status }) => status === 'Sedang Diajukan')
  expect(asked?.member).toBe(member)
  // The request disappears from the back end while the page still shows it as pending. Pulling
  // down has to fetch the state again, after which the button must be offered once more.
  kenaikan(world).remove(asked?.id)
  pullDown(await screen.findByText('Mengajukan Kenaikan Tingkatan'))
  await screen.findByRole('button', { name: 'Ajukan Kenaikan Tingkatan' })
})

const photo = '/api/files/foto/baru.webp'
const board = () => openApp('/view-other-management', { id: '53219', type: GugusType.Kwarcab })
const comesToAll = (_: object, { members }: World) => ({ hadir: new Map(members.map(({ id }) => [id, '1'])) })

type Deletion = [
  what: string,
  uid: string,
  yes: string,
  table: (world: World) => { rows: { id: number }[] },
  open: (first: number, world: World) => void,
  change: (row: object, world: World) => object,
]
/** Answers how many are there before and after. */
async function deleteFirst([, uid, yes, table, open, change]: Deletion) {
  const { world } = (await openSandboxAs(uid)).back
  const { rows } = table(world)
  const { length } = rows
  open(rows[0]?.id ?? 0, world)
  await chooseFirst('Hapus')
  for (const row of rows) Object.assign(row, change(row, world))
  await tap(yes)
  await waitFor(() => expect(rows.length < length || screen.queryByText(CHANGED)).toBeTruthy())
  return [length, rows.length]
}

/** What the question does not name may change while it stands open. */
const deletions: Deletion[] = [
  [
    'somebody of a board, whose photo and place are new',
    'kwarcab',
    'Ya',
    pengurus,
    board,
    (row) => ({ no_urut: 99, anggota: { ...(row as Pengurus).anggota, foto: photo } }),
  ],
  [
    'a specialised unit, whose chairman has a new photo',
    'kwarda',
    'Ya',
    sakaSako,
    () => openApp('/manage-saka-sako-page'),
    () => ({ foto: photo }),
  ],
  [
    'news of a headquarters, with a new photo',
    'kwarcab',
    'Ya',
    naskah,
    (_, world) => openApp('/list-berita-kwarcab-page', `${world.accountOf('kwarcab')?.member?.body.sekolahId}`),
    () => ({ thumbnail: photo }),
  ],
  [
    'an article on the news desk, with a new photo',
    'nasional',
    'Konfirmasi',
    naskah,
    (id) => openApp('/detail-manage-berita-page', { id, category: BeritaCategory.RekapBerita }),
    () => ({ thumbnail: photo }),
  ],
  [
    'a class that has fewer members',
    'gudep',
    'Hapus',
    kelas,
    () => openApp('/manage-class-page'),
    () => ({ anggota: [] }),
  ],
  [
    'a meeting to which more people come',
    'gudep',
    'Hapus',
    rapat,
    (id, world) => {
      const { kelas, hadir } = rapat(world).find(id)
      const [first] = kelas.anggota ?? world.members.filter(({ body }) => body === kelas.unit)
      // Somebody is present before the page opens, so the question is asked about a meeting with
      // attendance. More people may then come without stopping the deletion. The entry in the
      // second list that is opened with nobody covers the opposite case.
      hadir.set(first?.id ?? 0, '1')
      openApp('/detail-meet-page', id)
    },
    comesToAll,
  ],
]

it.each(deletions)('deletes %s', async (...deletion) => {
  const [before = 0, after] = await deleteFirst(deletion)
  // Exactly one row may go. With 7 rows before, 6 must be left, so neither a refusal nor a
  // deletion of several passes.
  expect(after).toBe(before - 1)
})

const unseen: Deletion[] = [
  ['somebody who has taken over an office of a board', 'kwarcab', 'Ya', pengurus, board, () => ({ nama: 'Dewi' })],
  [
    'an own article that was approved',
    'budi',
    'Konfirmasi',
    naskah,
    (_, world) => {
      // Looks for an article of this author with status 2, which the change then turns into 1
      // while the question is open. The page is opened with that article's id and not with the
      // first row's, since the first may belong to somebody else.
      const { id = 0 } = naskah(world).rows.find(({ status, post }) => status === 2 && post.author.uid === 'budi') ?? {}
      openApp('/detail-manage-berita-page', { id, category: BeritaCategory.MyBerita })
    },
    () => ({ status: 1 }),
  ],
  [
    'a meeting that was opened with nobody, and to which people have come',
    'gudep',
    'Hapus',
    rapat,
    (id) => openApp('/detail-meet-page', id),
    comesToAll,
  ],
]

it.each(unseen)('does not delete %s meanwhile', async (...deletion) => {
  const [before, after] = await deleteFirst(deletion)
  // The unchanged length alone would also fit a deletion that failed for another reason, so the
  // notice is required too.
  await screen.findByText(CHANGED)
  expect(after).toBe(before)
})

it('withdraws one further unit while another one is approved', async () => {
  const { world } = (await openSandboxAs('baru')).back
  const { add, rows } = multiPangkalan(world)
  const member = world.accountOf('baru')?.member as Member
  const [first, second] = [1, 2].map(() =>
    add({ member, body: member.body, jabatan: { id: 1, name: 'Pelatih' }, status: 'pending' }),
  )
  openApp('/profile-page')
  await screen.findAllByRole('img', { name: 'Menunggu persetujuan' })
  await tap('Pilihan lain')
  await tap('Hapus', 'menuitem')
  // The list begins with the newest.
  Object.assign(second ?? {}, { status: 'approved' })
  await tap('Ya')
  // Also ends on the notice of a change. A withdrawal that is wrongly refused then shows up in the
  // comparison of the ids and not as a timeout.
  await waitFor(() => expect(!rows.includes(first as never) || screen.queryByText(CHANGED)).toBeTruthy())
  expect(ofMember(rows, member.id).map(({ id }) => id)).toEqual([second?.id])
})

it('offers to end a meeting that somebody begins after the clock has', async () => {
  const { back } = await openSandboxAs('gudep')
  const meet = rapat(back.world).rows.find(({ status }) => status === 1) as KelasRow['rapat']
  meet.status = 3
  // Requests to update-status fail until the page is open and at rest. They work again before the
  // button is pressed, so that only the confirmed start gets through.
  const answerAgain = failAt('update-status')
  openApp('/detail-meet-page', meet.id)
  await screen.findByRole('button', { name: 'Mulai Pertemuan' })
  await quiet()
  answerAgain()
  await tap('Mulai Pertemuan')
  // The meeting has begun by itself between the button and the confirmation. What the person
  // wanted is already the case, so it must be reported as a success and not as a conflict.
  meet.status = 1
  await tap('Ya')
  await hear('Berhasil mulai pertemuan')
  await screen.findByRole('button', { name: 'Akhiri Pertemuan' })
})

const OWN = 'Data sudah berubah, mungkin oleh keputusan Anda sendiri. Silakan periksa kembali'

/** The network breaks off with this request, and nothing that is asked then is heard. `arrives`: the back end has done it. */
function breakOffAt(path: string, arrives = true) {
  // From the first request whose address contains the path, every request fails for the caller
  // until the returned function puts the earlier fetch back. If arrives is true, they still reach
  // the back end and only their answers are thrown away; if it is false, they are never sent. The
  // caller sees the same error in both cases and cannot tell them apart.
  const { fetch } = globalThis
  let isOff = false
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    isOff ||= url.includes(path)
    const answer = arrives || !isOff ? await fetch(url, init) : undefined
    if (!answer || isOff) throw new Error('cut')
    return answer
  })
  return () => void vi.stubGlobal('fetch', fetch)
}

it.each([true, false])(
  'approves nothing that was returned without an answer, if that has arrived: %s',
  async (arrives) => {
    const { back, requests } = await openSandboxAs('kabid.dolvek')
    // This person now holds both the office where the memo lies and the one to which it is
    // returned. A return that has arrived therefore leaves a memo that the same person could
    // approve by mistake.
    back.world.accountOf('kabid.dolvek')?.roles.push(officeRole('Waka Dolvek'))
    await signInAs('kabid.dolvek@mervosa.test')
    const memo = nota(back.world).rows.find(({ posisi }) => posisi === 'Waka Dolvek')
    const approvals = () => requests.filter((request) => request.endsWith('/approve')).length
    openApp('/detail-nota-page', `${memo?.id}`)
    await tap('Tinjau Ulang')
    await fill('Catatan', 'Anggaran keliru')
    const hearAgain = breakOffAt('tinjau-ulang', arrives)
    await tap('Simpan')
    await tap('Ya')
    await screen.findByText(/^Koneksi terputus/)
    hearAgain()
    fireEvent.keyDown(document.body, { key: 'Escape' })
    await isGone('Simpan')
    await tap('Setujui')
    await tap('Ya')
    if (!arrives) {
      await screen.findByText('Nota Berhasil disetujui')
      // The return never reached the back end, so the memo is still at the same office, and the
      // approval is valid and moves it on.
      expect([memo?.posisi, approvals()]).toEqual(['Sekretaris Sesjen Dolvek', 1])
      return
    }
    await hear(OWN)
    await quiet()
    expect(buttons(/Setujui|Tinjau Ulang/)).toEqual([])
    // The return had arrived, so the memo already lies with the other office. Pressing approve was
    // meant for the earlier state: no approval may be sent, and the buttons stay away until the
    // page is opened again.
    expect([memo?.posisi, approvals()]).toEqual(['Kabid Dolvek', 0])
    openApp('/detail-nota-page', `${memo?.id}`)
    await screen.findByRole('button', { name: 'Setujui' })
  },
)

describe.each([
  ['SKU', '/approval-sku', sku],
  ['SKK', '/approval-skk', skk],
] as const)('an approval of %s without an answer that has arrived', (kind, page, table) => {
  // Approves the first of the waiting requests with the connection breaking off, and returns the
  // rows that were open before. They are the back end's own rows, so the tests can read from them
  // what has really been decided.
  async function approveOne() {
    const { world } = (await openSandboxAs('gudep')).back
    const { id = 0 } = world.accountOf('budi')?.member ?? {}
    const rows = ofMember<{ member: Member; disetujui?: string; isDitolak?: boolean }>(table(world).rows, id)
    const waiting = rows.filter(({ disetujui }) => !disetujui)
    openApp(page, `${id}`)
    await screen.findAllByRole('button', { name: /^Setujui,/ })
    const hearAgain = breakOffAt('bulk-approve')
    fireEvent.click(buttons(/^Setujui,/)[0] as HTMLElement)
    await tap('Konfirmasi')
    await screen.findByText(/^Koneksi terputus/)
    hearAgain()
    return waiting
  }

  it('is told to who refuses the same one then', async () => {
    const waiting = await approveOne()
    fireEvent.click(buttons(/^Tolak,/)[0] as HTMLElement)
    await tap('Konfirmasi')
    await hear(OWN)
    // The first request keeps the approval that had arrived unnoticed and does not become refused
    // as well. The second has not been touched by either action.
    expect(waiting.map(({ disetujui, isDitolak }) => [!!disetujui, !!isDitolak])).toEqual([
      [true, false],
      [false, false],
    ])
  })

  it('stops nobody from approving the next one', async () => {
    const waiting = await approveOne()
    // Takes the last button, which belongs to the request that was not decided on. The unnoticed
    // approval of its neighbour must not count as a change to this one.
    fireEvent.click(buttons(/^Setujui,/).at(-1) as HTMLElement)
    await tap('Konfirmasi')
    await hear(`Pencapaian ${kind} berhasil disetujui`)
    expect(waiting.filter(({ disetujui }) => !disetujui)).toEqual([])
  })
})

type Letter = ReturnType<typeof suratKeluar>['rows'][number]

/** From now on each answer has another summary, as often as that. */
function changeAtEachLook(letter: Letter, times = Number.POSITIVE_INFINITY) {
  // The summary is counted up each time it is read, up to the limit. With a limit of 2, the reads
  // give 1, 2, 2, 2, so the letter settles after one change. Without a limit it never does.
  let looks = 0
  Object.defineProperty(letter, 'ringkasan', { get: () => `Ringkasan ${Math.min(times, ++looks)}` })
}

it('signs no letter that changes twice meanwhile, be it during one try or between two', async () => {
  const { back, requests } = await openSandboxAs('ka.kwarda')
  const letter = suratKeluar(back.world).rows.find(({ posisi }) => posisi === 'Ka Kwarda') as Letter
  openApp('/detail-surat-keluar-page', `${letter.id}`)
  // Two rounds on the same page. In the first, the summary changes during the try itself; in the
  // second, the subject is changed after the form has been filled in again.
  for (const change of [() => changeAtEachLook(letter, 2), () => Object.assign(letter, { perihal: 'Undangan lain' })]) {
    await tap('Setujui')
    await tap('Ya', 'radio')
    await fill('Kode Passphrase', 'mervosa1')
    await quiet()
    change()
    await tap('TTE')
    await tap('Ya')
    await isGone('TTE')
    // The requests are never emptied, so this covers both rounds. The signature must stop before
    // the passphrase is even checked.
    expect(requests.filter((request) => request.includes('validate-passphrase'))).toEqual([])
  }
  await screen.findByText(CHANGED)
})

it('tells once of a record that differs in every answer, and lets the second try pass', async () => {
  const { back } = await openSandboxAs('kwarcab')
  const letter = suratKeluar(back.world).rows.find(({ posisi }) => posisi === 'Kepala Sekretariat Kwarcab') as Letter
  changeAtEachLook(letter)
  openApp('/detail-surat-keluar-page', `${letter.id}`)
  await tap('Setujui')
  await tap('Ya')
  await screen.findByText(CHANGED)
  expect(letter.posisi).toBe('Kepala Sekretariat Kwarcab')
  // Nothing different is done the second time. If each deviation were refused again, a record that
  // never reads the same twice could not be decided on at all, so the repeated try has to go
  // through.
  await tap('Setujui')
  await tap('Ya')
  await screen.findByText('Surat Berhasil di setujui')
  expect(letter.posisi).toBe('Sekretaris Kwarcab')
})

it('keeps in a class whom a colleague has added until the form came back', async () => {
  const { back } = await openSandboxAs('gudep')
  const { world } = back
  const row = kelas(world).rows.find(({ anggota }) => anggota?.length)
  const unit = world.members.filter(({ body }) => body === world.accountOf('gudep')?.member?.body)
  const [own, theirs] = unit.filter((one) => !row?.anggota?.includes(one))
  if (!row?.anggota || !own || !theirs) throw new Error('Nobody to add')
  const before = row.anggota
  openApp('/add-class-page', row.id)
  await tap(own.nama, 'checkbox')
  await quiet()
  // The session breaks off with the tick still unsaved. The colleague's addition is made after the
  // new sign-in, so the form that comes back has to join the person's own choice to a list that is
  // newer than it.
  Controllers.breakOff('gudep')
  await signInAs('gudep@mervosa.test')
  row.anggota = [...before, theirs]
  openApp('/add-class-page', row.id)
  await quiet()
  await tap('Simpan')
  await screen.findByText('Berhasil Edit Kelas')
  // A class without a list stands for the whole unit, so the names are taken from there in that
  // case. Saving the old list plus the own choice would lose the colleague's addition.
  const names = (row.anggota ?? unit).map(({ nama }) => nama)
  expect(names).toContain(own.nama)
  expect(names).toContain(theirs.nama)
})

it.each([false, true])(
  'approves no badge that a colleague has refused, right after another one: %s',
  async (isSecond) => {
    const { world } = (await openSandboxAs('gudep')).back
    const { id = 0 } = world.accountOf('budi')?.member ?? {}
    const rows = ofMember<{ member: Member; disetujui?: string; isDitolak?: boolean }>(skk(world).rows, id)
    const waiting = rows.filter(({ disetujui, isDitolak }) => !disetujui && !isDitolak)
    expect(waiting.length).toBe(2)
    openApp('/approval-skk', `${id}`)
    const buttons = () => screen.queryAllByRole('button', { name: /^Setujui,/ })
    await screen.findAllByRole('button', { name: /^Setujui,/ })
    await quiet()
    // From here on, what is read after an approval is held back. In the second case the page
    // therefore still shows the state from before the first approval when the next question is
    // opened.
    const letGo = holdNews()
    if (isSecond) {
      fireEvent.click(buttons()[0] as HTMLElement)
      await tap('Konfirmasi')
      await screen.findByText('Pencapaian SKK berhasil disetujui')
      await tap('Tutup')
    }
    // Computed after the optional first approval. Of the two waiting badges, both are in it in the
    // first case and only the remaining one in the second.
    const others = waiting.filter(({ disetujui }) => !disetujui)
    fireEvent.click(buttons().at(-1) as HTMLElement)
    await screen.findByRole('button', { name: 'Konfirmasi' })
    // The refusal comes while the question is already open, and only then is the delayed news
    // released. Either message may follow, but none of the refused badges may end up approved.
    for (const one of others) one.isDitolak = true
    letGo()
    await tap('Konfirmasi')
    await screen.findByText((text) => [CHANGED, 'Pencapaian SKK berhasil disetujui'].includes(text))
    expect(others.filter(({ disetujui }) => disetujui)).toEqual([])
  },
)

it('takes no school out that is being sent', async () => {
  await openSandboxAs('budi')
  openApp('/edit-biodata-page')
  await tap('Pendidikan Umum', 'tab')
  const schools = () => screen.queryAllByRole('button', { name: /^Hapus / }).length
  await screen.findAllByRole('button', { name: /^Hapus / })
  const before = schools()
  const { fetch } = globalThis
  // Reads work as usual, while anything that writes gets a promise that never settles. The form
  // thus stays in the state of being sent for the rest of the test.
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) =>
    (init?.method ?? 'GET') === 'GET' ? fetch(url, init) : new Promise(() => {}),
  )
  await tap('Simpan')
  await tap('Ya')
  await quiet()
  // The person no longer waits for the loader, although the request is still open. The buttons can
  // be reached again, but removing a school now would make the form differ from what is being
  // saved.
  act(() => LoadingUtils.leave())
  fireEvent.click(screen.getAllByRole('button', { name: /^Hapus / })[0] as HTMLElement)
  await quiet()
  expect(schools()).toBe(before)
})
