/*
 * Describes the people of the sandbox and enters them into a world, with a member, an account and
 * the roles of their offices. The lists feed two paths: listed turns them into sign-in addresses
 * with a description, while register makes members and accounts of them. What an office may do is
 * not written in the lists but read from its name by officeRole. createPeople has to run before
 * createLaterOfficials, so that the later ones get the later numbers. The order of the lists
 * matters too, as the ids of the office roles come from it.
 */
import type { Account, Level, Region, Role, World } from '../world'
import { permissions } from './permissions'

type Person = {
  /** Named after what the person is for: with `@mervosa.test` it is the address to sign in with. */
  uid: string
  nama: string
  about: string
  isWoman?: boolean
  tanggalLahir?: string
  golongan?: string
  /**
   * A level means the first region of that level, a kind of school the first region whose name
   * begins with it. Left out, it becomes SMP, which puts budi and the officer gudep in the same
   * unit.
   */
  body?: Level | 'SD' | 'SMP' | 'SMA' | 'smallest' | 'largest'
  /** The roles of somebody who sits on the board of the body. */
  offices?: string[]
  /**
   * Spread over the account when it is opened, after uid and member, so a key given here wins over
   * those.
   */
  also?: Partial<Account>
}

/**
 * Each name becomes a privacy key of pengikut, such as is_address_locked. The privacy settings
 * hold words, even 'true' and 'false', while the locks hold real booleans.
 */
const forFollowers = ['address', 'pendidikan_umum', 'riwayat_aktivitas', 'kegiatan', 'penghargaan', 'tkktku']
const persons: Person[] = [
  {
    uid: 'budi',
    nama: 'Budi Santoso',
    about: 'young member with everything filled in',
    tanggalLahir: '2010-05-17',
    also: { bio: 'Pemimpin regu Elang. Cita-cita: keliling Nusantara dengan satu ransel.', poin: 1850 },
  },
  { uid: 'baru', nama: 'Sari Lestari', isWoman: true, about: 'young member with nothing yet' },
  {
    uid: 'dewasa',
    nama: 'Dewi Anggraini',
    isWoman: true,
    about: 'adult member without any office',
    tanggalLahir: '2004-11-02',
    golongan: 'Pembina',
  },
  { uid: 'gudep', nama: 'Guntur Wibowo', about: 'officer of the unit of budi', body: 'SMP', offices: ['Admin Gudep'] },
  {
    uid: 'kecil',
    nama: 'Ketut Suardana',
    about: 'officer of a unit with 5 members',
    body: 'smallest',
    offices: ['Admin Gudep'],
  },
  {
    uid: 'besar',
    nama: 'Basuki Raharjo',
    about: 'officer of a unit with 400 members',
    body: 'largest',
    offices: ['Admin Gudep'],
  },
  {
    uid: 'kwarran',
    nama: 'Rangga Permana',
    about: 'officer of a kwarran',
    body: 'kwarran',
    offices: ['Admin Kwartir Ranting', 'Admin Kwarran'],
  },
  {
    uid: 'kwarcab',
    nama: 'Cahyo Nugroho',
    about: 'officer of a kwarcab',
    body: 'kwarcab',
    offices: ['Admin Kwartir Cabang', 'Admin Kwarcab'],
  },
  {
    uid: 'kwarda',
    nama: 'Dadang Hidayat',
    about: 'officer of a kwarda',
    body: 'kwarda',
    offices: ['Admin Kwartir Daerah', 'Admin Kwarda'],
  },
  {
    uid: 'nasional',
    nama: 'Nadia Kusuma',
    isWoman: true,
    about: 'national administrator',
    body: 'dolvek',
    offices: ['Admin Dolvek'],
    also: { isAdmin: true },
  },
  {
    uid: 'korwil',
    nama: 'Kirana Putri',
    isWoman: true,
    about: 'coordinator of the members’ data',
    body: 'kwarda',
    offices: ['Admin Korwil Pendataan'],
  },
  {
    uid: 'regional',
    nama: 'Reza Maulana',
    about: 'regional administrator of the top achievers',
    body: 'kwarda',
    offices: ['Admin Regional Atas'],
    also: { regional: { id: 2, wilayah: 'Jawa', daerah: 'Barat' } },
  },
  {
    uid: 'atas',
    nama: 'Anton Siregar',
    about: 'national administrator of the top achievers',
    body: 'dolvek',
    offices: ['Admin Nasional Atas'],
  },
  {
    uid: 'super',
    nama: 'Surya Atmaja',
    about: 'super administrator, who only reads national data',
    golongan: 'Staf Data',
    body: 'dolvek',
    offices: ['Super Admin'],
  },
  { uid: 'kakak', nama: 'Arif Ramadhan', about: 'elder child of ortu', golongan: 'Penegak', body: 'SMA' },
  { uid: 'adik', nama: 'Aisyah Ramadhani', isWoman: true, about: 'younger child of ortu' },
  {
    uid: 'bungsu',
    nama: 'Adit Ramadhan',
    about: 'child whose card ortu can still link',
    tanggalLahir: '2016-04-30',
    golongan: 'Siaga',
    body: 'SD',
  },
  {
    uid: 'privat',
    nama: 'Prita Maharani',
    isWoman: true,
    about: 'opens profile and posts to followers only',
    also: {
      privacy: { is_profile_locked: 'true', is_address_locked: 'false' },
      locks: { is_profile_feed_locked: true, is_komentar_locked: true, is_repost_locked: true },
    },
  },
  {
    uid: 'pengikut',
    nama: 'Pandu Wicaksono',
    about: 'opens the sections of the profile to followers only',
    also: {
      privacy: Object.fromEntries(forFollowers.map((section) => [`is_${section}_locked`, 'only_follower'])),
      locks: { is_total_like_locked: true },
    },
  },
  { uid: 'blokir', nama: 'Bimo Prakoso', about: 'blocked by budi' },
  { uid: 'menunggu', nama: 'Mega Utami', isWoman: true, about: 'young member whose requests wait for gudep' },
  { uid: 'siap', nama: 'Satrio Wibisono', about: 'young member who may apply for the Garuda level' },
]

/**
 * The order within a row is uid, name, body, office. The cast is needed because the rows are plain
 * strings; it also lets through a body that is the name of a region, as kwarcab.semarang has.
 */
const official = ([uid, nama, body, office]: string[]) =>
  ({ uid, nama, body, about: office, offices: [office] }) as Person
/** Who handle letters and decide on awards. Their role is their position, to the letter. */
const officials = [
  ['tu.dolvek', 'Hendra Gunawan', 'dolvek', 'Tata Usaha Dolvek'],
  ['sekretaris.dolvek', 'Yusuf Effendi', 'dolvek', 'Sekretaris Sesjen Dolvek'],
  ['sesjen.dolvek', 'Bambang Sutrisno', 'dolvek', 'Sesjen Dolvek'],
  ['ka.dolvek', 'Wahyu Hartono', 'dolvek', 'Ka Dolvek'],
  ['waka.dolvek', 'Irwan Kurniadi', 'dolvek', 'Waka Dolvek'],
  ['kabid.dolvek', 'Fajar Setiawan', 'dolvek', 'Kabid Dolvek'],
  ['tu.kwarda', 'Yayan Suryana', 'kwarda', 'Tata Usaha Kwarda'],
  ['kepala.kwarda', 'Oman Rohman', 'kwarda', 'Kepala Sekretariat Kwarda'],
  ['sekretaris.kwarda', 'Ujang Kosasih', 'kwarda', 'Sekretaris Kwarda'],
  ['ka.kwarda', 'Asep Sunandar', 'kwarda', 'Ka Kwarda'],
  ['tu.kwarcab', 'Maman Abdurahman', 'kwarcab', 'Tata Usaha Kwarcab'],
  ['kepala.kwarcab', 'Deden Mulyana', 'kwarcab', 'Kepala Sekretariat Kwarcab'],
  ['sekretaris.kwarcab', 'Cecep Suhendar', 'kwarcab', 'Sekretaris Kwarcab'],
  ['ka.kwarcab', 'Tatang Rukmana', 'kwarcab', 'Ka Kwarcab'],
  ['dewan.kwarcab', 'Iwan Darmawan', 'kwarcab', 'Ka Dewan Kehormatan Kwarcab'],
  ['dewan.kwarran', 'Endang Sobari', 'kwarran', 'Ka Dewan Kehormatan Kwarran'],
  ['pic.zemka', 'Lukman Hakim', 'dolvek', 'PIC ZEMKA'],
].map(official)
/** They come last into the register: what is written about the others goes by their numbers. */
const laterOfficials = [
  ['desesjen.dolvek', 'Gatot Prabowo', 'dolvek', 'Sekretaris Desesjen Dolvek'],
  ['konseptor.dolvek', 'Rudi Haryanto', 'dolvek', 'Konseptor Dolvek'],
  ['seslak.dolvek', 'Tono Subagyo', 'dolvek', 'Seslak Dolvek'],
  ['waka.kwarda', 'Aceng Fathoni', 'kwarda', 'Waka/Kapus Kwarda'],
  ['bidang.kwarda', 'Dedi Supriatna', 'kwarda', 'Sekretaris Bidang Kwarda'],
  ['bendahara.kwarda', 'Engkos Koswara', 'kwarda', 'Bendahara Kwarda'],
  ['konseptor.kwarda', 'Jajang Nurjaman', 'kwarda', 'Konseptor Kwarda'],
  ['waka.kwarcab', 'Nana Sumarna', 'kwarcab', 'Waka/Kapus Kwarcab'],
  ['bidang.kwarcab', 'Opik Taufik Rahman', 'kwarcab', 'Sekretaris Bidang Kwarcab'],
  ['bendahara.kwarcab', 'Rohmat Saleh', 'kwarcab', 'Bendahara Kwarcab'],
  ['konseptor.kwarcab', 'Wawan Hermanto', 'kwarcab', 'Konseptor Kwarcab'],
  ['dewan.dolvek', 'Harjono Saputro', 'dolvek', 'Ka Dewan Kehormatan Dolvek'],
  ['dewan.kwarda', 'Entis Sutisna', 'kwarda', 'Ka Dewan Kehormatan Kwarda'],
  ['ka.kwarran', 'Agus Salim', 'kwarran', 'Ka Kwarran'],
  ['aplikasi', 'Bayu Laksmana', 'dolvek', 'Admin Aplikasi'],
  ['kwarcab.semarang', 'Joko Widagdo', 'Kwarcab Kota Semarang', 'Admin Kwartir Cabang'],
  ['verifikator', 'Ratih Dewanti', 'dolvek', 'Verifikator Karya Bakti'],
].map(official)

/**
 * These have no member behind them, so register cannot take them: createPeople opens the accounts
 * of ortu, tembrak and tamu by itself, and none for nonaktif.
 */
const withoutMembership = [
  { uid: 'ortu', about: 'parent of kakak and adik' },
  { uid: 'tembrak', about: 'account of the older event registration, which is not valid here' },
  { uid: 'tamu', about: 'the guest' },
  { uid: 'nonaktif', about: 'disabled account, which cannot sign in' },
]

const listed = ({ uid, about }: { uid: string; about: string }) => ({ email: `${uid}@mervosa.test`, about })
/** Who can sign in, and as what, for whoever tries the app. */
export const people = [...persons, ...withoutMembership].map(listed)
export const officialPeople = [...officials, ...laterOfficials].map(listed)
/**
 * Only picks; the order stays that of the lists, so menunggu and siap come after nasional. A uid
 * that is in neither list drops out silently.
 */
const first = 'budi baru menunggu siap dewasa gudep kwarran kwarcab kwarda nasional ortu tamu'.split(' ')
/** Those that a developer hears of at the start. */
export const firstPeople = [...persons, ...withoutMembership].filter(({ uid }) => first.includes(uid)).map(listed)

/**
 * The position of a name in this list makes the id of its role, so an office added in the middle
 * moves the ids of those after it.
 */
const offices = [...persons, ...officials, ...laterOfficials].flatMap(({ offices = [] }) => offices)
export const officeRole = (name: string): Role => {
  // The rules add up, and a key may occur twice. Ka Kwarda gets letters and heads; Ka Dewan
  // Kehormatan Kwarda gets officer and heads, as the lookahead keeps it from the letters. Waka
  // Dolvek gets letters only, because the rule for heads wants Ka at the very start. Kwarran is
  // missing from the rule for letters, so Ka Kwarran has heads alone. PIC ZEMKA matches nothing
  // and gets an empty list.
  const keys = [
    ...(/^(Admin Dolvek|Super Admin)$/.test(name) ? permissions.all : []),
    ...(/^Admin|Dewan Kehormatan/.test(name) ? permissions.officer : []),
    ...(/^(?!Ka Dewan).*(Dolvek|Kwarda|Kwarcab|Daerah|Cabang)$/.test(name) ? permissions.letters : []),
    ...(/^Ka (Dewan Kehormatan )?(Dolvek|Kwarda|Kwarcab|Kwarran)$/.test(name) ? permissions.heads : []),
    ...(/Atas$/.test(name) ? permissions.achievers : []),
  ]
  // Admin Gudep comes first and gets 10. People with the same office share an id, since indexOf
  // finds the first one; a name outside the list gets 9, still clear of the fixed ids 1 to 4.
  return { id: 10 + offices.indexOf(name), name, permissions: keys }
}

/** Gives somebody an office with its rights, or takes it away. */
export function setOffice(account: Account, office: string, isHeld: boolean) {
  // Removing first, also when the office is given, keeps it from being held twice. The filter
  // makes a new array, so the push does not reach whoever still has the old one.
  account.roles = account.roles.filter(({ name }) => name !== office)
  if (isHeld) account.roles.push(officeRole(office))
}
/**
 * The roles that do not come from an office. Their ids stay below those that officeRole gives out.
 */
export const roles: Record<'guest' | 'parent' | 'young' | 'adult', Role> = {
  guest: { id: 1, name: 'Guest', permissions: permissions.guest },
  parent: { id: 2, name: 'Parent', permissions: permissions.parent },
  young: { id: 3, name: 'Anggota Muda', permissions: permissions.young },
  adult: { id: 4, name: 'Anggota Dewasa', permissions: permissions.adult },
}

function bodyOf({ regions }: World, wanted: string) {
  // Relies on the order of the regions: the last but one unit has to be the smallest, and the last
  // one the largest.
  const [smallest, largest] = regions.filter(({ level }) => level === 'pangkalan').slice(-2)
  const units: Record<string, Region | undefined> = { smallest, largest }
  // The blank after both makes whole words match: SMP finds a name that begins with "SMP " but not
  // one that begins with "SMPN", and a full name such as Kwarcab Kota Semarang still matches
  // itself. Without a match the result is undefined.
  return units[wanted] ?? regions.find(({ level, name }) => level === wanted || `${name} `.startsWith(`${wanted} `))
}

/**
 * The parameter hides the exported people, which holds only addresses and descriptions.
 */
function register(world: World, people: Person[]) {
  for (const { uid, body = 'SMP', offices, also, ...person } of people) {
    // The defaults stand before the spread, so that a person's own golongan or date of birth
    // replaces them: super becomes Staf Data instead of Andalan. Body and isPengurus stand after
    // it. Having offices is what makes somebody a pengurus, and createPengurus looks for that mark
    // when it fills today's boards.
    const member = world.register({
      golongan: offices ? 'Andalan' : 'Penggalang',
      tanggalLahir: offices ? '1984-08-14' : '2010-11-02',
      ...person,
      body: bodyOf(world, body),
      isPengurus: !!offices,
    })
    // The offices are added to the roles that the account already has after opening, so they do
    // not replace them.
    const account = world.openAccount({ uid, member, ...also })
    account.roles.push(...(offices ?? []).map(officeRole))
  }
}

/**
 * To be called after createPeople. A member entered earlier would move the numbers of those
 * behind, and with them, for example, the progress that is derived from an id.
 */
export const createLaterOfficials = (world: World) => register(world, laterOfficials)

export function createPeople(world: World) {
  register(world, [...persons, ...officials])
  // Known to the register, but without an account so far.
  world.register({ nama: 'Tiara Anjani', isWoman: true, tanggalLahir: '2011-08-17', body: bodyOf(world, 'SMP') })

  // The children are named by uid, and active is one of them. bungsu is left out on purpose, as
  // that card is still to be linked.
  const parent = {
    nama: 'Wulan Ramadhan',
    status: 'ibu',
    noHp: '081234500077',
    children: ['kakak', 'adik'],
    active: 'adik',
  }
  world.openAccount({ uid: 'ortu', displayName: parent.nama, roles: [roles.parent], parent })
  world.openAccount({ uid: 'tembrak', displayName: 'Teguh Prasetyo', roles: [roles.adult], isTembrak: true })
  world.openAccount({ uid: 'tamu', displayName: 'Tamu', roles: [roles.guest] })
  world.accountOf('budi')?.blocked.add('blokir')
}
