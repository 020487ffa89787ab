// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { ApprovalSkkSkuController } from '@/modules/pencapaian/controllers/approval_skk_sku_controller'
import { Controllers } from '@/state/registry'
import { Preferences } from '@/utils/preferences'
import { ofMember } from '../sandbox/data/anggota'
import { currentTku, kenaikan, skk, sku, tkuRef } from '../sandbox/data/pencapaian'
import type { Member } from '../sandbox/world'
import { choose, fill, openApp, tap } from './app'
import { failAt, holdAnswers, loseAnswers, openSandbox, quiet, signInAs } from './sandbox'

/**
 * Plays the achievement pages from both sides: young members and a parent who ask, leaders who
 * decide, and administrators who look on. Every test opens a sandbox first, because the pages read
 * from its world and its record of requests. The tests then work the page by its labels and check
 * the screen, the rows in the world or the requests sent. They also change those rows behind the
 * page's back, to play a decision made on another phone, and switch failures on at a chosen moment
 * to see what the page keeps.
 */
type Sandbox = Awaited<ReturnType<typeof openSandbox>>

/**
 * The uid must belong to an account with a member: the cast hides an undefined, which would show
 * only where its id is read.
 */
const memberOf = ({ back }: Sandbox, uid: string) => back.world.accountOf(uid)?.member as Member
/**
 * Waits, since a button may stay until an answer has come. The name has to match in full, so
 * waiting for "Setujui" is not held up by "Setujui Pencapaian".
 */
const isGone = (name: string) => waitFor(() => expect(screen.queryByRole('button', { name })).toBeNull())
/**
 * Closes the message as well, so that the next step works on the page and a later message cannot
 * be mistaken for this one.
 */
const decided = async (message: string) => {
  await screen.findByText(message)
  await tap('Tutup')
}

it('sends what a young member has met, keeps the ticks of a failure, and then asks for the next level', async () => {
  const sandbox = await openSandbox()
  const { back, requests } = sandbox
  const { id } = memberOf(sandbox, 'budi')
  openApp('/skk-sku-page', 'budi')
  await tap('Ajukan Semua', 'checkbox')
  await screen.findByText('2 Dipilih')
  const recover = failAt('bulk-pengajuan')
  await tap('Ajukan Pencapaian')
  await tap('Ya')
  await screen.findByText('Gagal mengajukan')
  // Read without waiting: the two ticks have to be there at the moment the failure is told, or the
  // member would have to choose again.
  screen.getByText('2 Dipilih')

  recover()
  await tap('Ajukan Pencapaian')
  await tap('Ya')
  await decided('Pencapaian SKU berhasil diajukan')
  await isGone('Ajukan Pencapaian')
  await waitFor(() => expect(screen.getAllByRole('img', { name: 'Menunggu persetujuan' })).toHaveLength(4))
  expect(screen.queryAllByRole('checkbox')).toEqual([])
  // The page was told to send twice, but one request is on record: what has succeeded is not sent
  // again.
  expect(requests.filter((request) => request.includes('bulk-pengajuan'))).toHaveLength(1)

  // Plays the leader who grants everything. The rows change in the world only, so the page has to
  // be opened again to learn of it.
  for (const row of ofMember(sku(back.world).rows, id)) row.disetujui = '2026-12-30'
  openApp('/skk-sku-page', 'budi')
  // The back end still does its work here, and only its answer gets lost. The page cannot know
  // whether the request was made.
  const lost = loseAnswers('sku/pengajuan-pencapaian')
  await tap('Ajukan Kenaikan Tingkatan')
  await tap('Ya')
  await screen.findByText('Mengajukan Kenaikan Tingkatan')
  lost()
  await isGone('Ajukan Kenaikan Tingkatan')
  const asked = ofMember(kenaikan(back.world).rows, id).filter(({ status }) => status === 'Sedang Diajukan')
  // Exactly one: a lost answer must lead neither to a second request nor to none. It also makes
  // sure that there is a row to refuse on the next line.
  expect(asked).toHaveLength(1)
  // A refusal has to bring the button back, or the member could not ask for this level again.
  Object.assign(asked[0] ?? {}, { status: 'Ditolak' })
  openApp('/skk-sku-page', 'budi')
  await screen.findByRole('button', { name: 'Ajukan Kenaikan Tingkatan' })
})

it('begins with the level that was granted since the page was open last', async () => {
  const sandbox = await openSandbox({ email: 'menunggu@mervosa.test' })
  const { world } = sandbox.back
  // Holds back the member's details until the page has had time to settle without them, then lets
  // them in. The field must end up with the level of the late answer, whatever the page showed
  // before it.
  const level = async (name: string) => {
    const answer = holdAnswers('detail-list-anggota')
    openApp('/skk-sku-page', 'menunggu')
    await quiet()
    await answer()
    const field = await screen.findByRole('combobox', { name: 'SKU' })
    await waitFor(() => expect(field.textContent).toBe(name))
  }
  await level('Rakit')
  // Finishing the requests in the world is what moves the member on from "Rakit" to "Terap", as
  // the second look expects.
  for (const row of ofMember(kenaikan(world).rows, memberOf(sandbox, 'menunggu').id)) row.status = 'Selesai'
  await level('Terap')
})

it('lets young members go on who are administrators, too', async () => {
  const sandbox = await openSandbox()
  const { world } = sandbox.back
  const member = memberOf(sandbox, 'budi')
  Object.assign(world.accountOf('budi') ?? {}, { isAdmin: true })
  openApp('/skk-sku-page', 'budi')
  await tap('Ajukan Semua', 'checkbox')
  await screen.findByRole('button', { name: 'Ajukan Pencapaian' })
  const ref = currentTku(world, member)
  const { rows, add } = sku(world)
  const met = { diajukan: '2026-12-01', disetujui: '2026-12-30' }
  // Marks what the member already has as granted, then adds each item of the current level with
  // the same two dates. No requirement is left open, whichever rows were there before.
  for (const row of ofMember(rows, member.id)) Object.assign(row, met)
  for (const item of ref?.items ?? []) if (ref) add({ member, ref, item, ...met })
  openApp('/skk-sku-page', 'budi')
  await screen.findByRole('button', { name: 'Ajukan Kenaikan Tingkatan' })

  // The first session has to end before another account signs in. The flag is set in between, so
  // that the new session begins with it.
  Controllers.endSession()
  Object.assign(world.accountOf('siap') ?? {}, { isAdmin: true })
  await signInAs('siap@mervosa.test')
  openApp('/skk-sku-page', 'siap')
  await tap('Lihat')
  await screen.findByRole('button', { name: 'Ajukan Penggalang Garuda' })
})

it('lets a leader approve what is ticked, and grant a level once, with its letter', async () => {
  const sandbox = await openSandbox({ email: 'gudep@mervosa.test' })
  const { world } = sandbox.back
  const { id } = memberOf(sandbox, 'menunggu')
  // Counts anew at each call, because the approval changes the rows in the world.
  const approved = () => ofMember(skk(world).rows, id).filter(({ disetujui }) => disetujui).length
  const before = approved()
  // A leader opens the page with the number of a member, whereas the young members above open it
  // with their own uid.
  openApp('/skk-sku-page', `${id}`)
  await tap('SKK', 'tab')
  await tap('Pionering')
  await tap('Melatih teman kecakapan Pionering.', 'checkbox')
  await tap('Setujui Pencapaian')
  await tap('Konfirmasi')
  await decided('Pencapaian SKK berhasil disetujui')
  // One more, not more than one: only what was ticked may be approved, not the whole badge.
  expect(approved()).toBe(before + 1)

  await tap('SKU', 'tab')
  await tap('Kenaikan Tingkatan SKU')
  await fill('Nomor SHB', '12/SHB/2027')
  await tap('Ya')
  await decided('Kenaikan Tingkatan SKU berhasil disetujui')
  await screen.findByText('12/SHB/2027')
  // With the button gone, the same level cannot be granted a second time.
  await isGone('Kenaikan Tingkatan SKU')
  expect(currentTku(world, memberOf(sandbox, 'menunggu'))?.name).toBe('Terap')
})

it('lets a leader go on with the next badge while what was approved is on its way', async () => {
  const sandbox = await openSandbox({ email: 'gudep@mervosa.test' })
  openApp('/skk-sku-page', `${memberOf(sandbox, 'menunggu').id}`)
  await tap('SKK', 'tab')
  await tap('Pionering')
  await tap('Melatih teman kecakapan Pionering.', 'checkbox')
  // Taken before the stub is set, so that the stub passes requests on to the sandbox instead of
  // calling itself.
  const { fetch } = globalThis
  let isSent = false
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    // This promise does not settle. Requests before the POST and the POST itself go through, but
    // whatever the page asks for afterwards, such as the fresh list, stays on its way.
    if (isSent) await new Promise(() => {})
    isSent = init?.method === 'POST'
    return fetch(url, init)
  })
  await tap('Setujui Pencapaian')
  await tap('Konfirmasi')
  await decided('Pencapaian SKK berhasil disetujui')
  // The message could be closed and the page is back although no fresh data came. The button is
  // there but disabled, as the approved tick is no longer waiting to be sent.
  expect(screen.getByRole('button', { name: 'Setujui Pencapaian' }).ariaDisabled).toBe('true')
})

it('offers no level whose requirements are not there', async () => {
  const sandbox = await openSandbox({ email: 'gudep@mervosa.test' })
  const level = tkuRef.find(({ name }) => name === 'Rakit')
  // Empties the list in place and keeps what was in it. This list is imported, not made by the
  // sandbox, so it has to be filled again at the end or later tests would find the level empty.
  const items = level?.items.splice(0) ?? []
  openApp('/skk-sku-page', `${memberOf(sandbox, 'menunggu').id}`)
  await tap('SKU', 'tab')
  await screen.findByText('SKU belum tersedia')
  // Where nothing is required, nothing is unmet either. That must not pass for a level that has
  // been fulfilled.
  expect(screen.queryByRole('button', { name: 'Kenaikan Tingkatan SKU' })).toBeNull()
  level?.items.push(...items)
})

it('shows administrators the badges without a way to approve them', async () => {
  const sandbox = await openSandbox({ email: 'nasional@mervosa.test' })
  const { id } = memberOf(sandbox, 'menunggu')
  openApp('/skk-sku-page', `${id}`)
  await tap('SKK', 'tab')
  await tap('Pionering')
  expect(await screen.findAllByText('Belum dicapai')).toHaveLength(3)
  // Means something only because the three items above have been waited for: on a page still
  // loading, there would be no checkbox either.
  expect(screen.queryByRole('checkbox')).toBeNull()
})

it('finds members within a region, and never shows one for another', async () => {
  const sandbox = await openSandbox({ email: 'kwarda@mervosa.test' })
  const { back, requests } = sandbox
  openApp('/data-potensi-page')
  await tap('Saring')
  for (const [label, name] of [
    ['Kwarcab', 'Kota Bandung'],
    ['Kwarran', 'Coblong'],
  ] as const) {
    await tap(label, 'combobox')
    await fill('Pencarian', name)
    await tap(name, 'option')
  }
  await tap('Terapkan')
  await screen.findByRole('button', { name: 'Saring, aktif' })
  await fill('Cari', 'sa')
  fireEvent.keyDown(screen.getAllByRole('searchbox').at(-1) as HTMLElement, { key: 'Enter' })
  // The pattern ends after kecamatan_id: of the two regions chosen, only the narrower one is sent
  // along with the search.
  await waitFor(() => expect(requests.at(-1)).toMatch(/get-list-anggota\?.*search=sa&kecamatan_id=\d+$/))
  const keys = Preferences.getAccessPermissions()
  // Replaces the stored permissions by all but one, despite the name of the method. Opening a
  // member is then refused, until the full list is put back below.
  Preferences.addAccessPermissions(keys.filter((key) => key !== 'get-items-sku'))
  await tap(/^Budi Santoso/)
  await decided('Mohon Maaf')
  Preferences.addAccessPermissions(keys)
  await tap(/^Budi Santoso/)
  await screen.findByText('Jl. Melur No. 53')
  await tap('Kembali')
  back.switches.failure = 'cut'
  await tap(/^Sari Lestari/)
  await tap('Coba lagi')
  // The page of the second member could not load. It has to stay without data rather than show the
  // address of the member opened before.
  expect(screen.queryByText('Jl. Melur No. 53')).toBeNull()
})

it('begins with the members around who may see them all, and takes a region to go on', async () => {
  const { requests } = await openSandbox({ email: 'nasional@mervosa.test' })
  // Not every profile has it: the list of bodies does.
  Object.assign(session().user ?? {}, { propinsi_sekolah_id: 'null' })
  openApp('/data-potensi-page')
  await tap('Saring, aktif')
  expect(requests.filter((request) => request.includes('get-list-anggota')).at(-1)).toMatch(/search=&provinsi_id=\d+$/)
  await tap('Reset')
  // Without a region there is nothing to apply, so the filter cannot be left empty by way of this
  // button.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Terapkan' }).ariaDisabled).toBe('true'))
})

it('decides the requests of many members at once', async () => {
  const sandbox = await openSandbox({ email: 'gudep@mervosa.test' })
  const { back } = sandbox
  const { id } = memberOf(sandbox, 'budi')
  const waiting = () => ofMember(sku(back.world).rows, id).filter(({ disetujui }) => !disetujui).length
  openApp('/pencapaian-page')
  await tap('Pilih Semua')
  await screen.findByText('8 dipilih dari 8')
  await tap('Budi Santoso', 'checkbox')
  await screen.findByText('7 dipilih dari 8')
  await tap('Setujui')
  await tap('Ya')
  await decided('Pencapaian SKU berhasil disetujui')
  // Each entry stands for a person, not for a request: seven of eight are done, and the one left,
  // Budi, still has two rows waiting.
  await screen.findByText('0 dipilih dari 1')
  expect(waiting()).toBe(2)

  await tap('Budi Santoso', 'checkbox')
  Preferences.addAccessPermissions(Preferences.getAccessPermissions().filter((key) => key !== 'post-bulk-reject-sku'))
  await tap('Tolak')
  // The refusal comes without the question that "Ya" would answer, so the permission is looked at
  // before anything is asked or sent.
  await decided('Mohon Maaf')
  expect(waiting()).toBe(2)

  await choose('Pencapaian', 'Kenaikan Tingkatan')
  await tap('Mega Utami', 'checkbox')
  await tap('Tolak')
  await tap('Ya')
  await decided('Kenaikan SKU telah ditolak')
  await screen.findByText('Belum ada pengajuan Kenaikan Tingkatan')
})

it('decides on all who are chosen, also after a look at one of them and a failure', async () => {
  await openSandbox({ email: 'besar@mervosa.test' })
  openApp('/pencapaian-page')
  await screen.findByText('0 dipilih dari 63')
  const { list } = Controllers.find(ApprovalSkkSkuController, 'SKU').pencapaianList
  // Brings in the rows behind the first ones, so that the choice covers all 63.
  while (list.hasMore) await list.loadMore()
  await tap('Pilih Semua')
  await tap('Lihat Detail')
  await tap('Kembali')
  const recover = failAt('sku/bulk-approve-anggota')
  await tap('Setujui')
  await tap('Ya')
  await screen.findByText('Gagal menyetujui pencapaian')
  recover()
  await screen.findByText('63 dipilih dari 63')
  await tap('Setujui')
  await tap('Ya')
  await decided('Pencapaian SKU berhasil disetujui')
  await screen.findByText('Belum ada pengajuan SKU')
})

it('approves nothing that a colleague has refused meanwhile', async () => {
  const { back } = await openSandbox({ email: 'gudep@mervosa.test' })
  openApp('/pencapaian-page')
  await choose('Pencapaian', 'SKK')
  await tap('Pilih Semua')
  const { rows } = Controllers.find(ApprovalSkkSkuController, 'SKK')
  const refused = ofMember(skk(back.world).rows, rows[0]?.id).filter(({ disetujui }) => !disetujui)
  // Done after the page has loaded and ticked these rows, so it sends its approval without knowing
  // of the refusal.
  for (const row of refused) row.isDitolak = true
  await tap('Setujui')
  await tap('Ya')
  await decided('Pencapaian SKK berhasil disetujui')
  expect(refused.map(({ isDitolak }) => isDitolak)).toEqual(refused.map(() => true))
  // An empty list would pass the comparison above without proving anything.
  expect(refused).not.toEqual([])
})

it('sends nothing in the name of one child for the other', async () => {
  const sandbox = await openSandbox({ email: '' })
  const { world } = sandbox.back
  const { parent } = world.accountOf('ortu') ?? {}
  // Opens the page of the same child each time and changes only which child the parent is active
  // for. That has to be set before signing in, so that the new session starts with it.
  const levels = async (active: string) => {
    if (parent) parent.active = active
    Controllers.endSession()
    await signInAs('ortu@mervosa.test')
    openApp('/skk-sku-page', `${memberOf(sandbox, 'adik').id}`)
    await screen.findByRole('tab', { name: 'SKU' })
    Preferences.addAccessPermissions(['post-ajukan-approve-kenaikan-tingkatan'])
    await tap('SKU', 'tab')
    // The count below does not wait. Without this line, a 0 could mean that the page was still
    // loading.
    await screen.findAllByRole('img', { name: 'Disetujui' })
    return screen.queryAllByRole('button', { name: 'Ajukan Kenaikan Tingkatan' }).length
  }
  expect(await levels('adik')).toBe(1)
  expect(await levels('kakak')).toBe(0)
})

it('asks nobody to decide again what may have been decided, also further down the list', async () => {
  await openSandbox({ email: 'besar@mervosa.test' })
  openApp('/pencapaian-page')
  await screen.findByText('0 dipilih dari 63')
  const { pencapaianList, ticks } = Controllers.find(ApprovalSkkSkuController, 'SKU')
  // All rows are in view here, and bring those behind them.
  await waitFor(() => expect(pencapaianList.list.rows).toHaveLength(63))
  // Ticks the 16th and 17th rows directly, past the top of the list, where a reload of the first
  // rows alone might miss them.
  ticks.rows = pencapaianList.list.rows.slice(15, 17)
  const recover = loseAnswers('sku/bulk-reject-anggota')
  await tap('Tolak')
  await tap('Ya')
  await screen.findByText(/^Koneksi terputus/)
  recover()
  // 63 less the two whose refusal went through unheard. They leave both the list and the choice,
  // so nobody can decide on them again.
  await screen.findByText('0 dipilih dari 61')
  await isGone('Setujui')
})
