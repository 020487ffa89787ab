/*
 * Answers requests for files below `/api/files`. Uploads are streamed from back.uploads, and
 * everything else is drawn on request by the function registered for its folder, with the name in
 * the address as its input. Where a drawing needs variation, seedOf derives a number from that
 * name, so no picture has to be stored. A missing upload or a drawing that comes back undefined
 * ends as not found.
 */
import type { BackEnd } from './core'
import { randomFrom } from './data/random'
import { themes } from './data/texts'
import { card, qrCode } from './pictures/card'
import { melody } from './pictures/melody'
import { pdf } from './pictures/pdf'
import { photo } from './pictures/photos'
import { emblem } from './pictures/scene'
import type { World } from './world'

/**
 * Equal texts give equal numbers: `ab` goes from 7 to 7 * 31 + 97 = 314 and then to 314 * 31 + 98
 * = 9832. The `| 0` wraps the sum to 32 bits, so a long text can give a negative seed.
 */
const seedOf = (text: string) => [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) | 0, 7)

/** The card of a person by the first part of the address to sign in with, or by the name in the register. */
function cardOf(world: World, name: string) {
  const member =
    world.accountOf(name)?.member ?? world.members.find(({ nama }) => nama.toLowerCase().replace(' ', '-') === name)
  // A name that fits nobody still gets a picture, but its code is no card address; `bukan-kartu`
  // in the list below ends here.
  if (!member) return card('BUKAN KARTU', ['KUPON MAKAN SIANG'], 'kupon makan siang')
  // Pads to nine digits, so 42 becomes 000000042.
  const number = `${member.id}`.padStart(9, '0')
  return card(
    'KARTU TANDA ANGGOTA',
    [member.nama, member.nta, `LAHIR ${member.tanggalLahir}`],
    `https://mervosa.test/kta/${number}`,
  )
}

/** Cards to try the scanner with, at `/api/files/kta/NAME.png`. */
export const cards = [
  { name: 'tiara-anjani', about: 'a young member without an account, to register with' },
  { name: 'budi', about: 'a young member with an account' },
  { name: 'bungsu', about: 'a child that the account ortu can still link' },
  { name: 'dewasa', about: 'an adult member' },
  { name: 'bukan-kartu', about: 'a code that is no card' },
]

const types = { svg: 'image/svg+xml', png: 'image/png', webp: 'image/webp', pdf: 'application/pdf', wav: 'audio/wav' }
/**
 * The age is 365 days in seconds, and browsers need not ask again meanwhile. A changed drawing
 * therefore reaches them reliably under a new name only.
 */
const forever = { 'Cache-Control': 'public, max-age=31536000, immutable' }

/** Pictures and documents are drawn when they are asked for, and always come out the same. */
export function files(back: BackEnd) {
  const { world } = back
  const drawings: Record<string, (name: string) => string | Uint8Array<ArrayBuffer> | undefined> = {
    foto: (name) => {
      const [about = ''] = name.split('-')
      // The part before the first dash picks the theme and the whole name the seed, so kemah-501
      // and kemah-502 share a theme but not a seed. hasOwn keeps inherited names such as
      // `constructor` from passing as themes.
      return Object.hasOwn(themes, about) ? photo(about, seedOf(name)) : undefined
    },
    // A name without a member is drawn as `pria`.
    potret: (name) => photo(world.memberOf(name)?.jenisKelamin === 'Perempuan' ? 'wanita' : 'pria', seedOf(name)),
    lambang: (name) => photo('lambang', seedOf(name)),
    lencana: (name) => emblem(randomFrom(seedOf(name)), false),
    kta: (name) => cardOf(world, name),
    qr: qrCode,
    // The code of a certificate stands below its QR code as well.
    sertifikat: (code) => card('SAFE FROM HARM', ['SERTIFIKAT', code], code),
    pdf: (name) => pdf(name.replaceAll('_', ' '), ['Dokumen contoh Mervosa Dolvek']),
    suara: melody,
  }

  back.app.get('/api/files/unggahan/:place{.+}', (c) => {
    const file = back.uploads.get(c.req.param('place'))
    return file ? c.body(file.stream(), 200, { 'Content-Type': file.type, ...forever }) : c.notFound()
  })
  for (const [folder, draw] of Object.entries(drawings)) {
    // The pattern admits the five endings that types knows, so the lookup of the content type
    // finds one.
    back.app.get(`/api/files/${folder}/:name{.+\\.(svg|png|webp|pdf|wav)}`, (c) => {
      const name = c.req.param('name') ?? ''
      // The first group is greedy and splits at the last dot: `a.b.webp` gives `a.b` and `webp`.
      const [, title = '', kind] = /(.+)\.(.+)/.exec(name) ?? []
      const drawing = draw(title)
      const type = types[kind as keyof typeof types]
      return drawing ? c.body(drawing, 200, { 'Content-Type': type, ...forever }) : c.notFound()
    })
  }
}
