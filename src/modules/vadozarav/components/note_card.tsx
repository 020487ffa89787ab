import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { OpenablePicture } from '@/components/widgets/openable_picture'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { Catatan } from '../models/letter_parts'

type Props = { title: string; time: string; note: string; image?: string }

/** What somebody wrote to a letter or memo. */
export function NoteCard({ title, time, note, image }: Props) {
  const styles = useStyles()
  return (
    <Card>
      <View style={styles.heading}>
        <AppText variant="headlineMedium" style={styles.title}>
          {title}
        </AppText>
        <AppText color="surface" variant="labelSmall">
          {time}
        </AppText>
      </View>
      <AppText style={styles.note}>{note}</AppText>
      {image && <OpenablePicture imageUrl={image} style={styles.picture} />}
    </Card>
  )
}

/** All notes and responses of one. The own headquarters names its people by their roles, the national one by their positions. */
export const Notes = ({ notes, isKwartir }: { notes: Catatan[]; isKwartir: boolean }) =>
  notes.map((note, index) => (
    <NoteCard
      // biome-ignore lint/suspicious/noArrayIndexKey: a note has nothing but its place
      key={index}
      title={`${note.is_tanggapan ? 'Tanggapan' : 'Catatan'} ${(isKwartir ? note.role : note.nama_jabatan) ?? ''}`}
      time={DateHelper.simpleDate24Hour(note.created_at)}
      note={note.catatan || '-'}
      image={note.file}
    />
  ))

const useStyles = themed(() => ({
  heading: { flexDirection: 'row', alignItems: 'baseline', gap: Sizes.size12 },
  title: { flex: 1 },
  note: { fontWeight: '600' },
  picture: { height: Sizes.size200, borderRadius: Sizes.radiusMedium, overflow: 'hidden' },
}))
