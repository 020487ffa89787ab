/*
 * Shows the cards for attachments and books with fixed data, varying the length of the titles and
 * the optional parts.
 */
import { View } from 'react-native'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { BukuCard } from '@/components/widgets/buku_card'

/**
 * Fills the handlers, so that cards are drawn with their actions but pressing changes nothing.
 */
const press = () => {}

export default {
  // Only the second card gets `onDelete`, and the last has a name but no `file`.
  AttachmentCard: () => (
    <>
      <AttachmentCard
        file={{ name: 'Panduan kegiatan.pdf', file: `${globalThis.location?.origin}/api/files/panduan.pdf` }}
      />
      <AttachmentCard
        file={{ name: 'Daftar peserta.xlsx', file: 'https://mervosa.test/peserta.xlsx' }}
        onDelete={press}
      />
      <AttachmentCard
        file={{ name: 'Surat tugas yang namanya panjang sekali sehingga tidak muat dalam satu baris.jpg' }}
      />
    </>
  ),
  // Side by side, so that a short and a long title can be compared.
  BukuCard: () => (
    <View style={{ flexDirection: 'row', gap: 12 }}>
      <BukuCard book={{ title: 'Buku saku siaga' }} onTap={press} />
      <BukuCard book={{ title: 'Panduan perkemahan untuk regu penggalang di daerah pegunungan' }} onTap={press} />
    </View>
  ),
}
