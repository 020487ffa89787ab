/*
 * Draws four kinds of question whose options are ticked on the page itself. All of them keep their
 * answers in the controller's dipilih map and change it through choose, but they differ in what
 * they use as the key. A single choice has one fixed key, a multiple choice uses the id of each
 * option, and the kinds with several lines use the id of the line. The sections are observers, so
 * a change in the map redraws them.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { HtmlView } from '@/components/media/html_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { SubMateriController } from '../../controllers/sub_materi_controller'
import { benarSalah, SATU } from '../../models/jenis_soal'
import type { SubMateri } from '../../models/materi_model'
import { SoalHeaderSub } from './soal_header_sub'

export type SoalProps = { c: SubMateriController; soal: SubMateri }

/** One option of the whole item. */
export const PgSection = observer(function PgSection({ c, soal }: SoalProps) {
  // SATU is the one key for the whole item, so a new choice takes the place of the old. Tapping
  // the chosen circle again passes undefined to withdraw it, whereas tapping the words can only
  // choose, never withdraw.
  const chosen = c.dipilih.get(SATU)
  return (
    <>
      <SoalHeaderSub hasInstruction soal={soal} />
      <View role="radiogroup" aria-label={soal.judul}>
        {soal.pilihan.map(({ id, label }) => (
          <Option
            key={id}
            isRound
            label={label}
            isChosen={id === chosen}
            onTap={() => c.choose(SATU, id === chosen ? undefined : id)}
            onLabel={() => c.choose(SATU, id)}
          />
        ))}
      </View>
    </>
  )
})

/** Any number of options. */
export const MultipeSelectSection = observer(function MultipeSelectSection({ c, soal }: SoalProps) {
  return (
    <>
      <SoalHeaderSub hasInstruction soal={soal} />
      <View>
        {soal.pilihan.map(({ id, label }) => {
          // Here the map works as a set, in which each ticked option stands under its own id. The
          // test is for the key alone, so choose has to remove the entry when it gets undefined; a
          // key kept with an undefined value would still look ticked.
          const isChosen = c.dipilih.has(id)
          return (
            <Option key={id} label={label} isChosen={isChosen} onTap={() => c.choose(id, isChosen ? undefined : id)} />
          )
        })}
      </View>
    </>
  )
})

/** Statements, each right or wrong. */
export const TrueFalseSection = observer(function TrueFalseSection({ c, soal }: SoalProps) {
  // Each line holds one of the two ids in benarSalah, and tapping the chosen one again sets it
  // once more, so a line cannot be emptied here. The column titles are hidden from screen readers
  // because the label of every circle already joins the title with the statement.
  const styles = useStyles()
  return (
    <>
      <SoalHeaderSub hasInstruction soal={soal} />
      <View>
        <View aria-hidden style={styles.row}>
          {benarSalah.map(({ id, label }) => (
            <AppText key={id} variant="labelLarge" color="primary" style={styles.column}>
              {label}
            </AppText>
          ))}
        </View>
        {soal.quiz.map((line) => (
          <View key={line.id} role="radiogroup" aria-label={line.soal} style={styles.row}>
            {benarSalah.map(({ id, label }) => (
              <Box
                key={id}
                isRound
                label={`${label}: ${line.soal}`}
                isChosen={c.dipilih.get(line.id) === id}
                onTap={() => c.choose(line.id, id)}
              />
            ))}
            <AppText variant="headlineMedium" style={styles.label}>
              {line.soal || '-'}
            </AppText>
          </View>
        ))}
      </View>
    </>
  )
})

/** Questions with options of their own. */
export const AssesmentSection = observer(function AssesmentSection({ c, soal }: SoalProps) {
  const styles = useStyles()
  return (
    <>
      <SoalHeaderSub hasInstruction soal={soal} />
      {soal.quiz.map((line) => {
        // Lines are answered independently, each under its own id, and a second tap on the chosen
        // option withdraws the answer for that line only.
        const chosen = c.dipilih.get(line.id)
        const name = `soal-${soal.id}-${line.id}`
        return (
          <View key={line.id} style={styles.question}>
            <View id={name}>
              <HtmlView html={line.judul} />
            </View>
            <View role="radiogroup" aria-labelledby={name}>
              {line.pilihan.map(({ id, label }) => (
                <Option
                  key={id}
                  isRound
                  label={label}
                  isChosen={id === chosen}
                  onTap={() => c.choose(line.id, id === chosen ? undefined : id)}
                />
              ))}
            </View>
          </View>
        )
      })}
    </>
  )
})

type BoxProps = { label: string; isChosen: boolean; isRound?: boolean; onTap: () => void }

function Box({ label, isChosen, isRound, onTap }: BoxProps) {
  // The shape and the spoken role both follow isRound: circles are radio buttons, for one choice
  // out of several, and squares are checkboxes.
  const name = isRound ? (isChosen ? 'chosen' : 'unchosen') : isChosen ? 'ticked' : 'unticked'
  return (
    <CustomOnTap
      role={isRound ? 'radio' : 'checkbox'}
      aria-checked={isChosen}
      aria-label={label || '-'}
      onTap={onTap}
      style={useStyles().box}
    >
      <Icon name={name} size={Sizes.size28} color={isChosen ? 'primary' : 'surface'} />
    </CustomOnTap>
  )
}

/** `onLabel` is for those options whose words can be tapped, too. */
function Option({ onLabel, ...box }: BoxProps & { onLabel?: () => void }) {
  // The words are hidden from screen readers because the box beside them already carries the same
  // label. Without onLabel, a tap on them does nothing.
  const styles = useStyles()
  return (
    <View style={styles.row}>
      <Box {...box} />
      <AppText aria-hidden variant="headlineMedium" onPress={onLabel} style={styles.label}>
        {box.label || '-'}
      </AppText>
    </View>
  )
}

/**
 * The columns are as wide as the boxes and stand in the same kind of row, which puts each title
 * above its circles. An icon of 28 centred in a box of 48 leaves 10 on either side, and the
 * negative margin takes that back on the left.
 */
const useStyles = themed(() => ({
  // The boxes begin where the text above them does.
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8, minHeight: 48, marginLeft: -10 },
  box: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  column: { width: 48, textAlign: 'center' },
  label: { flex: 1, paddingVertical: Sizes.size8 },
  question: { gap: Sizes.size8 },
}))
