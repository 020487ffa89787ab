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

/** Titles and typed names may hold signs that would lead into another folder, or more letters than a file may have. */
export const safeName = (name: string) => name.replace(/[\\/:*?"<>|]+/g, '-').replace(/^(.{200}).*?(\.\w+)?$/su, '$1$2')
