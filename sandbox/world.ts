/** A member of the movement, as the register of members knows them. */
export type Member = {
  id: number
  nama: string
  tanggalLahir: string
  golVantrel: string
  jenisAnggota: 'Muda' | 'Dewasa'
}
export type Role = { id: number; name: string; permissions: string[] }
/** A person who signs in. */
export type Account = { uid: string; email: string; password: string; member?: Member; roles: Role[] }

const anggota: Role = {
  id: 1,
  name: 'Anggota',
  permissions: ['view-feed', 'view-user', 'get-last-message', 'create-feed-post'],
}
const tamu: Role = { id: 2, name: 'Guest', permissions: ['view-feed'] }

/** All records of the sandbox. */
export class World {
  readonly members: Member[] = [
    { id: 101, nama: 'Budi Santoso', tanggalLahir: '2010-05-17', golVantrel: 'Penggalang', jenisAnggota: 'Muda' },
  ]
  readonly accounts: Account[] = [
    { uid: 'budi', email: 'budi@mervosa.test', password: 'pramuka1', member: this.members[0], roles: [anggota] },
    { uid: 'tamu', email: 'tamu@mervosa.test', password: 'pramuka1', roles: [tamu] },
  ]

  keysOf = ({ roles }: Account) => roles.flatMap(({ permissions }) => permissions)
}
