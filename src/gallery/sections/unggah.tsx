import { useState } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { DotSeparator } from '@/components/dot_separator'
import { CustomMultipleThumbnail } from '@/components/upload/custom_multiple_thumbnail'
import { CustomUploadFile } from '@/components/upload/custom_upload_file'
import { CustomUploadImage } from '@/components/upload/custom_upload_image'
import { CustomUploadImageIcon } from '@/components/upload/custom_upload_image_icon'
import { ResizeOption } from '@/components/widgets/resize_option'
import type { PickedFile } from '@/platform/files'
import { FontSize } from '@/utils/sizes'

export default function Unggah() {
  const [image, setImage] = useState<PickedFile>()
  const [images, setImages] = useState<PickedFile[]>([])
  const [size, setSize] = useState(FontSize.size12)
  const [file, setFile] = useState<PickedFile>()
  const add = (picked: PickedFile) => setImages((before) => [...before, picked])
  return (
    <>
      <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <CustomUploadImageIcon onPicked={add} isMultiple />
        <ResizeOption currentSize={size} onChanged={setSize} />
      </View>
      <AppText style={{ fontSize: size }}>Baden Powell mendirikan kepanduan.</AppText>
      <DotSeparator />
      <CustomUploadImage file={image} onPicked={setImage} onDelete={() => setImage(undefined)} maxSizeMb={2} />
      <CustomMultipleThumbnail
        images={images}
        onPicked={add}
        onRemove={(index) => setImages(images.filter((_, place) => place !== index))}
      />
      <CustomUploadFile
        file={file}
        onPicked={setFile}
        onDelete={() => setFile(undefined)}
        extensions={['pdf', 'jpg']}
        note="Lampirkan surat tugas"
        withCamera
      />
    </>
  )
}
