/*
 * Draws one record as a card: a picture that can be opened, a heading with the name and a sign for
 * the approval, then rows with the details. The caller decides through `own` whether the card has
 * a menu; without it the card can only be read. The card changes nothing itself: the menu entries
 * either open the certificate or call back to the caller.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { TextRow } from '@/components/label/text_row'
import { type Option, OptionMenu } from '@/components/submenu/option_menu'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import { OpenablePicture } from '@/components/widgets/openable_picture'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { camelcaseTitle } from '@/utils/extention_utils'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { KegiatankursusModel } from '../models/kegiatankursus_model'

type Props = {
  record: KegiatankursusModel
  /** Only the member changes the own records. */
  own?: { onEdit: () => void; onDelete: () => void }
}

/**
 * The row 'Jenis' depends on the user of the session, not on the member whose record is shown: a
 * viewer who is not 'Dewasa' does not get it, whatever the record holds.
 */
export const KegiatanKursusItem = observer(function KegiatanKursusItem({ record, own }: Props) {
  const styles = useStyles()
  const { image_url, kegiatan, type, tanggal_terima, sebagai, tempat } = record
  return (
    <Card>
      <OpenablePicture imageUrl={image_url} label={`Gambar ${kegiatan?.name ?? 'kegiatan'}`} style={styles.picture} />
      <View style={styles.heading}>
        <AppText variant="headlineMedium" style={styles.name}>
          {kegiatan?.name}
        </AppText>
        <Status status={record.status_approve} />
        <About value={kegiatan?.name ?? ''}>{own && <OptionMenu items={optionsOf(record, own)} />}</About>
      </View>
      {session().user?.jenisAnggota === 'Dewasa' && <TextRow label="Jenis" value={camelcaseTitle(type)} />}
      <TextRow label="Tanggal Kegiatan" value={tanggal_terima} />
      <TextRow label="Sebagai" value={sebagai} />
      <TextRow label="Tempat Kegiatan" value={tempat} />
    </Card>
  )
})

function Status({ status }: { status: string }) {
  // Looks for a part of the text, with its case: 'Approved' gives 'Disetujui', but 'approved'
  // matches neither test and ends as waiting, like the default 'Pending'. If both words occur, the
  // approval wins because it is tested first.
  const [icon, label] = status.includes('Approved')
    ? [DirectoryAsset.success, 'Disetujui']
    : status.includes('Rejected')
      ? [DirectoryAsset.closeBulk, 'Ditolak']
      : [DirectoryAsset.infoYellow, 'Menunggu persetujuan']
  // The icon has no text of its own, so the label tells a screen reader the state.
  return (
    <View role="img" aria-label={label}>
      <CustomSvgAsset assetPath={icon} width={Sizes.size24} />
    </View>
  )
}

function optionsOf({ sertifikat }: KegiatankursusModel, { onEdit, onDelete }: NonNullable<Props['own']>): Option[] {
  const showCertificate = () =>
    Nav.to('/preview-pdf-url-page', { path: sertifikat, title: 'Sertifikat', isDownloadable: true })
  const certificate: Option = {
    text: 'Sertifikat',
    code: 'sertifikat',
    icon: 'file',
    color: 'primary',
    run: showCertificate,
  }
  // The certificate comes first, and only if the record names one: three entries with a
  // `sertifikat`, two without.
  return [
    ...(sertifikat ? [certificate] : []),
    { text: 'Ubah', code: 'ubah', icon: 'edit', color: 'primary', run: onEdit },
    { text: 'Hapus', code: 'delete', icon: 'trash', color: 'error', run: onDelete },
  ]
}

const useStyles = themed(() => ({
  picture: { height: Sizes.size120, borderRadius: Sizes.radiusSmall, overflow: 'hidden' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  name: { flex: 1 },
}))
