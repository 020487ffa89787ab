// @vitest-environment jsdom
import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ApprovalKegiatanModel } from '@/modules/approval/model/approval_kegiatan_model'
import { LoadingUtils } from '@/utils/loader'
import { overlay } from '@/utils/overlay'
import { penghargaan } from '../sandbox/data/anggota'
import { sku } from '../sandbox/data/pencapaian'
import type { Account } from '../sandbox/world'
import { openApp, tap } from './app'
import { breakDown, failAt, holdAnswers, loseAnswers, openSandbox } from './sandbox'

/** The leader of a unit, and the newest request of each kind that the notifications tell of. */
async function openLeader() {
  const sandbox = await openSandbox({ email: 'gudep@mervosa.test' })
  const { world } = sandbox.back
  const notices = world.noticesOf(world.accountOf('gudep') as Account)
  const asked = (kind: string) =>
    notices.find((notice) => notice.kind === `NOTIFICATION_${kind}_NEED_APPROVE`)?.key ?? ''
  return { ...sandbox, world, asked }
}
const isDecided = () => waitFor(() => expect(screen.queryByRole('button', { name: 'Tolak' })).toBeNull())

it.each([
  ['PENGHARGAAN', '/approval-penghargaan', 'Setujui', 'Berhasil Setujui Penghargaan', /PENGHARGAAN TELAH DISETUJUI/],
  ['KEGIATAN', '/approval-kegiatan-kursus', 'Tolak', 'Berhasil Menolak Kegiatan Kursus', /KURSUS TELAH DITOLAK/],
  ['TWEET_KEGIATAN', '/approval-kegiatan', 'Terima', 'Berhasil Setujui Kegiatan', /KEGIATAN TELAH DISETUJUI/],
  ['MULTI_PANGKALAN', '/approval-multi-pangkalan', 'Tolak', 'Pangkalan berhasil ditolak', /Gudep/],
] as const)('decides on %s once, and shows what holds then', async (kind, page, button, message, shown) => {
  const { asked } = await openLeader()
  openApp(page, asked(kind))
  await tap(button)
  await tap('Konfirmasi')
  await screen.findByText(message)
  await isDecided()
  await screen.findByText(shown)
})

it('knows who asks for an activity, wherever the request names them', () => {
  const authorOf = (request: object) => ApprovalKegiatanModel.fromJson(request).post.userId
  expect(authorOf({ key: 'a', model: { userId: 'ani' } })).toBe('ani')
  expect(authorOf({ key: 'b', userId: 'budi', model: null })).toBe('budi')
})

it('never passes a failed refusal off as one, and shows what another leader has decided meanwhile', async () => {
  const { back, world, asked } = await openLeader()
  const key = asked('PENGHARGAAN')
  await breakDown(back)
  openApp('/approval-penghargaan', key)
  await screen.findByText('Server sedang bermasalah')
  back.switches.failure = 'none'
  await tap('Coba lagi')
  await screen.findByRole('button', { name: 'Tolak' })

  const recover = failAt('penghargaan/rejected')
  await tap('Tolak')
  await tap('Konfirmasi')
  await screen.findByText('Gagal Menolak Penghargaan')
  screen.getByText('Terjadi kesalahan saat menyimpan data, silahkan coba lagi')
  expect(screen.queryByText('Berhasil Menolak Penghargaan')).toBeNull()
  recover()
  await tap('Tutup')

  penghargaan(world).find(key).status = 'Approved'
  await tap('Tolak')
  await tap('Konfirmasi')
  await screen.findByText(/^Data sudah berubah/)
  await isDecided()
})

it('finds out by itself whether a decision arrived whose answer was lost', async () => {
  const { asked } = await openLeader()
  openApp('/approval-penghargaan', asked('PENGHARGAAN'))
  loseAnswers('penghargaan/approved')
  await tap('Setujui')
  await tap('Konfirmasi')
  await screen.findByText(/TELAH DISETUJUI/)
  await isDecided()
})

it('opens no dialog about one member over the page of the next', async () => {
  await openLeader()
  openApp('/pencapaian-page')
  await tap('Lihat Detail')
  const letGo = holdAnswers('bulk-approve')
  await tap('Setujui Semua')
  await tap('Konfirmasi')
  await waitFor(() => expect(overlay.loading).toBe(1))
  LoadingUtils.leave()
  await tap('Kembali')
  await waitFor(() => expect(screen.queryByText('Permintaan Persetujuan SKU')).toBeNull())
  await letGo()
  await screen.findByText('Pencapaian SKU berhasil disetujui')
  expect(screen.queryByRole('dialog')).toBeNull()
})

it('approves all that waits and nothing else, and takes the right to it', async () => {
  const { world, asked } = await openLeader()
  const member = Number(asked('SKU'))
  const waiting = sku(world).rows.filter((row) => row.member.id === member && !row.disetujui)
  const sent: unknown[] = []
  const { fetch } = globalThis
  vi.stubGlobal('fetch', (url: string, init: RequestInit = {}) => {
    if (url.includes('bulk-approve')) sent.push(...(init.body as FormData).values())
    return fetch(url, init)
  })
  openApp('/approval-sku', `${member}`)
  await tap('Setujui Semua')
  await tap('Konfirmasi')
  await screen.findByText('Pencapaian SKU berhasil disetujui')
  await isDecided()
  expect(waiting.length).toBeGreaterThan(0)
  expect(sent).toEqual([member, ...waiting.map(({ id }) => id)].map(String))
})

it('tells members that they cannot answer their own request, also where it names them by their account alone', async () => {
  const { world } = await openSandbox({ email: 'menunggu@mervosa.test' }).then(({ back }) => back)
  const { fetch } = globalThis
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await fetch(url, init)
    if (!url.includes('get-penghargaan/')) return answer
    const { data, ...others } = await answer.json()
    return Response.json({ ...others, data: { ...data, anggota_id: undefined } })
  })
  const own = penghargaan(world).rows.find(({ member }) => member === world.accountOf('menunggu')?.member)
  openApp('/approval-penghargaan', `${own?.id}`)
  await tap('Setujui')
  await screen.findByText('Anda tidak mendapatkan akses untuk fitur ini')
})

it('shows a request to all of the board who are told of it, and takes the answer of those alone who may decide', async () => {
  const { world } = await openSandbox({ email: 'ka.kwarcab@mervosa.test' }).then(({ back }) => back)
  const told = world.noticesOf(world.accountOf('ka.kwarcab') as Account)
  openApp('/approval-penghargaan', told.find(({ kind }) => /PENGHARGAAN_NEED/.test(kind))?.key)
  await tap('Setujui')
  await screen.findByText('Anda tidak mendapatkan akses untuk fitur ini')
})

it('lets all of the board decide on achievements, and the member only read', async () => {
  const { world } = await openSandbox({ email: 'ka.kwarcab@mervosa.test' }).then(({ back }) => back)
  const waiting = sku(world).rows.find(
    ({ member, disetujui }) => !disetujui && member === world.accountOf('budi')?.member,
  )
  const member = `${waiting?.member.id}`
  openApp('/approval-sku', member)
  await screen.findAllByRole('button', { name: /^Tolak, / })
  await tap('Setujui Semua')
  await tap('Konfirmasi')
  await screen.findByText('Pencapaian SKU berhasil disetujui')

  await openSandbox()
  openApp('/approval-sku', member)
  await screen.findByText(new RegExp(waiting?.item.deskripsi ?? ''))
  expect(screen.queryByRole('button', { name: /Setujui|Tolak/ })).toBeNull()
})
