/*
 * Fills a world with people, in three steps that build on each other. First come members of mixed
 * age spread over the units, most with an account, then the members of two units of set size, and
 * last the follows between accounts. That last step takes in all accounts with a member that the
 * world has by then, also those opened before the call. Nothing is returned: everything lands in
 * the world, and all chance comes from the generator that is passed in.
 */
import type { Region, World } from '../world'
import { officeRole } from './people'
import type { Random } from './random'

export const men =
  'Agus Ahmad Aldi Andika Ardi Arya Bagas Bayu Dani Dika Dimas Doni Eko Fadli Farhan Galih Gilang Hafiz Haris Ilham Irfan Joko Kevin Krisna Luthfi Made Malik Nanda Naufal Putu Raka Rama Rendi Rian Rizky Satria Taufik Teguh Tio Wayan Wisnu Yoga Yusuf Zaki'.split(
    ' ',
  )
export const women =
  'Alya Amelia Anisa Ayu Bunga Cantika Citra Dara Devi Dinda Elsa Fitri Gita Hana Indah Intan Jasmine Kartika Kinanti Laila Lestari Mawar Maya Melati Nabila Nadya Najwa Novi Nur Putri Rahma Rani Ratih Salma Sekar Siti Tari Tiara Utami Vina Wening Widya Yuni Zahra'.split(
    ' ',
  )
export const families =
  'Adiputra Anwar Aritonang Basuki Budiman Cahyadi Damanik Darmawan Fadillah Firmansyah Ginting Gunawan Hakim Halim Handayani Harahap Hasibuan Hermawan Iskandar Kurniawan Kusnadi Lubis Mahendra Manullang Mulyadi Nasution Novianto Pangestu Pradana Pratama Purnomo Rahayu Rahman Ramdani Saputra Saragih Setiadi Sihombing Simanjuntak Sinaga Subekti Sugiarto Sukmana Supriadi Syahputra Tanjung Utomo Wardana Wijaya Yulianto Zulkarnain'.split(
    ' ',
  )
const bios = [
  'Anak gunung yang takut ketinggian.',
  'Simpul mati, semangat hidup.',
  'Kopi, peluit, dan peta.',
  'Belajar memimpin dari barisan paling belakang.',
  'Regu Elang 🦅',
  'Regu Melati, tidak pernah telat apel.',
  'Suka masak nasi liwet untuk sepuluh orang.',
  'Semaphore lebih cepat dari chat.',
  'Di rumah disuruh cuci piring, di kemah rebutan.',
  'Menanam pohon, memanen teduh.',
  'Ransel selalu siap di belakang pintu.',
  'Edit profil untuk memperbarui bio',
]

/** The age section of those who go to this school. */
const sectionOf = ({ name }: Region) =>
  name.startsWith('SD') ? 'Siaga' : name.startsWith('SMP') ? 'Penggalang' : 'Penegak'

/**
 * Every eighth of them, from number 7 on, gets no account. That makes 37 without and 263 with one.
 */
const COUNT = 300
/** The members of the two units that are for trying short and long lists, with their leaders. */
const SMALLEST = 5
/**
 * The loop below registers one fewer for each of the two units, 4 and 399, which leaves a place
 * for the leader.
 */
const LARGEST = 400

/** The many who fill lists, feeds and follower counts. Most of them have an account. */
export function createMembers(world: World, random: Random) {
  const { regions, accounts } = world
  const units = regions.filter(({ level }) => level === 'pangkalan')
  // Takes the last two units out of the list, so that the random members cannot land there and
  // change their sizes. This relies on the order of `regions`.
  const [smallest, largest] = units.splice(-2)
  const near = units.slice(0, 6)
  const given = { men: random.deck(men), women: random.deck(women), family: random.deck(families) }
  for (let number = 0; number < COUNT; number++) {
    const isWoman = number % 2 === 0
    // Every third member goes to one of the first six units, which makes these fuller than the
    // others.
    const body = number % 3 === 0 ? random.pick(near) : random.pick(units)
    const isAdult = random.chance(0.18)
    const golongan = isAdult
      ? random.pick(['Pembina', 'Pembina', 'Pelatih', 'Pamong Saka'])
      : sectionOf(body) === 'Penegak' && random.chance(0.33)
        ? 'Pandega'
        : sectionOf(body)
    // The titles of adults have no entry here and fall through to a year between 1968 and 1998.
    // Days are drawn up to 28, so that the date exists in every month.
    const born = { Siaga: 2016, Penggalang: 2011, Penegak: 2007, Pandega: 2003 }[golongan] ?? random.whole(1968, 1998)
    const member = world.register({
      nama: `${isWoman ? given.women() : given.men()} ${given.family()}`,
      isWoman,
      golongan,
      body,
      isPengurus: isAdult && random.chance(0.4),
      tanggalLahir: `${born}-${`${random.whole(1, 12)}`.padStart(2, '0')}-${`${random.whole(1, 28)}`.padStart(2, '0')}`,
    })
    if (number % 8 === 7) continue
    // Replaces the first space only, which is enough because the lists hold single words: Ayu
    // Wijaya becomes ayu.wijaya.
    const name = member.nama.toLowerCase().replace(' ', '.')
    // A name already taken gets the number of the member behind it, such as ayu.wijaya84, since
    // the uid has to tell accounts apart.
    const uid = accounts.some((account) => account.uid === name) ? `${name}${number}` : name
    const account = world.openAccount({ uid, member, bio: random.pick(bios), poin: random.whole(0, 6500) })
    // The role hangs on the account, so a leader whom the loop skipped above stays without it.
    if (member.isPengurus) account.roles.push(officeRole('Admin Gudep'))
  }

  const classmates = [...Array(SMALLEST - 1).fill(smallest), ...Array(LARGEST - 1).fill(largest)]
  // The number runs on through both units and also gives the birthday: months 1 to 9 and days 10
  // to 19, so number 12 is born on 2011-04-12. None of these members gets an account here.
  for (const [number, body] of classmates.entries()) {
    const isWoman = number % 2 === 0
    const nama = `${isWoman ? given.women() : given.men()} ${given.family()}`
    world.register({
      nama,
      isWoman,
      body,
      golongan: sectionOf(body),
      tanggalLahir: `2011-0${1 + (number % 9)}-1${number % 10}`,
    })
  }

  const friends = random.shuffled(accounts.filter(({ member }) => member))
  // Goes round the shuffled list in steps of seven, starting from the account's own place: the
  // first follows those at 7, 14, 21 and so on. The remainder leads from the end back to the
  // front, and as `following` is a set, meeting somebody twice changes nothing.
  for (const [index, account] of friends.entries()) {
    const many = random.whole(3, 40)
    for (let number = 1; number <= many; number++) {
      account.following.add(friends[(index + number * 7) % friends.length]?.uid as string)
    }
  }
  // Closed profiles show only to somebody who does not follow them.
  for (const uid of ['privat', 'pengikut', 'blokir']) world.accountOf('budi')?.following.delete(uid)
}
