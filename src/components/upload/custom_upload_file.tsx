/*
 * Offers a row that picks a document, either straight from the files or, with withCamera, after a
 * sheet has asked for the source. The sheet's buttons close it with their answer, and pick carries
 * on from there.
 */
import { View } from 'react-native'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { FileRow } from '@/components/widgets/file_row'
import type { PickedFile } from '@/platform/files'
import { getImage, pickFile, refuseFile } from '@/utils/file_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  onPicked: (file: PickedFile) => void
  /** A file of this size is too large. */
  maxSizeKb?: number
  /**
   * This and oversizeMessage are fixed texts, not derived from maxSizeKb, so a caller with another
   * limit has to pass all three.
   */
  sizeHint?: string
  oversizeTitle?: string
  oversizeMessage?: string
  /** A photo of the document will do as well. */
  withCamera?: boolean
  /** Such as "pdf"; without them, any kind of file. */
  extensions?: string[]
}

export function CustomUploadFile({
  onPicked,
  maxSizeKb = 2000,
  sizeHint = 'Ukuran file maksimum: 2 Mb',
  oversizeTitle,
  oversizeMessage = 'File tidak boleh lebih dari 2 MB',
  withCamera = false,
  extensions,
}: Props) {
  const styles = useStyles()
  // Counts 1000 bytes to a kilobyte: by default 1999999 bytes pass and 2000000 are refused.
  const check = (picked: PickedFile) =>
    picked.size < maxSizeKb * 1000 ? onPicked(picked) : refuseFile(oversizeMessage, oversizeTitle)
  const pick = async () => {
    const source = withCamera ? await showCustomBottomSheet(askSource) : 'file'
    if (source === 'file') return pickFile(check, extensions)
    // A sheet closed without an answer matches neither test, and nothing is picked.
    if (source) return getImage('camera', onPicked, { isDocument: true })
  }
  const askSource = (close: (source?: 'file' | 'camera') => void) => (
    <View style={styles.sources}>
      <CustomButtonOutline label="File" icon="file" onPressed={() => close('file')} />
      <CustomButtonOutline label="Kamera" icon="camera" onPressed={() => close('camera')} />
    </View>
  )
  return <FileRow title="Pilih dokumen Anda" hint={sizeHint} onTap={pick} />
}

const useStyles = themed(() => ({ sources: { flexDirection: 'row', gap: Sizes.size12 } }))
