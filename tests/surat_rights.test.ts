import { expect, it } from 'vitest'
import {
  incomingStateOf,
  levelOf,
  rightsToNota,
  rightsToSuratKeluar,
  rightsToSuratMasuk,
  seesTargets,
  stateOf,
} from '@/modules/vadozarav/rights'

/** The rights that somebody has, by their names. */
const named = (rights: object) =>
  Object.entries(rights)
    .flatMap(([name, is]) => (is ? name : []))
    .join(' ')

it.each([
  [
    'Tata Usaha Kwarda',
    { posisi: 'Tata Usaha Kwarda' },
    'acts isClerk mayAddress mayDispose needsDitujukan needsDisposisi',
  ],
  ['Kepala Sekretariat Kwarda', { posisi: 'Waka/Kapus Kwarda' }, 'acts mayAddress needsDitujukan'],
  ['Kepala Sekretariat Kwarda', { posisi: 'Sekretaris Kwarda' }, 'needsDitujukan'],
  ['Admin Kwartir Daerah', { posisi: 'Ka Kwarda' }, 'acts mayAddress mayDispose needsDitujukan needsDisposisi'],
  ['admin kwartir daerah', { posisi: 'Ka Kwarda' }, 'needsDitujukan needsDisposisi'],
  ['Sesjen Dolvek', { posisi: 'Sesjen Dolvek' }, 'acts mayAddress mayDispose'],
  ['Sekretaris Desesjen Dolvek', { posisi: 'Sekretaris Desesjen Dolvek' }, 'acts mayAddress'],
  ['Tata Usaha Dolvek', { posisi: 'Sekretaris Sesjen Dolvek' }, 'mayChange'],
  ['Kabid Dolvek', { can_teruskan: true, can_tanggapan: true }, 'mayRespond mayForward'],
  ['Sesjen Dolvek', { can_teruskan: true }, ''],
  ['Admin Kwartir Daerah', {}, ''],
])('%s with an incoming letter %j: %s', (role, letter, rights) =>
  expect(named(rightsToSuratMasuk([role], letter))).toBe(rights),
)

const returned = { status: 'Surat Ditinjau Ulang', created_by_role: 'Sekretaris Sesjen Dolvek' }
it.each([
  ['Ka Kwarda', { posisi: 'Ka Kwarda', final_approve: 'kakwarda' }, 'signs mayReturn'],
  ['Admin Kwartir Daerah', { posisi: 'Ka Kwarda', final_approve: 'kakwarda' }, 'signs mayReturn'],
  ['Admin Kwartir Cabang', { posisi: 'Ka Kwarda', final_approve: 'kakwarda' }, 'approves mayReturn'],
  ['Ka Dolvek', { posisi: 'Sesjen Dolvek', final_approve: 'kadolvek' }, ''],
  [
    'Sekretaris Kwarda',
    { posisi: 'Sekretaris Kwarda', final_approve: 'kakwarda' },
    'approves mayReturn mayChangeNumber',
  ],
  ['Tata Usaha Dolvek', { posisi: 'Tata Usaha Dolvek', no_surat: '-' }, 'mayNumber maySend'],
  ['Tata Usaha Dolvek', { posisi: 'Tata Usaha Dolvek', no_surat: '12' }, 'mayNumber'],
  ['Tata Usaha Dolvek', { posisi: 'Sesjen Dolvek' }, ''],
  ['Tata Usaha Kwarda', { posisi: 'Tata Usaha Kwarda', no_surat: '12' }, 'mayFinish maySend'],
  // What clerks do goes by where a letter stands, not by what else somebody is.
  ['Sekretaris Kwarda + Tata Usaha Kwarda', { posisi: 'Sekretaris Kwarda' }, 'approves mayReturn mayChangeNumber'],
  ['Sekretaris Sesjen Dolvek', { posisi: 'Sekretaris Sesjen Dolvek' }, 'approves isForwarding mayReturn'],
  ['Sekretaris Sesjen Dolvek', { posisi: 'Sekretaris Sesjen Dolvek', ...returned }, 'isForwarding'],
  ['Konseptor Kwarda', { posisi: 'Konseptor Kwarda', ...returned }, 'mayChange'],
  ['DKD', { posisi: 'DKD', ...returned }, 'mayChange'],
  ['Admin Kwartir Daerah', { posisi: 'Konseptor Kwarda', ...returned }, ''],
  ['Kepala Sekretariat Kwarda', { posisi: 'Ka Kwarda', no_surat: '12' }, 'approves'],
  ['Kepala Sekretariat Kwarda', { posisi: 'Ka Kwarda', no_surat: '12', final_approve: 'kakwarda' }, ''],
  ['Kepala Sekretariat Kwarda', { posisi: 'Konseptor Kwarda', no_surat: '12', ...returned }, ''],
  ['Kepala Sekretariat Kwarda', { no_surat: '12' }, ''],
  ['Kepala Sekretariat Kwarda', { no_surat: '-' }, 'maySend'],
  ['Kepala Sekretariat Kwarda', { no_surat: '-', jumlah_kwarda_dituju: 1 }, ''],
])('%s with an outgoing letter %j: %s', (role, letter, rights) =>
  expect(named(rightsToSuratKeluar(role.split(' + '), letter))).toBe(rights),
)

it.each([
  [
    'Kabid Dolvek',
    { posisi: 'Kabid Dolvek', gol_id_terakhir: '7' },
    'acts approves mayReturn mayAddress mayOrderCopies',
  ],
  ['Kabid Dolvek', { posisi: 'Kabid Dolvek', gol_id_terakhir: '8' }, ''],
  ['Kabid Dolvek', { posisi: 'Kabid Dolvek' }, 'acts approves mayReturn mayAddress mayOrderCopies'],
  ['Ka Kwarda', { posisi: 'Ka Kwarda' }, 'acts approves mayNote needsTargets mayDispose mayAddress mayOrder'],
  ['Sekretaris Kwarda', { posisi: 'Sekretaris Kwarda', gol_id_terakhir: '8' }, 'needsTargets'],
  ['Konseptor Dolvek', { posisi: 'Konseptor Dolvek' }, 'acts mayAddress'],
  ['Konseptor Dolvek + Kabid Dolvek', { posisi: 'Kabid Dolvek' }, 'acts mayAddress mayOrderCopies'],
  ['Kepala Sekretariat Kwarda', { posisi: 'Sekretaris Bidang Kwarda' }, 'acts approves mayNote mayAddress'],
  ['Tata Usaha Dolvek', { posisi: 'Sesjen Dolvek' }, 'needsTargets mayChangeNumber'],
  ['Sesjen Dolvek', { can_tanggapan: true, can_create_arsip: true }, 'mayRespond mayFile'],
  ['Sesjen Dolvek', { posisi: 'Ka Dolvek', can_tanggapan: true }, 'needsTargets'],
])('%s with a memo %j: %s', (role, nota, rights) =>
  expect(named(rightsToNota(role.split(' + '), nota, 7))).toBe(rights),
)

it.each<[role: string, targets: string[], isShown: boolean, posisi?: string]>([
  ['Kabid Dolvek', ['Ka Dolvek'], false],
  ['Kabid Dolvek + Ka Dolvek', [], true],
  ['Seslak Dolvek', ['Ka Dolvek'], false],
  ['Waka Dolvek', [], false],
  ['Waka Dolvek', ['Ka Dolvek'], true],
  ['Sesjen Dolvek', [], true],
  ['Kabid Dolvek + Sekretaris Sesjen Dolvek', [], true, 'Sekretaris Sesjen Dolvek'],
])('shows %s to whom a memo goes, where that is %j: %s', (role, targets, isShown, posisi = 'Ka Dolvek') =>
  expect(seesTargets(role.split(' + '), { posisi }, targets)).toBe(isShown),
)

it('marks what waits for somebody, and no other letter', () => {
  expect(['Ka Dolvek', 'waka dolvek', undefined].map((posisi) => stateOf(['Waka Dolvek'], posisi))).toEqual([
    'elsewhere',
    'own',
    'done',
  ])
  expect(['Tata Usaha', 'Ka Dolvek', undefined].map((at) => incomingStateOf(['Tata Usaha Kwarda'], at))).toEqual([
    'own',
    'elsewhere',
    'done',
  ])
})

it('knows the level of somebody by the profile, or else by the roles', () => {
  expect(levelOf([], { hak_edit_tingkatan: 'kwarcab' })).toBe('kwarcab')
  expect(levelOf(['Tata Usaha Kwarda'], { hak_edit_tingkatan: 'pangkalan' })).toBe('kwarda')
  expect(levelOf(['tata usaha kwarda'], { hak_edit_tingkatan: 'Kwarda' })).toBe('dolvek')
})
