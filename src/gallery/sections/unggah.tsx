/*
 * Shows the upload widgets with sample files in the two shapes of `HeldFile`: picked ones, which
 * carry a `uri`, and stored ones, which carry only a `file` address. The slot and entry samples
 * keep their files in a `Field`, the single image and the thumbnails in plain component state. The
 * two pickers without a list of their own just report the name of what was picked as a message.
 */
import { useState } from 'react'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { EntriesField, type EntryKind } from '@/components/forms/entry_list'
import { AppText } from '@/components/label/app_text'
import { DotSeparator } from '@/components/label/dot_separator'
import { CustomMultipleThumbnail } from '@/components/upload/custom_multiple_thumbnail'
import { CustomUploadFile } from '@/components/upload/custom_upload_file'
import { CustomUploadImage } from '@/components/upload/custom_upload_image'
import { CustomUploadImageIcon } from '@/components/upload/custom_upload_image_icon'
import { FileSlotsField, PhotoSlotsField } from '@/components/upload/file_slots_field'
import { ResizeOption } from '@/components/widgets/resize_option'
import type { HeldFile } from '@/models/file_model'
import type { PickedFile } from '@/platform/files'
import { Field, Form } from '@/state/form'
import { MessageUtils } from '@/utils/message_utils'
import { FontSize } from '@/utils/sizes'

/**
 * Takes no arguments, yet fits `onPicked` too, since a function may ignore what it is given.
 */
const press = () => {}
const picture: PickedFile = {
  uri: '/api/files/foto/kemah-1.webp',
  name: 'kemah-1.webp',
  type: 'image/webp',
  size: 200_000,
}
/**
 * `isPicked` looks for the `uri` key, so this counts as a picked file beside the stored `kept`.
 * The long name tests how a slot cuts or wraps it.
 */
const letter: PickedFile = {
  uri: '',
  name: 'Surat tugas pembina gugus depan Jakarta Pusat.pdf',
  type: 'application/pdf',
  size: 200_000,
}

const kept = { name: 'Sertifikat.pdf', file: `${globalThis.location?.origin}/api/files/pdf/Sertifikat.pdf` }
/**
 * Has no name, so `shownFile` derives one from the address.
 */
const photo = { file: '/api/files/foto/kemah-3.webp' }

type Course = { nama: string; bukti: HeldFile[] }
/**
 * Tells `EntriesField` how to handle a course: `form` makes an empty form, `inputs` draws its
 * fields, and `line` sums up a finished entry.
 */
const course: EntryKind<Course> = {
  title: 'Kursus',
  // A function rather than one shared form, so each call starts with new fields and nothing typed
  // for one course turns up in the next.
  form: () => new Form<Course>({ nama: new Field('Nama Kursus', ''), bukti: new Field<HeldFile[]>('Bukti', []) }),
  inputs: ({ fields }) => (
    <>
      <CustomTextField field={fields.nama} />
      <FileSlotsField field={fields.bukti} extensions={['pdf', 'jpg', 'jpeg', 'png']} withCamera />
    </>
  ),
  // Only the first file stands for the entry; with an empty `bukti`, `proof` is undefined.
  line: ({ nama, bukti: [proof] }) => ({ title: nama, text: '17 Agustus 2023', proof }),
}

export default {
  FileSlotsField() {
    const [field] = useState(() => new Field<HeldFile[]>('Lampiran', [kept, letter]))
    return <FileSlotsField field={field} max={3} infoText="Pilih file PDF atau gambar" withCamera />
  },
  PhotoSlotsField() {
    const [one] = useState(() => new Field<HeldFile[]>('Foto', [photo]))
    const [some] = useState(() => new Field<HeldFile[]>('Galeri', [photo, picture]))
    return (
      <>
        <PhotoSlotsField field={one} isDocument />
        <PhotoSlotsField field={some} max={3} />
      </>
    )
  },
  EntriesField() {
    // Both lists below use this one field, so they work on the same courses. The second gets a
    // copy of `course` with `heads` added, which leaves the shared kind unchanged.
    const [field] = useState(() => new Field<Course[]>('Riwayat Kursus', [{ nama: 'Mahir Dasar', bukti: [kept] }]))
    const heads: [string, string] = ['Kursus', 'Sertifikat']
    return (
      <>
        <EntriesField kind={course} field={field} />
        <EntriesField isRequired kind={{ ...course, heads }} field={field} />
      </>
    )
  },
  CustomUploadImage() {
    // Starts undefined, which is the state without a picture, and deleting returns to it. The
    // second sample is tied to `picture` and stays as it is, because its handlers do nothing.
    const [image, setImage] = useState<PickedFile>()
    return (
      <>
        <CustomUploadImage file={image} onPicked={setImage} onDelete={() => setImage(undefined)} maxSizeMb={2} />
        <CustomUploadImage file={picture} onPicked={press} onDelete={press} />
      </>
    )
  },
  CustomMultipleThumbnail() {
    // The copy has another `uri`, so the two thumbnails differ. Adding goes through the updater
    // function, so several pictures picked in quick succession are all appended instead of
    // replacing one another.
    const [images, setImages] = useState([picture, { ...picture, uri: '/api/files/foto/kemah-2.webp' }])
    return (
      <CustomMultipleThumbnail
        images={images}
        onPicked={(picked) => setImages((before) => [...before, picked])}
        onRemove={(index) => setImages(images.filter((_, place) => place !== index))}
      />
    )
  },
  CustomUploadImageIcon: () => <CustomUploadImageIcon onPicked={({ name }) => MessageUtils.general(name)} isMultiple />,
  CustomUploadFile: () => <CustomUploadFile onPicked={({ name }) => MessageUtils.general(name)} withCamera />,
  // One size drives both the control and the sentence under it, so the effect of a choice shows at
  // once.
  ResizeOption() {
    const [size, setSize] = useState(FontSize.size12)
    return (
      <>
        <ResizeOption currentSize={size} onChanged={setSize} />
        <AppText style={{ fontSize: size }}>Baden Powell mendirikan kepanduan.</AppText>
      </>
    )
  },
  DotSeparator,
}
