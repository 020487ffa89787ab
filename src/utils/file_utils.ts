import { DirectoryAsset } from '@/constants/directory_asset'
import { announce } from '@/platform/announce'
import { type PickedFile, readBase64 } from '@/platform/files'
import { chooseFile, chooseImages, type ImageSource, shrinkImage } from '@/platform/picking'
import { DialogUtils } from './dialog_utils'
import { extensionOf } from './file_names'
import { LoadingUtils } from './loader'
import { MessageUtils } from './message_utils'
import { Preferences } from './preferences'
import { cprint } from './utility'

type OnPicked = (file: PickedFile) => unknown

export type ImageOptions = {
  isMultiple?: boolean
  /** Shows a letter or a certificate, which has to stay legible. */
  isDocument?: boolean
}

/** The shorter side of a picture that is sent. */
const SHORT_SIDE = { ofDocument: 1500, ofOther: 600 }

/** Pictures made small enough for slow networks, each handed over as soon as it is ready. */
export async function getImage(source: ImageSource, onPicked: OnPicked, { isMultiple, isDocument }: ImageOptions = {}) {
  const quality = isDocument ? 80 : (Preferences.getQualityImageUpload() ?? 10)
  const shortSide = isDocument ? SHORT_SIDE.ofDocument : SHORT_SIDE.ofOther
  const failed = (text: string) => (error: Error) => {
    cprint(error, { errorIn: 'getImage' })
    MessageUtils.failed(text || error.message)
  }
  const images = await chooseImages(source, isMultiple).catch(failed(''))
  if (!images?.length) return
  // It takes seconds on a cheap phone: a form that looks empty would be sent without its picture.
  await LoadingUtils.during(async () => {
    for (const image of images) {
      const small = await shrinkImage(image, shortSide, quality).catch(failed('Gambar tidak dapat dibuka'))
      if (small) onPicked(small)
    }
  })
}

/** One document. Some phones and browsers let the user choose another kind than was asked for. */
export async function pickFile(onPicked: OnPicked, extensions?: string[]) {
  let file: PickedFile | undefined
  try {
    file = await chooseFile(extensions)
  } catch (error) {
    cprint(error, { errorIn: 'pickFile' })
    return MessageUtils.failed('Dokumen tidak dapat dibuka')
  }
  if (!file) return cprint('User canceled the picker')
  if (!extensions || extensions.includes(extensionOf(file.name))) {
    announce(file.name)
    return onPicked(file)
  }
  const kinds = extensions.map((extension) => `.${extension}`).join(', ')
  refuseFile(`Pastikan format file ${kinds.replace(/, (?=[^,]*$)/, ', atau ')}`)
}

export const refuseFile = (subTitle: string, message = 'Gagal Mengunggah') =>
  DialogUtils.showInfoDialog({ message, subTitle, image: DirectoryAsset.infoFailed })

const units = ['B', 'KB', 'MB', 'GB']

/** The size of a file to read, such as "1.5 KB". */
export function getFileSize({ size }: PickedFile) {
  if (size === 0) return '0 B'
  const unit = Math.floor(Math.log2(size) / 10)
  return `${(size / 1024 ** unit).toFixed(1)} ${units[unit]}`
}

const DOCUMENTS = ['pdf', 'doc', 'docx', 'xls', 'xlsx', 'ppt', 'pptx']

/** The file as a text that the back end accepts in place of an upload. From behind the slash it takes the extension. */
export async function filetoBase64(file: PickedFile) {
  const extension = extensionOf(file.name)
  const kind = DOCUMENTS.includes(extension) ? 'application' : 'image'
  return `data:${kind}/${extension};base64,${await readBase64(file)}`
}
