/*
 * Shows the sheet in which a letter is approved, with or without an electronic signature, and
 * passes the submission to `PassphraseController`. What the sheet asks follows from the
 * controller: the choice of signing, the NIK and the passphrase each appear only where they are
 * needed. On submission the controller gets the `Seen` made when the sheet was opened, the way to
 * close the sheet, and `showWhile`, which puts a progress dialog up around the work.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomRadioField } from '@/components/forms/custom_radio_field'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { Wheel } from '@/components/loading/wheel'
import { Icon } from '@/components/media/icon'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { Seen, type Subject } from '@/state/seen'
import { openDialog } from '@/utils/overlay'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { SuratKeluarModel } from '../../models/surat_keluar_model'
import { isNumbered } from '../../rights'
import { UNNUMBERED } from '../controllers/detail_surat_keluar_controller'
import { PassphraseController, TTE } from '../controllers/passphrase_controller'

/** Asks for what it takes to sign a letter. */
export function approveWithPassphrase(surat: SuratKeluarModel, about: Subject) {
  // One `Seen` for each opening, made before the sheet is drawn. Made inside the draw function, it
  // would be a new one with every redraw.
  const seen = new Seen(about)
  return showCustomBottomSheetTitle(
    (close) => <PassphraseSheet surat={surat} seen={seen} onClose={() => close()} />,
    'Verifikasi Passphrase (BSrE)',
  )
}

const choices = [
  { id: TTE, name: 'Ya' },
  { id: 'tidak', name: 'Tidak' },
]

/**
 * `seen` is not read by the sheet itself, only passed on to `submitPassphrase`.
 */
type Props = { surat: SuratKeluarModel; seen: Seen; onClose: () => void }

const PassphraseSheet = observer(function PassphraseSheet({ surat, seen, onClose }: Props) {
  const c = useController(PassphraseController, surat.id, surat.posisi)
  const { isTte, nik } = c.form.fields
  // With `isKwartir` the user first picks "Ya" or "Tidak"; as long as `isTte` is an empty string
  // there are no buttons, so nothing can be submitted without a choice. When `c.isTte` holds, the
  // passphrase field shows and the button reads "TTE"; otherwise the field is left out and it
  // reads "Setujui". The NIK is asked for only if the controller does not have one.
  return (
    <>
      {c.isKwartir && !isNumbered(surat.no_surat) && <IconText icon="info" text={UNNUMBERED} />}
      {c.isKwartir && <CustomRadioField field={isTte} choices={choices} />}
      {c.isTte && (
        <>
          {!c.hasNik && <CustomTextField field={nik} hint="isi disini" inputMode="numeric" autoComplete="off" />}
          <Passphrase c={c} />
          <IconText icon="info" text="Masukan Kode Passphrase untuk melanjutkan persetujuan surat" />
        </>
      )}
      {isTte.value !== '' && (
        <View style={{ flexDirection: 'row', gap: Sizes.size16 }}>
          <CustomButtonOutline label="Batal" onPressed={onClose} />
          <CustomButtonPrimary
            label={c.isTte ? 'TTE' : 'Setujui'}
            onPressed={() => c.submitPassphrase(seen, onClose, showWhile)}
          />
        </View>
      )}
    </>
  )
})

/** A phrase with blanks, which no phone is to remember: it is no password of this app. */
const Passphrase = observer(function Passphrase({ c }: { c: PassphraseController }) {
  // Starts hidden each time the field is mounted, so a phrase once revealed is not shown at the
  // next opening. The eye changes only how the text is displayed, not the field's value.
  const [isHidden, setHidden] = useState(true)
  return (
    <CustomTextField
      field={c.form.fields.passphrase}
      hint="isi disini"
      secureTextEntry={isHidden}
      autoComplete="off"
      autoCapitalize="none"
      autoCorrect={false}
      suffixIcon={
        <CustomOnTap
          aria-label={isHidden ? 'Tampilkan passphrase' : 'Sembunyikan passphrase'}
          onTap={() => setHidden(!isHidden)}
          hitSlop={14}
        >
          <Icon name={isHidden ? 'eye' : 'eye-fill'} size={Sizes.size20} color="primary" />
        </CustomOnTap>
      }
    />
  )
})

/** Nobody can close the text before the work has ended. */
async function showWhile(text: string, work: Promise<unknown>) {
  let end = () => {}
  openDialog(
    (close) => {
      end = () => close()
      return <Signing text={text} />
    },
    { isDismissable: false },
  )
  // `finally` passes a failure on, so a rejected `work` also rejects here and the caller gets to
  // handle it.
  await work.finally(end)
}

function Signing({ text }: { text: string }) {
  const styles = useStyles()
  // A screen reader hears the text as the name of the progress bar, as the wheel alone says
  // nothing.
  return (
    <View role="progressbar" aria-label={text} style={styles.card}>
      <Wheel size="large" />
      <AppText style={styles.text}>{text}</AppText>
    </View>
  )
}

/**
 * The card takes 100 / 1.3, about 76.9 percent, of its container's width.
 */
const useStyles = themed((colors) => ({
  card: {
    width: `${100 / 1.3}%`,
    gap: Sizes.size24,
    padding: Sizes.size24,
    borderRadius: 20,
    backgroundColor: colors.background,
  },
  text: { textAlign: 'center' },
}))
