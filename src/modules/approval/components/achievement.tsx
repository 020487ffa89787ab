/*
 * Shows one requirement with its state: open to an answer, approved, refused or not sent. The
 * state is worked out from the item on each render, while the request and the deeds are only
 * handed on to the buttons. The generic parameter is the whole request, of which the item is one
 * part.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { type Deed, DeedButtons } from '@/components/appbars/deed_bar'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { Remote } from '@/state/remote'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { type Item, isWaiting, requirementOf } from '../controllers/answers'

/**
 * The deeds must be those made for this very item, since they act on the id they were made with.
 */
type Props<T> = {
  data: Remote<T>
  deeds: Deed<T>[]
  item: Item
  number?: number
  /** The back end takes the submission away from what was refused, and still lists it. */
  isRefusedWithout?: boolean
}

/** One requirement that a member has met, with the answer to it or the buttons to give one. */
export function Achievement<T>({ data, deeds, item, number, isRefusedWithout }: Props<T>) {
  const styles = useStyles()
  const { pengajuan } = item
  const requirement = requirementOf(item)
  // With number 2 the text starts with "2. "; without a number, or with 0, the requirement stands
  // alone.
  const text = number ? `${number}. ${requirement}` : requirement
  // The order matters. A submission with status 0 still waits even if it has an approval date, so
  // waiting is asked first; whatever submission is left then has a date to show. Refusal comes
  // after that, as it is told by a missing submission.
  return (
    <View style={styles.item}>
      <AppText variant="bodyLarge">{text}</AppText>
      {isWaiting(item) ? (
        <About value={text}>
          <DeedButtons data={data} deeds={deeds} />
        </About>
      ) : pengajuan ? (
        <State text={`Disetujui : ${DateHelper.simpleDate(pengajuan.tanggal_persetujuan)}`}>
          <Icon name="done" color="secondary" />
        </State>
      ) : isRefusedWithout ? (
        <State text="Ditolak">
          <CustomSvgAsset assetPath={DirectoryAsset.closeBulk} />
        </State>
      ) : (
        <State text="Belum diajukan" />
      )}
    </View>
  )
}

function State({ text, children }: { text: string; children?: ReactNode }) {
  const styles = useStyles()
  return (
    <View style={styles.state}>
      <AppText color="surface" style={styles.text}>
        {text}
      </AppText>
      {children}
    </View>
  )
}

/**
 * The text takes the free width and so pushes the mark to the far edge; the minimum height keeps
 * rows without a mark from being lower.
 */
const useStyles = themed((colors) => ({
  item: { gap: Sizes.size12, paddingBottom: Sizes.size16, borderBottomWidth: 1, borderColor: colors.surfaceTint },
  state: { flexDirection: 'row', alignItems: 'center', minHeight: Sizes.size24 },
  text: { flex: 1 },
}))
