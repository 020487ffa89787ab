import { uniqueName } from '@/utils/file_names'
import { tones } from '@/utils/tones'
import { withAddress } from './files.web'
import type { ImageSource } from './picking'

type Options = { accept: string; multiple?: boolean; capture?: string }

function choose(options: Options) {
  const input = document.createElement('input')
  Object.assign(input, options, { type: 'file', hidden: true })
  // Some browsers forget an input that is not in the page.
  document.body.append(input)
  return new Promise<File[]>((resolve) => {
    input.onchange = () => resolve([...(input.files ?? [])])
    input.oncancel = () => resolve([])
    input.click()
  }).finally(() => input.remove())
}

export const chooseImages = (source: ImageSource, isMultiple = false) =>
  choose({ accept: 'image/*', multiple: isMultiple, ...(source === 'camera' && { capture: 'environment' }) })

export async function shrinkImage(file: File, shortSide: number, quality: number) {
  const image = await createImageBitmap(file)
  const scale = Math.min(1, shortSide / Math.min(image.width, image.height))
  const canvas = document.createElement('canvas')
  canvas.width = image.width * scale
  canvas.height = image.height * scale
  const paper = canvas.getContext('2d') as CanvasRenderingContext2D
  // What is see-through would turn black.
  paper.fillStyle = tones.pureWhite
  paper.fillRect(0, 0, canvas.width, canvas.height)
  paper.drawImage(image, 0, 0, canvas.width, canvas.height)
  image.close()
  const jpeg = await new Promise<Blob | null>((done) => canvas.toBlob(done, 'image/jpeg', quality / 100))
  if (!jpeg) throw new Error(`${file.name} cannot be drawn`)
  return withAddress(new File([jpeg], `${uniqueName()}.jpg`, { type: jpeg.type }))
}

export async function chooseFile(extensions?: string[]) {
  const [file] = await choose({ accept: extensions?.map((extension) => `.${extension}`).join() ?? '' })
  return file && withAddress(file)
}
