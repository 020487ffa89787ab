let made = 0

/** No two files of this device share it. */
export const uniqueName = () => `${Date.now()}-${++made}`

/** The last part of an address or a path, as people read it. A name alone may hold any sign, as in "Surat #12.pdf". */
export const nameOf = (address: string) =>
  address.includes('/') ? decoded(address.split(/[?#]/)[0]?.split('/').at(-1) ?? '') : address

/** Some addresses hold a per cent sign of their own. */
function decoded(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

type Stored = { id?: number; address?: string }

/** What each stored file is known by: its place, since addresses are signed anew in each answer, or else its id. */
export function placesOf(files: Stored[]) {
  const places = files.map(({ address = '' }) => address.split('?')[0] ?? '')
  const isTellingApart = new Set(places).size === places.length
  return isTellingApart ? places : files.map(({ id, address = '' }) => `${id ?? address}`)
}

/** What follows the last full stop, in small letters. */
export const extensionOf = (address: string) => nameOf(address).split('.').slice(1).at(-1)?.toLowerCase() ?? ''

/** Phones take 255 bytes, and add to a name that is there already. */
const MOST_BYTES = 200

/** Titles and typed names may hold signs that would lead into another folder, or be longer than a file's may be. */
export function safeName(name: string) {
  const [, title, ending = ''] = /^(.*?)(\.\w{1,10})?$/s.exec(name.replace(/[\\/:*?"<>|]+/g, '-')) ?? []
  const bytes = new TextEncoder().encode(title).slice(0, MOST_BYTES)
  // The last letter may have lost some of its bytes.
  return new TextDecoder().decode(bytes).replace(/\uFFFD$/, '') + ending
}
