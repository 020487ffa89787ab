/*
 * Lists materials as cards that fold, each with a count of finished items in its heading and the
 * items inside. A tap on an item reports both the material's id and the item's id to the caller,
 * which decides where to go. The colour of an item and the words for it in the spoken label come
 * from one state, so the two cannot disagree.
 */
import { View } from 'react-native'
import { EmptyList } from '@/components/empty_state/empty_list'
import { FoldedCard } from '@/components/frame/folded_card'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { Materi, SubMateri } from '../models/materi_model'

type Props = { materi: Materi[]; onTap: (materiId: number, subMateriId: number) => void }

/** The materials of a module. Each opens to its items, in the colours of what the member has done. */
export function MateriSection({ materi, onTap }: Props) {
  const styles = useStyles()
  if (!materi.length) return <EmptyList showImage title="Belum ada materi" />
  // When total_soal is undefined, the number of items stands in for it, so sub_materi has to be
  // unpacked first. With three items and two finished the heading reads 2/3 Selesai, and with
  // three finished just Selesai.
  return (
    <View style={styles.list}>
      {materi.map(({ id, nama, total_selesai, sub_materi, total_soal = sub_materi.length }) => (
        <FoldedCard
          key={id}
          heading={
            <View style={styles.heading}>
              <AppText variant="headlineMedium">{nama}</AppText>
              {total_soal === total_selesai ? (
                <AppText color="secondary">Selesai</AppText>
              ) : (
                <AppText>
                  {total_selesai}/{total_soal} Selesai
                </AppText>
              )}
            </View>
          }
        >
          {() => sub_materi.map((soal) => <ItemSoal key={soal.id} soal={soal} onTap={() => onTap(id, soal.id)} />)}
        </FoldedCard>
      ))}
    </View>
  )
}

const states = {
  open: { color: 'onSurface', about: 'belum dikerjakan' },
  wrong: { color: 'error', about: 'belum tepat' },
  done: { color: 'secondary', about: 'selesai' },
} as const

function stateOf({ jawaban }: SubMateri) {
  // No answers at all means the item is open. Otherwise a single part with success exactly false
  // makes the whole item wrong. A part whose success is undefined does not, and an empty list
  // counts as done.
  if (!jawaban) return states.open
  return jawaban.some(({ success }) => success === false) ? states.wrong : states.done
}

function ItemSoal({ soal, onTap }: { soal: SubMateri; onTap: () => void }) {
  const styles = useStyles()
  const { color, about } = stateOf(soal)
  return (
    <CustomOnTap aria-label={`${soal.judul}, ${about}`} onTap={onTap} style={styles.item}>
      <Icon name={soal.type_soal.includes('article') ? 'post' : 'help'} size={Sizes.size20} color={color} />
      <AppText color={color} numberOfLines={3} style={styles.title}>
        {soal.judul}
      </AppText>
    </CustomOnTap>
  )
}

const useStyles = themed(() => ({
  list: { gap: Sizes.size12, padding: Sizes.paddingHorizontalPage },
  heading: { flex: 1, gap: Sizes.size4, paddingVertical: Sizes.size8 },
  item: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 44 },
  title: { flex: 1 },
}))
