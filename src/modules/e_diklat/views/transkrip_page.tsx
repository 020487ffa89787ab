/*
 * Lists the participants of a training with their marks, and offers the weights sheet, a download
 * and a recalculation of the marks. The outer page checks is_admin and shows the refusal page to
 * others; Transkrip does the rest with the controller of that training. PeoplePage receives the
 * people, the column headings and the row, and a tap opens the transcript of that person.
 */
import { useCallback } from 'react'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { IconButton } from '@/components/buttons/icon_button'
import { AppText } from '@/components/label/app_text'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { PeoplePage } from '../components/people_page'
import { handlePresentase } from '../components/weights_sheet'
import { TranskripController } from '../controllers/transkrip_controller'
import { markText, type TranskripModel } from '../models/transkrip_model'

/** The marks of all who take part in a training, for those who run it. */
export default function TranskripPage({ arg }: PageProps<'/transkrip-page'>) {
  // The hooks live in Transkrip, not here, so they are not run behind a condition, and the
  // controller is not asked for when access is denied.
  return arg.is_admin ? <Transkrip arg={arg} /> : <DenyAccessPage />
}

function Transkrip({ arg: { id, nama } }: PageProps<'/transkrip-page'>) {
  const styles = useStyles()
  const { people, refreshScore, unduh } = useController(TranskripController, id)
  // The whole transkrip travels with the route, and the detail page takes its name and figures
  // from it instead of from what it loads. The function keeps its identity until the training's id
  // or name changes, so a redraw of the page alone does not give the list a new row.
  const row = useCallback(
    (transkrip: TranskripModel) => (
      <Participant transkrip={transkrip} onTap={() => Nav.to('/transkrip-detail-page', { id, nama, transkrip })} />
    ),
    [id, nama],
  )
  // The headings use the same column styles as the rows in Participant. A change to one of those
  // styles moves both, which keeps the columns in line.
  return (
    <PeoplePage
      isOfAll
      isDivided
      title="Transkrip"
      action={
        <>
          <CustomButtonAction label="Persentase Nilai" onPressed={() => handlePresentase(id)} />
          <IconButton
            icon="download"
            color="primary"
            size={Sizes.size20}
            label="Unduh Transkrip"
            onTap={() => unduh(nama)}
            isAtEnd
          />
        </>
      }
      people={people}
      end={
        <>
          <AppText>Perbarui Nilai</AppText>
          <CustomButtonAction label="Perbarui" icon="refresh" onPressed={refreshScore} />
        </>
      }
      head={
        <View style={[styles.row, styles.head]}>
          <AppText variant="headlineMedium" style={styles.name}>
            Nama
          </AppText>
          <AppText variant="headlineMedium" style={styles.kwartir}>
            Kwartir
          </AppText>
          <AppText variant="headlineMedium" style={styles.mark}>
            Nilai
          </AppText>
        </View>
      }
      row={row}
    />
  )
}

/**
 * The mark goes through markText just as the total on the detail page does, so the same value
 * reads the same in both places.
 */
function Participant({ transkrip, onTap }: { transkrip: TranskripModel; onTap: () => unknown }) {
  const styles = useStyles()
  const { nama, kontingen, total_nilai } = transkrip
  return (
    <CustomOnTap onTap={onTap} style={styles.row}>
      <AppText color="primary" numberOfLines={2} style={styles.name}>
        {nama}
      </AppText>
      <AppText style={styles.kwartir}>{kontingen}</AppText>
      <AppText variant="headlineMedium" style={styles.mark}>
        {markText(total_nilai)}
      </AppText>
    </CustomOnTap>
  )
}

/**
 * The flex numbers share out the width that is left after the gaps, as 5, 5 and 2 parts of 12.
 * With 240 points left, name and kwartir get 100 each and the mark 40. The full width of the row
 * is what makes these shares equal from one row to the next.
 */
const useStyles = themed((colors) => ({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 44 },
  head: { borderBottomWidth: 1, borderColor: colors.surfaceTint },
  name: { flex: 5 },
  kwartir: { flex: 5 },
  mark: { flex: 2, textAlign: 'right' },
}))
