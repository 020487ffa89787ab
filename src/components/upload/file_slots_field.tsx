import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { FormField, type FormFieldProps } from '@/components/forms/form_field'
import { AppText } from '@/components/label/app_text'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { type HeldFile, isPicked, shownFile } from '@/models/file_model'
import type { PickedFile } from '@/platform/files'
import type { Field } from '@/state/form'
import { getFileSize } from '@/utils/file_utils'
import { MessageUtils } from '@/utils/message_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CustomMultipleThumbnail } from './custom_multiple_thumbnail'
import { CustomUploadFile } from './custom_upload_file'
import { CustomUploadImage } from './custom_upload_image'

type Props = FormFieldProps<HeldFile[]> & { max?: number }
type FileProps = Props & {
  /** A file of this size is too large. */
  maxSizeKb?: number
  oversizeTitle?: string
  oversizeMessage?: string
  /** Stands before the number of files once there are as many. */
  fullMessage?: string
  /** Such as "pdf"; without them, any kind of file. */
  extensions?: string[]
  /** A photo of the document will do as well. */
  withCamera?: boolean
  /** `max` is that of new files: a record may have any number already. */
  isMaxOfNew?: boolean
}

/** The documents of a form: those of the record that is edited, and new ones. */
export const FileSlotsField = observer(function FileSlotsField(props: FileProps) {
  const { max = 1, maxSizeKb, oversizeTitle, oversizeMessage, extensions, withCamera, ...others } = props
  const { fullMessage = 'Maksimal file yang diunggah', isMaxOfNew, ...rest } = others
  const styles = useStyles()
  const { value: files } = rest.field
  const room = isMaxOfNew ? max + files.filter((file) => !isPicked(file)).length : max
  const refusal = `${fullMessage} ${max}`
  const { add, remove } = slotsOf(rest.field, room, refusal)
  const limit = maxSizeKb ? `${maxSizeKb / 1000} MB` : undefined
  return (
    <FormField {...rest}>
      <View style={styles.files}>
        {files.map((file, index) => (
          <AttachmentCard
            key={addressOf(file)}
            file={shownFile(file)}
            hint={isPicked(file) ? getFileSize(file) : undefined}
            onDelete={() => remove(index)}
          />
        ))}
        {files.length < room ? (
          <CustomUploadFile
            onPicked={add}
            maxSizeKb={maxSizeKb}
            sizeHint={limit && `Ukuran file maksimum: ${limit}`}
            oversizeTitle={oversizeTitle}
            oversizeMessage={oversizeMessage ?? (limit && `File tidak boleh lebih dari ${limit}`)}
            extensions={extensions}
            withCamera={withCamera}
          />
        ) : (
          max > 1 && <AppText color="surface">{refusal}</AppText>
        )}
      </View>
    </FormField>
  )
})

type PhotoProps = Props & {
  /** Stands in the empty place of a single one. */
  text?: string
  maxSizeMb?: number
  /** Shows something to read, such as a certificate. */
  isDocument?: boolean
}

/** The same for pictures. */
export const PhotoSlotsField = observer(function PhotoSlotsField(props: PhotoProps) {
  const { max = 1, text, maxSizeMb, isDocument, ...rest } = props
  const images = rest.field.value.map((file) => ({ uri: addressOf(file) }))
  const { add, remove } = slotsOf(rest.field, max, `Gambar yang di ambil maksimal ${max}`)
  const common = { onPicked: add, maxSizeMb, isDocument }
  return (
    <FormField {...rest}>
      {max === 1 ? (
        <CustomUploadImage {...common} text={text} file={images[0]} onDelete={() => remove(0)} />
      ) : (
        <CustomMultipleThumbnail {...common} images={images} onRemove={remove} max={max} />
      )}
    </FormField>
  )
})

const addressOf = (file: HeldFile) => (isPicked(file) ? file.uri : (file.file ?? ''))

const slotsOf = (field: Field<HeldFile[]>, max: number, refusal: string) => ({
  /** Several pictures of the gallery come one after the other. */
  add(file: PickedFile) {
    if (max === 1) return field.set([file])
    if (field.value.length >= max) return MessageUtils.general(refusal)
    field.set([...field.value, file])
  },
  remove: (index: number) => field.set(field.value.filter((_, place) => place !== index)),
})

const useStyles = themed(() => ({ files: { gap: Sizes.size8 } }))
