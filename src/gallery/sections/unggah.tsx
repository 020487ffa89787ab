import { useState } from 'react'
import { AppText } from '@/components/app_text'
import { DotSeparator } from '@/components/dot_separator'
import { CustomMultipleThumbnail } from '@/components/upload/custom_multiple_thumbnail'
import { CustomUploadFile } from '@/components/upload/custom_upload_file'
import { CustomUploadImage } from '@/components/upload/custom_upload_image'
import { CustomUploadImageIcon } from '@/components/upload/custom_upload_image_icon'
import { ResizeOption } from '@/components/widgets/resize_option'
import type { PickedFile } from '@/platform/files'
import { MessageUtils } from '@/utils/message_utils'
import { FontSize } from '@/utils/sizes'

const press = () => {}
const picture: PickedFile = {
  uri: '/api/files/foto/kemah-1.webp',
  name: 'kemah-1.webp',
  type: 'image/webp',
  size: 200_000,
}
const letter: PickedFile = {
  uri: '',
  name: 'Surat tugas pembina gugus depan Jakarta Pusat.pdf',
  type: 'application/pdf',
  size: 200_000,
}

export default {
  CustomUploadImage() {
    const [image, setImage] = useState<PickedFile>()
    return (
      <>
        <CustomUploadImage file={image} onPicked={setImage} onDelete={() => setImage(undefined)} maxSizeMb={2} />
        <CustomUploadImage file={picture} onPicked={press} onDelete={press} />
      </>
    )
  },
  CustomMultipleThumbnail() {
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
  CustomUploadFile() {
    const [file, setFile] = useState<PickedFile>()
    return (
      <>
        <CustomUploadFile
          file={file}
          onPicked={setFile}
          onDelete={() => setFile(undefined)}
          extensions={['pdf', 'jpg']}
          note="Lampirkan surat tugas"
          withCamera
        />
        <CustomUploadFile file={letter} onPicked={press} onDelete={press} />
      </>
    )
  },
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
