/*
 * Shows one archive entry of a memo as a card, with its date, name, number and description above a
 * grid of its files. Each file becomes a cell that shows a picture or, for other types, an icon
 * with the name, and opens the document on a tap.
 */
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { DateHelper } from '@/utils/date_helper'
import { extensionOf, nameOf } from '@/utils/file_names'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openDocument } from '../../components/documents'
import type { ArsipNotaModel, Lampiran } from '../../models/arsip_nota_model'

/** What was filed with a memo. */
export function ArsipCard({ arsip }: { arsip: ArsipNotaModel }) {
  const styles = useStyles()
  return (
    <Card>
      <AppText color="surface">{DateHelper.simpleDate(arsip.tanggal)}</AppText>
      <AppText variant="headlineLarge">{arsip.nama || '-'}</AppText>
      <AppText>{`Nomor Nota : ${arsip.no_nota || '-'}`}</AppText>
      {!!arsip.deskripsi && <AppText>{arsip.deskripsi}</AppText>}
      <View style={styles.files}>
        {arsip.lampirans.map((file, index) => (
          <FileCell key={file.id ?? index} file={file} />
        ))}
      </View>
    </Card>
  )
}

function FileCell({ file: { filename, lampiran_url_img: url = '' } }: { file: Lampiran }) {
  const styles = useStyles()
  // An empty file name also falls back to the one in the address. For the title of the opened
  // document the last extension is cut off: 'nota.v2.pdf' becomes 'nota.v2'. Whether a picture is
  // shown depends on the address, not on this name.
  const name = filename || nameOf(url)
  return (
    <CustomOnTap
      aria-label={name}
      onTap={() => openDocument({ filename, url }, name.replace(/\.\w+$/, ''))}
      style={styles.file}
    >
      {['png', 'jpg', 'jpeg'].includes(extensionOf(url)) ? (
        <CustomImageNetwork imageUrl={url} />
      ) : (
        <>
          <Icon name="file" size={Sizes.size40} color="primary" />
          <AppText numberOfLines={2} style={styles.name}>
            {name}
          </AppText>
        </>
      )}
    </CustomOnTap>
  )
}

/**
 * Two cells of 40% fit in a row and grow to fill it; a third would make 120% and wraps, and a lone
 * last cell takes the whole width. The hidden overflow clips pictures to the rounded corners.
 */
const useStyles = themed((colors) => ({
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size12 },
  file: {
    flexBasis: '40%',
    flexGrow: 1,
    height: Sizes.size120,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Sizes.size8,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.surfaceTint,
    overflow: 'hidden',
  },
  name: { textAlign: 'center', paddingHorizontal: Sizes.size8 },
}))
