/*
 * Draws the heading of one item: its title, a fixed instruction line when asked for, and the
 * description as HTML. It keeps no state; what shows depends on the two flags and the item itself.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { HtmlView } from '@/components/media/html_view'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { SubMateri } from '../../models/materi_model'

/**
 * The instruction is off unless passed, while the description is on; an empty description draws
 * nothing either way.
 */
type Props = { soal: SubMateri; hasInstruction?: boolean; hasDescription?: boolean }

/** Stands above every item of a course. */
export function SoalHeaderSub({ soal: { judul, description }, hasInstruction, hasDescription = true }: Props) {
  const styles = useStyles()
  return (
    <View style={styles.heading}>
      <AppText role="heading" style={styles.title}>
        {judul}
      </AppText>
      {hasInstruction && <AppText variant="bodyLarge">Pilih jawaban yang menurut Anda benar</AppText>}
      {hasDescription && !!description && <HtmlView html={description} />}
    </View>
  )
}

const useStyles = themed(() => ({
  heading: { gap: Sizes.size8 },
  title: { fontSize: FontSize.size18, fontWeight: '600' },
}))
