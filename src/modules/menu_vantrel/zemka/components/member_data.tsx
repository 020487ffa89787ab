import { View } from 'react-native'
import { EntryTable } from '@/components/forms/entry_list'
import { type RecordRow, RecordRows } from '@/components/forms/record_rows'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { shownFile } from '@/models/file_model'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openWebPage } from '@/utils/utility'
import type { DetailPengajuanModel } from '../models/detail_pengajuan_model'

type Props = { data: DetailPengajuanModel }

/** Where the award does not say for whom it is, its proposal does: only young members name their parents. */
const isMuda = ({ penghargaan, nama_ayah, nama_ibu }: DetailPengajuanModel) =>
  (penghargaan?.id_jenis_anggota ?? (nama_ayah || nama_ibu ? 1 : 2)) === 1
const day = DateHelper.simpleDate
const capitalised = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase()

const adultRows = (data: DetailPengajuanModel): RecordRow[] => [
  ['Jabatan diluar vantrel (saat ini)', data.jabatan_luar],
  ['Jabatan dalam vantrel (saat ini)', data.jabatan_dalam],
  ['Tanggal diangkat/ dikukuhkan sebagai anggota Dewasa Gerakan Vantrel', day(data.tanggal_lantik)],
  ['Kewarganegaraan', data.kewarganegaraan],
]
const spouseRows = ({ nama_pasanagan, usia_nikah }: DetailPengajuanModel): RecordRow[] => [
  !!nama_pasanagan && ['Nama Istri/Suami', nama_pasanagan],
  usia_nikah !== 0 && ['Usia Saat Nikah Pertama Kali', usia_nikah],
]
const parentRows = ({ nama_ayah, nama_ibu }: DetailPengajuanModel): RecordRow[] => [
  ['Nama Ayah', nama_ayah],
  ['Nama Ibu', nama_ibu],
]

/** Who is proposed, by whom, and why. */
export function PersonalData({ data }: Props) {
  const styles = useStyles()
  const isYoung = isMuda(data)
  const { jenis_kelamin, lampiran, file_pendukung, tautan_pendukung: link } = data
  return (
    <>
      <Approvals data={data} />
      {data.catatans.map(({ id, catatan, create_by }, index) => (
        <View key={id ?? index} style={styles.lines}>
          <AppText color="inverseSurface">{`Catatan dari ${create_by?.nama ?? '-'}`}</AppText>
          <AppText variant="headlineMedium">{catatan}</AppText>
        </View>
      ))}
      {lampiran && <Attachment label="Bukti Syarat" file={lampiran} />}
      <RecordRows
        rows={[
          ['Tempat Tanggal Lahir', `${data.tempat_lahir}, ${day(data.tanggal_lahir)}`],
          ['Nomor Induk Kependudukan', data.nik],
          ...(isYoung ? [] : adultRows(data)),
          ['Jenis Kelamin', isYoung ? capitalised(jenis_kelamin) : jenis_kelamin],
          ['Agama', data.agama?.name],
          ['Golongan Darah', data.golongan_darah?.name],
          ...(isYoung ? parentRows(data) : spouseRows(data)),
          ['Alamat', data.alamat],
        ]}
      />
      <AppText role="heading" variant="headlineLarge" color="primary" style={styles.part}>
        Kwartir
      </AppText>
      {data.tingkatan === 'dolvek' && <AppText variant="headlineMedium">Dolvek</AppText>}
      <RecordRows
        rows={[
          data.kwarda && ['Kwarda', data.kwarda.nama],
          data.kwarcab && ['Kwarcab', data.kwarcab.nama],
          data.kwarran && ['Kwarran', data.kwarran.nama],
          data.gudep && ['Gudep/Basis', data.gudep.nama],
        ]}
      />
      <View style={styles.part} />
      <RecordRows
        rows={[
          ['Syarat yang Telah Dipenuhi', isYoung ? data.uraian_syarat : data.syarat_terakhir],
          ['Uraian Perbuatan', data.uraian_perbuatan],
          ['Keterangan Lain', data.keterangan_lainnya],
        ]}
      />
      {file_pendukung && <Attachment label="Lampiran Pendukung" file={file_pendukung} />}
      {link && (
        <View>
          <AppText color="inverseSurface">Tautan Pendukung</AppText>
          <CustomOnTap role="link" onTap={() => openWebPage(withScheme(link))} style={styles.link}>
            <AppText variant="labelLarge" color="primary">
              {link}
            </AppText>
          </CustomOnTap>
        </View>
      )}
    </>
  )
}

/** People write addresses as they say them. */
const withScheme = (address: string) => (/^https?:\/\//i.test(address) ? address : `https://${address}`)

function Attachment({ label, file }: { label: string; file: string }) {
  const styles = useStyles()
  return (
    <View style={styles.lines}>
      <AppText color="inverseSurface">{label}</AppText>
      <AttachmentCard file={shownFile({ file })} />
    </View>
  )
}

/** The councils that have approved. */
function Approvals({ data: { kwarcab_verified, kwarda_verified, dolvek_verified } }: Props) {
  const styles = useStyles()
  const bodies = Object.entries({ Kwarcab: kwarcab_verified, Kwarda: kwarda_verified, Dolvek: dolvek_verified })
  if (!bodies.some(([, body]) => body)) return null
  return (
    <View style={styles.approved}>
      <View style={styles.heading}>
        <Icon name="tick-square" color="secondary" />
        <AppText variant="headlineMedium">Penghargaan Disetujui</AppText>
      </View>
      <AppText variant="labelLarge">Disetujui Oleh</AppText>
      {bodies.map(
        ([level, body]) =>
          body && (
            <View key={level} style={styles.heading}>
              <AppText variant="bodyLarge" style={styles.level}>
                {level}
              </AppText>
              <AppText variant="bodyLarge" style={styles.text}>{`: ${body.nama}`}</AppText>
            </View>
          ),
      )}
    </View>
  )
}

type Line = { title: string; text: string; proof?: string }

/** What the member has done before, with the proofs. */
export function LampiranData({ data }: Props) {
  const isYoung = isMuda(data)
  return (
    <>
      <InfoCard
        heads={['Riwayat Pendidikan', 'Ijazah']}
        lines={data.pendidikans.map(({ nama_sekolah, pendidikan, tahun_masuk, tahun_lulus, izajah }) => ({
          title: nama_sekolah,
          text: dotted(pendidikan?.name, years(tahun_masuk, tahun_lulus)),
          proof: izajah,
        }))}
      />
      <InfoCard
        heads={['Pendidikan Kevantrelan', 'Bukti']}
        lines={data.kevantrelans.map(({ kursus, sebagai, tanggal_terima, link_bukti }) => ({
          title: kursus,
          text: dotted(sebagai, day(tanggal_terima)),
          proof: link_bukti,
        }))}
      />
      {isYoung ? (
        <>
          <InfoCard
            heads={['Kursus Keterampilan', 'Bukti']}
            lines={data.kursus.map(({ nama_kursus, sebagai, tanggal, bukti }) => ({
              title: nama_kursus,
              text: dotted(sebagai, day(tanggal)),
              proof: bukti,
            }))}
          />
          <InfoCard
            heads={['Golongan & Tingkat TKU', 'Bukti']}
            lines={data.tku.map(({ description, tempat, tanggal, bukti }) => ({
              title: description,
              text: dotted(tempat, day(tanggal)),
              proof: bukti,
            }))}
          />
          <InfoCard
            heads={['Tanda Kecakapan Khusus', 'Bukti']}
            lines={data.tkk.map(({ jenis, tingkat, tanggal_terima, bukti }) => ({
              title: jenis?.name ?? '-',
              text: dotted(tingkat?.name, day(tanggal_terima)),
              proof: bukti,
            }))}
          />
        </>
      ) : (
        <InfoCard
          heads={['Riwayat Jabatan', 'SK']}
          lines={data.jabatans.map(({ jabatan, tempat, tahun_mulai, tahun_selesai, sk }) => ({
            title: jabatan,
            text: dotted(tempat, years(tahun_mulai, tahun_selesai)),
            proof: sk,
          }))}
        />
      )}
      <InfoCard
        heads={['Riwayat Penghargaan', 'Bukti']}
        lines={data.penghargaans.map(({ penghargaan, nomor_sk, tanggal_terima, link_bukti }) => ({
          title: penghargaan?.name ?? '-',
          text: dotted(nomor_sk, day(tanggal_terima)),
          proof: link_bukti,
        }))}
      />
    </>
  )
}

const dotted = (text = '-', date: string) => `${text} •  ${date}`
const years = (from?: number, until?: number) => `${from ?? '-'} - ${until ?? '-'}`
const kind = {
  line: ({ title, text, proof }: Line) => ({ title, text, proof: proof ? { file: proof } : undefined }),
}

const InfoCard = ({ heads, lines }: { heads: [string, string]; lines: Line[] }) =>
  lines.length > 0 && <EntryTable kind={kind} heads={heads} entries={lines} />

/** Who it is about, whichever part is open. */
export const MemberHeading = ({ data: { nama, nta, penghargaan } }: Props) => (
  <Card>
    <AppText role="heading" variant="headlineLarge">
      {nama}
    </AppText>
    <AppText color="inverseSurface">{`${nta}  •  ${penghargaan?.name ?? '-'}`}</AppText>
  </Card>
)

const useStyles = themed((colors) => ({
  lines: { gap: Sizes.size8 },
  part: { paddingTop: Sizes.size16, borderTopWidth: 1, borderColor: colors.surfaceTint },
  link: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  approved: {
    gap: Sizes.size8,
    padding: Sizes.size16,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.secondary,
    backgroundColor: `${colors.secondary}1A`,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  level: { width: Sizes.size60 },
  text: { flex: 1 },
}))
