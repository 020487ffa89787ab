import * as DocumentPicker from 'expo-document-picker'
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import * as ImagePicker from 'expo-image-picker'
import { extensionOf } from '@/utils/file_names'
import { fileAt, firstBytes } from './files'

export type ImageSource = 'camera' | 'gallery'
type Chosen = { uri: string; width: number; height: number }

/** Answers nothing when the user turns back. */
export async function chooseImages(source: ImageSource, isMultiple = false): Promise<Chosen[]> {
  if (source === 'gallery') {
    const { assets } = await ImagePicker.launchImageLibraryAsync({ allowsMultipleSelection: isMultiple })
    return assets ?? []
  }
  const { granted } = await ImagePicker.requestCameraPermissionsAsync()
  if (!granted) throw new Error('Izinkan akses kamera di pengaturan ponsel')
  return (await ImagePicker.launchCameraAsync()).assets ?? []
}

/** Whether a PNG has room for transparency. Photos come as JPEG or HEIC, which have none. */
function isSeeThrough(uri: string) {
  const header = firstBytes(uri, 26)
  return header[1] === 0x50 && !!((header[25] ?? 0) & 4)
}

/** A see-through picture keeps its form: as a JPEG it would stand on black. */
export async function shrinkImage({ uri, width, height }: Chosen, shortSide: number, quality: number) {
  const format = isSeeThrough(uri) ? SaveFormat.PNG : SaveFormat.JPEG
  const photo = ImageManipulator.manipulate(uri)
  // A drawn photo takes up to 48 MB, which the engine would give back only when it tidies up.
  try {
    const scale = shortSide / Math.min(width, height)
    if (scale < 1) photo.resize({ width: Math.round(width * scale) })
    const drawn = await photo.renderAsync()
    const saved = await drawn.saveAsync({ format, compress: quality / 100 }).finally(() => drawn.release())
    return fileAt(saved.uri, saved.uri.split('/').at(-1) as string, `image/${format}`)
  } finally {
    photo.release()
  }
}

const types: Record<string, string> = {
  pdf: 'application/pdf',
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
}

/** Other apps hand over documents without an ending, or with a name such as "No. 12". */
function withExtension(name: string, type: string) {
  if (types[extensionOf(name)] === type) return name
  const extension = Object.keys(types).find((extension) => types[extension] === type)
  return extension ? `${name}.${extension}` : name
}

export async function chooseFile(extensions?: string[]) {
  const wanted = extensions?.map((extension) => types[extension] ?? '*/*')
  const { assets } = await DocumentPicker.getDocumentAsync({ type: wanted })
  const [file] = assets ?? []
  const { uri = '', name = '', mimeType: type = 'application/octet-stream' } = file ?? {}
  return file && fileAt(uri, withExtension(name, type), type)
}
