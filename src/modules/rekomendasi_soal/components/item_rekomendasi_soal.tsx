/*
 * Draws one proposal as a card whose text opens the detail page. The actions decide between two
 * looks: with them the card offers editing and deleting, without them it shows the points and the
 * number of questions taken. It changes nothing itself, as the callbacks belong to whoever draws
 * it.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CardRow } from '@/components/frame/card'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { GameLabel } from '@/modules/game/components/game_label'
import { getPostTime2 } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { ItemRekomendasiSoalModel } from '../models/item_rekomendasi_soal_model'

type Props = {
  item: ItemRekomendasiSoalModel
  /** Without them it tells how many of its questions were taken. */
  actions?: { onEdit: () => void; onDelete: () => void }
}

export const ItemRekomandasiSoal = observer(function ItemRekomandasiSoal({ item, actions }: Props) {
  const styles = useStyles()
  // kategori and golongan are optional, and each line drops out without its value. The label
  // around the options joins what is there: "Matematika" and "Siaga" give "Matematika, Siaga", and
  // a missing one leaves no stray comma.
  const { kategori, golongan, created_at, total_point_accepted, rekomendasi_soal_count } = item
  return (
    <CardRow style={styles.card}>
      <CustomOnTap onTap={() => Nav.to('/detail-soal-page', item.id)} style={styles.lines}>
        {kategori && <AppText variant="headlineMedium">{kategori.description}</AppText>}
        {golongan && <AppText color="inverseSurface">{`${golongan.name}   •   ${getPostTime2(created_at)}`}</AppText>}
        {!actions && (
          <View style={styles.labels}>
            <GameLabel type="Point" text={total_point_accepted} />
            <GameLabel type="Text" text={`Diterima ${rekomendasi_soal_count} soal`} />
          </View>
        )}
      </CustomOnTap>
      {actions && (
        <View style={styles.options}>
          <About value={[kategori?.description, golongan?.name].filter(Boolean).join(', ')}>
            <EditDeleteOption {...actions} />
          </About>
        </View>
      )}
    </CardRow>
  )
})

/**
 * The card has no padding because the tappable lines bring their own, which makes the space around
 * the text react to a tap as well.
 */
const useStyles = themed(() => ({
  card: { gap: 0, padding: 0 },
  lines: { flex: 1, gap: Sizes.size6, padding: Sizes.size16 },
  options: { paddingRight: Sizes.size12 },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size8 },
}))
