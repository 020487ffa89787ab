import type { PickedFile } from './files'

/** The browser's own file, with an address that shows it. */
export const withAddress = (file: File): PickedFile => Object.assign(file, { uri: URL.createObjectURL(file) })

export const appendFile = (form: FormData, key: string, file: PickedFile) => form.append(key, file as unknown as Blob)

export const makeFile = (content: ArrayBuffer | string, name: string, type: string) =>
  withAddress(new File([content], name, { type }))

export const readBase64 = (file: PickedFile) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(`${reader.result}`.split(',')[1] ?? '')
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file as unknown as File)
  })

export async function saveToDownloads({ uri, name }: PickedFile) {
  Object.assign(document.createElement('a'), { href: uri, download: name }).click()
}
