/*
 * Shows the bottom sheet through which a member enters the community service. The sheet loads the
 * status from its controller and then shows either the existing account or the registration form.
 * In the form, a certificate number is typed or read from a picture, looked up, and then sent. The
 * parts keep no state of their own: they read the controller and call its methods, so a successful
 * registration changes the sheet once the status has been reloaded.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Tick } from '@/components/forms/tick_row'
import { AppText } from '@/components/label/app_text'
import { FailedNotice } from '@/components/loading/failed_notice'
import { RemoteView } from '@/components/loading/remote_view'
import { Wheel } from '@/components/loading/wheel'
import { Icon } from '@/components/media/icon'
import { AssetPicture } from '@/components/widgets/asset_picture'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { FileRow } from '@/components/widgets/file_row'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { KaryaBaktiController } from '../controllers/karya_bakti_controller'
import type { KBUserTerdaftarModel } from '../models/pendaftaran_model'

type Props = { c: KaryaBaktiController; onClose: () => void }

export const KaryaBakti = {
  /** The way into the community service: the own account for it, or the registration. */
  verifikasiSfh: () => showCustomBottomSheet((close) => <Entry onClose={close} />),
}

function Entry({ onClose }: Pick<Props, 'onClose'>) {
  const styles = useStyles()
  const c = useController(KaryaBaktiController)
  // Taking akun out of the union cuts its link with the other fields, so the 'in' test is what
  // lets the type checker accept status.event. Its sfh text introduces the form.
  return (
    <RemoteView data={c.status} skeleton={<Wheel aria-label="Memuat" style={styles.wheel} />}>
      {({ akun, ...status }) =>
        akun ? (
          <AkunTerdaftar c={c} akun={akun} onClose={onClose} />
        ) : (
          <Pendaftaran c={c} about={'event' in status ? status.event.sfh : ''} onClose={onClose} />
        )
      }
    </RemoteView>
  )
}

/**
 * The main button needs a number that is more than blanks and not refused. It does not wait for a
 * finished lookup, because daftarKaryaBakti does an outstanding one itself.
 */
const Pendaftaran = observer(function Pendaftaran({ c, about, onClose }: Props & { about: string }) {
  const styles = useStyles()
  // Both ways of entry fill the same idSertifikat; isPicture only decides whether it is shown as a
  // file row or as a text field. The lookup, the notice and the button therefore work alike for
  // both.
  const { isPicture, idSertifikat, sertifikat } = c
  // The sheet is closed before the move, so that it does not stay open over the course page.
  const belajar = () => {
    onClose()
    Nav.to('/menu-beranda-sfh-page')
  }
  return (
    <>
      <View>
        <AppText role="heading" variant="headlineLarge">
          Sertifikasi Safe From Harm
        </AppText>
        <AppText color="inverseSurface">{about}</AppText>
      </View>
      {isPicture ? (
        <View style={styles.picture}>
          <AppText variant="headlineMedium">Sertifikat SFH</AppText>
          <FileRow
            title={idSertifikat.value ? 'ID Sertifikat' : 'Pilih dokumen Anda'}
            hint={idSertifikat.value || 'Ukuran file maksimum: 2 Mb'}
            onTap={c.pickPicture}
          />
        </View>
      ) : (
        <CustomTextField
          field={idSertifikat}
          hint="Masukkan ID Sertifikat"
          autoCapitalize="none"
          enterKeyHint="done"
          onChanged={c.write}
          onSubmitEditing={sertifikat.ask}
          suffixIcon={<Icon name="qr-code" color="surface" />}
        />
      )}
      <Temuan c={c} />
      <Tick isTicked={isPicture} title="Atau unggah sertifikat SFH Mervosa Dolvek" onTap={c.togglePicture} />
      <CustomButtonPrimary
        label="Verifikasi"
        enabled={!!idSertifikat.value.trim() && !c.isRefused}
        onPressed={c.daftarKaryaBakti}
      />
      <AppText style={styles.centred}>atau</AppText>
      <CustomButtonOutline label="Belum mengikuti SFH" onPressed={belajar} />
    </>
  )
})

/** What is known of the certificate that was written. */
const Temuan = observer(function Temuan({ c: { sertifikat } }: Pick<Props, 'c'>) {
  // The early returns deal with the states that have no answer yet, so what follows may take the
  // lookup as finished.
  const { state, value, error } = sertifikat
  if (state === 'none') return null
  if (state === 'asking') return <Wheel aria-label="Memeriksa sertifikat" />
  if (state === 'failed') return <FailedNotice isCompact error={error} onRetry={sertifikat.ask} />
  // A finished lookup holds the certificate as an object, the string 'asing' for another member's,
  // or undefined when there is none. Only the object counts as found; the other two share one
  // message, so the member is not told which of them it was.
  const isOwn = typeof value === 'object'
  return (
    <AppText role={isOwn ? 'status' : 'alert'} color={isOwn ? 'secondary' : 'error'}>
      {isOwn ? 'ID Sertifikat ditemukan' : 'Sertifikat SFH tidak sesuai dengan akun ini'}
    </AppText>
  )
})

/**
 * Shown when the status holds an account. The id and the password come straight from that status
 * and fall back to '-' when empty, as one of the two is enough for an account to count.
 */
function AkunTerdaftar({ c, akun, onClose }: Props & { akun: KBUserTerdaftarModel }) {
  const styles = useStyles()
  const masuk = () => {
    onClose()
    c.masuk()
  }
  return (
    <>
      <View style={styles.success}>
        <AssetPicture assetPath={DirectoryAsset.success} fit="contain" />
      </View>
      <AppText role="heading" variant="headlineLarge" style={styles.centred}>
        Selamat Anda telah Terdaftar
      </AppText>
      <AppText style={styles.centred}>Karya Bakti ID Anda</AppText>
      <Row label="KBID" value={akun.kb_id || '-'} />
      <Row label="Password" value={akun.password || '-'} />
      <CustomButtonPrimary label="Masuk Karya Bakti" onPressed={masuk} />
    </>
  )
}

/**
 * The fixed label width keeps the colons of both lines under each other, and selectable lets the
 * value be copied.
 */
function Row({ label, value }: { label: string; value: string }) {
  const styles = useStyles()
  return (
    <View style={styles.row}>
      <AppText variant="bodyLarge" style={styles.label}>
        {label}
      </AppText>
      <AppText variant="bodyLarge">:</AppText>
      <AppText selectable variant="headlineMedium" style={styles.value}>
        {value}
      </AppText>
    </View>
  )
}

const useStyles = themed(() => ({
  wheel: { height: Sizes.size200 },
  picture: { gap: Sizes.size8 },
  centred: { textAlign: 'center' },
  success: { height: Sizes.size80 },
  row: { flexDirection: 'row', gap: Sizes.size12 },
  label: { width: Sizes.size90 },
  value: { flex: 1 },
}))
