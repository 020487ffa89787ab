/*
 * Lays out one event as a row: the picture first, then a column with status, name, day and field
 * of activity, and a menu at the end. Picture and texts share one handler that opens the event,
 * while children and menu stand outside both tap areas, so touching them does not open it. The
 * caller supplies the day as finished text and fills the optional slots.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { bukaKegiatan, type DariDaftar } from '../controllers/detail_kegiatan_controller'

type Props = {
  kegiatan: DariDaftar
  /** Its day, in words. */
  tanggal: string
  /** Stands above the name. */
  status?: ReactNode
  /** Beside the name. */
  menu?: ReactNode
  /** Further lines, which can be tapped by themselves. */
  children?: ReactNode
}

/** An event in a list; a tap opens it. */
export function BarisKegiatan({ kegiatan, tanggal, status, menu, children }: Props) {
  const { nama, foto_kegiatan, bidang_kegiatan } = kegiatan
  const styles = useStyles()
  // One handler serves two tap areas. The picture is hidden from screen readers and taken out of
  // the tab order, so that the event is announced and focused once, through its texts.
  const open = () => bukaKegiatan(kegiatan)
  return (
    <View style={styles.row}>
      <CustomOnTap aria-hidden tabIndex={-1} onTap={open} style={styles.picture}>
        <CustomImageNetwork imageUrl={foto_kegiatan} />
      </CustomOnTap>
      <View style={styles.column}>
        <CustomOnTap onTap={open} style={styles.texts}>
          {status}
          <AppText variant="headlineMedium" numberOfLines={2}>
            {nama}
          </AppText>
          <IconText icon="calendar" text={tanggal} />
          {!!bidang_kegiatan && <IconText icon="activity" text={bidang_kegiatan} />}
        </CustomOnTap>
        {children}
      </View>
      <About value={nama}>{menu}</About>
    </View>
  )
}

const useStyles = themed(() => ({
  row: { flexDirection: 'row', gap: Sizes.size12 },
  picture: { width: Sizes.size92, height: Sizes.size92, borderRadius: Sizes.radiusLarge, overflow: 'hidden' },
  column: { flex: 1 },
  texts: { gap: Sizes.size4 },
}))
