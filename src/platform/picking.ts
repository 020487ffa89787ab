import * as DocumentPicker from 'expo-document-picker'
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import * as ImagePicker from 'expo-image-picker'
import { fileAt } from './files'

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

export async function shrinkImage({ uri, width, height }: Chosen, shortSide: number, quality: number) {
  const image = ImageManipulator.manipulate(uri)
  const scale = shortSide / Math.min(width, height)
  if (scale < 1) image.resize({ width: Math.round(width * scale) })
  const drawn = await image.renderAsync()
  const saved = await drawn.saveAsync({ format: SaveFormat.JPEG, compress: quality / 100 })
  return fileAt(saved.uri, saved.uri.split('/').at(-1) as string, 'image/jpeg')
}

const types: Record<string, string> = {
  pdf: 'application/pdf',
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
}

export async function chooseFile(extensions?: string[]) {
  const type = extensions?.map((extension) => types[extension] ?? '*/*')
  const { assets } = await DocumentPicker.getDocumentAsync({ type })
  const [file] = assets ?? []
  return file && fileAt(file.uri, file.name, file.mimeType ?? 'application/octet-stream')
}
