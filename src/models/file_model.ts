import type { PickedFile } from '@/platform/files'
import { nameOf } from '@/utils/file_names'

/** A document by its name and its address, on the network or on the phone. */
export type FileModel = { id?: number; name?: string; file?: string }

/** A file of a form: just picked, or kept from the record that is edited. */
export type HeldFile = PickedFile | FileModel

export const isPicked = (file: HeldFile): file is PickedFile => 'uri' in file

/** The file as the pieces that show it take it. */
export const shownFile = (file: HeldFile): FileModel =>
  isPicked(file) ? { name: file.name, file: file.uri } : { ...file, name: file.name ?? nameOf(file.file ?? '') }

/** A stored file as a form holds it. Some records have none. */
export const heldFiles = (file?: string | null): HeldFile[] => (file ? [{ file }] : [])
