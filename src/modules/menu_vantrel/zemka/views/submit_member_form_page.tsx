/*
 * Decides whether the award form may be filled in, then draws it. ForProposer comes first, then
 * the period, then the user's own proposal: without an active period a PeriodCard is shown, and an
 * existing own proposal replaces the form. Isian lays out the sections, which share one
 * SubmitMemberFormController and bind their inputs to its two forms, anggota for the person, the
 * award and the proposing body, riwayat for history, texts and consent. c.isAnggotaMuda picks
 * which personal and history fields appear, and c.onCreatePengajuan submits.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { CustomTickField } from '@/components/forms/custom_tick_field'
import { EntriesField } from '@/components/forms/entry_list'
import { RegionFields } from '@/components/forms/region_fields'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { NetworkHelper } from '@/services/repository/network_helper'
import { ReferenceRepository } from '@/services/repository/reference_repository'
import { useController } from '@/state/registry'
import { Remote } from '@/state/remote'
import { getTimeNow } from '@/utils/clock'
import { digitsOnly } from '@/utils/input_formatters'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openWebPage } from '@/utils/utility'
import { Atau } from '../components/atau'
import { ForProposer } from '../components/for_admins'
import { NtaSection } from '../components/nta_section'
import { PengajuanMandiri } from '../components/pengajuan_mandiri_zemka'
import { Notice, PeriodCard } from '../components/period_card'
import { riwayatKinds } from '../components/riwayat_kinds'
import { showTutorial } from '../components/tata_cara'
import { listJenisKelamin, SubmitMemberFormController } from '../controllers/submit_member_form_controller'

const TITLE = 'Formulir'

/** Proposes a member for an award, or the person who fills it in. */
export default function SubmitMemberFormPage({ arg: jenis }: PageProps<'/submit-member-form'>) {
  return (
    <ForProposer title={TITLE} jenis={jenis}>
      {() => <Formulir jenis={jenis} />}
    </ForProposer>
  )
}

function Formulir({ jenis }: { jenis: PageProps<'/submit-member-form'>['arg'] }) {
  const c = useController(SubmitMemberFormController, jenis)
  return (
    <RemotePage title={TITLE} data={c.pelaksanaan}>
      {(periode) => {
        // Both cases end at the same card. With no period its name is the current year and its
        // status 'Belum Dimulai'; a period that is not active gives its own name and 'Belum
        // Mulai'.
        if (!periode?.is_active)
          return (
            <Page title={TITLE}>
              <PeriodCard
                name={periode?.name ?? `${getTimeNow().getFullYear()}`}
                status={periode ? 'Belum Mulai' : 'Belum Dimulai'}
              />
            </Page>
          )
        // Nested inside the first RemotePage, so the own proposal matters only once an active
        // period is known, and periode.name can be read below without a null check.
        return (
          <RemotePage title={TITLE} data={c.pengajuanMandiri}>
            {(own) =>
              own ? (
                <Page title={TITLE}>
                  <PengajuanMandiri name={periode.name} pengajuan={own} />
                </Page>
              ) : (
                <Isian c={c} />
              )
            }
          </RemotePage>
        )
      }}
    </RemotePage>
  )
}

type Props = { c: SubmitMemberFormController }

const Isian = observer(function Isian({ c }: Props) {
  // Reading setuju.value below, inside an observer, is what switches 'Simpan' on and off. The tick
  // itself is drawn by Setuju at the foot of the page.
  const { setuju } = c.riwayat.fields
  return (
    <Page
      title={TITLE}
      action={<CustomButtonAction label="Tata Cara" icon="info" onPressed={showTutorial} />}
      footer={<CustomButtonPrimary label="Simpan" enabled={setuju.value} onPressed={c.onCreatePengajuan} />}
    >
      <PageBody>
        <Part title="Nomor Tanda Anggota">
          <NtaSection c={c} />
        </Part>
        <Part title="Tanda Penghargaan">
          <Penghargaan c={c} />
        </Part>
        <Part title="Data Diri">
          <DataDiri c={c} />
        </Part>
        <Part title="Kwartir">
          <Kwartir c={c} />
        </Part>
        <Riwayat c={c} />
        <Uraian c={c} />
        <Setuju c={c} />
      </PageBody>
    </Page>
  )
})

/**
 * Gives a section its heading and spacing. Isian leaves Riwayat, Uraian and Setuju unwrapped;
 * Uraian uses it inside for the supporting files alone.
 */
function Part({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles()
  return (
    <View style={styles.part}>
      <AppText role="heading" variant="headlineLarge" color="primary">
        {title}
      </AppText>
      {children}
    </View>
  )
}

const Penghargaan = observer(function Penghargaan({ c }: Props) {
  const { penghargaan, lampiran } = c.anggota.fields
  // With no award chosen, the empty object yields no requirements and no is_syarat_file, so just
  // the dropdown is drawn. An award with two requirements and is_syarat_file set adds a notice of
  // two bullets and the upload field.
  const { tm_data_syarat_penghargaan: syarat = [], is_syarat_file } = penghargaan.value ?? {}
  return (
    <>
      <CustomDropdownSimple field={penghargaan} items={c.listPenghargaan} />
      {syarat.length > 0 && (
        <>
          <AppText variant="headlineMedium">Syarat yang harus dipenuhi</AppText>
          <Notice>
            {syarat.map(({ id, description }) => (
              <AppText key={id} variant="bodyLarge">{`• ${description}`}</AppText>
            ))}
          </Notice>
        </>
      )}
      {is_syarat_file && (
        <FileSlotsField field={lampiran} extensions={['pdf', 'jpg', 'jpeg', 'png']} maxSizeKb={2000} withCamera />
      )}
    </>
  )
})

/**
 * 1 January 1900, as Date counts months from 0. Both tanggal_lahir and tanggal_lantik start here.
 */
const BEGIN = new Date(1900, 0, 1)

const DataDiri = observer(function DataDiri({ c }: Props) {
  // The function form of useState builds the Remote once per mount. Passing new Remote(...)
  // directly would construct another on every render, just to throw it away.
  const [agama] = useState(() => new Remote(new ReferenceRepository().getAgamaRef))
  const [golDarah] = useState(() => new Remote(new ReferenceRepository().getGoldarRef))
  // When isTerisi returns true for a field, its input is locked. Inputs drawn without that check,
  // such as nik, no_whatsapp and bangsa, stay open to editing. It is called without c in front, so
  // it must not rely on being called as a method.
  const { isAnggotaMuda: isMuda, isTerisi } = c
  const { fields } = c.anggota
  // Serves as the end of both date fields, so that neither reaches past the present day.
  const today = getTimeNow()
  // Young members get golongan and the parents' names; others get is_mabi, the two jabatan fields,
  // tanggal_lantik, the marriage questions and email. Ticking menikah reveals nama_pasangan and
  // usia_nikah. Unticking hides the two inputs, but nothing here clears what was typed, as the
  // values belong to c.anggota.
  return (
    <>
      {!isMuda && (
        <CustomTickField field={fields.is_mabi} infoText="Meliputi sebagai mabicab/mabida/mabinas/pimpinan kwartir" />
      )}
      <CustomTextField field={fields.nama} hint="Nama.." enabled={!isTerisi(fields.nama)} />
      <CustomDropdownSimple
        field={fields.jenis_kelamin}
        items={listJenisKelamin}
        enabled={!isTerisi(fields.jenis_kelamin)}
      />
      <CustomTextField field={fields.nik} hint="Nomor" inputMode="numeric" inputFormatters={[digitsOnly]} />
      <CustomTextField field={fields.tempat_lahir} hint="Tempat" enabled={!isTerisi(fields.tempat_lahir)} />
      <CustomDateField
        field={fields.tanggal_lahir}
        start={BEGIN}
        end={today}
        enabled={!isTerisi(fields.tanggal_lahir)}
      />
      {isMuda ? (
        <CustomTextField field={fields.golongan} hint="Golongan" enabled={!isTerisi(fields.golongan)} />
      ) : (
        <>
          <CustomTextField field={fields.jabatan_diluar} hint="Jabatan" />
          <CustomTextField field={fields.jabatan} hint="Jabatan" enabled={!isTerisi(fields.jabatan)} />
          <CustomDateField
            field={fields.tanggal_lantik}
            start={BEGIN}
            end={today}
            infoText="Sebagai anggota dewasa gerakan vantrel"
          />
        </>
      )}
      <CustomDropdownSimple field={fields.agama} items={agama} enabled={!isTerisi(fields.agama)} />
      <CustomDropdownSimple field={fields.gol_darah} items={golDarah} enabled={!isTerisi(fields.gol_darah)} />
      {!isMuda && (
        <>
          <CustomTickField field={fields.menikah} infoText="Ceklis jika sudah menikah" />
          {fields.menikah.value && (
            <>
              <CustomTextField field={fields.nama_pasangan} hint="Nama" />
              <CustomTextField
                field={fields.usia_nikah}
                hint="Usia"
                inputMode="numeric"
                inputFormatters={[digitsOnly]}
              />
            </>
          )}
          <CustomTextField field={fields.email} hint="Email" inputMode="email" />
        </>
      )}
      <CustomTextField
        field={fields.no_whatsapp}
        hint="08xxxxxxxxxx"
        inputMode="tel"
        infoText="Pastikan nomor WhatsApp yang Anda masukkan benar untuk kami kirimkan notifikasi pengajuan"
      />
      {isMuda && (
        <>
          <CustomTextField field={fields.nama_ayah} hint="Nama" />
          <CustomTextField field={fields.nama_ibu} hint="Nama" />
        </>
      )}
      <CustomTextField field={fields.alamat} hint="Jl." enabled={!isTerisi(fields.alamat)} />
      <CustomTextField field={fields.bangsa} hint="Kewarganegaraan" />
    </>
  )
})

/** The body that proposes. */
const Kwartir = observer(function Kwartir({ c }: Props) {
  const { tingkatan } = c.anggota.fields
  // The key is the id of the chosen level, so another level mounts RegionFields anew and component
  // state from the former one does not linger. When c.isOwn holds, the level cannot be changed,
  // and without c.kwartir no region is asked for.
  return (
    <>
      <CustomDropdownSimple
        field={tingkatan}
        items={c.listTingkatan}
        enabled={!c.isOwn}
        onChanged={c.onClickTingkatan}
      />
      {c.kwartir && <RegionFields key={tingkatan.value?.id} choice={c.kwartir.choice} />}
    </>
  )
})

const Riwayat = observer(function Riwayat({ c }: Props) {
  const { isAnggotaMuda: isMuda, listPenghargaan } = c
  // Built once on mount and kept, so the entry lists get the same kind objects when this section
  // rerenders.
  const [kinds] = useState(() => riwayatKinds(isMuda, listPenghargaan))
  const { fields } = c.riwayat
  // pendidikan and kevantrelan are marked required for both groups, the other lists are not. Young
  // members fill in kursus, tku and tkk, others jabatans; earlier awards close the section for
  // both.
  return (
    <>
      <EntriesField isRequired field={fields.pendidikan} kind={kinds.pendidikan} />
      <EntriesField isRequired field={fields.kevantrelan} kind={kinds.kevantrelan} />
      {isMuda ? (
        <>
          <EntriesField field={fields.kursus} kind={kinds.kursus} />
          <EntriesField field={fields.tku} kind={kinds.tku} />
          <EntriesField field={fields.tkk} kind={kinds.tkk} />
        </>
      ) : (
        <EntriesField field={fields.jabatans} kind={kinds.jabatan} />
      )}
      <EntriesField
        field={fields.penghargaans}
        kind={kinds.penghargaan}
        infoText="Tambahkan tanda penghargaan sebelumnya/lainnya untuk melengkapi tanda penghargaan di profil vantrel Anda"
      />
    </>
  )
})

const Uraian = observer(function Uraian({ c }: Props) {
  const { fields } = c.riwayat
  // Shared by the three free texts, so that their hint and multiline setting are changed in one
  // place.
  const long = { hint: 'isi disini...', multiline: true }
  // A PDF within 10_000 KB or a link may back the proposal. Both inputs stay usable: nothing in
  // this section makes one exclude the other.
  return (
    <>
      <CustomTextField
        field={fields.deskripsi_syarat}
        {...long}
        infoText="Syarat-syarat yang telah dipenuhi untuk menerima tanda penghargaan yang diusulkan"
      />
      <CustomTextField
        field={fields.uraian}
        {...long}
        infoText="Perilaku dan tugas tugas yang menonjol dan patut menjadi keteladanan"
      />
      <CustomTextField field={fields.keterangan_lainnya} {...long} />
      <Part title="File Pendukung">
        <FileSlotsField field={fields.file_pendukung} extensions={['pdf']} maxSizeKb={10_000} />
        <Atau />
        <CustomTextField field={fields.tautan_pendukung} hint="https://" inputMode="url" />
      </Part>
    </>
  )
})

/**
 * Works without observer because it hands the setuju field on and does not read its value; the
 * reading is done in Isian.
 */
function Setuju({ c }: Props) {
  const styles = useStyles()
  return (
    <View style={styles.part}>
      <CustomTickField field={c.riwayat.fields.setuju} />
      <CustomOnTap role="link" onTap={() => openWebPage(NetworkHelper.privacypolucy)} style={styles.link}>
        <AppText color="primary" style={styles.bold}>
          Kebijakan Privasi Mervosa Dolvek
        </AppText>
      </CustomOnTap>
    </View>
  )
}

/**
 * The minimum height of 44 gives a single line of link text room for a finger, and alignSelf keeps
 * that area as narrow as the text.
 */
const useStyles = themed(() => ({
  part: { gap: Sizes.size16 },
  link: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  bold: { fontWeight: '700' },
}))
