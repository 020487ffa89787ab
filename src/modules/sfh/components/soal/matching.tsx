/*
 * Draws questions whose lines share one pool of options, either as cards or as sentences with a
 * gap. Each line shows a Choice, which reads its answer from the controller's dipilih map under
 * the line's id. A tap opens a Picker in a bottom sheet, where a selection stays local until it is
 * saved. Saving goes through choose, and the observers then show the new answer on the page.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { MessageUtils } from '@/utils/message_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { Quiz } from '../../models/materi_model'
import type { SoalProps } from './choices'
import { SoalHeaderSub } from './soal_header_sub'

/** Questions whose answers come from one pool. */
export const MixMatchSection = observer(function MixMatchSection({ c, soal }: SoalProps) {
  const styles = useStyles()
  return (
    <>
      <SoalHeaderSub hasInstruction soal={soal} hasDescription={false} />
      {soal.quiz.map((line, index) => (
        <Card key={line.id}>
          <AppText variant="headlineMedium">Soal {index + 1}</AppText>
          <AppText variant="bodyLarge" style={styles.question}>
            {line.pertanyaan || '-'}
          </AppText>
          <Choice c={c} soal={soal} line={line} about={line.pertanyaan} />
        </Card>
      ))}
    </>
  )
})

/** Sentences with a gap, to be filled from one pool. */
export const SelectMatchingOptionSection = observer(function SelectMatchingOptionSection({ c, soal }: SoalProps) {
  // The option is drawn between the two parts of the sentence, and an empty part is left out. The
  // row wraps, so a long part moves to a new line as a block. The spoken label joins both parts
  // around an ellipsis, to tell which gap is meant.
  const styles = useStyles()
  return (
    <>
      <SoalHeaderSub hasInstruction soal={soal} />
      {soal.quiz.map((line) => (
        <View key={line.id} style={styles.sentence}>
          <View style={styles.dot} />
          <View style={styles.parts}>
            {!!line.kalimat_awal && <Words text={line.kalimat_awal} />}
            <Choice isStruck c={c} soal={soal} line={line} about={`${line.kalimat_awal} … ${line.kalimat_akhir}`} />
            {!!line.kalimat_akhir && <Words text={line.kalimat_akhir} />}
          </View>
        </View>
      ))}
    </>
  )
})

const Words = ({ text }: { text: string }) => (
  <AppText variant="bodyLarge" style={useStyles().words}>
    {text}
  </AppText>
)

type LineProps = SoalProps & {
  line: Quiz
  /** Strikes out what other lines use, in place of saying so. */
  isStruck?: boolean
}

const Choice = observer(function Choice({ about, ...props }: LineProps & { about: string }) {
  const styles = useStyles()
  const { c, soal, line, isStruck } = props
  // The label is looked up in three steps: the words of the chosen option, then the saved value
  // itself if no option has that id, then Pilih if nothing is chosen.
  const chosen = c.dipilih.get(line.id)
  // What was saved may no longer be among the options.
  const label = soal.pilihan.find(({ id }) => id === chosen)?.label ?? chosen ?? 'Pilih'
  // Hands the same line and controller on to the sheet, along with the function that closes it.
  const open = () => showCustomBottomSheet((close) => <Picker {...props} onClose={close} />)
  return (
    <CustomOnTap aria-label={`${label}, ${about}`} onTap={open} style={styles.choice}>
      <AppText variant="bodyLarge" color="primary" numberOfLines={isStruck ? 1 : undefined} style={styles.chosen}>
        {label}
      </AppText>
      <Icon name="down" size={Sizes.size18} color="primary" />
    </CustomOnTap>
  )
})

const NONE = 'Anda belum memilih jawaban'

/** Each option serves one line at most. */
function Picker({ c, soal, line, isStruck, onClose }: LineProps & { onClose: () => void }) {
  const styles = useStyles()
  // Two values are kept apart: held is the answer in the controller, and selected is what is
  // marked in the sheet. Closing the sheet without saving therefore leaves the answer as it was.
  const held = c.dipilih.get(line.id)
  const [selected, setSelected] = useState(held)
  const others = [...c.dipilih].filter(([id]) => id !== line.id).map(([, option]) => option)
  // Called without an option, it withdraws the answer of this line, which frees the option for the
  // others. Either way the sheet closes.
  const take = (option?: string) => {
    c.choose(line.id, option)
    onClose()
  }
  // Withdrawing looks at held, as there must be a stored answer to remove, whereas saving looks at
  // selected. If the one needed is undefined, a message appears and the sheet stays open. An
  // option used by another line gets no tap handler, besides being marked as disabled.
  return (
    <>
      <View style={styles.heading}>
        <AppText role="heading" variant="headlineLarge" style={styles.title}>
          Pilih Jawabanmu
        </AppText>
        <CustomButtonAction
          label="Batal Pilih"
          onPressed={() => (held === undefined ? MessageUtils.failed(NONE) : take())}
        />
      </View>
      <View role="radiogroup" aria-label="Pilih Jawabanmu" style={styles.options}>
        {soal.pilihan.map(({ id, label }) => {
          const isUsed = others.includes(id)
          return (
            <CustomOnTap
              key={id}
              role="radio"
              aria-checked={id === selected}
              aria-disabled={isUsed}
              onTap={isUsed ? undefined : () => setSelected(id)}
              style={[styles.option, id === selected && styles.selected, isUsed && isStruck && styles.used]}
            >
              <AppText variant="bodyLarge" style={isUsed && isStruck && styles.struck}>
                {label || '-'}
              </AppText>
              {isUsed && !isStruck && <AppText color="inverseSurface">Sudah dipilih dijawaban lain</AppText>}
            </CustomOnTap>
          )
        })}
      </View>
      <CustomButtonPrimary
        label="Simpan Jawaban"
        onPressed={() => (selected === undefined ? MessageUtils.failed(NONE) : take(selected))}
      />
    </>
  )
}

/**
 * The bullet, the words and the gap share one middle line. The words have 12 of padding and half
 * of a line height of 20, which is 22, the same as half of the gap's minimum height of 44. The
 * bullet is 6 high, so its top belongs at 22 less 3, which is 19. Changing one of these numbers
 * means changing the others.
 */
const useStyles = themed((colors) => ({
  question: { padding: Sizes.size12, borderWidth: 1, borderRadius: Sizes.radiusSmall, borderColor: colors.surfaceTint },
  sentence: { flexDirection: 'row', gap: Sizes.size12 },
  dot: {
    width: Sizes.size6,
    height: Sizes.size6,
    marginTop: 19,
    borderRadius: Sizes.size3,
    backgroundColor: colors.onSurface,
  },
  parts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: Sizes.size8 },
  // The first line stands beside the middle of the gap.
  words: { paddingVertical: 12, lineHeight: 20 },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size8,
    minHeight: 44,
    maxWidth: '100%',
    paddingHorizontal: Sizes.size12,
    paddingVertical: Sizes.size8,
    borderWidth: 1,
    borderRadius: Sizes.radiusSmall,
    borderColor: colors.primary,
  },
  chosen: { flexGrow: 1, flexShrink: 1 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  title: { flex: 1 },
  options: { gap: Sizes.size8 },
  option: {
    gap: Sizes.size4,
    minHeight: 48,
    justifyContent: 'center',
    padding: Sizes.size12,
    borderWidth: 1,
    borderRadius: Sizes.radiusSmall,
    borderColor: colors.outline,
  },
  selected: { borderColor: colors.primary },
  used: { backgroundColor: colors.surfaceTint },
  struck: { textDecorationLine: 'line-through' },
}))
