/*
 * Collects small display pieces: cards, folded and titled sections, labels, status marks, icon
 * texts and label-value rows. The entries are stateless functions that pass fixed props, often
 * pairing a usual value with a missing or very long one so that both layouts can be compared. Tap
 * handlers are mostly empty functions, as nothing has to happen after a tap. Several entries share
 * the wrapping row style defined at the end.
 */
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { CustomFormView, CustomFormView2 } from '@/components/forms/custom_form_view'
import { Card, CardRow } from '@/components/frame/card'
import { FoldedCard } from '@/components/frame/folded_card'
import { Section } from '@/components/frame/section'
import { AppText } from '@/components/label/app_text'
import { CustomLabel, CustomLabelWithImage } from '@/components/label/custom_label'
import { CustomProgressLabel, StatusLabel } from '@/components/label/custom_progress_label'
import { HeaderInfo } from '@/components/label/header_info'
import { IconText } from '@/components/label/icon_text'
import { NumberDisc } from '@/components/label/number_disc'
import { TextRow } from '@/components/label/text_row'
import { TitleText } from '@/components/label/title_text'
import { VerifiedMark } from '@/components/label/verified_mark'
import { Icon } from '@/components/media/icon'
import { FileRow } from '@/components/widgets/file_row'
import { RoomText } from '@/components/widgets/room_text'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * One long text for the card, section, icon, row and form samples, so each shows how it copes with
 * a value that may need more than one line.
 */
const address = 'Bumi Perkemahan Pasirluhur, Kabupaten Bandung, Jawa Barat'

export default {
  'Card, CardRow': () => (
    <>
      <Card>
        <AppText variant="headlineMedium">Perkemahan Sabtu Minggu</AppText>
        <AppText>{address}</AppText>
      </Card>
      <CardRow onTap={() => {}}>
        <Icon name="file" color="primary" />
        <AppText style={{ flex: 1 }}>Panduan Perkemahan</AppText>
        <AppText color="secondary">Selesai</AppText>
        <AppText color="tertiary">Diproses</AppText>
      </CardRow>
    </>
  ),
  // The content is a function, not an element, so its text is built only when FoldedCard calls it.
  FoldedCard: () => (
    <FoldedCard heading={<AppText style={{ flex: 1 }}>Apa itu Gugus Depan?</AppText>}>
      {() => <AppText>Satuan pendidikan dan organisasi terdepan.</AppText>}
    </FoldedCard>
  ),
  Section: () => (
    <Section title="Sarana Prasarana" action={<CustomButtonAction label="Tambah" icon="add" onPressed={() => {}} />}>
      <AppText>{address}</AppText>
    </Section>
  ),
  FileRow: () => <FileRow title="Surat Tugas.pdf" hint="200 KB" onTap={() => {}} onDelete={() => {}} />,
  'CustomProgressLabel, StatusLabel': () => (
    <View style={useStyles().row}>
      <CustomProgressLabel status="Pending" />
      <CustomProgressLabel status="Rejected" />
      <CustomProgressLabel status="Approved" />
      <StatusLabel text="Sedang Berlangsung" color="primary" fill="primaryFill" />
    </View>
  ),
  'CustomLabel, CustomLabelWithImage': () => (
    <View style={useStyles().row}>
      <CustomLabel text="Admin Kwarda" />
      <CustomLabel text="Ruang Giat" showArrow />
      <CustomLabel text="3 Kwarda" isTicked />
      <CustomLabelWithImage text="Anggota" assetPath={DirectoryAsset.atas} />
    </View>
  ),
  // The second TitleText has no text at all and shows what remains when a name is missing.
  TitleText: () => (
    <>
      <TitleText text="Budi Santoso" />
      <TitleText />
    </>
  ),
  // The mark is a child of the text itself, so it follows the last word of a name that wraps,
  // instead of standing beside the whole block.
  VerifiedMark: () => (
    <AppText variant="headlineLarge">
      Kwartir Cabang Kabupaten Hulu Sungai Selatan
      <VerifiedMark />
    </AppText>
  ),
  // The discs hold one digit at the default size and four digits at a set size, to compare how a
  // short and a long number fit.
  NumberDisc: () => (
    <View style={useStyles().row}>
      <NumberDisc color="error">
        <AppText color="white">3</AppText>
      </NumberDisc>
      <NumberDisc color="onPrimary" size={Sizes.size30}>
        <AppText variant="headlineMedium">1024</AppText>
      </NumberDisc>
    </View>
  ),
  // `value` takes a number or a string. A shortened count such as '1,2 rb' is written out by the
  // caller.
  HeaderInfo: () => (
    <View style={useStyles().row}>
      <HeaderInfo value={12} label="Posting" />
      <HeaderInfo value="1,2 rb" label="Pengikut" />
    </View>
  ),
  IconText: () => (
    <>
      <IconText icon="calendar" text="17 Agustus 2023" />
      <IconText icon="place" text={address} />
      <IconText isLink icon="link" text="https://rapat.mervosa.test/kelas" />
    </>
  ),
  // 'Sebagai' is given without a value, next to a short and a long one.
  TextRow: () => (
    <View>
      <TextRow label="Nama" value="Budi Santoso" />
      <TextRow label="Tempat kegiatan" value={address} />
      <TextRow label="Sebagai" />
    </View>
  ),
  // The online room carries a link and a code in brackets within one string, while the offline one
  // is a plain place name.
  RoomText: () => (
    <>
      <RoomText isOnline={false} room="Sanggar Vantrel" />
      <RoomText isOnline room="https://rapat.mervosa.test/kelas (kode 4417)" />
    </>
  ),
  'CustomFormView, CustomFormView2': () => (
    <>
      <CustomFormView label="Gugus Depan" value="Jakarta Pusat 01.001" />
      <CustomFormView label="Situs" value="contoh.id" isLink />
      <CustomFormView label="Telepon" />
      <CustomFormView2 label="Alamat" value={address} />
    </>
  ),
}

/**
 * The entries above may use this constant because they read it while rendering, after the module
 * has finished loading. `flexWrap` moves labels that don't fit to a new line, and `gap` spaces
 * both the items and those lines.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Sizes.size12 },
}))
