/*
 * Opens a dialog with the rules for proposing awards and leaves it by its button or by a tap
 * outside. The rules are plain data; TataCara numbers them by position, letters their parts and
 * draws each through Line, so the marks are never written in the texts. The title and the button
 * stay in place while the rules scroll between them.
 */
import { ScrollView, View } from 'react-native'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { AppText } from '@/components/label/app_text'
import { openDialog } from '@/utils/overlay'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * The parts are lettered points under a rule. A rule without them is drawn as a single line, since
 * TataCara falls back to an empty list.
 */
type Rule = { text: string; parts?: string[] }

/**
 * The order here is the numbering: the first entry is shown as '1.' and the eighth as '8.', so
 * moving one renumbers the rest. The texts double as React keys, so no two rules may be worded
 * alike, nor two parts of one rule. A rule can have three parts at most, because the letters are
 * picked from 'abc'; a fourth would be marked 'undefined.'.
 */
const rules: Rule[] = [
  {
    text: 'Pengusul mengisi format usulan kepada Kwartir diatasnya, melalui Dewan Kehormatan dan dengan persetujuan Ketua Kwartir disertai data yang diperlukan.',
  },
  {
    text: 'Format usulan Tanda Penghargaan Gerakan Vantrel Bagi Anggota Dewasa Vantrel dan Formulir Anggota Muda (Model : Pesdik), harus diisi secara lengkap dan jelas secara keseluruhan.',
    parts: [
      'Daftar riwayat hidup yang bersangkutan, riwayat pendidikan umum dan riwayat pendidikan kevantrelan, serta jabatan kevantrelan yang pernah dipegangnya.',
      'Data tentang perilaku, usaha, atau jasa dari yang bersangkutan, yang dikuatkan dengan bukti-bukti, pernyataan saksi, keterangan-keterangan, foto, rekaman, softcopy surat nikah (khusus bagi yang menikah di usia Golongan Anggota Muda), softcopy penghargaan ZEMKA sebelumnya (Wajib) dan data lainnya (dilampirkan).',
      'Pernyataan persetujuan dari Kwartir yang bersangkutan.',
    ],
  },
  {
    text: 'Mengupload dokumen/bukti pendukung yang menjadi persyaratan dari masing-masing penghargaan yang diajukan.',
  },
  { text: 'Form usulan Model : 06/Min dan Model : Pesdik serta dokumen-dokumen pendukung diupload ke Mervosa.' },
  { text: 'Pengusul hanya diperkenankan mengajukan satu jenis penghargaan dalam tahun yang sama.' },
  {
    text: 'Waktu pengusulan tanda penghargaan kepada pemegang wewenang secara berjenjang diatur sebagai berikut :',
    parts: [
      'Bulan Januari-Februari setiap tahunnya: Proses pengusulan di tingkat Kwarran dan Kwarcab',
      'Bulan Maret setiap tahunnya : Diterima oleh Kwartir Daerah untuk macam penghargaan Pancawarsa Utama, Melati, Darma Bakti, Wiratama, Karya Bakti, dan Teladan.',
      'Bulan April setiap tahunnya : Diterima oleh Kwartir Daerah untuk macam penghargaan Pancawarsa (I s.d IX).',
    ],
  },
  {
    text: 'Apabila usulan diterima oleh Kwartir setelah batas waktu tersebut diatas, maka akan diproses pada tahun berikutnya. (TIDAK ADA Toleransi).',
  },
  {
    text: 'Pengusul yang menyampaikan berkas tidak sesuai dengan Tata Cara Pengusulan Tanda Penghargaan Gerakan Vantrel ini, tidak akan diproses oleh Kwartir (DITOLAK).',
  },
]

/** How the movement wants awards to be proposed. */
export const showTutorial = () => openDialog((close) => <TataCara onClose={() => close()} />, { isLeftByTap: true })

function TataCara({ onClose }: { onClose: () => void }) {
  const styles = useStyles()
  // Only the ScrollView holds the rules, so the button to close remains reachable however long
  // they get. The list and listitem roles tell screen readers where each rule begins, and its
  // parts lie inside the same item.
  return (
    <View style={styles.card}>
      <AppText role="heading" variant="headlineLarge" color="primary" style={styles.title}>
        Tata Cara pengusulan Tanda Penghargaan Gerakan Vantrel
      </AppText>
      <ScrollView style={styles.body}>
        <View role="list" style={styles.rules}>
          {rules.map(({ text, parts = [] }, index) => (
            <View key={text} role="listitem" style={styles.rules}>
              <Line mark={`${index + 1}.`} text={text} />
              {parts.map((part, place) => (
                <View key={part} style={styles.part}>
                  <Line mark={`${'abc'[place]}.`} text={part} />
                </View>
              ))}
            </View>
          ))}
        </View>
      </ScrollView>
      <CustomButtonOutline label="Tutup" onPressed={onClose} />
    </View>
  )
}

function Line({ mark, text }: { mark: string; text: string }) {
  const styles = useStyles()
  // The mark has a fixed width and the text takes the rest, so wrapped lines stay in the text
  // column and do not run under the number.
  return (
    <View style={styles.line}>
      <AppText variant="bodyLarge" style={styles.mark}>
        {mark}
      </AppText>
      <AppText variant="bodyLarge" style={styles.text}>
        {text}
      </AppText>
    </View>
  )
}

/**
 * The card grows to 85% of the height at most. The body may shrink, so it is the rules that give
 * up space and scroll, and not the title or the button. The indent of a part, size28, goes with
 * the mark width size20 plus the gap size8, which puts its letter under the text of the rule;
 * change these three together.
 */
const useStyles = themed((colors) => ({
  card: {
    width: '90%',
    maxHeight: '85%',
    gap: Sizes.size16,
    padding: Sizes.paddingHorizontalPage,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.background,
  },
  title: { textAlign: 'center' },
  body: { flexShrink: 1, borderTopWidth: 1, borderBottomWidth: 1, borderColor: colors.surfaceTint },
  rules: { gap: Sizes.size12, paddingVertical: Sizes.size6 },
  line: { flexDirection: 'row', gap: Sizes.size8 },
  mark: { width: Sizes.size20 },
  text: { flex: 1 },
  part: { paddingLeft: Sizes.size28 },
}))
