/*
 * Shows one event from top to bottom: photos, labels, name, description, a block of facts, then
 * folded cards for attachments and the actual numbers of participants. Optional parts are left out
 * when their value is empty, so an event with little data gives a short page. The caller formats
 * the time span and names the organiser, while the planned number of participants is worked out
 * through rencanaPeserta. Judul is exported because other sections of the event use the same
 * heading.
 */
import { View } from 'react-native'
import { FoldedCard } from '@/components/frame/folded_card'
import { AppText } from '@/components/label/app_text'
import { CustomLabel } from '@/components/label/custom_label'
import { IconText } from '@/components/label/icon_text'
import { TextRow } from '@/components/label/text_row'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { pointIn } from '@/utils/map_point'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openMap, openWebPage } from '@/utils/utility'
import { type AktualPeserta, isDraft, type KegiatanModel, rencanaPeserta } from '../models/kegiatan_model'
import { FotoKegiatan } from './foto_kegiatan'

type Props = {
  kegiatan: KegiatanModel
  /** From when until when. */
  waktu: string
  penyelenggara?: string
}

/** What an activity is about, when and where. */
export function DetailKegiatan({ kegiatan, waktu, penyelenggara }: Props) {
  const styles = useStyles()
  const { foto_kegiatan, tingkatan_kegiatan, golongan_peserta, nama, deskripsi_kegiatan } = kegiatan
  const { bidang_kegiatan, url_kegiatan, lampiran, aktual_peserta } = kegiatan
  const peserta = rencanaPeserta(kegiatan)
  // The first entry is false unless the event is a draft, and the level may be empty or equal to
  // the name of a group. The Set drops duplicates, which would otherwise give two children the
  // same key, and falsy entries are skipped while rendering. A draft of level A with the groups A
  // and B shows Draft, A, B.
  const labels = [isDraft(kegiatan) && 'Draft', tingkatan_kegiatan, ...golongan_peserta.map(({ name }) => name)]
  return (
    <>
      <FotoKegiatan photos={foto_kegiatan} />
      <View style={styles.labels}>
        {[...new Set(labels)].map((label) => !!label && <CustomLabel key={label} text={label} />)}
      </View>
      <AppText role="heading" style={styles.title}>
        {nama}
      </AppText>
      {!!deskripsi_kegiatan && <AppText variant="bodyLarge">{deskripsi_kegiatan}</AppText>}
      <View style={styles.facts}>
        <IconText icon="calendar" text={waktu} />
        {penyelenggara && <IconText icon="building" text={penyelenggara} />}
        {!!bidang_kegiatan && <IconText icon="activity" text={bidang_kegiatan} />}
        {!!peserta && <IconText icon="person" text={`${peserta} Peserta`} />}
        <Lokasi kegiatan={kegiatan} />
        {!!url_kegiatan && (
          <CustomOnTap role="link" onTap={() => openWebPage(url_kegiatan)} hitSlop={12}>
            <IconText isLink icon="link" text={url_kegiatan} />
          </CustomOnTap>
        )}
      </View>
      {lampiran.length > 0 && (
        <FoldedCard heading={<Judul text="Lampiran" />}>
          {() => lampiran.map((file) => <AttachmentCard key={file} file={{ name: 'Lampiran', file }} />)}
        </FoldedCard>
      )}
      {aktual_peserta.length > 0 && (
        <FoldedCard heading={<Judul text="Aktual Jumlah Peserta" />}>
          {() => aktual_peserta.map((golongan) => <AktualSection key={golongan.nama_golongan} {...golongan} />)}
        </FoldedCard>
      )}
    </>
  )
}

/**
 * Takes the free width of its row, so that what stands beside it, such as an option menu, is
 * pushed to the end.
 */
export const Judul = ({ text }: { text: string }) => (
  <AppText variant="headlineLarge" style={{ flex: 1 }}>
    {text}
  </AppText>
)

function Lokasi({ kegiatan: { lokasi, latitude, longitude } }: { kegiatan: KegiatanModel }) {
  const styles = useStyles()
  // Both coordinates are joined into one text, such as "-6.2, 106.8", because pointIn reads a
  // point out of text. When it finds none, the place is still named but has no link to the map.
  const point = pointIn(`${latitude}, ${longitude}`)
  return (
    <View>
      <IconText icon="place" text={lokasi} />
      {point && (
        <CustomOnTap role="link" onTap={() => openMap(point.latitude, point.longitude)} hitSlop={12} style={styles.map}>
          <AppText variant="headlineMedium" color="primary">
            Lihat di Google Maps
          </AppText>
        </CustomOnTap>
      )}
    </View>
  )
}

/**
 * The name of the group is its key in the list above, so names have to differ within one event.
 */
const AktualSection = ({ nama_golongan, jumlah_putra, jumlah_putri }: AktualPeserta) => (
  <View>
    <AppText variant="headlineMedium">{nama_golongan}</AppText>
    <TextRow label="Putra" value={jumlah_putra} />
    <TextRow label="Putri" value={jumlah_putri} />
  </View>
)

/**
 * On the map link, alignSelf keeps the tap area as wide as its text instead of the whole row.
 */
const useStyles = themed(() => ({
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size8 },
  title: { fontSize: FontSize.size20, fontWeight: '700' },
  facts: { gap: Sizes.size12 },
  map: { alignSelf: 'flex-start', marginLeft: Sizes.size18 + Sizes.size8, paddingVertical: Sizes.size8 },
}))
