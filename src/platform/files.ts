import { File, FileMode, Paths } from 'expo-file-system'
import { shareAsync } from 'expo-sharing'
import { PermissionsAndroid, Platform } from 'react-native'
import BlobUtil from 'react-native-blob-util'
import { extensionOf, uniqueName } from '@/utils/file_names'

/** A file on the device: a form sends it as it is, and its address shows it. */
export type PickedFile = { uri: string; name: string; type: string; size: number }

class PhoneFile implements PickedFile {
  readonly size: number
  constructor(
    readonly uri: string,
    readonly name: string,
    readonly type: string,
  ) {
    this.size = new File(uri).size
  }
  /** What a form reads when it is sent. */
  bytes = () => new File(this.uri).bytes()
}

export const fileAt = (uri: string, name: string, type: string): PickedFile => new PhoneFile(uri, name, type)

/** Expo sends the name of a file as in an address, "Surat%20Tugas.pdf", but that of the field as it is. */
export function appendFile(form: FormData, key: string, { name, ...content }: PickedFile) {
  form.append(`${key}"; filename="${name.replace(/["\r\n]/g, '-')}`, content as unknown as Blob)
}

export function makeFile(content: ArrayBuffer | string, name: string, type: string) {
  const file = new File(Paths.cache, `${uniqueName()}.${extensionOf(name)}`)
  file.write(typeof content === 'string' ? content : new Uint8Array(content))
  return fileAt(file.uri, name, type)
}

export function firstBytes(uri: string, count: number) {
  const content = new File(uri).open(FileMode.ReadOnly)
  const bytes = content.readBytes(count)
  content.close()
  return bytes
}

export const readBase64 = ({ uri }: PickedFile) => new File(uri).base64()

/** A long text in pieces, which only `joinTexts` puts together. */
export type TextPiece = string | Blob
/** As `readBase64`, for a text of many files: the browser would stand still over one that is as long. */
export const readPiece: (file: PickedFile) => Promise<TextPiece> = readBase64
export const joinTexts = (pieces: TextPiece[]): TextPiece => pieces.join('')

/** Where other apps get it under its own name. */
export async function namedCopy({ uri, name }: PickedFile) {
  const named = new File(Paths.cache, name)
  await new File(uri).copy(named, { overwrite: true })
  return named.uri
}

/** Puts a copy where the user finds it: among the phone's downloads. An iPhone asks where that is. */
export async function saveToDownloads(file: PickedFile) {
  if (Platform.OS === 'ios') return shareAsync(await namedCopy(file))
  if (Number(Platform.Version) < 29) return saveToOldDownloads(file)
  const described = { name: file.name, parentFolder: '', mimeType: file.type }
  await BlobUtil.MediaCollection.copyToMediaStore(described, 'Download', file.uri.replace('file://', ''))
}

/** Below Android 10 the collection of downloads writes names with a blank elsewhere, and never ends on a full phone. */
async function saveToOldDownloads({ uri, name }: PickedFile) {
  await PermissionsAndroid.request('android.permission.WRITE_EXTERNAL_STORAGE')
  const path = `${BlobUtil.fs.dirs.LegacyDownloadDir}/${name}`
  try {
    await BlobUtil.fs.cp(uri, path)
  } catch (error) {
    await BlobUtil.fs.unlink(path).catch(() => {})
    throw error
  }
}
