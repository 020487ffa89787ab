/*
 * Draws the menu tiles of an event and ties each one to a target of the guided tour. The tiles
 * follow from acara.isAdmin: organisers get one for participants, and their Ruang Giat leads
 * elsewhere. Evaluasi is the tile that asks first: a bottom sheet offers two kinds, and the choice
 * either ends in a message or goes on to the evaluation page.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import type { IconName } from '@/components/buttons/button_frame'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { Icon } from '@/components/media/icon'
import { OptionItemBottomSheetWidget } from '@/components/submenu/option_item_bottom_sheet_widget'
import { SubmenuWidget } from '@/components/submenu/submenu_widget'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { TargetKey } from '@/controllers/tutorial/tours'
import type { PagedList } from '@/state/paged_list'
import { DialogUtils } from '@/utils/dialog_utils'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { Acara } from '../models/acara_model'
import type { GiatLevelJadwalModel } from '../models/sesi_giat_model'

/**
 * The tile itself gets open, while targetKey and onNext go to the tour wrapper around it, so an
 * ordinary tap does not run onNext.
 */
type Tile = { label: string; icon: IconName; targetKey: TargetKey; open: () => unknown; onNext?: () => unknown }

/** What there is to do in an event. */
export const MenuGiatVantrelSection = observer(function MenuGiatVantrelSection({
  acara,
  hariIni,
}: {
  acara: Acara
  /** Absent until it is known what the person does. */
  hariIni?: PagedList<GiatLevelJadwalModel>
}) {
  const styles = useStyles()
  const { isAdmin } = acara
  const evaluasi = async () => {
    const type = await askEvaluasi()
    // Stops only when the list is known to be empty. A participant with isKnown true and 0 rows
    // gets the message; while hariIni is absent or not yet known, empty rows prove nothing and the
    // page opens. Organisers and the general evaluation are not held back.
    if (type === 'giat-vantrel' && !isAdmin && hariIni?.isKnown && !hariIni.rows.length)
      return DialogUtils.showInfoDialog({
        message: 'Belum ada giat yang diikuti',
        image: DirectoryAsset.closeBulk,
      })
    // Closing the sheet without a choice leaves no type, and then nothing opens.
    if (type) return Nav.to('/giat-evaluasi', { acara, type })
  }
  // The label is the same for everybody, but organisers come to the schedule and participants to
  // the page of their own programme.
  const openRuang = () => Nav.to(isAdmin ? '/giat-jadwal' : '/giat-ruang-giat', acara)
  // Kept apart so that it can be spread into second place for organisers alone: they see five
  // tiles, others four.
  const peserta: Tile = {
    label: 'Peserta Giat',
    icon: 'id-card',
    targetKey: 'giat/peserta',
    open: () => Nav.to('/giat-peserta', acara),
  }
  const tiles: Tile[] = [
    { label: 'Ruang Giat', icon: 'activity', targetKey: 'giat/ruang', open: openRuang },
    ...(isAdmin ? [peserta] : []),
    { label: 'Evaluasi', icon: 'post', targetKey: 'giat/evaluasi', open: evaluasi },
    { label: 'Bantuan', icon: 'phone', targetKey: 'giat/bantuan', open: () => Nav.to('/giat-bantuan', acara) },
    {
      label: 'Peta',
      icon: 'place',
      targetKey: 'giat/peta',
      // This route takes the id alone, where the tiles above hand over the whole event.
      open: () => Nav.to('/giat-peta', acara.id),
      // The tour of organisers goes on among the events that they manage.
      onNext: isAdmin ? () => Nav.to('/giat-kelola-list') : undefined,
    },
  ]
  return (
    <View style={styles.tiles}>
      {tiles.map(({ label, icon, targetKey, open, onNext }) => (
        <SowcaseWidgetFunc key={label} targetKey={targetKey} onNext={onNext}>
          <SubmenuWidget label={label} iconData={icon} onPressed={open} />
        </SowcaseWidgetFunc>
      ))}
    </View>
  )
})

/**
 * The value given to close becomes the result of the awaited call in evaluasi.
 */
const askEvaluasi = () =>
  showCustomBottomSheetTitle<'giat-vantrel' | 'umum'>((close) => {
    // Because of as const, type and icon stay literals. As plain strings they would not fit the
    // two kinds that close accepts.
    const kinds = [
      { icon: 'activity', type: 'giat-vantrel', label: 'Giat Vantrel', about: 'Evaluasi terkait giat yang di ikuti' },
      { icon: 'post', type: 'umum', label: 'Umum', about: 'Evaluasi bersifat umum' },
    ] as const
    return (
      <>
        {kinds.map(({ icon, type, label, about }) => (
          <OptionItemBottomSheetWidget
            key={type}
            item={{ icon: <Icon name={icon} color="primary" />, label, about, onTap: () => close(type) }}
          />
        ))}
      </>
    )
  }, 'Evaluasi')

const useStyles = themed(() => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around', rowGap: Sizes.size16 },
}))
