/*
 * Makes up what participants thought of the first event in the table, together with the replies of
 * the organisers. Score, wording, picture and reply all follow from the position of the
 * participant and from which of the two subjects is rated.
 */
import { type Row, table } from '../table'
import type { World } from '../world'
import { acaraOf, type Giat, type Peserta } from './acara'
import { type Kegiatan, kegiatan } from './kegiatan'

type Balasan = {
  id: number
  image: string
  deskripsi: string
  created_at: string
  peserta: { id: number; nama: string; foto: string; kontingen: string }
}
/** What a participant thinks of an event, or of one activity in it. */
export type Evaluasi = {
  event: Row<Kegiatan>
  peserta: Peserta
  giat?: Giat
  skor: number
  deskripsi: string
  image: string
  at: number
  replies: Balasan[]
}

const words = [
  'Panitianya ramah, tetapi antrean makan siang terlalu panjang.',
  'Materi pioneringnya paling seru!',
  'Air bersih di blok timur sering habis sebelum sore.',
  'Mohon jadwal dikirim sehari sebelumnya.',
  'Malam budaya luar biasa, terima kasih kakak-kakak.',
]
const COUNT = 46

/** Half of them about the event, half about one activity. Every third has an answer. */
function createEvaluasi(world: World): Evaluasi[] {
  const [event] = kegiatan(world).rows
  if (!event) return []
  const { peserta, giat } = acaraOf(world, event)
  // Two rows for each participant, so 92 at most. Where `giat` has no entry at this index, the
  // second row is without an activity too.
  return peserta.slice(0, COUNT).flatMap((one, index) =>
    [undefined, giat[index]].map((subject, number) => {
      // Participant 0 wrote 1 and 2 hours before the start, participant 1 did so 6 and 7 hours
      // before. A reply comes half an hour later, which is still before the start.
      const at = world.startedAt - (index * 5 + number + 1) * 3_600_000
      const reply = {
        id: index * 2 + number + 1,
        image: '',
        deskripsi: 'Terima kasih atas masukannya, segera kami perbaiki.',
        created_at: new Date(at + 1_800_000).toISOString(),
        peserta: { id: 1, nama: 'Panitia Perkemahan', foto: '', kontingen: 'Panitia' },
      }
      // Scores run 5, 4, 3, 2 and begin again, so nobody gives a 1.
      return {
        event,
        peserta: one,
        giat: subject,
        skor: 5 - ((index + number) % 4),
        deskripsi: words[(index + number) % words.length] as string,
        image: index % 6 ? '' : `/api/files/foto/kemah-${index + 801}.webp`,
        at,
        replies: index % 3 ? [] : [reply],
      }
    }),
  )
}
export const evaluasi = table(createEvaluasi)
