// @vitest-environment jsdom
import { screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { Controllers } from '@/state/registry'
import type { RouteArg, RouteName } from '@/utils/route'
import { acaraAt } from '../sandbox/data/acara'
import { multiPangkalan } from '../sandbox/data/anggota'
import { evaluasi } from '../sandbox/data/evaluasi'
import type { Post } from '../sandbox/world'
import { openApp } from './app'
import { openSandboxAs, signInAs } from './sandbox'

/**
 * The exact text awaited where a page refuses. Two routes of the first table are matched by the
 * looser /akses/ instead, so their own wording is left open.
 */
const DENIED = 'Mohon maaf Anda tidak mempunyai akses untuk menu ini'

/** As somebody types it, who claims to run the event. */
const acara = { id: 1, nama: 'Perkemahan', tingkatan: 'Dolvek', isAdmin: true }
/**
 * One argument serves three routes of the table, and carries the same acara as the others, with
 * isAdmin claimed by the caller.
 */
const presensi = { acara, giat: 1001, aktivitas: 10_011, sesi: 1001, noUrut: 101 }

// The second entry is a function because the ids are known only once the sandbox is open. It also
// gives each route its own shape: a member id of 101 becomes the string '101' for /approval-sku,
// the number 101 for /mutasi-formulir and a field of an object for the form of a further unit.
it.each<[RouteName, (unit: number, member: number, evaluation: number) => unknown]>([
  ['/approval-sku', (_, member) => `${member}`],
  ['/approval-skk', (_, member) => `${member}`],
  ['/skk-sku-page', (_, member) => `${member}`],
  ['/mutasi-formulir', (_, member) => member],
  ['/multi-pangkalan-form-page', (_, member) => ({ anggotaId: member, edited: undefined })],
  ['/assign-admin-regional-page', () => 'budi'],
  ['/approval-multi-pangkalan', (unit) => `${unit}`],
  ['/form-berita-page', () => 1],
  ['/giat-peserta', () => acara],
  ['/giat-peserta-kontingen', () => ({ acara, kontingen: { id: 101, kontingen: '', total: 4 } })],
  ['/giat-presensi', () => presensi],
  ['/giat-scan-presensi', () => presensi],
  ['/giat-qr-view', () => presensi],
  ['/form-giat-bantuan-page', () => ({ acara, bantuan: undefined })],
  ['/giat-evaluasi-detail', (_, __, id) => ({ acara, type: 'umum', id })],
])('does not open %s about others to whoever types its address', async (name, argOf) => {
  // The session belongs to 'baru', while the ids below are taken from other people.
  const { back, requests } = await openSandboxAs('baru')
  const { world } = back
  const { member } = world.accountOf('budi') ?? {}
  if (!member) throw new Error('Budi is missing')
  // Members are compared as objects, not by id. Where no such row exists, the id falls back to 0
  // further down.
  const request = multiPangkalan(world).rows.find((row) => row.member !== world.accountOf('baru')?.member)
  const own = acaraAt(world, 1).pesertaOf(world.accountOf('baru')?.member)
  const evaluation = evaluasi(world).rows.find(({ peserta }) => peserta !== own)
  openApp(name, argOf(request?.id ?? 0, member.id, evaluation?.id ?? 0) as RouteArg<typeof name>)
  await screen.findByText(name === '/approval-multi-pangkalan' || name === '/giat-evaluasi-detail' ? /akses/ : DENIED)
  // A refusal on the screen is not enough: nothing about the other member may have been asked for
  // before it either. The filter looks for parts of a request, so '/101' is found anywhere in its
  // address.
  expect(requests.filter((asked) => asked.includes(`/${member.id}`) || asked.includes('peserta-giat'))).toEqual([])
})

// The first route gets the id of a real pending request, so its refusal cannot come from a record
// that does not exist. The other two are opened with '1'.
it.each(['/approval-multi-pangkalan', '/approval-penghargaan', '/approval-kegiatan-kursus'] as const)(
  'opens %s to nobody else whom the back end shows the request',
  async (name) => {
    const { back } = await openSandboxAs('dewasa')
    const request = multiPangkalan(back.world).rows.find(({ status }) => status === 'pending')
    openApp(name, name === '/approval-multi-pangkalan' ? `${request?.id}` : '1')
    await screen.findByText(DENIED)
    // The anchors make the pattern match whole labels, so a longer sentence that holds one of
    // these words does not count.
    expect(screen.queryByText(/^(Profile Vantrel|Gudep)$/)).toBeNull()
  },
)

it.each([
  ['/edit-compose', 'tweet'],
  ['/compose-forum', 'thread_forum'],
  ['/add-polling', 'polling'],
] as const)('does not open %s to others than the author', async (name, kind) => {
  const { back } = await openSandboxAs('baru')
  // A post counts when its kind fits the route, somebody else wrote it and the author's feed is
  // open. Without the last condition a locked feed could be the reason for the refusal.
  const isOthers = ({ tweetType, author }: Post) =>
    tweetType === kind && author.uid !== 'baru' && !author.locks.is_profile_feed_locked
  openApp(name, back.world.posts.find(isOthers)?.key)
  await screen.findByText('Anda tidak memiliki akses')
  // Besides the message, no field of the form may be left for typing.
  expect(screen.queryByRole('textbox', { name: /Judul|Nama/ })).toBeNull()
})

it('opens to members what they have asked for, and to a parent what is about any of the children', async () => {
  const { back } = await openSandboxAs('adik')
  const { world } = back
  const child = world.accountOf('adik')?.member
  const parent = world.accountOf('ortu')?.parent
  if (!child || !parent) throw new Error('The family is missing')
  const request = { member: child, body: child.body, jabatan: { id: 1, name: 'Anggota' }, status: 'pending' } as const
  // The request is put straight into the world, and the id it gets there is what both sessions use
  // as the address.
  const { id } = multiPangkalan(world).add(request)
  openApp('/approval-multi-pangkalan', `${id}`)
  await screen.findByText('Sebagai / Jabatan')

  // The first session has to end before the parent signs in. The world stays the same, so the
  // request of the child is still there.
  Controllers.endSession()
  // The other child is made the active one, so what opens next does so for a child who is not
  // selected.
  parent.active = 'kakak'
  await signInAs('ortu@mervosa.test')
  openApp('/approval-multi-pangkalan', `${id}`)
  await screen.findByText('Sebagai / Jabatan')
  openApp('/approval-skk', `${child.id}`)
  await screen.findByText('Belum ada pencapaian yang diajukan')
})
